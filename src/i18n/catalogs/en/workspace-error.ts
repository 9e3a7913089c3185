import { defineMessages } from '#/source-texts/translate';

/** Why something could not be done on a server. */
export const messages = defineMessages('mobile.workspace.error', {
  'mobile.workspace.error.transportNotReady': 'No server is selected yet. Try again in a moment.',
  'mobile.workspace.error.directoryUnavailable': 'Could not load your servers. Try again.',
  'mobile.workspace.error.sectionsLoadFailed': 'Could not load the sections.',
  'mobile.workspace.error.sectionsUnsupported': 'Update Dovik on this server to use sections.',
  'mobile.workspace.error.filesUnsupported': 'Update Dovik on this server to see stored files.',
  'mobile.workspace.error.agentUnavailable': 'This agent is not available.',
  'mobile.workspace.error.agentUnavailableOnHost': 'This agent is no longer on the server.',
  'mobile.workspace.error.agentNotOnHost': 'This agent is not on the selected server.',
  'mobile.workspace.error.approvalInactive': 'This request has already been answered or has ended.',
  'mobile.workspace.error.approvalOffline': 'Connect to the server to answer this request.',
  'mobile.workspace.error.formUnavailable': 'These questions can no longer be answered.',
  'mobile.workspace.error.queueEditRejected':
    'This message can’t be changed now. The agent has started on it, or someone else is editing it.',
  'mobile.workspace.error.leaveOwnServer': 'You own this server, so you can’t leave it.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Only the owner can remove this server.',
});

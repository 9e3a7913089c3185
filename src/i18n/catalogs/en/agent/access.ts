import { defineMessages } from '#/source-texts/translate';

/** How far an agent may go on its server. */
export const messages = defineMessages('mobile.agent.access', {
  'mobile.agent.access.title': 'Access',
  'mobile.agent.access.label': 'Agent access',
  'mobile.agent.access.workspace': 'Workspace only',
  'mobile.agent.access.workspaceNote':
    'The agent works in its workspace and in the server’s shared folder.',
  'mobile.agent.access.ask': 'Ask first',
  'mobile.agent.access.askNote':
    'The agent asks you before it uses a Dovik tool or publishes a site, and whenever its provider wants your approval.',
  'mobile.agent.access.full': 'Full access',
  'mobile.agent.access.fullNote':
    'The agent does not ask for your approval. It may still have questions for you.',
  'mobile.agent.access.autoApproveLocked':
    'Turbo mode is on for this server, so everything its agents do is approved automatically.',
  'mobile.agent.access.askTitle': 'Let the agent work outside its workspace?',
  'mobile.agent.access.askConfirm': 'Allow, but ask first',
  'mobile.agent.access.fullTitle': 'Give the agent full access?',
  'mobile.agent.access.fullConfirm': 'Allow full access',
  'mobile.agent.access.fullBody':
    'The agent will be able to read, change and delete every file that the server’s user account can reach, run any command and use the network.',
  'mobile.agent.access.noApproval':
    'The agent will run commands, change files, use tools and publish sites without asking you.',
  'mobile.agent.access.failed': 'Could not change the agent’s access. Try again.',
  'mobile.agent.access.unsupported':
    'Update Dovik on this server to change the agent’s access here.',
});

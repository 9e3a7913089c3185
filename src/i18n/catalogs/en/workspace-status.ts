import { defineMessages } from '#/source-texts/translate';

/** How a server is doing, in a word or two. */
export const messages = defineMessages('mobile.workspace.status', {
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Not connected',
  'mobile.workspace.status.error': 'Can’t connect',
});

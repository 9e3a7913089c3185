import { defineMessages } from '#/source-texts/translate';

/** The list of the account's servers. */
export const messages = defineMessages('mobile.server.drawer', {
  'mobile.server.drawer.title': 'Servers',
  'mobile.server.drawer.local': 'Local',
  'mobile.server.drawer.remote': 'Remote',
  'mobile.server.drawer.kindMembers': '{kind} · {members}',
  'mobile.server.drawer.memberCount': { one: '{count} member', other: '{count} members' },
  'mobile.server.drawer.threadsUnread': '{count} unread',
  'mobile.server.drawer.threadsWorking': '{count} in progress',
  'mobile.server.drawer.routines': 'Routines',
  'mobile.server.drawer.usage': 'Usage',
  'mobile.server.drawer.serverSettings': 'Server settings',
  'mobile.server.drawer.join': 'Join a server',
  'mobile.server.drawer.add': 'Add a server',
  'mobile.server.drawer.editOrder': 'Change order',
  'mobile.server.drawer.moveUp': 'Move up',
  'mobile.server.drawer.moveDown': 'Move down',
  'mobile.server.drawer.orderHint': 'The order is saved on this device.',
  'mobile.server.drawer.leaveFailed': 'Could not leave {name}',
  'mobile.server.drawer.removeFailed': 'Could not remove {name}',
  'mobile.server.drawer.actionFailed': 'Dovik could not do this. Try again.',
});

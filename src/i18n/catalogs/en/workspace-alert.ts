import { defineMessages } from '#/source-texts/translate';

/** Alerts that can come up on any screen. */
export const messages = defineMessages('mobile.workspace.alert', {
  'mobile.workspace.alert.markAllReadTitle': 'Could not mark everything as read',
  'mobile.workspace.alert.markAllReadBody': 'Some chats are still unread. Try again.',
  'mobile.workspace.alert.markUnreadTitle': 'Could not mark as unread',
  'mobile.workspace.alert.markUnreadBody': 'The server could not do this. Try again.',
  'mobile.workspace.alert.preferencesTitle': 'Could not save your choice',
  'mobile.workspace.alert.preferencesBody':
    'This phone could not store what you hide and pin. Try again.',
  'mobile.workspace.alert.serverOrderTitle': 'Could not save the order',
  'mobile.workspace.alert.serverOrderBody':
    'The phone could not store the new order of your servers. Try again.',
  'mobile.workspace.alert.updateRequiredTitle': 'Update the server first',
  'mobile.workspace.alert.updateRequiredUnread':
    'Update Dovik on this server to mark chats as unread.',
});

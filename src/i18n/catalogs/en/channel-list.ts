import { defineMessages } from '#/source-texts/translate';

/** Channels in the list of chats. */
export const messages = defineMessages('mobile.channel.list', {
  'mobile.channel.list.loadFailed': 'Could not load the channels.',
  'mobile.channel.list.noMessages': 'No messages yet',
  'mobile.channel.list.open': 'Open the channel {name}',
  'mobile.channel.list.openWithTitle': 'Open the channel {name}, {title}',
  'mobile.channel.list.unread': {
    one: '{count} unread message',
    other: '{count} unread messages',
  },
  'mobile.channel.list.deleteTitle': 'Delete {name}?',
  'mobile.channel.list.deleteBody':
    'The channel will disappear from everyone’s list. You can restore it from the deleted channels.',
  'mobile.channel.list.deleteFailed': 'Could not delete the channel',
  'mobile.channel.list.deleteFailedBody': 'The server could not do this. Try again.',
});

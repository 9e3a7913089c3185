import { defineMessages } from '#/source-texts/translate';

/** The channels that were deleted, and the way back for them. */
export const messages = defineMessages('mobile.channel.deleted', {
  'mobile.channel.deleted.note':
    'Deleted channels keep their messages. Owners and admins of the server can restore them.',
  'mobile.channel.deleted.empty': 'No deleted channels',
  'mobile.channel.deleted.preview': 'Open the deleted channel {name}',
  'mobile.channel.deleted.restore': 'Restore',
  'mobile.channel.deleted.restoreNamed': 'Brings {name} back to everyone’s chats',
  'mobile.channel.deleted.restoreFailed': 'Could not restore the channel',
  'mobile.channel.deleted.restoreFailedBody': 'The server could not do this. Try again.',
});

/*
 * Texts for joining a server by invitation, from pasting or scanning the link to the result.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `{status}` comes after a full stop in both joined texts, so its value has to be a sentence of
 * its own. `joined` is the wording for when there is no name to show.
 */
export const messages = defineMessages('mobile.server.join', {
  'mobile.server.join.title': 'Join a server',
  'mobile.server.join.description':
    'Paste or scan the invitation that you got from the server’s owner.',
  'mobile.server.join.inviteLink': 'Invitation link',
  'mobile.server.join.notInvitation':
    'This is not an invitation. Copy the whole link, then paste it again.',
  'mobile.server.join.paste': 'Paste',
  'mobile.server.join.scanShort': 'Scan QR code',
  'mobile.server.join.scan': 'Scan the invitation’s QR code',
  'mobile.server.join.submit': 'Join server',
  'mobile.server.join.joining': 'Joining…',
  'mobile.server.join.connected': 'Connected',
  'mobile.server.join.connectedTo': 'You are connected to {name}.',
  'mobile.server.join.accepted': 'Invitation accepted',
  'mobile.server.join.joinedNamed': 'You joined {name}. {status}',
  'mobile.server.join.joined': 'You joined the server. {status}',
});

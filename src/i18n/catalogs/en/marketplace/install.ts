import { defineMessages } from '#/source-texts/translate';

/** What all that can be added has in common. */
export const messages = defineMessages('mobile.marketplace', {
  'mobile.marketplace.installFailed': 'Could not add this. Try again.',
  'mobile.marketplace.permission.admin':
    'Only owners and admins of this server can add this. Ask one of them.',
  'mobile.marketplace.permission.noServer':
    'You need a server that you own or administer to add this.',
  'mobile.marketplace.permission.unavailable':
    'This can’t be added now. The server is offline or needs an update.',
  'mobile.marketplace.try.label': 'Try it in a chat',
  'mobile.marketplace.try.in': 'Try it with {name}',
  'mobile.marketplace.try.choose': 'Choose an agent',
  'mobile.marketplace.try.skillNotAdded': 'Add the skill to an agent to try it.',
  'mobile.marketplace.try.skillNotReady':
    'To try it, turn it on in the agent’s skills, or remove it there and add it again.',
});

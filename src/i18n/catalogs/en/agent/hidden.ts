import { defineMessages } from '#/source-texts/translate';

/** Chats that the user has hidden. */
export const messages = defineMessages('mobile.agent.hidden', {
  'mobile.agent.hidden.title': 'Hidden chats',
  'mobile.agent.hidden.body':
    'Hidden chats do not appear in your list. They are hidden on this phone only.',
  'mobile.agent.hidden.bodySynced':
    'Hidden chats do not appear in your list. Agents that are hidden on the server are hidden for all its members.',
  'mobile.agent.hidden.none': 'None of your chats are hidden.',
  'mobile.agent.hidden.show': 'Show again',
  'mobile.agent.hidden.showNamed': 'Shows {name} in your chats again',
  'mobile.agent.hidden.showFailed': 'Could not show the agent',
});

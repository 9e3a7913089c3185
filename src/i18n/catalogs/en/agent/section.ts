import { defineMessages } from '#/source-texts/translate';

/** The sections of the list of chats. */
export const messages = defineMessages('mobile.agent.section', {
  'mobile.agent.section.moveTo': 'Move to section',
  'mobile.agent.section.unassigned': 'No section',
  'mobile.agent.section.moveFailed': 'Could not move the agent',
  'mobile.agent.section.tryAgain': 'The server could not do this. Try again.',
});

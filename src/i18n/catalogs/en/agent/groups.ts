import { defineMessages } from '#/source-texts/translate';

/** The groups of an agent's settings. */
export const messages = defineMessages('mobile.agent.groups', {
  'mobile.agent.groups.brain': 'Brain',
  'mobile.agent.groups.knows': 'Knows',
  'mobile.agent.groups.does': 'Does',
  'mobile.agent.groups.rules': 'Rules',
});

import { defineMessages } from '#/source-texts/translate';

/** What lists of agents are divided into. */
export const messages = defineMessages('mobile.workspace.section', {
  'mobile.workspace.section.agents': 'Agents',
});

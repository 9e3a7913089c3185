import { defineMessages } from '../../translate';

/** What lists of agents are divided into. */
export const messages = defineMessages('mobile.workspace.section', {
  'mobile.workspace.section.agents': 'Agents',
});

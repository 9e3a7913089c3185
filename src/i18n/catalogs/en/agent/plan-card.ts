/*
 * The setting that has an agent reply with a short plan before a longer task.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.planCard', {
  'mobile.agent.planCard.label': 'Plan first',
  'mobile.agent.planCard.footer':
    'Before a longer task, the agent first replies with a short plan.',
});

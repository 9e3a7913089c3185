/*
 * English texts for the setting that limits how many threads an agent works on at once.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `oneTurn` explains a limit of one that comes from the provider.
 */
export const messages = defineMessages('mobile.agent.taskLimit', {
  'mobile.agent.taskLimit.label': 'Threads at the same time',
  'mobile.agent.taskLimit.default': 'Default ({count})',
  'mobile.agent.taskLimit.footer':
    'How many threads this agent works on at the same time. Other threads wait.',
  'mobile.agent.taskLimit.oneTurn':
    '{provider} runs one turn at a time, so this agent works on one thread at a time.',
});

/*
 * How long an agent's instructions are, and the error when they exceed {limit} characters.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.instructions', {
  'mobile.agent.instructions.length': '{length} of {limit} characters',
  'mobile.agent.instructions.tooLong':
    'These instructions are too long. Shorten them to {limit} characters.',
});

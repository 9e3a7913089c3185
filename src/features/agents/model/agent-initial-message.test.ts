/*
 * Checks that role and extra text are trimmed, joined by a blank line, and replaced by a request
 * for a greeting when both are blank.
 */
import { expect, test } from 'vitest';
import { agentInitialMessage } from './agent-initial-message';

test.each([
  ['nothing to say', '  ', undefined, 'Greet me briefly.'],
  ['a role', ' Water the plants.\n', '', 'Your ongoing role is: Water the plants.'],
  ['a role and more', 'Plan.', ' I like tea. ', 'Your ongoing role is: Plan.\n\nI like tea.'],
  ['only more', '', 'I like tea.', 'I like tea.'],
])('%s', (_, instructions, extra, message) => {
  expect(agentInitialMessage(instructions, extra)).toBe(message);
});

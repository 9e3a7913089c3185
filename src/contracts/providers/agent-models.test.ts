/*
 * Tests the guards for model options and model ids, and the effort chosen for a new agent. The
 * cases vary one complete option, so each shows the effect of a single member.
 */
import { expect, test } from 'vitest';
import {
  type AgentModelOption,
  isAgentModel,
  isAgentModelOption,
  isClientAgentModelOption,
  newAgentReasoningEffort,
} from './agent-models';

const option: AgentModelOption = {
  provider: 'claude',
  id: 'claude-opus-4-5[1m]',
  name: 'Claude Opus 4.5',
  description: 'For long and difficult work.',
  defaultReasoningEffort: 'high',
  supportedReasoningEfforts: ['low', 'medium', 'high'],
  reasoningEffortConfigurable: true,
  fastServiceTier: 'priority',
};

// The two booleans are the answers of the strict guard and of the client guard. They differ only
// for a provider that this client does not know; any other bad member fails both.
test.each([
  ['a full option', option, true, true],
  ['one without efforts', { ...option, supportedReasoningEfforts: [] }, true, true],
  ["a newer host's provider", { ...option, provider: 'newcomer' }, false, true],
  ['a service tier of null', { ...option, fastServiceTier: null }, false, false],
  ['an unknown effort', { ...option, supportedReasoningEfforts: ['ultra'] }, false, false],
  ['no description', { ...option, description: undefined }, false, false],
  ['a list', [option], false, false],
])('%s', (_, value, known, client) => {
  expect([isAgentModelOption(value), isClientAgentModelOption(value)]).toEqual([known, client]);
});

// The ids of 160 and 161 characters mark the limit from both sides. Signs such as "-" and "." are
// refused only at the start.
test.each([
  ['openrouter/qwen:free,effort=high', true],
  ['m'.repeat(160), true],
  ['m'.repeat(161), false],
  ['', false],
  ['-model', false],
  ['.model', false],
  ['my model', false],
])('the model id %s', (id, accepted) => {
  expect(isAgentModel(id)).toBe(accepted);
});

test('a new agent thinks at medium effort where the model can', () => {
  expect(newAgentReasoningEffort(option)).toBe('medium');
  // Without "medium" the answer is the option's own default, "high", not the nearest effort in the
  // list.
  expect(newAgentReasoningEffort({ ...option, supportedReasoningEfforts: ['low', 'high'] })).toBe(
    'high',
  );
});

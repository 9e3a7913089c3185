import { expect, test } from 'vitest';
import { suggestedAgentId } from './agent-registry';

const long = 'a'.repeat(50);

test.each([
  ['its own', 'kimi', [], 'kimi'],
  ['another one where a built-in agent has it', 'codex', [], 'registry-codex'],
  ['one that servers accept', 'Some.Agent', [], 'registry-some-agent'],
  ['the next free one', 'kimi', ['kimi', 'kimi-2'], 'kimi-3'],
  ['a short one', long, [`registry-${'a'.repeat(31)}`], `registry-${'a'.repeat(29)}-2`],
])('an agent of the registry gets %s', (_, id, taken, agentId) => {
  expect(suggestedAgentId({ id }, new Set(taken))).toBe(agentId);
});

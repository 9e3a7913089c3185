/*
 * Plays choices in a form one after another and checks what is sent compared with the saved
 * runtime. Unchanged parts stay out: runtime is null if only the account changed or nothing did,
 * and accountId is absent unless one is to be sent.
 */
import { expect, test } from 'vitest';
import {
  type AgentRuntime,
  chooseRuntime,
  type RuntimeInput,
  runtimeInput,
  withAgentAccount,
} from './runtime-form';

const OFFICE = 'a7c41e90b2d85f362';
const SAVED: AgentRuntime = {
  provider: 'claude',
  model: 'opus',
  reasoningEffort: 'high',
  accountId: OFFICE,
};
/**
 * The effort equals the saved one but is still expected in the input, as a new provider sends all
 * of its runtime.
 */
const OTHER = { provider: 'codex', model: 'coder', reasoningEffort: 'high' } as const;
/**
 * Returning to the old provider names no account, yet must end with nothing to send.
 */
const { accountId: _, ...OWN } = SAVED;

test.each<[string, Partial<AgentRuntime>[], RuntimeInput]>([
  ['another effort alone', [{ reasoningEffort: 'low' }], { runtime: { reasoningEffort: 'low' } }],
  [
    'another model, with the effort that it keeps',
    [{ model: 'sonnet', reasoningEffort: 'high' }],
    { runtime: { model: 'sonnet', reasoningEffort: 'high' } },
  ],
  ['another account alone', [{ accountId: 'default' }], { runtime: null, accountId: 'default' }],
  // Its account was one of the old provider.
  ['another provider, all of it', [OTHER], { runtime: OTHER }],
  [
    'an account picked before the provider',
    [{ accountId: 'a1'.padEnd(17, '0') }, OTHER],
    { runtime: OTHER },
  ],
  [
    'another provider, and an account there',
    [OTHER, { accountId: 'a19f03d6c7ab5e281' }],
    { runtime: OTHER, accountId: 'a19f03d6c7ab5e281' },
  ],
  ['another provider and back', [OTHER, OWN], { runtime: null }],
])('sends %s', (_, choices, input) => {
  // Later choices overwrite earlier ones in a copy, so SAVED stays intact.
  const changes = choices.map((choice) => chooseRuntime(choice, SAVED));
  const draft: AgentRuntime = Object.assign({ ...SAVED }, ...changes);
  expect(runtimeInput(draft, SAVED)).toEqual(input);
});

// Choosing the default removes the agent's entry; another agent's account is added beside it.
test('an agent on the default account has no entry of its own', () => {
  const accounts = { providers: [], agents: [{ agentId: 'priya', accountId: OFFICE }] };
  expect(withAgentAccount(accounts, 'priya', 'default').agents).toEqual([]);
  expect(withAgentAccount(accounts, 'mira', OFFICE).agents).toHaveLength(2);
});

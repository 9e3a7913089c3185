/*
 * Follows backup models from the agent's own model through offering, labelling and searching to
 * reordering. The first provider has two accounts, so its labels name them; the second has a
 * single signed-out one, so its model drops out once accounts are known. Labels are made with the
 * English texts.
 */
import { expect, test } from 'vitest';
import type { AgentModelOption } from '#/contracts/providers/agent-models';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import { textFor } from '#/i18n/text-bundle';
import {
  addableModels,
  backupModelOption,
  moved,
  ownModelOf,
  searchBackupModels,
} from './backup-model-options';

const model = (provider: AgentProvider, id: string, name: string): AgentModelOption => ({
  provider,
  id,
  name,
  description: '',
  defaultReasoningEffort: 'low',
  supportedReasoningEfforts: ['low'],
});
const account = (id: string, label: string, state = 'connected') => ({
  id,
  label,
  email: null,
  state,
  message: null,
});
/**
 * Any id but the default one: choices on this account have to carry providerAccountId.
 */
const OFFICE = 'a7c41e90b2d85f362';
const models = [
  model('claude', 'opus-4', 'Opus'),
  model('claude', 'sonnet-4', 'Sonnet'),
  model('codex', 'gpt-5', 'Coder'),
];
/**
 * The agent is assigned to the second account, so its own model must not be taken for the one on
 * the default account.
 */
const accounts: HostProviderAccounts = {
  providers: [
    { provider: 'claude', accounts: [account('default', 'Home'), account(OFFICE, 'Office')] },
    { provider: 'codex', accounts: [account('default', 'Only one', 'signed-out')] },
  ],
  agents: [{ agentId: 'priya', accountId: OFFICE }],
};
const names = {
  t: textFor('en').t,
  accountName: ({ label }: { label: string | null }) => label ?? '',
};
const priya = { id: 'priya', provider: 'claude', model: 'opus-4' } as const;
const labels = (options: readonly { label: string }[]) => options.map(({ label }) => label);

// The models and accounts make five pairs: two models on two accounts, and one on the signed-out
// account. The agent's own model takes one pair, the order another, and the signed-out one isn't
// ready, which leaves two.
test('what can be added is neither the agent’s own model, nor in the order, nor signed out', () => {
  const own = ownModelOf(priya, null, accounts);
  expect(own).toEqual({ provider: 'claude', model: 'opus-4', providerAccountId: OFFICE });
  const inOrder = { provider: 'claude', model: 'sonnet-4', providerAccountId: 'default' } as const;
  const taken = own ? [own, inOrder] : [];
  expect(labels(addableModels(taken, { models, accounts }, names))).toEqual([
    'Opus · Home',
    'Sonnet · Office',
  ]);
  // Without the accounts, each model is there once.
  expect(labels(addableModels([], { models, accounts: null }, names))).toEqual([
    'Opus',
    'Sonnet',
    'Coder',
  ]);
});

// The very same object comes back, although the agent has a model and an account of its own.
test('after a usage limit, the model to which the agent returns is its own', () => {
  const back = { provider: 'codex', model: 'gpt-5' } as const;
  expect(ownModelOf(priya, back, accounts)).toBe(back);
});

// What isn't known yet doesn't count against a choice, but a known list that lacks it does. An
// account that is gone can't be named, so that label is the model's name alone, even though its
// provider has two accounts.
test.each([
  ['one of the models', { provider: 'claude', model: 'opus-4' }, { models }, 'Opus', true],
  ['one that is gone', { provider: 'claude', model: 'old' }, { models }, 'old', false],
  ['one while nothing is known yet', { provider: 'claude', model: 'old' }, {}, 'old', true],
  ['a signed-out account', { provider: 'codex', model: 'gpt-5' }, { accounts }, 'gpt-5', false],
  [
    'an account that is gone',
    { provider: 'claude', model: 'opus-4', providerAccountId: 'a1' },
    { models, accounts },
    'Opus',
    false,
  ],
  [
    'an account of a provider without any',
    { provider: 'grok', model: 'grok', providerAccountId: 'a1' },
    { accounts },
    'grok',
    false,
  ],
] as const)('%s', (_, choice, known, label, ready) => {
  // Stands for nothing loaded yet; each row adds what it takes as known.
  const offered = { models: undefined, accounts: null, ...known };
  expect(backupModelOption(choice, offered, names)).toMatchObject({ label, ready });
});

// Words may come in any order and from different places: '5' is in the model's id, the other word
// in the provider's name. A blank search finds everything, and words from two different models
// find nothing.
test.each([
  ['  5   chatgpt ', [['codex', 'Coder']]],
  [
    '  ',
    [
      ['claude', 'Opus', 'Sonnet'],
      ['codex', 'Coder'],
    ],
  ],
  ['opus sonnet', []],
])('the search "%s" finds %j', (search, expected) => {
  const options = addableModels([], { models, accounts: null }, names);
  const found = searchBackupModels(options, search);
  expect(found.map((group) => [group.provider, ...labels(group.options)])).toEqual(expected);
});

// Places count from 0: 'c' at 2 moved by 1 would land on 3, past the end, so the order stays. So
// it does for a choice that isn't in it.
test.each([
  ['a', 1, 'bac'],
  ['c', -1, 'acb'],
  ['c', 1, 'abc'],
  ['a', -1, 'abc'],
  ['removed elsewhere', -1, 'abc'],
])('the choice %s, moved by %i', (id, by, order) => {
  const choice = (one: string) => ({ provider: 'codex' as const, model: one });
  const after = moved([...'abc'].map(choice), choice(id), by);
  expect(after.map((one) => one.model).join('')).toBe(order);
});

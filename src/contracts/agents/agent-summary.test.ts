/*
 * Pins down which agent records the guards accept and how the helpers settle values that are
 * absent. One fully filled agent is the shared base: tests spread it into changed copies, so a
 * refusal points to the field that was altered. The host-side and client-side guards must agree on
 * that base and part only over a provider outside the known list. The later tests cover
 * hidden-agent events, the default account and the host's switches.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type AgentSummary,
  agentNewChatAllowed,
  agentNextProviderAccountId,
  DEFAULT_AGENT_DEFAULTS,
  isAgentModelChoice,
  isAgentSummary,
  isAgentUsageLimitReturn,
  isClientAgentSummary,
  isHiddenAgentsSnapshot,
  sameAgentModelChoice,
} from './agent-summary';

/**
 * Required turns a missing optional field into a type error, so a field added to AgentSummary has
 * to be added here as well. Some values sit right at a limit: taskLimit is 8, and the backup order
 * holds 1 + 7 = 8 choices, seven of them identical, which the guard allows.
 */
const agent: Required<AgentSummary> = {
  id: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44',
  provider: 'claude',
  name: 'Mira',
  title: 'Release engineer',
  description: 'Prepares releases.\nWrites the notes.',
  notifications: true,
  model: 'claude-sonnet-4.5[1m]',
  reasoningEffort: 'xhigh',
  sessionSettingOverrides: { 'cursor:main': { thinking: true, tone: '' } },
  sessionSettingResets: ['cursor:main'],
  access: 'workspace',
  additionalFolders: ['/home/mira/notes'],
  excludedFolders: [],
  computerUse: false,
  allowAutomation: true,
  allowNewChat: false,
  quickAcknowledgement: true,
  ownBrowserSession: false,
  browserProfileId: '0123456789abcdef0123456789abcdef',
  fastMode: true,
  busyMessageMode: 'steer',
  taskLimit: 8,
  providerAccountId: 'a0123456789abcdef',
  backupModels: {
    automatic: true,
    order: [
      { provider: 'codex', model: 'gpt-5', providerAccountId: 'default' },
      ...Array.from({ length: 7 }, () => ({ provider: 'grok' as const, model: 'grok-4' })),
    ],
  },
  usageLimitReturn: {
    provider: 'codex',
    model: 'gpt-5',
    providerAccountId: 'default',
    reasoningEffort: 'low',
    cause: 'usage-limit',
  },
  pendingRuntime: { provider: 'codex', model: 'gpt-5', reasoningEffort: 'max' },
  hiddenAt: '2026-03-01T08:00:00.000Z',
  threadId: 'thread-1',
  workspacePath: 'C:\\Users\\mira\\agents\\release',
  preview: '',
  updatedAt: '2026-03-01T09:30:00.000Z',
  avatarSeed: 'mira:2',
  avatarHue: 215,
  avatarUrl: '/v1/agents/1/avatar?v=3',
  marketplaceSource: {
    listingId: 'listing',
    versionId: 'version',
    version: -3,
    skillIds: ['skill'],
    routineIds: [],
  },
};

test('a full summary passes, and each field may be absent or null as agreed', () => {
  const presence = {
    accepted: true,
    mayBeAbsent: [
      'sessionSettingOverrides',
      'sessionSettingResets',
      'access',
      'additionalFolders',
      'excludedFolders',
      'computerUse',
      'allowAutomation',
      'allowNewChat',
      'quickAcknowledgement',
      'ownBrowserSession',
      'browserProfileId',
      'fastMode',
      'busyMessageMode',
      'taskLimit',
      'providerAccountId',
      'backupModels',
      'usageLimitReturn',
      'pendingRuntime',
      'hiddenAt',
      'marketplaceSource',
    ],
    mayBeNull: ['hiddenAt', 'threadId', 'updatedAt', 'avatarHue', 'avatarUrl'],
  };
  // The lists must match exactly, so loosening or tightening a field in the guard fails here.
  // Being absent and being null are separate permissions: threadId may be null but must be
  // present, access may be absent but not null, and hiddenAt may be either.
  expect(fieldPresence(isAgentSummary, agent)).toEqual(presence);
  expect(fieldPresence(isClientAgentSummary, agent)).toEqual(presence);
  expect(fieldPresence(isAgentUsageLimitReturn, agent.usageLimitReturn)).toEqual({
    accepted: true,
    mayBeAbsent: ['providerAccountId', 'cause'],
    mayBeNull: [],
  });
});

test('a provider that only the host knows', () => {
  const newer = { ...agent, provider: 'nova' };
  expect(isClientAgentSummary(newer)).toBe(true);
  expect(isAgentSummary(newer)).toBe(false);
  // The phone acts on model choices, so theirs must be known.
  expect(isAgentModelChoice({ provider: 'nova', model: 'nova-1' })).toBe(false);
});

// Each row replaces one field of a valid agent. A whole agent also passes as a model choice, so
// the nine copies are refused for their number, 9 against a limit of 8, and not for their content.
test.each([
  ['a ninth task', { taskLimit: 9 }],
  ['a permission level in place of an access mode', { access: 'ask' }],
  ['a ninth backup model', { backupModels: { automatic: true, order: Array(9).fill(agent) } }],
  ['a broken version', { marketplaceSource: { ...agent.marketplaceSource, version: 1.5 } }],
])('refuses %s', (_, change) => {
  expect(isClientAgentSummary({ ...agent, ...change })).toBe(false);
});

test('an event with hidden agents may say more about each', () => {
  // A numeric hiddenAt would fail in a full summary; it passes here because this guard checks
  // nothing but agentId in each entry.
  expect(isHiddenAgentsSnapshot({ agents: [{ agentId: 'a', hiddenAt: 5 }] })).toBe(true);
  expect(isHiddenAgentsSnapshot({ agents: ['a'] })).toBe(false);
});

test('a choice without an account means the default account', () => {
  const choice = { provider: 'codex', model: 'gpt-5' } as const;
  expect(sameAgentModelChoice(choice, { ...choice, providerAccountId: 'default' })).toBe(true);
  expect(sameAgentModelChoice(choice, { ...choice, model: 'GPT-5' })).toBe(false);
  // The pending runtime takes precedence as a whole. It names no account, so the result is
  // undefined and not the agent's current account.
  expect(agentNextProviderAccountId(agent)).toBeUndefined();
  expect(agentNextProviderAccountId({ providerAccountId: 'a1' })).toBe('a1');
});

test("an agent's own choice wins over the host's default, also when it is no", () => {
  expect(agentNewChatAllowed({}, DEFAULT_AGENT_DEFAULTS)).toBe(true);
  // An explicit false must survive the fallback to a default of true, which is why the helper uses
  // ?? and not ||.
  expect(agentNewChatAllowed({ allowNewChat: false }, DEFAULT_AGENT_DEFAULTS)).toBe(false);
});

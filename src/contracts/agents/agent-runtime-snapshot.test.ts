/*
 * Tests the guard of the runtime snapshot with one sample that is filled up to its limits. Each
 * nested sample is put back into that full snapshot, so the parts are tested through
 * isAgentRuntimeSnapshot and not by guards of their own. fieldPresence tells which fields of a
 * sample may be absent or null, and the later cases go just past a bound. The categories of a
 * context are tested directly.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import { type AgentContextUsage, isAgentContextCategories } from './agent-context-state';
import {
  type AgentRuntimeSnapshot,
  isAgentRuntimeSnapshot,
  type RuntimeApproval,
  type RuntimePromptQuestion,
} from './agent-runtime-snapshot';

const at = '2026-03-01T08:00:00Z';
const turn = { agentId: 'a1', threadId: 'th1', turnId: 'turn1' };

/**
 * Required makes the type checker ask for the optional fields too, so a field added to the type
 * has to appear in the sample and then in the expected lists below.
 */
const usage: Required<AgentContextUsage> = {
  usedTokens: 0,
  windowTokens: 200_000,
  nativeManaged: true,
  estimated: false,
  categories: [{ category: 'tools', tokens: 12.5 }],
  autoCompactAt: 1,
};
const compaction = {
  id: 'c1',
  startedAt: 1767225600,
  status: 'completed',
  beforeTokens: 150_000,
  afterTokens: 20_000,
  expectedMs: 30_000,
} as const;
const context = { agentId: 'a1', threadId: 'th1', usage, compaction };

const question: Required<RuntimePromptQuestion> = {
  id: 'q1',
  header: 'Branch',
  question: 'Which one?',
  isSecret: false,
  multiSelect: true,
  options: [{ label: 'main', description: '' }],
};
/**
 * Sits on the limits: the reason has exactly 240 characters and there are three paths to read, the
 * most that a list may hold.
 */
const approval: Required<RuntimeApproval> = {
  ...turn,
  requestId: 7,
  kind: 'command',
  command: 'npm test',
  cwd: '/home/mira',
  reason: 'x'.repeat(240),
  grantRoot: '/home/mira',
  truncated: true,
  permissions: { fileSystem: { read: ['/a', '/b', '/c'], write: [] }, network: false },
  grantOffer: 'hosted-site-updates',
};
/**
 * The request id is a text here and a number in the approval, as both forms have to pass.
 */
const prompt = { ...turn, requestId: 'r1', questions: [question] };
const takeover = { ...turn, requestId: 'r2', tabId: 'tab1' };

/**
 * Seven work items are the most allowed, and two prompts, one approval and one takeover make the
 * four requests that may wait together. One more of either must fail, which the refusals below
 * rely on.
 */
const snapshot: Required<AgentRuntimeSnapshot> = {
  contextStates: [context],
  threadContextStates: Array(5000).fill(context),
  agents: [
    {
      id: 'a1',
      name: 'Mira',
      notifications: true,
      preview: '',
      updatedAt: null,
      avatarSeed: 'mira',
      avatarHue: 0,
      avatarUrl: null,
    },
  ],
  activeTurns: [turn],
  work: Array(7).fill({
    id: 'm1',
    agentId: 'a1',
    turnId: null,
    status: 'starting',
    text: 'Go',
    error: null,
  }),
  latestMessages: [{ agentId: 'a1', id: 'm1', text: 'Done', createdAt: at }],
  attentionComplete: true,
  pendingPrompts: [prompt, prompt],
  pendingApprovals: [approval],
  pendingBrowserTakeovers: [takeover],
  failedTurns: [{ agentId: 'a1', turnId: 'turn1' }],
  usageLimits: [{ agentId: 'a1', resetsAt: null }],
  usageLimitedModels: [{ provider: 'codex', model: 'gpt-5' }],
};

/**
 * Replaces whole members of the snapshot, not nested ones, so a case that changes something deeper
 * has to spread the samples around it.
 */
const accepts = (change: object) => isAgentRuntimeSnapshot({ ...snapshot, ...change });

test('a full snapshot passes, and each part may be absent or null as agreed', () => {
  // No member may be null: the four optional ones are left out instead.
  expect(fieldPresence(isAgentRuntimeSnapshot, snapshot)).toEqual({
    accepted: true,
    mayBeAbsent: ['contextStates', 'threadContextStates', 'usageLimits', 'usageLimitedModels'],
    mayBeNull: [],
  });
});

// Each row gives a name, a full sample, a function that places a changed sample in the snapshot,
// the fields that may be absent and the fields that may be null.
test.each([
  [
    'question',
    question,
    (value: unknown) => accepts({ pendingPrompts: [{ ...prompt, questions: [value] }] }),
    ['multiSelect'],
    ['options'],
  ],
  [
    'approval',
    approval,
    (value: unknown) => accepts({ pendingApprovals: [value] }),
    ['grantOffer'],
    ['command', 'cwd', 'reason', 'grantRoot', 'permissions'],
  ],
  [
    'context state',
    context,
    (value: unknown) => accepts({ contextStates: [value] }),
    [],
    ['usage', 'compaction'],
  ],
  [
    'context usage',
    usage,
    (value: unknown) => accepts({ contextStates: [{ ...context, usage: value }] }),
    ['estimated', 'categories'],
    ['autoCompactAt'],
  ],
  [
    'compaction',
    compaction,
    (value: unknown) => accepts({ contextStates: [{ ...context, compaction: value }] }),
    ['beforeTokens', 'afterTokens', 'expectedMs'],
    [],
  ],
])('the fields of a %s', (_, record, acceptsPart, mayBeAbsent, mayBeNull) => {
  expect(fieldPresence(acceptsPart, record)).toEqual({ accepted: true, mayBeAbsent, mayBeNull });
});

// Everything but the named change stays valid, so a refusal can only come from that bound. In the
// first case two prompts, two approvals and one takeover make five, although each list alone is
// within four. The last case sets 1.01 where the full sample passes with 1.
test.each([
  ['five requests for a person in all', { pendingApprovals: [approval, approval] }],
  ['eight work items', { work: [...snapshot.work, snapshot.work[0]] }],
  [
    'four read paths',
    {
      pendingApprovals: [
        {
          ...approval,
          permissions: { fileSystem: { read: Array(4).fill('/a'), write: [] }, network: true },
        },
      ],
    },
  ],
  [
    'an empty context window',
    { contextStates: [{ ...context, usage: { ...usage, windowTokens: 0 } }] },
  ],
  [
    'compaction beyond the window',
    { contextStates: [{ ...context, usage: { ...usage, autoCompactAt: 1.01 } }] },
  ],
])('refuses %s', (_, change) => {
  expect(accepts(change)).toBe(false);
});

test('a context category is known and counted once', () => {
  // No tokens at all is a valid count, but a category may not come twice, and a name that is not
  // known is refused.
  const tools = { category: 'tools', tokens: 1 };
  expect(isAgentContextCategories([tools, { category: 'other', tokens: 0 }])).toBe(true);
  expect(isAgentContextCategories([tools, tools])).toBe(false);
  expect(isAgentContextCategories([{ category: 'images', tokens: 1 }])).toBe(false);
});

/*
 * Builds small runtime records for tests, with defaults that most helpers let a test override
 * through changes. The defaults fit together: the snapshot has the agents a and b, the work item
 * belongs to a, and work, prompts, takeovers and approvals share the turn t1.
 */
import type {
  AgentRuntimeRosterEntry,
  AgentRuntimeSnapshot,
  RuntimeWorkItem,
} from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { mobileTranslateFor } from '#/i18n/mobile-translate';
import type { PendingApproval } from '../model/dynamic-island-presentation';
import { liveActivityIslandText } from '../model/live-activity-view';

export const english = mobileTranslateFor('en');
export const islandText = liveActivityIslandText(english);

/**
 * The name is the id in capitals, so agent a is called A and a test can tell the two apart.
 */
export const sampleAgent = (
  id: string,
  changes: Partial<AgentRuntimeRosterEntry> = {},
): AgentRuntimeRosterEntry => ({
  id,
  name: id.toUpperCase(),
  notifications: true,
  preview: '',
  updatedAt: null,
  avatarSeed: id,
  avatarHue: null,
  avatarUrl: null,
  ...changes,
});

/**
 * The changes replace whole lists and add nothing to them: a test that passes its own agents loses
 * the default a and b.
 */
export const sampleSnapshot = (
  changes: Partial<AgentRuntimeSnapshot> = {},
): AgentRuntimeSnapshot => ({
  agents: [sampleAgent('a'), sampleAgent('b')],
  activeTurns: [],
  work: [],
  latestMessages: [],
  attentionComplete: true,
  pendingPrompts: [],
  pendingApprovals: [],
  pendingBrowserTakeovers: [],
  failedTurns: [],
  ...changes,
});

export const sampleWork = (changes: Partial<RuntimeWorkItem> = {}): RuntimeWorkItem => ({
  id: 'm1',
  agentId: 'a',
  turnId: 't1',
  status: 'running',
  text: 'Tidy up',
  error: null,
  ...changes,
});

export const samplePrompt = (
  agentId: string,
  requestId: string | number,
): Extract<AgentEvent, { type: 'prompt' }> => ({
  type: 'prompt',
  agentId,
  threadId: 'thread',
  turnId: 't1',
  requestId,
  questions: [{ id: 'q', header: 'Colour', question: 'Which?', isSecret: false, options: null }],
});

/**
 * Here the ids sit within request, while a prompt carries them at the top.
 */
export const sampleTakeover = (
  agentId: string,
  requestId: string | number,
): Extract<AgentEvent, { type: 'browser-takeover-requested' }> => ({
  type: 'browser-takeover-requested',
  request: { requestId, agentId, threadId: 'thread', turnId: 't1', tabId: 'tab' },
});

/**
 * The id is r1 unless changed, so two approvals in one snapshot need a requestId of their own to
 * differ.
 */
export const sampleApproval = (
  agentId: string,
  changes: Partial<PendingApproval> = {},
): PendingApproval => ({
  requestId: 'r1',
  agentId,
  threadId: 'thread',
  turnId: 't1',
  kind: 'command',
  command: 'npm run build',
  cwd: null,
  reason: null,
  grantRoot: null,
  permissions: null,
  ...changes,
});

/*
 * Builders for live events and requests with fixed defaults. Each spreads the given fields last,
 * so a test names only what matters to it, and the shared turn ties the requests to one agent.
 */
import type { AgentRuntimeSnapshot } from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { AgentEventOf, PendingApproval, PendingPrompt } from '../model/live-types';

// For tests: events of the agent mira, who works on turn t1 of the thread main.

export const TURN = { agentId: 'mira', threadId: 'main', turnId: 't1' };

export const approval = (fields: Partial<PendingApproval> = {}): PendingApproval => ({
  ...TURN,
  requestId: 'a1',
  kind: 'command',
  command: 'npm publish',
  cwd: null,
  reason: null,
  grantRoot: null,
  permissions: null,
  ...fields,
});

/**
 * Giving questions in fields replaces the whole list, and the question text is then lost.
 */
export const prompt = (question: string, fields: Partial<PendingPrompt> = {}) => {
  const questions = [{ id: 'q1', header: '', question, isSecret: false, options: null }];
  return { ...TURN, requestId: 'p1', questions, ...fields } as Omit<AgentEventOf<'prompt'>, 'type'>;
};

export const takeover = (fields = {}) => ({ ...TURN, requestId: 'b1', tabId: 'tab', ...fields });

/**
 * To settle a request built above, pass its id: 'a1' for an approval, 'p1' for a prompt, 'b1' for
 * a takeover.
 */
export const resolved = (
  kind: AgentEventOf<'agent-input-resolved'>['kind'],
  requestId: string | number,
): AgentEvent => ({ type: 'agent-input-resolved', kind, requestId, agentId: 'mira' });

/**
 * Describes a runtime with nothing going on, unless fields say otherwise.
 */
export const runtimeSnapshot = (
  fields: Partial<AgentRuntimeSnapshot> = {},
): AgentEventOf<'runtime-snapshot'> => ({
  type: 'runtime-snapshot',
  snapshot: {
    agents: [],
    activeTurns: [],
    work: [],
    latestMessages: [],
    attentionComplete: true,
    pendingPrompts: [],
    pendingApprovals: [],
    pendingBrowserTakeovers: [],
    failedTurns: [],
    ...fields,
  },
});

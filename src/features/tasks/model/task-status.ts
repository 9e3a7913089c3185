/*
 * Turns a task's state into short translated texts: how it stands, and why it waits. Both
 * functions look at the state first and turn to the tables of keys only for what is left.
 */
import type { AgentTask, AgentTaskHold, AgentTaskOutcome } from '#/contracts/agents/agent-tasks';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';

const OUTCOMES: Record<AgentTaskOutcome, MobileKey> = {
  completed: 'mobile.server.threads.state.completed',
  failed: 'mobile.server.threads.state.failed',
  interrupted: 'mobile.server.threads.state.interrupted',
};

/**
 * `task-limit` is left out because its text needs a number, which a plain key cannot carry.
 */
const HOLDS: Record<Exclude<AgentTaskHold, 'task-limit'>, MobileKey> = {
  'agent-restarting': 'mobile.server.threads.hold.agentRestarting',
  'usage-limit': 'mobile.server.threads.hold.usageLimit',
  'server-busy': 'mobile.server.threads.hold.serverBusy',
  'agent-busy': 'mobile.server.threads.hold.agentBusy',
  'one-turn': 'mobile.server.threads.hold.oneTurn',
};

/** How the task stands, in one line. */
export function agentTaskStatus(
  { state, outcome, progress }: Pick<AgentTask, 'state' | 'outcome' | 'progress'>,
  { t, sourceText }: Pick<TextBundle, 't' | 'sourceText'>,
): string {
  // Progress goes before the general word, and an empty progress counts as none. `sourceText`
  // translates lines it knows and leaves others as they are.
  if (state === 'running') {
    return progress ? sourceText(progress) : t('mobile.server.threads.state.running');
  }
  if (state === 'queued') return t('mobile.server.threads.state.queued');
  // What is left is judged by its outcome alone, so a closed task that failed still reads as
  // failed.
  return t(outcome === null ? 'mobile.server.threads.state.new' : OUTCOMES[outcome]);
}

/** Why the task has to wait, if it does. `limit` is how many tasks the agent may run at once. */
export function agentTaskHoldText(
  { state, hold }: AgentTask,
  limit: number,
  t: TextBundle['t'],
): string | null {
  if (state !== 'queued') return null;
  // A queued task without a stated hold is taken to wait for the limit: null with a `limit` of 3
  // gives the limit text with count 3.
  return hold === null || hold === 'task-limit'
    ? t('mobile.server.threads.hold.threadLimit', { count: limit })
    : t(HOLDS[hold]);
}

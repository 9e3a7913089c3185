/*
 * Gathers what waits for the user into one list of small items, and later joins those items with
 * live data for their cards. Requests, ended threads and failed turns are told apart by kind,
 * which also decides the tab. An item's id is built from its source, so a saved item can find its
 * request again when attentionCards looks for it. Saving and decoding go through the same
 * function, which keeps both to the same fields and title length.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { isAgentTaskOpen, plainTaskTitle, taskNeedsYou } from '#/features/agents/model/task-rules';
import { type Request, requestKey } from '#/features/workspace/model/live/open-requests';
import type {
  PendingApproval,
  PendingPrompt,
  PersonalAttention,
} from '#/features/workspace/model/live-types';
import type { AttentionItem, AttentionKind, TabReads } from './home-types';
import { clipTitle } from './tab-frames';

export type AttentionTab = 'needsYou' | 'problems' | 'updates';

/**
 * The kinds under needsYou are all made from pending requests, so that tab reads no tasks; the
 * other two both hold ended threads.
 */
export const ATTENTION_READS: TabReads<AttentionTab> = {
  needsYou: [],
  problems: ['tasks'],
  updates: ['tasks'],
};

/**
 * Its keys also serve isKind as the list of kinds that a saved item may have.
 */
const TABS: Record<AttentionKind, AttentionTab> = {
  question: 'needsYou',
  approval: 'needsYou',
  takeover: 'needsYou',
  failed: 'problems',
  completed: 'updates',
};

export const attentionTab = (kind: AttentionKind): AttentionTab => TABS[kind];

type RequestKind = 'question' | 'approval' | 'takeover';

/**
 * Used both to make an item and to find its request again, so the two can't drift apart. A new
 * format would leave items that were saved before without a match. The kind in front keeps
 * requests of different kinds apart even if their keys are equal.
 */
const requestItemId = (kind: RequestKind, request: Request): string =>
  `${kind}:${requestKey(request)}`;

type Requests = Pick<PersonalAttention, 'prompts' | 'approvals' | 'takeovers'>;

/**
 * The order of the pairs is the order in which requests appear in the result.
 */
const requestsOf = ({ prompts, approvals, takeovers }: Requests) =>
  [
    ['question', prompts],
    ['approval', approvals],
    ['takeover', takeovers],
  ] as const satisfies readonly (readonly [RequestKind, readonly Request[]])[];

export type AttentionSource = {
  /** Those that lists show. What others need is left out. */
  agents: readonly { id: string }[];
  tasks: readonly AgentTask[];
  isUnread: (taskId: string) => boolean;
  runtime: Requests & Pick<PersonalAttention, 'failures'>;
};

/** All that waits for the user: requests first, then threads that have ended, then failed turns. */
export function attentionItems({
  agents,
  tasks,
  isUnread,
  runtime,
}: AttentionSource): AttentionItem[] {
  const listed = new Set(agents.map(({ id }) => id));
  const requests = requestsOf(runtime).flatMap(([kind, pending]) =>
    pending
      .filter(({ agentId }) => listed.has(agentId))
      .map((request) => ({
        id: requestItemId(kind, request),
        kind,
        agentId: request.agentId,
        threadId: request.threadId,
      })),
  );
  // A thread that is asking something is told by its request, so its task is left out below.
  const threadsAsking = new Set(requests.map(({ threadId }) => threadId));
  // An outcome other than "completed" counts as failed, so an interrupted thread lands among the
  // problems.
  const ended = tasks
    .filter((task) => listed.has(task.agentId) && taskNeedsYou(task) && isUnread(task.id))
    .filter(({ threadId }) => !threadsAsking.has(threadId))
    .map(({ id, agentId, threadId, title, outcome }) => ({
      id: `task:${id}`,
      kind: outcome === 'completed' ? ('completed' as const) : ('failed' as const),
      agentId,
      taskId: id,
      threadId,
      title: plainTaskTitle(title),
    }));

  // One problem of an agent leads to the others.
  const failing = new Set(
    ended.filter(({ kind }) => kind === 'failed').map(({ agentId }) => agentId),
  );
  // Whoever has closed the thread wants nothing more of it.
  const closedThreads = new Set<string | undefined>(
    tasks.filter((task) => !isAgentTaskOpen(task)).map(({ threadId }) => threadId),
  );
  // The set grows during the walk, so the order of the failures decides which one is told. If otto
  // has two and no failed thread, the first adds him and the second is skipped.
  const failures = runtime.failures.flatMap(({ agentId, turnId, threadId }): AttentionItem[] => {
    if (!listed.has(agentId) || failing.has(agentId) || closedThreads.has(threadId)) return [];
    failing.add(agentId);
    return [{ id: `failure:${turnId}`, kind: 'failed', agentId, ...(threadId && { threadId }) }];
  });
  return [...requests, ...ended, ...failures];
}

const AGENT_SOURCE = 'agent:';

/** Names what the item comes from: the agent's threads, or what the server tells of itself. */
export const attentionSource = ({ id, agentId }: AttentionItem): string =>
  id.startsWith('task:') ? `${AGENT_SOURCE}${agentId}` : 'runtime';

/** The agent whose threads the source stands for. */
export const agentOfSource = (source: string): string | null =>
  source.startsWith(AGENT_SOURCE) ? source.slice(AGENT_SOURCE.length) : null;

/**
 * Copies the known fields one by one, so nothing else that the object carries is saved. Optional
 * texts that are empty or undefined leave no key behind.
 */
export function savedAttentionItem(item: AttentionItem): AttentionItem {
  const { id, kind, agentId, threadId, taskId, title } = item;
  return {
    id,
    kind,
    agentId,
    ...(threadId && { threadId }),
    ...(taskId && { taskId }),
    ...(title && { title: clipTitle(title) }),
  };
}

/**
 * A field of the wrong type becomes undefined and is then dropped, so it doesn't cost the whole
 * item.
 */
const textOf = (value: unknown) => (isString(value) ? value : undefined);
/**
 * Looks at own keys only. The "in" operator would also accept "toString", which objects inherit.
 */
const isKind = (value: unknown): value is AttentionKind =>
  isString(value) && Object.hasOwn(TABS, value);

/** An item as it was saved; null for anything else. */
export function decodeAttentionItem(value: unknown): AttentionItem | null {
  if (!isDynamicRecord(value)) return null;
  const { id, kind, agentId, threadId, taskId, title } = value;
  // An item can't do without these three: the id finds its request, the agent says whose it is,
  // and the kind picks its card.
  if (!isString(id) || !isString(agentId) || !isKind(kind)) return null;
  return savedAttentionItem({
    id,
    kind,
    agentId,
    threadId: textOf(threadId),
    taskId: textOf(taskId),
    title: textOf(title),
  });
}

/** An item with what its card shows; null while only the saved item is known. */
export type AttentionCardData =
  | { kind: 'question'; item: AttentionItem; prompt: PendingPrompt | null }
  | { kind: 'approval'; item: AttentionItem; approval: PendingApproval | null }
  | { kind: 'takeover'; item: AttentionItem; takeover: BrowserTakeoverRequest | null }
  | { kind: 'completed' | 'failed'; item: AttentionItem; task: AgentTask | null };

/** The task that the item is about. */
export const taskOfItem = (
  { taskId, agentId, threadId }: AttentionItem,
  tasks: readonly AgentTask[],
): AgentTask | null =>
  tasks.find(
    (task) => task.id === taskId || (task.agentId === agentId && task.threadId === threadId),
  ) ?? null;

/**
 * Gives one card for each item, in the same order. An item whose request or task isn't found keeps
 * its card with null in that place.
 */
export function attentionCards(
  items: readonly AttentionItem[],
  { prompts, approvals, takeovers }: Requests,
  tasks: readonly AgentTask[],
): AttentionCardData[] {
  return items.map((item): AttentionCardData => {
    const { kind } = item;
    // Compares whole item ids, not bare request ids, so request 1 of a later turn is not taken for
    // the one the item was made from.
    const pendingIn = <Pending extends Request>(of: RequestKind, pending: readonly Pending[]) =>
      pending.find((request) => requestItemId(of, request) === item.id) ?? null;
    switch (kind) {
      case 'question':
        return { kind, item, prompt: pendingIn(kind, prompts) };
      case 'approval':
        return { kind, item, approval: pendingIn(kind, approvals) };
      case 'takeover':
        return { kind, item, takeover: pendingIn(kind, takeovers) };
      default:
        // Completed and failed items both look for a task. One made from a failed turn has no
        // taskId, so it can match only by its agent and thread.
        return { kind, item, task: taskOfItem(item, tasks) };
    }
  });
}

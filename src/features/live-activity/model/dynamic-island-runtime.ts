import { cleanAgentMessageText } from '#/contracts/conversation/citations';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import { CHAT_VISUAL_ITEM_TYPE_PREFIX } from '#/features/message-content/model/chat-visual';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import {
  type DynamicIslandMessage,
  type DynamicIslandServerState,
  type PendingApproval,
  type PendingPrompt,
  requestOf,
} from './dynamic-island-presentation';
import { isUnderWay } from './runtime-queues';

type TurnReplies = { turnId: string; count: number };

type OpenTurn = { agentId: string; threadId: string; turnId: string };

/** An agent may wait for the user in several threads, and for several things in one. */
type PendingRequests<Pending> = Map<string, readonly Pending[]>;

/** What is kept of one server. As there, all maps are by the agent's id, unless they say otherwise. */
export type DynamicIslandRuntime = DynamicIslandServerState & {
  activeTurns: Map<string, string | null>;
  /** Those of all threads: an agent works on tasks beside its chat. Of an agent's, the last is its active one. */
  openTurns: readonly OpenTurn[];
  turnProgress: Map<string, { turnId: string; detail: string }>;
  queues: Map<string, QueueSnapshot>;
  unreadReplies: Map<string, number>;
  unreadMessageIds: Map<string, string>;
  liveMessages: Map<string, readonly DynamicIslandMessage[]>;
  pendingPrompts: PendingRequests<PendingPrompt>;
  pendingApprovals: PendingRequests<PendingApproval>;
  failedTurns: Map<string, string>;
  /** The latest reply that was seen. */
  incomingMessageAnchors: Map<string, string>;
  /** Agents whose turn ended while their server was not in view. */
  completedAgents: Set<string>;
  /** The last reply that was counted as unread. */
  lastRecordedMessageIds: Map<string, string>;
  /** The replies that were counted during a turn: a quiet one takes them back. */
  turnReplies: Map<string, TurnReplies>;
  receivedConversations: Set<string>;
  /** The questions that were answered from the live activity, by `requestKey`. */
  resolvedPrompts: Set<string>;
  dismissedFailures: Map<string, string>;
  /** The uncleaned texts of live messages, by `dynamicIslandMessageKey`. */
  rawMessageBodies: Map<string, string>;
  receivedRuntimeSnapshot: boolean;
};

export const emptyServerState = (serverId: string): DynamicIslandServerState => ({
  serverId,
  agents: [],
  activeTurns: new Map(),
  queues: new Map(),
  unreadReplies: new Map(),
  unreadMessageIds: new Map(),
  liveMessages: new Map(),
  pendingPrompts: new Map(),
  pendingApprovals: new Map(),
  failedTurns: new Map(),
});

export const dynamicIslandMessageKey = (agentId: string, messageId: string): string =>
  `${agentId}\0${messageId}`;

export function deleteDynamicIslandMessageBodies(
  { rawMessageBodies }: DynamicIslandRuntime,
  agentId: string,
): void {
  const prefix = dynamicIslandMessageKey(agentId, '');
  for (const key of rawMessageBodies.keys()) {
    if (key.startsWith(prefix)) rawMessageBodies.delete(key);
  }
}

export const newDynamicIslandMessage = (
  id: string,
  text: string,
  createdAt: string,
): DynamicIslandMessage => ({
  id,
  author: 'agent',
  body: cleanAgentMessageText(text),
  time: createdAt,
  createdAt,
});

const NO_REPLIES = ['commentary', 'question_prompt', 'agent_attachment', 'plan', 'subagents'];

/** Null for what is no reply of the agent's to the user. */
export function toDynamicIslandMessage({
  id,
  author,
  senderAgentId,
  itemType = '',
  text,
  createdAt,
}: ConversationMessage): DynamicIslandMessage | null {
  const isReply =
    (author === 'assistant' || author === 'agent') &&
    !senderAgentId &&
    !NO_REPLIES.includes(itemType) &&
    !itemType.startsWith(CHAT_VISUAL_ITEM_TYPE_PREFIX);
  return isReply ? newDynamicIslandMessage(id, text, createdAt) : null;
}

/** Counts replies as unread. */
export function recordIncoming(
  runtime: DynamicIslandRuntime,
  agentId: string,
  replies: readonly DynamicIslandMessage[],
): void {
  const { unreadReplies, unreadMessageIds, lastRecordedMessageIds, turnReplies } = runtime;
  for (const { id } of replies) {
    if (id === lastRecordedMessageIds.get(agentId)) continue;
    unreadReplies.set(agentId, (unreadReplies.get(agentId) ?? 0) + 1);
    if (!unreadMessageIds.has(agentId)) unreadMessageIds.set(agentId, id);
    lastRecordedMessageIds.set(agentId, id);
    const turnId = runtime.activeTurns.get(agentId);
    if (!turnId) continue;
    const counted = turnReplies.get(agentId);
    const count = counted?.turnId === turnId ? counted.count + 1 : 1;
    turnReplies.set(agentId, { turnId, count });
  }
}

export function takeBackTurnReplies(
  { unreadReplies, unreadMessageIds, turnReplies }: DynamicIslandRuntime,
  agentId: string,
  turnId: string,
): void {
  const counted = turnReplies.get(agentId);
  if (counted?.turnId !== turnId) return;
  const left = (unreadReplies.get(agentId) ?? 0) - counted.count;
  if (left > 0) {
    unreadReplies.set(agentId, left);
    return;
  }
  unreadReplies.delete(agentId);
  unreadMessageIds.delete(agentId);
}

/** Ends turns of an agent, or has another one take their place. What it does in other threads goes on. */
export function changeTurns(
  runtime: DynamicIslandRuntime,
  agentId: string,
  isOver: (turn: OpenTurn) => boolean,
  begun: OpenTurn | null = null,
): void {
  const others = runtime.openTurns.filter((turn) => turn.agentId !== agentId || !isOver(turn));
  runtime.openTurns = begun ? [...others, begun] : others;
  const active = runtime.openTurns.findLast((turn) => turn.agentId === agentId);
  runtime.activeTurns.set(agentId, active?.turnId ?? null);
}

export function endTurnDeliveries(
  { queues }: DynamicIslandRuntime,
  agentId: string,
  turnId: string,
): void {
  const queue = queues.get(agentId);
  if (!queue) return;
  const deliveries = queue.deliveries.filter(
    (delivery) => !isUnderWay(delivery) || (delivery.turnId !== null && delivery.turnId !== turnId),
  );
  if (deliveries.length < queue.deliveries.length) queues.set(agentId, { ...queue, deliveries });
}

/** Forgets what was kept of the messages of agents that are no longer there. */
export function retainAgentMessages(runtime: DynamicIslandRuntime): void {
  const listed = new Set(runtime.agents.map(({ id }) => id));
  const kept = [
    runtime.incomingMessageAnchors,
    runtime.completedAgents,
    runtime.lastRecordedMessageIds,
    runtime.turnReplies,
    runtime.receivedConversations,
    runtime.liveMessages,
  ];
  for (const ofAgents of kept) {
    for (const agentId of ofAgents.keys()) {
      if (!listed.has(agentId)) ofAgents.delete(agentId);
    }
  }
  for (const key of runtime.rawMessageBodies.keys()) {
    if (!listed.has(key.slice(0, key.indexOf('\0')))) runtime.rawMessageBodies.delete(key);
  }
}

/** What is told again keeps its place. */
export function addRequest<Pending extends PendingPrompt | PendingApproval>(
  requests: PendingRequests<Pending>,
  added: Pending,
): void {
  const { agentId } = requestOf(added);
  const known = requests.get(agentId) ?? [];
  const key = requestKey(requestOf(added));
  const place = known.findIndex((pending) => requestKey(requestOf(pending)) === key);
  requests.set(agentId, place === -1 ? [...known, added] : known.with(place, added));
}

export function endRequests<Pending>(
  requests: PendingRequests<Pending>,
  agentId: string,
  isOver: (pending: Pending) => boolean,
): void {
  const known = requests.get(agentId) ?? [];
  const open = known.filter((pending) => !isOver(pending));
  if (open.length < known.length) requests.set(agentId, open);
}

/** An agent may work in another thread, too: what it asks for there stays open. */
export function endTurnRequests(
  { pendingPrompts, pendingApprovals }: DynamicIslandRuntime,
  agentId: string,
  turnId: string,
): void {
  const isOfTurn = (pending: PendingPrompt | PendingApproval) =>
    requestOf(pending).turnId === turnId;
  endRequests(pendingPrompts, agentId, isOfTurn);
  endRequests(pendingApprovals, agentId, isOfTurn);
}

/** Whether it is a question, and among these. */
const isPromptIn = (keys: ReadonlySet<string>, pending: PendingPrompt): boolean =>
  pending.type === 'prompt' && keys.has(requestKey(pending));

/** An entry of each map that its test lets through. */
function entriesWhere<Value>(
  entries: ReadonlyMap<string, Value> | undefined,
  isKept: (key: string, value: Value) => boolean,
): Map<string, Value> {
  return new Map([...(entries ?? [])].filter(([key, value]) => isKept(key, value)));
}

/** The new record of a server, with what is still true of the last one. */
export function replacedRuntime(
  state: DynamicIslandServerState,
  last: DynamicIslandRuntime | undefined,
): DynamicIslandRuntime {
  const listed = new Set(state.agents.map(({ id }) => id));
  const isListed = (agentId: string) => listed.has(agentId);

  // The server may not yet have heard of an answer.
  const answered = [...state.pendingPrompts.values()]
    .flat()
    .filter((pending) => isPromptIn(last?.resolvedPrompts ?? new Set(), pending));
  const resolvedPrompts = new Set(answered.map((pending) => requestKey(requestOf(pending))));
  const pendingPrompts = new Map(state.pendingPrompts);
  for (const agentId of pendingPrompts.keys()) {
    endRequests(pendingPrompts, agentId, (pending) => isPromptIn(resolvedPrompts, pending));
  }

  const liveMessages = new Map<string, readonly DynamicIslandMessage[]>();
  const anchors = new Map(last?.incomingMessageAnchors);
  const rawMessageBodies = new Map<string, string>();
  for (const [agentId, messages] of state.liveMessages) {
    const reply = messages.at(-1);
    liveMessages.set(agentId, reply ? [reply] : []);
    if (!reply) {
      anchors.delete(agentId);
      continue;
    }
    anchors.set(agentId, reply.id);
    const key = dynamicIslandMessageKey(agentId, reply.id);
    rawMessageBodies.set(key, last?.rawMessageBodies.get(key) ?? reply.body);
  }

  return {
    serverId: state.serverId,
    agents: state.agents,
    activeTurns: new Map(state.activeTurns),
    openTurns: [],
    turnProgress: entriesWhere(
      last?.turnProgress,
      (agentId, { turnId }) => state.activeTurns.get(agentId) === turnId,
    ),
    queues: new Map(state.queues),
    unreadReplies: new Map(state.unreadReplies),
    unreadMessageIds: new Map(state.unreadMessageIds),
    liveMessages,
    pendingPrompts,
    pendingApprovals: new Map(state.pendingApprovals),
    failedTurns: new Map(state.failedTurns),
    incomingMessageAnchors: entriesWhere(anchors, isListed),
    completedAgents: new Set([...(last?.completedAgents ?? [])].filter(isListed)),
    lastRecordedMessageIds: entriesWhere(last?.lastRecordedMessageIds, isListed),
    turnReplies: entriesWhere(last?.turnReplies, isListed),
    receivedConversations: new Set([
      ...[...(last?.receivedConversations ?? [])].filter(isListed),
      ...state.liveMessages.keys(),
    ]),
    resolvedPrompts,
    dismissedFailures: entriesWhere(
      last?.dismissedFailures,
      (agentId, turnId) => state.failedTurns.get(agentId) === turnId,
    ),
    rawMessageBodies,
    receivedRuntimeSnapshot: last?.receivedRuntimeSnapshot ?? false,
  };
}

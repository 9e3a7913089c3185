import type { AgentRuntimeSnapshot } from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { cleanAgentMessageText, extendCleanedText } from '#/contracts/conversation/citations';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import type {
  DynamicIslandAction,
  DynamicIslandPresentation,
} from '#/contracts/desktop/dynamic-island';
import type { RequestId } from '#/contracts/values/value-guards';
import { requestKey, sameRequestId } from '#/features/workspace/model/live/open-requests';
import {
  countDynamicIslandAttention,
  createDynamicIslandPresentation,
  type DynamicIslandMessage,
  type DynamicIslandServerState,
  type DynamicIslandText,
  type PendingPrompt,
  requestOf,
  selectDynamicIslandPresentation,
} from './dynamic-island-presentation';
import {
  addRequest,
  changeTurns,
  type DynamicIslandRuntime,
  deleteDynamicIslandMessageBodies,
  dynamicIslandMessageKey,
  emptyServerState,
  endRequests,
  endTurnDeliveries,
  endTurnRequests,
  newDynamicIslandMessage,
  recordIncoming,
  replacedRuntime,
  retainAgentMessages,
  takeBackTurnReplies,
  toDynamicIslandMessage,
} from './dynamic-island-runtime';
import { queueSnapshotsFromRuntimeWork } from './runtime-queues';

export type HostEvent = {
  serverId: string;
  event: AgentEvent;
  /** Counts the last reply of a conversation as new where nothing is known of earlier ones. */
  bufferedLive?: boolean;
};

type EventOf<Type extends AgentEvent['type']> = Extract<AgentEvent, { type: Type }>;

function deltaArrived(
  { liveMessages, rawMessageBodies }: DynamicIslandRuntime,
  { agentId, messageId, delta }: EventOf<'conversation-delta'>,
): void {
  const message = liveMessages.get(agentId)?.find(({ id }) => id === messageId);
  if (!message) return;
  const key = dynamicIslandMessageKey(agentId, messageId);
  const raw = rawMessageBodies.get(key) ?? message.body;
  rawMessageBodies.set(key, raw + delta);
  liveMessages.set(agentId, [{ ...message, body: extendCleanedText(message.body, raw, delta) }]);
}

function conversationArrived(
  runtime: DynamicIslandRuntime,
  { agentId, threadId, activeTurnId, messages }: ConversationSnapshot,
  isInView: boolean,
  bufferedLive: boolean,
): void {
  const { incomingMessageAnchors, liveMessages, receivedConversations, turnProgress } = runtime;
  changeTurns(
    runtime,
    agentId,
    (turn) => threadId === null || turn.threadId === threadId,
    activeTurnId === null ? null : { agentId, threadId: threadId ?? '', turnId: activeTurnId },
  );
  if (turnProgress.get(agentId)?.turnId !== runtime.activeTurns.get(agentId)) {
    turnProgress.delete(agentId);
  }

  deleteDynamicIslandMessageBodies(runtime, agentId);
  for (const { id, author, status, text } of messages) {
    if (author === 'user' || status !== 'streaming') continue;
    runtime.rawMessageBodies.set(dynamicIslandMessageKey(agentId, id), text);
  }

  const replies = messages.flatMap((message) => toDynamicIslandMessage(message) ?? []);
  const last = replies.at(-1);
  if (last) liveMessages.set(agentId, [last]);
  else if (messages.length === 0) liveMessages.set(agentId, []);

  if (!isInView) {
    const anchor = incomingMessageAnchors.get(agentId);
    const lastIfLive = last && bufferedLive ? [last] : [];
    let incoming: DynamicIslandMessage[];
    if (anchor === undefined) {
      incoming = receivedConversations.has(agentId) ? replies : lastIfLive;
    } else {
      const place = replies.findIndex(({ id }) => id === anchor);
      const later = replies.slice(place + 1);
      if (place === -1) incoming = [];
      else incoming = later.length > 0 ? later : lastIfLive;
    }
    recordIncoming(runtime, agentId, incoming);
  }

  if (last) incomingMessageAnchors.set(agentId, last.id);
  else if (messages.length === 0) incomingMessageAnchors.delete(agentId);
  receivedConversations.add(agentId);
}

function turnCompleted(
  runtime: DynamicIslandRuntime,
  { agentId, turnId, status, quiet }: EventOf<'turn-completed'>,
  isInView: boolean,
): void {
  const { activeTurns, failedTurns, turnProgress } = runtime;
  if (!isInView) {
    if (quiet) takeBackTurnReplies(runtime, agentId, turnId);
    else if (status === 'completed' && activeTurns.get(agentId) === turnId) {
      runtime.completedAgents.add(agentId);
    }
  }
  runtime.turnReplies.delete(agentId);
  changeTurns(runtime, agentId, (turn) => turn.turnId === turnId);
  endTurnDeliveries(runtime, agentId, turnId);
  if (turnProgress.get(agentId)?.turnId === turnId) turnProgress.delete(agentId);
  endTurnRequests(runtime, agentId, turnId);
  if (status === 'failed') failedTurns.set(agentId, turnId);
  else failedTurns.delete(agentId);
}

function promptAnswered(
  { pendingPrompts, resolvedPrompts }: DynamicIslandRuntime,
  agentId: string,
  requestId: RequestId,
): void {
  const isMeant = (pending: PendingPrompt) =>
    pending.type === 'prompt' && sameRequestId(pending.requestId, requestId);
  for (const answered of pendingPrompts.get(agentId)?.filter(isMeant) ?? []) {
    resolvedPrompts.add(requestKey(requestOf(answered)));
  }
  endRequests(pendingPrompts, agentId, isMeant);
}

function approvalAnswered(
  { pendingApprovals }: DynamicIslandRuntime,
  agentId: string,
  requestId: RequestId,
): void {
  endRequests(pendingApprovals, agentId, (pending) => sameRequestId(pending.requestId, requestId));
}

/** Without the failures that the user has put away. */
function shownState(runtime: DynamicIslandRuntime): DynamicIslandServerState {
  const { dismissedFailures, failedTurns } = runtime;
  if (dismissedFailures.size === 0) return runtime;
  const shown = [...failedTurns].filter(
    ([agentId, turnId]) => dismissedFailures.get(agentId) !== turnId,
  );
  return { ...runtime, failedTurns: new Map(shown) };
}

/** Keeps what the agents of all servers do, as far as the live activity tells of it. */
export class DynamicIslandCoordinator {
  readonly #runtimes = new Map<string, DynamicIslandRuntime>();
  readonly #textProvider: () => DynamicIslandText;

  /** Asked for each presentation, so that its texts follow the app's language. */
  constructor(textProvider: () => DynamicIslandText) {
    this.#textProvider = textProvider;
  }

  /** Replies of the server in view don't become unread. */
  applyEvent(
    { serverId, event, bufferedLive = false }: HostEvent,
    viewedServerId: string | null,
  ): void {
    const runtime = this.#runtime(serverId);
    const isInView = serverId === viewedServerId;
    switch (event.type) {
      case 'agents-changed':
        runtime.agents = event.agents;
        retainAgentMessages(runtime);
        break;
      case 'runtime-snapshot':
        this.#replaceRuntimeSnapshot(runtime, event.snapshot, isInView);
        break;
      case 'conversation':
        conversationArrived(runtime, event.snapshot, isInView, bufferedLive);
        break;
      case 'conversation-page':
        conversationArrived(runtime, event.page, isInView, bufferedLive);
        break;
      case 'conversation-delta':
        deltaArrived(runtime, event);
        break;
      case 'queue-changed':
        runtime.queues.set(event.snapshot.agentId, event.snapshot);
        break;
      case 'turn-started': {
        const { agentId, threadId, turnId } = event;
        const begun = { agentId, threadId, turnId };
        runtime.completedAgents.delete(agentId);
        changeTurns(runtime, agentId, (turn) => turn.threadId === threadId, begun);
        runtime.turnProgress.delete(agentId);
        runtime.failedTurns.delete(agentId);
        break;
      }
      case 'turn-progress': {
        const { agentId, turnId, detail } = event;
        runtime.turnProgress.set(agentId, { turnId, detail: cleanAgentMessageText(detail) });
        break;
      }
      case 'turn-completed':
        turnCompleted(runtime, event, isInView);
        break;
      case 'prompt':
        runtime.resolvedPrompts.delete(requestKey(event));
        addRequest(runtime.pendingPrompts, event);
        break;
      case 'agent-input-resolved':
        if (event.kind === 'prompt') promptAnswered(runtime, event.agentId, event.requestId);
        else approvalAnswered(runtime, event.agentId, event.requestId);
        break;
      case 'approval':
        addRequest(runtime.pendingApprovals, event.approval);
        break;
      case 'browser-takeover-requested':
        addRequest(runtime.pendingPrompts, event);
        break;
      case 'browser-takeover-resolved':
        endRequests(
          runtime.pendingPrompts,
          event.agentId,
          (pending) =>
            pending.type === 'browser-takeover-requested' &&
            pending.request.requestId === event.requestId,
        );
        break;
    }
  }

  /** By the agent's id. */
  replaceUnreadReplies(serverId: string, counts: ReadonlyMap<string, number>): void {
    const runtime = this.#runtime(serverId);
    runtime.unreadReplies = new Map(counts);
    for (const agentId of runtime.unreadMessageIds.keys()) {
      if (!((counts.get(agentId) ?? 0) > 0)) runtime.unreadMessageIds.delete(agentId);
    }
  }

  retainServers(serverIds: readonly string[]): void {
    for (const serverId of this.#runtimes.keys()) {
      if (!serverIds.includes(serverId)) this.#runtimes.delete(serverId);
    }
  }

  mutedAgentIds(serverId: string): Set<string> {
    const agents = this.#runtimes.get(serverId)?.agents ?? [];
    return new Set(agents.flatMap(({ id, notifications }) => (notifications ? [] : [id])));
  }

  /** For an action of the user's that the server has accepted. */
  resolveAction(action: DynamicIslandAction): void {
    if (action.type === 'open-app') return;
    const runtime = this.#runtimes.get(action.serverId);
    if (!runtime) return;
    const { agentId } = action;
    switch (action.type) {
      case 'answer-prompt':
        promptAnswered(runtime, agentId, action.requestId);
        break;
      case 'respond-approval':
        approvalAnswered(runtime, agentId, action.requestId);
        break;
      case 'open-failure':
        if (runtime.failedTurns.get(agentId) === action.turnId) runtime.failedTurns.delete(agentId);
        break;
      case 'dismiss-failure':
        if (runtime.failedTurns.get(agentId) === action.turnId) {
          runtime.dismissedFailures.set(agentId, action.turnId);
        }
        break;
    }
  }

  /** What went wrong last with an agent, if anything did, need not be shown any more. */
  dismissFailure(serverId: string, agentId: string): void {
    const turnId = this.#runtimes.get(serverId)?.failedTurns.get(agentId);
    if (turnId) this.resolveAction({ type: 'dismiss-failure', serverId, agentId, turnId });
  }

  /** What to show of these servers; of equal things, that of the first server. */
  presentation(serverIds: readonly string[]): DynamicIslandPresentation {
    const text = this.#textProvider();
    const states = serverIds.flatMap((serverId) => {
      const runtime = this.#runtimes.get(serverId);
      return runtime ? [shownState(runtime)] : [];
    });
    return selectDynamicIslandPresentation(
      states.map((state) => createDynamicIslandPresentation(state, text)),
      states.reduce((total, state) => total + countDynamicIslandAttention(state, text), 0),
    );
  }

  /** A copy of what a server's agents are at; null for an unknown server. */
  serverState(serverId: string) {
    const runtime = this.#runtimes.get(serverId);
    if (!runtime) return null;
    const { activeTurns, turnProgress, queues, pendingPrompts, pendingApprovals, failedTurns } =
      runtime;
    return structuredClone({
      activeTurns,
      turnProgress,
      queues,
      pendingPrompts,
      pendingApprovals,
      failedTurns,
    });
  }

  replaceServer(state: DynamicIslandServerState): void {
    this.#runtimes.set(state.serverId, replacedRuntime(state, this.#runtimes.get(state.serverId)));
  }

  #runtime(serverId: string): DynamicIslandRuntime {
    const known = this.#runtimes.get(serverId);
    if (known) return known;
    const runtime = replacedRuntime(emptyServerState(serverId), undefined);
    this.#runtimes.set(serverId, runtime);
    return runtime;
  }

  #replaceRuntimeSnapshot(
    runtime: DynamicIslandRuntime,
    snapshot: AgentRuntimeSnapshot,
    isInView: boolean,
  ): void {
    const { serverId, unreadReplies, unreadMessageIds, incomingMessageAnchors } = runtime;
    const liveMessages = new Map<string, readonly DynamicIslandMessage[]>();
    const anchors = new Map(incomingMessageAnchors);
    for (const { agentId, id, text, createdAt } of snapshot.latestMessages) {
      const latest = newDynamicIslandMessage(id, text, createdAt);
      // The snapshot cuts texts short: a longer one of the same message is newer or whole.
      const known = runtime.liveMessages
        .get(agentId)
        ?.find((message) => message.id === id && message.body.length > latest.body.length);
      if (!known) runtime.rawMessageBodies.set(dynamicIslandMessageKey(agentId, id), text);
      const message = known ?? latest;
      liveMessages.set(agentId, [message]);
      anchors.set(agentId, id);
      const isNew =
        runtime.completedAgents.has(agentId) ||
        (runtime.receivedRuntimeSnapshot && incomingMessageAnchors.get(agentId) !== id);
      if (!isInView && isNew) recordIncoming(runtime, agentId, [message]);
    }
    runtime.completedAgents.clear();

    const { attentionComplete } = snapshot;
    const pendingPrompts = new Map(attentionComplete ? [] : runtime.pendingPrompts);
    for (const prompt of snapshot.pendingPrompts) {
      addRequest(pendingPrompts, { type: 'prompt', ...prompt });
    }
    for (const request of snapshot.pendingBrowserTakeovers) {
      addRequest(pendingPrompts, { type: 'browser-takeover-requested', request });
    }
    const pendingApprovals = new Map(attentionComplete ? [] : runtime.pendingApprovals);
    for (const approval of snapshot.pendingApprovals) {
      addRequest(pendingApprovals, approval);
    }

    const byAgent = (turns: readonly { agentId: string; turnId: string }[]) =>
      new Map(turns.map(({ agentId, turnId }) => [agentId, turnId]));
    this.replaceServer({
      serverId,
      agents: snapshot.agents,
      activeTurns: byAgent(snapshot.activeTurns),
      queues: queueSnapshotsFromRuntimeWork(snapshot.work),
      unreadReplies,
      unreadMessageIds,
      liveMessages,
      pendingPrompts,
      pendingApprovals,
      failedTurns: byAgent(snapshot.failedTurns),
    });
    const replaced = this.#runtime(serverId);
    replaced.openTurns = snapshot.activeTurns;
    replaced.incomingMessageAnchors = anchors;
    replaced.receivedRuntimeSnapshot = true;
  }
}

/*
 * Turns the events of one server into a map of what its busy agents do, in which an idle agent has
 * no entry. `reduceAgentActivity` picks a helper by event type: turns and chats set work, requests
 * set a wait, and ends and answers first look for another open request before the agent goes idle
 * or works on. Attention must therefore be reduced before this for the same event. Entries are
 * compared with those held, so that an event without news can give back the same map. The last two
 * functions read a single activity for display.
 */
import { replaceEqualDeep } from '@tanstack/react-query';
import type { AgentRuntimeSnapshot } from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type {
  ConversationMessage,
  ConversationSnapshot,
} from '#/contracts/conversation/conversation-messages';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import type {
  AgentActivity,
  AgentEventOf,
  AgentWaitReason,
  PersonalAttention,
} from '../live-types';
import type { ConversationWindow } from '../workspace-types';
import {
  type OpenRequest,
  openApproval,
  openPrompt,
  openRequests,
  openTakeover,
  sameRequestId,
} from './open-requests';

/** By agent, what those of one server do that are not idle. */
export type AgentActivities = ReadonlyMap<string, AgentActivity>;

/**
 * The higher number is the more pressing. A question (2) stays on show when an approval (0)
 * arrives in the same turn, while two requests of equal rank leave the newer one on show.
 */
const RANKS: Record<AgentWaitReason, number> = { approval: 0, takeover: 1, question: 2 };

/** Item types that are not yet the answer. */
const BEFORE_ANSWER: readonly (string | undefined)[] = ['commentary', 'plan', 'subagents'];

/**
 * `replaceEqualDeep` gives back the held object when the new one has equal contents, so a repeated
 * event puts the same reference into the map.
 */
const withActivity = (activities: AgentActivities, agentId: string, activity: AgentActivity) =>
  withEntry(activities, agentId, replaceEqualDeep(activities.get(agentId), activity));

const waitingFor = ({ turnId, threadId, detail, reason }: OpenRequest): AgentActivity => ({
  turnId,
  threadId,
  phase: 'waiting',
  detail,
  reason,
});

/**
 * A snapshot is the whole picture, so the map is built anew and agents that it does not name drop
 * out. Three sources are laid over each other: active turns, then work for agents without a turn,
 * then open requests, which override both.
 */
function fromSnapshot(
  held: AgentActivities,
  snapshot: AgentRuntimeSnapshot,
  attention: PersonalAttention,
): AgentActivities {
  const activities = new Map<string, AgentActivity>();
  for (const { agentId, threadId, turnId } of snapshot.activeTurns) {
    const before = held.get(agentId);
    // An entry of the same turn is kept with its phase and detail, which the snapshot does not
    // tell. A wait is not carried over, as its request may have been answered since; one that is
    // still open comes back from `attention` below.
    const goesOn = before?.turnId === turnId && before.phase !== 'waiting';
    activities.set(agentId, goesOn ? before : { turnId, threadId, phase: 'working', detail: null });
  }
  for (const { agentId, turnId, status } of snapshot.work) {
    // Failed work is not going on, and an agent with an active turn keeps that turn.
    if (status === 'failed' || activities.has(agentId)) continue;
    activities.set(agentId, { turnId, phase: 'working', detail: null });
  }
  // Of several requests for one agent the last in the list wins, as each overwrites the one
  // before.
  for (const request of openRequests(attention))
    activities.set(request.agentId, waitingFor(request));

  // Equal entries are swapped for the held objects, without which the comparison by reference
  // below would fail. Setting a key that already exists does not make the loop visit it again.
  for (const [agentId, activity] of activities) {
    activities.set(agentId, replaceEqualDeep(held.get(agentId), activity));
  }
  // The sizes must match too, because `every` sees only the new entries: with two agents held and
  // one left, that one could be unchanged while the other has gone.
  const isSame =
    activities.size === held.size &&
    [...activities].every(([agentId, activity]) => held.get(agentId) === activity);
  return isSame ? held : activities;
}

/** An agent that has ended its work in one thread may still wait for the user in another. */
function fromEnd(
  activities: AgentActivities,
  agentId: string,
  threadId: string | null,
  attention: PersonalAttention,
): AgentActivities {
  // Requests of the thread that ended are passed over. A null `threadId` rules out none, so then
  // each open request of the agent counts.
  const next = openRequests(attention).findLast(
    (request) => request.agentId === agentId && request.threadId !== threadId,
  );
  return next
    ? withActivity(activities, agentId, waitingFor(next))
    : withoutEntries(activities, [agentId]);
}

/**
 * Only visible text that is still streaming in this turn counts. A message without an item type
 * passes as an answer; a thought or a plan does not.
 */
function isAnswering(message: ConversationMessage, turnId: string): boolean {
  return (
    message.turnId === turnId &&
    message.author === 'assistant' &&
    message.status === 'streaming' &&
    !BEFORE_ANSWER.includes(message.itemType) &&
    message.text.trim() !== ''
  );
}

function fromConversation(
  activities: AgentActivities,
  { agentId, activeTurnId: turnId, threadId: ownThread, messages }: ConversationSnapshot,
  attention: PersonalAttention,
): AgentActivities {
  const held = activities.get(agentId);
  if (turnId === null) {
    // Both threads must be known and differ for the work to count as elsewhere. With work held in
    // `channel`, an idle chat of `main` changes nothing; if either thread is missing, the idle
    // chat ends the work.
    const isElsewhere = !!held?.threadId && !!ownThread && held.threadId !== ownThread;
    return isElsewhere ? activities : fromEnd(activities, agentId, ownThread, attention);
  }
  // What is held of another turn must not leak into this one, which then starts as working with no
  // detail.
  const before = held?.turnId === turnId ? held : undefined;
  const responds = messages.some((message) => isAnswering(message, turnId));
  const threadId = ownThread ?? before?.threadId;
  // Without answer text the phase, detail and reason carry over, so a waiting agent goes on
  // waiting. Once it responds, the reason goes, and with it the wait.
  return withActivity(activities, agentId, {
    turnId,
    ...(threadId !== undefined && { threadId }),
    phase: responds ? 'responding' : (before?.phase ?? 'working'),
    detail: before?.detail ?? null,
    ...(!responds && before?.reason && { reason: before.reason }),
  });
}

function fromTurn(
  activities: AgentActivities,
  event: AgentEventOf<'turn-started' | 'turn-progress' | 'conversation-delta'>,
): AgentActivities {
  // No reason is written, so any of these events ends a wait. Progress brings its own detail; a
  // start or a piece of text keeps the one held for the same turn.
  const { agentId, threadId, turnId } = event;
  const held = activities.get(agentId);
  const before = held?.turnId === turnId ? held : undefined;
  const isDelta = event.type === 'conversation-delta';
  // Text comes many times a second.
  if (isDelta && before?.phase === 'responding') return activities;
  return withActivity(activities, agentId, {
    turnId,
    threadId,
    phase: isDelta ? 'responding' : 'working',
    detail: event.type === 'turn-progress' ? event.detail : (before?.detail ?? null),
  });
}

function fromRequest(activities: AgentActivities, request: OpenRequest): AgentActivities {
  const held = activities.get(request.agentId);
  // Only a wait in the same turn can hold its place; a request from another turn takes over
  // whatever its rank.
  const isMorePressing =
    held?.phase === 'waiting' &&
    held.turnId === request.turnId &&
    held.reason !== undefined &&
    RANKS[held.reason] > RANKS[request.reason];
  const { reason = request.reason, detail } = isMorePressing ? held : request;
  return withActivity(activities, request.agentId, waitingFor({ ...request, reason, detail }));
}

type Answer = AgentEventOf<'agent-input-resolved' | 'browser-takeover-resolved'>;

/**
 * Answers name their kind differently from activities: a prompt is a question here, and whatever
 * else comes as agent input is an approval.
 */
function answeredReason(answer: Answer): AgentWaitReason {
  if (answer.type === 'browser-takeover-resolved') return 'takeover';
  return answer.kind === 'prompt' ? 'question' : 'approval';
}

/** A waiting agent goes on, unless its turn waits for something else too. */
function fromAnswer(
  activities: AgentActivities,
  answer: Answer,
  attention: PersonalAttention,
): AgentActivities {
  const { agentId, requestId } = answer;
  const held = activities.get(agentId);
  // It has gone on already, or another of its threads got the answer.
  if (held?.phase !== 'waiting') return activities;
  const { turnId, threadId } = held;
  // Reason and id must both match. This keeps the answered request from being picked again should
  // `attention` still list it.
  const isAnswered = (request: OpenRequest) =>
    request.reason === answeredReason(answer) && sameRequestId(request.requestId, requestId);
  // Only the same turn counts: an approval still open from t0 does not hold an agent whose
  // question in t1 was answered.
  const next = openRequests(attention).findLast(
    (request) => request.agentId === agentId && request.turnId === turnId && !isAnswered(request),
  );
  if (next) return withActivity(activities, agentId, waitingFor(next));
  return withActivity(activities, agentId, {
    turnId,
    ...(threadId !== undefined && { threadId }),
    phase: 'working',
    detail: null,
  });
}

/**
 * What the agents of a server do after the event; the same map when nothing changes. `attention` is what
 * waits for the user once the event has happened, tasks aside.
 */
export function reduceAgentActivity(
  activities: AgentActivities,
  event: AgentEvent,
  attention: PersonalAttention,
): AgentActivities {
  switch (event.type) {
    case 'runtime-snapshot':
      return fromSnapshot(activities, event.snapshot, attention);
    // This only takes away agents that are no longer listed; a newly listed one is idle and needs
    // no entry.
    case 'agents-changed': {
      const listed = new Set(event.agents.map(({ id }) => id));
      return withoutEntries(
        activities,
        [...activities.keys()].filter((agentId) => !listed.has(agentId)),
      );
    }
    case 'agent-tasks-changed': {
      // The turn has turned out to be one of a task's own thread.
      const { agentId, tasks } = event.snapshot;
      const turnId = activities.get(agentId)?.turnId;
      // Work without a turn has a null id and is never matched to a task.
      const isOfTask = !!turnId && tasks.some(({ activeTurnId }) => activeTurnId === turnId);
      return isOfTask ? fromEnd(activities, agentId, null, attention) : activities;
    }
    case 'turn-started':
    case 'turn-progress':
    case 'conversation-delta':
      return fromTurn(activities, event);
    case 'conversation':
      return fromConversation(activities, event.snapshot, attention);
    case 'turn-completed': {
      const { agentId, threadId, turnId } = event;
      // A late end of t0 must not stop an agent that is already in t1.
      const isOver = activities.get(agentId)?.turnId === turnId;
      return isOver ? fromEnd(activities, agentId, threadId, attention) : activities;
    }
    case 'prompt':
      return fromRequest(activities, openPrompt(event));
    case 'approval':
      return fromRequest(activities, openApproval(event.approval));
    case 'browser-takeover-requested':
      return fromRequest(activities, openTakeover(event.request));
    case 'agent-input-resolved':
    case 'browser-takeover-resolved':
      return fromAnswer(activities, event, attention);
    default:
      return activities;
  }
}

/** Nothing when the chat shows that the turn is over, though no event has said so yet. */
export function openTurnActivity(
  activity: AgentActivity | undefined,
  window: Pick<ConversationWindow, 'activeTurnId' | 'messages'> | undefined,
): AgentActivity | undefined {
  // An activity without a turn, or without a chat to hold it against, is given back as it is.
  // Otherwise the chat must contain a message of the turn and no longer have it active; a turn
  // that it has no message of may simply be news to it.
  const turnId = activity?.turnId;
  if (!turnId || !window || window.activeTurnId === turnId) return activity;
  return window.messages.some((message) => message.turnId === turnId) ? undefined : activity;
}

/**
 * Responding counts as working here; only a wait has a mood of its own.
 */
export function agentActivityMood(
  activity: AgentActivity | undefined,
): 'idle' | 'waiting' | 'working' {
  if (!activity) return 'idle';
  return activity.phase === 'waiting' ? 'waiting' : 'working';
}

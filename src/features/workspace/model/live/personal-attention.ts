/*
 * Folds the events of a server's agents into the lists of what waits for the user: prompts,
 * approvals, takeovers and failed turns. A snapshot sets the base, single requests are added or
 * replaced by their key, and answers, ended turns and a new list of agents take entries away. The
 * steps may build new objects freely, because the reducer at the end puts the old references back
 * wherever the content is equal.
 */
import { replaceEqualDeep } from '@tanstack/react-query';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { AgentEventOf, PersonalAttention } from '../live-types';
import { keepItems, type Request, requestKey, sameRequestId } from './open-requests';
import { withWholeTexts } from './pending-approvals';

/**
 * Requests that come before the first snapshot are kept, but loaded stays false until one arrives.
 */
export const EMPTY_PERSONAL_ATTENTION: PersonalAttention = {
  loaded: false,
  complete: false,
  stale: false,
  prompts: [],
  approvals: [],
  takeovers: [],
  failures: [],
};

type Answer = Pick<Request, 'requestId' | 'agentId'>;
type Turn = Pick<Request, 'agentId' | 'turnId'>;

/** A request that is told again stays in its place: somebody may be about to press it. */
function withRequest<Item extends Request>(items: readonly Item[], item: Item): readonly Item[] {
  // The key holds the turn, so the same request id in another turn is added and does not replace
  // this one. When the key is found, the newer telling takes the place of the older.
  const place = items.findIndex((other) => requestKey(other) === requestKey(item));
  return place < 0 ? [...items, item] : items.with(place, item);
}

const withoutTurn = <Item extends Turn>(items: readonly Item[], { agentId, turnId }: Turn) =>
  keepItems(items, (item) => item.agentId !== agentId || item.turnId !== turnId);

type RequestList = 'prompts' | 'approvals' | 'takeovers';

function withAnswered(
  attention: PersonalAttention,
  list: RequestList,
  { agentId, requestId }: Answer,
): PersonalAttention {
  // Without the turn, one answer can fit several requests: p1 asked in t1 and again in t2 gives
  // two matches, and then both stay. An answer that fits none leaves the list as it was.
  const isAnswered = (request: Request) =>
    request.agentId === agentId && sameRequestId(request.requestId, requestId);
  const requests: readonly Request[] = attention[list];
  // An answer does not name the turn: only the next snapshot tells which one it was.
  if (requests.filter(isAnswered).length > 1) return { ...attention, complete: false };
  return { ...attention, [list]: keepItems(requests, (request) => !isAnswered(request)) };
}

function fromSnapshot(
  { prompts, approvals, takeovers }: PersonalAttention,
  { snapshot }: AgentEventOf<'runtime-snapshot'>,
): PersonalAttention {
  const { attentionComplete: complete, activeTurns, failedTurns: failures } = snapshot;
  // Agent and turn must both match for a held request to outlive an incomplete snapshot. Those
  // that do keep their order, and what the snapshot tells replaces them in place or follows them.
  const goesOn = ({ agentId, turnId }: Turn) =>
    activeTurns.some((turn) => turn.agentId === agentId && turn.turnId === turnId);
  /** Where the server leaves some out, what was known still waits, unless its turn is over. */
  const waiting = <Item extends Request>(told: readonly Item[], held: readonly Item[]) =>
    complete ? told : told.reduce<readonly Item[]>(withRequest, held.filter(goesOn));
  // Approvals told in short get their whole texts back first, even from a complete snapshot, since
  // the told list is then all that remains. Failures come from the snapshot alone, complete or
  // not.
  return {
    loaded: true,
    complete,
    stale: false,
    prompts: waiting<PersonalAttention['prompts'][number]>(snapshot.pendingPrompts, prompts),
    approvals: waiting(withWholeTexts(snapshot.pendingApprovals, approvals), approvals),
    takeovers: waiting(snapshot.pendingBrowserTakeovers, takeovers),
    failures,
  };
}

function afterEvent(attention: PersonalAttention, event: AgentEvent): PersonalAttention {
  const { prompts, approvals, takeovers, failures } = attention;
  switch (event.type) {
    case 'runtime-snapshot':
      return fromSnapshot(attention, event);
    case 'prompt': {
      // The event's type is dropped so that a prompt has the same fields whether an event or a
      // snapshot told it; otherwise equal prompts would count as changed.
      const { type: _, ...prompt } = event;
      return { ...attention, prompts: withRequest(prompts, prompt) };
    }
    case 'approval':
      return { ...attention, approvals: withRequest(approvals, event.approval) };
    case 'browser-takeover-requested':
      return { ...attention, takeovers: withRequest(takeovers, event.request) };
    case 'agent-input-resolved':
      return withAnswered(attention, event.kind === 'prompt' ? 'prompts' : 'approvals', event);
    case 'browser-takeover-resolved':
      return withAnswered(attention, 'takeovers', event);
    case 'turn-started': {
      const { agentId, threadId } = event;
      // A snapshot does not name the thread: it knows only the last turn of an agent.
      const isOver = (failure: PersonalAttention['failures'][number]) =>
        failure.agentId === agentId && (failure.threadId ?? threadId) === threadId;
      // A failure without a thread takes the thread of the new turn and so goes with any start by
      // that agent. One that names another thread stays.
      return { ...attention, failures: keepItems(failures, (failure) => !isOver(failure)) };
    }
    case 'turn-completed': {
      const { agentId, threadId, turnId, status } = event;
      // The old entry for this turn goes first, so a failure that is told twice is still listed
      // once.
      const others = withoutTurn(failures, event);
      return {
        ...attention,
        prompts: withoutTurn(prompts, event),
        approvals: withoutTurn(approvals, event),
        takeovers: withoutTurn(takeovers, event),
        failures: status === 'failed' ? [...others, { agentId, threadId, turnId }] : others,
      };
    }
    case 'agents-changed': {
      // An empty list of agents clears all four lists.
      const listed = new Set(event.agents.map(({ id }) => id));
      const isListed = ({ agentId }: { agentId: string }) => listed.has(agentId);
      return {
        ...attention,
        prompts: keepItems(prompts, isListed),
        approvals: keepItems(approvals, isListed),
        takeovers: keepItems(takeovers, isListed),
        failures: keepItems(failures, isListed),
      };
    }
    default:
      return attention;
  }
}

/** What waits for the user on a server after the event; the same object when nothing changes. */
export function reducePersonalAttention(
  attention: PersonalAttention,
  event: AgentEvent,
): PersonalAttention {
  const next = afterEvent(attention, event);
  // An event that gave back the same object skips the deep comparison. For the others, equal parts
  // keep their old references, and if everything is equal the old object itself is returned.
  return next === attention ? attention : replaceEqualDeep(attention, next);
}

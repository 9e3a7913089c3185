/*
 * Holds the states of one share as a pure reducer, from waiting and reading through choosing and
 * handing off to an end. Each state carries just the data that is valid in it, so a handoff cannot
 * exist without a target. Effects such as reading the share or sending it are left to the caller,
 * who reports their outcome as actions. Separately, preselectedTarget works out which agent to
 * show first; its answer does not enter the state by itself, so a "select" must come before
 * "send".
 */
import { isBlank } from '#/contracts/values/value-guards';
import type { InboxShare, ShareTarget } from './share-types';

export type ShareFlowState =
  | { status: 'waiting' | 'reading'; shareId: string | null }
  | {
      status: 'choosing';
      share: InboxShare;
      /** What the user has chosen; null while the screen still shows its own suggestion. */
      target: ShareTarget | null;
      /**
       * Starts as the share's text and then follows the user's edits; share.text stays as it was
       * received.
       */
      text: string;
    }
  | { status: 'handing-off'; share: InboxShare; target: ShareTarget; text: string }
  | { status: 'done'; share: InboxShare; target: ShareTarget }
  | { status: 'failed'; share: InboxShare | null; reason: 'unreadable' | 'empty' | 'handoff' }
  | { status: 'cancelled'; share: InboxShare | null };

export type ShareFlowAction =
  | { type: 'replace'; shareId: string | null }
  | { type: 'read'; share: InboxShare | null }
  | { type: 'select'; target: ShareTarget }
  | { type: 'edit'; text: string }
  | {
      type: 'cancel' | 'ready' | 'read-failed' | 'send' | 'handed' | 'handoff-failed' | 'retry';
    };

export const initialShareFlow = (shareId: string | null, waiting: boolean): ShareFlowState => ({
  status: waiting ? 'waiting' : 'reading',
  shareId,
});

/** Whether there is anything that a chat could take. */
export const shareHasContent = ({ text, items }: InboxShare): boolean =>
  !isBlank(text) || items.some(({ state }) => state === 'ready');

const choose = (share: InboxShare): ShareFlowState => ({
  status: 'choosing',
  share,
  target: null,
  text: share.text,
});

/**
 * Null means that the share could not be read, and "read-failed" comes through here as null too. A
 * share without content is kept in the failed state, so that its discard can still be reached.
 */
function readShare(share: InboxShare | null): ShareFlowState {
  if (!share) return { status: 'failed', share, reason: 'unreadable' };
  return shareHasContent(share) ? choose(share) : { status: 'failed', share, reason: 'empty' };
}

/**
 * A handoff under way cannot be called back, and an ended share stays as it ended. A failed share
 * can still be cancelled.
 */
function cancelShare(state: ShareFlowState): ShareFlowState {
  switch (state.status) {
    case 'handing-off':
    case 'done':
    case 'cancelled':
      return state;
    default:
      // While waiting or reading, the state has no share yet, so null is stored.
      return { status: 'cancelled', share: 'share' in state ? state.share : null };
  }
}

/** The road of one share from the phone to a chat. What does not fit a state leaves it as it is. */
export function shareFlow(state: ShareFlowState, action: ShareFlowAction): ShareFlowState {
  // Comes before the look at the state, so a newer share takes over from any of them, even during
  // a handoff.
  if (action.type === 'replace') return { status: 'reading', shareId: action.shareId };
  if (action.type === 'cancel') return cancelShare(state);
  switch (state.status) {
    case 'waiting':
      return action.type === 'ready' ? { ...state, status: 'reading' } : state;
    case 'reading':
      if (action.type === 'read') return readShare(action.share);
      return action.type === 'read-failed' ? readShare(null) : state;
    case 'choosing': {
      if (action.type === 'select') return { ...state, target: action.target };
      if (action.type === 'edit') return { ...state, text: action.text };
      // Taken out so that the check below narrows it from null; without a target, "send" leaves
      // the state untouched.
      const { target } = state;
      return action.type === 'send' && target ? { ...state, status: 'handing-off', target } : state;
    }
    case 'handing-off': {
      const { share, target } = state;
      if (action.type === 'handed') return { status: 'done', share, target };
      if (action.type !== 'handoff-failed') return state;
      return { status: 'failed', share, reason: 'handoff' };
    }
    case 'failed': {
      const { share, reason } = state;
      // Only a failed handoff can be tried again, since reading an empty or unreadable share once
      // more from here would change nothing. The target and the edited text start afresh.
      return action.type === 'retry' && share && reason === 'handoff' ? choose(share) : state;
    }
    default:
      return state;
  }
}

type Agent = { id: string; serverId: string };

/** The agent that the share screen shows first, until the user chooses one. */
export function preselectedTarget(
  suggestedAgentId: string | null,
  lastTarget: ShareTarget | null,
  agents: readonly Agent[],
  activeServerId: string | null,
  suggestedServerId: string | null = null,
): { target: ShareTarget | null; missingSuggestion: boolean } {
  // A null suggestion matches no agent, so the last target decides.
  const named = agents.filter(({ id }) => id === suggestedAgentId);
  const on = (serverId: string | null) => named.find((agent) => agent.serverId === serverId);
  // A suggested server is binding: if the agent is not there, no namesake on another server is
  // taken. Without one, the active server goes first and then the first match in the list. For
  // "ada" on "home" and "studio", an active "studio" gives "studio/ada", and no active server
  // gives "home/ada".
  const suggested =
    suggestedServerId === null ? (on(activeServerId) ?? named[0]) : on(suggestedServerId);
  // Both ids have to match; without a last target the first comparison already fails.
  const isLast = ({ id, serverId }: Agent) =>
    id === lastTarget?.agentId && serverId === lastTarget.serverId;
  const agent = suggested ?? agents.find(isLast);
  return {
    target: agent ? { serverId: agent.serverId, agentId: agent.id } : null,
    missingSuggestion: suggestedAgentId !== null && !suggested,
  };
}

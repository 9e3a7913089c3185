import type * as Effect from 'effect/Effect';
import { systemClock } from '../clock';
import { callInBackground } from './background-call';
import type { IceRecovery } from './connection/ice-recovery';
import type { SignalSocket } from './connection/signal-socket';
import type { TurnRefresh } from './connection/turn-refresh';
import { type PeerLifecycle, stopTimers } from './peer-lifecycle';
import { canRecoverPeer, isPeerOnline } from './peer-record';
import { peerFailure } from './remote-peer-error';
import type {
  PeerConnectionRecord,
  PeerState,
  PeerTraffic,
  RemotePeerCallbackHolder,
  RemoteTeamPeer,
} from './remote-peer-types';

/** After this long in the background, a connection counts as lost. */
export const REMOTE_PEER_LOST_AFTER_MS = 160_000;
/** After this long, the signal socket may be dead without knowing it. */
const SIGNAL_RENEW_AFTER_BACKGROUND_MS = 30_000;

type Needs = Pick<PeerLifecycle, 'failPeer' | 'closePeer'> &
  Pick<SignalSocket, 'keepSignal' | 'renewSignal'> &
  Pick<TurnRefresh, 'resumeTurnRefresh'> &
  Pick<IceRecovery, 'recoverIce'> &
  Pick<PeerTraffic, 'hasPendingReads' | 'rejectRequests'> & {
    state: PeerState;
    callbacks: RemotePeerCallbackHolder;
    run: (task: Effect.Effect<void>) => unknown;
  };

/** What a peer does when the app leaves, returns, or finds itself in another network. */
export function createPeerActivity(
  needs: Needs,
): Pick<RemoteTeamPeer, 'setActive' | 'networkRestored'> {
  const { state, failPeer, renewSignal } = needs;
  let inactiveSince = 0;
  /** While the app was away: a peer keeps its paths then, and would not notice that they are dead. */
  let networkChanged = false;

  /** The phone stops timers while the app is away, and would fire them all at its return. */
  function pause(peer: PeerConnectionRecord): void {
    stopTimers(peer);
    const background = peerFailure('error.remote.appInBackground');
    peer.needsResync ||= needs.hasPendingReads();
    needs.rejectRequests(background, true);
    if (!peer.authenticated) failPeer(peer, background);
  }

  function resume(peer: PeerConnectionRecord, awayMs: number): void {
    if (awayMs >= REMOTE_PEER_LOST_AFTER_MS && peer.authenticated) {
      // Without a report: the owner knows how long the app was away, and connects again.
      needs.run(needs.closePeer(true));
    } else if (canRecoverPeer(peer)) {
      needs.recoverIce(peer);
      if (networkChanged) renewSignal(peer);
    } else if (isPeerOnline(peer)) {
      needs.resumeTurnRefresh(peer);
      if (networkChanged || awayMs >= SIGNAL_RENEW_AFTER_BACKGROUND_MS) renewSignal(peer);
      else needs.keepSignal(peer);
      peer.needsResync = false;
    } else {
      failPeer(peer, peerFailure('error.remote.desktopRestoreNeeded'));
    }
  }

  return {
    setActive(active, agoMs = 0) {
      if (active === state.active) return;
      state.active = active;
      const now = systemClock.now();
      if (!active) inactiveSince = now - agoMs;
      const peer = state.current;
      if (peer !== null) {
        if (active) resume(peer, now - inactiveSince);
        else pause(peer);
      }
      networkChanged = false;
    },
    networkRestored() {
      const peer = state.current;
      if (!state.active) networkChanged = true;
      else if (peer !== null && (peer.authenticated || peer.waitingForHost)) renewSignal(peer);
      callInBackground(() => needs.callbacks.current.onNetworkRestored?.());
    },
  };
}

import * as Effect from 'effect/Effect';
import type { PeerConnectionState } from '../device/peer-platform';
import type { PeerLifecycle } from '../peer-lifecycle';
import { isPeerOnline } from '../peer-record';
import { peerFailure, type RemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord, PeerServices, PeerState } from '../remote-peer-types';
import { restartIce } from './ice-offer';
import { canSignal, type SignalSocket } from './signal-socket';

/** A path that was lost has to be whole again within this time. */
const ICE_DISCONNECTED_GRACE_MS = 15_000;
/** Most lost paths come back by themselves. */
export const ICE_RECOVERY_DELAY_MS = 2000;
/** After a restart that did not help, the signal socket may be the one that is dead. */
const ICE_RECOVERY_SIGNAL_RENEW_MS = 8000;

export type IceRecovery = {
  /** Fails the peer unless it is online again within the grace time. */
  armGraceTimer(peer: PeerConnectionRecord): void;
  /** Restarts ICE after the delay, then renews the signal socket, all within the grace time. */
  startIceRecovery(peer: PeerConnectionRecord, delayMs: number): void;
  recoverIce(peer: PeerConnectionRecord): void;
};

type Needs = Pick<PeerServices, 'diagnose' | 'runInBackground'> &
  Pick<PeerLifecycle, 'isCurrent' | 'failPeer'> &
  Pick<SignalSocket, 'renewSignal'> & { state: Pick<PeerState, 'active'> };

export function iceFailure(state: PeerConnectionState | undefined): RemotePeerError {
  if (state === 'failed') return peerFailure('error.remote.iceFailed', 'webrtc/ice/failed');
  return peerFailure(
    'error.remote.iceDisconnected',
    state === 'closed' ? 'webrtc/ice/closed' : 'webrtc/ice/disconnected',
  );
}

/** In the background nothing is armed here: the return to the foreground looks at the path anew. */
export function createIceRecovery(needs: Needs): IceRecovery {
  const { state, isCurrent, failPeer, renewSignal } = needs;

  const isPathDown = (peer: PeerConnectionRecord) =>
    state.active && isCurrent(peer) && peer.authenticated && !isPeerOnline(peer);

  const restart = (peer: PeerConnectionRecord) =>
    peer.signalLock.withPermit(
      Effect.suspend(() => (isPathDown(peer) ? restartIce(peer) : Effect.void)),
    );

  function armGraceTimer(peer: PeerConnectionRecord): void {
    if (!state.active || peer.disconnectedTimer.isRunning) return;
    peer.disconnectedTimer.start(ICE_DISCONNECTED_GRACE_MS, () => {
      if (!isPeerOnline(peer)) failPeer(peer, iceFailure(peer.connection?.connectionState));
    });
  }

  function startIceRecovery(peer: PeerConnectionRecord, delayMs: number): void {
    armGraceTimer(peer);
    if (!state.active || peer.iceRecoveryTimer.isRunning) return;
    needs.diagnose(peer, 'ice-recovery', `in ${delayMs} ms`);
    peer.iceRecoveryTimer.start(delayMs, () => {
      if (!isPathDown(peer)) return;
      // A socket that is still opening restarts ICE by itself once the server is ready.
      if (canSignal(peer)) needs.runInBackground(restart(peer));
      else if (peer.socket === null) renewSignal(peer);
      peer.iceRecoveryTimer.start(ICE_RECOVERY_SIGNAL_RENEW_MS, () => {
        if (isPathDown(peer)) renewSignal(peer);
      });
    });
  }

  return { armGraceTimer, startIceRecovery, recoverIce: (peer) => startIceRecovery(peer, 0) };
}

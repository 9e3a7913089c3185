import * as Effect from 'effect/Effect';
import { callInBackground } from './background-call';
import { rejectConnection } from './connection/connect-deadline';
import { peerFailure, type RemotePeerError, toRemotePeerError } from './remote-peer-error';
import type {
  Diagnose,
  PeerConnectionRecord,
  PeerConnectionUpdate,
  PeerFailureCode,
  PeerState,
  PeerTraffic,
  RemotePeerCallbackHolder,
} from './remote-peer-types';
import type { RemoteSessions } from './remote-sessions';

export type PeerLifecycle = {
  isCurrent(peer: PeerConnectionRecord): boolean;
  /** Ends the connection from a callback or a timer; its session is kept for the next one. */
  failPeer(peer: PeerConnectionRecord, error: unknown): void;
  /** Ends the connection and its session for good. */
  failPeerEffect(
    peer: PeerConnectionRecord,
    error: unknown,
    code: PeerFailureCode,
  ): Effect.Effect<void>;
  /**
   * Closes the current connection, if there is one, as soon as the effect runs; waits only for its
   * session to end, unless that is retained.
   */
  closePeer(retain?: boolean): Effect.Effect<void>;
};

type Needs = {
  state: PeerState;
  callbacks: RemotePeerCallbackHolder;
  diagnose: Diagnose;
  sessions: Pick<RemoteSessions, 'retain' | 'endHostSession'>;
  traffic: () => Pick<PeerTraffic, 'dropTransfers' | 'rejectRequests'>;
  run: (task: Effect.Effect<void>) => unknown;
};

export function createPeerLifecycle(needs: Needs): PeerLifecycle {
  const { state, callbacks, diagnose, sessions, traffic, run } = needs;

  const isCurrent = (peer: PeerConnectionRecord) => state.current === peer && !peer.closed;

  /** Gives the closed connection. A connect that waits for it fails with the reason. */
  function closeCurrent(reason: RemotePeerError): PeerConnectionRecord | null {
    const peer = state.current;
    state.current = null;
    state.generation += 1;
    // Only now: what waited for a transfer goes on at once, and must not start another one here.
    traffic().dropTransfers();
    if (peer === null) return null;
    peer.closed = true;
    peer.abort.abort();
    stopTimers(peer);
    peer.connectedTimer.stop();
    peer.socket?.close();
    peer.connection?.close();
    for (const decoder of peer.decoders.values()) decoder.reset();
    traffic().rejectRequests(peerFailure('error.remote.serverDisconnected'));
    // Last: whoever waited goes on at once, and must find everything closed.
    rejectConnection(peer, reason);
    return peer;
  }

  function endPeer(peer: PeerConnectionRecord, error: unknown, code?: PeerFailureCode): void {
    if (!isCurrent(peer)) return;
    const failure = toRemotePeerError(error, 'error.remote.webRtcConnectionFailed');
    diagnose(peer, 'failed', code ? `${code}: ${failure.message}` : failure.message);
    const update = connectionOffline(peer.hostId, failure, code);
    callInBackground(() => callbacks.current.onConnectionUpdate(update));
    closeCurrent(failure);
    if (code === undefined) sessions.retain(peer);
    else run(sessions.endHostSession(peer));
  }

  return {
    isCurrent,
    failPeer: (peer, error) => endPeer(peer, error),
    failPeerEffect: (peer, error, code) => Effect.sync(() => endPeer(peer, error, code)),
    closePeer: (retain = false) =>
      Effect.suspend(() => {
        const peer = closeCurrent(peerFailure('error.remote.serverDisconnected'));
        if (peer === null) return Effect.void;
        if (!retain) return sessions.endHostSession(peer);
        sessions.retain(peer);
        return Effect.void;
      }),
  };
}

/** All but the connect deadline, which goes on while the app is in the background. */
export function stopTimers(peer: PeerConnectionRecord): void {
  peer.reconnectTimer.stop();
  peer.turnRefreshTimer.stop();
  peer.disconnectedTimer.stop();
  peer.iceRecoveryTimer.stop();
  peer.hostWaitTimer.stop();
  peer.hostWaitTicketTimer.stop();
}

/** The update for a connection that failed, or never came to be. */
export function connectionOffline(
  hostId: string,
  { message, reference }: RemotePeerError,
  code?: PeerFailureCode,
): PeerConnectionUpdate {
  return {
    hostId,
    state: 'offline',
    message,
    ...(code && { code }),
    ...(reference && { reference }),
  };
}

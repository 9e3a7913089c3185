/*
 * Bounds how long a waiting connect may take and hands the outcome to its waiter. The peer record
 * holds both the waiter and the timer: the timer starts only while a waiter exists, and success
 * and failure end in one function that stops the timer and clears the waiter.
 */
import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import { referenceFrom } from '#/base/error-reference';
import { areChannelsOpen } from '../peer-record';
import { peerFailure, type RemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord, PeerServices } from '../remote-peer-types';

/** From the first signal socket, or the arrival of an absent host, to an authenticated peer. */
const CONNECT_TIMEOUT_MS = 30_000;

function stageOf(peer: PeerConnectionRecord): 'signal' | 'ice' | 'auth' | 'channels' {
  if (peer.connection === null) return 'signal';
  if (peer.connection.connectionState !== 'connected') return 'ice';
  return areChannelsOpen(peer) ? 'auth' : 'channels';
}

function connectTimeout(peer: PeerConnectionRecord): RemotePeerError {
  // The close code of the signal socket explains the timeout only while there is no WebRTC
  // connection yet. After that the stage tells more: connected with channels still closed gives
  // "channels", with all open "auth".
  return peer.connection === null && peer.lastSignalClose !== null
    ? peerFailure(
        'error.remote.signalClosed',
        referenceFrom('signal', 'close', peer.lastSignalClose),
      )
    : peerFailure(
        'error.remote.desktopDidNotConnect',
        referenceFrom('timeout', 'connect', stageOf(peer)),
      );
}

/** Only a connect that someone waits for has a deadline; one that runs already keeps running. */
export function armConnectedTimer(
  peer: PeerConnectionRecord,
  failPeer: PeerServices['failPeer'],
): void {
  if (peer.connected === null || peer.connectedTimer.isRunning) return;
  peer.connectedTimer.start(CONNECT_TIMEOUT_MS, () => failPeer(peer, connectTimeout(peer)));
}

/** Lets the waiting connect succeed. */
export function settleConnected(peer: PeerConnectionRecord): void {
  endConnect(peer, Effect.void);
}

export function rejectConnection(peer: PeerConnectionRecord, error: RemotePeerError): void {
  endConnect(peer, Effect.fail(error));
}

function endConnect(
  peer: PeerConnectionRecord,
  outcome: Effect.Effect<void, RemotePeerError>,
): void {
  peer.connectedTimer.stop();
  const waiter = peer.connected;
  // Cleared before the waiter is completed, so a later outcome finds null and changes nothing.
  peer.connected = null;
  if (waiter !== null) Deferred.doneUnsafe(waiter, outcome);
}

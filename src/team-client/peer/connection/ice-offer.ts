import * as Effect from 'effect/Effect';
import type { PeerConnection } from '../device/peer-platform';
import { peerFailure, RemotePeerError, toRemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord } from '../remote-peer-types';
import { canSignal, sendSignal } from './signal-socket';

/** A step of the WebRTC connection, which may throw or reject. */
export const connectionStep = <Value>(step: () => Promise<Value>) =>
  Effect.tryPromise({ try: step, catch: (error) => toRemotePeerError(error) });

/** The phone always offers and the host always answers. */
export const sendOffer = (
  peer: PeerConnectionRecord,
  connection: PeerConnection,
  options?: { iceRestart: boolean },
): Effect.Effect<void, RemotePeerError> =>
  Effect.gen(function* () {
    const offer = yield* connectionStep(() => connection.createOffer(options));
    if (!offer.sdp) {
      return yield* new RemotePeerError({
        message: 'WebRTC did not create a session description.',
      });
    }
    yield* connectionStep(() => connection.setLocalDescription(offer));
    peer.awaitsAnswer = true;
    if (peer.connectionId === null || !canSignal(peer)) {
      return yield* peerFailure('error.remote.signalOffline');
    }
    sendSignal(peer, {
      type: 'offer',
      version: 1,
      connectionId: peer.connectionId,
      channel: 'team',
      sdp: offer.sdp,
    });
  });

/**
 * Looks for a new path; everything that stands on the connection stays. Runs under the record's
 * signal lock: two offers that are made at the same time make each other invalid.
 */
export const restartIce = (peer: PeerConnectionRecord): Effect.Effect<void, RemotePeerError> =>
  Effect.suspend(() => {
    const { connection } = peer;
    if (connection === null || peer.connectionId === null) return Effect.void;
    connection.restartIce();
    return sendOffer(peer, connection, { iceRestart: true });
  });

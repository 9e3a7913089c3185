/*
 * Connects a peer to a host, or joins a connection to the same host that exists already. A new
 * connection gets an identity, a session from the bootstrap and a peer record, then opens the
 * signal socket and waits on the record's `connected`. Each attempt takes the next `generation`
 * from the shared state, so one that was overtaken during a wait can tell and stop. The same
 * number decides whether an error is still to be reported.
 */
import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import type { IceRecovery } from './connection/ice-recovery';
import type { SignalSocket } from './connection/signal-socket';
import { createEd25519Identity } from './ed25519';
import { connectionOffline, type PeerLifecycle } from './peer-lifecycle';
import { canRecoverPeer, createPeerRecord, isPeerOnline } from './peer-record';
import { peerFailure, type RemotePeerError, toRemotePeerError } from './remote-peer-error';
import type {
  PeerConnectionRecord,
  PeerServices,
  PeerState,
  RemoteConnectCommand,
} from './remote-peer-types';
import type { RemoteSessions } from './remote-sessions';

type Host = Pick<RemoteConnectCommand, 'hostId' | 'hostPublicKey'>;

type Needs = Pick<PeerServices, 'platform' | 'ed25519' | 'io' | 'hostProtocols'> &
  Pick<PeerLifecycle, 'failPeer' | 'closePeer'> &
  Pick<SignalSocket, 'openSignal'> &
  Pick<IceRecovery, 'recoverIce'> & {
    state: PeerState;
    sessions: RemoteSessions;
    dropSession: (sessionId: string) => Effect.Effect<void>;
    run: (task: Effect.Effect<void>) => unknown;
  };

/** Gives the connect command: it succeeds once the host is connected and has proved its identity. */
export function createPeerConnect(needs: Needs) {
  const { state, io, sessions, platform } = needs;

  const connectPeerEffect = (host: Host) =>
    Effect.gen(function* () {
      const { hostId } = host;
      state.generation += 1;
      const { generation } = state;
      // Asked after the waits below, during which another connect may have started or the app may
      // have left.
      const isReplaced = () => state.generation !== generation || !state.active;

      yield* io.connectionUpdate({ hostId, state: 'connecting', message: null });
      const identity = yield* createEd25519Identity(platform.randomBytes, needs.ed25519);
      yield* sessions.waitForEndings(hostId);
      if (isReplaced()) return yield* peerFailure('error.remote.connectionReplaced');

      const reused = sessions.retainedFor(hostId);
      needs.run(sessions.releaseRetainedSession(hostId));
      const bootstrap = yield* io.bootstrap(hostId, identity.publicKeyPem, reused);
      if (isReplaced()) {
        // The bootstrap has already given a session that no record will hold, so it is dropped
        // before the attempt fails.
        yield* needs.dropSession(bootstrap.sessionId);
        return yield* peerFailure('error.remote.connectionReplaced');
      }
      // Looked at again after the wait: only the session that was offered to the bootstrap is
      // forgotten.
      if (reused !== null && sessions.isRetained(reused)) sessions.forgetRetained();

      const peer = createPeerRecord({
        generation,
        host,
        bootstrap,
        identity,
        hostProtocol: needs.hostProtocols.get(hostId),
        randomBytes: platform.randomBytes,
      });
      state.current = peer;
      // Made before the socket opens, so that an outcome which comes at once has something to
      // settle.
      const connected = waiterOf(peer);
      try {
        needs.openSignal(peer);
      } catch (error) {
        needs.failPeer(peer, error);
      }
      yield* Deferred.await(connected);
    });

  return (host: Host): Effect.Effect<void, RemotePeerError> => {
    let generation = state.generation;

    const connect = Effect.gen(function* () {
      if (!state.active) return yield* peerFailure('error.remote.appInBackground');
      const peer = state.current;
      // The key must match too; the same host with another key gets a new connection.
      if (peer?.hostId === host.hostId && peer.hostPublicKey === host.hostPublicKey) {
        if (canRecoverPeer(peer)) {
          needs.recoverIce(peer);
          return yield* Deferred.await(waiterOf(peer));
        }
        // An attempt is under way, so this command shares its outcome instead of starting a second
        // one.
        if (peer.connected !== null) return yield* Deferred.await(peer.connected);
        if (isPeerOnline(peer)) return;
      }
      // Closed at once; the new connection does not wait until the old session has ended.
      needs.run(needs.closePeer());
      // The number that `connectPeerEffect` is about to take. At 4 this gives 5; if another
      // connect has raised the state to 6 by the time this one fails, the numbers differ and
      // nothing is reported.
      generation = state.generation + 1;
      yield* connectPeerEffect(host);
    });

    return connect.pipe(
      Effect.mapError((error) => toRemotePeerError(error)),
      // A connect that was replaced, or whose connection failed, has been reported already.
      Effect.tapError((error) =>
        generation === state.generation
          ? Effect.orDie(io.connectionUpdate(connectionOffline(host.hostId, error)))
          : Effect.void,
      ),
    );
  };
}

function waiterOf(peer: PeerConnectionRecord): Deferred.Deferred<void, RemotePeerError> {
  // Keeps a waiter that is there already, so all commands that wait for this peer end together.
  peer.connected ??= Deferred.makeUnsafe();
  return peer.connected;
}

/*
 * Builds one peer out of its separate jobs and turns commands into results. The jobs share a
 * single state object with the current connection, and each is handed the functions of those built
 * before it. A connect or disconnect runs its own effect, and any other command goes to the
 * traffic job as a request. Expected failures of commands and requests come back as values with
 * ok: false. After dispose the peer is inactive and its tasks are gone.
 */
import * as Effect from 'effect/Effect';
import { createScriptDigest } from '../files/running-digest';
import { callInBackground } from './background-call';
import { settleConnected } from './connection/connect-deadline';
import { createIceRecovery } from './connection/ice-recovery';
import { createDiagnose } from './connection/path-diagnostics';
import { createPeerConnections } from './connection/peer-connection';
import { createSignalHandler } from './connection/signal-handler';
import { createSignalSocket } from './connection/signal-socket';
import { createTurnRefresh } from './connection/turn-refresh';
import { scriptEd25519 } from './device/ed25519-curve';
import { browserPeerPlatform } from './device/peer-platform';
import { createPeerActivity } from './peer-activity';
import { createPeerConnect } from './peer-connect';
import { createPeerLifecycle } from './peer-lifecycle';
import { isPeerOnline } from './peer-record';
import { createPeerTasks } from './peer-tasks';
import { peerFailure, type RemotePeerError, toRemotePeerError } from './remote-peer-error';
import type {
  PeerServices,
  PeerState,
  PeerTraffic,
  RemoteCommandResult,
  RemotePeerAnswer,
  RemotePeerCallbackHolder,
  RemotePeerIO,
  RemotePeerOptions,
  RemoteTeamCommand,
  RemoteTeamPeer,
} from './remote-peer-types';
import { createRemoteSessions } from './remote-sessions';
import { createPeerTraffic } from './traffic/peer-traffic';

/** The phone's end of one authenticated connection to one host. */
export function createRemoteTeamPeer(
  callbacks: RemotePeerCallbackHolder,
  options: RemotePeerOptions = {},
): RemoteTeamPeer {
  const platform = options.platform ?? browserPeerPlatform;
  const hostProtocols = options.hostProtocols ?? new Map<string, number>();
  // Changed in place and handed on by reference, so every job sees the same current connection.
  const state: PeerState = {
    active: true,
    waitForHost: options.waitForHost ?? false,
    current: null,
    generation: 0,
  };
  const tasks = createPeerTasks();
  const { run, runInBackground } = tasks;
  const diagnose = createDiagnose(callbacks);
  const io = createRemotePeerIO(callbacks);
  const sessions = createRemoteSessions(callbacks);

  // The jobs need each other in a circle: the first ones reach the later ones through functions.
  const lifecycle = createPeerLifecycle({
    state,
    callbacks,
    diagnose,
    sessions,
    run,
    // Must stay a function: traffic is a constant declared further down, and reading it while the
    // lifecycle is being built would throw.
    traffic: () => traffic,
  });
  const { isCurrent, failPeer, closePeer } = lifecycle;
  const services: PeerServices = {
    platform,
    createDigest: options.createDigest ?? createScriptDigest,
    ed25519: options.ed25519 ?? scriptEd25519,
    hostProtocols,
    uiBlocksV2: options.uiBlocksV2 ?? false,
    callbacks,
    io,
    diagnose,
    // Asks at each call, since the connection changes during the life of the peer. A value copied
    // here would remain null.
    currentPeer: () => state.current,
    isCurrent,
    settleConnected,
    failPeer,
    runInBackground,
  };
  const traffic: PeerTraffic = createPeerTraffic(services);
  // Spreading copies the members, but state is still the same object, so a change made by one job
  // is visible to the others.
  const connectionServices = { ...services, ...lifecycle, state };
  /** Ends a session that came too late, unless a newer connection was given the same one. */
  const dropSession = (sessionId: string) =>
    Effect.suspend(() =>
      sessions.isRetained(sessionId) || state.current?.sessionId === sessionId
        ? Effect.void
        : sessions.endSession(sessionId),
    );
  // A refresh is of use only to the current connection of a peer that has not been disposed of.
  const turnRefresh = createTurnRefresh((peer) => state.active && isCurrent(peer));
  const signalSocket = createSignalSocket({
    ...connectionServices,
    dropSession,
    // Wrapped because handleSignal is created below, from what this socket job returns. It must
    // not be called before then.
    handleSignal: (peer, message) => handleSignal(peer, message),
  });
  // The order from here on is fixed by the spreads: recovery needs the signal socket, the
  // connections need recovery and turn refresh, and the signal handler needs the connections.
  const recovery = createIceRecovery({ ...connectionServices, ...signalSocket });
  const connections = createPeerConnections({
    ...connectionServices,
    ...recovery,
    ...turnRefresh,
    bindChannel: traffic.bindChannel,
  });
  const handleSignal = createSignalHandler({
    ...connectionServices,
    ...signalSocket,
    ...connections,
    ...turnRefresh,
  });
  const activity = createPeerActivity({
    ...connectionServices,
    ...signalSocket,
    ...turnRefresh,
    ...recovery,
    ...traffic,
    run,
  });
  const connect = createPeerConnect({
    ...connectionServices,
    ...signalSocket,
    ...recovery,
    sessions,
    dropSession,
    run,
  });

  /** Closes the connection and leaves no session behind. */
  const disconnect = Effect.andThen(closePeer(), sessions.releaseRetainedSession());

  function perform(
    command: RemoteTeamCommand,
  ): Effect.Effect<Partial<RemotePeerAnswer>, RemotePeerError> {
    // The empty object adds nothing to the result, so a successful connect answers with just its
    // commandId and ok: true.
    if (command.type === 'connect') return Effect.as(connect(command), {});
    if (command.type === 'disconnect') return Effect.as(disconnect, {});
    // Neither id nor type belongs to the request. The id comes back as commandId in the progress
    // reports and in the result.
    const { id: commandId, type: _, ...request } = command;
    return traffic.requestEffect({
      ...request,
      // Looks up the callbacks at each report, so a handler exchanged during an upload receives
      // the later ones.
      onUploadProgress: (sent, total) =>
        callInBackground(() => callbacks.current.onUploadProgress?.({ commandId, sent, total })),
    });
  }

  return {
    // Matching both outcomes leaves run with an effect that has no expected failure: a refused
    // connect resolves to ok: false with its message instead of rejecting.
    execute: (command) =>
      run(
        Effect.match(perform(command), {
          onSuccess: (answer): RemoteCommandResult => ({
            commandId: command.id,
            ok: true,
            ...answer,
          }),
          onFailure: (error) => ({ commandId: command.id, ...failureOf(error) }),
        }),
      ),
    request: (request) =>
      run(
        Effect.match(traffic.requestEffect(request), {
          onSuccess: ({ status, body }) => ({ ok: true, status, body }) as const,
          onFailure: failureOf,
        }),
      ),
    setTyping: traffic.setTyping,
    requestRuntimeSnapshot: traffic.requestRuntimeSnapshot,
    setWaitForHost(waitForHost) {
      state.waitForHost = waitForHost;
    },
    ...activity,
    cancelUpload: () => run(traffic.cancelUpload()),
    sendHostStreamData: (data) =>
      run(
        Effect.suspend(() => {
          // Read when the effect runs, not when it is built. Without an online connection it
          // fails, and that failure is not turned into a result as in execute.
          const peer = state.current;
          return peer !== null && isPeerOnline(peer)
            ? traffic.sendPayload(peer, 'desktop', data)
            : Effect.fail(peerFailure('error.remote.hostConnectionOffline'));
        }),
      ),
    async dispose() {
      // Comes first, so that the check given to the turn refresh already fails while the
      // connection is closing. The tasks go last because the disconnect still runs through them.
      state.active = false;
      await run(disconnect);
      await tasks.dispose();
    },
  };
}

function failureOf({ message, reference }: RemotePeerError) {
  // A missing reference adds no member at all, not one that is undefined.
  return { ok: false, error: message, ...(reference && { reference }) } as const;
}

function createRemotePeerIO(callbacks: RemotePeerCallbackHolder): RemotePeerIO {
  const awaited = <Value>(call: () => Value | Promise<Value>) =>
    Effect.tryPromise({
      // The async function accepts plain values and promises alike, and a callback that throws
      // ends in catch just as one that rejects.
      try: async () => call(),
      catch: (error) => toRemotePeerError(error),
    });
  return {
    bootstrap: (hostId, clientPublicKey, reuseSessionId) =>
      awaited(() => callbacks.current.getBootstrap(hostId, clientPublicKey, reuseSessionId)),
    connectionUpdate: (update) => awaited(() => callbacks.current.onConnectionUpdate(update)),
    teamEvent: (hostId, event) => awaited(() => callbacks.current.onTeamEvent(hostId, event)),
  };
}

/*
 * Turns decoded messages of the signal server into changes to the peer record and its timers,
 * reports to the app, and steps of the WebRTC connection. An effect that fails here is caught
 * where the socket's messages are run, and that fails the peer as long as the same socket is in
 * use. A host wait begins in `hostWaiting` and is over once `ready` arrives; both work on the same
 * wait fields and timers. `ready` can pause for connection statistics, so it checks afterwards
 * that its socket is still the current one.
 */
import * as Effect from 'effect/Effect';
import { referenceFrom } from '#/base/error-reference';
import type { SignalServerMessage } from '#/contracts/signal-protocol/signal-messages';
import { sourceText } from '#/source-texts/source-text';
import { systemClock } from '../../clock';
import { callInBackground } from '../background-call';
import type { PeerLifecycle } from '../peer-lifecycle';
import { HOST_WAIT_TICKET_MS, isPeerOnline } from '../peer-record';
import { peerFailure, RemotePeerError } from '../remote-peer-error';
import type {
  PeerConnectionRecord,
  PeerConnectionUpdate,
  PeerServices,
  PeerState,
} from '../remote-peer-types';
import { armConnectedTimer } from './connect-deadline';
import { restartIce } from './ice-offer';
import { usesRelay } from './path-diagnostics';
import type { PeerConnections } from './peer-connection';
import { SIGNAL_ERROR_TEXTS } from './signal-errors';
import { endHostWait, type SignalSocket } from './signal-socket';
import type { TurnRefresh } from './turn-refresh';

/** What the user is told; the real hold is the socket's. */
const RATE_LIMIT_SECONDS = 60;

type Message<Type extends SignalServerMessage['type']> = Extract<
  SignalServerMessage,
  { type: Type }
>;

type Needs = Pick<PeerServices, 'callbacks' | 'diagnose' | 'runInBackground'> &
  Pick<PeerLifecycle, 'isCurrent' | 'failPeer' | 'failPeerEffect'> &
  Pick<SignalSocket, 'awaitHostNews' | 'followHost' | 'holdSignal'> &
  Pick<PeerConnections, 'startConnection' | 'takeAnswer' | 'addCandidate'> &
  TurnRefresh & { state: Pick<PeerState, 'active'> };

/** Handles one message of the signal server. A failure ends the connection. */
export function createSignalHandler(needs: Needs) {
  const { state, callbacks, diagnose, runInBackground, isCurrent, failPeer } = needs;

  const report = (update: PeerConnectionUpdate) =>
    callInBackground(() => callbacks.current.onConnectionUpdate(update));

  // A revoked session fails the peer at once with the server's own text. Other codes fail the
  // effect with a text from the table, except `rate_limited`, which keeps the peer and retries
  // later.
  const refused = (peer: PeerConnectionRecord, { code, message }: Message<'error'>) =>
    Effect.gen(function* () {
      const reference = referenceFrom('signal', code);
      if (code === 'session_revoked') {
        yield* needs.failPeerEffect(peer, new RemotePeerError({ message, reference }), code);
        return;
      }
      if (code !== 'rate_limited') {
        const key = SIGNAL_ERROR_TEXTS.get(code) ?? 'error.remote.signalRefused';
        return yield* peerFailure(key, reference);
      }
      // The hold must be set before the close, since the close handler reads it to choose the
      // delay of the next try.
      needs.holdSignal();
      peer.socket?.close();
      // Once authenticated, the peer no longer depends on this socket for its data, so the user is
      // told nothing.
      if (peer.authenticated) return;
      report({
        hostId: peer.hostId,
        state: 'connecting',
        message: sourceText('error.remote.signalRateLimited', { seconds: RATE_LIMIT_SECONDS }),
        ...(reference && { reference }),
        // An absent host is told of once: it stays absent until the server is ready.
        ...(peer.waitingForHost && { hostOffline: true }),
      });
    });

  function hostWaiting(peer: PeerConnectionRecord, message: Message<'host-waiting'>): void {
    answered(peer);
    peer.resumeToken = message.resumeToken;
    // A repeated message must not restart the wait, or the ticket renewal would be pushed back
    // again and again.
    if (peer.hostWaitingSince === null) {
      peer.hostWaitingSince = systemClock.now();
      peer.hostWaitTicketTimer.start(HOST_WAIT_TICKET_MS, () => {
        if (state.active && isCurrent(peer) && peer.hostWaitingSince !== null) {
          runInBackground(needs.followHost(peer));
        }
      });
    }
    // Stands before the early return, so that a repeated message counts as news too and puts off
    // the renewal of the socket.
    needs.awaitHostNews(peer);
    if (peer.waitingForHost || peer.connected === null) return;
    peer.waitingForHost = true;
    // The host may be away for hours, so the connect deadline stops here; `ready` arms it again.
    peer.connectedTimer.stop();
    diagnose(peer, 'host-waiting');
    report({
      hostId: peer.hostId,
      state: 'connecting',
      message: sourceText('error.remote.desktopOffline'),
      hostOffline: true,
    });
  }

  const ready = (peer: PeerConnectionRecord, message: Message<'ready'>) =>
    Effect.gen(function* () {
      const { socket, connection } = peer;
      answered(peer);
      endHostWait(peer);
      peer.hostWaitTimer.stop();
      if (peer.waitingForHost) {
        peer.waitingForHost = false;
        armConnectedTimer(peer, failPeer);
      }
      // New relay credentials matter only to a path that runs through a relay.
      const isRefresh = message.connectionId === null;
      const isRelayed =
        isRefresh && connection !== null && isPeerOnline(peer) && (yield* usesRelay(connection));
      // The statistics took time, and the socket may have been replaced meanwhile. Going on would
      // put its outdated token and relay servers over the current ones.
      if (!isCurrent(peer) || peer.socket !== socket) return;
      const needsRestart = peer.restartIceOnReady || isRelayed || !isPeerOnline(peer);
      peer.restartIceOnReady = false;

      peer.resumeToken = message.resumeToken;
      // A refresh carries no id, so the known one stays. A first `ready` without an id leaves
      // null, which fails below.
      peer.connectionId = message.connectionId ?? peer.connectionId;
      peer.iceServers = message.iceServers;
      if (peer.connectionId === null) {
        return yield* new RemotePeerError({ message: 'Signal returned an incomplete connection.' });
      }
      if (peer.iceServers.length === 0) {
        return yield* peerFailure('error.remote.relayUnavailable', 'signal/no_ice_servers');
      }
      peer.signalReady = true;
      diagnose(peer, 'signal-ready', `${peer.iceServers.length} ICE servers`);

      // A plain reconnect keeps the earlier due time: with five minutes left it asks in five
      // minutes, and when overdue at once. Otherwise a whole new period begins.
      if (connection === null || needsRestart || isRefresh) needs.scheduleTurnRefresh(peer);
      else needs.resumeTurnRefresh(peer);
      if (connection === null) {
        yield* needs.startConnection(peer);
        return;
      }
      // Set before the restart, because ICE picks up changed servers when it gathers candidates
      // anew.
      connection.setConfiguration({ iceServers: peer.iceServers, bundlePolicy: 'max-bundle' });
      if (needsRestart) yield* restartIce(peer);
    });

  return (
    peer: PeerConnectionRecord,
    message: SignalServerMessage,
  ): Effect.Effect<void, RemotePeerError> => {
    if (!isCurrent(peer)) return Effect.void;
    switch (message.type) {
      case 'account-profile-changed':
        callInBackground(() => callbacks.current.onAccountProfileChanged?.());
        return Effect.void;
      case 'account-servers-changed':
        callInBackground(() => callbacks.current.onAccountServersChanged?.());
        return Effect.void;
      case 'error':
        return refused(peer, message);
      case 'host-waiting':
        hostWaiting(peer, message);
        return Effect.void;
      case 'ready':
        return ready(peer, message);
      case 'disconnect':
        return message.connectionId === peer.connectionId
          ? Effect.fail(peerFailure('error.remote.desktopOffline', 'signal/disconnect'))
          : Effect.void;
      case 'answer':
      case 'ice-candidate':
      case 'ice-restart':
        // An answer or candidate for an earlier connection would not fit the present one, so it is
        // dropped without failing the peer.
        if (message.channel !== 'team' || message.connectionId !== peer.connectionId) {
          return Effect.void;
        }
        if (message.type === 'answer') return needs.takeAnswer(peer, message.sdp);
        if (message.type === 'ice-candidate') return needs.addCandidate(peer, message);
        return restartIce(peer);
      default:
        // Meant for hosts, or for other parts of the app.
        return Effect.void;
    }
  };
}

/**
 * Resets the backoff and the count of failed opens. With `signalAnswered` set, the later close of
 * this socket is not counted as a failed open. Error messages do not come through here.
 */
function answered(peer: PeerConnectionRecord): void {
  peer.reconnectAttempt = 0;
  peer.failedOpens = 0;
  peer.signalAnswered = true;
}

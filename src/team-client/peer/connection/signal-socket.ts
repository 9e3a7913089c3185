import * as Cause from 'effect/Cause';
import * as Effect from 'effect/Effect';
import { referenceFrom } from '#/base/error-reference';
import {
  decodeSignalServerMessage,
  ticketNamesSignalHome,
} from '#/contracts/signal-protocol/decode-signal-message';
import {
  SIGNAL_PROTOCOL_VERSION,
  type SignalClientMessage,
  type SignalServerMessage,
} from '#/contracts/signal-protocol/signal-messages';
import { parseJson } from '#/contracts/values/parse-json';
import { systemClock } from '../../clock';
import type { PeerSocket } from '../device/peer-platform';
import type { PeerLifecycle } from '../peer-lifecycle';
import { canRecoverPeer, HOST_WAIT_TICKET_MS, isPeerOnline } from '../peer-record';
import { peerFailure, type RemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord, PeerServices, PeerState } from '../remote-peer-types';
import { armConnectedTimer } from './connect-deadline';
import { SIGNAL_ERROR_TEXTS } from './signal-errors';

const SIGNAL_RATE_LIMIT_MS = 60_000;
const SIGNAL_IDLE_RETRY_MS = 60_000;
const SIGNAL_FAILED_OPENS_LIMIT = 2;
const HOST_WAIT_TICKET_MAX_MS = 300_000;
/** A host wait that brings no news for this long renews the socket. */
const HOST_WAIT_RENEW_MS = 60_000;
const SOCKET_OPEN = 1;
/** A server that closes with "policy violation" had too many sockets from here. */
const RATE_LIMIT_CLOSE_CODE = 1008;

export type SignalSocket = {
  /** Throws when there can be no socket. Does nothing while one is open or the app is away. */
  openSignal(peer: PeerConnectionRecord): void;
  /** As `openSignal`, but a socket that there cannot be now is opened later. */
  keepSignal(peer: PeerConnectionRecord): void;
  /** Puts a new socket in the place of the old one; ICE restarts when the server is ready. */
  renewSignal(peer: PeerConnectionRecord): void;
  /** Renews the socket unless the server says something about the awaited host in time. */
  awaitHostNews(peer: PeerConnectionRecord): void;
  /** Renews the ticket, and goes where it leads when the host has moved to another server. */
  followHost(peer: PeerConnectionRecord): Effect.Effect<void>;
  /** The server has had too many sockets: opens none for a while, for any host. */
  holdSignal(): void;
};

type Needs = Pick<PeerServices, 'platform' | 'io' | 'diagnose' | 'runInBackground'> &
  Pick<PeerLifecycle, 'isCurrent' | 'failPeer' | 'failPeerEffect'> & {
    state: Pick<PeerState, 'active' | 'waitForHost'>;
    dropSession: (sessionId: string) => Effect.Effect<void>;
    handleSignal: (
      peer: PeerConnectionRecord,
      message: SignalServerMessage,
    ) => Effect.Effect<void, RemotePeerError>;
  };

export function canSignal(peer: PeerConnectionRecord): boolean {
  return peer.signalReady && peer.socket?.readyState === SOCKET_OPEN;
}

export function sendSignal(peer: PeerConnectionRecord, message: SignalClientMessage): void {
  if (!canSignal(peer)) throw peerFailure('error.remote.signalOffline');
  peer.socket?.send(JSON.stringify(message));
}

/** The code of an error message; null for every other text. */
export function signalErrorCode(text: string): string | null {
  try {
    const message = decodeSignalServerMessage(JSON.parse(text));
    return message?.type === 'error' ? message.code : null;
  } catch {
    return null;
  }
}

export function createSignalSocket(needs: Needs): SignalSocket {
  const { state, platform, io, diagnose, runInBackground, isCurrent, failPeer } = needs;
  let rateLimitedUntil = 0;

  function holdSignal(): void {
    rateLimitedUntil = systemClock.now() + SIGNAL_RATE_LIMIT_MS;
  }

  function openSignal(peer: PeerConnectionRecord): void {
    if (!state.active || !isCurrent(peer) || peer.socket !== null) return;
    if (systemClock.now() < rateLimitedUntil) {
      scheduleReconnect(peer);
      return;
    }
    // A host may stay away for hours, but a server that never answers must not be waited for.
    if (peer.waitingForHost) awaitHostNews(peer);
    else armConnectedTimer(peer, failPeer);
    const socket = platform.openSocket(peer.signalUrl);
    peer.socket = socket;
    peer.signalReady = false;
    peer.signalAnswered = false;
    listen(peer, socket);
  }

  function keepSignal(peer: PeerConnectionRecord): void {
    try {
      openSignal(peer);
    } catch {
      // Without another try, nothing would ever open a socket for this connection again.
      peer.failedOpens += 1;
      scheduleReconnect(peer);
    }
  }

  function listen(peer: PeerConnectionRecord, socket: PeerSocket): void {
    let lastErrorCode: string | null = null;
    const isReplaced = () => peer.socket !== socket;

    socket.onopen = () => {
      if (!isCurrent(peer) || isReplaced()) {
        // Android does not close a socket that is still opening, so it would stay open for good.
        socket.close();
        return;
      }
      diagnose(peer, 'signal-open');
      const hello: SignalClientMessage = {
        type: 'hello',
        version: SIGNAL_PROTOCOL_VERSION,
        peer: 'client',
        token: peer.resumeToken ?? peer.ticket,
        ...(state.waitForHost && { waitForHost: true }),
      };
      socket.send(JSON.stringify(hello));
    };
    socket.onmessage = ({ data }) => {
      if (typeof data !== 'string') return;
      // Noted before the message has its turn: the close may come first, and has to know the code.
      lastErrorCode = signalErrorCode(data) ?? lastErrorCode;
      runInBackground(peer.signalLock.withPermit(handleText(peer, socket, data)));
    };
    socket.onerror = () => socket.close();
    socket.onclose = (event) => {
      if (!isReplaced()) socketClosed(peer, event?.code ?? null, lastErrorCode);
    };
  }

  const handleText = (peer: PeerConnectionRecord, socket: PeerSocket, text: string) =>
    Effect.gen(function* () {
      if (!isCurrent(peer) || peer.socket !== socket) return;
      let message: SignalServerMessage | null;
      try {
        message = decodeSignalServerMessage(parseJson(text));
      } catch (error) {
        yield* needs.failPeerEffect(peer, error, 'protocol_error');
        return;
      }
      if (message !== null) yield* needs.handleSignal(peer, message);
    }).pipe(
      Effect.catchCause((cause) =>
        Effect.sync(() => {
          if (peer.socket === socket) failPeer(peer, Cause.squash(cause));
        }),
      ),
    );

  function socketClosed(
    peer: PeerConnectionRecord,
    closeCode: number | null,
    errorCode: string | null,
  ): void {
    peer.socket = null;
    peer.signalReady = false;
    peer.hostWaitTimer.stop();
    if (!isCurrent(peer)) return;
    if (!peer.signalAnswered) peer.failedOpens += 1;
    peer.lastSignalClose = closeCode ?? peer.lastSignalClose;
    if (
      closeCode === RATE_LIMIT_CLOSE_CODE &&
      (errorCode === null || errorCode === 'rate_limited')
    ) {
      holdSignal();
    }
    diagnose(peer, 'signal-closed', `code ${closeCode ?? 'unknown'}`);

    const failure = closeFailure(closeCode, errorCode);
    const isConnecting = !peer.authenticated && peer.connected !== null && !peer.waitingForHost;
    if (failure !== null && isConnecting && systemClock.now() >= rateLimitedUntil)
      failPeer(peer, failure);
    else scheduleReconnect(peer);
  }

  function scheduleReconnect(peer: PeerConnectionRecord): void {
    if (!state.active || peer.reconnectTimer.isRunning) return;
    const holdMs = rateLimitedUntil - systemClock.now();
    if (holdMs > 0) peer.connectedTimer.stop();
    const delayMs = Math.max(reconnectDelay(peer), holdMs);
    diagnose(peer, 'signal-retry', `in ${delayMs} ms`);
    peer.reconnectTimer.start(delayMs, () => reopenSignal(peer));
  }

  function reopenSignal(peer: PeerConnectionRecord): void {
    const isLost =
      peer.failedOpens >= SIGNAL_FAILED_OPENS_LIMIT && ticketNamesSignalHome(peer.ticket);
    const isLongWait =
      peer.hostWaitingSince !== null &&
      systemClock.now() - peer.hostWaitingSince >= peer.hostWaitTicketMs;
    if (isLost || isLongWait) runInBackground(followHost(peer));
    else keepSignal(peer);
  }

  function renewSignal(peer: PeerConnectionRecord): void {
    peer.reconnectTimer.stop();
    peer.restartIceOnReady = true;
    const { socket } = peer;
    // Taken off first: its close is no failure, and must not schedule a reconnect.
    peer.socket = null;
    peer.signalReady = false;
    socket?.close();
    reopenSignal(peer);
  }

  function awaitHostNews(peer: PeerConnectionRecord): void {
    peer.hostWaitTimer.start(HOST_WAIT_RENEW_MS, () => {
      if (state.active && isCurrent(peer)) renewSignal(peer);
    });
  }

  const followHost = (peer: PeerConnectionRecord) =>
    Effect.gen(function* () {
      if (peer.ticketRequest || !isCurrent(peer)) return;
      peer.ticketRequest = true;
      peer.failedOpens = 0;
      const isWaiting = peer.hostWaitingSince !== null;
      if (isWaiting) {
        peer.hostWaitingSince = systemClock.now();
        peer.hostWaitTicketMs = Math.min(2 * peer.hostWaitTicketMs, HOST_WAIT_TICKET_MAX_MS);
      }
      // Without a new ticket the old one has to do.
      const bootstrap = yield* io
        .bootstrap(peer.hostId, peer.clientPublicKey, peer.sessionId)
        .pipe(Effect.orElseSucceed(() => null));
      peer.ticketRequest = false;
      const renewed = bootstrap?.sessionId === peer.sessionId ? bootstrap : null;
      if (bootstrap !== null && renewed === null) {
        runInBackground(needs.dropSession(bootstrap.sessionId));
      }
      if (!isCurrent(peer)) return;

      const hasMoved = renewed !== null && renewed.signalUrl !== peer.signalUrl;
      if (renewed !== null) {
        peer.ticket = renewed.ticket;
        peer.signalUrl = renewed.signalUrl;
      }
      if (hasMoved) {
        peer.resumeToken = null;
        endHostWait(peer);
        diagnose(peer, 'signal-moved', isWaiting ? 'host waiting' : 'failed opens');
      }
      if (!state.active) return;
      if (hasMoved && peer.socket !== null) renewSignal(peer);
      else if (peer.socket === null && !peer.reconnectTimer.isRunning) keepSignal(peer);
    });

  return { openSignal, keepSignal, renewSignal, awaitHostNews, followHost, holdSignal };
}

/** The next ticket of a later wait is due early again. */
export function endHostWait(peer: PeerConnectionRecord): void {
  peer.hostWaitingSince = null;
  peer.hostWaitTicketMs = HOST_WAIT_TICKET_MS;
  peer.hostWaitTicketTimer.stop();
}

/** Random, so that the phones of a server that went down do not all come back at once. */
function reconnectDelay(peer: PeerConnectionRecord): number {
  if (!isPeerOnline(peer) && !canRecoverPeer(peer) && !peer.waitingForHost) {
    return SIGNAL_IDLE_RETRY_MS;
  }
  const step = peer.reconnectAttempt;
  peer.reconnectAttempt += 1;
  const random = Math.random();
  return step === 0 ? 500 + 3500 * random : Math.min(30_000, 500 * 2 ** step) * (0.5 + random / 2);
}

/** Null when the close is no reason to give up. */
function closeFailure(closeCode: number | null, errorCode: string | null): RemotePeerError | null {
  if (errorCode === null) {
    return peerFailure('error.remote.signalClosed', referenceFrom('signal', 'close', closeCode));
  }
  const key = SIGNAL_ERROR_TEXTS.get(errorCode);
  return key === undefined ? null : peerFailure(key, referenceFrom('signal', errorCode));
}

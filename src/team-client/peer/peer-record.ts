/*
 * Builds the starting state of one connection and judges from that record whether it can carry
 * traffic or be repaired. A new record has no socket, connection or channels, so both judgements
 * are false until these are filled in. They share the authenticated flag and the channel check and
 * differ in the connection state they accept, so at most one of them holds at a time.
 */
import * as Deferred from 'effect/Deferred';
import * as Semaphore from 'effect/Semaphore';
import { bytesToBase64Url } from '#/contracts/values/base64';
import { ClockTimer } from '../clock';
import {
  type Ed25519Identity,
  PEER_CHANNEL_KINDS,
  type PeerBootstrap,
  type PeerConnectionRecord,
} from './remote-peer-types';

const NONCE_BYTES = 32;

/** The first ticket of a host wait is renewed after this long; each one after it later. */
export const HOST_WAIT_TICKET_MS = 10_000;

export function createPeerRecord(start: {
  generation: number;
  host: { hostId: string; hostPublicKey: string };
  bootstrap: PeerBootstrap;
  identity: Ed25519Identity;
  hostProtocol: number | undefined;
  randomBytes: (count: number) => Uint8Array;
}): PeerConnectionRecord {
  // Timers, maps, the lock, the deferred and the abort controller are made anew at every call.
  // Closing a connection stops its timers and aborts its controller, so sharing them would let the
  // end of one connection disturb the next.
  return {
    generation: start.generation,
    hostId: start.host.hostId,
    hostPublicKey: start.host.hostPublicKey,
    sessionId: start.bootstrap.sessionId,
    ticket: start.bootstrap.ticket,
    signalUrl: start.bootstrap.signalUrl,

    resumeToken: null,
    socket: null,
    signalLock: Semaphore.makeUnsafe(1),
    signalReady: false,
    signalAnswered: false,
    failedOpens: 0,
    reconnectAttempt: 0,
    reconnectTimer: new ClockTimer(),
    turnRefreshTimer: new ClockTimer(),
    turnRefreshDueAt: 0,
    waitingForHost: false,
    hostWaitingSince: null,
    hostWaitTicketMs: HOST_WAIT_TICKET_MS,
    hostWaitTimer: new ClockTimer(),
    hostWaitTicketTimer: new ClockTimer(),
    ticketRequest: false,
    lastSignalClose: null,

    connectionId: null,
    connection: null,
    iceServers: [],
    restartIceOnReady: false,
    awaitsAnswer: false,
    hostFingerprint: null,
    connectedTimer: new ClockTimer(),
    disconnectedTimer: new ClockTimer(),
    iceRecoveryTimer: new ClockTimer(),

    channels: new Map(),
    decoders: new Map(),
    identity: start.identity,
    clientPublicKey: start.identity.publicKeyPem,
    clientNonce: bytesToBase64Url(start.randomBytes(NONCE_BYTES)),
    hostNonce: null,
    binding: null,
    authenticated: false,

    answeredRequest: false,
    hostProtocol: start.hostProtocol,
    hostProtocolRead: null,
    lastEventSequence: 0,
    needsResync: false,

    connected: Deferred.makeUnsafe(),
    closed: false,
    abort: new AbortController(),
  };
}

/**
 * Goes through the fixed list of kinds, not through the map, so a channel that was never bound
 * counts as not open. With rpc, events and files open but no desktop entry, the answer is false.
 */
export function areChannelsOpen(peer: PeerConnectionRecord): boolean {
  return PEER_CHANNEL_KINDS.every((kind) => peer.channels.get(kind)?.readyState === 'open');
}

/** Only then do requests, events and files travel. */
export function isPeerOnline(peer: PeerConnectionRecord): boolean {
  return (
    peer.authenticated && peer.connection?.connectionState === 'connected' && areChannelsOpen(peer)
  );
}

/** The path is down, yet everything above it stands: a new path is enough. */
export function canRecoverPeer(peer: PeerConnectionRecord): boolean {
  // Without a connection the state is undefined and matches none of the three, and neither do
  // 'new' and 'closed': those need more than a new path.
  const state = peer.connection?.connectionState;
  return (
    peer.authenticated &&
    (state === 'disconnected' || state === 'failed' || state === 'connecting') &&
    areChannelsOpen(peer)
  );
}

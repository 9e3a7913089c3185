/*
 * Plays the signal server, the network and the host in memory, so that a test decides when each
 * thing happens. The network hands out sockets and connections and remembers them; the test then
 * moves them on with calls such as accept, receive, open and become, which set the state and call
 * the handlers that the peer has put there. What the peer sends is kept in lists for comparison.
 * The host signs with a real Ed25519 key, so the peer's own check of the signature can run
 * unchanged.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import type { SignalClientMessage } from '#/contracts/signal-protocol/signal-messages';
import { teamProtocolV2AuthenticationTranscript } from '#/contracts/team-protocol/frames/authentication-statement';
import { bytesToBase64, bytesToBase64Url } from '#/contracts/values/base64';
import type {
  IceCandidate,
  PeerConnection,
  PeerConnectionConfiguration,
  PeerConnectionState,
  PeerDataChannel,
  PeerPlatform,
  PeerSocket,
  PeerStatistics,
  SessionDescription,
} from '../device/peer-platform';

// For tests: a signal server, a network and a host that do only what a test tells them to do.

const PHONE_FINGERPRINT = 'AA:01';
export const HOST_FINGERPRINT = 'BB:02';

/**
 * Lines end in CR and LF, and the empty last entry gives the final line its ending too. With two
 * fingerprints, the text has three lines.
 */
export const sdpWith = (...fingerprints: string[]) =>
  ['v=0', ...fingerprints.map((value) => `a=fingerprint:sha-256 ${value}`), ''].join('\r\n');

export class ScriptedSocket implements PeerSocket {
  /**
   * Numbered as in a browser's WebSocket: 0 is connecting, 1 is open and 3 is closed.
   */
  readyState = 0;
  readonly sent: SignalClientMessage[] = [];
  onopen: PeerSocket['onopen'] = null;
  onmessage: PeerSocket['onmessage'] = null;
  onerror: PeerSocket['onerror'] = null;
  onclose: PeerSocket['onclose'] = null;

  constructor(readonly url: string) {}

  send(text: string): void {
    this.sent.push(JSON.parse(text));
  }

  close(): void {
    // As with a real socket, the close event comes after close() has returned. 1005 is the code
    // for a close without a status.
    queueMicrotask(() => this.drop(1005));
  }

  accept(): void {
    this.readyState = 1;
    this.onopen?.({});
  }

  /** A text comes as it is. */
  receive(message: object | string): void {
    const isText = typeof message === 'string';
    // Objects get version 1 unless they bring their own, since later members win. A string goes
    // out untouched, which lets a test send something that is not JSON.
    this.onmessage?.({ data: isText ? message : JSON.stringify({ version: 1, ...message }) });
  }

  /**
   * Any member can be replaced by the caller, the connection id included.
   */
  ready(members: object = {}): void {
    const iceServers = [{ urls: 'stun:stun.example' }];
    this.receive({
      type: 'ready',
      connectionId: 'c1',
      resumeToken: 'resume',
      iceServers,
      ...members,
    });
  }

  drop(code: number): void {
    // Makes the close event come at most once: after drop(1006), a close() by the peer stays
    // silent.
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.onclose?.({ code });
  }
}

export class ScriptedChannel implements PeerDataChannel {
  readyState: PeerDataChannel['readyState'] = 'connecting';
  binaryType = '';
  bufferedAmount = 0;
  bufferedAmountLowThreshold = 0;
  readonly sent: (string | Uint8Array)[] = [];
  readonly #lowListeners = new Set<() => void>();
  onopen: PeerDataChannel['onopen'] = null;
  onmessage: PeerDataChannel['onmessage'] = null;
  onerror: PeerDataChannel['onerror'] = null;
  onclose: PeerDataChannel['onclose'] = null;

  constructor(readonly label: string) {}

  send(data: string | Uint8Array): void {
    // Does not raise bufferedAmount; a test that wants a full buffer sets the amount itself.
    this.sent.push(data);
  }

  open(): void {
    this.readyState = 'open';
    this.onopen?.({});
  }

  receive(frame: object): void {
    this.onmessage?.({ data: JSON.stringify({ version: 2, ...frame }) });
  }

  frames<Frame = Record<string, unknown>>(): Frame[] {
    // Meant for channels that sent JSON texts. Bytes would turn into a list of numbers here, not
    // into a frame.
    return this.sent.map((data) => JSON.parse(String(data)));
  }

  addEventListener(_type: string, listener: () => void): void {
    // The type of the event is ignored: every listener is taken for one that waits for the buffer
    // to run low.
    this.#lowListeners.add(listener);
  }

  removeEventListener(_type: string, listener: () => void): void {
    this.#lowListeners.delete(listener);
  }

  /** What waited has left, all but so many bytes. */
  drain(left = 0): void {
    this.bufferedAmount = left;
    // The listeners are called at or below the threshold. With a threshold of 0, drain(10) stays
    // silent and drain() calls them.
    if (left > this.bufferedAmountLowThreshold) return;
    // Goes through a copy, because a listener may remove itself or add another while it runs, and
    // an added one would otherwise be called in the same round.
    for (const listener of [...this.#lowListeners]) listener();
  }
}

export class ScriptedConnection implements PeerConnection {
  connectionState: PeerConnectionState = 'new';
  localDescription: { sdp: string } | null = null;
  remoteDescription: { sdp: string } | null = null;
  readonly channels: ScriptedChannel[] = [];
  readonly candidates: IceCandidate[] = [];
  statistics: PeerStatistics = new Map();
  restarts = 0;
  isClosed = false;
  onicecandidate: PeerConnection['onicecandidate'] = null;
  ondatachannel: PeerConnection['ondatachannel'] = null;
  onconnectionstatechange: PeerConnection['onconnectionstatechange'] = null;

  constructor(public configuration: PeerConnectionConfiguration) {}

  createDataChannel(label: string): ScriptedChannel {
    const channel = new ScriptedChannel(label);
    this.channels.push(channel);
    return channel;
  }

  channel(label: string): ScriptedChannel {
    // Part of the label is enough, and the oldest match wins, even after a newer channel with the
    // same label was created.
    const channel = this.channels.find((candidate) => candidate.label.includes(label));
    if (channel === undefined) throw new Error(`There is no channel ${label}.`);
    return channel;
  }

  async createOffer(): Promise<SessionDescription> {
    return { type: 'offer', sdp: sdpWith(PHONE_FINGERPRINT) };
  }

  async setLocalDescription({ sdp = '' }: SessionDescription): Promise<void> {
    this.localDescription = { sdp };
  }

  /** As some stacks do, it shows only one of several certificates. */
  async setRemoteDescription({ sdp = '' }: SessionDescription): Promise<void> {
    // The dot stops before the CR, so the match is one clean line, and without the g flag it is
    // the first. An SDP without a fingerprint leaves an empty line.
    const [first = ''] = /^a=fingerprint.*$/im.exec(sdp) ?? [];
    this.remoteDescription = { sdp: `v=0\r\n${first}\r\n` };
  }

  async addIceCandidate(candidate: IceCandidate): Promise<void> {
    this.candidates.push(candidate);
  }

  setConfiguration(configuration: PeerConnectionConfiguration): void {
    this.configuration = configuration;
  }

  async getStats(): Promise<PeerStatistics> {
    return this.statistics;
  }

  restartIce(): void {
    this.restarts += 1;
  }

  close(): void {
    // Calls no handler; a test that wants the state change uses become().
    this.isClosed = true;
  }

  become(state: PeerConnectionState): void {
    // Set before the handler is called, because the event is empty and the handler can learn the
    // state only from here.
    this.connectionState = state;
    this.onconnectionstatechange?.({});
  }
}

/** Holds the key that the phone trusts. */
export class ScriptedHost {
  readonly hostId: string;
  readonly hostPublicKey: string;
  readonly #secretKey: Uint8Array;

  constructor(hostId = 'host-1') {
    this.hostId = hostId;
    // All 32 bytes are the length of the id, 6 for 'host-1'. Keys are thus the same in each run,
    // but two ids of equal length share one.
    this.#secretKey = new Uint8Array(32).fill(hostId.length);
    const prefix = [0x30, 0x2a, 0x30, 0x05, 0x06, 0x03, 0x2b, 0x65, 0x70, 0x03, 0x21, 0x00];
    // The 12 bytes above and the 32 of the public key make 44, or 60 characters in Base64, which
    // fit on a single line.
    const key = bytesToBase64(Uint8Array.of(...prefix, ...ed25519.getPublicKey(this.#secretKey)));
    this.hostPublicKey = `-----BEGIN PUBLIC KEY-----\n${key}\n-----END PUBLIC KEY-----`;
  }

  /** Answers auth-init as a host does that saw this session. */
  signedReady(
    init: Record<string, string>,
    sessionId: string,
    fingerprints = { clientFingerprint: PHONE_FINGERPRINT, hostFingerprint: HOST_FINGERPRINT },
  ): object {
    // Members that init lacks are signed as empty texts instead of throwing.
    const { ticket = '', clientPublicKey = '', clientNonce = '' } = init;
    const hostNonce = 'host-nonce-0123456789';
    // The signature covers the session, the ticket, both nonces and both fingerprints. A test that
    // passes another session or fingerprint gets an answer that is validly signed but does not
    // match what the phone saw.
    const statement = teamProtocolV2AuthenticationTranscript({
      hostId: this.hostId,
      sessionId,
      ticket,
      clientPublicKey,
      clientNonce,
      hostNonce,
      ...fingerprints,
    });
    const signature = ed25519.sign(new TextEncoder().encode(statement), this.#secretKey);
    return { type: 'auth-ready', clientNonce, hostNonce, signature: bytesToBase64Url(signature) };
  }
}

export class ScriptedNetwork implements PeerPlatform {
  readonly sockets: ScriptedSocket[] = [];
  readonly connections: ScriptedConnection[] = [];
  /** Thrown in place of the next sockets. */
  socketFailure: Error | null = null;
  #drawn = 0;

  openSocket(url: string): ScriptedSocket {
    // Stays in force for every further socket until it is set back to null. A refused socket is
    // not added to the list.
    if (this.socketFailure !== null) throw this.socketFailure;
    const socket = new ScriptedSocket(url);
    this.sockets.push(socket);
    return socket;
  }

  createConnection(configuration: PeerConnectionConfiguration): ScriptedConnection {
    const connection = new ScriptedConnection(configuration);
    this.connections.push(connection);
    return connection;
  }

  /**
   * An arrow function keeps its this when it is handed on by itself. The first draw is all ones,
   * the second all twos, so values can be repeated yet differ between draws; a byte wraps at 256,
   * so draw 257 equals the first.
   */
  randomBytes = (count: number): Uint8Array => {
    this.#drawn += 1;
    return new Uint8Array(count).fill(this.#drawn);
  };

  get socket(): ScriptedSocket {
    // The newest one. After a reconnect this is another socket, so a test that needs the old one
    // must keep it beforehand.
    const socket = this.sockets.at(-1);
    if (socket === undefined) throw new Error('No socket was opened.');
    return socket;
  }

  get connection(): ScriptedConnection {
    const connection = this.connections.at(-1);
    if (connection === undefined) throw new Error('No connection was created.');
    return connection;
  }
}

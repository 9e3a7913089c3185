import type { SignalIceServer } from '#/contracts/signal-protocol/signal-messages';

/** The three facilities that a peer needs of the device it runs on. */
export type PeerPlatform = {
  /** Gives a socket that is already connecting; throws when there can be none. */
  openSocket(url: string): PeerSocket;
  createConnection(configuration: PeerConnectionConfiguration): PeerConnection;
  /** From a cryptographically secure source. */
  randomBytes(count: number): Uint8Array;
};

/** Methods, not function members: so a browser's own handlers fit, which expect richer events. */
type Handler<Event> = { handle(event: Event): void }['handle'] | null;

export type PeerSocket = {
  /** 1 means open. */
  readonly readyState: number;
  send(text: string): void;
  close(): void;
  onopen: Handler<unknown>;
  onmessage: Handler<{ readonly data: unknown }>;
  onerror: Handler<unknown>;
  onclose: Handler<{ readonly code?: number } | undefined>;
};

export type PeerConnectionConfiguration = {
  iceServers: SignalIceServer[];
  bundlePolicy: 'max-bundle';
};

export type PeerConnectionState =
  'new' | 'connecting' | 'connected' | 'disconnected' | 'failed' | 'closed';

export type SessionDescription = {
  type: 'offer' | 'answer' | 'pranswer' | 'rollback';
  sdp?: string;
};

export type IceCandidate = {
  candidate: string;
  sdpMid: string | null;
  sdpMLineIndex: number | null;
};

export type PeerStatistics = ReadonlyMap<string, Readonly<Record<string, unknown>>>;

/** What a peer uses of a WebRTC connection; a browser's own has it all. */
export type PeerConnection = {
  readonly connectionState: PeerConnectionState;
  readonly localDescription: { readonly sdp: string } | null;
  readonly remoteDescription: { readonly sdp: string } | null;
  /** Absent where the platform does not tell how large a message may be. */
  readonly sctp?: { readonly maxMessageSize: number } | null;
  /** The candidate is null at the end of gathering. */
  onicecandidate: Handler<{ readonly candidate: IceCandidate | null }>;
  ondatachannel: Handler<{ readonly channel: PeerDataChannel }>;
  onconnectionstatechange: Handler<unknown>;
  createDataChannel(label: string, options: { ordered: boolean }): PeerDataChannel;
  createOffer(options?: { iceRestart?: boolean }): Promise<SessionDescription>;
  setLocalDescription(description: SessionDescription): Promise<void>;
  setRemoteDescription(description: SessionDescription): Promise<void>;
  addIceCandidate(candidate: IceCandidate): Promise<void>;
  setConfiguration(configuration: PeerConnectionConfiguration): void;
  getStats(): Promise<PeerStatistics>;
  restartIce(): void;
  close(): void;
};

export type PeerDataChannel = {
  readonly label: string;
  readonly readyState: 'connecting' | 'open' | 'closing' | 'closed';
  binaryType: string;
  /** Bytes given to `send` that have not left the device yet. */
  readonly bufferedAmount: number;
  bufferedAmountLowThreshold: number;
  send(data: string | Uint8Array<ArrayBuffer>): void;
  onopen: Handler<unknown>;
  onmessage: Handler<{ readonly data: unknown }>;
  onerror: Handler<unknown>;
  onclose: Handler<unknown>;
  addEventListener(type: 'bufferedamountlow', listener: () => void): void;
  removeEventListener(type: 'bufferedamountlow', listener: () => void): void;
};

/** A browser's own facilities, just as they are. */
export const browserPeerPlatform: PeerPlatform = {
  openSocket: (url) => new WebSocket(url),
  createConnection: (configuration) => new RTCPeerConnection(configuration),
  randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
};

/** Marks the fragments of one payload. */
export function randomMessageId(platform: Pick<PeerPlatform, 'randomBytes'>): number {
  const bytes = platform.randomBytes(4);
  return new DataView(bytes.buffer, bytes.byteOffset).getUint32(0);
}

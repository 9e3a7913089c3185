/**
 * The types of a remote peer, and what its jobs ask of each other.
 *
 * `remote-team-peer` puts the jobs together. Two halves meet here and nowhere else: `connection/`
 * finds and keeps a path to the host, `traffic/` is all that goes over its open data channels. A job
 * takes only what it needs: `Pick<PeerServices, 'isCurrent'>`.
 */
import type * as Deferred from 'effect/Deferred';
import type * as Effect from 'effect/Effect';
import type * as Semaphore from 'effect/Semaphore';
import type { SignalIceServer } from '#/contracts/signal-protocol/signal-messages';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import type { MachineAlertEvent } from '#/contracts/team-protocol/features/hosts/machine-resources-v1';
import type { TeamWebRtcPayloadDecoder } from '#/contracts/team-protocol/frames/fragments';
import type { ClockTimer } from '../clock';
import type { CreateDigest } from '../files/running-digest';
import type { Ed25519Curve } from './device/ed25519-curve';
import type {
  PeerConnection,
  PeerDataChannel,
  PeerPlatform,
  PeerSocket,
} from './device/peer-platform';
import type { RemotePeerError } from './remote-peer-error';

// What the owner of a peer gives and gets.

export type RemotePeerOptions = {
  /** Host id to the highest protocol version that the host named; shared between peers. */
  hostProtocols?: Map<string, number>;
  platform?: PeerPlatform;
  /** For the files that are sent and received. */
  createDigest?: CreateDigest;
  /** For the phone's own keys and the proofs of hosts. */
  ed25519?: Ed25519Curve;
  /** Tells hosts that this client shows the second version of question blocks. */
  uiBlocksV2?: boolean;
  /** Stay in the queue for a host that is not there yet. */
  waitForHost?: boolean;
};

/** What the account service gives for a connection: a session, its ticket and where to signal. */
export type PeerBootstrap = { sessionId: string; ticket: string; signalUrl: string };

export type RemotePeerCallbacks = {
  getBootstrap(
    hostId: string,
    clientPublicKey: string,
    reuseSessionId: string | null,
  ): Promise<PeerBootstrap>;
  endSession(sessionId: string): Promise<unknown>;
  onConnectionUpdate(update: PeerConnectionUpdate): void | Promise<void>;
  /** The next event waits for it; a failure ends the connection. */
  onTeamEvent(hostId: string, event: HostEvent): void | Promise<void>;
  onDiagnostic?(diagnostic: PeerDiagnostic): void | Promise<void>;
  /** A message of the browser view, as it came. */
  onHostStreamData?(data: string | ArrayBuffer): void;
  onNetworkRestored?(): void | Promise<void>;
  onAccountServersChanged?(): void | Promise<void>;
  onAccountProfileChanged?(): void | Promise<void>;
  /** The upload of a request command. */
  onUploadProgress?(progress: { commandId: string; sent: number; total: number }): void;
};

/** What a host tells, in the app's current shape. */
export type HostEvent = CurrentEvent | MachineAlertEvent;

/** Read anew at every call, so that the owner may replace its callbacks at any time. */
export type RemotePeerCallbackHolder = { readonly current: RemotePeerCallbacks };

export type PeerConnectionUpdate = {
  hostId: string;
  state: 'connecting' | 'online' | 'offline';
  message: string | null;
  /** Events may be missing: read everything again. */
  resync?: boolean;
  /** The host itself is absent; the peer waits for it. */
  hostOffline?: boolean;
  /** The session is over for good. */
  code?: PeerFailureCode;
  reference?: string;
};

export type PeerFailureCode = 'protocol_error' | 'session_revoked';

export type PeerDiagnosticStep =
  | 'signal-open'
  | 'signal-closed'
  | 'signal-retry'
  | 'signal-ready'
  | 'signal-moved'
  | 'host-waiting'
  | 'peer-state'
  | 'route'
  | 'ice-recovery'
  | 'channels-open'
  | 'authenticated'
  | 'event-reset'
  | 'event-gap'
  | 'path-check'
  | 'failed';

export type PeerDiagnostic = { hostId: string; step: PeerDiagnosticStep; detail?: string };

export type RemoteTeamPeer = {
  /** Resolves with `ok` false when the command fails. */
  execute(command: RemoteTeamCommand): Promise<RemoteCommandResult>;
  /** Resolves with `ok` false when the call fails. */
  request(request: RemotePeerRequest): Promise<RemotePeerResult>;
  setTyping(agentId: string | null, typing: boolean): void;
  /** The host answers with an event that tells all that is live on it. */
  requestRuntimeSnapshot(): void;
  setWaitForHost(waitForHost: boolean): void;
  /** Whether the app is in the foreground, and for how long that has been so already. */
  setActive(active: boolean, agoMs?: number): void;
  networkRestored(): void;
  cancelUpload(): Promise<void>;
  sendHostStreamData(data: string | Uint8Array<ArrayBuffer>): Promise<void>;
  /** Ends the connection and its session; the peer cannot be used afterwards. */
  dispose(): Promise<void>;
};

// Commands.

export type RemoteFileUpload = {
  name: string;
  mimeType: string;
  base64: string;
  maxBytes?: number;
};

/** Allows one answer file that is larger than an ordinary attachment. */
export type RemoteLargeDownload = { maxBytes: number; mimeType: string };

export type RemoteConnectCommand = {
  id: string;
  type: 'connect';
  hostId: string;
  /** The key that the host has to prove, SPKI in PEM form. */
  hostPublicKey: string;
};

export type RemoteRequestCommand = {
  id: string;
  type: 'request';
  method: string;
  path: string;
  body: unknown;
  upload?: RemoteFileUpload;
  timeoutMs?: number;
  largeDownload?: RemoteLargeDownload;
};

export type RemoteTeamCommand =
  RemoteConnectCommand | { id: string; type: 'disconnect' } | RemoteRequestCommand;

export type RemoteCommandResult =
  | { commandId: string; ok: true; status?: number; body?: unknown }
  | { commandId: string; ok: false; error: string; reference?: string };

// Requests.

/** Anything that can be uploaded, read piece by piece. */
export type FileSource = {
  name: string;
  mimeType: string;
  size: number;
  /** Lower-case hexadecimal; computed before sending when it is absent. */
  sha256?: string;
  maxBytes?: number;
  /** At most `length` bytes, and never past the end. */
  read(offset: number, length: number): Promise<Uint8Array>;
};

/** Where a downloaded file is written. */
export type DownloadSink = {
  open(file: { name: string; mimeType: string; size: number }): Promise<void>;
  /** Each call waits for the one before it. */
  write(offset: number, bytes: Uint8Array): Promise<void>;
  /** Gives the address of the file. */
  complete(): Promise<string>;
  /** In place of `complete`, when the transfer fails. */
  abort(): Promise<void>;
};

export type RemotePeerRequest = {
  method: string;
  path: string;
  /** In the app's current shape, whatever the host speaks. */
  body: unknown;
  upload?: FileSource | RemoteFileUpload;
  onUploadProgress?(sent: number, total: number): void;
  timeoutMs?: number;
  largeDownload?: RemoteLargeDownload;
  download?: DownloadSink;
};

export type RemotePeerAnswer = { status: number; body: unknown };

export type RemotePeerResult =
  { ok: true; status: number; body: unknown } | { ok: false; error: string; reference?: string };

// The connection.

/** The four ordered data channels of a connection. */
export const PEER_CHANNEL_KINDS = ['rpc', 'events', 'files', 'desktop'] as const;
export type PeerChannelKind = (typeof PEER_CHANNEL_KINDS)[number];

export type Ed25519Identity = {
  secretKey: Uint8Array;
  /** SPKI in PEM form. */
  publicKeyPem: string;
};

/** One connection of a peer, from its bootstrap to its end. It is never used again once closed. */
export type PeerConnectionRecord = {
  /** Which connect made it. */
  readonly generation: number;
  readonly hostId: string;
  readonly hostPublicKey: string;
  readonly sessionId: string;
  /** Replaced when the ticket is renewed. */
  ticket: string;
  signalUrl: string;

  // Signalling
  /** Takes the place of the ticket when the socket is opened again. */
  resumeToken: string | null;
  socket: PeerSocket | null;
  /** Signal messages are handled one at a time. */
  readonly signalLock: Semaphore.Semaphore;
  /** "ready" has arrived on the current socket. */
  signalReady: boolean;
  /** "ready" or "host-waiting" has arrived on the current socket. */
  signalAnswered: boolean;
  /** Sockets in a row that closed without an answer. */
  failedOpens: number;
  reconnectAttempt: number;
  readonly reconnectTimer: ClockTimer;
  readonly turnRefreshTimer: ClockTimer;
  turnRefreshDueAt: number;
  /** The host is absent while a connect waits for it. */
  waitingForHost: boolean;
  hostWaitingSince: number | null;
  hostWaitTicketMs: number;
  readonly hostWaitTimer: ClockTimer;
  readonly hostWaitTicketTimer: ClockTimer;
  /** A new ticket is on its way. */
  ticketRequest: boolean;
  lastSignalClose: number | null;

  // WebRTC
  /** The signal server's name for this connection. */
  connectionId: string | null;
  connection: PeerConnection | null;
  iceServers: SignalIceServer[];
  restartIceOnReady: boolean;
  /** The last offer has no answer yet. */
  awaitsAnswer: boolean;
  /** The host's certificate, as its first answer names it. A connection never changes it. */
  hostFingerprint: string | null;
  readonly connectedTimer: ClockTimer;
  readonly disconnectedTimer: ClockTimer;
  readonly iceRecoveryTimer: ClockTimer;

  // Channels and authentication
  readonly channels: Map<PeerChannelKind, PeerDataChannel>;
  readonly decoders: Map<PeerChannelKind, TeamWebRtcPayloadDecoder>;
  readonly identity: Ed25519Identity;
  readonly clientPublicKey: string;
  readonly clientNonce: string;
  /** Null until the host has proved its identity. */
  hostNonce: string | null;
  /** What both sides sign: set once, when all channels are open. */
  binding: PeerChannelBinding | null;
  authenticated: boolean;

  // Requests and events
  /** A response has arrived on this connection. */
  answeredRequest: boolean;
  hostProtocol: number | undefined;
  /** Done when the compatibility read in flight has ended, whatever came of it. */
  hostProtocolRead: Deferred.Deferred<void> | null;
  lastEventSequence: number;
  /** A read was lost while the path was down: the owner has to read again once it is whole. */
  needsResync: boolean;

  // Life
  /** What a connect command waits on; null once it is settled. */
  connected: Deferred.Deferred<void, RemotePeerError> | null;
  closed: boolean;
  /** Aborted when the connection closes. */
  readonly abort: AbortController;
};

export type PeerChannelBinding = {
  readonly clientFingerprint: string;
  readonly hostFingerprint: string;
  /** The ticket that auth-init carried; the record's own may be renewed before the host answers. */
  readonly ticket: string;
};

/** What outlives a connection. */
export type PeerState = {
  /** The app is in the foreground, and the peer not disposed. */
  active: boolean;
  /** Stay in the queue for a host that is not there yet. */
  waitForHost: boolean;
  current: PeerConnectionRecord | null;
  /** Rises with every connect and every close, so that what they overtook can tell. */
  generation: number;
};

// What the jobs ask of each other.

/** Reports a step in the background; never fails and never delays. */
export type Diagnose = (
  peer: Pick<PeerConnectionRecord, 'hostId'>,
  step: PeerDiagnosticStep,
  detail?: string,
) => void;

/** The callbacks that a job waits for. */
export type RemotePeerIO = {
  bootstrap(
    hostId: string,
    clientPublicKey: string,
    reuseSessionId: string | null,
  ): Effect.Effect<PeerBootstrap, RemotePeerError>;
  connectionUpdate(update: PeerConnectionUpdate): Effect.Effect<void, RemotePeerError>;
  teamEvent(hostId: string, event: HostEvent): Effect.Effect<void, RemotePeerError>;
};

/** What the traffic over the channels asks of the connection. */
export type PeerServices = {
  readonly platform: PeerPlatform;
  readonly createDigest: CreateDigest;
  readonly ed25519: Ed25519Curve;
  readonly hostProtocols: Map<string, number>;
  readonly uiBlocksV2: boolean;
  readonly callbacks: RemotePeerCallbackHolder;
  readonly io: RemotePeerIO;
  readonly diagnose: Diagnose;
  /** The connection that stands now; it need not be online. */
  currentPeer(): PeerConnectionRecord | null;
  /** Whether the record is the current connection and open. Ask again after every wait. */
  isCurrent(peer: PeerConnectionRecord): boolean;
  /** The host has confirmed: stops the connect deadline and lets the waiting connect succeed. */
  settleConnected(peer: PeerConnectionRecord): void;
  /** Ends the connection; does nothing when the record is no longer the current one. */
  failPeer(peer: PeerConnectionRecord, error: unknown): void;
  /** Runs at once, up to its first wait; stopped when the peer is disposed, its failure ignored. */
  runInBackground(task: Effect.Effect<unknown, unknown>): void;
};

/** What the connection asks of the traffic. */
export type PeerTraffic = {
  /** Puts the channel, and a new decoder, in the place of an earlier one of its kind. */
  bindChannel(peer: PeerConnectionRecord, kind: PeerChannelKind, channel: PeerDataChannel): void;
  sendPayload(
    peer: PeerConnectionRecord,
    kind: PeerChannelKind,
    data: string | Uint8Array<ArrayBuffer>,
  ): Effect.Effect<void, RemotePeerError>;
  requestEffect(request: RemotePeerRequest): Effect.Effect<RemotePeerAnswer, RemotePeerError>;
  /** Does nothing while the peer is not online. */
  setTyping(agentId: string | null, typing: boolean): void;
  requestRuntimeSnapshot(): void;
  /** Reads are the requests by GET and HEAD. */
  hasPendingReads(): boolean;
  rejectRequests(error: RemotePeerError, readsOnly?: boolean): void;
  /** The user stops every upload. */
  cancelUpload(): Effect.Effect<void, RemotePeerError>;
  /** The connection is closing: uploads and downloads fail. */
  dropTransfers(): void;
};

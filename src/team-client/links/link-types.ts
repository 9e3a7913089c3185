import type * as Effect from 'effect/Effect';
import type {
  BrowserViewHandle,
  BrowserViewListener,
  BrowserViewOptions,
} from '../browser-view/browser-view-host';
import type { Clock } from '../clock';
import type {
  DownloadSink,
  FileSource,
  HostEvent,
  PeerBootstrap,
  RemotePeerCallbacks,
  RemoteTeamPeer,
} from '../peer/remote-peer-types';
import type { NetworkSource } from './network-monitor';

// What the rest of the app sees of the links to its hosts.

/** The entry to all hosts of one account. */
export type ConnectionManager = {
  /** Makes the host's link. A link with another key gives way to it, one with the same key stays. */
  connect(host: LinkedHost): void;
  disconnect(hostId: string): void;
  /** The host in view: its link goes first. */
  setSelected(hostId: string | null): void;
  /** `agoMs`: how long the user has been away already. */
  setForeground(foreground: boolean, agoMs?: number): void;
  /** The same object until something in it changes. */
  status(hostId: string): LinkStatus;
  /** Tells every later status, not the present one; gives the function that ends it. */
  subscribeStatus(hostId: string, listener: (status: LinkStatus) => void): () => void;
  /** Fails only with a `TransportError`. */
  request<Value>(
    hostId: string,
    method: string,
    path: string,
    decode: (body: unknown) => Value,
    options?: LinkRequestOptions,
  ): Promise<Value>;
  /** `onResync` is called when events may be missing and everything has to be read again. */
  subscribeEvents(
    hostId: string,
    listener: (event: HostEvent) => void,
    onResync?: () => void,
  ): () => void;
  /**
   * Asks a host for an event that tells all that is live on it. One that is not connected tells it
   * by itself when it is.
   */
  requestRuntimeSnapshot(hostId: string): void;
  /** Null unless the host is online. */
  openBrowserView(
    hostId: string,
    options: BrowserViewOptions,
    listener: BrowserViewListener,
  ): BrowserViewHandle | null;
  /** Ends every link for good. */
  disposeAll(): void;
};

export type LinkedHost = {
  hostId: string;
  /** The key that the host has to prove, SPKI in PEM form. */
  hostPublicKey: string;
};

export type LinkPhase =
  /** There is no link. */
  | 'idle'
  /** On the way to a host that this link has never reached. */
  | 'connecting'
  | 'online'
  | 'reconnecting'
  /** The host itself is absent. */
  | 'waiting-for-host'
  /** The phone has no network. */
  | 'offline'
  /** Given up: only a new link tries again. */
  | 'failed';

export type LinkStatus = {
  readonly hostId: string;
  readonly phase: LinkPhase;
  /** In English when the link has failed, else in the user's language. */
  readonly message: string | null;
  readonly reference: string | null;
  /** Whether the connection runs through a relay; null until that is known. */
  readonly relayed: boolean | null;
  /** The highest version that the host speaks, and what it can do, as it said last. */
  readonly protocolVersion: number | null;
  readonly capabilities: readonly string[];
  /** When the phase began. */
  readonly since: number;
};

/** What a request is for: someone's own doing, a screen in view, or neither. */
export type RequestLane = 'interactive' | 'visible' | 'background';

export type LinkRequestOptions = {
  /** "visible" when absent. */
  lane?: RequestLane;
  /** Few heavy requests run at a time. The route decides when absent. */
  heavy?: boolean;
  body?: unknown;
  upload?: FileSource;
  /** A fraction from 0 to 1. */
  onUploadProgress?(fraction: number): void;
  /** Where an answer goes that is a file. */
  download?: DownloadSink;
  /** How long its answer may take. The route decides when absent. */
  timeoutMs?: number;
  /** How long it may wait to be sent while the host can't be reached: for ever when absent. */
  patienceMs?: number | undefined;
  /** Withdraws the request as long as it has not been sent, and an upload also while it is. */
  signal?: AbortSignal;
};

// What the links themselves are built on.

export type LinkDependencies = {
  directory: LinkDirectory;
  log?(entry: LinkLogEntry): void;
  /** What a phase is called in the user's language. */
  text?(phase: LinkPhase): string | null;
  onMembershipChanged?(): void;
  onProfileChanged?(): void;
};

/** What a link needs of the account's directory of hosts. */
export type LinkDirectory = {
  createBootstrap(
    hostId: string,
    clientPublicKey: string,
    sessionId: string | null,
  ): Effect.Effect<PeerBootstrap, unknown>;
  endSession(sessionId: string): Effect.Effect<unknown, unknown>;
};

export type LinkEnvironment = {
  createPeer(
    callbacks: RemotePeerCallbacks,
    options: { hostProtocols: Map<string, number> },
  ): RemoteTeamPeer;
  randomBytes(count: number): Uint8Array;
  clock: Clock;
  network?: NetworkSource;
  /** Calls back before the next frame is drawn; gives the function that cancels it. */
  nextFrame?(callback: () => void): () => void;
};

export type LinkLogEntry = {
  /** Null when it concerns all hosts. */
  hostId: string | null;
  kind: 'connection' | 'event' | 'request';
  text: string;
  lane?: RequestLane;
  /** How long a request waited for its turn, and for its answer. */
  waitedMs?: number;
  ranMs?: number;
};

/** The side of the manager that a link sees. */
export type LinkHost = {
  readonly dependencies: LinkDependencies;
  readonly environment: LinkEnvironment;
  /** Host id to the highest protocol version that the host named; shared by all links. */
  readonly hostProtocols: Map<string, number>;
  log(entry: LinkLogEntry): void;
  status(status: LinkStatus): void;
  event(hostId: string, event: HostEvent): void;
  resync(hostId: string): void;
};

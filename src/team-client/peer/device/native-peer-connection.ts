/*
 * Translates between the phone's WebRTC stack and the connection interface that the rest of a peer
 * uses. Calls go straight to the port, while what comes back is checked first, as the port types
 * it loosely: unknown states, offers without a type and odd statistics do not get through. Native
 * events are passed to whichever handler is set at that moment. Data channels, whether made here
 * or by the other side, are wrapped so that their waiting bytes are counted, and the wrapper reads
 * its statistics through this connection.
 */
import { isDynamicRecord, isOneOf, isString } from '#/contracts/values/value-guards';
import { BufferedDataChannel, type NativeChannelPort } from './buffered-data-channel';
import type {
  IceCandidate,
  PeerConnection,
  PeerConnectionConfiguration,
  PeerConnectionState,
  PeerDataChannel,
  PeerStatistics,
  SessionDescription,
} from './peer-platform';

/** The phone's own WebRTC stack, as little of it as a peer needs. */
export type NativePeerPort = {
  connectionState(): string;
  localSdp(): string | null;
  remoteSdp(): string | null;
  listen(listeners: {
    icecandidate(candidate: IceCandidate | null): void;
    datachannel(channel: NativeChannelPort): void;
    connectionstatechange(): void;
  }): void;
  createDataChannel(label: string, options: { ordered: boolean }): NativeChannelPort;
  /**
   * Both fields are unknown on purpose: `createOffer` of the class checks them before they count
   * as a description.
   */
  createOffer(options?: { iceRestart?: boolean }): Promise<{ type?: unknown; sdp?: unknown }>;
  setLocalDescription(description: SessionDescription): Promise<void>;
  setRemoteDescription(description: SessionDescription): Promise<void>;
  addIceCandidate(candidate: IceCandidate): Promise<void>;
  setConfiguration(configuration: PeerConnectionConfiguration): void;
  getStats(): Promise<ReadonlyMap<unknown, unknown>>;
  /** Absent where the stack cannot do it; an offer may still ask for it. */
  restartIce?(): void;
  close(): void;
};

const STATES: readonly PeerConnectionState[] = [
  'new',
  'connecting',
  'connected',
  'disconnected',
  'failed',
  'closed',
];

const DESCRIPTION_TYPES: readonly SessionDescription['type'][] = [
  'offer',
  'answer',
  'pranswer',
  'rollback',
];

/**
 * Only null means that there is no description; an empty text would still give an object.
 */
const describe = (sdp: string | null) => (sdp === null ? null : { sdp });

/** Shows the phone's WebRTC stack with the interface of a browser's. */
export class NativePeerConnection implements PeerConnection {
  onicecandidate: PeerConnection['onicecandidate'] = null;
  ondatachannel: PeerConnection['ondatachannel'] = null;
  onconnectionstatechange: PeerConnection['onconnectionstatechange'] = null;
  readonly #port: NativePeerPort;

  constructor(port: NativePeerPort) {
    this.#port = port;
    // Handlers are looked up when an event comes, so they may be set or replaced after
    // construction. An event that finds none is dropped.
    port.listen({
      icecandidate: (candidate) => this.onicecandidate?.({ candidate }),
      // Without a handler the argument is not evaluated either, so the channel is not wrapped.
      datachannel: (channel) => this.ondatachannel?.({ channel: this.#wrap(channel) }),
      connectionstatechange: () =>
        this.onconnectionstatechange?.({ type: 'connectionstatechange' }),
    });
  }

  get connectionState(): PeerConnectionState {
    const state = this.#port.connectionState();
    return isOneOf(STATES, state) ? state : 'new';
  }

  get localDescription(): { sdp: string } | null {
    return describe(this.#port.localSdp());
  }

  get remoteDescription(): { sdp: string } | null {
    return describe(this.#port.remoteSdp());
  }

  createDataChannel(label: string, options: { ordered: boolean }): PeerDataChannel {
    return this.#wrap(this.#port.createDataChannel(label, options));
  }

  async createOffer(options?: { iceRestart?: boolean }): Promise<SessionDescription> {
    const { type, sdp } = await this.#port.createOffer(options);
    // A missing or unknown type rejects the promise, so no half-made offer reaches
    // `setLocalDescription`.
    if (!isOneOf(DESCRIPTION_TYPES, type)) {
      throw new Error('WebRTC did not create a session description.');
    }
    // Leaves the key out altogether where the text is missing, rather than setting it to
    // undefined.
    return isString(sdp) ? { type, sdp } : { type };
  }

  setLocalDescription(description: SessionDescription): Promise<void> {
    return this.#port.setLocalDescription(description);
  }

  setRemoteDescription(description: SessionDescription): Promise<void> {
    return this.#port.setRemoteDescription(description);
  }

  addIceCandidate(candidate: IceCandidate): Promise<void> {
    return this.#port.addIceCandidate(candidate);
  }

  setConfiguration(configuration: PeerConnectionConfiguration): void {
    this.#port.setConfiguration(configuration);
  }

  async getStats(): Promise<PeerStatistics> {
    const statistics = new Map<string, Record<string, unknown>>();
    for (const [id, entry] of await this.#port.getStats()) {
      // The type has to be a string because readers pick entries by it, as the buffered channel
      // does with 'data-channel'.
      if (isString(id) && isDynamicRecord(entry) && isString(entry.type)) statistics.set(id, entry);
    }
    return statistics;
  }

  restartIce(): void {
    this.#port.restartIce?.();
  }

  close(): void {
    this.#port.close();
  }

  #wrap(channel: NativeChannelPort): PeerDataChannel {
    // The wrapper counts from zero and registers its own listeners, so a native channel is to be
    // wrapped once, before anything is sent on it.
    return new BufferedDataChannel(channel, () => this.getStats());
  }
}

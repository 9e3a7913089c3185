/*
 * Runs one phone's WebRTC connection from the host's side. Signals are applied in turn and lead to
 * an answer and candidates; the phone then opens labelled data channels, and each payload is
 * routed by its channel's kind. Until the handshake on the rpc channel has succeeded, everything
 * else is an error. Afterwards requests go to the host, file frames to the two file classes, and
 * events start to flow with the phone's first acknowledgement. Errors in signals, the handshake or
 * received frames end in one hang-up, which does nothing once the connection is closed.
 */
import { createStepQueue } from '#/base/step-queue';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import { TEAM_PROTOCOL_V9 } from '#/contracts/team-protocol/adapters/v9';
import { teamCapabilitiesForProtocol } from '#/contracts/team-protocol/features/capabilities';
import {
  decodeTeamProtocolV2AuthFrame,
  decodeTeamProtocolV2EventFrame,
  decodeTeamProtocolV2FileControlFrame,
  decodeTeamProtocolV2RpcFrame,
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2_CHANNELS,
  type TeamProtocolV2RpcFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import type { RegisteredHost } from '../../host-registry';
import { NodePeerConnection } from '../../node-peer-connection';
import type { RemoteSessions } from '../../remote-sessions';
import type { HostToSignalMessage, SignalToHostMessage } from '../../signal/host-messages';
import { AccessLevels } from '../agents/state/access-levels';
import { Browser } from '../browser/browser';
import type { PhoneMember } from '../caller';
import type { Faults } from '../faults';
import { encodeHostEvent, type PhoneCapabilities } from '../host-codec';
import type { HostState } from '../host-state';
import type { Router } from '../router';
import { visibleEvent } from '../visible-events';
import { Authentication, fingerprintOf } from './authentication';
import { EventStream } from './event-stream';
import { IncomingFiles } from './incoming-files';
import { OutgoingFiles } from './outgoing-files';
import { type Payload, PayloadChannel } from './payload-channel';
import { SlowRoad } from './slow-road';

/**
 * The labels that a phone's channels must carry, by kind. The desktop channel is added to those of
 * the protocol.
 */
const CHANNELS = { ...TEAM_PROTOCOL_V2_CHANNELS, desktop: 'vosel-bot.remote-desktop.signal.v1' };

type ChannelKind = keyof typeof CHANNELS;

export type Announcement = Extract<SignalToHostMessage, { type: 'peer-ready' }>;

export type PhoneSignal = Extract<SignalToHostMessage, { type: 'offer' | 'ice-candidate' }>;

export type RequestFrame = Extract<TeamProtocolV2RpcFrame, { type: 'request' }>;

/** What a connection needs of its host. */
type ConnectedHost = {
  registered: RegisteredHost;
  sessions: RemoteSessions;
  faults: Faults;
  state: HostState;
  folder: string;
  /**
   * The number of the first event this phone gets, which its first acknowledgement is compared
   * with.
   */
  firstEventSequence: number;
  /** Null for an answer that is to get lost. */
  answer(phone: PhonePeer, request: RequestFrame): Promise<TeamProtocolV2RpcFrame | null>;
  tellWhoIsHere(): void;
  hangUp(connectionId: string): void;
  forget(connectionId: string): void;
};

/** The host's end of the connection to one phone. */
export class PhonePeer {
  /** What the phone understands, as its latest request said. */
  capabilities: PhoneCapabilities = new Set(teamCapabilitiesForProtocol(TEAM_PROTOCOL_V9));
  readonly member: PhoneMember;
  readonly incoming: IncomingFiles;
  readonly outgoing: OutgoingFiles;
  readonly events: EventStream;
  readonly #connection = new NodePeerConnection();
  readonly #channels = new Map<ChannelKind, PayloadChannel>();
  readonly #authentication: Authentication;
  /**
   * Read once, when the phone comes: a later change of the fault does not touch this connection.
   * The outgoing rate is asked for anew during each transfer.
   */
  readonly #incomingRate: number;
  readonly #roads: SlowRoad[] = [];
  /**
   * Set once by the handshake and never taken back.
   */
  #isAuthenticated = false;
  #isClosed = false;
  readonly #inTurn = createStepQueue();

  constructor(
    private readonly host: ConnectedHost,
    /** What the host could answer when the phone came. */
    readonly router: Router,
    private readonly announced: Announcement,
    private readonly signal: (message: HostToSignalMessage) => void,
  ) {
    const { userId, membershipId, role, sessionId, connectionId } = announced;
    // A session that is not found, or has no login id, is known by its session id instead.
    const { loginId = sessionId } = host.sessions.get(sessionId) ?? {};
    this.member = { userId, membershipId, role, loginId };
    this.#incomingRate = host.faults.incomingBytesPerSecond;
    this.#authentication = new Authentication(host.registered, host.sessions, sessionId);
    this.events = new EventStream((text) => {
      // Dropped only after the event has been numbered and kept, so `repeat` can still send it
      // later.
      if (!host.faults.losesEvents) void this.send('events', text);
    }, host.firstEventSequence);
    this.incoming = new IncomingFiles(
      host.folder,
      (frame) => void this.send('files', encodeTeamProtocolV2Frame(frame)),
    );
    this.outgoing = new OutgoingFiles(
      (payload) => this.send('files', payload),
      () => host.faults.bytesPerSecond,
    );

    this.#connection.onicecandidate = ({ candidate }) => {
      // An empty candidate only marks the end of a round of gathering, so it is not passed on.
      if (candidate?.candidate) void this.#tellCandidate(candidate);
    };
    this.#connection.ondatachannel = ({ channel }) => this.#bind(channel);
    this.#connection.onconnectionstatechange = () => {
      // A connection that is merely disconnected may recover by itself, so only a failed one is
      // forgotten.
      if (this.#connection.connectionState === 'failed') host.forget(connectionId);
    };
  }

  /** A candidate must not overtake its offer. */
  handleSignal(message: PhoneSignal): void {
    // Every signal passes through the queue, since applying an offer takes several awaited steps.
    // A step that fails ends the connection.
    this.#inTurn(() => this.#takeSignal(message)).catch((error) => this.#hangUp(error));
  }

  send(kind: ChannelKind, payload: Payload): Promise<boolean> {
    // A channel that the phone has not opened yet counts like a closed one: the payload is not
    // kept for later.
    return this.#channels.get(kind)?.send(payload) ?? Promise.resolve(false);
  }

  tell(event: CurrentEvent): void {
    if (!this.#isAuthenticated || this.#isClosed) return;
    const levels = this.host.state.of(AccessLevels);
    // What the member may see is settled first, with the router's capabilities; the phone's own
    // capabilities then shape the encoding.
    const seen = visibleEvent(event, levels.seenBy(this.member, this.router.capabilities));
    // An event that is not for this member takes no sequence number, so the phone sees no gap.
    if (seen) this.events.push(encodeHostEvent(seen, this.capabilities));
  }

  close(): void {
    // Set before the rest is torn down, so that work which fails because of it does not call for a
    // second hang-up.
    this.#isClosed = true;
    this.incoming.dropAll();
    this.outgoing.cancelAll();
    for (const road of this.#roads) road.close();
    this.host.state.of(Browser).closeViewsOf(this);
    this.#connection.close();
  }

  /** In the clear: a browser hides its own address, so the phone has to find the host. */
  async #tellCandidate({ candidate, sdpMid, sdpMLineIndex }: RTCIceCandidate): Promise<void> {
    const { connectionId } = this.announced;
    // On a slow connection the phone hears only of addresses that lead through a slow road. A
    // candidate that none can serve is kept back, or the phone could go round the limit.
    const told = this.#isSlow ? await this.#slowRoadTo(candidate) : candidate;
    if (told === null) return;
    this.signal({
      type: 'ice-candidate',
      version: 1,
      connectionId,
      channel: 'team',
      candidate: told,
      sdpMid,
      sdpMLineIndex,
    });
  }

  get #isSlow(): boolean {
    // An infinite rate means no limit, and then no roads are opened.
    return this.#incomingRate < Number.POSITIVE_INFINITY;
  }

  async #slowRoadTo(candidate: string): Promise<string | null> {
    const way = await SlowRoad.before(candidate, this.#incomingRate);
    if (!way) return null;
    // Kept so that `close` can shut its sockets.
    this.#roads.push(way.road);
    return way.candidate;
  }

  async #takeSignal(message: PhoneSignal): Promise<void> {
    if (message.type === 'ice-candidate') {
      // The host must not find another way to the phone.
      if (this.#isSlow) return;
      // Others may still lead to the phone.
      await this.#connection.addIceCandidate(message).catch(() => {});
      return;
    }
    // The offer has to be applied before an answer to it can be made.
    await this.#connection.setRemoteDescription({ type: 'offer', sdp: message.sdp });
    const answer = await this.#connection.createAnswer();
    const { connectionId } = this.announced;
    // First: the host's candidates, which are for this answer, leave as soon as it is applied.
    this.signal({
      type: 'answer',
      version: 1,
      connectionId,
      channel: 'team',
      sdp: answer.sdp ?? '',
    });
    await this.#connection.setLocalDescription(answer);
  }

  #bind(channel: RTCDataChannel): void {
    const kind = (Object.keys(CHANNELS) as ChannelKind[]).find(
      (name) => CHANNELS[name] === channel.label,
    );
    // A channel with an unknown label is left alone, and the connection goes on.
    if (!kind) return;
    const receive = (payload: string | ArrayBuffer) => {
      try {
        // Catches what is thrown at once, such as a frame that cannot be decoded. The handshake is
        // asynchronous and has its own catch.
        this.#receive(kind, payload);
      } catch (error) {
        this.#hangUp(error);
      }
    };
    this.#channels.set(kind, new PayloadChannel(channel, receive));
  }

  #receive(kind: ChannelKind, payload: string | ArrayBuffer): void {
    // Messages can still come in while the connection is being closed.
    if (this.#isClosed) return;
    const isText = typeof payload === 'string';
    if (!this.#isAuthenticated) {
      // Even a well-formed file or event frame ends the connection when it comes before the
      // handshake is done.
      if (kind !== 'rpc' || !isText) throw new Error('The phone is not authenticated yet.');
      this.#authenticate(payload).catch((error) => this.#hangUp(error));
    } else if (kind === 'files') {
      if (isText) this.#receiveFileFrame(payload);
      else this.incoming.write(payload);
    } else if (isText) {
      if (kind === 'rpc') this.#receiveRequest(payload);
      else if (kind === 'events') this.#receiveEventFrame(payload);
      else this.host.state.of(Browser).receive(this, payload);
    }
  }

  async #authenticate(text: string): Promise<void> {
    // The remote description carries the phone's certificate, the local one the host's. Both must
    // be set by now, or `fingerprintOf` throws.
    const answer = await this.#authentication.answer(decodeTeamProtocolV2AuthFrame(text), {
      clientFingerprint: fingerprintOf(this.#connection.remoteDescription),
      hostFingerprint: fingerprintOf(this.#connection.localDescription),
    });
    // Before the answer leaves: the phone may send its first request at once.
    if (answer.type === 'auth-confirmed') this.#isAuthenticated = true;
    await this.send('rpc', encodeTeamProtocolV2Frame(answer));
  }

  #receiveRequest(text: string): void {
    const frame = decodeTeamProtocolV2RpcFrame(text);
    if (frame.type !== 'request') throw new Error('A phone only sends requests.');
    // Not waited for, so requests can overlap and answers leave in the order they are ready. A
    // null answer sends nothing.
    void this.host
      .answer(this, frame)
      .then((answer) => answer && this.send('rpc', encodeTeamProtocolV2Frame(answer)));
  }

  #receiveEventFrame(text: string): void {
    const frame = decodeTeamProtocolV2EventFrame(text);
    if (frame.type === 'event-ack') {
      // Later acknowledgements only move the count. The first one has just opened the stream, so
      // the phone now gets the current state.
      if (!this.events.acknowledge(frame.throughSequence)) return;
      this.#tellRuntime();
      this.host.tellWhoIsHere();
    } else if (
      frame.type === 'event-control' &&
      frame.control.type === 'runtime-snapshot-request'
    ) {
      this.#tellRuntime();
    }
  }

  #tellRuntime(): void {
    const { state } = this.host;
    const snapshot = state.runtimeSnapshot();
    this.tell({ type: 'runtime-snapshot', snapshot });
    // Pending requests that the snapshot does not cover follow as events of their own. Like the
    // snapshot they go through `tell`, and so are filtered for this member.
    for (const event of state.requests.beyond(snapshot)) this.tell(event);
  }

  #receiveFileFrame(text: string): void {
    const frame = decodeTeamProtocolV2FileControlFrame(text);
    if (frame.type === 'file-open') this.incoming.open(frame);
    else if (frame.type === 'file-complete') this.incoming.complete(frame.transferId);
    else if (frame.type === 'file-ack') {
      this.outgoing.acknowledged(frame.transferId, frame.receivedThrough);
    } else {
      // The frame does not say which direction it means. Both sides are told, and the one that
      // does not know the id ignores it.
      this.outgoing.cancelled(frame.transferId);
      this.incoming.drop(frame.transferId);
    }
  }

  #hangUp(error: unknown): void {
    // A step that was under way when the host closed the connection.
    if (this.#isClosed) return;
    console.warn(`${this.host.registered.name} ended a connection:`, error);
    this.host.hangUp(this.announced.connectionId);
  }
}

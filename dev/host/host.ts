import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isAgentEvent } from '#/contracts/conversation/agent-events';
import { isTeamRealtimeEvent } from '#/contracts/hosts/team-realtime-events';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import type { RegisteredHost } from '../host-registry';
import type { PushService } from '../push-service';
import type { RemoteSessions } from '../remote-sessions';
import { type HostLink, linkHostToSignal } from '../signal/host-link';
import type { HostToSignalMessage, SignalToHostMessage } from '../signal/host-messages';
import { AgentTasks } from './agents/state/agent-tasks';
import { routerOf } from './ages';
import { Channels } from './channels/state/channels';
import { type Announcement, PhonePeer, type RequestFrame } from './connection/phone-peer';
import { Faults } from './faults';
import { HostState } from './host-state';
import { Notifier } from './hosts/state/notifier';
import { type Person, presenceOf } from './hosts/state/people';
import { Templates } from './marketplace/state/templates';
import { existing } from './refusal';
import { answerRequest, carryOut } from './requests';
import type { HostAge, HostContent } from './sample/host-content';

/** The events of each start begin here, far from those that the host has forgotten. */
const EVENTS_PER_START = 1_000_000;

export type HostAccount = { email: string; name: string | null };

/** A host that lives in this process, with real connections to its phones. */
export class DevelopmentHost {
  readonly faults = new Faults();
  readonly state: HostState;
  /** Holds what phones upload, until the host is closed. */
  readonly folder = mkdtempSync(join(tmpdir(), 'host-'));
  /** Counts from a phone's next connection on. */
  age: HostAge;
  firstEventSequence = 1;
  readonly #phones = new Map<string, PhonePeer>();
  #link: HostLink;
  /** None while the sample is set up, of which nobody hears. */
  readonly #notifier: Notifier | null = null;

  constructor(
    readonly registered: RegisteredHost,
    readonly sessions: RemoteSessions,
    content: HostContent,
    readonly accountOf: (userId: string) => HostAccount,
    readonly tellAccounts: () => void,
    pushService: PushService,
  ) {
    this.age = content.age;
    this.state = new HostState(content, this, (event, memberId) => this.tell(event, memberId));
    // What agents wait for here counts among the open requests from the beginning.
    this.state.of(Channels);
    this.state.of(AgentTasks);
    // The link to what was published lately works, whoever opens it first.
    this.state.of(Templates);
    this.#notifier = new Notifier(this, pushService);
    this.#link = this.#connect();
  }

  /** Tells every phone, or those of one member. */
  tell(event: CurrentEvent, memberId?: string): void {
    if (!isAgentEvent(event) && !isTeamRealtimeEvent(event)) {
      throw new Error(`No phone could read this event: ${JSON.stringify(event)}`);
    }
    for (const phone of this.#phones.values()) {
      if (phone.member.membershipId === (memberId ?? phone.member.membershipId)) phone.tell(event);
    }
    this.#notifier?.tell(event);
  }

  get phones(): Iterable<PhonePeer> {
    return this.#phones.values();
  }

  people(): Person[] {
    const online = new Set([...this.phones].map(({ member }) => member.userId));
    return this.registered.members.map(({ membershipId, userId, role, status, createdAt }) => ({
      id: membershipId,
      ...this.accountOf(userId),
      role,
      createdAt: new Date(createdAt).toISOString(),
      disabled: status === 'revoked',
      online: online.has(userId),
    }));
  }

  /** Somebody has come or gone. */
  tellWhoIsHere(): void {
    const snapshot = presenceOf(this.registered.hostId, this.people());
    this.tell({ type: 'team-presence', snapshot });
  }

  answer(phone: PhonePeer, request: RequestFrame) {
    return answerRequest(this, phone, request);
  }

  /** What a member does at another device, as that device would ask for it. */
  async actAs(email: string, method: string, path: string, body: unknown): Promise<void> {
    const person = existing(
      this.people().find((one) => one.email === email && !one.disabled),
      `${email} is no member of ${this.registered.name}.`,
    );
    const { id: membershipId, role } = person;
    const { userId = '' } =
      this.registered.members.find((one) => one.membershipId === membershipId) ?? {};
    const member = { userId, membershipId, role, loginId: 'elsewhere' };
    const visitor = { member, router: routerOf(this.age) };
    await carryOut(this, visitor, method, path, async () => ({ body, upload: null }));
  }

  /** As after a crash: what it keeps on disk is there again, but no connection, turn or event is. */
  restart(awayMs = 0): void {
    this.#leave();
    this.state.interruptTurns();
    this.firstEventSequence += EVENTS_PER_START;
    const comeBack = () => {
      this.#link = this.#connect();
    };
    if (awayMs === 0) comeBack();
    else this.state.begin((pause) => pause(awayMs).then(comeBack));
  }

  /** Ends the connection and tells the phone. */
  hangUp(connectionId: string): void {
    this.#link.send({ type: 'disconnect', version: 1, connectionId });
    this.forget(connectionId);
  }

  forget(connectionId: string): void {
    const phone = this.#phones.get(connectionId);
    if (!phone) return;
    this.#phones.delete(connectionId);
    phone.close();
    this.tellWhoIsHere();
  }

  async close(): Promise<void> {
    this.#leave();
    const closed = this.state.close();
    rmSync(this.folder, { recursive: true, force: true });
    await closed;
  }

  #leave(): void {
    this.#link.close();
    for (const phone of this.#phones.values()) phone.close();
    this.#phones.clear();
  }

  #connect(): HostLink {
    return linkHostToSignal(this.registered, (message) => this.#receive(message));
  }

  #receive(message: SignalToHostMessage): void {
    if (message.type === 'peer-ready') this.#welcome(message);
    else if (message.type === 'disconnect') this.forget(message.connectionId);
    else if (message.type === 'offer' || message.type === 'ice-candidate') {
      this.#phones.get(message.connectionId)?.handleSignal(message);
    }
  }

  #welcome(announced: Announcement): void {
    const { connectionId, resumed } = announced;
    if (this.#phones.has(connectionId)) return;
    // The phone believes in a connection that the host has lost.
    if (resumed) {
      this.hangUp(connectionId);
      return;
    }
    const signal = (message: HostToSignalMessage) => this.#link.send(message);
    this.#phones.set(connectionId, new PhonePeer(this, routerOf(this.age), announced, signal));
  }
}

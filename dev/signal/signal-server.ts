/*
 * Introduces phones to hosts and relays their messages. `accept` gives every socket its handlers:
 * a phone has to greet with a token and a host has to sign a nonce before anything else of theirs
 * is passed on. A phone's connection lives in `#phones` and can outlast its socket, so that a
 * resume token, or a ticket of the same session and key, finds it again. A seat in `#hosts`
 * belongs to one socket of a host. Phone and host are introduced once both are at the same url,
 * whichever comes first.
 */
import { createStepQueue } from '#/base/step-queue';
import {
  type SignalClientMessage,
  type SignalServerMessage,
  SIGNAL_PROTOCOL_VERSION as version,
} from '#/contracts/signal-protocol/signal-messages';
import type { HostRegistry } from '../host-registry';
import type { RemoteSession, RemoteSessions } from '../remote-sessions';
import type { HostToSignalMessage } from './host-messages';
import { HostSeat, isSignedBy } from './host-seat';
import { PhoneConnection, randomToken, refuse, type SignalErrorCode } from './phone-connection';
import { decodePhoneMessage } from './phone-messages';
import type { SignalSocket, SocketHandlers } from './signal-socket';

/** A phone that sends more within the period is told to wait. */
const MESSAGES_PER_PERIOD = 500;
const PERIOD_MS = 10_000;

type Hello = Extract<SignalClientMessage, { type: 'hello' }>;

export type AccountNotice = Extract<
  SignalServerMessage['type'],
  'account-profile-changed' | 'account-servers-changed'
>;

/** Introduces phones to hosts, at every address that it listens at: hosts may move between them. */
export class SignalServer {
  /**
   * Connections, not sockets: one that has lost its socket stays until it is forgotten or its host
   * disconnects it.
   */
  readonly #phones = new Set<PhoneConnection>();
  readonly #hosts = new Map<string, HostSeat>();
  #nextHelloError: SignalErrorCode | null = null;
  saysReadyTwice = false;

  constructor(
    private readonly registry: HostRegistry,
    private readonly sessions: RemoteSessions,
  ) {}

  accept(socket: SignalSocket, path: string, url: string): SocketHandlers {
    return path === '/host' ? this.#acceptHost(socket, url) : this.#acceptPhone(socket, url);
  }

  notify(userId: string, type: AccountNotice): void {
    for (const phone of this.#phones) {
      if (phone.ticket.session.userId === userId) phone.send({ type, version });
    }
  }

  endSession(session: RemoteSession): void {
    for (const phone of this.#phones) {
      // Compared by identity, so the caller must pass the very object that the ticket holds.
      if (phone.ticket.session !== session) continue;
      if (phone.socket) refuse(phone.socket, 'session_revoked');
      this.#forget(phone);
    }
  }

  refuseNextHello(code: SignalErrorCode): void {
    this.#nextHelloError = code;
  }

  /** Ends the host's connections to phones too. Those that wait for the host go on waiting. */
  disconnectHost(hostId: string): void {
    for (const phone of this.#phonesOf(hostId).filter(({ announced }) => announced)) {
      phone.send({ type: 'disconnect', version, connectionId: phone.connectionId });
      this.#forget(phone);
    }
    // Comes last because `#forget` still sends the host a disconnect for each phone over this
    // socket.
    this.dropHost(hostId);
  }

  /** The host looks for its signal server again; its connections to phones may live on. */
  dropHost(hostId: string): void {
    // Only closes the socket. The seat is removed when the socket's `closed` handler runs, or is
    // replaced before that by a new one.
    this.#hosts.get(hostId)?.socket.close();
  }

  #acceptPhone(socket: SignalSocket, url: string): SocketHandlers {
    let phone: PhoneConnection | null = null;
    let periodEnds = 0;
    let messages = 0;
    const handle = async (text: string) => {
      // The period starts with the first message, as `periodEnds` is 0, and is fixed, not sliding.
      // Messages are counted before they are decoded, so malformed ones count too: the 501st
      // within ten seconds is refused, and the first one after that period counts as 1 again.
      if (Date.now() >= periodEnds) {
        periodEnds = Date.now() + PERIOD_MS;
        messages = 0;
      }
      messages += 1;
      if (messages > MESSAGES_PER_PERIOD) return refuse(socket, 'rate_limited');
      const message = decodePhoneMessage(text);
      if (!message) return refuse(socket, 'invalid_message');
      // A later hello replaces the phone, and a refused one leaves null, after which other
      // messages need a new hello.
      if (message.type === 'hello') phone = await this.#greet(socket, url, message);
      else if (phone) this.#relayToHost(phone, message);
      else refuse(socket, 'authentication_required');
    };
    // What follows the hello waits until its ticket is checked.
    const inTurn = createStepQueue();
    return {
      message: (text) => {
        void inTurn(() => handle(text));
      },
      closed: () => {
        // Queued like the messages, so that a close during the ticket check runs after the
        // greeting has set `phone`.
        void inTurn(() => {
          // A newer socket may have resumed this connection already; clearing the field then would
          // cut that one off.
          if (phone?.socket === socket) phone.socket = null;
        });
      },
    };
  }

  async #greet(socket: SignalSocket, url: string, hello: Hello): Promise<PhoneConnection | null> {
    const error = this.#nextHelloError;
    // Taken before the first await, so that one hello uses it up and a second one that arrives
    // meanwhile does not see it.
    this.#nextHelloError = null;
    const phone = error ? null : await this.#phoneFor(hello.token);
    if (!phone) {
      refuse(socket, error ?? 'authentication_required');
      return null;
    }
    phone.socket = socket;
    phone.url = url;
    const seat = this.#hosts.get(phone.ticket.session.hostId);
    // A host that sits at another address counts as absent here, since the phone must meet it at
    // the same url.
    if (seat?.url === url) {
      seat.introduce(phone);
      if (this.saysReadyTwice) phone.sendReady();
    } else phone.sendHostWaiting();
    return phone;
  }

  /** The connection that a resume token or a ticket stands for; null when it stands for none. */
  async #phoneFor(token: string): Promise<PhoneConnection | null> {
    for (const phone of this.#phones) {
      if (phone.resumeToken === token) return phone;
    }
    const ticket = await this.sessions.readTicket(token);
    if (!ticket) return null;
    // There is no await from here to the end, so two hellos with one ticket cannot both add a
    // connection: the second finds what the first added.
    for (const phone of this.#phones) {
      if (phone.ticket.session !== ticket.session) continue;
      // The same key is the same phone, which may still have its peer connection.
      if (phone.ticket.clientPublicKey === ticket.clientPublicKey) return phone;
      // Another key in the same session replaces the old connection, and the host is told that it
      // ended.
      this.#forget(phone);
    }
    const phone = new PhoneConnection(ticket);
    this.#phones.add(phone);
    return phone;
  }

  #relayToHost(phone: PhoneConnection, message: Exclude<SignalClientMessage, Hello>): void {
    if (message.type === 'turn-refresh') phone.renewIceServers();
    else if (message.connectionId === phone.connectionId) {
      // Without a seat the message is dropped, not kept for later.
      this.#hosts.get(phone.ticket.session.hostId)?.send(message);
    } else if (phone.socket) refuse(phone.socket, 'permission_denied');
  }

  #acceptHost(socket: SignalSocket, url: string): SocketHandlers {
    let seat: HostSeat | null = null;
    // New for each socket, so a signature made for one socket does not fit another.
    const nonce = randomToken();
    socket.send({ type: 'challenge', version, nonce });
    return {
      message: (text) => {
        const message: HostToSignalMessage = JSON.parse(text);
        if (message.type === 'hello') seat = this.#seatHost(socket, url, nonce, message);
        else if (seat) this.#relayToPhone(seat, message);
      },
      closed: () => {
        // When a host comes back before its old socket has closed, the new seat is already in the
        // map. The late close of the old socket must then neither remove it nor mark the host
        // offline.
        if (!seat || this.#hosts.get(seat.host.hostId) !== seat) return;
        this.#hosts.delete(seat.host.hostId);
        seat.host.online = false;
        for (const phone of this.#phonesOf(seat.host.hostId)) phone.sendHostWaiting();
      },
    };
  }

  #seatHost(
    socket: SignalSocket,
    url: string,
    nonce: string,
    { hostId, signature }: Extract<HostToSignalMessage, { type: 'hello' }>,
  ): HostSeat | null {
    const host = this.registry.get(hostId);
    const belongsHere = host && !host.switchedOff && host.signalUrl === url;
    if (!belongsHere || !isSignedBy(host, nonce, signature)) {
      socket.close();
      return null;
    }
    // One seat for each host: the former socket is closed before the new seat takes its place.
    this.dropHost(hostId);
    const seat = new HostSeat(host, socket, url);
    this.#hosts.set(hostId, seat);
    host.online = true;
    seat.send({ type: 'welcome', version });
    for (const phone of this.#phonesOf(hostId)) {
      // Phones without a socket, or at another url, are left out; `#greet` introduces them when
      // they say hello here.
      if (phone.socket && phone.url === url) seat.introduce(phone);
    }
    return seat;
  }

  #relayToPhone(seat: HostSeat, message: Exclude<HostToSignalMessage, { type: 'hello' }>): void {
    // Only this host's own phones are searched, so an id that belongs to another host finds
    // nothing.
    const phone = this.#phonesOf(seat.host.hostId).find(
      ({ connectionId }) => connectionId === message.connectionId,
    );
    if (!phone) return;
    seat.relay(phone, message);
    // Not through `#forget`, which would send the disconnect back to the host that it came from.
    if (message.type === 'disconnect') this.#phones.delete(phone);
  }

  #phonesOf(hostId: string): PhoneConnection[] {
    return [...this.#phones].filter((phone) => phone.ticket.session.hostId === hostId);
  }

  #forget(phone: PhoneConnection): void {
    this.#phones.delete(phone);
    const { connectionId, announced } = phone;
    const seat = this.#hosts.get(phone.ticket.session.hostId);
    // A host knows only the connections announced to it, so it hears nothing of the end of others.
    if (announced) seat?.send({ type: 'disconnect', version, connectionId });
  }
}

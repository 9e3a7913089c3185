import { createSocket, type Socket } from 'node:dgram';
import { once } from 'node:events';
import type { NetworkReading, NetworkSource } from '#/team-client/links/network-monitor';
import type {
  PeerConnection,
  PeerConnectionConfiguration,
  PeerPlatform,
  PeerSocket,
} from '#/team-client/peer/device/peer-platform';
import { nodePeerPlatform } from '../node-peer-platform';

const LOOPBACK = '127.0.0.1';
/** Places in the text of an ICE candidate. */
const ADDRESS = 4;
const PORT = 5;

/** One stay in one network. What was opened in it is dead for ever once the phone has left. */
class Stay {
  #state: 'up' | 'cut' | 'left' = 'up';
  #held: (() => void)[] = [];

  get isUp(): boolean {
    return this.#state === 'up';
  }

  /** As TCP does: what is sent while the network is away arrives once it is back. */
  pass(step: () => void): void {
    if (this.#state === 'up') step();
    else if (this.#state === 'cut') this.#held.push(step);
  }

  cut(): void {
    if (this.#state === 'up') this.#state = 'cut';
  }

  mend(): void {
    if (this.#state !== 'cut') return;
    this.#state = 'up';
    for (const step of this.#held.splice(0)) step();
  }

  leave(): void {
    this.#state = 'left';
    this.#held = [];
  }
}

/** A phone's way to everything else: real sockets and WebRTC, over a network that can go away. */
export class PhoneNetwork {
  readonly #sockets = new Set<PeerSocket>();
  readonly #connections = new Set<PeerConnection>();
  readonly #listeners = new Set<(reading: NetworkReading) => void>();
  #stay = new Stay();
  #isConnected = true;
  #type = 'wifi';

  readonly platform: PeerPlatform = {
    openSocket: (url) => this.#openSocket(url),
    createConnection: (configuration) => this.#createConnection(configuration),
    randomBytes: nodePeerPlatform.randomBytes,
  };

  readonly source: NetworkSource = {
    current: async () => this.#reading(),
    subscribe: (listener) => {
      this.#listeners.add(listener);
      return () => this.#listeners.delete(listener);
    },
  };

  /** Nothing gets through, and the phone does not know. */
  cut(): void {
    this.#stay.cut();
  }

  mend(): void {
    this.#stay.mend();
  }

  /** From Wi-Fi to the mobile network, or back. */
  change(): void {
    this.#stay.leave();
    this.#stay = new Stay();
    this.#type = this.#type === 'wifi' ? 'cellular' : 'wifi';
    this.#tell();
  }

  /** The phone loses its network and knows it. */
  lose(): void {
    this.#isConnected = false;
    this.#stay.cut();
    this.#tell();
  }

  regain(): void {
    this.#isConnected = true;
    this.#stay.mend();
    this.#tell();
  }

  /** What the phone believes to be open. */
  get open(): { sockets: number; connections: number } {
    return { sockets: this.#sockets.size, connections: this.#connections.size };
  }

  #reading(): NetworkReading {
    return { isConnected: this.#isConnected, isInternetReachable: null, type: this.#type };
  }

  #tell(): void {
    for (const listener of this.#listeners) listener(this.#reading());
  }

  #openSocket(url: string): PeerSocket {
    const stay = this.#stay;
    const inner = nodePeerPlatform.openSocket(url);
    const socket: PeerSocket = {
      get readyState() {
        return inner.readyState;
      },
      send: (text) => stay.pass(() => inner.send(text)),
      close: () => {
        this.#sockets.delete(socket);
        inner.close();
      },
      onopen: null,
      onmessage: null,
      onerror: null,
      onclose: null,
    };
    this.#sockets.add(socket);
    inner.onopen = (event) => stay.pass(() => socket.onopen?.(event));
    inner.onmessage = ({ data }) => stay.pass(() => socket.onmessage?.({ data }));
    inner.onerror = (event) => stay.pass(() => socket.onerror?.(event));
    inner.onclose = (event) =>
      stay.pass(() => {
        this.#sockets.delete(socket);
        socket.onclose?.(event);
      });
    return socket;
  }

  #createConnection(configuration: PeerConnectionConfiguration): PeerConnection {
    const connection = nodePeerPlatform.createConnection(configuration);
    const routes = new Set<Route>();
    const addIceCandidate = connection.addIceCandidate.bind(connection);
    const close = connection.close.bind(connection);
    this.#connections.add(connection);

    // The phone keeps its addresses to itself: the host answers where the calls come from.
    Object.defineProperty(connection, 'onicecandidate', { get: () => null, set: () => {} });
    connection.addIceCandidate = async (candidate) => {
      const parts = candidate.candidate.split(' ');
      if (parts[ADDRESS] !== LOOPBACK || !this.#connections.has(connection)) return;
      const route = new Route(this.#stay, Number(parts[PORT]));
      routes.add(route);
      parts[PORT] = String(await route.port);
      if (this.#connections.has(connection)) {
        await addIceCandidate({ ...candidate, candidate: parts.join(' ') });
      }
    };
    // The library calls this too, when it finds the connection lost.
    connection.close = () => {
      if (!this.#connections.delete(connection)) return;
      close();
      for (const route of routes) route.close();
    };
    return connection;
  }
}

/** Carries packets between a phone and one address of a host, as long as the network lets them. */
class Route {
  readonly port: Promise<number>;
  readonly #inner = createSocket('udp4');
  /** By the phone's port: the host tells its callers apart by where they come from. */
  readonly #outer = new Map<number, Socket>();

  constructor(
    private readonly stay: Stay,
    hostPort: number,
  ) {
    this.#inner.on('message', (packet, { port }) => {
      if (stay.isUp) this.#outerFor(port).send(packet, hostPort, LOOPBACK);
    });
    this.#inner.bind(0, LOOPBACK);
    this.port = once(this.#inner, 'listening').then(() => this.#inner.address().port);
  }

  close(): void {
    for (const socket of [this.#inner, ...this.#outer.values()]) socket.close();
  }

  #outerFor(phonePort: number): Socket {
    const known = this.#outer.get(phonePort);
    if (known !== undefined) return known;
    const socket = createSocket('udp4');
    this.#outer.set(phonePort, socket);
    socket.on('message', (packet) => {
      if (this.stay.isUp) this.#inner.send(packet, phonePort, LOOPBACK);
    });
    return socket;
  }
}

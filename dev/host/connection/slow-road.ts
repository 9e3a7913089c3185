import { createSocket, type Socket } from 'node:dgram';

/** What is on its way at most; the rest is lost, as in the queue of a real network. */
const QUEUE_BYTES = 64 * 1024;

/** Such as "candidate:1 1 udp 2122260223 192.168.1.5 50000 typ host generation 0". */
const CANDIDATE = /^(candidate:\S+ \d+ udp \d+ )([\d.]+) (\d+)( typ host.*)$/i;

/**
 * Stands in front of one port of a host, and lets packets in no faster than a rate. What the host
 * sends back takes no time.
 */
export class SlowRoad {
  readonly #front = createSocket('udp4');
  /** A socket towards the host for each address that the phone sends from. */
  readonly #backs = new Map<string, Socket>();
  #freeAt = 0;
  #isClosed = false;

  private constructor(
    private readonly address: string,
    private readonly hostPort: number,
    private readonly bytesPerSecond: number,
  ) {}

  /** Gives the candidate that leads here instead; null for one that no slow road can serve. */
  static async before(
    candidate: string,
    bytesPerSecond: number,
  ): Promise<{ road: SlowRoad; candidate: string } | null> {
    const [, head, address, port, rest] = CANDIDATE.exec(candidate) ?? [];
    if (!address) return null;
    const road = new SlowRoad(address, Number(port), bytesPerSecond);
    return { road, candidate: `${head}${address} ${await road.#open()}${rest}` };
  }

  close(): void {
    this.#isClosed = true;
    this.#front.close();
    for (const back of this.#backs.values()) back.close();
  }

  #open(): Promise<number> {
    this.#front.on('message', (packet, { address, port }) => {
      const delay = this.#delayOf(packet.length);
      if (delay === null) return;
      const back = this.#backTo(address, port);
      setTimeout(() => {
        if (!this.#isClosed) back.send(packet, this.hostPort, this.address);
      }, delay);
    });
    return new Promise((resolve) => {
      this.#front.bind(0, this.address, () => resolve(this.#front.address().port));
    });
  }

  /** Null for a packet that finds the road full. */
  #delayOf(bytes: number): number | null {
    const now = Date.now();
    const start = Math.max(now, this.#freeAt);
    const waiting = ((start - now) / 1000) * this.bytesPerSecond;
    if (waiting > QUEUE_BYTES) return null;
    this.#freeAt = start + (bytes / this.bytesPerSecond) * 1000;
    return this.#freeAt - now;
  }

  #backTo(address: string, port: number): Socket {
    const key = `${address} ${port}`;
    const known = this.#backs.get(key);
    if (known) return known;
    const back = createSocket('udp4');
    back.on('message', (packet) => {
      if (!this.#isClosed) this.#front.send(packet, port, address);
    });
    this.#backs.set(key, back);
    return back;
  }
}

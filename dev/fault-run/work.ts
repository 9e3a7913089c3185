import { createHash, randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { LinkRequestOptions } from '#/team-client/links/link-types';
import { TransportError } from '#/team-client/links/transport-error';
import { CheckedSink } from './checked-sink';
import type { World } from './faults';
import { MarkedEvents } from './marked-events';
import type { Random } from './random';

type Write = { hostId: string; text: string; outcome: 'waiting' | 'answered' | 'failed' };
type Texts = { text: string }[];

/** Works with the hosts as a busy user does, and notes whatever that user could complain of. */
export class Work {
  readonly problems: string[] = [];
  readonly counts = { reads: 0, answered: 0, failed: 0, events: 0, files: 0 };
  readonly #writes: Write[] = [];
  readonly #waiting = new Set<string>();
  readonly #events = new Map<string, MarkedEvents>();
  /** How often each host's link was given up for a new one, which ends its requests. */
  readonly #links = new Map<string, number>();
  /** Which start the work goes on from; null in a pause. */
  #run: symbol | null = null;

  constructor(
    private readonly world: World,
    private readonly random: Random,
  ) {
    const { manager } = world.phone;
    for (const hostId of world.hostIds) {
      const events = new MarkedEvents((problem) => this.problems.push(problem));
      this.#events.set(hostId, events);
      manager.subscribeEvents(hostId, events.received, events.readAnew);
      manager.subscribeStatus(hostId, ({ phase }) => {
        if (phase === 'online') events.linked(true);
        if (phase !== 'idle') return;
        events.linked(false);
        this.#links.set(hostId, (this.#links.get(hostId) ?? 0) + 1);
      });
    }
  }

  /** Several things at a time, until it is paused. */
  start(): void {
    this.#run = Symbol();
    this.#repeat(100, (hostId) => this.#read(hostId));
    this.#repeat(150, (hostId) => this.#write(hostId));
    this.#repeat(40, async (hostId) => this.#tell(hostId));
    // One host takes one file at a time.
    for (const hostId of this.world.hostIds) {
      this.#repeat(100, () => this.#exchangeFile(hostId), true);
    }
  }

  pause(): void {
    this.#run = null;
  }

  /** Empty once everything that was begun has ended. */
  get waiting(): string[] {
    return [...this.#waiting];
  }

  /** The phone has heard the latest of every host, and every host knows that. */
  get isUpToDate(): boolean {
    return [...this.#events].every(([hostId, { isComplete }]) => {
      // A host may not have noticed yet that an older connection is gone.
      const phones = this.world.platform.hosts.get(hostId)?.phones ?? [];
      return isComplete && [...phones].some(({ events }) => events.isAcknowledged);
    });
  }

  tellAll(): void {
    for (const hostId of this.world.hostIds) this.#tell(hostId);
  }

  /** To be called when nothing is on its way. */
  checkWrites(): void {
    for (const { hostId, text, outcome } of this.#writes) {
      const chat = this.world.platform.hosts.get(hostId)?.state.chats[0];
      const waiting = chat?.queue.snapshot.deliveries.filter(({ status }) => status === 'queued');
      const copies = [...(chat?.conversation.messages ?? []), ...(waiting ?? [])].filter(
        (message) => message.text === text,
      ).length;
      if (copies > 1) this.problems.push(`"${text}" (${outcome}) was sent ${copies} times`);
      if (copies === 0 && outcome === 'answered') this.problems.push(`"${text}" was lost`);
    }
    this.#writes.length = 0;
  }

  async #repeat(
    pauseMs: number,
    step: (hostId: string) => Promise<void>,
    inTurn = false,
  ): Promise<void> {
    const run = this.#run;
    while (run === this.#run) {
      const done = step(this.random.pick(this.world.hostIds));
      if (inTurn) await done;
      await wait(this.random.integer(0, 2 * pauseMs));
    }
  }

  async #request<Body>(
    hostId: string,
    method: string,
    path: string,
    options?: LinkRequestOptions,
  ): Promise<Body> {
    const { manager } = this.world.phone;
    const name = `${method} ${path} ${randomUUID()}`;
    this.#waiting.add(name);
    try {
      return await manager.request(hostId, method, path, (body) => body as Body, options);
    } finally {
      this.#waiting.delete(name);
    }
  }

  /** Undefined when the link was given up meanwhile. Nothing else may keep a user from reading. */
  async #readBody<Body>(hostId: string, path: string): Promise<Body | undefined> {
    const links = this.#links.get(hostId);
    try {
      return await this.#request<Body>(hostId, 'GET', path);
    } catch (error) {
      if (links === this.#links.get(hostId)) this.problems.push(`GET ${path} failed: ${error}`);
      return undefined;
    }
  }

  #mainAgent(hostId: string) {
    return `/v1/agents/${this.world.platform.hosts.get(hostId)?.state.agents[0]?.id}`;
  }

  async #read(hostId: string): Promise<void> {
    this.counts.reads += 1;
    const path = this.random.pick(['/v1/agents', `${this.#mainAgent(hostId)}/queue`]);
    await this.#readBody(hostId, path);
  }

  async #write(hostId: string): Promise<void> {
    const write: Write = { hostId, text: `Message ${randomUUID()}`, outcome: 'waiting' };
    this.#writes.push(write);
    const { text } = write;
    const agent = this.#mainAgent(hostId);
    try {
      const options = { lane: 'interactive', body: { text } } as const;
      await this.#request(hostId, 'POST', `${agent}/messages`, options);
      write.outcome = 'answered';
      this.counts.answered += 1;
    } catch (error) {
      write.outcome = 'failed';
      this.counts.failed += 1;
      this.#expectLoss(text, error);
      return;
    }
    const queue = await this.#readBody<{ deliveries: Texts }>(hostId, `${agent}/queue`);
    if (queue === undefined || queue.deliveries.some((delivery) => delivery.text === text)) return;
    const page = await this.#readBody<{ messages: Texts }>(hostId, `${agent}/conversation-page`);
    if (page === undefined || page.messages.some((message) => message.text === text)) return;
    this.problems.push(`"${text}" was not there right after it was sent`);
  }

  #tell(hostId: string): void {
    const event = this.#events.get(hostId)?.next();
    this.counts.events += 1;
    this.world.platform.hosts.get(hostId)?.tell(event as never);
  }

  /** Up and down again, slowly enough for something to happen meanwhile. */
  async #exchangeFile(hostId: string): Promise<void> {
    const size = this.random.pick([0, 1000, 200_000, 600_000]);
    const content = Buffer.alloc(size, this.random.bytes(1000));
    const name = `${randomUUID()}.txt`;
    const upload = {
      name,
      mimeType: 'text/plain',
      size,
      read: async (offset: number, length: number) => {
        await wait(50);
        return content.subarray(offset, offset + length);
      },
    };
    const path = `/v1/attachments?name=${name}&mime=text/plain`;
    const download = new CheckedSink();
    try {
      const { id } = await this.#request<{ id: string }>(hostId, 'POST', path, { upload });
      await this.#request(hostId, 'GET', `/v1/attachments/${id}`, { download });
      this.counts.files += 1;
      if (download.digest !== createHash('sha256').update(content).digest('hex')) {
        this.problems.push(`file ${name} came back damaged`);
      }
    } catch (error) {
      this.#expectLoss(`file ${name}`, error);
    }
    if (download.isOpen) this.problems.push(`file ${name} was left open`);
  }

  /** A user may be told of a lost connection or answer, and of nothing else. */
  #expectLoss(name: string, error: unknown): void {
    const isLoss =
      error instanceof TransportError &&
      (error.code === 'disconnected' || error.code === 'timeout');
    if (!isLoss) this.problems.push(`${name} failed: ${error}`);
  }
}

import { setTimeout as wait } from 'node:timers/promises';
import { isPeerConnectionCode } from '../node-peer-connection';

const FACTOR = 10;
/** How often this process looks at the time, if the machine lets it. */
const TICK_MS = 10;
/** The longest that a timer of an ended request may still run. */
const LAST_TIMER_MS = 2000;

/** The line of a timer's stack trace that names who started it: the first is its text, the second this file. */
const STARTED_AT = 2;

type Handle = ReturnType<typeof setTimeout>;
type Timer = { handle: Handle; start: Error };

/**
 * Lets this process live faster than the network beneath it, so that nobody has to wait through the
 * pauses between attempts, and keeps account of the timers that run.
 *
 * Time passes only while the process gets to work: on a busy machine everything takes longer, and no
 * limit may run out because of that.
 */
export class FastTime {
  readonly #startedAt = Date.now();
  readonly #running = new Map<unknown, Timer>();
  #worked = 0;
  #lookedAt = performance.now();
  #slept = 0;
  #wokeAt = Number.NEGATIVE_INFINITY;

  constructor() {
    const { setTimeout: start, clearTimeout: stop } = globalThis;
    const running = this.#running;
    void this.#look();

    Date.now = () => Math.round(this.#startedAt + this.#now() * FACTOR) + this.#slept;
    globalThis.setTimeout = ((
      action: (...args: unknown[]) => void,
      delayMs = 0,
      ...args: unknown[]
    ) => {
      const dueAt = this.#now() + delayMs / FACTOR;
      const ring = () => {
        const timer = running.get(first);
        const leftMs = dueAt - this.#now();
        if (timer && leftMs >= 1) {
          timer.handle = start(ring, leftMs);
          return;
        }
        running.delete(first);
        action(...args);
      };
      const first = start(ring, delayMs / FACTOR);
      running.set(first, { handle: first, start: new Error(`A timer of ${delayMs} ms`) });
      return first;
    }) as typeof setTimeout;
    globalThis.clearTimeout = ((first: Handle) => {
      stop(running.get(first)?.handle ?? first);
      running.delete(first);
    }) as typeof clearTimeout;
  }

  async #look(): Promise<never> {
    for (;;) {
      await wait(TICK_MS, undefined, { ref: false });
      this.#worked = this.#now();
      this.#lookedAt = performance.now();
    }
  }

  /** In milliseconds of the network, not of the faster life here. */
  #now(): number {
    return this.#worked + Math.min(performance.now() - this.#lookedAt, TICK_MS);
  }

  /** Waits until it is so. False when that takes longer than the limit, in the network's time. */
  async until(isSo: () => boolean | undefined, limitMs: number): Promise<boolean> {
    const deadline = this.#now() + limitMs;
    while (!isSo()) {
      if (this.#now() > deadline) return false;
      await wait(TICK_MS);
    }
    return true;
  }

  /** As when the phone sleeps: time passes, but no timer runs. */
  sleep(ms: number): void {
    this.#slept += ms;
    this.#wokeAt = this.#now();
  }

  /** Whether it has woken up within so many milliseconds of the network's time. */
  hasSlept(withinMs: number): boolean {
    return this.#now() - this.#wokeAt < withinMs;
  }

  /** Where the timers were started that nobody has stopped, once all has ended. */
  async timersLeft(): Promise<string[]> {
    await this.until(() => this.#starts().length === 0, LAST_TIMER_MS);
    return this.#starts();
  }

  /** Without those of the WebRTC stack, which lets some run out after the end of a connection. */
  #starts(): string[] {
    return [...this.#running.values()]
      .map(({ start: { stack = '' } }) => stack)
      .filter((stack) => !isPeerConnectionCode(stack.split('\n')[STARTED_AT] ?? ''));
  }
}

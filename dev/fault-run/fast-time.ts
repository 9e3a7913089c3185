import { setTimeout as wait } from 'node:timers/promises';

const FACTOR = 10;
/** The longest that a timer of an ended request may still run. */
const LAST_TIMER_MS = 2000;

/**
 * Lets this process live faster than the network beneath it, so that nobody has to wait through the
 * pauses between attempts, and keeps account of the timers that run.
 */
export class FastTime {
  readonly #startedAt = Date.now();
  readonly #running = new Map<unknown, Error>();
  #slept = 0;

  constructor() {
    const { setTimeout: start, clearTimeout: stop } = globalThis;
    const { now } = Date;
    const running = this.#running;
    Date.now = () => Math.round(this.#startedAt + (now() - this.#startedAt) * FACTOR) + this.#slept;
    globalThis.setTimeout = ((
      action: (...args: unknown[]) => void,
      delayMs = 0,
      ...args: unknown[]
    ) => {
      const handle = start(() => {
        running.delete(handle);
        action(...args);
      }, delayMs / FACTOR);
      running.set(handle, new Error(`A timer of ${delayMs} ms`));
      return handle;
    }) as typeof setTimeout;
    globalThis.clearTimeout = ((handle: NodeJS.Timeout) => {
      running.delete(handle);
      stop(handle);
    }) as typeof clearTimeout;
  }

  /** As when the phone sleeps: time passes, but no timer runs. */
  sleep(ms: number): void {
    this.#slept += ms;
  }

  /** Where the timers were started that nobody has stopped, once all has ended. */
  async timersLeft(): Promise<string[]> {
    await wait(LAST_TIMER_MS);
    return [...this.#running.values()].flatMap(({ stack = '' }) => stack);
  }
}

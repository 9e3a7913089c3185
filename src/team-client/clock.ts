type TimerHandle = ReturnType<typeof setTimeout>;

/** Where the time of the connections to hosts comes from. All times are in milliseconds. */
export type Clock = {
  /** Never goes back. */
  now(): number;
  setTimeout(action: () => void, delayMs: number): TimerHandle;
  clearTimeout(handle: TimerHandle): void;
};

let latest = Number.NEGATIVE_INFINITY;
let setBackMs = 0;

/** The phone's own clock can be set back by hours, and what waits for a time would wait for so much longer. */
function steadyNow(): number {
  const time = Date.now() + setBackMs;
  if (time < latest) setBackMs += latest - time;
  else latest = time;
  return latest;
}

export const systemClock: Clock = {
  now: steadyNow,
  setTimeout: (action, delayMs) => setTimeout(action, delayMs),
  clearTimeout: (handle) => clearTimeout(handle),
};

/** A timer that runs at most once at a time and forgets itself before it acts. */
export class ClockTimer {
  readonly #clock: Clock;
  #handle: TimerHandle | null = null;

  constructor(clock: Clock = systemClock) {
    this.#clock = clock;
  }

  get isRunning(): boolean {
    return this.#handle !== null;
  }

  /** Takes the place of a running one. */
  start(delayMs: number, action: () => void): void {
    this.stop();
    this.#handle = this.#clock.setTimeout(() => {
      this.#handle = null;
      action();
    }, delayMs);
  }

  stop(): void {
    if (this.#handle === null) return;
    this.#clock.clearTimeout(this.#handle);
    this.#handle = null;
  }
}

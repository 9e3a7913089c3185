import { ClockTimer } from '#/team-client/clock';

/** Writes some time after the first of several changes, which then share one write. */
export class WriteBehind {
  readonly #timer = new ClockTimer();
  readonly #delayMs: number;
  readonly #write: () => void;

  constructor(delayMs: number, write: () => void) {
    this.#delayMs = delayMs;
    this.#write = write;
  }

  /** A write already planned is not put off. */
  plan(): void {
    if (!this.#timer.isRunning) this.#timer.start(this.#delayMs, this.#write);
  }

  cancel(): void {
    this.#timer.stop();
  }
}

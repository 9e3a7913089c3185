/** A timer that runs at most once at a time and forgets itself before it acts. */
export class PeerTimer {
  #handle: ReturnType<typeof setTimeout> | null = null;

  get isRunning(): boolean {
    return this.#handle !== null;
  }

  /** Takes the place of a running one. */
  start(delayMs: number, action: () => void): void {
    this.stop();
    this.#handle = setTimeout(() => {
      this.#handle = null;
      action();
    }, delayMs);
  }

  stop(): void {
    if (this.#handle === null) return;
    clearTimeout(this.#handle);
    this.#handle = null;
  }
}

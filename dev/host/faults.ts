/** What is to happen to one request; with a path, to the first one under that path. */
export type RequestFault = {
  path?: string;
  /** For flows: the phone hears of it only then. */
  after?: Promise<unknown>;
} & (
  | { kind: 'error'; status?: number; message?: string; delayMs?: number }
  /**
   * The request is carried out, but its answer is lost. Nor can phones look under the path `hides` for what has
   * happened: all that asks there fails until `clear()`.
   */
  | { kind: 'lost'; hides?: string }
  /** This is the answer, whatever it is. */
  | { kind: 'answer'; body: unknown }
  /** Its answer comes late, and may be out of date by then. */
  | { kind: 'late'; delayMs: number }
);

/** What a host is told to do wrong. */
export class Faults {
  readonly #waiting: RequestFault[] = [];
  #hidden: string | undefined;
  /** How fast files leave the host. */
  bytesPerSecond = Number.POSITIVE_INFINITY;
  /** How fast phones reach the host, from their next connection on. */
  incomingBytesPerSecond = Number.POSITIVE_INFINITY;
  /** Whether events are numbered as ever, but never sent. */
  losesEvents = false;
  /** Whether phones get notifications although the app is open on them. */
  notifiesOpenApps = false;
  /** Hears of each request whose answer gets lost, once it is carried out. */
  answerLost = (): void => {};

  add(fault: RequestFault): void {
    this.#waiting.push(fault);
  }

  /** Each request under that path fails from now on. */
  hide(path: string): void {
    this.#hidden = path;
  }

  /** No request is spoilt any more. */
  clear(): void {
    this.#waiting.length = 0;
    this.#hidden = undefined;
  }

  take(path: string): RequestFault | undefined {
    if (this.#hidden !== undefined && path.startsWith(this.#hidden)) return { kind: 'error' };
    const position = this.#waiting.findIndex((fault) => path.startsWith(fault.path ?? '/'));
    return position < 0 ? undefined : this.#waiting.splice(position, 1)[0];
  }
}

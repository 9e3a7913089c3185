import type { HostEvent } from '#/team-client/peer/remote-peer-types';

/** Numbered events of one host: none may come twice, and none be missing without a notice. */
export class MarkedEvents {
  #told = 0;
  #received = 0;
  /** What was told before the phone had to read everything anew. */
  #readThrough = 0;
  #isFirstRead = true;

  constructor(private readonly report: (problem: string) => void) {}

  next(): HostEvent {
    this.#told += 1;
    return { type: 'memories-changed', agentId: `mark-${this.#told}` };
  }

  readonly received = (event: HostEvent): void => {
    if (event.type !== 'memories-changed') return;
    const mark = Number(event.agentId.slice('mark-'.length));
    const expected = Math.max(this.#received, this.#readThrough) + 1;
    if (mark <= this.#received) this.report(`event ${mark} came after ${this.#received}`);
    if (mark > expected && !this.#isFirstRead) {
      this.report(`events ${expected} to ${mark - 1} are missing`);
    }
    this.#received = mark;
  };

  /** The phone was told that events may be missing. */
  readonly readAnew = (): void => {
    this.#readThrough = this.#told;
  };

  /** The phone has a new link: it reads everything once that is online. */
  linked(isOnline: boolean): void {
    if (isOnline && this.#isFirstRead) this.readAnew();
    this.#isFirstRead = !isOnline;
  }

  get isComplete(): boolean {
    return Math.max(this.#received, this.#readThrough) === this.#told;
  }
}

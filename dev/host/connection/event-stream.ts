import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2EventFrame,
} from '../../../src/contracts/team-protocol/frames/protocol-frames';

/** Numbers the events for one phone. They wait until the phone says how far it got. */
export class EventStream {
  #next: number;
  #waiting: unknown[] | null = [];

  constructor(
    private readonly send: (text: string) => void,
    /** Higher after a restart: the host no longer knows the events before it. */
    firstSequence: number,
  ) {
    this.#next = firstSequence;
  }

  push(payload: unknown): void {
    if (this.#waiting) this.#waiting.push(payload);
    else this.#sendEvent(payload);
  }

  /** True for the first acknowledgement, which opens the stream. */
  acknowledge(throughSequence: number): boolean {
    const waiting = this.#waiting;
    if (waiting === null) return false;
    this.#waiting = null;
    if (throughSequence + 1 !== this.#next) {
      this.#sendFrame({
        version: TEAM_PROTOCOL_V2,
        type: 'event-reset',
        nextSequence: this.#next,
      });
    }
    for (const payload of waiting) this.#sendEvent(payload);
    return true;
  }

  #sendEvent(payload: unknown): void {
    this.#sendFrame({ version: TEAM_PROTOCOL_V2, type: 'event', sequence: this.#next, payload });
    this.#next += 1;
  }

  #sendFrame(frame: TeamProtocolV2EventFrame): void {
    this.send(encodeTeamProtocolV2Frame(frame));
  }
}

import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2EventFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';

/** So many of the latest events can be sent again. */
const KEPT_EVENTS = 20;

/** Numbers the events for one phone. They wait until the phone says how far it got. */
export class EventStream {
  #next: number;
  #acknowledged = 0;
  #waiting: unknown[] | null = [];
  readonly #latest: TeamProtocolV2EventFrame[] = [];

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
    this.#acknowledged = throughSequence;
    const waiting = this.#waiting;
    if (waiting === null) return false;
    this.#waiting = null;
    if (throughSequence + 1 !== this.#next) this.reset();
    for (const payload of waiting) this.#sendEvent(payload);
    return true;
  }

  /** Whether the phone has taken all that it was told. */
  get isAcknowledged(): boolean {
    return this.#acknowledged === this.#next - 1;
  }

  /** The latest events once more, as when the phone's acknowledgements got lost. */
  repeat(): void {
    for (const frame of this.#latest) this.#sendFrame(frame);
  }

  /** Tells the phone that events before the next one may be missing. */
  reset(): void {
    if (this.#waiting !== null) return;
    this.#sendFrame({ version: TEAM_PROTOCOL_V2, type: 'event-reset', nextSequence: this.#next });
  }

  #sendEvent(payload: unknown): void {
    const frame = {
      version: TEAM_PROTOCOL_V2,
      type: 'event',
      sequence: this.#next,
      payload,
    } as const;
    this.#next += 1;
    this.#latest.push(frame);
    if (this.#latest.length > KEPT_EVENTS) this.#latest.shift();
    this.#sendFrame(frame);
  }

  #sendFrame(frame: TeamProtocolV2EventFrame): void {
    this.send(encodeTeamProtocolV2Frame(frame));
  }
}

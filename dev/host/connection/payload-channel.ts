import { setTimeout as wait } from 'node:timers/promises';
import {
  encodeTeamWebRtcPayload,
  TeamWebRtcPayloadDecoder,
} from '#/contracts/team-protocol/frames/fragments';
import {
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { createStepQueue } from '#/shared/lib/step-queue';

/** The WebRTC stack for Node never tells that a channel's buffer has drained. */
const LOOK_MS = 2;

export type Payload = string | ArrayBuffer | Uint8Array;

/** One data channel: whole payloads go in and come out, whatever the size of its messages. */
export class PayloadChannel {
  readonly #decoder = new TeamWebRtcPayloadDecoder();
  readonly #inTurn = createStepQueue();
  /** At most so many bytes wait: each look at the real buffer waits for another thread. */
  #waiting = 0;

  constructor(
    readonly channel: RTCDataChannel,
    onPayload: (payload: string | ArrayBuffer) => void,
  ) {
    channel.binaryType = 'arraybuffer';
    channel.onmessage = ({ data }) => {
      const payload = this.#decoder.push(data);
      if (payload !== undefined) onPayload(payload);
    };
  }

  /** In order, as soon as there is room. Resolves to false once the channel is closed. */
  send(payload: Payload): Promise<boolean> {
    return this.#inTurn(() => this.#write(payload));
  }

  async #write(payload: Payload): Promise<boolean> {
    for (const message of encodeTeamWebRtcPayload(payload)) {
      if (this.#waiting > TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER) await this.#drained();
      if (!this.#hand(message)) return false;
    }
    return true;
  }

  /** False once the channel has closed. */
  #hand(message: string | Uint8Array): boolean {
    try {
      this.channel.send(message as string);
    } catch {
      return false;
    }
    this.#waiting += typeof message === 'string' ? Buffer.byteLength(message) : message.length;
    return true;
  }

  async #drained(): Promise<void> {
    const { channel } = this;
    this.#waiting = channel.bufferedAmount;
    while (
      channel.readyState === 'open' &&
      this.#waiting > TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER
    ) {
      await wait(LOOK_MS);
      this.#waiting = channel.bufferedAmount;
    }
  }
}

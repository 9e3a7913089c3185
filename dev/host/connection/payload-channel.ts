/*
 * Cuts payloads into channel messages on the way out and joins messages into payloads on the way
 * in. Sends queue up behind each other, and each pauses while the channel's buffer is too full.
 */
import { createStepQueue } from '#/base/step-queue';
import {
  encodeTeamWebRtcPayload,
  TeamWebRtcPayloadDecoder,
} from '#/contracts/team-protocol/frames/fragments';
import {
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER,
} from '#/contracts/team-protocol/frames/protocol-frames';

export type Payload = string | ArrayBuffer | Uint8Array;

/** One data channel: whole payloads go in and come out, whatever the size of its messages. */
export class PayloadChannel {
  readonly #decoder = new TeamWebRtcPayloadDecoder();
  readonly #inTurn = createStepQueue();
  /**
   * One slot is enough: writes run in turn, so only one can be waiting.
   */
  #wake: () => void = () => {};

  constructor(
    private readonly channel: RTCDataChannel,
    onPayload: (payload: string | ArrayBuffer) => void,
  ) {
    channel.binaryType = 'arraybuffer';
    channel.bufferedAmountLowThreshold = TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER;
    channel.onbufferedamountlow = () => this.#wake();
    // Without this a write that waits for room would hang after a close; once woken it sees the
    // state and returns false.
    channel.onclose = () => this.#wake();
    channel.onmessage = ({ data }) => {
      const payload = this.#decoder.push(data);
      // Undefined means that more messages are needed to make the payload whole.
      if (payload !== undefined) onPayload(payload);
    };
  }

  /** In order, as soon as there is room. Resolves to false once the channel is closed. */
  send(payload: Payload): Promise<boolean> {
    return this.#inTurn(() => this.#write(payload));
  }

  async #write(payload: Payload): Promise<boolean> {
    const { channel } = this;
    for (const message of encodeTeamWebRtcPayload(payload)) {
      // Checked for each message, so a large payload can pause halfway.
      if (channel.bufferedAmount > TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER) {
        await this.#drained();
      }
      if (channel.readyState !== 'open') return false;
      channel.send(message as string);
    }
    return true;
  }

  #drained(): Promise<void> {
    return new Promise((resolve) => {
      // A closed channel sends no further event that would wake the writer.
      if (this.channel.readyState === 'open') this.#wake = resolve;
      else resolve();
    });
  }
}

import { setTimeout as wait } from 'node:timers/promises';
import {
  encodeTeamWebRtcPayload,
  TeamWebRtcPayloadDecoder,
} from '../../../src/contracts/team-protocol/frames/fragments';
import {
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER,
} from '../../../src/contracts/team-protocol/frames/protocol-frames';
import { createStepQueue } from '../../../src/shared/lib/step-queue';

/** The WebRTC stack for Node never tells that a channel's buffer has drained. */
const LOOK_MS = 2;

export type Payload = string | ArrayBuffer | Uint8Array;

/** One data channel: whole payloads go in and come out, whatever the size of its messages. */
export class PayloadChannel {
  readonly #decoder = new TeamWebRtcPayloadDecoder();
  readonly #inTurn = createStepQueue();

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
      if (!(await this.#hasRoom()) || !this.#hand(message)) return false;
    }
    return true;
  }

  /** False for a channel that has closed without telling yet. */
  #hand(message: Payload): boolean {
    try {
      this.channel.send(message as string);
      return true;
    } catch {
      return false;
    }
  }

  async #hasRoom(): Promise<boolean> {
    const { channel } = this;
    if (channel.bufferedAmount > TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER) {
      while (
        channel.readyState === 'open' &&
        channel.bufferedAmount > TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER
      ) {
        await wait(LOOK_MS);
      }
    }
    return channel.readyState === 'open';
  }
}

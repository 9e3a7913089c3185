import { setTimeout as wait } from 'node:timers/promises';
import { NodePeerConnection } from '../dev/node-peer-connection';

/** The most that fits one message everywhere; the app's own messages are as long. */
const MESSAGE_BYTES = 64 * 1024;
const HIGH_WATER = 4 * 1024 * 1024;
const LOW_WATER = 1024 * 1024;
const LOOK_MS = 2;

/** No order begins with it. */
const ANSWER = '=';

type Order = { send: number } | { take: number } | { answer: number; padding: string };

/** What a data channel does when nothing else is in the way: it carries texts and plain bytes. */
export class BareChannel {
  #left = 0;
  #onBytes = () => {};
  #onAnswer = () => {};

  constructor(private readonly channel: RTCDataChannel) {
    channel.binaryType = 'arraybuffer';
    channel.bufferedAmountLowThreshold = LOW_WATER;
    channel.onmessage = ({ data }) => {
      if (typeof data === 'string') this.#obey(data);
      else this.#count(data.byteLength);
    };
  }

  /** Sends a text of about the one length, and resolves once one of the other has come back. */
  async ask(length: number, answerLength: number): Promise<void> {
    const answer = this.#nextAnswer();
    this.#tell({ answer: answerLength, padding: 'x'.repeat(length) });
    await answer;
  }

  /** Resolves once the other end has sent so many bytes. */
  async download(size: number): Promise<void> {
    const received = this.#receive(size);
    this.#tell({ send: size });
    await received;
  }

  /** Resolves once the other end has so many bytes. */
  async upload(size: number): Promise<void> {
    const taken = this.#nextAnswer();
    this.#tell({ take: size });
    await this.#send(size);
    await taken;
  }

  #nextAnswer(): Promise<void> {
    return new Promise((resolve) => {
      this.#onAnswer = resolve;
    });
  }

  #tell(order: Order): void {
    this.channel.send(JSON.stringify(order));
  }

  #obey(text: string): void {
    if (text.startsWith(ANSWER)) {
      this.#onAnswer();
      return;
    }
    const order: Order = JSON.parse(text);
    if ('send' in order) void this.#send(order.send);
    else if ('answer' in order) this.channel.send(ANSWER.repeat(order.answer));
    else void this.#receive(order.take).then(() => this.channel.send(ANSWER));
  }

  #receive(size: number): Promise<void> {
    this.#left = size;
    return new Promise((resolve) => {
      this.#onBytes = resolve;
    });
  }

  #count(bytes: number): void {
    this.#left -= bytes;
    if (this.#left === 0) this.#onBytes();
  }

  #drained(): Promise<unknown> {
    return new Promise((resolve) => {
      this.channel.onbufferedamountlow = resolve;
    });
  }

  async #send(size: number): Promise<void> {
    const message = new Uint8Array(MESSAGE_BYTES);
    for (let sent = 0; sent < size; sent += MESSAGE_BYTES) {
      if (this.channel.bufferedAmount > HIGH_WATER) await this.#drained();
      this.channel.send(message.subarray(0, size - sent));
    }
  }
}

/** Complete with all ways to reach this end, so that one exchange is enough. */
async function describe(
  connection: RTCPeerConnection,
  description: RTCSessionDescriptionInit,
): Promise<string> {
  await connection.setLocalDescription(description);
  while (connection.iceGatheringState !== 'complete') await wait(LOOK_MS);
  return connection.localDescription?.sdp ?? '';
}

/** Opens a channel to the end that answers the offer. */
export async function openBareChannel(
  answerOffer: (sdp: string) => Promise<string>,
): Promise<BareChannel> {
  const connection = new NodePeerConnection();
  const channel = connection.createDataChannel('bare');
  const isOpen = new Promise((resolve) => channel.addEventListener('open', resolve));
  const sdp = await answerOffer(await describe(connection, await connection.createOffer()));
  await connection.setRemoteDescription({ type: 'answer', sdp });
  await isOpen;
  return new BareChannel(channel);
}

/** The other end: it does what it is told over the channel. */
export async function answerBareChannel(sdp: string): Promise<string> {
  const connection = new NodePeerConnection();
  connection.ondatachannel = ({ channel }) => new BareChannel(channel);
  await connection.setRemoteDescription({ type: 'offer', sdp });
  return describe(connection, await connection.createAnswer());
}

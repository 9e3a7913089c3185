import { utf8Size } from '#/contracts/values/json-size';
import { ClockTimer } from '../../clock';
import type { PeerDataChannel, PeerStatistics } from './peer-platform';

/** A data channel of the phone's own WebRTC stack. */
export type NativeChannelPort = {
  readonly label: string;
  readyState(): PeerDataChannel['readyState'];
  /** As the stack last reported it: how many bytes have left its buffer since the report before. */
  nativeBufferedAmount(): number;
  setNativeLowThreshold(bytes: number): void;
  send(data: string | Uint8Array<ArrayBuffer>): void;
  listen(listeners: {
    open(): void;
    message(data: unknown): void;
    error(): void;
    close(): void;
    bufferedAmountLow(): void;
  }): void;
};

/** A stack that reports nothing for so long is asked for its statistics. */
const SILENCE_MS = 1000;

/**
 * Counts the bytes that wait in the phone. The native stack tells of them only afterwards, so a
 * writer that asked it right after `send` would never wait, and an upload would seem done at once.
 */
export class BufferedDataChannel implements PeerDataChannel {
  readonly label: string;
  binaryType = 'arraybuffer';
  bufferedAmountLowThreshold = 0;
  onopen: PeerDataChannel['onopen'] = null;
  onmessage: PeerDataChannel['onmessage'] = null;
  onerror: PeerDataChannel['onerror'] = null;
  onclose: PeerDataChannel['onclose'] = null;

  readonly #port: NativeChannelPort;
  readonly #readStatistics: () => Promise<PeerStatistics>;
  readonly #lowListeners = new Set<() => void>();
  readonly #silence = new ClockTimer();
  #written = 0;
  #waiting = 0;

  constructor(port: NativeChannelPort, readStatistics: () => Promise<PeerStatistics>) {
    this.label = port.label;
    this.#port = port;
    this.#readStatistics = readStatistics;
    // Every report is wanted, not only the last one before the buffer runs dry.
    port.setNativeLowThreshold(Number.MAX_SAFE_INTEGER);
    port.listen({
      open: () => this.onopen?.({ type: 'open' }),
      message: (data) => this.onmessage?.({ data }),
      error: () => this.onerror?.({ type: 'error' }),
      close: () => {
        this.#silence.stop();
        this.onclose?.({ type: 'close' });
      },
      bufferedAmountLow: () => this.#setWaiting(this.#waiting - port.nativeBufferedAmount()),
    });
  }

  get readyState(): PeerDataChannel['readyState'] {
    return this.#port.readyState();
  }

  get bufferedAmount(): number {
    return this.#waiting;
  }

  send(data: string | Uint8Array<ArrayBuffer>): void {
    this.#port.send(data);
    const size = typeof data === 'string' ? utf8Size(data) : data.byteLength;
    this.#written += size;
    this.#waiting += size;
    if (!this.#silence.isRunning) this.#awaitReport();
  }

  addEventListener(_type: 'bufferedamountlow', listener: () => void): void {
    this.#lowListeners.add(listener);
  }

  removeEventListener(_type: 'bufferedamountlow', listener: () => void): void {
    this.#lowListeners.delete(listener);
  }

  #setWaiting(waiting: number): void {
    const wasLow = this.#waiting <= this.bufferedAmountLowThreshold;
    this.#waiting = Math.max(0, waiting);
    if (this.#waiting > 0) this.#awaitReport();
    else this.#silence.stop();
    if (wasLow || this.#waiting > this.bufferedAmountLowThreshold) return;
    for (const listener of [...this.#lowListeners]) listener();
  }

  #awaitReport(): void {
    // Statistics that were asked for earlier may arrive after the end.
    if (this.readyState === 'closed') return;
    this.#silence.start(SILENCE_MS, () => {
      // Unreadable statistics change nothing; the next silence asks again.
      this.#readStatistics().then(
        (statistics) => this.#takeStatistics(statistics),
        () => this.#setWaiting(this.#waiting),
      );
    });
  }

  /** A lost report must not hold back a writer for ever. */
  #takeStatistics(statistics: PeerStatistics): void {
    const own = [...statistics.values()].find(
      ({ type, label }) => type === 'data-channel' && label === this.label,
    );
    const sent = typeof own?.bytesSent === 'number' ? own.bytesSent : 0;
    this.#setWaiting(Math.min(this.#waiting, this.#written - sent));
  }
}

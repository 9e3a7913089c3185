import { createHash, randomUUID } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { pipeline } from 'node:stream/promises';
import { setTimeout as wait } from 'node:timers/promises';
import { encodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2 as version,
} from '#/contracts/team-protocol/frames/protocol-frames';
import type { StoredFile } from './incoming-files';
import type { Payload } from './payload-channel';

/** With its header and the id of its transfer, a chunk fits one channel message. */
const CHUNK_BYTES = 60 * 1024;

/** So much may be on its way: a phone that is busy has to keep what it has not looked at yet. */
const WINDOW_BYTES = 4 * 1024 * 1024;

type Transfer = {
  /** What the phone has taken so far; null until it accepts the file. */
  receivedThrough: number | null;
  isCancelled: boolean;
  /** Wakes the sender when either has changed. */
  wake(): void;
};

/** Sends files from disk, no faster than the phone takes them. */
export class OutgoingFiles {
  readonly #transfers = new Map<string, Transfer>();

  constructor(
    private readonly send: (payload: Payload) => Promise<boolean>,
    /** Bytes per second; infinite where nothing holds it back. */
    private readonly rate: () => number,
  ) {}

  /** The id under which the file will come. */
  offer(file: StoredFile): string {
    const transferId = randomUUID();
    void this.#transfer(transferId, file);
    return transferId;
  }

  acknowledged(transferId: string, receivedThrough: number): void {
    const transfer = this.#transfers.get(transferId);
    if (!transfer) return;
    transfer.receivedThrough = receivedThrough;
    transfer.wake();
  }

  cancelled(transferId: string): void {
    const transfer = this.#transfers.get(transferId);
    if (!transfer) return;
    transfer.isCancelled = true;
    transfer.wake();
  }

  cancelAll(): void {
    for (const transferId of this.#transfers.keys()) this.cancelled(transferId);
  }

  async #transfer(transferId: string, file: StoredFile): Promise<void> {
    const { path, name, mimeType, size } = file;
    const sha256 = file.sha256 ?? (await digestOf(path));
    const transfer: Transfer = { receivedThrough: null, isCancelled: false, wake: () => {} };
    this.#transfers.set(transferId, transfer);
    const open = { version, type: 'file-open', transferId, name, size, mimeType, sha256 } as const;
    // Unchecked: hosts also have files that are too large for the protocol, and phones refuse them.
    await this.send(JSON.stringify(open));
    // A host that is closed cancels its transfers, and takes the files with it.
    const content = (await hasRoom(transfer, 0))
      ? createReadStream(path, { highWaterMark: CHUNK_BYTES })
      : [];

    let offset = 0;
    for await (const bytes of content) {
      if (!(await hasRoom(transfer, offset))) break;
      const chunk = encodeTeamProtocolV2FileChunk({ transferId, offset, bytes });
      if (!(await this.send(chunk))) break;
      offset += bytes.length;
      if (this.rate() < Number.POSITIVE_INFINITY) await wait((bytes.length / this.rate()) * 1000);
    }
    this.#transfers.delete(transferId);
    if (offset === size) {
      await this.send(encodeTeamProtocolV2Frame({ version, type: 'file-complete', transferId }));
    }
  }
}

/** Waits until the phone can take more. False once the transfer is cancelled. */
async function hasRoom(transfer: Transfer, offset: number): Promise<boolean> {
  const isFull = () =>
    transfer.receivedThrough === null || offset - transfer.receivedThrough >= WINDOW_BYTES;
  while (!transfer.isCancelled && isFull()) {
    await new Promise<void>((resolve) => {
      transfer.wake = resolve;
    });
  }
  return !transfer.isCancelled;
}

async function digestOf(path: string): Promise<string> {
  const hash = createHash('sha256');
  await pipeline(createReadStream(path), hash);
  return hash.digest('hex');
}

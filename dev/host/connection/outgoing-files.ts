import { createHash, randomUUID } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { pipeline } from 'node:stream/promises';
import { setTimeout as wait } from 'node:timers/promises';
import { encodeTeamProtocolV2FileChunk } from '../../../src/contracts/team-protocol/frames/file-chunks';
import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2 as version,
} from '../../../src/contracts/team-protocol/frames/protocol-frames';
import { deferred } from '../deferred';
import type { StoredFile } from './incoming-files';
import type { Payload } from './payload-channel';

/** With its header and the id of its transfer, a chunk fits one channel message. */
const CHUNK_BYTES = 60 * 1024;

type Transfer = { accept(): void; isCancelled: boolean };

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

  acknowledged(transferId: string): void {
    this.#transfers.get(transferId)?.accept();
  }

  cancelled(transferId: string): void {
    const transfer = this.#transfers.get(transferId);
    if (!transfer) return;
    transfer.isCancelled = true;
    transfer.accept();
  }

  async #transfer(transferId: string, { path, name, mimeType, size }: StoredFile): Promise<void> {
    const hash = createHash('sha256');
    await pipeline(createReadStream(path), hash);
    const sha256 = hash.digest('hex');
    const accepted = deferred();
    const transfer = { accept: accepted.resolve, isCancelled: false };
    this.#transfers.set(transferId, transfer);
    const open = { version, type: 'file-open', transferId, name, size, mimeType, sha256 } as const;
    await this.send(encodeTeamProtocolV2Frame(open));
    await accepted.promise;

    let offset = 0;
    for await (const bytes of createReadStream(path, { highWaterMark: CHUNK_BYTES })) {
      if (transfer.isCancelled) break;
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

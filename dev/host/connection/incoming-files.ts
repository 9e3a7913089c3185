/*
 * Takes uploads as numbered transfers: opening one creates its file on disk, chunks are appended
 * in order and acknowledged, and completion checks size and hash. A request that names the upload
 * waits for it in `take`, which may be called before the last chunk is in. All methods share one
 * map of transfers, and a transfer leaves it when it is taken, dropped or refused.
 */
import { createHash, type Hash } from 'node:crypto';
import { closeSync, openSync, rmSync, writeSync } from 'node:fs';
import { join } from 'node:path';
import { decodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import {
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2FileControlFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { type Deferred, deferred } from '../deferred';
import { Refusal } from '../refusal';

export type StoredFile = {
  path: string;
  name: string;
  mimeType: string;
  size: number;
  /** Known for what a phone has uploaded: reading a large file for it takes long. */
  sha256?: string;
};

type Opened = Extract<TeamProtocolV2FileControlFrame, { type: 'file-open' }>;

type Incoming = {
  opened: Opened;
  path: string;
  /** Null once everything is written. */
  descriptor: number | null;
  hash: Hash;
  /**
   * Both the count of bytes written and the offset that the next chunk must carry.
   */
  received: number;
  /**
   * Settled by `complete` or `drop`; `take` waits on it.
   */
  stored: Deferred<StoredFile>;
};

/** Writes what a phone uploads to disk, piece by piece: nothing of it stays in memory. */
export class IncomingFiles {
  readonly #files = new Map<string, Incoming>();

  constructor(
    private readonly folder: string,
    private readonly send: (frame: TeamProtocolV2FileControlFrame) => void,
  ) {}

  open(opened: Opened): void {
    // Some file systems do not allow a colon in a file name.
    const path = join(this.folder, opened.transferId.replaceAll(':', '_'));
    this.#files.set(opened.transferId, {
      opened,
      path,
      descriptor: openSync(path, 'w'),
      hash: createHash('sha256'),
      received: 0,
      stored: deferred(),
    });
    this.#acknowledge(opened.transferId, 0);
  }

  /** Written before the next message is looked at, so that a slow disk slows the phone down. */
  write(chunk: ArrayBuffer): void {
    const { transferId, offset, bytes } = decodeTeamProtocolV2FileChunk(chunk);
    const file = this.#files.get(transferId);
    // Chunks that were already on their way when the transfer was dropped still arrive; they get
    // no answer.
    if (!file?.descriptor) return;
    // After one chunk of 61440 bytes the next must start at 61440. A gap or a repeat ends the
    // whole transfer.
    if (offset !== file.received) {
      this.#refuse(transferId, 'The file came in disorder.');
      return;
    }
    writeSync(file.descriptor, bytes);
    file.hash.update(bytes);
    file.received += bytes.length;
    this.#acknowledge(transferId, file.received);
  }

  complete(transferId: string): void {
    const file = this.#files.get(transferId);
    if (!file?.descriptor) return;
    const { name, mimeType, size, sha256 } = file.opened;
    // A hash can be digested only once. That holds here, because either outcome leaves nothing to
    // complete again.
    if (file.received !== size || file.hash.digest('hex') !== sha256) {
      this.#refuse(transferId, 'The file arrived damaged.');
      return;
    }
    closeSync(file.descriptor);
    file.descriptor = null;
    // The hash goes along so that sending this file on does not mean reading it again.
    file.stored.resolve({ path: file.path, name, mimeType, size, sha256 });
  }

  /** The file that a request names; it may still be on its way. */
  async take(transferId: string): Promise<StoredFile> {
    const file = this.#files.get(transferId);
    if (!file) throw new Refusal(400, 'The uploaded file is not there.');
    const stored = await file.stored.promise;
    // Deleted only after the wait, so that `drop` can still find and reject a transfer someone
    // waits for. From here on the file on disk is the caller's: `dropAll` no longer removes it.
    this.#files.delete(transferId);
    return stored;
  }

  drop(transferId: string): void {
    const file = this.#files.get(transferId);
    if (!file) return;
    this.#files.delete(transferId);
    file.stored.reject(new Refusal(400, 'The upload was cancelled.'));
    // A completed file was closed already, but it is still deleted from disk if nobody has taken
    // it.
    if (file.descriptor !== null) closeSync(file.descriptor);
    rmSync(file.path, { force: true });
  }

  dropAll(): void {
    for (const transferId of [...this.#files.keys()]) this.drop(transferId);
  }

  #refuse(transferId: string, reason: string): void {
    this.drop(transferId);
    this.send({ version: TEAM_PROTOCOL_V2, type: 'file-cancel', transferId, reason });
  }

  #acknowledge(transferId: string, receivedThrough: number): void {
    this.send({ version: TEAM_PROTOCOL_V2, type: 'file-ack', transferId, receivedThrough });
  }
}

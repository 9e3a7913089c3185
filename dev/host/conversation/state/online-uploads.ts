import { randomBytes, randomUUID } from 'node:crypto';
import { truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { ONLINE_UPLOADS_MAX_FILE_BYTES } from '#/contracts/team-protocol/features/conversation/online-uploads-v1';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';

export type FinishedUpload = {
  fileId: string;
  name: string;
  mimeType: string;
  sizeBytes: number;
  ciphertextBytes: number;
};

const CHUNK_BYTES = 1024 * 1024;
const PART_BYTES = 8 * 1024 * 1024;
const TICKET_MS = 60 * 60 * 1000;
const SPACE_BYTES = 5 * 1024 ** 3;

/** A file grows by its header, and by a seal for each chunk. */
const encryptedBytes = (size: number) =>
  17 + size + 16 * Math.max(1, Math.ceil(size / CHUNK_BYTES));

/** Large files that phones leave, encrypted, in a store on the web. */
export class OnlineUploads {
  /** How large each of them will be, by the file's id. */
  readonly #expected = new Map<string, number>();

  constructor(private readonly host: HostState) {}

  begin(sizeBytes: number) {
    if (sizeBytes > ONLINE_UPLOADS_MAX_FILE_BYTES) throw new Refusal(413, 'The file is too large.');
    const fileId = randomBytes(16).toString('hex');
    const ciphertextBytes = encryptedBytes(sizeBytes);
    this.#expected.set(fileId, ciphertextBytes);
    const parts = Array.from({ length: Math.ceil(ciphertextBytes / PART_BYTES) }, (_, index) => ({
      partNumber: index + 1,
      url: `https://uploads.example/${fileId}/${index + 1}`,
    }));
    return {
      fileId,
      key: fileId,
      expiresAt: Date.now() + TICKET_MS,
      dataKey: randomBytes(32).toString('base64url'),
      chunkSizeBytes: CHUNK_BYTES,
      ciphertextBytes,
      usage: { usedBytes: 0, limitBytes: SPACE_BYTES },
      upload: { kind: 'multipart', uploadId: randomUUID(), partSizeBytes: PART_BYTES, parts },
    };
  }

  /** There is no store here: an empty file of the same size stands for what it would hold. */
  finalize({ fileId, name, mimeType, sizeBytes, ciphertextBytes }: FinishedUpload) {
    if (this.#expect(fileId) !== ciphertextBytes) {
      throw new Refusal(409, 'The file arrived damaged.');
    }
    this.#expected.delete(fileId);
    const path = join(this.host.folder, fileId);
    writeFileSync(path, '');
    truncateSync(path, sizeBytes);
    const attachment = this.host.attachments.add({ path, name, mimeType, size: sizeBytes });
    return { id: attachment.id, name, size: sizeBytes } satisfies Partial<AttachmentSummary>;
  }

  abort(fileId: string): void {
    this.#expect(fileId);
    this.#expected.delete(fileId);
  }

  #expect(fileId: string): number {
    return existing(this.#expected.get(fileId), 'The upload is over.');
  }
}

/*
 * Checks what the server answers about an online upload and cuts the encrypted file into the byte
 * ranges to send. The small readers throw a plain Error at the first wrong value;
 * decodeOnlineUploadBegin turns that into a 'bad_ticket' error, while decodeOnlineAttachment lets
 * it through. The uploader compares encryptedSize with the ticket's ciphertextBytes before it
 * hands that size to planUploadParts.
 */
import { type DynamicRecord, isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { UploadPart } from '#/native/dovik-upload';

export class OnlineUploadError extends Error {
  override readonly name = 'OnlineUploadError';
  readonly code: 'too_large' | 'bad_ticket' | 'size_mismatch';

  constructor(code: OnlineUploadError['code'], message: string) {
    super(message);
    this.code = code;
  }
}

/** A server's permission to send one file through the store on the web. */
export type OnlineUploadTicket = {
  fileId: string;
  /** Encrypts the file. Never stored or shown. */
  dataKey: string;
  /**
   * A zero gets through the decoder, but encryptedSize then gives Infinity or NaN, which equals no
   * ciphertextBytes, so the upload ends as 'size_mismatch'.
   */
  chunkSizeBytes: number;
  ciphertextBytes: number;
  upload: OnlineUploadTarget;
};

type OnlineUploadTarget =
  | { kind: 'single'; url: string; headers: Record<string, string> }
  | { kind: 'multipart'; partSizeBytes: number; parts: { partNumber: number; url: string }[] };

function record(value: unknown): DynamicRecord {
  if (!isDynamicRecord(value)) throw new Error('not an object');
  return value;
}

const isCount = (value: unknown): value is number =>
  Number.isSafeInteger(value) && Number(value) >= 0;

function count(value: unknown): number {
  if (!isCount(value)) throw new Error('not a count');
  return value;
}

/**
 * The default pattern matches every string, the empty one too.
 */
function text(value: unknown, pattern = /^/): string {
  if (!isString(value) || !pattern.test(value)) throw new Error('not a valid string');
  return value;
}

const address = (value: unknown) => text(value, /^https:\/\//);

function uploadTarget(value: unknown): OnlineUploadTarget {
  const upload = record(value);
  if (upload.kind === 'single') {
    const headers = Object.entries(record(upload.headers));
    return {
      kind: 'single',
      url: address(upload.url),
      headers: Object.fromEntries(headers.map(([name, header]) => [name, text(header)])),
    };
  }
  if (upload.kind !== 'multipart') throw new Error('unknown upload kind');
  // Must be a string, but isn't kept: the parts carry their own links.
  text(upload.uploadId);
  // A missing list becomes an empty one here; planUploadParts refuses it later, since it needs at
  // least one part.
  const parts = Array.isArray(upload.parts) ? upload.parts.map(record) : [];
  return {
    kind: 'multipart',
    partSizeBytes: count(upload.partSizeBytes),
    parts: parts.map(({ partNumber, url }) => ({
      partNumber: count(partNumber),
      url: address(url),
    })),
  };
}

export function decodeOnlineUploadBegin(value: unknown): OnlineUploadTicket {
  try {
    const ticket = record(value);
    const usage = record(ticket.usage);
    // Servers promise these too; nothing here needs them.
    text(ticket.key);
    [ticket.expiresAt, usage.usedBytes, usage.limitBytes].forEach(count);
    return {
      fileId: text(ticket.fileId, /^[0-9a-f]{32}$/),
      dataKey: text(ticket.dataKey, /^[A-Za-z0-9_-]{43}$/),
      chunkSizeBytes: count(ticket.chunkSizeBytes),
      ciphertextBytes: count(ticket.ciphertextBytes),
      upload: uploadTarget(ticket.upload),
    };
  } catch (error) {
    throw new OnlineUploadError(
      'bad_ticket',
      `The server sent an invalid upload ticket (${String(error)}).`,
    );
  }
}

export function decodeOnlineAttachment(value: unknown): { id: string; name: string; size: number } {
  const { id, name, size } = record(value);
  return { id: text(id), name: text(name), size: count(size) };
}

/** The encryption adds a head to the file and a seal to each chunk. An empty file has one chunk. */
export function encryptedSize(plainBytes: number, chunkSizeBytes: number): number {
  // With chunks of 40 bytes, 100 bytes take 3 chunks: 17 + 100 + 48 = 165. An empty file gives 17
  // + 0 + 16 = 33.
  return 17 + plainBytes + 16 * Math.max(1, Math.ceil(plainBytes / chunkSizeBytes));
}

const isSize = (value: number) => Number.isSafeInteger(value) && value >= 1;

/**
 * The ranges lie end to end from offset 0 and add up to encryptedBytes.
 */
export function planUploadParts(upload: OnlineUploadTarget, encryptedBytes: number): UploadPart[] {
  if (!isSize(encryptedBytes)) {
    throw new OnlineUploadError('bad_ticket', 'The upload size is not valid.');
  }
  if (upload.kind === 'single') {
    const { url, headers } = upload;
    return [{ partNumber: 1, url, offset: 0, length: encryptedBytes, headers }];
  }
  const { partSizeBytes } = upload;
  // The decoder lets a part size of 0 through, and dividing by it would ask for endlessly many
  // parts.
  if (!isSize(partSizeBytes)) {
    throw new OnlineUploadError('bad_ticket', 'The upload ticket has an invalid part size.');
  }
  const needed = Math.ceil(encryptedBytes / partSizeBytes);
  // Sorts a copy, so the ticket keeps its own order.
  const parts = [...upload.parts].sort((one, other) => one.partNumber - other.partNumber);
  const used = parts.slice(0, needed);
  // The numbers must run 1, 2, 3 without a gap or a repeat: 1, 1, 2 fails at the second place.
  // Links beyond the needed ones are dropped unchecked.
  if (used.length < needed || used.some(({ partNumber }, index) => partNumber !== index + 1)) {
    throw new OnlineUploadError(
      'bad_ticket',
      'The upload ticket does not have the links that the file needs.',
    );
  }
  return used.map(({ partNumber, url }, index) => {
    const offset = index * partSizeBytes;
    // Only the last part can be shorter: 25 bytes in parts of 10 give lengths 10, 10 and 5.
    return { partNumber, url, offset, length: Math.min(partSizeBytes, encryptedBytes - offset) };
  });
}

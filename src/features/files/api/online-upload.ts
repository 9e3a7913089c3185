import {
  ONLINE_UPLOADS_MAX_FILE_BYTES,
  ONLINE_UPLOADS_ROUTES,
} from '#/contracts/team-protocol/features/conversation/online-uploads-v1';
import { type Decoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import { type DovikUpload, dovikUpload, type UploadProgressEvent } from '#/native/dovik-upload';
import { fileAddress, folderAddress, phoneAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import type { LocalAttachment } from '../model/local-attachment';
import {
  decodeOnlineAttachment,
  decodeOnlineUploadBegin,
  encryptedSize,
  OnlineUploadError,
  type OnlineUploadTicket,
  planUploadParts,
} from './online-upload-ticket';

// A large file doesn't go over the connection to the server. It is encrypted and put into a store on the
// web, from where the server fetches it.

/** In the app's cache; also swept when the app starts. */
export const ONLINE_UPLOAD_FOLDER = 'online-upload';
export const UPLOAD_CANCELLED_CODE = 'ERR_UPLOAD_CANCELLED';

const PARTS_AT_ONCE = 3;
const CANCEL_CHECK_MS = 250;
/** Of the whole upload; the rest is sending. */
const ENCRYPTION_SHARE = 0.15;

/** Sends a POST to the file's server. */
export type PostToServer = <Value>(
  route: string,
  decode: Decoder<Value>,
  body: unknown,
) => Promise<Value>;

export type UploadOptions = {
  /** Gets the share that is done, 0 to 1, and never a smaller one than before. */
  onProgress?(fraction: number): void;
  signal?: AbortSignal;
};

type OnlineUploadDeps = { request: PostToServer; module: DovikUpload };

export function onlineUploadDeps(request: PostToServer): OnlineUploadDeps {
  if (dovikUpload === null) throw new Error('This build cannot upload files online.');
  return { request, module: dovikUpload };
}

export async function uploadFileOnline(
  deps: OnlineUploadDeps,
  file: LocalAttachment,
  options: UploadOptions,
): Promise<{ id: string }> {
  const { request, module } = deps;
  if (file.size > ONLINE_UPLOADS_MAX_FILE_BYTES) {
    throw new OnlineUploadError('too_large', 'The file is larger than 100 MB.');
  }
  const ticket = await request(ONLINE_UPLOADS_ROUTES.begin, decodeOnlineUploadBegin, {
    sizeBytes: file.size,
  });
  const { fileId } = ticket;
  const taskId = random.uuid();
  const encryptedFile = fileAddress(files.cache, ONLINE_UPLOAD_FOLDER, `${fileId}.dup`);
  const stopWatching = watchTask(module, taskId, options);
  try {
    const finalized = await encryptAndSend(deps, file, ticket, taskId, encryptedFile);
    options.onProgress?.(1);
    return { id: finalized.id };
  } catch (error) {
    // A server that doesn't hear of it drops the upload in its own time.
    await request(ONLINE_UPLOADS_ROUTES.abort, ignoreResponse, { fileId }).catch(() => {});
    throw error;
  } finally {
    stopWatching();
    module.release(taskId);
    deleteQuietly(encryptedFile);
  }
}

async function encryptAndSend(
  { request, module }: OnlineUploadDeps,
  file: LocalAttachment,
  ticket: OnlineUploadTicket,
  taskId: string,
  encryptedFile: string,
) {
  const { fileId, dataKey, chunkSizeBytes, ciphertextBytes, upload } = ticket;
  if (ciphertextBytes !== encryptedSize(file.size, chunkSizeBytes)) {
    throw new OnlineUploadError(
      'size_mismatch',
      'The server expects a different size for this file.',
    );
  }
  const parts = planUploadParts(upload, ciphertextBytes);
  files.createFolder(folderAddress(files.cache, ONLINE_UPLOAD_FOLDER));
  const [source, target] = [phoneAddress(file.uri), phoneAddress(encryptedFile)];
  const encrypted = await module.encryptToFile(taskId, source, target, dataKey, chunkSizeBytes);
  if (encrypted.ciphertextBytes !== ciphertextBytes || encrypted.plainBytes !== file.size) {
    throw new OnlineUploadError('size_mismatch', 'The file changed while it was being sent.');
  }
  const isMultipart = upload.kind === 'multipart';
  const sent = await module.putParts(taskId, target, parts, isMultipart, PARTS_AT_ONCE);
  return request(ONLINE_UPLOADS_ROUTES.finalize, decodeOnlineAttachment, {
    fileId,
    name: file.name,
    mimeType: file.mimeType || 'application/octet-stream',
    sizeBytes: file.size,
    ciphertextBytes,
    ciphertextSha256: encrypted.sha256,
    parts: isMultipart ? sent.map(({ partNumber, etag }) => ({ partNumber, etag })) : [],
  });
}

export function uploadFraction(event: Omit<UploadProgressEvent, 'taskId'>): number {
  const { phase, bytes, total } = event;
  const done = total > 0 ? Math.min(1, Math.max(0, bytes / total)) : 0;
  return phase === 'encrypt'
    ? done * ENCRYPTION_SHARE
    : ENCRYPTION_SHARE + done * (1 - ENCRYPTION_SHARE);
}

/** Tells the task's progress and passes a cancel on to it. Gives the function that ends both. */
function watchTask(module: DovikUpload, taskId: string, options: UploadOptions): () => void {
  let last = 0;
  const subscription = module.addListener('onProgress', (event) => {
    const fraction = uploadFraction(event);
    if (event.taskId !== taskId || fraction <= last) return;
    last = fraction;
    options.onProgress?.(fraction);
  });
  // Not with the progress: an upload that stands still makes none, and is the likeliest to be cancelled.
  const cancelCheck = setInterval(() => {
    if (options.signal?.aborted) module.cancel(taskId);
  }, CANCEL_CHECK_MS);
  return () => {
    clearInterval(cancelCheck);
    subscription.remove();
  };
}

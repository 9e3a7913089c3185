import { createStepQueue } from '#/base/step-queue';
import { base64ToBytes } from '#/contracts/values/base64';
import type { FileSource, RemoteFileUpload } from '../peer/remote-peer-types';
import type { LocalFile, LocalFiles } from './local-files';

export function fileSourceFromBytes(
  name: string,
  mimeType: string,
  bytes: Uint8Array,
  sha256?: string,
): FileSource {
  return {
    name,
    mimeType,
    size: bytes.length,
    ...(sha256 !== undefined && { sha256 }),
    read: async (offset, length) => bytes.subarray(offset, offset + length),
  };
}

/** Throws for a text that is not base64. */
export function fileSourceFromBase64(upload: RemoteFileUpload): FileSource {
  const { name, mimeType, base64, maxBytes } = upload;
  return {
    ...fileSourceFromBytes(name, mimeType, base64ToBytes(base64)),
    ...(maxBytes !== undefined && { maxBytes }),
  };
}

/** A file of the device, of which only the piece asked for is ever in memory. */
export function fileSourceFromUri(
  files: Pick<LocalFiles, 'open' | 'size'>,
  uri: string,
  name: string,
  mimeType: string,
  options: Partial<Pick<FileSource, 'size' | 'sha256' | 'maxBytes'>> = {},
): FileSource {
  const { size = sizeOf(files, uri), sha256, maxBytes } = options;
  let file: LocalFile | null = null;
  // They share the place at which the file is read.
  const reads = createStepQueue();

  function readNow(offset: number, length: number): Uint8Array {
    file ??= files.open(uri, 'read');
    const bytes = file.read(offset, Math.min(length, size - offset));
    if (offset + bytes.length >= size) {
      file.close();
      file = null;
    }
    return bytes;
  }

  return {
    name,
    mimeType,
    size,
    ...(sha256 !== undefined && { sha256 }),
    ...(maxBytes !== undefined && { maxBytes }),
    read: (offset, length) => reads(() => readNow(offset, length)),
  };
}

function sizeOf(files: Pick<LocalFiles, 'size'>, uri: string): number {
  const size = files.size(uri);
  // It would be sent as an empty one.
  if (size === null) throw new Error('There is no such file.');
  return size;
}

import { bytesToBase64 } from '#/contracts/values/base64';
import { sourceText } from '#/source-texts/source-text';
import type { DownloadSink, RemoteFileUpload } from '../peer/remote-peer-types';

export type MemoryFileSink = DownloadSink & {
  /** Null until the file is complete. */
  result(): Omit<RemoteFileUpload, 'maxBytes'> | null;
};

/** Takes in a file that is small enough to be kept as a text. */
export function createMemoryFileSink(maxBytes: number): MemoryFileSink {
  let file = { name: '', mimeType: '' };
  let bytes = new Uint8Array();
  let isComplete = false;
  return {
    async open({ name, mimeType, size }) {
      if (size > maxBytes) throw new Error(sourceText('error.remote.downloadTooLarge'));
      file = { name, mimeType };
      bytes = new Uint8Array(size);
    },
    async write(offset, part) {
      bytes.set(part, offset);
    },
    async complete() {
      isComplete = true;
      return '';
    },
    async abort() {
      bytes = new Uint8Array();
    },
    result: () => (isComplete ? { ...file, base64: bytesToBase64(bytes) } : null),
  };
}

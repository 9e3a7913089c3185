import { files } from '#/platform/files';

const SPACE = 32;

/**
 * Puts a JSON text in the place of another one where the disk has no room for a second file. The file
 * never gets shorter, and grows by spaces first: should there be no room for them either, it still
 * says what it said.
 */
export function rewriteText(file: string, text: string): void {
  const bytes = new TextEncoder().encode(text);
  const length = files.size(file) ?? 0;
  const padded = new Uint8Array(Math.max(length, bytes.length)).fill(SPACE);
  const open = files.open(file, 'write');
  try {
    if (bytes.length > length) open.write(length, padded.subarray(length));
    padded.set(bytes);
    open.write(0, padded);
  } finally {
    open.close();
  }
}

import { parseJson } from '#/contracts/values/parse-json';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { claimSoleUse } from '#/platform/sole-use';

const SPACE = 32;

/** A file that always says something whole, also when the app ends while it is being written. */
export type JsonFile = {
  address: string;
  /**
   * Null when nothing was ever saved; `dropped` tells that something stands there which can't be read. Fails
   * in a second tab of the browser: each would save only its own.
   */
  load<Saved extends { dropped: boolean }>(
    decode: (value: unknown) => Saved,
  ): Promise<Saved | null>;
  save(value: unknown): Promise<void>;
};

/** The folder is for this run of the app alone, with all that it holds. */
export function createJsonFile(folder: string, name: string): JsonFile {
  const current = fileAddress(folder, `${name}.json`);
  const next = fileAddress(folder, `${name}.next.json`);
  return {
    address: current,

    async load(decode) {
      await files.ready;
      if (!(await claimSoleUse(folder))) throw new Error('Another tab has the file.');
      const read = (address: string) =>
        files.exists(address) ? decode(parseJson(files.readText(address))) : null;
      // The app may have ended before the newer file took the place of the other.
      if (read(next)?.dropped === false) files.move(next, current);
      return read(current);
    },

    async save(value) {
      const text = JSON.stringify(value);
      files.createFolder(folder);
      try {
        files.writeText(next, text);
      } catch {
        // A full disk has no room for both. What was taken out must not come back.
        files.delete(next);
        rewriteText(current, text);
        return;
      }
      files.move(next, current);
      await files.saved();
    },
  };
}

/**
 * Puts a JSON text in the place of another one where the disk has no room for a second file. The file
 * never gets shorter, and grows by spaces first: should there be no room for them either, it still
 * says what it said.
 */
function rewriteText(file: string, text: string): void {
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

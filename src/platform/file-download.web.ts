/*
 * Streams a download into the browser's files piece by piece and reports the running total.
 */
import type { DownloadOptions } from './file-download';
import { files } from './files.web';

export async function downloadFile(
  url: string,
  to: string,
  { signal, onProgress }: DownloadOptions,
): Promise<void> {
  const { ok, status, body } = await fetch(url, { signal });
  if (!ok || !body) throw new Error(`The file was not there: status ${status}.`);
  // `open` needs a file that exists. Coming after the status check, this leaves nothing behind for
  // a refused request.
  files.writeBytes(to, new Uint8Array());
  const file = files.open(to, 'write');
  try {
    const reader = body.getReader();
    let bytes = 0;
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      file.write(bytes, part.value);
      bytes += part.value.length;
      onProgress(bytes);
    }
  } finally {
    // Also closes after a failure; the pieces written stay.
    file.close();
  }
}

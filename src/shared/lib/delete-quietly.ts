import { files } from '#/platform/files';

/** For a file or folder that nobody needs any more. What stays is swept later, or goes with the phone's cache. */
export function deleteQuietly(address: string): void {
  try {
    files.delete(address);
  } catch {
    // Nobody has to know.
  }
}

import * as Effect from 'effect/Effect';
import { fileSourceFromUri } from '#/team-client/files/file-source';
import { sha256OfSource } from '#/team-client/files/source-reader';
import { files } from './files';
import { createDigest } from './running-digest';

/**
 * The SHA-256 digest of a file in lower-case hexadecimal digits. No more than a piece of it is held in
 * memory. It fails when it is cancelled.
 */
export async function sha256OfFile(uri: string, signal?: AbortSignal): Promise<string> {
  const source = fileSourceFromUri(files, uri, '', '');
  return Effect.runPromise(sha256OfSource(source, createDigest), { signal });
}

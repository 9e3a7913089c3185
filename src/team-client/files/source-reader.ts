import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import * as Effect from 'effect/Effect';
import type { FileSource } from '../peer/remote-peer-types';
import { type FileTransferError, fileFailure, fileTransferError } from './file-transfer-error';

/** With its header, a chunk fits one channel message. */
export const FILE_CHUNK_BYTES = 60 * 1024;
/** What an upload holds of its source: half of it is in use while the other half is read. */
const FILE_READ_WINDOW_BYTES = 16 * FILE_CHUNK_BYTES;
const READ_BYTES = FILE_READ_WINDOW_BYTES / 2;

/** Longer work without a rest makes the app feel stuck. */
const FRAME_MS = 16;

/** Starts to read at once; whoever needs the bytes waits for the rest. */
function startReading(
  source: FileSource,
  offset: number,
): Effect.Effect<Uint8Array, FileTransferError> {
  const length = Math.min(READ_BYTES, source.size - offset);
  const reading = (async () => source.read(offset, length))();
  // The upload may end before it asks for these bytes.
  reading.catch(() => {});
  return Effect.flatMap(
    Effect.tryPromise({ try: () => reading, catch: fileTransferError }),
    (bytes) =>
      bytes.length === length
        ? Effect.succeed(bytes)
        : Effect.fail(fileFailure('error.remote.operationFailed')),
  );
}

/** Reads the next piece while the one before it is in use. */
export const readThrough = <Failure>(
  source: FileSource,
  use: (bytes: Uint8Array, offset: number) => Effect.Effect<void, Failure>,
): Effect.Effect<void, Failure | FileTransferError> =>
  Effect.gen(function* () {
    let next = source.size > 0 ? startReading(source, 0) : null;
    for (let offset = 0; next !== null; offset += READ_BYTES) {
      const bytes: Uint8Array = yield* next;
      const following = offset + READ_BYTES;
      next = following < source.size ? startReading(source, following) : null;
      yield* use(bytes, offset);
    }
  });

export const sha256OfSource = (source: FileSource): Effect.Effect<string, FileTransferError> =>
  Effect.suspend(() => {
    const hash = sha256.create();
    let restedAt = Date.now();
    return readThrough(source, (bytes) => {
      hash.update(bytes);
      if (Date.now() - restedAt < FRAME_MS) return Effect.void;
      restedAt = Date.now();
      // A phone looks for touches only between two timers.
      return Effect.sleep(1);
    }).pipe(Effect.map(() => bytesToHex(hash.digest())));
  });

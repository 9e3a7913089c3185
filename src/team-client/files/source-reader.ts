import * as Effect from 'effect/Effect';
import type { FileSource } from '../peer/remote-peer-types';
import {
  attempt,
  type FileTransferError,
  fileFailure,
  fileTransferError,
} from './file-transfer-error';
import type { CreateDigest } from './running-digest';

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

export const sha256OfSource = (
  source: FileSource,
  createDigest: CreateDigest,
): Effect.Effect<string, FileTransferError> =>
  Effect.gen(function* () {
    const digest = yield* attempt(createDigest);
    let restedAt = Date.now();
    yield* readThrough(source, (bytes) =>
      Effect.gen(function* () {
        yield* attempt(() => digest.update(bytes));
        if (Date.now() - restedAt < FRAME_MS) return;
        // A phone looks for touches only between two timers.
        yield* Effect.sleep(1);
        restedAt = Date.now();
      }),
    );
    return yield* attempt(() => digest.digest('hex'));
  });

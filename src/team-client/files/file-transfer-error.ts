import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { errorText } from '#/base/error-text';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';

/** Why a file did not arrive, in a text for the user. */
export class FileTransferError extends Data.TaggedError('FileTransferError')<{
  readonly message: string;
}> {}

export function fileTransferError(failure: unknown): FileTransferError {
  if (failure instanceof FileTransferError) return failure;
  return new FileTransferError({ message: errorText(failure) });
}

/** A failure with one of the fixed texts. */
export function fileFailure(key: SourceKey): FileTransferError {
  return new FileTransferError({ message: sourceText(key) });
}

/** A step that may throw. */
export const attempt = <Value>(step: () => Value): Effect.Effect<Value, FileTransferError> =>
  Effect.try({ try: step, catch: fileTransferError });

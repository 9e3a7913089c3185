import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { errorReference } from '#/base/error-reference';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';

/** Why a peer could not do something: an English text, and a code that a user can quote. */
export class RemotePeerError extends Data.TaggedError('RemotePeerError')<{
  readonly message: string;
  readonly reference?: string | null;
}> {}

/** A failure with one of the fixed texts. */
export function peerFailure(key: SourceKey, reference: string | null = null): RemotePeerError {
  return new RemotePeerError({ message: sourceText(key), reference });
}

/** Whatever was thrown, as a peer's error; `fallback` names the text for what is no error at all. */
export function toRemotePeerError(
  failure: unknown,
  fallback: SourceKey = 'error.remote.operationFailed',
): RemotePeerError {
  if (failure instanceof RemotePeerError) return failure;
  return new RemotePeerError({
    message: failure instanceof Error ? failure.message : sourceText(fallback),
    reference: errorReference(failure),
  });
}

/** A step that may throw. */
export const attempt = <Value>(step: () => Value): Effect.Effect<Value, RemotePeerError> =>
  Effect.try({ try: step, catch: (error) => toRemotePeerError(error) });

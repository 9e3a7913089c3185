import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import type { TextParams } from '#/source-texts/translate';

/** A schedule can't be used. The message is English; screens put it into the user's language. */
export class RoutineInputError extends Error {
  override readonly name = 'RoutineInputError';
}

export function routineInputError(
  key: Extract<SourceKey, `error.backend.routine${string}`>,
  params?: TextParams,
): RoutineInputError {
  return new RoutineInputError(sourceText(key, params));
}

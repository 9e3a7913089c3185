import * as Effect from 'effect/Effect';

/** Rejects with the operation's own failure. Aborting the signal interrupts the operation. */
export function runTeamEffect<Value, Failure>(
  operation: Effect.Effect<Value, Failure>,
  signal?: AbortSignal,
): Promise<Value> {
  return Effect.runPromise(operation, { signal });
}

import * as Effect from 'effect/Effect';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';

/** Runs a request to a server. It fails with what went wrong, not with the error that wraps it. */
export function runTeamRequest<Value>(
  operation: Effect.Effect<Value, { readonly cause: unknown }>,
): Promise<Value> {
  return runTeamEffect(Effect.mapError(operation, ({ cause }) => cause));
}

import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';

/** Reports are kept and sent in silence, so a failure says no more than that it happened. */
export class TelemetryFailure extends Data.TaggedError('TelemetryFailure') {}

export function telemetryIO<Value>(
  task: () => Promise<Value>,
): Effect.Effect<Value, TelemetryFailure> {
  return Effect.tryPromise({ try: task, catch: () => new TelemetryFailure() });
}

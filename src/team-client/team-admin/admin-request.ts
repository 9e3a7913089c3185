import * as Data from 'effect/Data';
import type * as Effect from 'effect/Effect';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { requestOperations, type TeamApiFunction } from '../requests/request-types';

// The requests that administer a host. Each takes the request function of one host, whose caller has
// checked that the host has the feature.

export class TeamAdminRequestError extends Data.TaggedError('TeamAdminRequestError')<{
  /** What went wrong, as it was thrown. */
  readonly cause: unknown;
}> {}

export type AdminOperation<Value> = Effect.Effect<Value, TeamAdminRequestError>;

export const adminOperation = requestOperations(
  'TeamAdmin',
  (cause) => new TeamAdminRequestError({ cause }),
);

/** A request that always takes the same route. Its body is made when the operation runs. */
export function adminRequest<Value, Input extends unknown[] = []>(
  name: string,
  route: string,
  decode: Decoder<Value>,
  bodyOf: (...input: Input) => object = () => ({}),
) {
  return (api: TeamApiFunction, ...input: Input): AdminOperation<Value> =>
    adminOperation(name, () => api('POST', route, decode, bodyOf(...input)));
}

/** The body of a request that sends its input as it is. */
export function copyOf<Input extends object>(input: Input): Input {
  return { ...input };
}

export function aboutAgent(agentId: string) {
  return { agentId };
}

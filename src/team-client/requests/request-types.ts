import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import type { FileSource, RemoteFileUpload } from '../peer/remote-peer-types';

export type TeamApiMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** A request to one host: which host and how urgent has been settled by whoever made the function. */
export type TeamApiFunction = <Value>(
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
  upload?: FileSource | RemoteFileUpload,
) => Promise<Value>;

/** The same request as an operation, which sends nothing until it runs. */
export type TeamApiOperation = <Value>(
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
) => Effect.Effect<Value, TeamRequestError>;

export class TeamRequestError extends Data.TaggedError('TeamRequestError')<{
  readonly cause: unknown;
}> {}

/** Makes the operations of one family: each has a name, sends nothing until it runs, and fails with the family's error. */
export const requestOperations =
  <Failure>(family: string, failure: (cause: unknown) => Failure) =>
  <Value>(name: string, send: () => Promise<Value>): Effect.Effect<Value, Failure> =>
    Effect.tryPromise({ try: send, catch: failure }).pipe(
      // Its stack would always lead here, and takes longer than all else.
      Effect.withSpan(`${family}.${name}`, { captureStackTrace: false }),
    );

export const teamOperation = requestOperations(
  'TeamClient',
  (cause) => new TeamRequestError({ cause }),
);

/** What a `TeamApiFunction` is called with. */
export type TeamCall<Value> = readonly [
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
  upload?: FileSource | RemoteFileUpload,
];

type TeamCalls = Record<string, (...input: never[]) => TeamCall<unknown>>;

type TeamRequests<Calls> = {
  [Name in keyof Calls]: Calls[Name] extends (...input: infer Input) => TeamCall<infer Value>
    ? (request: TeamApiFunction, ...input: Input) => Effect.Effect<Value, TeamRequestError>
    : never;
};

/** Requests from a table of what each sends. A row is read when its request runs, not before. */
export function teamRequests<Calls extends TeamCalls>(calls: Calls): TeamRequests<Calls> {
  const requests = Object.entries(calls).map(([name, callFor]) => [
    name,
    (request: TeamApiFunction, ...input: never[]) =>
      teamOperation(name, () => request(...callFor(...input))),
  ]);
  return Object.fromEntries(requests);
}

/** Turns a request function into one whose requests are operations. It carries no uploads. */
export const effectRequest =
  (request: TeamApiFunction): TeamApiOperation =>
  (method, route, decode, body) =>
    Effect.tryPromise({
      try: () => request(method, route, decode, body),
      catch: (cause) => new TeamRequestError({ cause }),
    });

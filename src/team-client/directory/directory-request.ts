import * as Effect from 'effect/Effect';
import type { HttpFetch } from '#/base/logged-fetch';
import { pathSegment } from '#/contracts/team-protocol/path-segment';
import {
  attempt,
  type DirectoryFailure,
  directoryFailure,
  type RemoteDirectoryOperationError,
  refusal,
} from './directory-error';

export type DirectoryRequestOptions = {
  /** GET when absent. */
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  body?: object;
  /** False for what people without an account may ask too; their requests carry no token. */
  authenticated?: boolean;
};

/** Fails when an id in it would lead to another path. */
export type DirectoryPath = Effect.Effect<string, RemoteDirectoryOperationError>;

/** Succeeds with the body of the answer: null when it is no JSON. */
export type DirectoryRequest = (
  path: DirectoryPath,
  options?: DirectoryRequestOptions,
) => Effect.Effect<unknown, DirectoryFailure>;

const TIMEOUT_MS = 15_000;

/** Tags a template: the ids in the path are encoded. */
export function directoryPath(texts: TemplateStringsArray, ...ids: string[]): DirectoryPath {
  return attempt(() => String.raw({ raw: texts }, ...ids.map(pathSegment)));
}

export function createDirectoryRequest(
  apiUrl: string,
  token: string,
  fetch: HttpFetch,
): DirectoryRequest {
  async function answer(
    path: string,
    { method = 'GET', body, authenticated = true }: DirectoryRequestOptions,
    signal: AbortSignal,
  ) {
    const response = await fetch(new URL(path, apiUrl), {
      method,
      headers: {
        ...(authenticated && { Authorization: `Bearer ${token}` }),
        ...(body && { 'Content-Type': 'application/json' }),
      },
      body: body && JSON.stringify(body),
      signal,
    });
    const { ok, status } = response;
    return { ok, status, body: await response.json().catch(() => null) };
  }

  return (path, options = {}) =>
    path.pipe(
      Effect.flatMap((resolved) =>
        Effect.tryPromise({
          try: (signal) => answer(resolved, options, signal),
          // What the fetch function throws may name the headers: it is not passed on.
          catch: () => directoryFailure('error.remote.directoryUnreachable', 'network/directory'),
        }),
      ),
      Effect.timeoutOrElse({
        duration: TIMEOUT_MS,
        orElse: () =>
          Effect.fail(directoryFailure('error.remote.directoryTimeout', 'timeout/directory')),
      }),
      Effect.flatMap(({ ok, status, body }) =>
        ok ? Effect.succeed(body) : Effect.fail(refusal(status, body)),
      ),
    );
}

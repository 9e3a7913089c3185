import * as Cause from 'effect/Cause';
import * as Exit from 'effect/Exit';
import { errorReference } from '#/base/error-reference';
import { utf8Size } from '#/contracts/values/json-size';

// Measures connections and requests for tools that watch the app. Nobody watches in everyday use.

export type RemoteRequestProfile = {
  /** The path without anything that names a person or a thing. */
  route: string;
  method: string;
  transport: string;
  /** Times in milliseconds. */
  startedAt: number;
  respondedAt: number | null;
  endedAt: number;
  requestBytes: number;
  responseBytes: number;
  /** The profiled requests on their way when this one started, itself included. */
  inFlight: number;
  outcome: 'ok' | 'aborted' | 'error';
  failure?: string;
};

export type RemoteSyncProfileSink = {
  started?(): void;
  push(profile: RemoteRequestProfile): void;
};

export type RemoteRequestMeter = {
  responded(response: string | number): void;
  end(outcome: Exit.Exit<unknown, unknown>): void;
};

/** What the environment may lack or put there. */
type Environment = {
  performance?: Partial<Performance>;
  __voselBotSyncProfile?: RemoteSyncProfileSink;
};
const environment: Environment = globalThis;

let installedSink: RemoteSyncProfileSink | null = null;
let inFlight = 0;

export function installRemoteSyncProfileSink(sink: RemoteSyncProfileSink | null): void {
  installedSink = sink;
}

/** Leaves one performance mark for each step: the last time that it happened. */
export function markRemoteSync(step: string): void {
  const { performance } = environment;
  if (!performance?.mark || !performance.clearMarks) return;
  const name = `vosel-bot:remote-${step}`;
  performance.clearMarks(name);
  performance.mark(name);
}

function currentTime(): number {
  const { performance } = environment;
  return performance?.timeOrigin !== undefined && performance.now
    ? performance.timeOrigin + performance.now()
    : Date.now();
}

const sizeOf = (data: string | number) => (typeof data === 'string' ? utf8Size(data) : data);

/** Null while nobody watches. */
export function startRemoteRequest(
  method: string,
  path: string,
  request: string,
  transport = 'webrtc',
): RemoteRequestMeter | null {
  const sink = installedSink ?? environment.__voselBotSyncProfile;
  if (!sink) return null;
  sink.started?.();
  inFlight += 1;
  const start = {
    route: routeTemplate(path),
    method,
    transport,
    startedAt: currentTime(),
    requestBytes: sizeOf(request),
    inFlight,
  };
  let respondedAt: number | null = null;
  let responseBytes = 0;
  let hasEnded = false;

  return {
    responded(response) {
      respondedAt = currentTime();
      responseBytes = sizeOf(response);
    },
    end(outcome) {
      if (hasEnded) return;
      hasEnded = true;
      inFlight -= 1;
      const end = { ...start, respondedAt, responseBytes, endedAt: currentTime() };
      sink.push({ ...end, ...resultOf(outcome) });
    },
  };
}

function resultOf(
  outcome: Exit.Exit<unknown, unknown>,
): Pick<RemoteRequestProfile, 'outcome' | 'failure'> {
  if (Exit.isSuccess(outcome)) return { outcome: 'ok' };
  if (Cause.hasInterruptsOnly(outcome.cause)) return { outcome: 'aborted' };
  const failure = errorReference(Cause.squash(outcome.cause)) ?? 'error/unknown';
  return { outcome: 'error', failure };
}

const PLAIN_SEGMENT = /^(?:[a-z][a-z-]*|v\d+)?$/;

/** The path with ":id" for every segment that may be an id, and the names of its parameters. */
export function routeTemplate(path: string): string {
  const [route = '', ...query] = path.split('?');
  const segments = route
    .split('/')
    .map((segment) => (PLAIN_SEGMENT.test(segment) ? segment : ':id'));
  const names = query
    .join('?')
    .split('&')
    .map((parameter) => parameter.split('=', 1)[0] ?? '')
    .filter((name) => /^[a-zA-Z]+$/.test(name));
  return segments.join('/') + (names.length > 0 ? `?${names.join('&')}` : '');
}

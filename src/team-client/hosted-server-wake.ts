import * as Data from 'effect/Data';
import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import {
  type HostedServerState,
  type HostedServerStatus,
  parseHostedServerStatus,
  parseHostedServerSummary,
} from '#/contracts/hosted-servers';
import { isDynamicRecord } from '#/contracts/values/value-guards';

/** From these a hosted server comes back by itself: a wake or restart that is answered so succeeded. */
export const WAKE_RECONNECT_STATES: ReadonlySet<HostedServerState> = new Set([
  'creating',
  'starting',
  'waking',
  'running',
  'stopping',
]);

/** From a successful wake or restart to the next attempt to connect. */
export const WAKE_RECONNECT_DELAY_MS = 5000;

/** How long a server may run without being reached before it is given up. */
export const HOSTED_HOST_READY_LIMIT_MS = 15 * 60_000;

/** How often a display of a server's start reads its status, and after how many failures it gives up. */
export const HOSTED_START_POLL_MS = 30_000;
export const HOSTED_START_FAILED_READS = 10;

const BLOCK_MS = 10 * 60_000;
/** Wakes further apart than this don't belong to one wait for a running server. */
const WATCH_GAP_MS = 2 * 60_000;
const STATUS_MS = 60_000;
const NOT_HOSTED_MS = 10 * 60_000;

export type HostedServerAnswer = Pick<Response, 'ok' | 'status' | 'json'>;

/** The answer of the account service about one server. The request limits its own time, with the body. */
export type HostedServerRequest = (serverId: string) => Effect.Effect<HostedServerAnswer, unknown>;

export type HostedServerWake = (
  serverId: string,
  /** `fresh` asks again although the server's plan had ended, or it was given up. */
  options?: { fresh?: boolean },
) => Effect.Effect<boolean>;

class HostedServerWakeError extends Data.TaggedError('HostedServerWakeError') {}

/** Nothing for a body that can't be read. */
const readBody = (response: HostedServerAnswer): Effect.Effect<unknown> =>
  Effect.tryPromise({
    try: (): Promise<unknown> => response.json(),
    catch: () => new HostedServerWakeError(),
  }).pipe(Effect.orElseSucceed(() => undefined));

/** A time that lies ahead was noted before the phone's clock was set back: nobody knows its age. */
function isRecent(time: number | undefined, now: number, limit: number): boolean {
  return time !== undefined && now >= time && now - time < limit;
}

/**
 * Runs one effect for each key at a time: who asks meanwhile gets the same outcome. Each runs to its
 * end, whoever stops waiting, or the others would wait for ever.
 */
function createSharedRuns<Answer>() {
  const running = new Map<string, Deferred.Deferred<Answer>>();
  return (key: string, run: Effect.Effect<Answer>): Effect.Effect<Answer> =>
    Effect.suspend(() => {
      const joined = running.get(key);
      if (joined) return Deferred.await(joined);
      const shared = Deferred.makeUnsafe<Answer>();
      running.set(key, shared);
      return run.pipe(
        Effect.onExit((exit) =>
          Effect.sync(() => {
            running.delete(key);
            Deferred.doneUnsafe(shared, exit);
          }),
        ),
      );
    }).pipe(Effect.uninterruptible);
}

/** Since when wakes have found the server running, if the last one did, and the time of that one. */
type RunningWatch = { runningSince: number | null; at: number };

/** Asks the account service to wake its servers, and stops asking where that is of no use. */
export function createHostedServerWake(
  request: HostedServerRequest,
  now: () => number = Date.now,
): HostedServerWake {
  const notFound = new Map<string, number>();
  const refused = new Map<string, number>();
  const watches = new Map<string, RunningWatch>();
  const shareRun = createSharedRuns<boolean>();

  function accepted(serverId: string, state: HostedServerState, time: number): boolean {
    const last = watches.get(serverId);
    const carried = isRecent(last?.at, time, WATCH_GAP_MS) ? last?.runningSince : null;
    const runningSince = state === 'running' ? (carried ?? time) : null;
    if (runningSince !== null && time - runningSince >= HOSTED_HOST_READY_LIMIT_MS) {
      watches.delete(serverId);
      refused.set(serverId, time);
      return false;
    }
    watches.set(serverId, { runningSince, at: time });
    return true;
  }

  const wake = (serverId: string) =>
    Effect.gen(function* () {
      const time = now();
      if (isRecent(notFound.get(serverId), time, BLOCK_MS)) return false;
      if (isRecent(refused.get(serverId), time, BLOCK_MS)) return false;

      const response = yield* request(serverId).pipe(Effect.orElseSucceed(() => null));
      if (!response) return false;
      if (!response.ok) {
        watches.delete(serverId);
        if (response.status === 404) notFound.set(serverId, time);
        if (response.status === 402) refused.set(serverId, time);
        return false;
      }
      const server = parseHostedServerSummary(yield* readBody(response));
      if (!server || !WAKE_RECONNECT_STATES.has(server.state)) {
        watches.delete(serverId);
        return false;
      }
      return accepted(serverId, server.state, time);
    });

  return (serverId, { fresh = false } = {}) =>
    Effect.suspend(() => {
      // Also for a wake that is on its way: the next one must not find the mark.
      if (fresh) {
        watches.delete(serverId);
        refused.delete(serverId);
      }
      return shareRun(serverId, wake(serverId));
    }).pipe(Effect.withSpan('HostedServerWake.wake'));
}

/** Why a hosted server can't be reached. */
export type HostedServerUnavailability = 'offline' | 'waking' | 'not_hosted' | 'sleeping' | 'ended';

export type HostedServerStatusCheck = {
  /** Wakes a server that should be there, unless `wake` is false. */
  unavailable(
    serverId: string,
    options?: { wake?: boolean },
  ): Effect.Effect<HostedServerUnavailability>;
  /** For a user who wants to write to the server now. */
  wakeForInput(serverId: string): Effect.Effect<boolean>;
  forget(serverId: string): void;
};

function errorCodeOf(body: unknown): string | null {
  const error = isDynamicRecord(body) ? body.error : null;
  return isDynamicRecord(error) && typeof error.code === 'string' ? error.code : null;
}

export function createHostedServerStatusCheck(
  requestStatus: HostedServerRequest,
  wake: HostedServerWake,
  now: () => number = Date.now,
): HostedServerStatusCheck {
  const known = new Map<string, { result: HostedServerUnavailability; at: number }>();
  const shareRun = createSharedRuns<HostedServerUnavailability>();

  const check = (serverId: string, mayWake: boolean) =>
    Effect.gen(function* () {
      const time = now();
      const last = known.get(serverId);
      const limit = last?.result === 'not_hosted' ? NOT_HOSTED_MS : STATUS_MS;
      if (last && isRecent(last.at, time, limit)) return last.result;

      const keep = (result: HostedServerUnavailability) => {
        known.set(serverId, { result, at: time });
        return result;
      };
      const wakeIfAllowed = mayWake
        ? wake(serverId).pipe(Effect.map((isWaking) => (isWaking ? 'waking' : 'offline')))
        : Effect.succeed('offline' as const);

      const response = yield* requestStatus(serverId).pipe(Effect.orElseSucceed(() => null));
      if (!response) return 'offline';
      if (response.status === 404) {
        const code = errorCodeOf(yield* readBody(response));
        return code === 'hosted_server_not_found' ? keep('not_hosted') : yield* wakeIfAllowed;
      }
      if (!response.ok) return 'offline';
      const status = parseHostedServerStatus(yield* readBody(response));
      if (!status) return 'offline';
      if (status.sleeping) return keep('sleeping');
      if (status.error === 'plan_ended') return keep('ended');
      known.delete(serverId);
      return yield* wakeIfAllowed;
    }).pipe(Effect.withSpan('HostedServerWake.checkStatus'));

  return {
    unavailable: (serverId, { wake: mayWake = true } = {}) =>
      shareRun(`${mayWake} ${serverId}`, check(serverId, mayWake)).pipe(
        Effect.withSpan('HostedServerWake.unavailable'),
      ),
    wakeForInput: (serverId) =>
      Effect.suspend(() => {
        known.delete(serverId);
        return wake(serverId, { fresh: true });
      }).pipe(Effect.withSpan('HostedServerWake.wakeForInput')),
    forget: (serverId) => {
      known.delete(serverId);
    },
  };
}

/** What a server's start waits for: its machine, the host on it, or room at the provider. */
export type HostedStartStep = 'machine' | 'vosel-bot' | 'provider_limit';

/** Null for a server that does not start. */
export function hostedStartStep({
  state,
  error,
}: Pick<HostedServerStatus, 'state' | 'error'>): HostedStartStep | null {
  if (state === 'stopped') return error ? null : 'machine';
  if (!WAKE_RECONNECT_STATES.has(state) || error === 'plan_ended') return null;
  if (state === 'running') return 'vosel-bot';
  return state === 'waking' && error === 'provider_limit' ? 'provider_limit' : 'machine';
}

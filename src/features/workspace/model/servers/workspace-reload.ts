import { sourceText } from '#/source-texts/source-text';
import { ClockTimer } from '#/team-client/clock';
import type { ServerLoadContext } from '../workspace-types';

const LOAD_LIMIT_MS = 20_000;
/** In a row. What was cut off is no failure. */
const MAX_FAILURES = 4;
const FIRST_RETRY_MS = 1000;

type Options = {
  /** Whether the app is in the foreground. */
  active: boolean;
  /** Makes a new link to the server. */
  reconnect(): void;
  load(context: ServerLoadContext): Promise<void>;
  /** Tells how an attempt ended; `error` is null after a success. */
  finished(error: unknown, stage: ServerLoadContext['stage'], willRetry: boolean): void;
};

export type WorkspaceReload = ReturnType<typeof createWorkspaceReload>;

/** Loads a server whenever its link comes online, and again after a failure that may pass. */
export function createWorkspaceReload({ active, reconnect, load, finished }: Options) {
  const limit = new ClockTimer();
  const retry = new ClockTimer();
  let isActive = active;
  let isOnline = false;
  let isDisposed = false;
  /** The server has refused the last load: on this connection it would do so again. */
  let isRefused = false;
  let failures = 0;
  /** The last load: what it brings counts until another one takes its place. */
  let latest: ServerLoadContext | null = null;
  /** Ends the requests of the load that runs. */
  let running: AbortController | null = null;
  /** There was news while a load ran that it may have missed. */
  let isOutdated = false;

  function drop(): void {
    running?.abort();
    running = null;
    latest = null;
    isOutdated = false;
    limit.stop();
    retry.stop();
  }

  function run(): void {
    if (isDisposed || !isActive || !isOnline || isRefused) return;
    if (running) {
      isOutdated = true;
      return;
    }
    drop();
    const abort = new AbortController();
    running = abort;
    const context: ServerLoadContext = {
      stage: 'connection',
      signal: abort.signal,
      isCurrent: () => latest === context,
    };
    latest = context;
    const fail = (error: unknown, hasTimedOut = false) => {
      if (running === abort) failed(error, context.stage, hasTimedOut);
    };
    limit.start(LOAD_LIMIT_MS, () =>
      fail(new Error(sourceText('error.remote.desktopRequestTimeout')), true),
    );
    // Later, since whoever has started it may not be ready for what the load does at once.
    Promise.resolve()
      .then(() => (running === abort ? load(context) : undefined))
      .then(
        () => running === abort && succeeded(context.stage),
        (error) => fail(error),
      );
  }

  function succeeded(stage: ServerLoadContext['stage']): void {
    limit.stop();
    running = null;
    failures = 0;
    finished(null, stage, false);
    if (isOutdated) run();
  }

  function failed(error: unknown, stage: ServerLoadContext['stage'], hasTimedOut: boolean): void {
    drop();
    failures += 1;
    isRefused = permanentWorkspaceFailure(error);
    const willRetry = !isRefused && failures < MAX_FAILURES;
    if (willRetry) {
      // A server that does not answer may be on a connection that carries nothing.
      retry.start(FIRST_RETRY_MS * 2 ** (failures - 1), hasTimedOut ? reconnect : run);
    }
    finished(error, stage, willRetry);
  }

  return {
    setOnline(online: boolean): void {
      if (isDisposed || online === isOnline) return;
      isOnline = online;
      if (!online) {
        drop();
        return;
      }
      isRefused = false;
      if (failures >= MAX_FAILURES) failures = 0;
      run();
    },

    setActive(value: boolean): void {
      if (isDisposed || value === isActive) return;
      isActive = value;
      if (!value) {
        drop();
        return;
      }
      failures = 0;
      run();
    },

    /** With `force`, over a new link: it follows the user's wish, whatever has failed before. */
    reload(force = false): void {
      if (isDisposed) return;
      isRefused = false;
      if (!force) {
        run();
        return;
      }
      drop();
      failures = 0;
      if (isActive) reconnect();
    },

    dispose(): void {
      isDisposed = true;
      drop();
    },
  };
}

const PERMANENT_PARTS = [
  'session_revoked',
  'membership_ended',
  'account_session_inactive',
  'protocol_error',
];

/** Whether the server, or this app, has to change before another load can help. */
export function permanentWorkspaceFailure(error: unknown): boolean {
  if (!(error instanceof Error)) return false;
  if (error.message === sourceText('error.remote.mobileUpdateRequired')) return true;
  const reference = 'reference' in error && typeof error.reference === 'string' && error.reference;
  const parts = reference ? reference.split('/') : [];
  const isRefusal = parts[0] === 'http' && (parts[1] === '401' || parts[1] === '403');
  return isRefusal || parts.some((part) => PERMANENT_PARTS.includes(part));
}

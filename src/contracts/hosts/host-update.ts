import { copyDecoder, decodeRecord } from '../values/decoder-helpers';
import { anyOf, listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isNumber, isString } from '../values/value-guards';

export const UPDATE_PHASES = [
  'idle',
  'checking',
  'available',
  'downloading',
  'ready',
  'installing',
  'up-to-date',
  'error',
  'unsupported',
] as const;
export type UpdatePhase = (typeof UPDATE_PHASES)[number];

/** The update is doing work of its own. */
export const UPDATE_BUSY_PHASES = ['checking', 'downloading', 'installing'] as const;
/** From the moment an update is known until it is installed. */
export const UPDATE_ACTIVE_PHASES = ['available', 'downloading', 'ready', 'installing'] as const;

export const isUpdateBusyPhase = anyOf(UPDATE_BUSY_PHASES);
export const isUpdateActivePhase = anyOf(UPDATE_ACTIVE_PHASES);

export const IDLE_RESTART_TARGETS = ['relaunch', 'update'] as const;

export const UPDATE_FAILURE_CODES = ['check_failed', 'download_failed', 'install_failed'] as const;
export type UpdateFailureCode = (typeof UPDATE_FAILURE_CODES)[number];

export const UPDATE_RESTART_MODES = ['when-idle', 'now'] as const;
export type UpdateRestartMode = (typeof UPDATE_RESTART_MODES)[number];

/** Whether the host lets itself be updated from afar; "managed" means that something else does it. */
export const REMOTE_UPDATES_STATES = ['allowed', 'disabled', 'managed'] as const;
export type RemoteUpdatesState = (typeof REMOTE_UPDATES_STATES)[number];

/** A restart that has been asked for. */
export type ScheduledUpdateRestart = {
  /** The member who asked; null when the host scheduled it itself. */
  requestedBy: string | null;
  mode: UpdateRestartMode;
  /** What still runs, such as "agent-turn". */
  waitingFor: string[];
};

export type HostUpdateStatus = {
  phase: UpdatePhase;
  currentVersion: string;
  availableVersion: string | null;
  /** Of the download, in percent. */
  progress: number | null;
  errorCode: UpdateFailureCode | null;
  remoteUpdates: RemoteUpdatesState;
  autoDownload: boolean;
  autoInstall: boolean;
  restart: ScheduledUpdateRestart | null;
};

export type HostTimezoneSettings = {
  /** Null when the host follows its computer. */
  timezone: string | null;
  systemTimezone: string;
};

const copyRestart = copyDecoder(
  recordGuard<ScheduledUpdateRestart>({
    requestedBy: nullableOf(isString),
    mode: anyOf(UPDATE_RESTART_MODES),
    waitingFor: listOf(isString),
  }),
  'Invalid scheduled restart.',
);

export function decodeScheduledUpdateRestart(value: unknown): ScheduledUpdateRestart {
  const restart = copyRestart(value);
  return { ...restart, waitingFor: [...restart.waitingFor] };
}

const copyStatus = copyDecoder(
  recordGuard<Omit<HostUpdateStatus, 'restart'>>({
    phase: anyOf(UPDATE_PHASES),
    currentVersion: isString,
    availableVersion: nullableOf(isString),
    progress: nullableOf(isNumber),
    errorCode: nullableOf(anyOf(UPDATE_FAILURE_CODES)),
    remoteUpdates: anyOf(REMOTE_UPDATES_STATES),
    autoDownload: isBoolean,
    autoInstall: isBoolean,
  }),
  'Invalid host update status.',
);

export function decodeHostUpdateStatus(value: unknown): HostUpdateStatus {
  const status = copyStatus(value);
  const { restart } = decodeRecord(value, 'host update status');
  return { ...status, restart: restart === null ? null : decodeScheduledUpdateRestart(restart) };
}

export const decodeHostTimezoneSettings = copyDecoder(
  recordGuard<HostTimezoneSettings>({ timezone: nullableOf(isString), systemTimezone: isString }),
  'Invalid server timezone.',
);

import type { HostReleaseMethod, HostReleaseStatus } from '#/contracts/hosts/host-release';
import {
  type HostUpdateStatus,
  isUpdateBusyPhase,
  type UpdateRestartMode,
} from '#/contracts/hosts/host-update';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import { isSame } from '#/shared/lib/form-rules';

/** How the software of a server stands. */
export type ServerUpdate = {
  status: HostUpdateStatus;
  /** Null where the server can't tell its release. */
  release: HostReleaseStatus | null;
};

export const updateRunning = ({ phase, restart }: HostUpdateStatus): boolean =>
  isUpdateBusyPhase(phase) || restart !== null;

export const updateBlocked = ({ remoteUpdates, phase }: HostUpdateStatus): boolean =>
  remoteUpdates !== 'allowed' || phase === 'unsupported';

/** The release of a server that is updated elsewhere: all that can be done from here is to look. */
export const readOnlyRelease = ({ status, release }: ServerUpdate): HostReleaseStatus | null =>
  release && (release.method !== 'self-update' || updateBlocked(status)) ? release : null;

export const updateAvailable = (status: HostUpdateStatus): boolean =>
  status.remoteUpdates === 'allowed' &&
  status.availableVersion !== null &&
  status.availableVersion !== status.currentVersion &&
  status.phase !== 'unsupported' &&
  status.phase !== 'up-to-date' &&
  status.errorCode !== 'install_failed';

/** The version that the server gets, or has already. */
export const targetVersion = ({ availableVersion, currentVersion }: HostUpdateStatus): string =>
  availableVersion ?? currentVersion;

/** For a start whose answer got lost: the server was told, going by how it stood before and stands now. */
export const hasStarted = (
  before: HostUpdateStatus,
  { restart, phase, currentVersion }: HostUpdateStatus,
  mode: UpdateRestartMode,
): boolean =>
  phase === 'installing' ||
  currentVersion !== before.currentVersion ||
  (restart !== null && (mode === 'when-idle' || restart.mode === 'now'));

/** For a check whose answer got lost: the server looks now, or has found what it did not know before. */
export function hasChecked(
  before: ServerUpdate | undefined,
  now: ServerUpdate,
  isOfRelease: boolean,
): boolean {
  // All else changes by itself, such as how far a download is.
  const found = ({ status, release }: ServerUpdate) =>
    isOfRelease
      ? { phase: release?.phase, version: release?.latestVersion }
      : { phase: status.phase, version: status.availableVersion };
  const { phase } = found(now);
  if (phase === undefined || phase === 'idle' || phase === 'error') return false;
  return phase === 'checking' || !before || !isSame(found(now), found(before));
}

/** How the update stands, in a sentence. */
export function updateStateText(
  { t, format }: Pick<TextBundle, 't' | 'format'>,
  update: ServerUpdate,
  name: string,
): string {
  const { status } = update;
  const { phase, errorCode, progress } = status;
  const release = readOnlyRelease(update);
  const isOwnWork = updateRunning(status) || phase === 'ready' || errorCode === 'install_failed';
  if (release && !isOwnWork) {
    const key = RELEASE_TEXTS.get(release.phase) ?? 'mobile.server.update.status.idle';
    return t(key, { name, version: release.latestVersion ?? '' });
  }
  const version = targetVersion(status);
  if (phase === 'unsupported') return t('mobile.server.update.releaseUnavailable');
  if (errorCode === 'install_failed')
    return t('mobile.server.update.status.installFailed', { name });
  if (phase === 'downloading' && progress !== null) {
    const share = format.percent(progress / 100);
    return t('mobile.server.update.status.downloading', { version, progress: share });
  }
  if (phase === 'error' && errorCode === 'download_failed') {
    return t('mobile.server.update.status.downloadFailed', { name });
  }
  return t(PHASE_TEXTS[phase], { name, version });
}

const RELEASE_TEXTS: ReadonlyMap<string, MobileKey> = new Map([
  ['checking', 'mobile.server.update.status.checking'],
  ['available', 'mobile.server.update.status.available'],
  ['up-to-date', 'mobile.server.update.status.upToDate'],
  ['error', 'mobile.server.update.releaseCheckFailed'],
  ['unavailable', 'mobile.server.update.releaseUnavailable'],
]);

const PHASE_TEXTS = {
  idle: 'mobile.server.update.status.idle',
  checking: 'mobile.server.update.status.checking',
  available: 'mobile.server.update.status.available',
  downloading: 'mobile.server.update.status.downloadingUnknown',
  ready: 'mobile.server.update.status.ready',
  installing: 'mobile.server.update.status.installing',
  'up-to-date': 'mobile.server.update.status.upToDate',
  error: 'mobile.server.update.status.checkFailed',
} as const satisfies Record<Exclude<HostUpdateStatus['phase'], 'unsupported'>, MobileKey>;

/** Why the server can't be updated from here, as a title and what to do instead; null when it can. */
export function updateNotice({
  status: { remoteUpdates, phase },
  release,
}: ServerUpdate): { title: MobileKey; body: MobileKey } | null {
  if (release && release.method !== 'self-update') {
    return { title: 'mobile.server.update.externalTitle', body: PATH_TEXTS[release.method] };
  }
  if (remoteUpdates !== 'allowed') {
    return {
      title: `mobile.server.update.${remoteUpdates}Title`,
      body: `mobile.server.update.${remoteUpdates}Description`,
    };
  }
  return phase === 'unsupported'
    ? {
        title: 'mobile.server.update.unsupportedTitle',
        body: 'mobile.server.update.unsupportedDescription',
      }
    : null;
}

const PATH_TEXTS = {
  'host-manager': 'mobile.server.update.path.hostManager',
  hosted: 'mobile.server.update.path.hosted',
  system: 'mobile.server.update.path.system',
  container: 'mobile.server.update.path.container',
  manual: 'mobile.server.update.path.manual',
  unavailable: 'mobile.server.update.path.unavailable',
} as const satisfies Record<Exclude<HostReleaseMethod, 'self-update'>, MobileKey>;

/** Who wanted the restart, and what it waits for. */
export function restartText(
  { t, format }: Pick<TextBundle, 't' | 'format'>,
  { requestedBy, waitingFor }: NonNullable<HostUpdateStatus['restart']>,
  name: string,
): string {
  const origin =
    requestedBy === null
      ? t('mobile.server.update.automatic', { name })
      : t('mobile.server.update.requestedBy', { member: requestedBy });
  if (waitingFor.length === 0) return origin;
  const reasons = waitingFor.map((code) =>
    t(REASON_TEXTS.get(code) ?? 'mobile.server.update.reason.other'),
  );
  // Several that are unknown are one to the reader.
  const list = format.list([...new Set(reasons)]);
  return format.sentences(origin, t('mobile.server.update.waitingFor', { reasons: list }));
}

const REASON_TEXTS: ReadonlyMap<string, MobileKey> = new Map([
  ['agent-turn', 'mobile.server.update.reason.agentTurn'],
  ['queued-delivery', 'mobile.server.update.reason.queuedDelivery'],
  ['drain-task', 'mobile.server.update.reason.drainTask'],
  ['routine-run', 'mobile.server.update.reason.routineRun'],
  ['channel-work', 'mobile.server.update.reason.channelWork'],
  ['provider-process', 'mobile.server.update.reason.providerProcess'],
  ['remote-desktop', 'mobile.server.update.reason.remoteDesktop'],
  ['browser-view', 'mobile.server.update.reason.browserView'],
  ['file-transfer', 'mobile.server.update.reason.fileTransfer'],
  ['browser-control', 'mobile.server.update.reason.browserControl'],
  ['update-operation', 'mobile.server.update.reason.updateOperation'],
  ['initialization', 'mobile.server.update.reason.initialization'],
]);

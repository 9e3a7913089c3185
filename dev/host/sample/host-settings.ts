/*
 * Gives the time zone, quiet hours, spending and update state that a sample host starts with. A
 * lookup by host name takes the host's own entry, or a shared default for one that has none, so
 * callers get complete settings either way. The entries hand out the objects of this module, not
 * copies: whoever changes a result changes it for the next caller too.
 */
import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import type { HostUpdateStatus } from '#/contracts/hosts/host-update';
import {
  QUIET_HOURS_DEFAULT,
  type QuietHoursSettings,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import type { SpendCapSettings } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import type { HostName } from './host-content';

type Settings = {
  /**
   * Quiet hours such as 22:30 to 06:45 carry no zone of their own.
   */
  timezone: string;
  quietHours: QuietHoursSettings;
  spendCap: SpendCapSettings;
  /** What each agent has cost this month, in cents. */
  spent: Record<string, number>;
  /** Providers that are not in it; Codex unless others are named. */
  notCounted?: string[];
  update: HostUpdateStatus;
  release: HostReleaseStatus;
};

/**
 * The studio uses this as it stands; the others spread it first and then override. A host that is
 * up to date has to set availableVersion to null itself, or 2.5.0 would stay in it.
 */
const update: HostUpdateStatus = {
  phase: 'available',
  currentVersion: '2.4.0',
  availableVersion: '2.5.0',
  progress: null,
  errorCode: null,
  remoteUpdates: 'allowed',
  autoDownload: true,
  autoInstall: false,
  restart: null,
};

const NEW_HOST: Settings = {
  timezone: 'Europe/Berlin',
  quietHours: QUIET_HOURS_DEFAULT,
  spendCap: { capCents: null, warnAtPercent: 80, hardStop: false },
  spent: {},
  update: { ...update, phase: 'up-to-date', currentVersion: '2.5.0', availableVersion: null },
  release: { phase: 'up-to-date', method: 'self-update', latestVersion: '2.5.0' },
};

/**
 * The keys of spent are agent ids within that host. The library has used 60 of 500 cents, 12
 * percent, and so is far from its 80.
 */
const HOST_SETTINGS: Partial<Record<HostName, Settings>> = {
  studio: {
    timezone: 'Europe/Berlin',
    quietHours: { enabled: true, start: '22:30', end: '06:45', days: [0, 1, 2, 3, 4] },
    // Thirty of twenty dollars: it was a launch month.
    spendCap: { capCents: 2000, warnAtPercent: 80, hardStop: false },
    spent: { bruno: 1480, mira: 910, yulia: 370, chinatsu: 240 },
    update,
    release: { phase: 'available', method: 'self-update', latestVersion: '2.5.0' },
  },
  workshop: {
    timezone: 'Europe/Amsterdam',
    quietHours: QUIET_HOURS_DEFAULT,
    spendCap: { capCents: null, warnAtPercent: 80, hardStop: false },
    spent: { hydrologist: 1120, papers: 85 },
    update: { ...update, phase: 'up-to-date', availableVersion: null, remoteUpdates: 'managed' },
    release: { phase: 'up-to-date', method: 'container', latestVersion: '2.4.0' },
  },
  library: {
    timezone: 'Asia/Tokyo',
    quietHours: QUIET_HOURS_DEFAULT,
    spendCap: { capCents: 500, warnAtPercent: 80, hardStop: true },
    spent: { shiori: 60 },
    update: { ...update, currentVersion: '1.9.0' },
    release: { phase: 'available', method: 'manual', latestVersion: '2.5.0' },
  },
};

export const settingsOf = (host: HostName): Settings => HOST_SETTINGS[host] ?? NEW_HOST;

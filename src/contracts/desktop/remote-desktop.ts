/*
 * Holds the values with which a host reports on remote control of its computer, along with the
 * reasons for a session's end and two preferences. Closed sets are const arrays from which the
 * types are derived, and the guards for check states, platforms and routes use the same arrays, so
 * type and check change together. The record guards check each member by itself and not how
 * members relate.
 */
import { isDateTimeText } from '../values/date-time-text';
import {
  anyOf,
  integerFrom,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isString } from '../values/value-guards';

export const REMOTE_DESKTOP_SETUP_CAPABILITY = 'remote-desktop-setup';

export const REMOTE_DESKTOP_CHECK_STATES = [
  'not-checked',
  'checking',
  'allowed',
  'blocked',
  'unavailable',
  'failed',
] as const;
export type RemoteDesktopCheckState = (typeof REMOTE_DESKTOP_CHECK_STATES)[number];

const PLATFORMS = ['darwin', 'win32', 'linux'] as const;
/**
 * The group is optional, so the pattern takes empty text or exactly four digits: "0427" fits,
 * "427" and "04275" don't.
 */
const TEST_CODE = /^(?:[0-9]{4})?$/;

/** Whether the host's computer is ready to be seen and driven from afar. */
export type RemoteDesktopSetupStatus = {
  platform: (typeof PLATFORMS)[number];
  hostName: string;
  /** The account that the host runs as. */
  username: string;
  /** Null when it was never checked. */
  checkedAt: string | null;
  screenRecording: RemoteDesktopCheckState;
  accessibility: RemoteDesktopCheckState;
  service: RemoteDesktopCheckState;
  displays: RemoteDesktopCheckState;
  guiSession: RemoteDesktopCheckState;
  /** Before the setup takes effect. */
  restartRequired: boolean;
  /**
   * A whole number from 0; the guard sets no upper limit of its own.
   */
  activeSessions: number;
  message: string | null;
};

export type RemoteDesktopTestStatus = {
  active: boolean;
  mouse: boolean;
  keyboard: boolean;
  /** Four digits, or empty. */
  code: string;
};

const isCheckState = anyOf(REMOTE_DESKTOP_CHECK_STATES);

/**
 * In checkedAt the length is tested before the date, so overlong text never reaches
 * isDateTimeText. Null passes there, but a missing member fails the record.
 */
export const isRemoteDesktopSetupStatus = recordGuard<RemoteDesktopSetupStatus>({
  platform: anyOf(PLATFORMS),
  hostName: textUpTo(255),
  username: textUpTo(255),
  checkedAt: nullableOf(
    (value): value is string => isString(value) && value.length <= 40 && isDateTimeText(value),
  ),
  screenRecording: isCheckState,
  accessibility: isCheckState,
  service: isCheckState,
  displays: isCheckState,
  guiSession: isCheckState,
  restartRequired: isBoolean,
  activeSessions: integerFrom(0),
  message: nullableOf(textUpTo(1000)),
});

export const isRemoteDesktopTestStatus = recordGuard<RemoteDesktopTestStatus>({
  active: isBoolean,
  mouse: isBoolean,
  keyboard: isBoolean,
  code: textMatching(TEST_CODE),
});

/** Why a session ended or never began. */
export const REMOTE_DESKTOP_ERROR_CODES = [
  'host_unavailable',
  'host_permissions_required',
  'session_capacity_reached',
  'session_expired',
  'session_revoked',
  'protocol_mismatch',
  'connection_failed',
] as const;
export type RemoteDesktopErrorCode = (typeof REMOTE_DESKTOP_ERROR_CODES)[number];

/** Whether remote sessions outlive a run of the desktop app. */
export type RemoteSessionReusePreference = { keepBetweenRuns: boolean };
export const DEFAULT_REMOTE_SESSION_REUSE_PREFERENCE: RemoteSessionReusePreference = {
  keepBetweenRuns: true,
};

/**
 * Adding a route here widens the type and makes isRemoteNetworkRoute accept it at once.
 */
export const REMOTE_NETWORK_ROUTES = ['vosel-bot', 'private'] as const;
export type RemoteNetworkRoute = (typeof REMOTE_NETWORK_ROUTES)[number];
export const DEFAULT_REMOTE_NETWORK_ROUTE: RemoteNetworkRoute = 'vosel-bot';
export const isRemoteNetworkRoute = anyOf(REMOTE_NETWORK_ROUTES);

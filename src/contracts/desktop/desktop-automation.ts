import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  recordGuard,
} from '../values/record-guard';
import { isFiniteNumber, isIdentifier, isString } from '../values/value-guards';

/** The apps of the computer that agents can be allowed to use. */
export const MAC_AUTOMATION_TARGETS = [
  'calendar',
  'contacts',
  'mail',
  'notes',
  'reminders',
  'messages',
  'safari',
] as const;
export const MAC_AUTOMATION_STATUSES = ['granted', 'denied', 'failed'] as const;

export const COMPUTER_USE_STATUSES = [
  'unsupported',
  'driver-missing',
  'permissions-required',
  'ready',
  'error',
] as const;

/** A program that an agent left running. */
export type BackgroundProcess = {
  id: string;
  pid: number;
  command: string;
  startedAt: number;
  /** The network ports that it holds. */
  ports: number[];
  agentId: string | null;
};

export const isBackgroundProcess = recordGuard<BackgroundProcess>({
  id: isIdentifier,
  pid: integerFrom(1),
  command: isString,
  startedAt: isFiniteNumber,
  ports: listOf(integerFrom(1, 65535)),
  agentId: isNullableIdentifier,
});

/** Whether a preferred provider was chosen by the app or by the user. */
export const isPreferredProviderSource = anyOf(['auto', 'user']);

type DesktopAccount = { status: string; local?: unknown };

export function isLocalAccount(account: DesktopAccount): boolean {
  return account.status === 'signed_in' && account.local === true;
}

/** Signed in to the account service, not just on this computer. */
export function hasCentralAccount(account: DesktopAccount): boolean {
  return account.status === 'signed_in' && account.local !== true;
}

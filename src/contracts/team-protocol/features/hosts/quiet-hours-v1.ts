import { isClockTime } from '../../../values/date-time-text';
import { areDistinct, integerFrom } from '../../../values/record-guard';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  empty,
  fields,
  guarded,
  list,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const QUIET_HOURS_CAPABILITY = 'quiet-hours-v1';

export const QUIET_HOURS_ROUTES = {
  settings: '/v1/admin/host/quiet-hours',
  update: '/v1/admin/host/quiet-hours/update',
} as const;

export type QuietHoursSettings = {
  enabled: boolean;
  /** HH:MM, as is `end`. An end that is not after the start falls on the next day. */
  start: string;
  end: string;
  /** 0 for Sunday to 6 for Saturday. */
  days: number[];
};

export type QuietHoursSnapshot = QuietHoursSettings & {
  /** Whether they are in force now. */
  active: boolean;
  /** The time zone in which the start and the end are read. */
  timezone: string;
};

export const QUIET_HOURS_DEFAULT: QuietHoursSettings = {
  enabled: false,
  start: '22:00',
  end: '07:00',
  days: [0, 1, 2, 3, 4, 5, 6],
};

const isWeekday = integerFrom(0, 6);
const clockTime = guarded(isClockTime, 'clock time');

const SETTINGS = {
  enabled: boolean,
  start: clockTime,
  end: clockTime,
  days: list(guarded(isWeekday, 'weekday'), 7),
};

const snapshot = fields({
  ...SETTINGS,
  active: boolean,
  timezone: string(100),
} satisfies CodecsOf<QuietHoursSnapshot>);

export const QUIET_HOURS_CODECS: RouteCodecs = new Map([
  [QUIET_HOURS_ROUTES.settings, adminRoute(empty, snapshot)],
  [QUIET_HOURS_ROUTES.update, adminRoute(fields(SETTINGS), snapshot)],
]);

export function decodeQuietHoursSnapshot(value: unknown): QuietHoursSnapshot | null {
  try {
    return snapshot(value);
  } catch {
    // The callers have a text of their own for an unreadable answer.
    return null;
  }
}

export function validQuietHoursSettings({ start, end, days }: QuietHoursSettings): boolean {
  return (
    isClockTime(start) &&
    isClockTime(end) &&
    start !== end &&
    days.every(isWeekday) &&
    areDistinct(days)
  );
}

/** The minutes from midnight to a clock time. */
export function clockMinutes(clock: string): number {
  return Number(clock.slice(0, 2)) * 60 + Number(clock.slice(3, 5));
}

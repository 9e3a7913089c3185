/*
 * Turns saved settings, or the default where there are none, into a form draft, changes its days
 * and tells what keeps it from being saved. Draft and toggle both keep the days ascending.
 */
import {
  clockMinutes,
  QUIET_HOURS_DEFAULT,
  type QuietHoursSettings,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import type { MobileKey } from '#/i18n/mobile-translate';

/**
 * The Set drops duplicates and the copy spares the caller's array from the in-place sort: [5, 1,
 * 5] becomes [1, 5].
 */
const inOrder = (days: readonly number[]) => [...new Set(days)].sort((a, b) => a - b);

/** What the form shows of a server's quiet hours. */
export function quietHoursDraft(settings: QuietHoursSettings | null): QuietHoursSettings {
  const { enabled, start, end, days } = settings ?? QUIET_HOURS_DEFAULT;
  return { enabled, start, end, days: inOrder(days) };
}

export const toggleDay = (days: readonly number[], day: number): number[] =>
  days.includes(day) ? days.filter((other) => other !== day) : inOrder([...days, day]);

/** Why they can't be saved; null when they can. */
export function quietHoursProblem({ enabled, start, end, days }: QuietHoursSettings) {
  // Equal times are refused even while switched off; missing days matter only when switched on.
  if (start === end) return 'mobile.appPage.quietHours.invalid' satisfies MobileKey;
  if (enabled && days.length === 0) return 'mobile.appPage.quietHours.noDays' satisfies MobileKey;
  return null;
}

/**
 * Equal times count as the next day here, though quietHoursProblem refuses them.
 */
export const endsNextDay = ({ start, end }: QuietHoursSettings): boolean =>
  clockMinutes(end) <= clockMinutes(start);

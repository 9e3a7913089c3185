/*
 * Checks that spending cap and quiet hours bodies survive the route codec and the decoder
 * unchanged, and that settings breaking a type or a rule are refused with the feature's text. The
 * tables start from a valid sample and change one member per row, so a refusal can be traced to
 * that member.
 */
import { expect, test } from 'vitest';
import {
  clockMinutes,
  QUIET_HOURS_CODECS,
  QUIET_HOURS_DEFAULT,
  QUIET_HOURS_ROUTES,
  decodeQuietHoursSnapshot as readQuietHours,
} from '../team-protocol/features/hosts/quiet-hours-v1';
import {
  SPEND_CAP_CODECS,
  SPEND_CAP_MAX_CENTS,
  SPEND_CAP_ROUTES,
} from '../team-protocol/features/hosts/spend-cap-v1';
import {
  decodeQuietHoursSnapshot,
  decodeSpendCapSnapshot,
  parseQuietHoursSettings,
  parseSpendCapSettings,
} from './spend-cap-and-quiet-hours-bodies';

/**
 * The cap sits exactly on the maximum, so its acceptance and the refusal of one cent more in the
 * table below pin the limit from both sides.
 */
const cap = { capCents: SPEND_CAP_MAX_CENTS, warnAtPercent: 80, hardStop: true };
const spending = {
  ...cap,
  spentCents: 1234.5,
  monthStart: '2026-03-01',
  state: 'normal',
  agents: [{ agentId: 'mira', name: 'Mira', spentCents: 1234.5 }],
  notCounted: ['Subscriptions'],
};
const quiet = { ...QUIET_HOURS_DEFAULT, enabled: true };

test('the answers pass the route and the decoder alike', () => {
  const wireCap = SPEND_CAP_CODECS.get(SPEND_CAP_ROUTES.update)?.response(200, spending);
  expect(decodeSpendCapSnapshot(wireCap)).toStrictEqual(spending);
  const snapshot = { ...quiet, active: false, timezone: 'Europe/Berlin' };
  const wireQuiet = QUIET_HOURS_CODECS.get(QUIET_HOURS_ROUTES.settings)?.response(200, snapshot);
  expect(decodeQuietHoursSnapshot(wireQuiet)).toStrictEqual(snapshot);
  // These are settings without `active` and `timezone`, so they are no snapshot: the feature's
  // reader answers null where the wrapper throws.
  expect(readQuietHours(quiet)).toBeNull();
  expect(() => decodeQuietHoursSnapshot(quiet)).toThrow('Invalid quiet hours.');
});

test.each([
  ['no cap', { capCents: null }, true],
  ['a cap of nothing', { capCents: 0 }, false],
  ['a cap above the highest', { capCents: SPEND_CAP_MAX_CENTS + 1 }, false],
  ['a cap as text', { capCents: '100' }, false],
  ['a warning at 0 %', { warnAtPercent: 0 }, false],
  ['no word on stopping', { hardStop: undefined }, false],
])('spend cap settings: %s', (_, change, accepted) => {
  const settings = { ...cap, ...change };
  // The extra member `by` must be gone from the result, which toStrictEqual would otherwise
  // report.
  if (accepted) expect(parseSpendCapSettings({ ...settings, by: 1 })).toStrictEqual(settings);
  else expect(() => parseSpendCapSettings(settings)).toThrow('Invalid spending cap.');
});

// The last column holds the days expected back, or null when the settings must be refused.
test.each([
  ['days are sorted', { days: [5, 1, 3] }, [1, 3, 5]],
  ['eight days', { days: [0, 1, 2, 3, 4, 5, 6, 0] }, null],
  ['a day as text', { days: ['1'] }, null],
  ['a day twice', { days: [1, 1] }, null],
  ['no time of day', { start: '24:00' }, null],
  ['an end at the start', { end: QUIET_HOURS_DEFAULT.start }, null],
])('quiet hours: %s', (_, change, days) => {
  const settings = { ...quiet, ...change };
  if (days) expect(parseQuietHoursSettings(settings)).toStrictEqual({ ...settings, days });
  else expect(() => parseQuietHoursSettings(settings)).toThrow('Invalid quiet hours.');
});

test('a clock time counts from midnight', () => {
  // 7 × 60 + 5 = 425.
  expect(clockMinutes('07:05')).toBe(425);
});

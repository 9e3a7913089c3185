/*
 * Pins down which run nextRoutineAt picks and how upcomingTimeText words a time. Both tables use
 * one fixed now and times written in UTC, while the wording is checked in a zone ahead of UTC.
 */
import { expect, test } from 'vitest';
import type { RoutineCalendar } from '#/contracts/automation/routines';
import { textFor } from '#/i18n/text-bundle';
import { nextRoutineAt, upcomingTimeText } from './next-routine';

const zone = 'Europe/Berlin';
/**
 * The zone is at UTC+1 now and at UTC+2 after the change, so 29T21:59Z is still 23:59 on Sunday
 * and 29T22:00Z is already Monday.
 */
const now = Date.parse('2026-03-28T22:00:00.000Z');

const routine = (id: string, change: object = {}) => ({
  id,
  active: true,
  owner: { kind: 'agent', id: 'mira' },
  ...change,
});
const routines = [
  routine('news'),
  routine('paused', { active: false }),
  routine('standup', { owner: { kind: 'channel', id: 'team' } }),
];
/**
 * Only day, hour and minute are given: '30T08:00' becomes 2026-03-30T08:00:00.000Z.
 */
const run = (routineId: string, time: string, status = 'scheduled') => ({
  routineId,
  status,
  at: `2026-03-${time}:00.000Z`,
});

test.each([
  ['the earliest of several', [run('news', '30T08:00'), run('news', '29T08:00')], '29T08:00'],
  ['one that waits for its turn', [run('news', '28T22:30', 'queued')], '28T22:30'],
  ['none that is over', [run('news', '28T21:59'), run('news', '28T23:00', 'succeeded')], null],
  ['none of a paused routine', [run('paused', '29T08:00')], null],
  ['none of a channel', [run('standup', '29T08:00')], null],
])('the next routine: %s', (_, runs, expected) => {
  // The fixtures hold just the fields that nextRoutineAt reads, hence the cast.
  const calendar = { routines, runs } as unknown as RoutineCalendar;
  // An expected null passes through the && unparsed.
  const at = expected && Date.parse(`2026-03-${expected}:00.000Z`);
  expect(nextRoutineAt(calendar, now)).toBe(at);
});

// It is 23:00, and the clocks go forward in the night.
test.each([
  ['28T22:30', 'Today at 11:30 PM'],
  ['28T23:15', 'Tomorrow at 12:15 AM'],
  ['29T21:59', 'Tomorrow at 11:59 PM'],
  ['29T22:00', 'Mon at 12:00 AM'],
])('%s is %s', (time, expected) => {
  const text = upcomingTimeText(Date.parse(`2026-03-${time}:00.000Z`), now, zone, textFor('en'));
  expect(text.replace(/\s/g, ' ')).toBe(expected);
});

/*
 * Checks when a saved row may stand in for a live one, by giving the same rows different answered
 * sources and a test of what is still known.
 */
import { expect, test } from 'vitest';
import { withCachedRows } from './tab-frames';

type Row = { id: string; from: string; at: number };
const row = (id: string, from: string, at = 0): Row => ({ id, from, at });

const shown = (
  live: Row[],
  saved: Row[] | null,
  settled: string[],
  known?: (row: Row) => boolean,
) =>
  withCachedRows(live, saved, {
    key: ({ id }) => id,
    source: ({ from }) => from,
    settled: (source) => settled.includes(source),
    known,
    compare: (one, other) => one.at - other.at,
  }).map(({ id, at }) => `${id}${at}`);

test.each<[string, string[], string[], ((row: Row) => boolean)?]>([
  ['stands in until its source has answered', ['calendar'], ['a1', 'b2', 'c3']],
  ['goes with the answer, also when that lacks it', ['calendar', 'agent:b'], ['b2', 'c3']],
  ['goes when nobody knows any more what it is about', [], ['b2', 'c3'], ({ id }) => id !== 'a'],
])('a saved row %s', (_, settled, expected, known) => {
  const live = [row('b', 'agent:b', 2), row('c', 'calendar', 3)];
  // The saved c loses to the live one of the same key, so its 9 never shows. Row a comes from
  // "agent:b", not from the calendar, and sorts to the front by its time 1.
  const saved = [row('c', 'calendar', 9), row('a', 'agent:b', 1)];
  expect(shown(live, saved, settled, known)).toEqual(expected);
});

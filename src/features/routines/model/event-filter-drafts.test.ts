/*
 * Checks the way between saved event filters and the texts of a form, in both directions, and
 * which pointers can be saved. One test also takes the drafts through the shared form rules, with
 * a record that changes while the form is open.
 */
import { expect, test } from 'vitest';
import { draftIn, followRecord, openForm } from '#/shared/lib/form-rules';
import {
  eventFilterDraftsValid,
  eventFiltersFromDrafts,
  filterDrafts,
} from './event-filter-drafts';

// Blanks are trimmed only to read JSON: ' 7' becomes 7, while ' build ok ' is no JSON and keeps
// them.
test.each([
  ['42', 42],
  [' 7', 7],
  ['"42"', '42'],
  ['true', true],
  ['null', null],
  ['', ''],
  [' build ok ', ' build ok '],
  ['{"a":1}', '{"a":1}'],
  ['[]', '[]'],
  // More than a number can hold: JSON has no word for it.
  ['1e400', '1e400'],
])('the text %j means %j', (value, meant) => {
  expect(eventFiltersFromDrafts([{ id: 'new-1', pointer: ' /a ', value }])).toEqual([
    { pointer: '/a', value: meant },
  ]);
});

test('a saved filter comes back as it was', () => {
  // trim() removes the no-break space too, so that text would read as the number 42 if it were not
  // shown in quotes.
  const texts = ['42', '\u00a042', 'true', '"quoted"', 'build ok', ' a ', '', '{"a":1}'];
  const values = [42, 0.5, true, null, ...texts];
  const filters = values.map((value) => ({ pointer: '/a', value }));
  expect(eventFiltersFromDrafts(filterDrafts(filters))).toEqual(filters);
});

test('of two people who change the filters at a time, both get what they want', () => {
  const drafts = (...pointers: string[]) =>
    filterDrafts(pointers.map((pointer) => ({ pointer, value: 1 })));
  // Equal filters get ids that differ in their number of earlier twins, here 0 and 1. A new filter
  // in front leaves these ids as they are, which a plain index would not.
  const before = drafts('/a', '/a', '/b');
  const typed = before.map((one) => (one.pointer === '/b' ? { ...one, pointer: '/c' } : one));
  const form = openForm({ filters: before }, { filters: typed });
  const { filters } = draftIn(
    followRecord(form, { filters: drafts('/new', '/a', '/a', '/b') }, ['filters']),
  );
  expect(filters.map(({ pointer }) => pointer)).toEqual(['/new', '/a', '/a', '/c']);
});

test.each([
  ['', true],
  [' /a~0b~1c ', true],
  ['a', false],
  ['/a~2', false],
  [`/${'a'.repeat(2048)}`, false],
])('the pointer %j can be saved: %j', (pointer, isValid) => {
  expect(eventFilterDraftsValid([{ id: 'new-1', pointer, value: '' }])).toBe(isValid);
});

/*
 * Checks how a form merges what the user typed with a record that changes under it, and what then
 * counts as a change. Most tests open a form, let it follow a new record or a save, and read back
 * the draft and whether it differs from its base.
 */
import { expect, test } from 'vitest';
import { afterSave, draftIn, followRecord, isChanged, isSame, openForm } from './form-rules';

type Draft = { name: string; text: string };
const OLD: Draft = { name: 'Tea', text: 'Black' };

// The columns are what was typed, what changed elsewhere, what the form then shows, and whether
// that is a change. "Tea " equals the old "Tea" but for a blank, so it is dropped and "Chai" comes
// through.
test.each<[string, Partial<Draft>, Partial<Draft>, Partial<Draft>, boolean]>([
  ['untouched', {}, {}, {}, false],
  ['blanks at the ends', { name: ' Tea ' }, {}, { name: ' Tea ' }, false],
  ['typed', { name: 'Teas' }, {}, { name: 'Teas' }, true],
  ['untouched, changed elsewhere', {}, { name: 'Chai' }, { name: 'Chai' }, false],
  [
    'typed and taken back, changed elsewhere',
    { name: 'Tea ' },
    { name: 'Chai' },
    { name: 'Chai' },
    false,
  ],
  [
    'another field changed elsewhere',
    { name: 'Teas' },
    { text: 'Green' },
    { name: 'Teas', text: 'Green' },
    true,
  ],
  ['changed in both places', { name: 'Teas' }, { name: 'Chai' }, { name: 'Teas' }, true],
  [
    'changed to the same in both places',
    { name: 'Chai ' },
    { name: 'Chai' },
    { name: 'Chai ' },
    false,
  ],
])('%s', (_, typed, elsewhere, shown, changed) => {
  const form = followRecord(openForm(OLD, typed), { ...OLD, ...elsewhere });
  expect(draftIn(form)).toEqual({ ...OLD, ...shown });
  expect(isChanged(form)).toBe(changed);
});

test.each<[string, number[], number[], number[], boolean]>([
  ['one adds, and the other takes out', [1, 2, 6], [2], [2, 6], true],
  ['one takes out, and the other adds', [2], [1, 2, 6], [2, 6], true],
  ['both want the same', [2], [2], [2], false],
])('in a set, each member counts by itself: %s', (_, typed, elsewhere, shown, changed) => {
  const form = openForm({ days: [1, 2] }, { days: typed });
  // Naming `days` as a set merges it by member. From [1, 2], with [1, 2, 6] typed and [2]
  // elsewhere, 2 stays, 6 is new, and 1 is not brought back: [2, 6].
  const followed = followRecord(form, { days: elsewhere }, ['days']);
  expect(draftIn(followed).days).toEqual(shown);
  expect(isChanged(followed)).toBe(changed);
});

test.each<[string, Draft | null, string]>([
  ['in its own words', { name: 'TEAS', text: 'Black' }, 'TEAS'],
  ['without saying it', null, 'Teas'],
])('what the server has taken %s is no change, and follows the record again', (_, answer, name) => {
  const typed = { name: 'Teas' };
  const saved = afterSave(openForm(OLD, typed), typed, answer);
  expect(draftIn(saved).name).toBe(name);
  expect(isChanged(saved)).toBe(false);
  // Without an answer, the form still holds the old record as the last one told, so hearing that
  // one again must not undo the saved name.
  expect(followRecord(saved, answer ?? { ...OLD })).toBe(saved);
  expect(draftIn(followRecord(saved, { ...OLD, name: 'Chai' })).name).toBe('Chai');
});

test('only what is compared counts as a change', () => {
  const form = openForm({ id: 'tea', isOpen: false }, { isOpen: true });
  expect(isChanged(form, ({ id }) => id)).toBe(false);
});

test.each([
  [
    'the order of members and what is left out',
    { a: 1, b: undefined },
    { b: undefined, a: 1 },
    true,
  ],
  ['a list within', { tags: ['a ', 'b'] }, { tags: ['a', 'b'] }, true],
  ['a shorter list', { tags: ['a', 'b'] }, { tags: ['a'] }, false],
  ['nothing and an empty text', { a: null }, { a: '' }, false],
  ['passwords', { a: { exact: 'gull ' } }, { a: { exact: 'gull' } }, false],
])('%s: %j and %j', (_, one, other, same) => expect(isSame(one, other)).toBe(same));

/*
 * Runs tables of typed texts through the account rules and compares the normalized text, null or
 * error code that comes back.
 */
import { expect, test } from 'vitest';
import {
  normalizeEmailAddress,
  normalizeOneTimeCode,
  slugifyTeamServerName,
  validateProfileName,
} from './account-text-rules';

test.each([
  ['blanks and capitals go', ' Ada.L@Example.COM ', 'ada.l@example.com'],
  ['a capital without a composed form', 'J\u030c@example.com', '\u01f0@example.com'],
  ['a domain needs a dot', 'ada@example', null],
  ['one @ only', 'ada@b@example.com', null],
  ['no hidden signs', 'ada\u202e@example.com', null],
])('e-mail addresses: %s', (_, text, address) => {
  expect(normalizeEmailAddress(text)).toBe(address);
});

test.each([
  ['typed in groups', 'ab3d-ef7h ', 'AB3DEF7H'],
  ['too short', 'AB3DEF7', null],
  ['a sign that no code holds', 'AB3DEF70', null],
])('codes: %s', (_, text, code) => {
  expect(normalizeOneTimeCode(text)).toBe(code);
});

// The emoji is three code points, two signs and a joiner, so 27 of them make 81, one over the
// limit of 80.
test.each([
  ['  Ada \n King ', { name: 'Ada King', error: '' }],
  ['   ', { name: '', error: 'length' }],
  ['👩‍💻'.repeat(27), { error: 'length' }],
  ['ada\u202enimda', { error: 'unsafe' }],
  ['👩‍💻 Ada', { error: '' }],
  ['Gwen 🏴\u{e0067}\u{e0062}\u{e0077}\u{e006c}\u{e0073}\u{e007f}', { error: '' }],
  ['Gwen \u{e0067}\u{e0062}\u{e0077}\u{e006c}\u{e0073}\u{e007f}', { error: 'unsafe' }],
  // Stands for an emoji that is newer than the engine.
  ['Ada \u{1faff}', { error: '' }],
])('profile name %j', (text, checked) => {
  // A partial match, so rows may leave out the name.
  expect(validateProfileName(text)).toMatchObject(checked);
});

test('a name in any script has a slug', () => {
  // Accents in the range U+0300 to U+036F are dropped, but the voicing mark split off from ガ lies
  // outside it and is composed again.
  expect(['Café  No. 7!', 'ガレージ', '—'].map(slugifyTeamServerName)).toEqual([
    'cafe-no-7',
    'ガレージ',
    '',
  ]);
});

/*
 * Fixes the rules for names, types, sizes and texts of shared files by tables of inputs and
 * results. The functions are called directly with plain values, so no test depends on another.
 * Many rows sit right at a limit, which makes them the place to look before a limit is changed.
 */
import { expect, test } from 'vitest';
import {
  applyShareCaps,
  extensionForMime,
  inferMime,
  sanitizeShareName,
  sharedTextKind,
  shareMessageText,
  shortcutAgentId,
  uniqueShareName,
} from './share-rules';

const MIB = 1024 * 1024;
/**
 * A name of known length, so that the rows on cutting can count characters.
 */
const long = (count: number, end = '') => 'n'.repeat(count) + end;

// The long names are cut to 120 characters with the extension kept: 116 and ".pdf" make 120, and
// so do 110, a dot and 9. A blank or an emoji at the cut goes completely, which leaves 115 and
// ".pdf".
test.each([
  ['a path and signs that files may not have', '/docs/re:port?.pdf', null, 'report.pdf'],
  ['a path of Windows', 'C:\\docs\\report.pdf', null, 'report.pdf'],
  ['only dots', '...', null, 'shared-file'],
  ['no name', null, 'application/pdf', 'shared-file.pdf'],
  ['a path that leads upwards', '../..', null, 'shared-file'],
  ['a type that adds its extension', 'scan', 'image/jpeg', 'scan.jpg'],
  ['a type that is a pattern', 'scan', 'image/*', 'scan'],
  ['a long name', long(126, '.pdf'), null, long(116, '.pdf')],
  [
    'a long name with a long extension',
    `${long(110)}.${long(19)}`,
    null,
    `${long(110)}.${long(9)}`,
  ],
  ['a blank where it is cut', `${long(115)} ${long(9)}.pdf`, null, long(115, '.pdf')],
  ['an emoji where it is cut', `${long(115)}👩‍🚀${long(9)}.pdf`, null, long(115, '.pdf')],
])('a file with %s gets a clean name', (_, raw, mime, name) => {
  expect(sanitizeShareName(raw, mime)).toBe(name);
});

// Long runs of dots and blanks inside a name would make a backtracking pattern take quadratic
// time; the time limit catches that.
test('a name of dots does not hold the phone up', () => {
  const start = performance.now();
  sanitizeShareName(`a${'.'.repeat(100_000)}b${' '.repeat(100_000)}c`);
  expect(performance.now() - start).toBeLessThan(200);
});

// Names are compared without regard to case and to how an accent is composed, while the result
// keeps its own spelling. The number goes before the extension, but ".env" has none. In the last
// row 4 letters give way to " (2)", so that the name stays at 120 characters.
test.each([
  ['Photo.JPG', ['other.jpg'], 'Photo.JPG'],
  ['Photo.JPG', ['photo.jpg'], 'Photo (2).JPG'],
  ['Photo.JPG', ['photo.jpg', 'photo (2).jpg'], 'Photo (3).JPG'],
  ['.env', ['.env'], '.env (2)'],
  ['caf\u00e9.txt', ['cafe\u0301.txt'], 'caf\u00e9 (2).txt'],
  [long(116, '.pdf'), [long(116, '.pdf')], long(112, ' (2).pdf')],
])('%s beside %j is %s', (name, taken, unique) => {
  expect(uniqueShareName(name, taken)).toBe(unique);
});

test.each([
  ['what the app says', 'Text/Plain; charset=utf-8', null, 'a.bin', 'text/plain'],
  ['what was guessed', '*/*', 'image/png', 'a.heic', 'image/png'],
  ['the name', null, 'image/*', 'a.HEIC', 'image/heic'],
  ['nothing', null, null, 'a.bin', 'application/octet-stream'],
  ['a name that is no extension', null, null, 'constructor', 'application/octet-stream'],
])('the type follows from %s', (_, declared, guessed, name, mime) => {
  expect(inferMime(declared, guessed, name)).toBe(mime);
});

test('a type has one extension', () => {
  expect(['image/jpeg', 'TEXT/HTML;a=b', 'image/*', 'x/y', null].map(extensionForMime)).toEqual([
    'jpg',
    'html',
    null,
    null,
    null,
  ]);
});

// In the first row 100 and 100 fit, but 60 more would make 260 MiB, and from there on even a file
// of 1 byte is refused. A file that is too large by itself does not close the set for the others.
// The last row reaches exactly 250 MiB, and a file of unknown size still passes.
test.each([
  ['the set is full for all that follow', [100 * MIB, 100 * MIB, 60 * MIB, null, 1], 'ok ok - - -'],
  ['one file alone is too large', [120 * MIB, null, 10 * MIB], '- ok ok'],
  ['both limits are reached, not passed', [100 * MIB, 100 * MIB, 50 * MIB, null], 'ok ok ok ok'],
])('%s', (_, sizes, expected) => {
  expect(applyShareCaps(sizes).join(' ').replaceAll('too-large', '-')).toBe(expected);
});

// Only a text that is nothing but one web address is a link; blanks around it and capitals in the
// scheme do not matter.
test.each([
  [' https://tea.example/a?b ', 'link'],
  ['HTTP://tea.example', 'link'],
  ['https://tea.example and more', 'text'],
  ['mailto:ada@tea.example', 'text'],
  ['tea.example', 'text'],
  ['', 'text'],
])('"%s" is shared as a %s', (text, kind) => {
  expect(sharedTextKind(text)).toBe(kind);
});

// The subject becomes the first line unless the text already starts with it. Line ends are unified
// and blanks behind a line go, but indentation stays. Repeated lines may be part of the content,
// as the refrain and the brackets show.
test.each([
  ['repeats no line', 'Trip notes\nDay 1\n\nDay 1', 'Trip notes', 'Trip notes\nDay 1'],
  ['begins with the subject', 'Day 1  \r\n\r\nDay 2', ' Trip ', 'Trip\nDay 1\n\nDay 2'],
  ['needs no subject', 'Day 1', null, 'Day 1'],
  ['keeps the refrain of a song', 'La la\nOne\nLa la\nTwo', 'Song', 'Song\nLa la\nOne\nLa la\nTwo'],
  ['keeps all brackets', 'a {\n  b {\n  }\n}', null, 'a {\n  b {\n  }\n}'],
  ['keeps the blanks in front of a line', 'a\n  b', null, 'a\n  b'],
])('a message %s', (_, text, subject, message) => {
  expect(shareMessageText(text, subject)).toBe(message);
});

// The prefix alone or an id of 201 characters gives null, the same as a foreign shortcut.
test.each([
  ['share-agent:ada', 'ada'],
  ['share-agent:', null],
  [`share-agent:${'a'.repeat(201)}`, null],
  ['agent:ada', null],
  [null, null],
])('the shortcut %s leads to %s', (id, agentId) => {
  expect(shortcutAgentId(id)).toBe(agentId);
});

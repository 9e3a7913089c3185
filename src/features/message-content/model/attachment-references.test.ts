/*
 * Pins down how attachment markers are found, written and replaced in a text. Finding, renaming,
 * expanding and removing share one search, so the first table bears on them all. One test measures
 * time, since a text full of unfinished markers could make a search read the same stretch over and
 * over.
 */
import { describe, expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import {
  attachmentReferences,
  expandAttachmentReferences,
  removeAttachmentReferences,
  rewriteAttachmentReferences,
  serializeAttachmentReference,
} from './attachment-references';

describe('the markers in a text', () => {
  // A name ends at its first closing bracket, so `@[x @[y](attachment:1)` is one marker named `x
  // @[y`. An empty name matches nothing, and the search goes on behind it.
  test.each([
    ['two on a line', '@[a b](attachment:1) and @[c](attachment:2)', ['a b:1', 'c:2']],
    ['a name with brackets that open', '@[x @[y](attachment:1)', ['x @[y:1']],
    ['one behind an empty name', '@[](attachment:1 @[b](attachment:2)', ['b:2']],
    ['none across lines', '@[a\nb](attachment:1) @[c](attachment:2\n)', []],
    ['none without an id or an end', '@[a](attachment:) @[b](attachment:2', []],
    ['none that refers to something else', '@[Ann](agent:1)', []],
  ])('%s', (_, text, expected) => {
    const found = attachmentReferences(text);
    expect(found.map(({ name, attachmentId }) => `${name}:${attachmentId}`)).toEqual(expected);
    for (const { start, end, marker } of found) expect(text.slice(start, end)).toBe(marker);
  });

  test.each([
    ['beginnings of names', '@['],
    ['beginnings of ids', '@[a](attachment:'],
  ])('are found in one pass over %s', (_, piece) => {
    const start = ownTime();
    // The ending gets the text past the early return for texts without `](attachment:`, yet
    // completes no marker. The search thus has to deal with all 50,000 beginnings.
    attachmentReferences(`${piece.repeat(50_000)}](attachment:`);
    expect(ownTime() - start).toBeLessThan(500);
  });
});

test('a marker takes whatever name and id it is given', () => {
  // A run of closing brackets and line breaks in a name becomes one space, whereas an id simply
  // loses such signs. Left in, they would end the marker too early.
  expect(serializeAttachmentReference(' a]]\r\nb ', ' 1)\n2 ')).toBe('@[a b](attachment:12)');
  expect(serializeAttachmentReference(']\n', '1')).toBe('@[file](attachment:1)');
});

test('markers are renamed, written out or taken away', () => {
  const text = 'See @[old $&.txt](attachment:1), @[b](attachment:2).';
  expect(
    rewriteAttachmentReferences(text, ({ attachmentId }) =>
      attachmentId === '1' ? { name: 'new', attachmentId: '9' } : null,
    ),
  ).toBe('See @[new](attachment:9), b.');
  // `$&` and `$1` have a meaning in a replacement string. They come out unchanged because the
  // replacement is a function.
  expect(expandAttachmentReferences(text, ({ name }) => (name === 'b' ? '$1' : null))).toBe(
    'See old $&.txt, $1.',
  );
  expect(removeAttachmentReferences(text, '2')).toBe('See @[old $&.txt](attachment:1), .');
});

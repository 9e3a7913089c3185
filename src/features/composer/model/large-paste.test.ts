/*
 * Checks that an insertion longer than 4000 is split into the pasted text and the draft that
 * remains, with both texts and carets worked out from two bars.
 */
import { expect, test } from 'vitest';
import { largePastedText } from './large-paste';

const LONG = 'word '.repeat(1000);

/** What an input reports when the text replaces what stands between the two carets. */
function paste(marked: string, text: string) {
  const [before = '', selected = '', after = ''] = marked.split('|');
  const start = before.length;
  return largePastedText(
    before + selected + after,
    before + text + after,
    start,
    start + text.length,
  );
}

test.each([
  ['4000 letters stay', '||', 'x'.repeat(4000), null],
  ['one more does not', '||', 'x'.repeat(4001), ''],
  ['between two words', 'see || please', LONG, 'see  please'],
  ['that begins like the text behind it', 'a || word', LONG, 'a  word'],
  ['that ends like the text before it', 'word || b', LONG, 'word  b'],
  ['over a selection that it begins and ends like', '<|wo... |>', LONG, '<>'],
  ['an emoji that shares its first half with the one it replaces', '|😀|', `😁${LONG}`, ''],
])('%s', (_, marked, text, draft) => {
  expect(paste(marked, text)).toEqual(draft === null ? null : { text, draft });
});

// The new text passes the first length check with 5001, but only one letter differs, so the second
// gives null.
test('a letter typed into a long text is no paste', () => {
  expect(largePastedText(LONG, `${LONG}x`, LONG.length)).toBeNull();
});

// Both emoji begin with the same surrogate: the common start is 1 and must step back to 0.
test('no character is cut in two where nobody knows the caret', () => {
  expect(largePastedText('😀', `😁${LONG}`, 2)).toEqual({ text: `😁${LONG}`, draft: '' });
});

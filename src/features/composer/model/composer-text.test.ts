/*
 * Checks how the text of a composer stays right although the input reports edits, carets and its
 * last text late or in varying order. The tests play the input: they call select, edit and finish
 * as a keyboard would, and replace as the app does. Time matters, since a caret set by the app
 * holds only for a while, so the clock is a fake one that the tests move on.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ComposerText } from './composer-text';

/**
 * 5000 characters, enough to count as a long paste.
 */
const LONG = 'word '.repeat(1000);
const ann = '@[Ann](agent:1)';

beforeEach(() => void vi.useFakeTimers());

/** What an input tells when the user replaces its selection, in either order. */
function write(
  text: ComposerText,
  from: number,
  to: number,
  typed: string,
  tellsCaretFirst: boolean,
) {
  // The next text is built from what is shown, where a mention is just its name, not from the
  // stored draft.
  const next = text.shown.slice(0, from) + typed + text.shown.slice(to);
  const caret = from + typed.length;
  const select = () => text.select({ start: caret, end: caret });
  if (tellsCaretFirst) select();
  const paste = text.pasteIn(next, caret);
  text.edit(next, caret);
  if (!tellsCaretFirst) select();
  return paste;
}

describe.each([true, false])('when the caret is told first: %s', (isFirst) => {
  test('a list goes on where the return key was pressed', () => {
    const text = new ComposerText('- a\n- b');
    text.select({ start: 3, end: 3 });
    write(text, 3, 3, '\n', isFirst);
    // The return at 3 puts the caret at 4, and the new "- " moves it on to 6.
    expect([text.latest, text.caret]).toEqual(['- a\n- \n- b', 6]);
    expect(text.takeCaret(text.latest)).toBe(6);

    vi.advanceTimersByTime(1000);
    write(text, 6, 6, 'x', isFirst);
    expect([text.latest, text.caret, text.takeCaret(text.latest)]).toEqual([
      '- a\n- x\n- b',
      7,
      null,
    ]);
  });

  test('a return key on the empty line behind a list is an ordinary one', () => {
    const text = new ComposerText('- a\n\nb');
    text.select({ start: 4, end: 4 });
    write(text, 4, 4, '\n', isFirst);
    expect(text.latest).toBe('- a\n\n\nb');
  });

  test('a long paste over a selection that begins like it is found as a whole', () => {
    const text = new ComposerText(`${ann} wo or word`);
    text.select({ start: 5, end: 7 });
    // Both the selection and the paste begin with "wo", so comparing the texts alone would miss
    // those two letters. The draft is the shown text without the paste, hence its two spaces.
    expect(write(text, 5, 7, LONG, isFirst)).toEqual({ text: LONG, draft: '@Ann  or word' });
    expect(text.latest).toBe(`${ann} ${LONG} or word`);
  });
});

test('a caret keeps its place before what follows it, whatever the app puts in', () => {
  const text = new ComposerText('later');
  text.select({ start: 3, end: 3 });
  text.replace('first\nlater');
  // Two characters, "er", followed the caret. The new text has 11, so the caret lands at 9.
  expect(text.caret).toBe(9);
  text.select({ start: 3, end: 3 });
  expect(text.caret, 'told before the input had the new text').toBe(9);
  vi.advanceTimersByTime(1000);
  text.select({ start: 1, end: 4 });
  expect(text.caret, 'a range has no caret').toBe(-1);
});

test('the last word that a keyboard hands over is sent, and an old text is not', () => {
  const text = new ComposerText('');
  text.edit('see you tomorow', 15);
  expect(text.finish('see you tomorrow')).toBe(true);
  expect(text.latest).toBe('see you tomorrow');

  text.edit('hi @an', 6);
  text.replace(`hi ${ann} `);
  expect(text.finish('hi @an'), 'the input did not show the pick yet').toBe(false);
  expect(text.latest).toBe(`hi ${ann} `);
});

test.each(['', 'see you'])(
  'what the app adds to "%s" outlives an input that did not show it yet',
  (shown) => {
    const text = new ComposerText('');
    text.replace(shown);
    vi.advanceTimersByTime(1000);
    text.replace(`${shown} `);
    // Two changes in a row, so the input lags behind by more than one text.
    text.replace(`${shown} @`);
    expect(text.finish(shown)).toBe(false);
    expect(text.latest).toBe(`${shown} @`);
    vi.advanceTimersByTime(500);
    // Half a second later the caret is still handed out, behind the added space and sign. The next
    // test shows that after two seconds it is not.
    expect(text.takeCaret(text.latest), 'the input has the keyboard back').toBe(shown.length + 2);
  },
);

test('a caret that the user places later stays', () => {
  const text = new ComposerText('');
  text.replace('see you');
  vi.advanceTimersByTime(2000);
  expect(text.takeCaret(text.latest)).toBe(null);
});

test('what an input tells after its message has left does not come back', () => {
  const text = new ComposerText('');
  text.edit('hello', 5);
  text.close();
  // The draft is emptied after sending. Until open() is called, edits and last words from the
  // input are refused.
  text.replace('');
  expect(text.edit('hello ', 6)).toBe(false);
  expect(text.finish('hello ')).toBe(false);
  expect(text.latest).toBe('');
  text.open();
  expect(text.edit('h', 1)).toBe(true);
  expect(text.latest).toBe('h');
});

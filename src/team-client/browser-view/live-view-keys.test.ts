/*
 * Checks the key and paste inputs built for typed text, for a changed field and for the clipboard.
 * A helper cuts the key inputs down to short strings, so that each table row reads as the expected
 * strokes in order.
 */
import { expect, test } from 'vitest';
import { BROWSER_VIEW_MAX_CLIPBOARD_TEXT as MAX } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { LiveViewInput } from './live-view-input-queue';
import { pasteInput, textChangeInputs, typedTextInputs } from './live-view-keys';

/** The keys that go down, and the texts that they type. */
function brief(inputs: LiveViewInput[]): string[] {
  // Releases are left out. A line break or a tab therefore shows one entry, a character two: its
  // press and its text.
  return inputs.flatMap((input) => {
    if (input.type !== 'key' || input.action === 'up') return [];
    return input.action === 'down' ? `${input.key}:${input.code}` : `"${input.text}"`;
  });
}

test.each([
  ['aA7', ['a:KeyA', '"a"', 'A:KeyA', '"A"', '7:Digit7', '"7"']],
  ['é, ', ['é:', '"é"', ',:', '","', ' :Space', '" "']],
  ['\r\n\t', ['Enter:Enter', 'Enter:Enter', 'Tab:Tab']],
])('%j is typed key by key', (text, expected) => {
  expect(brief(typedTextInputs(text))).toEqual(expected);
});

const backspace = 'Backspace:Backspace';

// From "hello" to "help" the first three characters stay, two are deleted and "p" is typed. The
// family emoji is several code points but takes one Backspace.
test.each([
  ['hello', 'help', [backspace, backspace, 'p:KeyP', '"p"']],
  ['', 'h', ['h:KeyH', '"h"']],
  ['ab', 'abc', ['c:KeyC', '"c"']],
  ['abc', '', [backspace, backspace, backspace]],
  ['a👩‍👧', 'a', [backspace]],
])('from %j to %j', (before, after, expected) => {
  expect(brief(textChangeInputs(before, after))).toEqual(expected);
});

// In the second row the emoji's first half is the last unit that fits, so the cut falls one unit
// earlier. In the third it ends exactly at the limit and stays whole.
test.each([
  ['a'.repeat(MAX + 1), MAX],
  [`${'a'.repeat(MAX - 1)}😀`, MAX - 1],
  [`${'a'.repeat(MAX - 2)}😀`, MAX],
])('a paste ends where a host stops reading, but not inside a character', (text, length) => {
  expect(pasteInput(text)).toEqual({ type: 'paste', text: text.slice(0, length) });
});

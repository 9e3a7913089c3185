/*
 * Writes an instruction with its quoted selection and reads it back, then checks which messages
 * give null. The last blank line before a ">" divides the two, so an earlier quote stays in the
 * instruction.
 */
import { expect, test } from 'vitest';
import { parseSelectionInstruction, serializeSelectionInstruction } from './selection-instructions';

test.each([
  ['lines from another system', ' Explain this. ', 'a\r\nb\rc', 'Explain this.\n\n> a\n> b\n> c'],
  ['a paragraph', 'Explain this.', '\na\n\nb ', 'Explain this.\n\n> a\n> \n> b'],
  ['an instruction with a quote of its own', 'As in\n\n> x', 'a', 'As in\n\n> x\n\n> a'],
])('%s is quoted, and read back', (_, instruction, selected, message) => {
  expect(serializeSelectionInstruction(instruction, selected)).toBe(message);
  // Line ends and outer blanks are lost in writing, so the original selection can't be expected
  // back.
  const quote = selected.replace(/\r\n?/g, '\n').trim();
  expect(parseSelectionInstruction(message)).toEqual({ instruction: instruction.trim(), quote });
});

// Without an instruction the divider stands at 0, while a blank one is found only after trimming.
test.each([
  ['nothing was selected', serializeSelectionInstruction('Explain this.', ' ')],
  ['the quote ends before the text does', 'Look\n\n> a\nb'],
  ['the sign means something else', 'Look\n\n>a'],
  ['there is no instruction', '\n\n> a'],
  ['the instruction is blank', ' \n\n> a'],
])('a message is no instruction when %s', (_, message) => {
  expect(parseSelectionInstruction(message)).toBeNull();
});

/*
 * Checks what the return key does in a Markdown list, from the shown text to the wire text. A bar
 * marks the caret, and a helper puts in the line break first, as an input does, before asking for
 * the list edit. The last test carries such edits over to a text whose mentions are references.
 */
import { describe, expect, test } from 'vitest';
import { applyMarkdownListEdit, markdownListReturn } from './markdown-list-edit';

/** Presses the return key at the "|", and shows where the caret is then. */
function pressReturn(marked: string): string {
  const caret = marked.indexOf('|');
  const text = marked.replace('|', '');
  const typed = `${text.slice(0, caret)}\n${text.slice(caret)}`;
  // Null means an ordinary break, so the typed text stays, with the caret behind the break.
  const edit = markdownListReturn(text, typed, caret) ?? { text: typed, caret: caret + 1 };
  return `${edit.text.slice(0, edit.caret)}|${edit.text.slice(edit.caret)}`;
}

const CODE = '```';

describe('the return key', () => {
  // Counting on stops at the first gap: behind "1." the items 2 and 3 become 3 and 4, but 5 is not
  // the expected 4 and stays.
  test.each([
    ['goes on with a bullet, its indentation and its gap', '  *  tea|', '  *  tea\n  *  |'],
    ['counts on', '9) tea|', '9) tea\n10) |'],
    ['offers an open box behind a ticked one', '- [x] tea|', '- [x] tea\n- [ ] |'],
    ['takes the rest of the line along', '- tea| and milk', '- tea\n- | and milk'],
    [
      'counts the following items on, past blank and indented lines',
      '1. a|\n2. b\n\n   - x\n3. c\n5. d',
      '1. a\n2. |\n3. b\n\n   - x\n4. c\n5. d',
    ],
    ['leaves an item of another list alone', '1. a|\n2) b\n2. c', '1. a\n2. |\n2) b\n2. c'],
    ['ends the list on an empty item', '- tea\n- |\nmilk', '- tea\n|\nmilk'],
    ['breaks an ordinary line', 'tea|', 'tea\n|'],
    ['breaks a ruled line', '- - -|', '- - -\n|'],
    ['breaks before the text of an item', '-| tea', '-\n| tea'],
    ['breaks a line of code', `${CODE}\n- tea|`, `${CODE}\n- tea\n|`],
    ['goes on behind closed code', `${CODE}\na\n${CODE}\n- b|`, `${CODE}\na\n${CODE}\n- b\n- |`],
    ['goes on behind the item that held code', `- ${CODE}\n  a\n- b|`, `- ${CODE}\n  a\n- b\n- |`],
    ['breaks a line of code in an item', `- x\n\n  ${CODE}\n  - b|`, `- x\n\n  ${CODE}\n  - b\n|`],
    ['takes code signs in a line for text', `${CODE}a${CODE}\n- b|`, `${CODE}a${CODE}\n- b\n- |`],
  ])('%s', (_, before, after) => {
    expect(pressReturn(before)).toBe(after);
  });

  // These fail in turn on a caret below 0, an unchanged length and a length that grew by two.
  test('does nothing to a list when it replaces a selection, or when more was typed', () => {
    expect(markdownListReturn('- tea', '- tea\n', -1)).toBeNull();
    expect(markdownListReturn('- tea', '- te\n', 4)).toBeNull();
    expect(markdownListReturn('- tea', '- tea\nx', 5)).toBeNull();
  });
});

test('mentions around an edit of a list stay references', () => {
  const ann = '@[Ann](agent:1)';
  const wire = `1. ${ann}\n2. ${ann}\n3. ${ann}`;
  const shown = '1. @Ann\n2. @Ann\n3. @Ann';
  const edit = markdownListReturn(shown, shown.replace('\n', '\n\n'), 7);
  expect(edit && applyMarkdownListEdit(wire, shown, 7, edit)).toBe(
    `1. ${ann}\n2. \n3. ${ann}\n4. ${ann}`,
  );

  // Here the caret goes back from 9 to 7, so the whole change is applied as one edit.
  const empty = markdownListReturn('- @Ann\n- \n@Ann', '- @Ann\n- \n\n@Ann', 9);
  expect(empty && applyMarkdownListEdit(`- ${ann}\n- \n${ann}`, '- @Ann\n- \n@Ann', 9, empty)).toBe(
    `- ${ann}\n\n${ann}`,
  );
});

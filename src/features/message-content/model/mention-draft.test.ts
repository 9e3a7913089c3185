import { describe, expect, test } from 'vitest';
import {
  editMentionDraft,
  insertMention,
  mentionDraft,
  mentionQuery,
  plainMentionParts,
} from './mention-draft';

const ANN = '@[Ann](agent:1)';
const OTHER_ANN = '@[Ann](agent:2)';

test('references show as people write and read them', () => {
  const { text, mentions } = mentionDraft(`Hi ${ANN}, @[so be it](quote:5) @[x](future:1)`);
  expect(text).toBe('Hi @Ann, “so be it” @[x](future:1)');
  expect(mentions.map(({ start, end }) => text.slice(start, end))).toEqual(['@Ann', '“so be it”']);
});

describe('an edit of the displayed text', () => {
  // Each row holds the wire text, the seen text after the edit, the caret, and the new wire text.
  // Deleting either of two equal mentions leaves the same seen text, so the caret decides: 0 means
  // the first is gone, 5 the second.
  test.each([
    ['nothing changed', `${ANN} ok`, '@Ann ok', undefined, `${ANN} ok`],
    ['typing behind a mention', `${ANN} ok`, '@Ann ok!', undefined, `${ANN} ok!`],
    ['typing before a mention', `${ANN} ok`, 'A@Ann ok', undefined, `A${ANN} ok`],
    ['deleting a part of it', `${ANN} ok`, '@An ok', undefined, '@An ok'],
    ['replacing everything', `${ANN} ok`, 'new', undefined, 'new'],
    [
      'changing the words between two',
      `${ANN} and ${OTHER_ANN}`,
      '@Ann or @Ann',
      7,
      `${ANN} or ${OTHER_ANN}`,
    ],
    ['deleting the first of two alike', `${ANN} ${OTHER_ANN} `, '@Ann ', 0, `${OTHER_ANN} `],
    ['deleting the second of two alike', `${ANN} ${OTHER_ANN} `, '@Ann ', 5, `${ANN} `],
    ['a caret that tells nothing', `${ANN} ok`, '@Ann ok!', 2, `${ANN} ok!`],
    ['a caret far behind the change', `a ${ANN} b`, 'aa @Ann b', 9, `aa ${ANN} b`],
  ])('%s', (_, wireText, newText, caret, expected) => {
    expect(editMentionDraft(wireText, newText, caret)).toBe(expected);
  });
});

describe('what is being looked for', () => {
  // The range covers the "@" and ends at the caret, so " and" in the second row is not part of it.
  // The query is in lower case.
  test.each([
    ['at the very start', '@Ma', 3, { start: 0, end: 3, query: 'ma' }],
    ['a name of two words', 'hi @Ma Lo and', 9, { start: 3, end: 9, query: 'ma lo' }],
    ['nothing in an address', 'me@home', 7, null],
    ['nothing on the next line', '@Ma\nx', 5, null],
    ['nothing behind a second "@"', '@a@b', 4, null],
    ['nothing inside a mention', `${ANN} x`, 3, null],
    ['nothing without a caret', '@Ma', -1, null],
  ])('%s', (_, text, caret, expected) => {
    expect(mentionQuery(text, caret)).toEqual(expected);
  });
});

test('a picked mention replaces what was typed, behind another one', () => {
  const text = `${ANN} and @be today`;
  const query = mentionQuery(text, 12);
  expect(query).not.toBeNull();
  // A space is added behind the mention and the one already there stays, hence two.
  expect(insertMention(text, query ?? { start: 0, end: 0 }, { name: 'Ben', id: '2' })).toBe(
    `${ANN} and @[Ben](agent:2)  today`,
  );
});

describe('agents named in plain text', () => {
  const agents = [{ name: 'Ann' }, { name: 'Anna' }, { name: '' }, { name: 'C++ (old)' }];
  test.each([
    ['in any letter case', '(@ann)', ['(', '@ann=Ann', ')']],
    ['the longer name first', '@Anna', ['@Anna=Anna']],
    ['not within a word', '@Annabel a@Ann ü@Ann', ['@Annabel a@Ann ü@Ann']],
    ['with signs that patterns use', 'ask @C++ (old)', ['ask ', '@C++ (old)=C++ (old)']],
    ['in an empty text', '', []],
  ])('%s', (_, text, expected) => {
    const parts = plainMentionParts(text, agents);
    expect(parts.map((part) => part.text + (part.agent ? `=${part.agent.name}` : ''))).toEqual(
      expected,
    );
  });

  test('without agents a text stays whole', () => {
    // Without agents even an empty text gives one part, while with agents it gives none.
    expect(plainMentionParts('', [])).toEqual([{ text: '' }]);
  });
});

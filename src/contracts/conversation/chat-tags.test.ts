/*
 * Checks that references survive being written and read back, that they expand to readable text,
 * and that neither hostile input nor a cut quote causes trouble.
 */
import { expect, test } from 'vitest';
import {
  chatTagReferences,
  expandChatTagReferences,
  limitedQuoteText,
  serializeChatTagReference,
} from './chat-tags';

test.each([
  ['a plain name', 'Mira', 'mira'],
  ['brackets and line breaks', 'a] (b) [c]\r\n@[d](agent:e)', 'x)y'],
  ['per cent signs', '100 % %5D', '%29'],
  ['an emoji', '👩🏽‍🚀', ''],
  ['no name', '', 'mira'],
])('reads back %s', (_, name, id) => {
  const tag = serializeChatTagReference('quote', name, id);
  // The unfinished "@[ " takes three characters, hence the first start at 3, and must not swallow
  // the tag behind it. The second tag follows with no gap.
  const text = `@[ ${tag}${tag}`;
  const reference = { kind: 'quote', name, id };
  expect(chatTagReferences(text)).toEqual([
    { ...reference, start: 3, end: 3 + tag.length },
    { ...reference, start: 3 + tag.length, end: text.length },
  ]);
});

test.each([
  ['no tags at all', 'no tags at all'],
  ['@[notes.md](attachment:file-1)', '@[notes.md](attachment:file-1)'],
  ['by @[octocat](https://github.com/octocat)', 'by @[octocat](https://github.com/octocat)'],
  [`${serializeChatTagReference('agent', 'Mira', 'm')}: hi`, '@Mira: hi'],
  [serializeChatTagReference('quote', 'a\nb', 'm'), '“a\nb”'],
  [serializeChatTagReference('agent', serializeChatTagReference('skill', 'X', 'x'), 'm'), '@@X'],
])('%j reads %j', (text, plain) => {
  expect(expandChatTagReferences(text)).toBe(plain);
});

test.each([
  ['names without an end', '@['.repeat(100_000)],
  ['ids without an end', '@[](a:'.repeat(100_000)],
  ['tags inside tags', `${'@['.repeat(50_000)}${'](a:b)'.repeat(50_000)}`],
])('a hostile text of %s is read in no time', (_, text) => {
  expect(chatTagReferences(text).length).toBeLessThan(2);
  expect(expandChatTagReferences(text)).toContain('@[');
});

// Each rocket takes two code units, so the leading "a" moves the cut at 4000 into the middle of
// one.
test.each(['🚀'.repeat(3000), `a${'🚀'.repeat(3000)}`])(
  'a quote is not cut inside a character',
  (text) => {
    // Half a character can't be encoded.
    expect(() => encodeURIComponent(limitedQuoteText(text))).not.toThrow();
  },
);

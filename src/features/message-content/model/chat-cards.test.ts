/*
 * Pins down how a block of cards is read and how it is written as Markdown. The helper block
 * builds the JSON text, which goes through decodeChatCards and, for the lists, on to
 * cardsToMarkdown or replaceChatCardBlocks. The functions for links and for the language of a
 * fence are called directly.
 */
import { describe, expect, test } from 'vitest';
import { chatCardApp, chatCardLink, decodeChatCards, isChatCardsLanguage } from './chat-cards';
import { cardsToMarkdown, replaceChatCardBlocks } from './chat-cards-markdown';

const block = (kind: string, ...items: unknown[]) => JSON.stringify({ kind, items });

describe('the cards of a block', () => {
  // Limits count characters, while this emoji takes two units of a string: 250 of them exceed the
  // 200 of a title and leave 199 and an ellipsis, but 200 stay whole at a length of 400. The price
  // of 12 is dropped because it is a number, not a text.
  test.each([
    [
      'an e-mail needs a sender only',
      'email',
      { from: ' A\u202e\nB ', attachments: 250 },
      { from: 'A B', subject: '(no subject)', attachments: 99, labels: [], unread: false },
    ],
    ['counts are whole', 'email', { from: 'A', attachments: 2.5 }, { attachments: 0 }],
    [
      'long texts end in an ellipsis',
      'task',
      { title: '😀'.repeat(250) },
      { title: `${'😀'.repeat(199)}…` },
    ],
    ['texts that just fit stay', 'task', { title: '😀'.repeat(200) }, { title: '😀'.repeat(200) }],
    [
      'ratings have one decimal',
      'result',
      { title: 'A', rating: 4.45, price: 12 },
      { rating: 4.5, price: undefined },
    ],
    [
      'links with a password go',
      'file',
      { name: 'A', link: 'https://u:p@x.org' },
      { link: undefined },
    ],
  ])('%s', (_, kind, item, expected) => {
    // Only the fields named in the table are compared, so a case can leave out the others.
    expect(decodeChatCards(block(kind, item))?.items[0]).toMatchObject(expected);
  });

  // "constructor" is a name that plain objects inherit, so a kind looked up in one would seem to
  // exist. The last text is valid JSON, since blanks may follow a value, and fails by its length
  // alone.
  test.each([
    ['of an unknown kind', block('constructor', { title: 'A' })],
    ['without an item that can be shown', block('email', { subject: 'A' }, 'x')],
    ['that is no JSON', '{'],
    ['that is too long', `${block('task', { title: 'A' })}${' '.repeat(64_000)}`],
  ])('a block %s has none', (_, text) => {
    expect(decodeChatCards(text)).toBeNull();
  });

  test('only the first 50 items are read', () => {
    // Index 0 yields the number 0 instead of an item. It takes up one of the 50 places and is then
    // dropped, hence 49.
    const items = Array.from({ length: 60 }, (_, index) => index && { title: `${index}` });
    expect(decodeChatCards(block('task', ...items))?.items).toHaveLength(49);
  });
});

test('a link is one of the web, and names what it opens', () => {
  expect(chatCardLink('javascript:alert(1)')).toBeUndefined();
  // The 14 characters of the address and 2034 more are just the 2048 allowed. The leading blank
  // makes it one too long, as the length is measured before trimming.
  expect(chatCardLink(` https://x.org/${'a'.repeat(2034)}`)).toBeUndefined();
  expect(chatCardApp(chatCardLink('https://DOCS.google.com/spreadsheets/d/1'))).toBe('sheets');
  // The host has to match as a whole, so one that merely begins like a known host counts as the
  // web.
  expect(chatCardApp('https://docs.google.com.evil.org/')).toBe('web');
});

test('the language is the first word behind the fence', () => {
  expect(isChatCardsLanguage('  VOSEL-CARDS compact')).toBe(true);
  expect(isChatCardsLanguage('vosel-cards-x')).toBe(false);
});

describe('cards as markdown', () => {
  test.each([
    [
      'email',
      {
        from: 'A|B',
        subject: 'S [x]',
        unread: true,
        attachments: 3,
        snippet: '*s*',
        link: 'https://x.org/a(b)',
      },
      '- ● [S (x)](https://x.org/a%28b%29) — A B · 3 📎\n  ∗s∗',
    ],
    [
      'event',
      { title: 'E', start: '9', end: '10', meetLink: 'https://meet.google.com/a' },
      '- E — 9 – 10 · [Meet](https://meet.google.com/a)',
    ],
    ['event', { title: 'E', start: '9', allDay: true }, '- E — 9 (all day)'],
    ['file', { name: 'F' }, '- F'],
    ['task', { title: 'T', done: true, due: 'May' }, '- [x] T — May'],
    ['result', { title: 'R', rating: 4, badge: 'new' }, '- R — 4/5 · new'],
  ])('%s %#', (kind, item, expected) => {
    const cards = decodeChatCards(block(kind, item));
    expect(cards && cardsToMarkdown(cards)).toBe(expected);
  });

  test.each([
    [
      'a fence of four',
      `a\n\`\`\`\`vosel-cards\n${block('file', { name: '$&' })}\n\`\`\`\`\nb`,
      'a\n- $&\nb',
    ],
    [
      'two blocks',
      `~~~vosel-cards\n${block('file', { name: 'A' })}\n~~~\n~~~vosel-cards\n${block('file', { name: 'B' })}\n~~~`,
      '- A\n- B',
    ],
    [
      'lines that end as on Windows',
      `\`\`\`vosel-cards\r\n${block('file', { name: 'A' })}\r\n\`\`\`\r\nb`,
      '- A\r\nb',
    ],
  ])('%s', (_, markdown, expected) => {
    expect(replaceChatCardBlocks(markdown)).toBe(expected);
  });

  // The closing fence has to be as long as the opening one, so four backticks don't close a block
  // of three.
  test.each([
    ['an indented fence', ` \`\`\`vosel-cards\n${block('file', { name: 'A' })}\n\`\`\``],
    ['a fence that stays open', `\`\`\`vosel-cards\n${block('file', { name: 'A' })}\n\`\`\`\``],
    ['no cards', '```vosel-cards\n{}\n```'],
  ])('%s stays', (_, markdown) => {
    expect(replaceChatCardBlocks(markdown)).toBe(markdown);
  });
});

/*
 * Checks the rows that chatCardRows makes, above all how they tell times, against a clock that
 * stands at noon on 12 March 2026. Items go through decodeChatCards first, so the rows are built
 * from cleaned values, as they would be for a block in a message.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { chatCardRows } from './chat-card-rows';
import { decodeChatCards } from './chat-cards';

const english = textFor('en', 'en-GB');

beforeEach(() => {
  // The text names no zone, so this is local noon, and the times below without a zone fall on the
  // same days wherever the tests run.
  vi.useFakeTimers({ now: new Date('2026-03-12T12:00:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

function rowOf(kind: string, item: object) {
  const cards = decodeChatCards(JSON.stringify({ kind, items: [item] }));
  return cards && chatCardRows(cards, english)[0];
}

describe('when a mail came', () => {
  test.each([
    ['today', '2026-03-12T09:05:00', '9:05'],
    ['near today', '2026-03-10T09:05:00', 'Tue'],
    ['in this year', '2026-01-02', '2 Jan'],
    ['in another year', '2025-12-31', '31 Dec 2025'],
    ['as mails write it', 'Fri, 02 Jan 2026 09:30:00 +0000 (GMT)', '2 Jan'],
    ['with a blank between date and time', '2026-03-12 09:05', '9:05'],
    ['in words', 'tomorrow at 9', 'tomorrow at 9'],
    ['with dots, whose order nobody knows', '12.03.2026', '12.03.2026'],
  ])('%s', (_, time, expected) => {
    // A numeric hour may come as "9:05" or "09:05", depending on the locale; without its zero both
    // pass.
    expect(rowOf('email', { from: 'A', time })?.time?.replace(/^0/, '')).toBe(expected);
  });
});

describe('until when a tender is open', () => {
  // A date alone closes at 23:59:59, so at noon 12 March is still open and 11 March is not.
  test.each([
    ['2026-03-12', 'Closes today'],
    ['2026-03-12T11:59:00', 'Closed'],
    ['2026-03-11', 'Closed'],
    ['2026-04-01', '20 days left'],
    ['soon', 'soon'],
  ])('%s', (closing, expected) => {
    expect(rowOf('tender', { title: 'A', closing })?.time).toBe(expected);
  });
});

test('an event takes all day, or begins', () => {
  expect(rowOf('event', { title: 'A', allDay: true, start: '2026-03-12T09:05:00' })?.time).toBe(
    'All day',
  );
  expect(rowOf('event', { title: 'A', start: '2026-03-12T19:05:00' })?.time).toBe('19:05');
});

test('a detail line leaves out what is missing, and keeps a rating of 0', () => {
  expect(rowOf('result', { title: 'A', rating: 0, snippet: 'B' })?.detail).toBe('★ 0 · B');
  expect(rowOf('file', { name: 'A' })?.detail).toBeUndefined();
});

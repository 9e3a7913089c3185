/*
 * Pins down the pure decisions of the page model without rendering anything. The tables go from
 * the state of a read, through the obstacle and the kind of content, to what stands in place of or
 * above it, and last to the text key. Each step is tested by itself with literal inputs.
 */
import { expect, test } from 'vitest';
import {
  canReadAgain,
  type PageContent,
  pageState,
  readState,
  reasonText,
  stateOfAll,
} from './page-state';

/**
 * The order is that of the five columns below: for "failed", the third and fourth are forms and
 * get a bare "+", while both lists get "failure +".
 */
const CONTENTS: readonly PageContent[] = ['nothing', 'list', 'form', 'kept form', 'kept list'];

// What stands in place of the content is written "…!", what stands above it "… +".
test.each([
  [null, ['+', '+', '+', '+', '+']],
  ['loading', ['placeholders!', '+', '+', '+', '+']],
  ['away', ['reason!', 'reason +', 'reason +', 'reason +', 'reason +']],
  ['refused', ['reason!', 'reason!', 'reason!', 'reason +', 'reason +']],
  ['gone', ['reason!', 'reason!', 'reason!', 'reason +', 'reason +']],
  ['left', ['reason!', 'reason!', 'reason!', 'reason +', 'reason +']],
  ['failed', ['failure!', 'failure +', '+', '+', 'failure +']],
] as const)('what a page shows when the obstacle is "%s"', (obstacle, shown) => {
  const states = CONTENTS.map((content) => {
    const { instead, above } = pageState(obstacle, content);
    // With nothing above, the template gives " +", which `trim` cuts to "+".
    return instead ? `${instead}!` : `${above ?? ''} +`.trim();
  });
  expect(states).toEqual(shown);
});

test('a pull asks a server only once it is connected, and as long as it answers the user', () => {
  // `filter` keeps this order, so the expected list has to follow it.
  const obstacles = ['loading', 'away', 'refused', 'left', 'gone', 'failed', null] as const;
  expect(obstacles.filter(canReadAgain)).toEqual(['gone', 'failed', null]);
});

/**
 * Holds only "ada", so `hasEve` misses in each row that uses it, unless there is no data to look
 * through.
 */
const READ = { data: ['ada'], isError: false, isFetching: false };
const hasEve = (names: string[]) => names.includes('eve');

test.each([
  ['a list', READ, undefined, 'ready'],
  [
    'nothing yet, from a server that cannot be asked',
    { ...READ, data: undefined },
    hasEve,
    'loading',
  ],
  ['one that the list does not have', READ, hasEve, 'gone'],
  ['one that is newer than the list', { ...READ, isFetching: true }, hasEve, 'loading'],
  ['an old list, with nothing newer to be had', { ...READ, isError: true }, undefined, 'failed'],
  ['one that an old list does not have', { ...READ, isError: true }, hasEve, 'failed'],
])('%s', (_, read, isThere, state) => {
  expect(readState(read, isThere)).toBe(state);
});

test('a page waits for all that it reads before it tells what has failed', () => {
  expect(stateOfAll(['ready', 'failed', 'loading'])).toBe('loading');
  expect(stateOfAll(['ready', 'failed', 'ready'])).toBe('failed');
  // With no state to find, the fallback "ready" answers.
  expect(stateOfAll([])).toBe('ready');
});

/**
 * Has no `away` text: the bare case falls back to the general key, and `stale` counts only with
 * something beneath.
 */
const TEXTS = { failed: 'mobile.mailbox.loadFailed', stale: 'mobile.personal.offline' } as const;

test.each([
  ['a server that is away', 'away', {}, 'mobile.page.away'],
  ['the same above a form', 'away', { above: 'form' }, 'mobile.personal.offline'],
  ['a server that wakes', 'away', { isStarting: true, above: 'list' }, 'mobile.home.link.starting'],
  ['a read that has failed', 'failed', {}, 'mobile.mailbox.loadFailed'],
  ['a role that does not allow it', 'refused', {}, 'mobile.page.refused'],
] as const)('a page names %s', (_, obstacle, place, key) => {
  expect(reasonText(obstacle, TEXTS, place)).toBe(key);
});

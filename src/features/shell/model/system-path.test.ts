/*
 * Checks which route a system link leads to, once as the link that started the app and once as one
 * that arrives while it runs. The table runs with a live activity navigator set and the last test
 * without one, because that decides whether a running app gets null or a route.
 */
import { afterEach, expect, test } from 'vitest';
import { setLiveActivityNavigator } from '#/features/live-activity/model/live-activity-links';
import { redirectSystemPath } from './system-path';

const LAUNCHER = 'exp+vosel-bot://expo-development-client/?url=http%3A%2F%2F192.168.0.2%3A8081';
const ACTIVITY = 'vosel-bot://live-activity?server=studio&agent=a%2Fb';

let forget = () => {};
// Takes the navigator away after each case, or the last test would still find the one that the
// table set.
afterEach(() => forget());

test.each([
  ['the launcher of a development build', LAUNCHER, '/', null],
  ['an installed messenger', 'vosel-bot://slack-workspace?grant=x', null, null],
  [
    'a messenger that only looks like one',
    'vosel-bot://slack-workspaces',
    /^\/incoming-link\?/,
    /^\/incoming-link\?/,
  ],
  ['a live activity', ACTIVITY, '/chat/a%2Fb?serverId=studio', null],
  ['a live activity with a button', 'vosel-bot://live-activity?action={}&sig=x', '/', null],
  ['a share', 'vosel-bot://share?id=1', '/incoming-share?id=1', '/incoming-share?id=1'],
  ['the app itself', 'vosel-bot://', '/', '/'],
  ['a link of nobody', 'x'.repeat(1_000_000), /^\/incoming-link\?/, /^\/incoming-link\?/],
])('%s', (_, path, atStart, whileRunning) => {
  forget = setLiveActivityNavigator(() => {});
  // A pattern checks just the start of a route; a string or null has to match exactly.
  const expected = (route: string | RegExp | null) =>
    route instanceof RegExp ? expect.stringMatching(route) : route;
  expect(redirectSystemPath({ path, initial: true })).toEqual(expected(atStart));
  expect(redirectSystemPath({ path, initial: false })).toEqual(expected(whileRunning));
});

test('a live activity opens its chat by itself while nobody is there to open it', () => {
  expect(redirectSystemPath({ path: ACTIVITY, initial: false })).toBe(
    '/chat/a%2Fb?serverId=studio',
  );
});

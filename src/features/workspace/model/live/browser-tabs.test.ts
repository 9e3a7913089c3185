/*
 * Checks the functions on browser tabs: which tabs belong to an agent, which one it shows, how
 * tabs come and go, what a tab is called and where the address bar leads. The first tests share
 * one decoded list.
 */
import { expect, test } from 'vitest';
import {
  agentBrowserTab,
  agentBrowserTabs,
  browserAddressUrl,
  browserTabTitle,
  decodeMobileBrowserTabs,
  withBrowserTab,
  withoutBrowserTab,
} from './browser-tabs';

/**
 * `maps` has a number for its owner, and the thread t1 still gets it as a tab that nobody owns.
 */
const tabs = decodeMobileBrowserTabs([
  { id: 'mail', title: 'Mail', url: 'https://mail.example', ownerAgentId: 'mira' },
  { id: 'news', title: 'News', url: 'https://news.example', ownerAgentId: 'mira', extra: 1 },
  { id: 'maps', title: 'Maps', url: 'https://maps.example', ownerAgentId: 5, ownerThreadId: 't1' },
  {
    id: 'shop',
    title: 'Shop',
    url: 'https://shop.example',
    ownerAgentId: 'noor',
    ownerThreadId: 't1',
  },
  { id: 'broken', title: 'No address' },
]);
const state = { tabs, activeTabId: 'mail' };

test('an agent has its own tabs, and in a thread those that nobody else has there', () => {
  const ids = (threadId?: string) => agentBrowserTabs(state, 'mira', threadId).map(({ id }) => id);
  expect([ids(), ids('t1')]).toEqual([
    ['mail', 'news'],
    ['mail', 'news', 'maps'],
  ]);
});

// The tab asked for comes first, then the one in front. When that is `shop`, which is noor's, mira
// falls back to `news` of her own.
test.each([
  ['news', 'mail', 'news'],
  ['gone', 'mail', 'mail'],
  ['gone', 'shop', 'news'],
])('asked for %s while %s is in front, the agent shows %s', (tabId, activeTabId, expected) => {
  expect(agentBrowserTab({ tabs, activeTabId }, 'mira', tabId)?.id).toBe(expected);
});

test('a tab comes once, and the one in front leaves none there', () => {
  const [mail] = tabs;
  if (!mail) throw new Error('There is no tab.');
  // A tab already there gives back the same state object, not a copy.
  expect(withBrowserTab(state, mail)).toBe(state);
  expect(withBrowserTab(undefined, mail)).toEqual({ tabs: [mail], activeTabId: null });
  expect(withoutBrowserTab(state, 'mail')).toEqual({ tabs: tabs.slice(1), activeTabId: null });
});

// A blank title gives way to the host with its port, and an address without a host to the given
// fallback. Other titles keep their spaces.
test.each([
  [' \t', 'https://shop.example:8080/tea', 'shop.example:8080'],
  [' Tea ', 'https://shop.example', ' Tea '],
  ['', 'about:blank', 'New tab'],
  ['', 'tea', 'New tab'],
])('a tab titled "%s" at %s is called "%s"', (title, url, expected) => {
  expect(browserTabTitle({ title, url }, 'New tab')).toBe(expected);
});

// A dot, a port or a scheme marks an address; a lone word is searched for. A space makes even text
// with a scheme a search, with the scheme left out.
test.each([
  ['tea.example/green', 'https://tea.example/green'],
  ['localhost:8081', 'https://localhost:8081'],
  ['[::1]:80', 'https://[::1]:80'],
  ['HTTP://Tea', 'HTTP://Tea'],
  ['tea', 'https://duckduckgo.com/?q=tea'],
  ['green tea & milk', 'https://duckduckgo.com/?q=green%20tea%20%26%20milk'],
  ['https://green tea', 'https://duckduckgo.com/?q=green%20tea'],
])('the address bar takes %s to %s', (text, expected) => {
  expect(browserAddressUrl(text)).toBe(expected);
});

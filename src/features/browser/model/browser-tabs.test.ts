/*
 * Checks which tabs count as an agent's, which one it shows, and what adding and removing a tab
 * does to the state. The tests share one decoded list, some of whose entries are malformed on
 * purpose.
 */
import { expect, test } from 'vitest';
import {
  agentBrowserTab,
  agentBrowserTabs,
  decodeMobileBrowserTabs,
  withBrowserTab,
  withoutBrowserTab,
} from './browser-tabs';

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
  // In the thread, `maps` joins because the number 5 names no owner, while `shop` stays out
  // because it is another agent's.
  const ids = (threadId?: string) => agentBrowserTabs(state, 'mira', threadId).map(({ id }) => id);
  expect([ids(), ids('t1')]).toEqual([
    ['mail', 'news'],
    ['mail', 'news', 'maps'],
  ]);
});

// The tab asked for wins, then the one in front. With `shop` in front, which isn't this agent's,
// the later of its own two is shown.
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
  // `toBe` demands the very same object: a tab that is already there must not lead to a new state.
  expect(withBrowserTab(state, mail)).toBe(state);
  expect(withBrowserTab(undefined, mail)).toEqual({ tabs: [mail], activeTabId: null });
  expect(withoutBrowserTab(state, 'mail')).toEqual({ tabs: tabs.slice(1), activeTabId: null });
});

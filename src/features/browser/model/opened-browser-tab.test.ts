import { expect, test } from 'vitest';
import { createOpenedTabs } from './opened-browser-tab';

const tabOf = (id: string, ownerThreadId = 'chat') => ({
  id,
  title: id,
  url: `https://${id}.example/`,
  ownerAgentId: 'mira',
  ownerThreadId,
});
const shop = tabOf('shop');
const news = tabOf('news');
const bank = tabOf('bank');

test.each([
  ['what was pressed', 500, bank, 'bank'],
  ['not what the agent opens by itself', 5000, bank, null],
  ['nor what it opens in another thread', 500, tabOf('bank', 'another'), null],
])('the user follows %s', (_, afterMs, opened, expected) => {
  let time = 0;
  const openedTabs = createOpenedTabs(() => time);
  openedTabs.next({ tabs: [shop, news], tab: shop });
  openedTabs.pressed();
  time += afterMs;
  expect(openedTabs.next({ tabs: [shop, news, opened], tab: shop })).toBe(expected);
});

test('a tab that closes leads back to the one that opened it', () => {
  const openedTabs = createOpenedTabs();
  openedTabs.next({ tabs: [shop, news], tab: shop });
  openedTabs.pressed();
  openedTabs.next({ tabs: [shop, news, bank], tab: shop });
  openedTabs.next({ tabs: [shop, news, bank], tab: bank });
  expect(openedTabs.next({ tabs: [shop, news], tab: news })).toBe('shop');
});

/*
 * Feeds createOpenedTabs one snapshot of the tabs after another and checks which tab the last call
 * names. The first snapshot only sets a baseline: a tab counts as opened when the snapshot before
 * did not hold it.
 */
import { expect, test } from 'vitest';
import { createOpenedTabs } from './opened-browser-tab';

const isDriving = true;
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
  ['what was pressed', 500, bank, isDriving, 'bank'],
  ['not what the agent opens by itself', 5000, bank, isDriving, null],
  ['nor what it opens as soon as it has the browser back', 500, bank, !isDriving, null],
  ['nor what it opens in another thread', 500, tabOf('bank', 'another'), isDriving, null],
])('the user follows %s', (_, afterMs, opened, stillDrives, expected) => {
  let time = 0;
  const openedTabs = createOpenedTabs(() => time);
  openedTabs.next({ tabs: [shop, news], tab: shop, isDriving });
  openedTabs.pressed();
  // A press counts for 3000 ms, so 500 is in time and 5000 is too late.
  time += afterMs;
  expect(openedTabs.next({ tabs: [shop, news, opened], tab: shop, isDriving: stillDrives })).toBe(
    expected,
  );
});

test('a tab that closes leads back to the one that opened it', () => {
  const openedTabs = createOpenedTabs();
  openedTabs.next({ tabs: [shop, news], tab: shop, isDriving });
  openedTabs.pressed();
  openedTabs.next({ tabs: [shop, news, bank], tab: shop, isDriving });
  // Makes bank the shown tab: an opener is looked up only when the tab shown in the previous
  // snapshot has gone.
  openedTabs.next({ tabs: [shop, news, bank], tab: bank, isDriving });
  expect(openedTabs.next({ tabs: [shop, news], tab: news, isDriving })).toBe('shop');
});

/*
 * Checks that controls are kept for each screen and looked up by server and agent, with the screen
 * that was opened last in front. They live in the module, so the test withdraws both screens and
 * leaves nothing behind.
 */
import { expect, test } from 'vitest';
import {
  type BrowserSheetControls,
  latestBrowserSheetControls,
  lendBrowserSheetControls,
  withdrawBrowserSheetControls,
} from './browser-sheet-controls';

const NO_TABS: ReadonlySet<string> = new Set();
const controls = (tabId: string): BrowserSheetControls => ({
  tabId,
  unseenTabIds: NO_TABS,
  canUseTab: true,
  openingTab: false,
  closeError: null,
  navigate() {},
  reload() {},
  loadUrl() {},
  openTab() {},
  closeTab() {},
  chooseTab() {},
});

test('of two open browsers of one agent, each takes away only its own controls', () => {
  // Only the identity of a screen counts, so empty objects will do.
  const [lower, upper] = [{}, {}];
  const shown = () => latestBrowserSheetControls('studio', 'mira')?.tabId;
  lendBrowserSheetControls(lower, 'studio', 'mira', controls('a'));
  lendBrowserSheetControls(upper, 'studio', 'mira', controls('b'));
  // A map keeps the place of a key that is set again, so the lower screen gets new controls
  // without coming to the front.
  lendBrowserSheetControls(lower, 'studio', 'mira', controls('c'));
  expect(shown()).toBe('b');
  expect(latestBrowserSheetControls('studio', 'bruno')).toBeNull();

  withdrawBrowserSheetControls(upper);
  expect(shown()).toBe('c');
  withdrawBrowserSheetControls(lower);
  expect(shown()).toBeUndefined();
});

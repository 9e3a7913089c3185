/*
 * Tests three small browser contracts side by side: page state, user control and navigation. The
 * codecs are looked up by route once and then called with good and bad bodies. The cases show
 * where extra keys are refused and where they are merely dropped, and when an event decoder gives
 * null or throws.
 */
import { expect, test } from 'vitest';
import { decodeBrowserDisplayResponse, decodeBrowserLoadRequest } from './browser-navigation';
import {
  BROWSER_PAGE_STATE_CODECS,
  BROWSER_PAGE_STATE_ROUTES,
  browserPageStateEvent,
} from './browser-page-state';
import {
  BROWSER_USER_CONTROL_CODECS,
  BROWSER_USER_CONTROL_ROUTES,
  browserUserControlEvent,
} from './browser-user-control';

const tabs = [{ tabId: 'tab-1', canGoBack: true, canGoForward: false }];
/**
 * A missing route would leave this undefined. The optional calls below would then give undefined,
 * so the comparisons with a real value would fail.
 */
const stop = BROWSER_PAGE_STATE_CODECS.get(BROWSER_PAGE_STATE_ROUTES.stop);
const take = BROWSER_USER_CONTROL_CODECS.get(BROWSER_USER_CONTROL_ROUTES.take);

// Requests are strict: "force" is refused, not ignored, so a caller learns that the host would not
// act on it.
test('a call names one tab and nothing else', () => {
  expect(stop?.request({ tabId: 'tab-1' })).toStrictEqual({ tabId: 'tab-1' });
  expect(stop?.response(200, { tabs })).toStrictEqual({ tabs });
  expect(() => stop?.request({ tabId: 'tab-1', force: true })).toThrow(
    'Invalid browser page state request.',
  );
  expect(take?.response(200, { tabIds: ['tab-1'] })).toStrictEqual({ tabIds: ['tab-1'] });
  expect(() => take?.request({ tabId: 'tab-1', force: true })).toThrow(
    'Invalid browser user control request.',
  );
});

// In events an extra key is dropped, unlike in the requests above. Null stands for "not this
// event", and covers another type as well as a value that is no record at all.
test('events tell the same as answers', () => {
  const moved = { type: 'browser-page-state-changed', tabs };
  const taken = { type: 'browser-user-control-changed', tabIds: ['tab-1'] };
  expect(browserPageStateEvent({ ...moved, extra: 1 })).toStrictEqual(moved);
  expect(browserUserControlEvent({ ...taken, extra: 1 })).toStrictEqual(taken);
  expect(browserPageStateEvent(taken)).toBeNull();
  expect(browserUserControlEvent(null)).toBeNull();
  // The type matches here, so a missing list is an error and not null.
  expect(() => browserPageStateEvent({ ...moved, tabs: undefined })).toThrow();
});

// Null is a valid active tab, but leaving the key out is not. The tabs must be an array, and a
// load needs an address that is not empty.
test('the display names its active tab, or null', () => {
  const tab = { id: 'tab-1', title: 'Shop', url: 'https://example.com/', ownerBotId: 'agent-1' };
  const display = { tabs: [tab], activeTabId: null };
  expect(decodeBrowserDisplayResponse({ ...display, extra: 1 })).toMatchObject(display);
  expect(() => decodeBrowserDisplayResponse({ tabs: [tab] })).toThrow(
    'Invalid browser display response.',
  );
  expect(() => decodeBrowserDisplayResponse({ ...display, tabs: {} })).toThrow();
  expect(() => decodeBrowserLoadRequest({ tabId: 'tab-1', url: '' })).toThrow(
    'Invalid browser load request.',
  );
});

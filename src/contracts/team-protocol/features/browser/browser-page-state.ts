/*
 * Defines the calls that read the page state of the tabs and stop one tab, and the event that
 * reports a change. One snapshot codec serves both answers and the event, so a client can handle
 * them alike; a change to it affects all three.
 */
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  empty,
  fields,
  identifier,
  list,
  type RouteCodecs,
  strictFields,
} from '../route-codecs';

export const BROWSER_PAGE_STATE_CAPABILITY = 'browser-page-state';

export const BROWSER_PAGE_STATE_ROUTES = {
  state: '/v1/browser/page-state',
  stop: '/v1/browser/stop',
} as const;

/** Where each tab can go back and forward to. */
export const decodeBrowserPageStateSnapshot = fields({
  tabs: list(fields({ tabId: identifier, canGoBack: boolean, canGoForward: boolean }), 1000),
});

/**
 * Stopping takes strictFields, which refuses unknown keys instead of dropping them.
 */
export const BROWSER_PAGE_STATE_CODECS: RouteCodecs = new Map([
  [BROWSER_PAGE_STATE_ROUTES.state, adminRoute(empty, decodeBrowserPageStateSnapshot)],
  [
    BROWSER_PAGE_STATE_ROUTES.stop,
    adminRoute(
      strictFields('Invalid browser page state request.', { tabId: identifier }),
      decodeBrowserPageStateSnapshot,
    ),
  ],
]);

export const browserPageStateEvent = eventDecoder(
  'browser-page-state-changed',
  decodeBrowserPageStateSnapshot,
);

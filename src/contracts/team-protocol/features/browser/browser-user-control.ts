/*
 * Lets a client read, take and release a person's control of browser tabs. Each route answers with
 * the full list of controlled tabs, and the change event uses the same decoder, so a receiver can
 * replace its list and need not merge.
 */
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  empty,
  fields,
  identifier,
  list,
  type RouteCodecs,
  strictFields,
} from '../route-codecs';

export const BROWSER_USER_CONTROL_CAPABILITY = 'browser-user-control';

export const BROWSER_USER_CONTROL_ROUTES = {
  state: '/v1/browser/user-control',
  take: '/v1/browser/user-control/take',
  release: '/v1/browser/user-control/release',
} as const;

/** The tabs that a person controls. */
export const decodeBrowserUserControlSnapshot = fields({ tabIds: list(identifier, 1000) });

/**
 * Take and release share this codec, as both name one tab; only the path tells them apart.
 */
const tabRoute = adminRoute(
  strictFields('Invalid browser user control request.', { tabId: identifier }),
  decodeBrowserUserControlSnapshot,
);

export const BROWSER_USER_CONTROL_CODECS: RouteCodecs = new Map([
  [BROWSER_USER_CONTROL_ROUTES.state, adminRoute(empty, decodeBrowserUserControlSnapshot)],
  [BROWSER_USER_CONTROL_ROUTES.take, tabRoute],
  [BROWSER_USER_CONTROL_ROUTES.release, tabRoute],
]);

export const browserUserControlEvent = eventDecoder(
  'browser-user-control-changed',
  decodeBrowserUserControlSnapshot,
);

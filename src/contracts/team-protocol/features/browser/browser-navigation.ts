/*
 * Recognises the two browser routes of this capability and checks what they carry: the request to
 * load an address in a tab, and the answer that lists the tabs with the active one. The route
 * tests need both method and path to match. The tabs themselves are handed to the version 4
 * decoder, so their shape is not defined here.
 */
import { copyDecoder } from '../../../values/decoder-helpers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { nonEmptyTextUpTo, recordGuard } from '../../../values/record-guard';
import { requestPath } from '../../../values/request-path';
import { isDynamicRecord, isIdentifier } from '../../../values/value-guards';
import { decodeTeamProtocolV4BaseHttpResponse } from '../../adapters/v4';

export const TEAM_BROWSER_NAVIGATION_CAPABILITY = 'browser-navigation';

export function isBrowserLoadRoute(method: string, path: string): boolean {
  return method === 'POST' && requestPath(path) === '/v1/browser/load';
}

export function isBrowserDisplayRoute(method: string, path: string): boolean {
  return method === 'GET' && requestPath(path) === '/v1/browser/display';
}

export type BrowserLoadRequest = { tabId: string; url: string };

export const decodeBrowserLoadRequest = copyDecoder(
  recordGuard<BrowserLoadRequest>({
    tabId: isIdentifier,
    url: nonEmptyTextUpTo(INPUT_LIMITS.browserUrl),
  }),
  'Invalid browser load request.',
);

/** The browser's tabs, as a read of the tabs alone answers them. */
export type BrowserDisplayResponse = { tabs: unknown; activeTabId: string | null };

/**
 * Checks the outer record, then decodes the tabs as if they had come from a successful GET of
 * /v1/browser/tabs. Extra outer keys are dropped.
 */
export function decodeBrowserDisplayResponse(value: unknown): BrowserDisplayResponse {
  if (isDynamicRecord(value) && Array.isArray(value.tabs)) {
    const { tabs, activeTabId } = value;
    // Null means no active tab. A missing key is undefined, which fails both tests and leads to
    // the error below.
    if (activeTabId === null || isIdentifier(activeTabId)) {
      return {
        tabs: decodeTeamProtocolV4BaseHttpResponse('GET', '/v1/browser/tabs', 200, tabs),
        activeTabId,
      };
    }
  }
  throw new Error('Invalid browser display response.');
}

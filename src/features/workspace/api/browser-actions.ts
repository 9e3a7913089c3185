/*
 * Shows and steers the browser of a server. What may be used follows from the capabilities that
 * the server advertises, read afresh on each call. Opening or closing a tab changes the live store
 * as soon as the server has agreed, and then a read of all tabs brings in whatever else has
 * changed. The other commands leave the store alone.
 */
import { TEAM_BROWSER_NAVIGATION_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-navigation';
import {
  TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
  TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
  TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
  TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
} from '#/contracts/team-protocol/features/browser/browser-view';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { type Decoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import { withEntry } from '#/shared/lib/read-only-maps';
import type {
  BrowserViewHandle,
  BrowserViewListener,
} from '#/team-client/browser-view/browser-view-host';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { readBrowserTabs } from '../model/live/browser-events';
import {
  decodeMobileBrowserTab,
  decodeMobileBrowserTabs,
  withBrowserTab,
  withoutBrowserTab,
} from '../model/live/browser-tabs';
import type { BrowserTabState, LiveStore, MobileBrowserTab } from '../model/live-types';
import type { HostRequestContext } from '../model/workspace-types';
import { advertisedCapabilities, supportsBrowserView } from './capability-gates';

const { browser } = TEAM_API_ROUTES;

/** The size that a page has until its screen asks for another. */
export const BROWSER_VIEW_PAGE_SIZE = { width: 1280, height: 800 } as const;

/**
 * `type` is also the name of the route in `browser`, and the other fields are the body as it is
 * sent. A new command therefore needs a route of the same name.
 */
export type BrowserTabCommand =
  | { type: 'open'; url: string; ownerAgentId: string | null; ownerThreadId: string | null }
  | { type: 'navigate'; tabId: string; direction: 'back' | 'forward' }
  | { type: 'load'; tabId: string; url: string }
  | { type: 'reload' | 'close'; tabId: string };

export type BrowserActions = ReturnType<typeof createBrowserActions>;

type Needs = Pick<HostRequestContext, 'request' | 'capabilities'> & {
  liveState: LiveStore;
  manager: Pick<ConnectionManager, 'openBrowserView'>;
};

/** The browser in which the agents of a server work: its live view and its tabs. */
export function createBrowserActions({ request, capabilities, liveState, manager }: Needs) {
  // `change` gets undefined while nothing is known of the server's tabs and must still give a
  // state. Entries of other servers are left as they are.
  const changeTabs = (
    serverId: string,
    change: (state: BrowserTabState | undefined) => BrowserTabState,
  ) =>
    liveState.update('browserTabs', (all) => withEntry(all, serverId, change(all.get(serverId))));

  /** What it misses, the server's next event tells. */
  function refreshTabs(serverId: string): void {
    // Handed over as a function, so that `readBrowserTabs` starts the read itself. A failure is
    // dropped: the command before it has already succeeded and must not seem to have failed.
    const read = () => request('GET', browser.tabs, decodeMobileBrowserTabs, undefined, serverId);
    readBrowserTabs(liveState, serverId, read).catch(() => {});
  }

  return {
    browserViewSupport(serverId: string) {
      const offered = advertisedCapabilities(capabilities, serverId);
      const view = supportsBrowserView(offered);
      // Tied to `view`, so no part of the browser is reported for a server that can't show it,
      // even if it advertises that part.
      const has = (capability: string) => view && offered.includes(capability);
      return {
        view,
        clipboard: has(TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY),
        contextMenu: has(TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY),
        viewport: has(TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY),
        navigation: has(TEAM_BROWSER_NAVIGATION_CAPABILITY),
      };
    },

    /** Null when the server can't show its browser now. */
    openBrowserView(
      serverId: string,
      tabId: string,
      listener: BrowserViewListener,
    ): BrowserViewHandle | null {
      const offered = advertisedCapabilities(capabilities, serverId);
      if (!supportsBrowserView(offered)) return null;
      // Features that the server lacks are passed as false and don't keep the view from opening.
      const options = {
        tabId,
        namesFrames: offered.includes(TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY),
        cursor: offered.includes(TEAM_BROWSER_VIEW_CURSOR_CAPABILITY),
        ...BROWSER_VIEW_PAGE_SIZE,
      };
      return manager.openBrowserView(serverId, options, listener);
    },

    /** Gives the tab that it opened. */
    async controlBrowserTab(
      serverId: string,
      command: BrowserTabCommand,
    ): Promise<MobileBrowserTab | null> {
      // Splits the command into route and body: `{ type: 'close', tabId: 'mail' }` posts `{ tabId:
      // 'mail' }` to `browser.close`.
      const { type, ...input } = command;
      const post = <Value>(decode: Decoder<Value>, body: object) =>
        request('POST', browser[type], decode, body, serverId);

      if (command.type === 'open') {
        // An agent may be at work in the tab that is in front.
        const tab = await post(decodeMobileBrowserTab, { ...input, focus: false });
        // Comes after the awaited request, so a refused opening leaves the store untouched. The
        // local change goes first and the refresh isn't awaited: the caller gets its tab at once,
        // and finds it in the store already.
        changeTabs(serverId, (state) => withBrowserTab(state, tab));
        refreshTabs(serverId);
        return tab;
      }
      // Going back or forward, loading and reloading end here. They neither change the store nor
      // ask for the tabs again.
      await post(ignoreResponse, input);
      if (command.type === 'close') {
        changeTabs(serverId, (state) => withoutBrowserTab(state, command.tabId));
        refreshTabs(serverId);
      }
      return null;
    },
  };
}

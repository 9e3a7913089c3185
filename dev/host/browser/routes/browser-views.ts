/*
 * Declares what the host offers for viewing tabs, and starts and ends the viewing sessions through
 * Browser. Starting names a tab in the body; ending names the session in the path.
 */
import {
  type BrowserViewSessionRequest,
  TEAM_BROWSER_VIEW_CAPABILITY,
  TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
  TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
  TEAM_BROWSER_VIEW_FILES_CAPABILITY,
  TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
  TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
} from '#/contracts/team-protocol/features/browser/browser-view';
import { type Call, feature } from '../../feature';
import { Browser } from '../browser';

/**
 * The capabilities tell phones what they may ask for; cursor, menu, viewport and files need no
 * routes of their own here.
 */
export const browserViews = feature({
  capabilities: [
    TEAM_BROWSER_VIEW_CAPABILITY,
    TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
    TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
    TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
    TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
    TEAM_BROWSER_VIEW_FILES_CAPABILITY,
  ],
  routes: {
    'POST /v1/browser/view/sessions': ({ state, body }: Call<BrowserViewSessionRequest>) =>
      state.of(Browser).startSession(body.tabId),
    'DELETE /v1/browser/view/sessions/:id': ({ state, ids }) =>
      state.of(Browser).endSession(ids.id),
  },
});

/** Text goes between the page and the phone. */
export const browserClipboard = feature({
  capabilities: [TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY],
  isNew: true,
});

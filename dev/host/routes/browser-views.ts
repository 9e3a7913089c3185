import {
  type BrowserViewSessionRequest,
  TEAM_BROWSER_VIEW_CAPABILITY,
  TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
  TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
  TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
  TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
} from '#/contracts/team-protocol/features/browser-view';
import type { Call, Feature } from '../router';

export const browserViews: Feature = {
  capabilities: [
    TEAM_BROWSER_VIEW_CAPABILITY,
    TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
    TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
    TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
    TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
    TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  ],
  routes: {
    'POST /v1/browser/view/sessions': ({ host, body }: Call<BrowserViewSessionRequest>) =>
      host.browser.startSession(body.tabId),
    'DELETE /v1/browser/view/sessions/:id': ({ host, ids }) => host.browser.endSession(ids.id),
  },
};

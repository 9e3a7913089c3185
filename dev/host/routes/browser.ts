import { TEAM_BROWSER_NAVIGATION_CAPABILITY } from '#/contracts/team-protocol/features/browser-navigation';
import { drawPage } from '../browser/draw-page';
import type { Call, Feature } from '../router';

type NewTab = {
  url: string;
  ownerThreadId?: string | null;
  ownerAgentId?: string | null;
  focus?: boolean;
};
type OfTab<More = unknown> = Call<{ tabId: string } & More>;

const PREVIEW_WIDTH = 960;

export const browser: Feature = {
  capabilities: ['browser-control', TEAM_BROWSER_NAVIGATION_CAPABILITY],
  routes: {
    'GET /v1/browser/tabs': ({ host }) => host.browser.display.tabs,
    'GET /v1/browser/display': ({ host }) => host.browser.display,
    /** Which turns drive the browser at the moment. */
    'GET /v1/browser/control': () => ({ sessions: [] }),

    'POST /v1/browser/open': ({ host, body }: Call<NewTab>) => {
      const { url, ownerAgentId = null, ownerThreadId, focus = true } = body;
      return host.browser.open({ url, ownerAgentId, ownerThreadId }, focus).record;
    },
    'POST /v1/browser/activate': ({ host, body }: OfTab) => host.browser.activate(body.tabId),
    'POST /v1/browser/close': ({ host, body }: OfTab) => host.browser.close(body.tabId),
    'POST /v1/browser/navigate': ({ host, body }: OfTab<{ direction: 'back' | 'forward' }>) => {
      host.browser.tab(body.tabId).go(body.direction);
      host.browser.changed();
    },
    'POST /v1/browser/load': ({ host, body }: OfTab<{ url: string }>) => {
      host.browser.tab(body.tabId).load(body.url);
      host.browser.changed();
    },
    'POST /v1/browser/reload': ({ host, body }: OfTab) => {
      host.browser.tab(body.tabId).reload();
      host.browser.changed();
    },
    'POST /v1/browser/preview': async ({ host, body }: OfTab) => {
      const { page } = host.browser.tab(body.tabId);
      const scale = PREVIEW_WIDTH / page.size.width;
      const picture = await drawPage(page, scale);
      return {
        dataUrl: `data:image/jpeg;base64,${picture.toString('base64')}`,
        width: PREVIEW_WIDTH,
        height: Math.floor(page.size.height * scale),
      };
    },
    /** Only the host's own screen would show it. */
    'POST /v1/browser/visible': () => {},
  },
};

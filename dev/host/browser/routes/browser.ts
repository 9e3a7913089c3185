/*
 * Serves the list of tabs and the commands on them, with Browser holding the state. Some commands
 * are Browser's own; navigating, loading and reloading go to the tab itself and then call changed.
 * That call is needed because a tab reports by itself just those moves that lead its page to an
 * address it does not have yet.
 */
import { TEAM_BROWSER_NAVIGATION_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-navigation';
import { type Call, feature } from '../../feature';
import { Browser } from '../browser';

type NewTab = {
  url: string;
  ownerThreadId?: string | null;
  ownerAgentId?: string | null;
  focus?: boolean;
};
type OfTab<More = unknown> = Call<{ tabId: string } & More>;

export const browser = feature({
  capabilities: ['browser-control'],
  routes: {
    'GET /v1/browser/tabs': ({ state }) => state.of(Browser).display.tabs,
    'GET /v1/browser/display': ({ state }) => state.of(Browser).display,
    /** Which turns drive the browser at the moment. */
    'GET /v1/browser/control': () => ({ sessions: [] }),

    'POST /v1/browser/open': ({ state, body }: Call<NewTab>) => {
      // Without further details, a tab belongs to no agent and comes to the front.
      const { url, ownerAgentId = null, ownerThreadId, focus = true } = body;
      return state.of(Browser).open({ url, ownerAgentId, ownerThreadId }, focus).record;
    },
    'POST /v1/browser/activate': ({ state, body }: OfTab) => state.of(Browser).activate(body.tabId),
    'POST /v1/browser/close': ({ state, body }: OfTab) => state.of(Browser).close(body.tabId),
    'POST /v1/browser/navigate': ({ state, body }: OfTab<{ direction: 'back' | 'forward' }>) => {
      // At either end of the history the tab stays where it is; changed is called all the same.
      state.of(Browser).tab(body.tabId).go(body.direction);
      state.of(Browser).changed();
    },
    'POST /v1/browser/load': ({ state, body }: OfTab<{ url: string }>) => {
      // Drops the addresses ahead: after a, b, c and two steps back, loading d leaves a, d.
      state.of(Browser).tab(body.tabId).load(body.url);
      state.of(Browser).changed();
    },
    'POST /v1/browser/reload': ({ state, body }: OfTab) => {
      // A tab that nobody has looked at has no page yet, and then this reloads nothing.
      state.of(Browser).tab(body.tabId).reload();
      state.of(Browser).changed();
    },
    'POST /v1/browser/preview': async ({ state, body }: OfTab) => {
      // May start the browser and waits for the first load, so the first preview of a tab can take
      // longer than later ones.
      const page = await state.of(Browser).tab(body.tabId).page();
      const picture = await page.screenshot({ type: 'jpeg' });
      const dataUrl = `data:image/jpeg;base64,${picture.toString('base64')}`;
      return { dataUrl, ...page.viewportSize() };
    },
    /** Only the host's own screen would show it. */
    'POST /v1/browser/visible': () => {},
  },
});

/** Without it, phones open another address in another tab. */
export const browserNavigation = feature({
  capabilities: [TEAM_BROWSER_NAVIGATION_CAPABILITY],
  isNew: true,
});

/*
 * Answers what a person asks of agents' tabs beyond viewing: page state, control and sign-ins.
 * State and control go straight to Browser. A sign-in takes a longer way: the tab's address
 * decides which cookies fit, its owner decides which session gets them, and the reload makes the
 * page use them.
 */
import {
  BROWSER_PAGE_STATE_CAPABILITY,
  BROWSER_PAGE_STATE_ROUTES,
} from '#/contracts/team-protocol/features/browser/browser-page-state';
import {
  BROWSER_SIGN_IN_CAPABILITY,
  BROWSER_SIGN_IN_ROUTES,
  type BrowserSignInImport,
  browserSignInCookieFitsHost,
} from '#/contracts/team-protocol/features/browser/browser-sign-in-v1';
import {
  BROWSER_USER_CONTROL_CAPABILITY,
  BROWSER_USER_CONTROL_ROUTES,
} from '#/contracts/team-protocol/features/browser/browser-user-control';
import { type Call, feature } from '../../feature';
import { Browser } from '../browser';
import { ProfileSessions } from '../profile-sessions';

type OfTab = Call<{ tabId: string }>;

/**
 * A cookie that says nothing is treated like one that says lax.
 */
const SAME_SITE = {
  unspecified: 'Lax',
  no_restriction: 'None',
  lax: 'Lax',
  strict: 'Strict',
} as const;

/** As the browser takes it. */
function browserCookie({
  expirationDate,
  sameSite,
  ...cookie
}: BrowserSignInImport['cookies'][number]) {
  // An expiry of -1 marks a cookie that lasts as long as the browser session. A cookie with
  // no_restriction and no date becomes None with -1.
  return { ...cookie, expires: expirationDate ?? -1, sameSite: SAME_SITE[sameSite] };
}

/** What a person does with the tabs of agents, besides looking at them. */
export const browserControl = feature({
  capabilities: [
    BROWSER_PAGE_STATE_CAPABILITY,
    BROWSER_USER_CONTROL_CAPABILITY,
    BROWSER_SIGN_IN_CAPABILITY,
  ],
  posts: {
    [BROWSER_PAGE_STATE_ROUTES.state]: ({ state }) => state.of(Browser).pageState,
    // Pages are there at once: none can be stopped while it loads.
    [BROWSER_PAGE_STATE_ROUTES.stop]: ({ state, body }: OfTab) => {
      state.of(Browser).tab(body.tabId);
      return state.of(Browser).pageState;
    },

    [BROWSER_USER_CONTROL_ROUTES.state]: ({ state }) => state.of(Browser).userControl,
    [BROWSER_USER_CONTROL_ROUTES.take]: ({ state, body }: OfTab) =>
      state.of(Browser).setUserControl(body.tabId, true),
    [BROWSER_USER_CONTROL_ROUTES.release]: ({ state, body }: OfTab) =>
      state.of(Browser).setUserControl(body.tabId, false),

    /** The cookies go into the page; those of other sites are left out. */
    [BROWSER_SIGN_IN_ROUTES.import]: async ({
      state,
      body: { tabId, cookies },
    }: Call<BrowserSignInImport>) => {
      const tab = state.of(Browser).tab(tabId);
      const { hostname } = new URL(tab.url);
      const taken = cookies.filter(({ domain }) => browserSignInCookieFitsHost(domain, hostname));
      // The session belongs to the tab's owner, so other tabs in it get the cookies too, though
      // this one alone is reloaded. Waiting matters: a reload before the cookies are in would
      // still show the page signed out.
      await state.of(ProfileSessions).of(tab.ownerAgentId).addCookies(taken.map(browserCookie));
      tab.reload();
      state.of(Browser).changed();
      // Of five cookies, two of them for other sites, this reports 3.
      return { cookies: taken.length };
    },
  },
});

/*
 * Sample calls for browser profiles and for the live browser, each paired with its outcome. The
 * profile calls share one profile, created by name and looked up again by that name whenever its
 * id is needed, so creation comes first and deletion last. The tab call runs a whole life of a
 * tab, and the view call opens a view and closes it at once.
 */
import type { BrowserActions } from '../../api/browser-actions';
import type { createBrowserProfileActions } from '../../api/browser-profile-actions';
import { asSet, type HostActions, keptId, type SampleCalls } from './sample-call';

const PROFILES = 'mobile.server.browserProfiles.unsupported';

/**
 * Asks the server anew each time instead of remembering the id. The name must match the one in
 * `createBrowserProfile`, and no update here may rename the profile.
 */
const profileOf = (a: HostActions, on: string) =>
  keptId(
    a.loadBrowserProfiles(on).then(({ profiles }) => profiles),
    ({ name }) => name === 'Tea shops',
  );

export const BROWSER_PROFILE_CALLS = {
  createBrowserProfile: [PROFILES, (a, _, on) => a.createBrowserProfile('Tea shops', on)],
  loadBrowserProfiles: [PROFILES, (a, _, on) => a.loadBrowserProfiles(on)],
  updateBrowserProfile: [
    PROFILES,
    async (a, _, on) => a.updateBrowserProfile({ profileId: await profileOf(a, on), hue: 150 }, on),
  ],
  updateAgentBrowserProfile: [
    PROFILES,
    async (a, agentId, on) => {
      // Without `as const`, `kind` would widen to a plain string and no longer fit as a literal.
      const profile = { kind: 'profile', profileId: await profileOf(a, on) } as const;
      return a.updateAgentBrowserProfile({ agentId, profile }, on);
    },
  ],
  loadAgentBrowserProfile: [
    PROFILES,
    (a, id, on) => asSet(a.loadAgentBrowserProfile(id, on), { kind: 'profile' }),
  ],
  clearBrowserData: [
    PROFILES,
    async (a, _, on) => a.clearBrowserData({ profileId: await profileOf(a, on) }, on),
  ],
  deleteBrowserProfile: [
    PROFILES,
    async (a, _, on) => a.deleteBrowserProfile(await profileOf(a, on), on),
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createBrowserProfileActions>>;

export const BROWSER_CALLS = {
  controlBrowserTab: [
    'refused',
    async (a, ownerAgentId, on) => {
      const url = 'https://tea.example';
      const tab = await a.controlBrowserTab(on, {
        type: 'open',
        url,
        ownerAgentId,
        ownerThreadId: null,
      });
      // The answer may come without a tab, so the later steps need a fallback to have a string at
      // all.
      const tabId = tab?.id ?? '';
      await a.controlBrowserTab(on, { type: 'load', tabId, url: `${url}/green` });
      await a.controlBrowserTab(on, { type: 'navigate', tabId, direction: 'back' });
      await a.controlBrowserTab(on, { type: 'reload', tabId });
      // Comes last, as the steps before it all need the open tab.
      await a.controlBrowserTab(on, { type: 'close', tabId });
    },
  ],
  openBrowserView: [
    null,
    (a, _, on) => {
      const nobody = () => {};
      const listener = { onFrame: nobody, onMessage: nobody, onEnded: nobody };
      const view = a.openBrowserView(on, 'tab-trains', listener);
      // Closed at once, so that the sample leaves no view open; there may be none to close.
      view?.close();
      return view;
    },
  ],
} satisfies SampleCalls<keyof Omit<BrowserActions, 'browserViewSupport'>>;

import { BROWSER_PROFILE_LIMIT } from '#/contracts/agents/browser-profiles';
import { Browser } from '../host/browser/browser';
import { BrowserProfiles } from '../host/browser/profiles';
import type { ViewFault } from '../host/browser/view-stream';
import type { DevelopmentHost } from '../host/host';
import { passenger } from '../host/sample/crowd';

type OneHost = { hostId: string };

/** What happens in the browsers of agents while somebody looks. */
export function browserSwitches(running: (hostId: string) => DevelopmentHost) {
  const browser = ({ hostId }: OneHost) => running(hostId).state.of(Browser);
  return {
    /** The agent goes through the page by itself. */
    browseAlone({ tabId, ...where }: OneHost & { tabId: string }) {
      const { state } = running(where.hostId);
      const tab = browser(where).tab(tabId);
      state.begin(async (pause) => {
        const page = await tab.page();
        for (let step = 0; step < 40; step++) {
          await page.mouse.wheel(0, step < 20 ? 120 : -120);
          await pause(250);
        }
      });
    },
    spoilViews({ fault, ...where }: OneHost & { fault: ViewFault }) {
      browser(where).spoilViews(fault);
    },
    endViews({ reason, ...where }: OneHost & { reason: string }) {
      browser(where).endViews(reason);
    },

    fillBrowserProfiles({ hostId, count }: OneHost & { count: number }) {
      const profiles = running(hostId).state.of(BrowserProfiles);
      const most = Math.min(count, BROWSER_PROFILE_LIMIT);
      for (let number = profiles.list.profiles.length; number < most; number++) {
        profiles.create(`${passenger(number).name} ${number}`);
      }
    },
  };
}

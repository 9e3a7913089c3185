/*
 * Builds the switches for the browser of a running host: an agent that browses by itself, views
 * that go wrong or end, and many profiles. All but the last work on the Browser state of the host;
 * the last fills its BrowserProfiles.
 */
import { BROWSER_PROFILE_LIMIT } from '#/contracts/agents/browser-profiles';
import { Browser } from '../host/browser/browser';
import { BrowserProfiles } from '../host/browser/profiles';
import type { ViewFault } from '../host/browser/view-stream';
import type { DevelopmentHost } from '../host/host';
import { passenger } from '../host/sample/crowd';

type OneHost = { hostId: string };

const TOUR = ['trains', 'venues', 'archive', 'museum'].map((name) => `https://${name}.example/`);
const STAY_MS = 3000;

/** What happens in the browsers of agents while somebody looks. */
export function browserSwitches(running: (hostId: string) => DevelopmentHost) {
  const browser = ({ hostId }: OneHost) => running(hostId).state.of(Browser);
  return {
    browseAlone({ tabId, ...where }: OneHost & { tabId: string }) {
      const { state } = running(where.hostId);
      const tab = browser(where).tab(tabId);
      // The tour runs as work of the host and isn't awaited here. Each page is loaded, announced
      // by changed, and left open for three seconds, so the four take about twelve.
      state.begin(async (pause) => {
        for (const url of TOUR) {
          tab.load(url);
          browser(where).changed();
          await pause(STAY_MS);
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
      // The count is the total to reach, not the number to add: with 3 profiles and a count of 5,
      // numbers 3 and 4 are created. A count above the limit stops at the limit, and one that is
      // already reached adds nothing.
      for (let number = profiles.list.profiles.length; number < most; number++) {
        profiles.create(`${passenger(number).name} ${number}`);
      }
    },
  };
}

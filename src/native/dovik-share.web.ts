import { showOutside } from './browser-surroundings.web';
import type * as phone from './dovik-share';

const SHORTCUTS = 'share-shortcuts';

/** Nothing is shared with a page. */
export const dovikShareModule: typeof phone.dovikShareModule = {
  getPendingShare: async () => null,
  clearShare: async () => {},
  sweepShares: async () => 0,
  async publishAgentShortcuts(shortcuts) {
    showOutside(SHORTCUTS, shortcuts);
    return true;
  },
  removeAllShortcuts: async () => showOutside(SHORTCUTS, null),
};

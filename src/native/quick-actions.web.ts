import { showOutside } from '#/platform/browser-surroundings.web';
import type * as phone from './quick-actions';

/** To play a tap, send this event to the window, with the item's id as its detail. */
const TAP_EVENT = 'quickaction';

export const quickActions: typeof phone.quickActions = {
  async setItems(items) {
    showOutside('quick-actions', items);
    return true;
  },
  addListener(_, listener) {
    if (typeof window === 'undefined') return;
    window.addEventListener(TAP_EVENT, (event) =>
      listener({ id: (event as CustomEvent<string>).detail }),
    );
  },
};

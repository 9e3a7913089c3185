import type { Announcements } from './announcements';

/** Long enough to be noticed; nobody should come across the text later. */
const SHOWN_MS = 2000;

let region: HTMLElement | null = null;

/** Read aloud, but not seen. */
function liveRegion(): HTMLElement {
  if (region) return region;
  region = document.createElement('div');
  region.setAttribute('role', 'status');
  region.setAttribute('aria-live', 'polite');
  region.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
  document.body.append(region);
  return region;
}

export const announcements: Announcements = {
  say(text) {
    if (typeof document === 'undefined') return;
    // A new element each time, so that the same text is read again.
    const line = document.createElement('span');
    line.textContent = text;
    liveRegion().replaceChildren(line);
    setTimeout(() => line.remove(), SHOWN_MS);
  },
  sayLive() {},
};

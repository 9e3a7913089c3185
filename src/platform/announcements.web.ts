import type { Announcements } from './announcements';
import { appAccess } from './app-access';

/** A screen reader only notices what changes in a region that it knows already. */
const NOTICED_MS = 100;
/** Long enough to be noticed; nobody should come across the text later. */
const SHOWN_MS = 2000;

let region: HTMLElement | null = null;

/** Read aloud, but not seen. */
function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.setAttribute('role', 'status');
  element.setAttribute('aria-live', 'polite');
  element.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
  return element;
}

function liveRegion(): HTMLElement {
  region ??= createRegion();
  // A modal dialog silences all that lies outside it.
  const place = [...document.querySelectorAll('dialog:modal')].at(-1) ?? document.body;
  if (region.parentNode !== place) place.append(region);
  return region;
}

export const announcements: Announcements = {
  say(text, options) {
    if (typeof document === 'undefined') return;
    if (!options?.isOfLock && appAccess.current() !== 'open') return;
    // A new element each time, so that the same text is read again.
    const line = document.createElement('span');
    line.textContent = text;
    const place = liveRegion();
    setTimeout(() => place.replaceChildren(line), NOTICED_MS);
    setTimeout(() => line.remove(), NOTICED_MS + SHOWN_MS);
  },
  sayLive() {},
};

import { VOSEL_BRAND } from '#/contracts/values/brand';

// A browser has no home screen and no share sheet. What the app would put there lies beside the page's other
// data instead, under these names, and stays when the page closes.

const entryName = (name: string) => `phone:${name}`;

/** Null takes it away. */
export function showOutside(name: string, value: unknown): void {
  // As in tests, which have no page.
  if (typeof window === 'undefined') return;
  if (value === null) window.localStorage.removeItem(entryName(name));
  else window.localStorage.setItem(entryName(name), JSON.stringify(value));
}

/** In a development build, a page goes without the parts of a phone that its entry "phone:lacks" names. */
export function isLacking(part: 'speech' | 'recognizer'): boolean {
  if (!VOSEL_BRAND.isDevelopment || typeof window === 'undefined') return false;
  return (window.localStorage.getItem(entryName('lacks')) ?? '').split(' ').includes(part);
}

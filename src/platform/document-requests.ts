/** So long after a touch, what a page asks for counts as the user's wish. */
const TOUCH_MS = 1000;

/** What becomes of an address that a page from outside asks for. */
export type RequestFate = 'shown' | 'opened outside' | 'refused';

/**
 * Whether a view that loads this address has left the document that it was given. Some phones name that
 * document by its data, to which no page can lead a view.
 */
export function leavesDocument(address: string): boolean {
  return !/^(about:blank(#|$)|data:|$)/i.test(address);
}

/** `sinceTouch` is the time since the user last touched the page, in milliseconds. */
export function documentRequestFate(address: string, sinceTouch: number): RequestFate {
  // The page itself, and the anchors in it.
  if (address === 'about:blank' || address.startsWith('about:blank#')) return 'shown';
  return sinceTouch < TOUCH_MS && /^https?:/i.test(address) ? 'opened outside' : 'refused';
}

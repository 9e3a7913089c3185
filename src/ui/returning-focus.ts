/** By then the router has put the screen back to which the user returns. */
const ROUTER_DONE_MS = 100;
const MOST_REMEMBERED = 20;

/** The controls that had the keyboard, the latest last. */
let earlier: HTMLElement[] = [];

function remember({ target }: FocusEvent): void {
  // A text field would bring up a phone's keyboard.
  if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
  earlier = [...earlier.filter((control) => control !== target), target].slice(-MOST_REMEMBERED);
}

const isWithinReach = (control: HTMLElement) =>
  control.checkVisibility({ visibilityProperty: true }) &&
  control.closest('[inert], [aria-hidden=true]') === null;

/** A screen that was covered has lost the keyboard: it goes back to the control that led away. */
function returnFocus(): void {
  if (document.activeElement !== document.body) return;
  earlier.findLast(isWithinReach)?.focus({ preventScroll: true });
}

export function watchFocus(): void {
  document.addEventListener('focusin', remember);
  window.addEventListener('popstate', () => setTimeout(returnFocus, ROUTER_DONE_MS));
}

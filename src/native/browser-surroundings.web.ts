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

import type { ClaimSoleUse } from './sole-use';

/** For another tab, which keeps what it has. */
const PATIENCE_MS = 2000;
/** The page that this tab has just left is on its way out. On a busy machine, that takes several seconds. */
const PATIENCE_WITH_OWN_PAGE_MS = 20_000;
/** In the tab's own storage: its last page had claims. */
const MARK = 'sole-use';

export const claimSoleUse: ClaimSoleUse = async (name) => {
  // Tests run without a page, and only a page from a safe address has locks.
  if (typeof window === 'undefined' || !navigator.locks) return true;
  const patienceMs = sessionStorage.getItem(MARK) ? PATIENCE_WITH_OWN_PAGE_MS : PATIENCE_MS;
  return new Promise((resolve) => {
    const keep = () => {
      sessionStorage.setItem(MARK, 'yes');
      resolve(true);
      return new Promise<never>(() => {});
    };
    const signal = AbortSignal.timeout(patienceMs);
    navigator.locks.request(name, { signal }, keep).catch(() => resolve(false));
  });
};

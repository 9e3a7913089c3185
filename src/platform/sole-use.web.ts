import type { ClaimSoleUse } from './sole-use';

/** A page that is just being left has its claims for a moment longer. */
const PATIENCE_MS = 2000;

export const claimSoleUse: ClaimSoleUse = async (name) => {
  // Tests run without a page, and only a page from a safe address has locks.
  if (typeof window === 'undefined' || !navigator.locks) return true;
  return new Promise((resolve) => {
    const keep = () => {
      resolve(true);
      return new Promise<never>(() => {});
    };
    const signal = AbortSignal.timeout(PATIENCE_MS);
    navigator.locks.request(name, { signal }, keep).catch(() => resolve(false));
  });
};

import { appAccess } from '#/platform/app-access';

/** Signing out ends whatever is under way, and is no failure. */
export function watchAccount() {
  let hasGone = false;
  const stop = appAccess.subscribe((change) => {
    if (change === 'account gone') hasGone = true;
  });
  return { hasGone: () => hasGone, stop };
}

import { createListenerSet } from '#/base/listener-set';

/** "undecided" while it is being found out whether the app locks. */
export type AppAccess = 'open' | 'undecided' | 'closed';

/** What waits for an account that has gone is never to be shown. */
export type AccessChange = 'changed' | 'account gone';

const changes = createListenerSet<AccessChange>();
let access: AppAccess = 'open';

/**
 * Whether whoever holds the phone may use the app. The app's lock says so; what would lie above the lock asks
 * here first.
 */
export const appAccess = {
  current: (): AppAccess => access,
  subscribe: (listener: (change: AccessChange) => void) => changes.add(listener),

  set(next: AppAccess): void {
    if (next === access) return;
    access = next;
    changes.tell('changed');
  },

  /** Nobody is signed in any more: there is nothing left to lock. */
  signedOut(): void {
    changes.tell('account gone');
    appAccess.set('open');
  },

  /** Resolves once the app is open, to false when the account has gone meanwhile. */
  untilOpen(): Promise<boolean> {
    if (access === 'open') return Promise.resolve(true);
    return new Promise((resolve) => {
      const stop = changes.add((change) => {
        if (change === 'changed' && access !== 'open') return;
        stop();
        resolve(change === 'changed');
      });
    });
  },
};

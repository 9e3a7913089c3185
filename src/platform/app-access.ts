import { createListenerSet } from '#/shared/lib/listener-set';

/** "undecided" while it is being found out whether the app locks. */
export type AppAccess = 'open' | 'undecided' | 'closed';

const changes = createListenerSet<void>();
let access: AppAccess = 'open';

/**
 * Whether whoever holds the phone may use the app. The app's lock says so; what would lie above the lock asks
 * here first.
 */
export const appAccess = {
  current: (): AppAccess => access,
  subscribe: (listener: () => void) => changes.add(listener),
  set(next: AppAccess): void {
    if (next === access) return;
    access = next;
    changes.tell();
  },
};

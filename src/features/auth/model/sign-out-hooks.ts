import { useEffect } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { createShutdownHooks } from '#/shared/lib/shutdown-hooks';

/** Signing out waits no longer for servers that take their time. */
const TIMEOUT_MS = 3000;

/** Run when a user signs out, while there are still connections to the servers. */
export const signOutHooks = createShutdownHooks(TIMEOUT_MS);

/** The hooks have run, but somebody is still signed in. */
export const signOutCancelled = createListenerSet<void>();

/**
 * For as long as the caller is there. Failures of the hook are ignored: the user leaves all the same.
 * `undo` is called when somebody is still signed in afterwards.
 */
export function useSignOutHook(hook: () => Promise<unknown>, undo = () => {}): void {
  const latestHook = useLatestCallback(hook);
  const latestUndo = useLatestCallback(undo);
  useEffect(() => {
    const removals = [signOutHooks.add(latestHook), signOutCancelled.add(latestUndo)];
    return () => {
      for (const remove of removals) remove();
    };
  }, []);
}

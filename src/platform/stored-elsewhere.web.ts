/*
 * Turns the browser's storage event, which the writing page itself doesn't get, into calls of a
 * listener.
 */
import type { OnStoredElsewhere } from './stored-elsewhere';

export const onStoredElsewhere: OnStoredElsewhere = (key, listener) => {
  if (typeof window === 'undefined') return () => {};
  const changed = (event: StorageEvent) => {
    // The event's key is null when the whole storage is cleared, and then nobody is told.
    if (event.key?.includes(key)) listener();
  };
  window.addEventListener('storage', changed);
  return () => window.removeEventListener('storage', changed);
};

export const startTabAnew = (): void => window.location.reload();

import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import type * as phone from './code-updates';

/**
 * A page gets its code when it loads. To play newer code that waits, send this event to the window, with
 * an id as its detail.
 */
const UPDATE_EVENT = 'codeupdate';

const changes = createListenerSet<void>();
let fetchedCode: string | null = null;

if (typeof window !== 'undefined') {
  window.addEventListener(UPDATE_EVENT, (event) => {
    fetchedCode = (event as CustomEvent<string | null>).detail;
    changes.tell();
  });
}

export const useFetchedCode: typeof phone.useFetchedCode = () =>
  useSyncExternalStore(changes.add, () => fetchedCode);

export const restartWithFetchedCode: typeof phone.restartWithFetchedCode = async () =>
  window.location.reload();

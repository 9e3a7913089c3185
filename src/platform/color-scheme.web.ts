/*
 * Lets an override kept in module state win over the device's media query, and follows the device
 * while there is none. Changes of either go through one listener set, which has the subscribed
 * components read the scheme again.
 */
import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import type * as phone from './color-scheme';

const changes = createListenerSet<void>();
const darkDevice =
  typeof window === 'undefined' ? null : window.matchMedia('(prefers-color-scheme: dark)');
let override: phone.ColorScheme | null = null;

/** The page's own scheme colours what the browser draws: form controls and scroll bars. */
function applyToPage(): void {
  if (typeof document !== 'undefined') {
    document.documentElement.style.colorScheme = override ?? 'light dark';
  }
}

applyToPage();
darkDevice?.addEventListener('change', () => changes.tell());

const currentScheme = () => override ?? (darkDevice?.matches ? 'dark' : 'light');

export const setColorScheme: typeof phone.setColorScheme = (scheme) => {
  override = scheme === 'unspecified' ? null : scheme;
  // The override is already set here: the page and the listeners both read it.
  applyToPage();
  changes.tell();
};

/**
 * The third argument answers where React renders without a browser; with no override that is
 * 'light'.
 */
export const useColorScheme: typeof phone.useColorScheme = () =>
  useSyncExternalStore(changes.add, currentScheme, currentScheme);

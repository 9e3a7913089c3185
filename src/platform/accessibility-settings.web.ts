import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import type * as phone from './accessibility-settings';

/** The size of a page's text where the user has chosen no other. */
const NORMAL_FONT_PIXELS = 16;

const changes = createListenerSet<void>();
let fontScale = readFontScale();
const stillDevice =
  typeof window === 'undefined' ? null : window.matchMedia('(prefers-reduced-motion: reduce)');

stillDevice?.addEventListener('change', () => changes.tell());
if (typeof window !== 'undefined') {
  window.addEventListener('resize', () => {
    fontScale = readFontScale();
    changes.tell();
  });
}

const motionReduced = () => stillDevice?.matches ?? false;

/** Read once for all rows of a list: the browser works out all styles for an answer. */
function readFontScale(): number {
  if (typeof window === 'undefined') return 1;
  const { fontSize } = window.getComputedStyle(document.documentElement);
  return Number.parseFloat(fontSize) / NORMAL_FONT_PIXELS;
}

export const useReduceMotion: typeof phone.useReduceMotion = () =>
  useSyncExternalStore(changes.add, motionReduced, motionReduced);

export const useFontScale: typeof phone.useFontScale = () =>
  useSyncExternalStore(
    changes.add,
    () => fontScale,
    () => fontScale,
  );

import { useLayoutEffect } from 'react';
import type * as phone from './browser-page';

if (typeof document !== 'undefined') {
  const sheet = document.createElement('style');
  sheet.textContent = `
    :where(:focus-visible) { outline: 2px solid var(--focus-ring); outline-offset: 2px; }
    :where(input, textarea):where(:focus-visible) { outline-offset: -1px; }
  `;
  document.head.append(sheet);
}

/** Gives the page behind the app its colour, and whatever the keyboard is on a ring in the theme's. */
export const useBrowserPage: typeof phone.useBrowserPage = (colors) => {
  useLayoutEffect(() => {
    const { style } = document.documentElement;
    style.backgroundColor = colors.canvas;
    style.setProperty('--focus-ring', colors.accentText);
  }, [colors]);
};

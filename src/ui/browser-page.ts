import type { ColorSet } from './tokens';

/** A phone has no page around the app. */
export function useBrowserPage(_colors: ColorSet): void {}

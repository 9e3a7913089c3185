import { useFontScale } from '#/platform/accessibility-settings';

/** From this text size on, what stands side by side has no room for its words. */
const LARGE = 1.35;

/** Whether the user's text is so large that blocks are to be stacked. */
export const useLargeText = (): boolean => useFontScale() >= LARGE;

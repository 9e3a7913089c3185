import { useWindowDimensions } from 'react-native';
import { useFontScale } from '#/platform/accessibility-settings';

/** From this text size on, what stands side by side has no room for its words. */
const LARGE = 1.35;

/** Whether the user's text is so large that blocks are to be stacked. */
export const useLargeText = (): boolean => useFontScale() >= LARGE;

/** In points. The smallest phones are narrower. */
const NARROW = 360;

/** Whether even normal text has no room beside a long figure. */
export function useTightRows(): boolean {
  const { width } = useWindowDimensions();
  return useLargeText() || width < NARROW;
}

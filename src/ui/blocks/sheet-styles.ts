import { StyleSheet } from 'react-native';
import { themedStyles } from '../theme';
import { COLUMN, RADII, SIZES, SPACE } from '../tokens';

/** A panel at the bottom edge, over the dimmed screen. */
export const useSheetStyles = themedStyles((colors) =>
  StyleSheet.create({
    /** Covers the whole window, also beside and behind the panel. */
    scrim: {
      ...StyleSheet.absoluteFill,
      borderRadius: 0,
      outlineOffset: -SPACE.m,
      backgroundColor: colors.scrim,
    },
    panel: {
      ...COLUMN,
      paddingTop: SPACE.m,
      // In the dark the panel would run into the page behind it.
      borderTopWidth: SIZES.hairline,
      borderTopColor: colors.border,
      borderTopLeftRadius: RADII.xxl,
      borderTopRightRadius: RADII.xxl,
      backgroundColor: colors.canvas,
    },
    grabber: {
      alignSelf: 'center',
      width: 36,
      height: 5,
      borderRadius: RADII.pill,
      backgroundColor: colors.border,
    },
  }),
);

/** Where a screen that is shown as a sheet rests, as shares of the window's height. */
export const SHEET_HEIGHTS = [0.6, 0.95];

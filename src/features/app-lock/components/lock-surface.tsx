/*
 * Fills its parent with the canvas colour and keeps its content clear of the notch and system
 * bars.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useColors } from '#/ui/theme';
import { SPACE } from '#/ui/tokens';

/** Hides the whole window behind what it shows. */
export function LockSurface({ children }: { children?: ReactNode }) {
  const colors = useColors();
  // The insets are added to the margin rather than replacing it, so SPACE.m remains at top and
  // bottom even where they are zero.
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View
      style={{
        flex: 1,
        paddingTop: top + SPACE.m,
        paddingRight: right,
        paddingBottom: bottom + SPACE.m,
        paddingLeft: left,
        backgroundColor: colors.canvas,
      }}
    >
      {children}
    </View>
  );
}

import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { avatarHueSwatch } from '#/ui/avatars/avatar-hues';
import { useColors } from '#/ui/theme';
import { RADII, SIZES } from '#/ui/tokens';

const styles = StyleSheet.create({
  // As wide as the glyphs of the rows around it.
  slot: { width: SIZES.iconTile, alignItems: 'center' },
  dot: { width: 12, height: 12, borderRadius: RADII.pill, borderWidth: 1.5 },
});

/** Marks a browser at the start of its row. Null: it is no profile of the server, and has no colour. */
export const BrowserProfileDot = memo(function BrowserProfileDot({
  hue,
}: {
  hue: AvatarHue | 'shared' | null;
}) {
  const { text3 } = useColors();
  const color = typeof hue === 'number' ? avatarHueSwatch(hue) : text3;
  return (
    <View style={styles.slot}>
      <View
        style={[
          styles.dot,
          { borderColor: color, backgroundColor: hue === null ? undefined : color },
        ]}
      />
    </View>
  );
});

/*
 * Draws a round button with a down arrow, centred near the bottom edge of its parent. It holds no
 * state and does not decide when it is needed: the parent mounts it and does the scrolling.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

/**
 * `place` spans the full width only to centre the disc. Being absolute, it takes no room in the
 * layout and is measured from its parent's edges.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    place: {
      position: 'absolute',
      bottom: SPACE.m,
      left: 0,
      right: 0,
      alignItems: 'center',
      // The messages beside the button stay in reach.
      pointerEvents: 'box-none',
    },
    disc: {
      borderRadius: RADII.pill,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
  }),
);

/** Floats over the end of the messages. */
export const ScrollToLatestButton = memo(function ScrollToLatestButton({
  onPress,
}: {
  /**
   * Should keep its identity between renders, or the memo has no effect.
   */
  onPress: () => void;
}) {
  const { t } = useText();
  const styles = useStyles();
  return (
    <View style={styles.place}>
      <View style={styles.disc}>
        <IconButton
          glyph={GLYPHS.arrowDownward}
          label={t('mobile.chat.scrollToLatest')}
          onPress={onPress}
        />
      </View>
    </View>
  );
});

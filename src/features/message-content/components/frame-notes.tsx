/*
 * Fills a picture's frame while the picture is loading or can't be shown: either a spinner that
 * fades in late, or an icon with a short note. Both lie over the whole frame and are centred, and
 * both speak their full text to a screen reader, even where the note itself has no room.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { Spinning } from '#/ui/blocks/states';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text, useTextScale } from '#/ui/primitives/text';
import { SPACE, TYPE } from '#/ui/tokens';
import { FILL, type FrameSize } from '../model/attachment-frame';

// What stands in the frame of a picture that isn't there.

const ICON = 24;
/** No word fits into a narrower frame. */
const NARROWEST_TEXT = 100;

const styles = StyleSheet.create({
  layer: { ...FILL, alignItems: 'center', justifyContent: 'center' },
});

/** What the phone has already shows without a flash of the spinner. */
const FADING_IN: CSSStyle<ViewStyle> = {
  animationName: { from: { opacity: 0 } },
  animationDelay: 200,
  animationDuration: 200,
  animationFillMode: 'backwards',
};

export function FrameSpinner({ label }: { label: string }) {
  return (
    <Animated.View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      style={[styles.layer, FADING_IN]}
    >
      <Spinning tone="text2" size={ICON} />
    </Animated.View>
  );
}

type FrameNoteProps = { glyph: IconGlyph; text: string; frame: FrameSize };

export function FrameNote({ glyph, text, frame }: FrameNoteProps) {
  // Height left under the icon, after the gap and the padding above and below. In a low frame it
  // is negative, and then only the icon is drawn.
  const room = frame.height - ICON - SPACE.s - 2 * SPACE.m;
  // Only whole lines count: 50 of room at 20 a line gives 2. Larger system text gives fewer.
  const lines = Math.floor(room / (TYPE.caption.lineHeight * useTextScale()));
  return (
    <Box accessible accessibilityLabel={text} gap="s" p="m" style={styles.layer}>
      <Icon glyph={glyph} tone="text2" size={ICON} />
      {lines > 0 && frame.width >= NARROWEST_TEXT && (
        <Text variant="caption" tone="text2" align="center" numberOfLines={lines}>
          {text}
        </Text>
      )}
    </Box>
  );
}

/*
 * Draws two pressable pieces for lists: a header row whose title is a button, and a narrow column
 * with a picture above a one-line label. Neither holds state; presses go straight to the callbacks
 * in their props. One style sheet serves both, and its flex and width rules decide what is cut
 * when space runs short.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppMark } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press, PressScale } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

/**
 * The column and its label share this width, so a long label is cut at the column's edge instead
 * of pushing its neighbours along.
 */
const STORY_WIDTH = SIZES.avatar + SPACE.l;

/**
 * With minWidth 0 and the shrinking parts inside, a long title is cut to one line rather than
 * pushing the chevron or the right-hand slot away. wholeStory has to follow the other story styles
 * in an array, since the later width wins.
 */
const styles = StyleSheet.create({
  title: { flex: 1, minWidth: 0, outlineOffset: SPACE.xs, borderRadius: RADII.s },
  shrinking: { flexShrink: 1 },
  story: { width: STORY_WIDTH, alignItems: 'center', gap: SPACE.xs },
  storyLabel: { width: STORY_WIDTH },
  wholeStory: { width: 'auto', minWidth: STORY_WIDTH },
});

export type SwitcherHeaderProps = {
  title: string;
  subtitle?: string;
  onPressTitle: () => void;
  /** What a screen reader says of the title. */
  titleLabel: string;
  right?: ReactNode;
};

/** A header whose title opens something to choose from. */
export function SwitcherHeader(props: SwitcherHeaderProps) {
  // The mark, title, chevron and subtitle all lie inside the button; right lies outside it, so its
  // controls get their own presses.
  const { title, subtitle, onPressTitle, titleLabel, right } = props;
  return (
    <HStack gap="m" pt="s" pb="ml" px="gutter" minHeight={SIZES.headerMinHeight}>
      <Press
        accessibilityRole="button"
        accessibilityLabel={titleLabel}
        onPress={onPressTitle}
        style={styles.title}
      >
        <HStack gap="m">
          <AppMark />
          <View style={styles.shrinking}>
            <HStack gap="xs">
              <Text
                variant="title"
                accessibilityRole="header"
                numberOfLines={1}
                style={styles.shrinking}
              >
                {title}
              </Text>
              <Icon glyph={GLYPHS.chevronDown} tone="text3" size={SIZES.iconSmall} />
            </HStack>
            {subtitle ? (
              <Text variant="caption" tone="text2" numberOfLines={1}>
                {subtitle}
              </Text>
            ) : null}
          </View>
        </HStack>
      </Press>
      {right ? <HStack gap="s">{right}</HStack> : null}
    </HStack>
  );
}

export type StoryProps = {
  avatar: ReactNode;
  label: string;
  accessibilityLabel?: string;
  /** Makes room for the label: a name may be cut, a word of the app may not. */
  isLabelWhole?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
};

/** A round picture with its name, in a strip of others. */
export const Story = memo(function Story(props: StoryProps) {
  // The spoken label falls back to the visible one only when it is undefined.
  const { avatar, label, accessibilityLabel = label, isLabelWhole, onPress, onLongPress } = props;
  return (
    <PressScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.story, isLabelWhole && styles.wholeStory]}
    >
      {avatar}
      <Text
        variant="chip"
        weight="400"
        tone="text2"
        align="center"
        numberOfLines={1}
        style={[styles.storyLabel, isLabelWhole && styles.wholeStory]}
      >
        {label}
      </Text>
    </PressScale>
  );
});

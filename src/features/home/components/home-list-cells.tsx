import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppMark, Divider, HStack, Icon, Press, PressScale, Text, themedStyles } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

const STORY_WIDTH = SIZES.avatar + SPACE.l;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    cell: {
      marginHorizontal: SPACE.gutter,
      borderColor: colors.border,
      borderLeftWidth: SIZES.hairline,
      borderRightWidth: SIZES.hairline,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    first: {
      borderTopWidth: SIZES.hairline,
      borderTopLeftRadius: RADII.list,
      borderTopRightRadius: RADII.list,
    },
    last: {
      borderBottomWidth: SIZES.hairline,
      borderBottomLeftRadius: RADII.list,
      borderBottomRightRadius: RADII.list,
    },
    title: { flex: 1, minWidth: 0, outlineOffset: SPACE.xs, borderRadius: RADII.s },
    shrinking: { flexShrink: 1 },
    story: { width: STORY_WIDTH, alignItems: 'center', gap: SPACE.xs },
    storyLabel: { width: STORY_WIDTH },
  }),
);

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
  const { title, subtitle, onPressTitle, titleLabel, right } = props;
  const styles = useStyles();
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

export type ListCellProps = { first: boolean; last: boolean; children?: ReactNode };

/** One row of a list that is drawn row by row: together they look like one card. */
export const ListCell = memo(function ListCell({ first, last, children }: ListCellProps) {
  const styles = useStyles();
  return (
    <View style={[styles.cell, first && styles.first, last && styles.last]}>
      {!first && <Divider />}
      {children}
    </View>
  );
});

export type StoryProps = {
  avatar: ReactNode;
  label: string;
  accessibilityLabel?: string;
  onPress: () => void;
  onLongPress?: () => void;
};

/** A round picture with its name, in a strip of others. */
export const Story = memo(function Story(props: StoryProps) {
  const { avatar, label, accessibilityLabel = label, onPress, onLongPress } = props;
  const styles = useStyles();
  return (
    <PressScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      onLongPress={onLongPress}
      style={styles.story}
    >
      {avatar}
      <Text
        variant="chip"
        weight="400"
        tone="text2"
        align="center"
        numberOfLines={1}
        style={styles.storyLabel}
      >
        {label}
      </Text>
    </PressScale>
  );
});

import { memo, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, type ViewStyle } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import { Box, HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { OptionalPress } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';
import { type Status, StatusLine } from './overview-blocks';

const CARD_WIDTH = 168;

/** A browser scrolls to no interval; there each card holds the scroller by itself. */
const SNAPPING: { scroller?: ViewStyle; card?: ViewStyle } =
  Platform.OS === 'web'
    ? {
        scroller: { scrollSnapType: 'x mandatory', scrollPaddingLeft: SPACE.gutter } as ViewStyle,
        card: { scrollSnapAlign: 'start' } as ViewStyle,
      }
    : {};

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    cards: { gap: SPACE.m, paddingHorizontal: SPACE.gutter, paddingBottom: SPACE.s },
    card: {
      width: CARD_WIDTH,
      gap: SPACE.l,
      padding: SPACE.l,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
      // The keyboard's ring: the scroller clips whatever is drawn around a card.
      outlineOffset: -4,
      ...SNAPPING.card,
    },
    selected: { borderColor: colors.accentText },
  }),
);

export type CarouselProps = { children?: ReactNode; accessibilityLabel: string };

/** A row of server cards to swipe through; it always comes to rest at the start of a card. */
export function Carousel({ children, accessibilityLabel }: CarouselProps) {
  return (
    <ScrollView
      horizontal
      role="group"
      accessibilityLabel={accessibilityLabel}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={CARD_WIDTH + SPACE.m}
      snapToAlignment="start"
      style={SNAPPING.scroller}
      contentContainerStyle={useStyles().cards}
    >
      {children}
    </ScrollView>
  );
}

export type ServerCardProps = {
  avatar: ReactNode;
  title: string;
  status: Status;
  /** What kind of server it is and the user's role on it. */
  meta?: string;
  /** The server in use. */
  selected?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

export const ServerCard = memo(function ServerCard({
  avatar,
  title,
  status,
  meta,
  selected = false,
  onPress,
  ...spoken
}: ServerCardProps) {
  const styles = useStyles();
  return (
    <OptionalPress
      {...spoken}
      accessibilityState={{ selected }}
      onPress={onPress}
      style={[styles.card, selected && styles.selected]}
    >
      <HStack align="flex-start" justify="space-between">
        {avatar}
        {selected && <Icon glyph={GLYPHS.checkCircle1} tone="accentText" />}
      </HStack>
      <Box gap="xxs">
        <Text variant="rowTitle" numberOfLines={1}>
          {title}
        </Text>
        <StatusLine {...status} />
        {meta ? (
          <Text variant="meta" tone="text3" numberOfLines={2}>
            {meta}
          </Text>
        ) : null}
      </Box>
    </OptionalPress>
  );
});

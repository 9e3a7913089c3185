/*
 * Draws the blocks of an overview: a dot with its label, the head of a profile, and tiles of
 * figures in a wrapping grid. Content comes in through props, while the colours come from the
 * theme and the width of a tile also depends on the large text setting. The profile head hands its
 * status on to the status line, which draws the dot in turn. The grid knows nothing of its tiles,
 * whose own styles decide how many share a line.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import { HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { useLargeText } from '../primitives/large-text';
import { OptionalPress } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles, useColors } from '../theme';
import { type ColorToken, RADII, SIZES, SPACE } from '../tokens';
import { FittingText } from './fitting-text';

/**
 * The tile's basis of 40% makes two columns: in a grid 350 wide, two tiles ask for 140 each and
 * fit with the gap, a third would bring the sum to 420 and wraps. flexGrow then shares out what is
 * left of the line.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    hero: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xl,
      marginHorizontal: SPACE.gutter,
      paddingHorizontal: SPACE.xs,
      paddingTop: SPACE.xs,
      paddingBottom: SPACE.xxl,
    },
    heroText: { flex: 1, minWidth: 0 },
    heroStatus: { marginTop: SPACE.s },
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: SPACE.m,
      marginHorizontal: SPACE.gutter,
      marginBottom: SPACE.s,
    },
    tile: {
      flexGrow: 1,
      flexBasis: '40%',
      minHeight: 104,
      gap: SPACE.xxs,
      padding: SPACE.l,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
    },
    tileAlone: { flexBasis: '100%' },
    tileValue: { marginTop: SPACE.xs },
  }),
);

/** A coloured dot; the text beside it says what it means. */
export const StatusDot = memo(function StatusDot({
  tone,
  size = 8,
}: {
  tone: ColorToken;
  size?: number;
}) {
  const colors = useColors();
  // Half the size as radius gives a circle: the default 8 is rounded by 4.
  return (
    <View
      aria-hidden
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: colors[tone] }}
    />
  );
});

export type Status = { tone: ColorToken; label: string };

export type StatusLineProps = Status & {
  /** The label takes several lines. */
  wrap?: boolean;
};

export function StatusLine({ tone, label, wrap }: StatusLineProps) {
  // Without wrap the label is cut after one line; undefined sets no limit, and flex-start then
  // keeps the dot from sinking to the middle of the lines.
  return (
    <HStack gap="s" align="flex-start">
      <HStack aria-hidden>
        {/* As high as a line of the label, at whose first one the dot stands. */}
        <Text variant="smallMedium">{'\u200b'}</Text>
        <StatusDot tone={tone} />
      </HStack>
      <Text variant="smallMedium" tone="text2" numberOfLines={wrap ? undefined : 1} flex={1}>
        {label}
      </Text>
    </HStack>
  );
}

type Spoken = { accessibilityLabel?: string; accessibilityHint?: string };

export type ProfileHeroProps = Spoken & {
  avatar: ReactNode;
  title: string;
  subtitle?: string;
  status?: Status;
  chips?: ReactNode;
  /**
   * Also decides whether the chevron is drawn.
   */
  onPress?: () => void;
};

/** The head of the user's own profile. */
export function ProfileHero({
  avatar,
  title,
  subtitle,
  status,
  chips,
  onPress,
  ...spoken
}: ProfileHeroProps) {
  const styles = useStyles();
  // An empty subtitle has to end as null: React Native accepts a string only inside a Text, and &&
  // would leave the empty one in the View.
  return (
    <OptionalPress {...spoken} onPress={onPress} style={styles.hero}>
      {avatar}
      <View style={styles.heroText}>
        <Text variant="feature" numberOfLines={2}>
          {title}
        </Text>
        {subtitle ? (
          <Text variant="small" tone="text2" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
        {status && (
          <View style={styles.heroStatus}>
            <StatusLine {...status} />
          </View>
        )}
        {chips ? (
          <HStack wrap gap="s" mt="m">
            {chips}
          </HStack>
        ) : null}
      </View>
      {onPress && <Icon glyph={GLYPHS.chevronRight} tone="text3" size={SIZES.iconSmall} />}
    </OptionalPress>
  );
}

/** Tiles side by side; a last one alone takes the whole line, as all do where large text would be cut. */
export function StatGrid({ children }: { children?: ReactNode }) {
  return <View style={useStyles().grid}>{children}</View>;
}

export type StatTileProps = Spoken & {
  /** A small element at the top right. */
  leading?: ReactNode;
  label: string;
  value: string;
  detail?: string;
  detailTone?: ColorToken;
  onPress?: () => void;
};

/**
 * The memo compares props by identity, so a leading element or an onPress made anew by the parent
 * draws the tile again.
 */
export const StatTile = memo(function StatTile({
  leading,
  label,
  value,
  detail,
  detailTone = 'text3',
  onPress,
  ...spoken
}: StatTileProps) {
  const styles = useStyles();
  const isAlone = useLargeText();
  // tileAlone stands last so that its basis of 100% replaces the 40%.
  return (
    <OptionalPress {...spoken} onPress={onPress} style={[styles.tile, isAlone && styles.tileAlone]}>
      <HStack gap="s" justify="space-between">
        <Text variant="meta" tone="text2" numberOfLines={2} flex={1}>
          {label}
        </Text>
        {leading}
      </HStack>
      <FittingText variant="stat" style={styles.tileValue}>
        {value}
      </FittingText>
      {detail ? (
        <Text variant="meta" tone={detailTone} numberOfLines={1}>
          {detail}
        </Text>
      ) : null}
    </OptionalPress>
  );
});

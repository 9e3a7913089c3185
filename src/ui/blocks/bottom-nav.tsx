/*
 * Draws a row of tabs with a round button in the middle, above the inset at the foot of the
 * screen. The bar holds no state: the caller passes the active key and learns of presses through
 * callbacks. The items become memoised buttons that are split into two halves around the centre
 * button. A tab stays unrendered on a change only if its item object and `onSelect` are the same
 * as before.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { Icon } from '../primitives/icon';
import { Press, PressScale } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles } from '../theme';
import { COLUMN, RADII, SIZES, SPACE } from '../tokens';
import { FittingText } from './fitting-text';

/**
 * The negative top margin lifts the round button over the upper edge of the bar, and its border in
 * the canvas colour sets it apart from the bar's surface. The badge is absolute, so a count
 * appearing on a tab doesn't move the icon or the label.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    bar: {
      paddingTop: SPACE.m,
      paddingHorizontal: SPACE.s,
      borderTopWidth: SIZES.hairline,
      borderTopColor: colors.border,
      backgroundColor: colors.surface,
    },
    tabs: {
      ...COLUMN,
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'space-around',
    },
    tab: { flex: 1, alignItems: 'center', gap: SPACE.xxs, paddingTop: SPACE.xxs },
    badge: {
      position: 'absolute',
      top: -2,
      left: '54%',
      minWidth: 16,
      paddingHorizontal: 5,
      borderRadius: RADII.pill,
      backgroundColor: colors.bad,
    },
    fab: {
      width: SIZES.fab,
      height: SIZES.fab,
      marginTop: -30,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 4,
      borderColor: colors.canvas,
      borderRadius: RADII.pill,
      backgroundColor: colors.accent,
    },
  }),
);

export type BottomNavItem = {
  /**
   * Identifies the tab in `onSelect` and against `activeKey`; it is also the React key, so it must
   * be unique in the bar.
   */
  key: string;
  label: string;
  glyph: IconGlyph;
  /** A count shown on the tab. */
  badge?: number;
};

/**
 * Caps the text to keep the badge narrow: 99 stays "99", while 100 becomes "99+". Zero, a negative
 * count and a missing one give undefined, which means no badge.
 */
function badgeText(count = 0): string | undefined {
  if (count > 99) return '99+';
  return count > 0 ? String(count) : undefined;
}

type NavButtonProps = { item: BottomNavItem; active: boolean; onSelect: (key: string) => void };

/**
 * Takes the shared `onSelect` and adds the key itself. A closure made for each tab by the parent
 * would be new on every render and defeat the memo.
 */
const NavButton = memo(function NavButton({ item, active, onSelect }: NavButtonProps) {
  const styles = useStyles();
  // A text or undefined, never the number 0, so the `badge &&` below can't put a bare 0 into the
  // view. The same text goes into the spoken label, as in "Chats, 3".
  const badge = badgeText(item.badge);
  const tone = active ? 'accentText' : 'text3';
  return (
    <Press
      accessibilityRole="tab"
      accessibilityLabel={badge ? `${item.label}, ${badge}` : item.label}
      accessibilityState={{ selected: active }}
      hitSlop={{ top: SPACE.m, bottom: SPACE.m }}
      onPress={() => onSelect(item.key)}
      style={styles.tab}
    >
      <Icon glyph={item.glyph} size={SIZES.iconTab} tone={tone} filled={active} />
      <FittingText variant="nav" tone={tone}>
        {item.label}
      </FittingText>
      {badge && (
        <View style={styles.badge}>
          {/* The bar's own colour reads on the badge in both schemes. */}
          <Text variant="nav" tone="surface" weight="600" align="center">
            {badge}
          </Text>
        </View>
      )}
    </Press>
  );
});

const CentreButton = memo(function CentreButton(props: { label: string; onPress: () => void }) {
  return (
    <PressScale
      accessibilityRole="button"
      accessibilityLabel={props.label}
      onPress={props.onPress}
      style={useStyles().fab}
    >
      <Icon glyph={GLYPHS.plus} tone="onAccent" size={SIZES.iconXL} />
    </PressScale>
  );
});

export type BottomNavProps = {
  items: readonly BottomNavItem[];
  /**
   * A key that matches no item leaves all tabs unselected.
   */
  activeKey: string;
  /** Also called for the tab that is active already. */
  onSelect: (key: string) => void;
  /** The round button in the middle was pressed. */
  onFab: () => void;
  /**
   * Only read out by screen readers; the button itself shows just a plus.
   */
  fabLabel: string;
  /**
   * The unsafe area below the bar. The padding takes the larger of this and `SPACE.m` and adds
   * `SPACE.xs`, so the tabs keep a distance from the edge on a device with an inset of 0.
   */
  bottomInset: number;
};

/** The bar at the foot of the home screens. */
export const BottomNav = memo(function BottomNav({
  items,
  activeKey,
  onSelect,
  onFab,
  fabLabel,
  bottomInset,
}: BottomNavProps) {
  // Rounds up, so an odd tab goes to the left: four items split into 2 and 2, five into 3 and 2.
  // With an odd number the round button is therefore not exactly in the centre.
  const middle = Math.ceil(items.length / 2);
  const tabs = items.map((item) => (
    <NavButton key={item.key} item={item} active={item.key === activeKey} onSelect={onSelect} />
  ));
  const styles = useStyles();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottomInset, SPACE.m) + SPACE.xs }]}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.slice(0, middle)}
        <CentreButton label={fabLabel} onPress={onFab} />
        {tabs.slice(middle)}
      </View>
    </View>
  );
});

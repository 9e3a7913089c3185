/*
 * Lays out a screen and supplies the parts of its header: icon buttons, a text action, the app's
 * mark and the title row. `Screen` keeps its header and footer outside the scroller and measures
 * the scroller's visible height. It hands a scroll function down through a context, and `InSight`
 * calls that function once it knows its own position. `Header` builds its left side from
 * `IconButton` or `AppMark` and puts whatever it is given as `right` at the other end.
 */
import { createContext, memo, type ReactNode, use, useRef } from 'react';
import { Image, type LayoutRectangle, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { useText } from '#/i18n/text-bundle';
import { FieldScrollView } from '#/platform/soft-keyboard';
import { goBack } from '#/shared/lib/go-back';
import appIcon from '../../../assets/icons/app-icon.png';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { Press, PressScale } from '../primitives/press';
import { Text } from '../primitives/text';
import { SheetTitleId } from '../sheet-title';
import { themedStyles, useColors } from '../theme';
import { COLUMN, type ColorToken, SIZES, SPACE } from '../tokens';
import { FittingText } from './fitting-text';
import { usePrimitiveStyles } from './primitive-styles';
import { PullToRefresh } from './pull-to-refresh';

export type ScreenProps = {
  children?: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** False for a screen that scrolls by itself. */
  scroll?: boolean;
  /** The user types here, and sees what while the keyboard is there. */
  hasFields?: boolean;
  /**
   * Leaving it out removes both the pull control and the forced bounce. It has no effect with
   * `scroll` false, since that body is a plain view.
   */
  onRefresh?: () => void;
  refreshing?: boolean;
  /**
   * Replaces the default choice entirely: `['top']` also drops the bottom inset that a footer gets
   * on Android.
   */
  edges?: readonly ('top' | 'bottom')[];
  background?: ColorToken;
  keyboardShouldPersistTaps?: 'always' | 'never' | 'handled';
};

const useScreenStyles = themedStyles(() =>
  StyleSheet.create({
    screen: { flex: 1 },
    column: COLUMN,
    body: { flex: 1 },
    content: { ...COLUMN, paddingBottom: SPACE.xxxl },
  }),
);

const TOP: readonly Edge[] = ['top'];
const TOP_AND_BOTTOM: readonly Edge[] = ['top', 'bottom'];

/**
 * The default does nothing, so an `InSight` without a scrolling `Screen` above it draws its
 * children and moves nothing.
 */
const ShowContext = createContext<(part: LayoutRectangle) => void>(() => {});

/**
 * Brings into sight what has come by a press elsewhere on the screen, such as in its header. Stands in the
 * body of a `Screen`, in no other view.
 */
export function InSight({ children }: { children: ReactNode }) {
  const show = use(ShowContext);
  // Remembers the first layout, so that later changes of size don't pull the user back after they
  // have scrolled away. Mounting the part anew starts again with false and scrolls once more.
  const isShown = useRef(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        // The layout is relative to the parent view. Directly in the body, its `y` is therefore
        // also a scroll offset; inside another view it would count from that view and scroll to
        // the wrong place.
        if (!isShown.current) show(nativeEvent.layout);
        isShown.current = true;
      }}
    >
      {children}
    </View>
  );
}

/** The container of one screen: the header and footer stand still, the body scrolls between them. */
export function Screen({
  children,
  header,
  footer,
  scroll = true,
  hasFields = false,
  onRefresh,
  refreshing = false,
  edges,
  background = 'canvas',
  keyboardShouldPersistTaps = 'handled',
}: ScreenProps) {
  const styles = useScreenStyles();
  const colors = useColors();
  const Scroller = hasFields ? FieldScrollView : ScrollView;
  // With a footer on Android the bottom inset is kept free as well; in the other cases only the
  // top one is.
  const ownEdges = footer && Platform.OS === 'android' ? TOP_AND_BOTTOM : TOP;
  const scroller = useRef<ScrollView>(null);
  // The visible height of the scroller, not of its content. `onLayout` writes it and `show` reads
  // it later, so a ref is enough and no redraw is needed.
  const height = useRef(0);
  const show = (part: LayoutRectangle) => {
    // Compares the part's lower end with one screenful from the top. At a height of 600, a part at
    // 500 that is 200 high ends at 700, so the body scrolls to 500; one at 100 ends at 300 and
    // fits, so the body returns to 0.
    const isFurtherDown = part.y + part.height > height.current;
    scroller.current?.scrollTo({ y: isFurtherDown ? part.y : 0 });
  };
  return (
    <SafeAreaView
      edges={edges ?? ownEdges}
      style={[styles.screen, { backgroundColor: colors[background] }]}
    >
      {header && <View style={styles.column}>{header}</View>}
      {scroll ? (
        <Scroller
          ref={scroller}
          onLayout={({ nativeEvent }) => {
            height.current = nativeEvent.layout.height;
          }}
          style={styles.body}
          contentContainerStyle={styles.content}
          // A short body only gives way where there is something to pull for.
          alwaysBounceVertical={onRefresh !== undefined}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          refreshControl={
            onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />
          }
        >
          <ShowContext value={show}>{children}</ShowContext>
        </Scroller>
      ) : (
        <View style={[styles.body, styles.column]}>{children}</View>
      )}
      {footer && <View style={styles.column}>{footer}</View>}
    </SafeAreaView>
  );
}

/** The app's icon as a small mark. */
export function AppMark({ size = SIZES.mark }: { size?: number }) {
  // The corner radius follows the size, so the shape stays the same at any scale: a size of 50
  // gives a radius of 14.
  return (
    <Image
      source={appIcon}
      accessibilityIgnoresInvertColors
      style={{ width: size, height: size, borderRadius: 0.28 * size }}
    />
  );
}

export type IconButtonProps = {
  glyph: IconGlyph;
  /** What a screen reader says; the button shows no text. */
  label: string;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  variant?: 'tile' | 'plain' | 'accent';
  size?: number;
  /**
   * Without it, an accent button takes `SIZES.icon` whatever its size, while the others take
   * `SIZES.iconToolbar` but never more than the button's own size.
   */
  iconSize?: number;
  tone?: ColorToken;
};

/**
 * The icon's colour when no `tone` is given. It is all that sets `tile` and `plain` apart here;
 * `accent` also changes the style and the icon's size.
 */
const ICON_BUTTON_TONES = { tile: 'text', plain: 'text2', accent: 'onAccent' } as const;

export const IconButton = memo(function IconButton({
  glyph,
  label,
  onPress,
  onLongPress,
  disabled,
  variant = 'tile',
  size = SIZES.iconButton,
  iconSize = variant === 'accent' ? SIZES.icon : Math.min(SIZES.iconToolbar, size),
  tone = ICON_BUTTON_TONES[variant],
}: IconButtonProps) {
  // The touch area grows by half of what the button lacks to `SIZES.minTouch`, rounded up: were
  // that 44, a size of 31 would get 7 on each side. A button that is already large enough still
  // gets `SPACE.xs`.
  const styles = usePrimitiveStyles();
  return (
    <PressScale
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={Math.max(SPACE.xs, Math.ceil((SIZES.minTouch - size) / 2))}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[
        styles.iconBare,
        { width: size, height: size },
        variant === 'accent' && styles.iconAccent,
      ]}
    >
      <Icon glyph={glyph} size={iconSize} tone={tone} />
    </PressScale>
  );
});

/** A text action for the right end of a header. */
export function HeaderAction({
  label,
  onPress,
  disabled,
}: {
  label: string;
  onPress: () => void;
  disabled?: boolean;
}) {
  const styles = usePrimitiveStyles();
  return (
    <Press
      accessibilityRole="button"
      hitSlop={12}
      disabled={disabled}
      onPress={onPress}
      style={styles.textPress}
    >
      <Text variant="rowTitle" tone="accentText" numberOfLines={1}>
        {label}
      </Text>
    </Press>
  );
}

export type HeaderProps = {
  title: string;
  subtitle?: string;
  /**
   * Wins over `mark`: with both set, only the back button is drawn.
   */
  back?: boolean;
  /**
   * Used only together with `back`; without it the button calls `goBack`.
   */
  onBack?: () => void;
  /** Shows the app's mark where the back button would be. */
  mark?: boolean;
  right?: ReactNode;
};

// Half of what the button is wider than its chevron, so that the chevron stands on the margin.
const BACK_OFFSET = -(SIZES.iconButton - SIZES.iconToolbar) / 2;

/**
 * `memo` compares props by identity, so a `right` element or an `onBack` function made anew by the
 * caller draws the header again.
 */
export const Header = memo(function Header({
  title,
  subtitle,
  back,
  onBack = goBack,
  mark,
  right,
}: HeaderProps) {
  const { t } = useText();
  const styles = usePrimitiveStyles();
  return (
    <HStack gap="m" pt="s" pb="ml" px="gutter" minHeight={SIZES.headerMinHeight}>
      {back ? (
        <View style={{ marginLeft: BACK_OFFSET }}>
          <IconButton glyph={GLYPHS.chevronLeft} label={t('common.back')} onPress={onBack} />
        </View>
      ) : (
        mark && <AppMark />
      )}
      <View style={styles.rowText}>
        <FittingText
          nativeID={use(SheetTitleId)}
          variant="title"
          align="left"
          accessibilityRole="header"
        >
          {title}
        </FittingText>
        {subtitle ? (
          <Text variant="caption" tone="text2" align="left" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {right ? <HStack gap="s">{right}</HStack> : null}
    </HStack>
  );
});

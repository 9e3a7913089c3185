import { Children, Fragment, isValidElement, memo, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { inCapitals } from '#/i18n/capitals';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { Box, HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { useLargeText, useTightRows } from '../primitives/large-text';
import { Press } from '../primitives/press';
import { Text, type TextProps, useTextScale } from '../primitives/text';
import { type ColorToken, SIZES } from '../tokens';
import { OneOfMany } from './error-boundary';
import { usePrimitiveStyles } from './primitive-styles';
import { textLength } from './text-length';

export function Divider() {
  return <View style={usePrimitiveStyles().divider} />;
}

/** The frame of a list, without dividers. */
export function ListFrame({ children }: { children?: ReactNode }) {
  return <View style={usePrimitiveStyles().list}>{children}</View>;
}

/** A bordered group of rows with a divider between each two. */
export function List({ children, grouped }: { children?: ReactNode; grouped?: boolean }) {
  const styles = usePrimitiveStyles();
  const rows = Children.toArray(children).filter(isValidElement);
  return (
    <View style={[styles.list, grouped && styles.listGrouped]}>
      {rows.map((row, position) => (
        <Fragment key={row.key ?? position}>
          {position > 0 && <Divider />}
          <OneOfMany>{row}</OneOfMany>
        </Fragment>
      ))}
    </View>
  );
}

export type RowProps = {
  title: string;
  /** A text, or an element such as a status line. */
  subtitle?: ReactNode;
  meta?: string | number;
  leading?: ReactNode;
  trailing?: ReactNode;
  /**
   * Large text moves what is trailing below the subtitle, as it always does beside a time.
   * Where it is long, a small phone does it too: "early".
   */
  stacks?: boolean | 'early';
  /** The row opens something. */
  chevron?: boolean;
  /** The row opens and closes what follows it. */
  expanded?: boolean;
  selected?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  destructive?: boolean;
  /** Title and subtitle take several lines; with a number, so many at most. */
  wrap?: boolean | number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

export const Row = memo(function Row(props: RowProps) {
  const { trailing, selected, expanded, onPress, onLongPress, disabled } = props;
  const { accessibilityLabel, accessibilityHint } = props;
  const styles = usePrimitiveStyles();
  if (!onPress && !onLongPress) {
    // A trailing control must stay within a screen reader's reach.
    const oneElement = accessibilityLabel !== undefined || !trailing;
    return (
      <View accessible={oneElement} accessibilityLabel={accessibilityLabel} style={styles.row}>
        <RowContent {...props} />
      </View>
    );
  }
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      accessibilityState={
        selected === undefined && expanded === undefined ? undefined : { selected, expanded }
      }
      disabled={disabled}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.row, styles.rowPress]}
    >
      <RowContent {...props} />
    </Press>
  );
});

function chevronOf({ chevron, expanded }: RowProps): IconGlyph | null {
  if (expanded !== undefined) return expanded ? GLYPHS.chevronUp : GLYPHS.chevronDown;
  return chevron ? GLYPHS.chevronRight : null;
}

/** In points: the room that a title has at least, on the smallest phone. */
const SHORT_TITLE = 90;
/** Of an average letter; Cyrillic ones are wider. */
const TITLE_LETTER = 8;
const CYRILLIC_TITLE_LETTER = 11;
const SUBTITLE_LETTER = 6.5;

/** The room that a short title needs. What is beside it may then take the rest of the row. */
function useShortTitle({ title, subtitle }: RowProps): number | null {
  const scale = useTextScale();
  const isText = typeof subtitle === 'string';
  if (subtitle && !isText) return null;
  const below = isText ? textLength(subtitle) * SUBTITLE_LETTER : 0;
  const letter = /[\u0400-\u04ff]/.test(title) ? CYRILLIC_TITLE_LETTER : TITLE_LETTER;
  const width = Math.max(textLength(title) * letter, below) * scale;
  return width <= SHORT_TITLE ? width : null;
}

function RowContent(props: RowProps) {
  const { title, subtitle, meta, leading, trailing, selected, destructive, wrap } = props;
  const chevron = chevronOf(props);
  const { stacks = meta !== undefined } = props;
  const styles = usePrimitiveStyles();
  const shortTitle = useShortTitle(props);
  const lines = wrap === true ? undefined : wrap || 1;
  const aside = (meta !== undefined || trailing) && (
    // Gives way as a whole, so that a long chip never pushes the marks after it out of the row.
    <HStack gap="s" style={{ flexShrink: 1 }}>
      {meta !== undefined && (
        <Text
          variant="meta"
          tone="text3"
          align="right"
          numberOfLines={wrap ? 2 : 1}
          style={{ flexShrink: 1 }}
        >
          {meta}
        </Text>
      )}
      {trailing}
    </HStack>
  );
  // Large text leaves a subtitle no room beside a time and a badge.
  const isLarge = useLargeText();
  const isTight = useTightRows();
  const stacked = Boolean(subtitle) && (stacks === 'early' ? isTight : stacks && isLarge);
  return (
    <>
      {leading}
      <View style={[styles.rowText, shortTitle !== null && { minWidth: shortTitle }]}>
        <Text
          variant="rowTitle"
          tone={destructive ? 'bad' : 'text'}
          // Names in every script begin at the same edge.
          align="left"
          numberOfLines={lines}
        >
          {title}
        </Text>
        {typeof subtitle === 'string' && subtitle !== '' ? (
          <Text
            variant="caption"
            tone="text2"
            align="left"
            numberOfLines={lines}
            style={styles.rowSub}
          >
            {subtitle}
          </Text>
        ) : (
          subtitle || null
        )}
        {stacked && aside && <View style={styles.rowBelow}>{aside}</View>}
      </View>
      {((aside && !stacked) || chevron || selected) && (
        <View style={[styles.rowRight, shortTitle === null ? styles.rowHalf : styles.rowRest]}>
          {!stacked && aside}
          {selected && <Icon glyph={GLYPHS.check} tone="accentText" />}
          {chevron && <Icon glyph={chevron} tone="text3" size={SIZES.iconSmall} />}
        </View>
      )}
    </>
  );
}

type HeadingTextProps = Omit<TextProps, 'variant'> & {
  children: string;
  /** A name from elsewhere, which gets no Turkish letters. */
  isBrand?: boolean;
};

/**
 * The words of a heading, which stand in capitals. A browser writes these by the rules of the text's language,
 * a phone by rules of its own: a Turkish "i" would lose its dot.
 */
export function HeadingText({ children, isBrand = false, ...props }: HeadingTextProps) {
  const { locale } = useText();
  const isStyleRight = locale !== 'tr' || Platform.OS === 'web';
  return (
    <Text {...props} {...(isBrand && { lang: 'en' })} variant="section">
      {isStyleRight ? children : inCapitals(children, isBrand ? 'en' : locale)}
    </Text>
  );
}

/** Below the screen's title; only a browser tells the levels apart. */
const SECOND_LEVEL = { 'aria-level': 2 };

export type SectionLabelProps = {
  title: string;
  right?: string;
  /** Which of the two is the name of a product or its maker. */
  brand?: 'title' | 'right';
  onPressRight?: () => void;
};

/** The heading above a list or group. */
export function SectionLabel({ title, right, brand, onPressRight }: SectionLabelProps) {
  const styles = usePrimitiveStyles();
  return (
    <HStack
      justify="space-between"
      gap="m"
      pt="l"
      pb="s"
      px="xxl"
      // The action's touch area reaches a little over the edge of the list below.
      style={onPressRight && { zIndex: 1 }}
    >
      <HeadingText
        {...SECOND_LEVEL}
        isBrand={brand === 'title'}
        tone="text3"
        accessibilityRole="header"
        style={{ flexShrink: 1, minWidth: 0 }}
      >
        {title}
      </HeadingText>
      {right && onPressRight ? (
        <Press
          accessibilityRole="button"
          hitSlop={{ top: 18, bottom: 10, left: 12, right: 12 }}
          onPress={onPressRight}
          style={styles.textPress}
        >
          <HeadingText tone="accentText">{right}</HeadingText>
        </Press>
      ) : null}
      {right && !onPressRight ? (
        <HeadingText isBrand={brand === 'right'} tone="text3">
          {right}
        </HeadingText>
      ) : null}
    </HStack>
  );
}

/** A small note under a list. */
export function Footnote({ children }: { children?: ReactNode }) {
  return (
    <Box px="xxl" pt="s" pb="xs">
      <Text variant="caption" tone="text3">
        {children}
      </Text>
    </Box>
  );
}

export function Paragraph({
  children,
  tone = 'text2',
}: {
  children?: ReactNode;
  tone?: ColorToken;
}) {
  return (
    <Box mx="xxl" my="s">
      <Text tone={tone}>{children}</Text>
    </Box>
  );
}

/** The main actions at the end of a screen. */
export function CallToAction({ children }: { children?: ReactNode }) {
  return (
    <Box gap="m" px="gutter" pt="l" pb="huge">
      {children}
    </Box>
  );
}

/** Buttons side by side; what does not fit goes on to the next line. */
export function ButtonRow({ children }: { children?: ReactNode }) {
  return (
    <HStack wrap gap="m" mt="ml">
      {children}
    </HStack>
  );
}

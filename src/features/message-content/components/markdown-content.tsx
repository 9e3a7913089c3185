/*
 * Holds the building blocks that rendered markdown is put together from: text spans, quotes,
 * rules, table rows and cells, and inline code. The components keep no state: colours come from
 * the theme on each render, and the caller passes what depends on the message. In quotes, rules
 * and inline code, `mine` switches to the colours that go with the accent, while tables look the
 * same for both sides. Table cells also pass their inner width down through a context, which
 * formulas read to fit themselves in.
 */
import type { ReactNode } from 'react';
import { Text as NativeText, type TextProps, View } from 'react-native';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import { COLUMN, type ColorToken, RADII, SIZES, SPACE, TYPE } from '#/ui/tokens';
import { LineWidthContext } from './math-view';

const QUOTE_BAR = 3;
const CELL_WIDTH = 176;
const STRONG = TYPE.bodyStrong.fontWeight;

/** Code, cards and previews are as wide as a bubble may be, so that they line up below each other. */
export const WHOLE_BUBBLE = { width: COLUMN.maxWidth, maxWidth: '100%' } as const;

type SpanProps = TextProps & { tone?: ColorToken; strong?: boolean };

/** A piece of the text that it stands in: what it doesn't set is as around it. */
export function ContentSpan({ tone, strong, style, ...rest }: SpanProps) {
  // Later entries of the style list win, so a caller's `style` overrides `tone` and `strong`. An
  // unset one leaves a falsy entry, which React Native skips.
  const colors = useColors();
  return (
    <NativeText
      {...rest}
      style={[tone && { color: colors[tone] }, strong && { fontWeight: STRONG }, style]}
    />
  );
}

type Content = { mine: boolean; children: ReactNode };

export function ContentQuote({
  mine,
  fromRight,
  children,
}: Content & {
  /** Its text is written from right to left. */
  fromRight: boolean;
}) {
  const colors = useColors();
  // The bar is positioned absolutely and takes no room of its own, so the padding has to hold both
  // its width and the gap. Padding and bar switch sides together; if one stayed behind, the text
  // would run over the bar.
  const indent = QUOTE_BAR + SPACE.ml;
  return (
    <View
      style={[{ gap: SPACE.s }, fromRight ? { paddingRight: indent } : { paddingLeft: indent }]}
    >
      <View
        style={{
          position: 'absolute',
          top: 0,
          bottom: 0,
          [fromRight ? 'right' : 'left']: 0,
          width: QUOTE_BAR,
          borderRadius: QUOTE_BAR / 2,
          backgroundColor: mine ? colors.onAccent : colors.border,
          opacity: mine ? 0.9 : 1,
        }}
      />
      {children}
    </View>
  );
}

export function ContentRule({ mine }: { mine: boolean }) {
  const colors = useColors();
  return (
    <View
      style={{
        height: SIZES.hairline,
        backgroundColor: mine ? colors.onAccent : colors.border,
        opacity: mine ? 0.4 : 1,
      }}
    />
  );
}

export function ContentTableRow({ children }: { children: ReactNode }) {
  const { border } = useColors();
  return (
    <View
      style={{ flexDirection: 'row', borderBottomWidth: SIZES.hairline, borderBottomColor: border }}
    >
      {children}
    </View>
  );
}

export function ContentTableCell({
  header,
  first,
  children,
}: {
  header: boolean;
  first: boolean;
  children: ReactNode;
}) {
  // The width announced to the content is the cell's less the padding on both sides. It has to
  // follow the `p` of the box: with more padding and the same number, a formula would be scaled
  // for room that isn't there.
  const { border } = useColors();
  return (
    <Box
      width={CELL_WIDTH}
      p="m"
      bg={header ? 'surface2' : undefined}
      style={!first && { borderLeftWidth: SIZES.hairline, borderLeftColor: border }}
    >
      <LineWidthContext value={CELL_WIDTH - 2 * SPACE.m}>{children}</LineWidthContext>
    </Box>
  );
}

export function ContentInlineCode({ mine, children }: Content) {
  const colors = useColors();
  return (
    <Text
      variant="code"
      mono
      tone={mine ? 'accentText' : 'text'}
      style={{
        backgroundColor: mine ? colors.accentBg : colors.surface2,
        borderRadius: RADII.xs,
      }}
    >
      {children}
    </Text>
  );
}

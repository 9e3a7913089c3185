import { memo } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  Platform,
  type TextStyle,
} from 'react-native';
import { useFontScale } from '#/platform/accessibility-settings';
import { useTheme } from '../theme';
import { type ColorToken, FONT_FAMILY, type FontWeight, type TextVariant, TYPE } from '../tokens';
import { scaledByUser } from './text-scale';

export const MONOSPACE_FAMILY = Platform.select({
  ios: 'Menlo',
  web: 'ui-monospace, SFMono-Regular, Menlo, Consolas, "DejaVu Sans Mono", monospace',
  default: 'monospace',
});

/** A browser writes what the font lacks, such as Cyrillic, with serifs unless it is told otherwise. */
const TEXT_FAMILY = Platform.select({
  web: `${FONT_FAMILY}, system-ui, sans-serif`,
  default: FONT_FAMILY,
});

/** A line that has to fit may shrink to this share of its size: large text then measures what normal text does. */
export const SMALLEST_FIT = 0.7;

const typeStyles = new Map<string, TextStyle>();

/** The text style of a variant, the same object on every call; for a text field that is styled directly. */
export function typeStyle(variant: TextVariant): TextStyle {
  const known = typeStyles.get(variant);
  if (known) return known;
  const entry: TextStyle | undefined = Object.hasOwn(TYPE, variant) ? TYPE[variant] : undefined;
  const style = scaledByUser({ fontFamily: TEXT_FAMILY, ...entry });
  typeStyles.set(variant, style);
  return style;
}

export type TextProps = NativeTextProps & {
  variant?: TextVariant;
  tone?: ColorToken;
  align?: 'left' | 'center' | 'right';
  weight?: FontWeight;
  italic?: boolean;
  mono?: boolean;
  strike?: boolean;
  underline?: boolean;
  flex?: number;
};

function decorationOf(strike?: boolean, underline?: boolean): TextStyle['textDecorationLine'] {
  if (strike && underline) return 'underline line-through';
  if (strike) return 'line-through';
  return underline ? 'underline' : undefined;
}

/** Text follows the phone's text size up to here. */
const LARGEST_SCALE = 1.6;

/** How much larger than normal the kit's texts are; for drawings that stand among them. */
export function useTextScale(): number {
  return Math.min(useFontScale(), LARGEST_SCALE);
}

/** Text in one of the kit's variants and tones. */
export const Text = memo(function Text({
  variant = 'body',
  tone = 'text',
  align,
  weight,
  italic,
  mono,
  strike,
  underline,
  flex,
  style,
  ...rest
}: TextProps) {
  const { colors, fontFamily, lineBreaks } = useTheme();
  const decoration = decorationOf(strike, underline);
  return (
    <NativeText
      maxFontSizeMultiplier={LARGEST_SCALE}
      lineBreakStrategyIOS={lineBreaks}
      {...rest}
      style={[
        typeStyle(variant),
        fontFamily !== undefined && { fontFamily },
        { color: colors[tone] },
        align && { textAlign: align },
        weight && { fontWeight: weight },
        italic && { fontStyle: 'italic' },
        mono && { fontFamily: MONOSPACE_FAMILY },
        decoration && { textDecorationLine: decoration },
        // In a browser a text is otherwise never narrower than its longest word.
        flex !== undefined && { flex, minWidth: 0 },
        style,
      ]}
    />
  );
});

import { SMALLEST_FIT, Text, type TextProps } from '../primitives/text';
import type { TextVariant } from '../tokens';

export type FittingTextProps = Omit<TextProps, 'flex' | 'numberOfLines'> & { variant: TextVariant };

/** One line that shrinks to fit, and is cut where that is not enough. */
export function FittingText({ style, ...props }: FittingTextProps) {
  return (
    <Text
      {...props}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={SMALLEST_FIT}
      style={[{ flexShrink: 1 }, style]}
    />
  );
}

import { Text, type TextProps } from '../primitives/text';
import type { TextVariant } from '../tokens';

export type FittingTextProps = TextProps & { variant: TextVariant; minimumFontScale: number };

/** One line that shrinks to fit, and is cut where that is not enough. */
export function FittingText(props: FittingTextProps) {
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
}

import { Text, type TextProps } from '../primitives/text';
import type { TextVariant } from '../tokens';

const MIN_FONT_SCALE = 0.7;

export type FittingTextProps = TextProps & { variant: TextVariant };

/** One line that shrinks to fit, and is cut where that is not enough. */
export function FittingText(props: FittingTextProps) {
  return (
    <Text {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={MIN_FONT_SCALE} />
  );
}

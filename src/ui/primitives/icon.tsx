/*
 * Draws vector glyphs as SVG in two layers. The lower one takes a finished colour and a list of
 * paths; the upper one resolves a colour token through the theme, picks the paths of the wanted
 * style and hands both down. Either way the glyph's own width and height set the coordinate box.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { IconGlyph, IconPath } from '../icons/icon-glyph';
import { glyphPaths } from '../icons/icon-set';
import { useColors } from '../theme';
import { type ColorToken, SIZES } from '../tokens';

type DrawingProps = {
  glyph: IconGlyph;
  /**
   * Their coordinates have to suit the glyph's width and height, since the view box is taken from
   * there.
   */
  paths?: readonly IconPath[];
  size?: number;
  color: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

/** Draws a glyph from vector paths: its own, or the given ones in its drawing box. */
export const NativeIcon = memo(function NativeIcon({
  glyph,
  paths = glyph.paths,
  size = SIZES.icon,
  color,
  style,
  accessibilityLabel,
}: DrawingProps) {
  // An icon without a label, or with an empty one, is decoration and is hidden from screen
  // readers; a label makes it an image that is read out.
  const spoken = accessibilityLabel
    ? { accessible: true, accessibilityRole: 'image' as const, accessibilityLabel }
    : { 'aria-hidden': true };
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`0 0 ${glyph.width} ${glyph.height}`}
      style={[{ flexShrink: 0 }, style]}
      {...spoken}
    >
      {paths.map(({ d, evenOdd }) => (
        <Path
          key={d}
          d={d}
          fill={color}
          fillRule={evenOdd ? 'evenodd' : 'nonzero'}
          clipRule={evenOdd ? 'evenodd' : 'nonzero'}
        />
      ))}
    </Svg>
  );
});

export type IconProps = {
  glyph: IconGlyph;
  size?: number;
  tone?: ColorToken;
  /** Replaces the tone. */
  color?: string;
  filled?: boolean;
  accessibilityLabel?: string;
};

export const Icon = memo(function Icon({
  glyph,
  size = SIZES.icon,
  tone = 'text',
  color,
  filled = false,
  accessibilityLabel,
}: IconProps) {
  // Read even when `color` is given, because a hook can't be called conditionally.
  const colors = useColors();
  return (
    <NativeIcon
      glyph={glyph}
      paths={glyphPaths(glyph, filled ? 'fill' : 'bold')}
      size={size}
      color={color ?? colors[tone]}
      accessibilityLabel={accessibilityLabel}
    />
  );
});

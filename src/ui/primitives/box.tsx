/*
 * Lets layout be written as short props in place of style objects. Box looks its tokens up in the
 * design tables and the theme's colours, builds one style from them and lays the caller's style
 * over it; props it doesn't know go on to the native view. The row and column variants go through
 * Box and so take the same props, while the spacer is a bare view that needs no tokens.
 */
import {
  type DimensionValue,
  type FlexStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useColors } from '../theme';
import { type ColorToken, RADII, type RadiusToken, SIZES, SPACE, type SpaceToken } from '../tokens';

export type BoxProps = ViewProps & {
  flex?: number;
  row?: boolean;
  wrap?: boolean;
  align?: FlexStyle['alignItems'];
  justify?: FlexStyle['justifyContent'];
  self?: FlexStyle['alignSelf'];
  gap?: SpaceToken;
  p?: SpaceToken;
  px?: SpaceToken;
  py?: SpaceToken;
  pt?: SpaceToken;
  pb?: SpaceToken;
  m?: SpaceToken;
  mx?: SpaceToken;
  my?: SpaceToken;
  mt?: SpaceToken;
  mb?: SpaceToken;
  bg?: ColorToken;
  radius?: RadiusToken;
  /** A hairline in the given colour, or in `border` when true. */
  border?: boolean | ColorToken;
  width?: DimensionValue;
  height?: DimensionValue;
  minHeight?: DimensionValue;
  maxWidth?: DimensionValue;
  overflowHidden?: boolean;
};

/**
 * Without a token the result is undefined, which leaves that style entry unset.
 */
const spaceOf = (token: SpaceToken | undefined) => token && SPACE[token];

/** A view whose spacing, fill, border and radius are design tokens. */
export function Box({
  flex,
  row,
  wrap,
  align,
  justify,
  self,
  gap,
  p,
  px,
  py,
  pt,
  pb,
  m,
  mx,
  my,
  mt,
  mb,
  bg,
  radius,
  border,
  width,
  height,
  minHeight,
  maxWidth,
  overflowHidden,
  style,
  ...rest
}: BoxProps) {
  const colors = useColors();
  // The narrower entry wins whatever the order here: with both `p` and `pt`, the top takes `pt`
  // and the other three sides take `p`.
  const own: ViewStyle = {
    flex,
    flexDirection: row ? 'row' : undefined,
    flexWrap: wrap ? 'wrap' : undefined,
    alignItems: align,
    justifyContent: justify,
    alignSelf: self,
    gap: spaceOf(gap),
    padding: spaceOf(p),
    paddingHorizontal: spaceOf(px),
    paddingVertical: spaceOf(py),
    paddingTop: spaceOf(pt),
    paddingBottom: spaceOf(pb),
    margin: spaceOf(m),
    marginHorizontal: spaceOf(mx),
    marginVertical: spaceOf(my),
    marginTop: spaceOf(mt),
    marginBottom: spaceOf(mb),
    backgroundColor: bg && colors[bg],
    borderRadius: radius && RADII[radius],
    borderWidth: border ? SIZES.hairline : undefined,
    borderColor: border ? colors[border === true ? 'border' : border] : undefined,
    width,
    height,
    minHeight,
    maxWidth,
    overflow: overflowHidden ? 'hidden' : undefined,
  };
  return <View {...rest} style={[own, style]} />;
}

/**
 * `align` stands before the props, so a caller can replace the centring; `row` stands after them,
 * so nobody can turn it off.
 */
export function HStack(props: BoxProps) {
  return <Box align="center" {...props} row />;
}

/**
 * React Native lays children out in a column by default, so no direction is set.
 */
export function VStack(props: BoxProps) {
  return <Box {...props} />;
}

/** Takes the free space of a row or column. */
export function Spacer() {
  return <View style={{ flex: 1 }} />;
}

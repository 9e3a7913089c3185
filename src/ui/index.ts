export { Box, HStack, Spacer, VStack } from './primitives/box';
export { Icon } from './primitives/icon';
export { Press, PressScale } from './primitives/press';
export { Text, typeStyle } from './primitives/text';
export { ThemeProvider, themedStyles, useColors, useTheme } from './theme';
export { COLORS, FONT_FAMILY, RADII, SIZES, SPACE, TINTS, TYPE, tintFor } from './tokens';

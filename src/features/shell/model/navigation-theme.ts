/*
 * Lays the app's own colours and font over the router's stock light or dark theme, which still
 * supplies whatever is not replaced here.
 */
import { DarkTheme, DefaultTheme, type Theme } from 'expo-router';
import { useTheme } from '#/ui/theme';
import { FONT_FAMILY } from '#/ui/tokens';

const FONTS: Theme['fonts'] = {
  regular: { fontFamily: FONT_FAMILY, fontWeight: '400' },
  medium: { fontFamily: FONT_FAMILY, fontWeight: '500' },
  bold: { fontFamily: FONT_FAMILY, fontWeight: '600' },
  heavy: { fontFamily: FONT_FAMILY, fontWeight: '800' },
};

/** The app's colours for what the router draws itself, such as the ground behind two screens. */
export function useNavigationTheme(): Theme {
  const { scheme, colors } = useTheme();
  // A scheme other than 'dark' gets the light base. The base is spread first below, so the app's
  // colours win over it.
  const base = scheme === 'dark' ? DarkTheme : DefaultTheme;
  return {
    ...base,
    colors: {
      ...base.colors,
      background: colors.canvas,
      card: colors.surface,
      border: colors.border,
      text: colors.text,
      primary: colors.accentText,
    },
    fonts: FONTS,
  };
}

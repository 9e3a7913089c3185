import { createContext, type ReactNode, use } from 'react';
import { type ColorScheme, useColorScheme } from '#/platform/color-scheme';
import { useAppearance } from './appearance';
import { useBrowserPage } from './browser-page';
import { COLORS, type ColorSet } from './tokens';

export type Theme = { readonly scheme: ColorScheme; readonly colors: ColorSet };

const THEMES: Readonly<Record<ColorScheme, Theme>> = {
  light: { scheme: 'light', colors: COLORS.light },
  dark: { scheme: 'dark', colors: COLORS.dark },
};

const ThemeContext = createContext<Theme>(THEMES.light);

/** Publishes the theme of the user's choice, or of the phone's own scheme while the choice is "system". */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const choice = useAppearance((state) => state.value);
  const phoneScheme = useColorScheme();
  const scheme = choice === 'system' ? phoneScheme : choice;
  const theme = THEMES[scheme === 'dark' ? 'dark' : 'light'];
  useBrowserPage(theme.colors);
  return <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>;
}

export function useTheme(): Theme {
  return use(ThemeContext);
}

export function useColors(): ColorSet {
  return useTheme().colors;
}

/** Gives a hook for a style sheet that is built once per colour scheme, however many components use it. */
export function themedStyles<Styles>(
  build: (colors: ColorSet, scheme: ColorScheme) => Styles,
): () => Styles {
  const built = new Map<ColorScheme, Styles>();
  const stylesOf = ({ scheme, colors }: Theme): Styles => {
    const known = built.get(scheme);
    if (known !== undefined) return known;
    const styles = build(colors, scheme);
    built.set(scheme, styles);
    return styles;
  };
  return () => stylesOf(use(ThemeContext));
}

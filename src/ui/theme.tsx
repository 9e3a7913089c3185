import { createContext, type ReactNode, use } from 'react';
import { Platform } from 'react-native';
import type { TranslatedLocale } from '#/i18n/languages';
import { useText } from '#/i18n/text-bundle';
import { type ColorScheme, useColorScheme } from '#/platform/color-scheme';
import { useAppearance } from './appearance';
import { useBrowserPage } from './browser-page';
import { COLORS, type ColorSet } from './tokens';

export type Theme = {
  readonly scheme: ColorScheme;
  readonly colors: ColorSet;
  /** In place of the app's own font, which lacks the letters of the user's language. */
  readonly fontFamily?: string;
  /** Where an iPhone breaks a line. */
  readonly lineBreaks?: 'hangul-word';
};

type LanguageNeeds = Pick<Theme, 'fontFamily' | 'lineBreaks'>;

const themesWith = (needs?: LanguageNeeds): Readonly<Record<ColorScheme, Theme>> => ({
  light: { scheme: 'light', colors: COLORS.light, ...needs },
  dark: { scheme: 'dark', colors: COLORS.dark, ...needs },
});

const THEMES = themesWith();
/** Words that mix both alphabets, such as "PIN-код", would else be written in two fonts. */
const CYRILLIC_THEMES = themesWith({
  fontFamily: Platform.select({
    ios: 'System',
    web: 'system-ui, sans-serif',
    default: 'sans-serif',
  }),
});
/** Korean has blanks between its words, and is else broken within them. */
const KOREAN_THEMES = themesWith({ lineBreaks: 'hangul-word' });

function themesFor(locale: TranslatedLocale) {
  if (locale === 'ru') return CYRILLIC_THEMES;
  return locale === 'ko' ? KOREAN_THEMES : THEMES;
}

const ThemeContext = createContext<Theme>(THEMES.light);

/** Publishes the theme of the user's choice, or of the phone's own scheme while the choice is "system". */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const choice = useAppearance((state) => state.value);
  const phoneScheme = useColorScheme();
  const scheme = choice === 'system' ? phoneScheme : choice;
  const theme = themesFor(useText().locale)[scheme === 'dark' ? 'dark' : 'light'];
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

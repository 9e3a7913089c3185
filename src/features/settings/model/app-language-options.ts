import { APP_LANGUAGES, type AppLanguage } from '#/i18n/languages';

export type AppLanguageOption = {
  id: AppLanguage;
  /** The language's own name, the same in every language. */
  label: string;
  /** For a screen reader, which says the name in its own language. The phone's choice has none. */
  lang?: string;
};

const OPTIONS: Record<AppLanguage, Omit<AppLanguageOption, 'id'>> = {
  system: { label: 'System default' },
  en: { label: 'English', lang: 'en' },
  de: { label: 'Deutsch', lang: 'de' },
  es: { label: 'Español', lang: 'es' },
  fr: { label: 'Français', lang: 'fr' },
  it: { label: 'Italiano', lang: 'it' },
  ja: { label: '日本語', lang: 'ja' },
  ko: { label: '한국어', lang: 'ko' },
  nl: { label: 'Nederlands', lang: 'nl' },
  pl: { label: 'Polski', lang: 'pl' },
  pt: { label: 'Português (Brasil)', lang: 'pt-BR' },
  ru: { label: 'Русский', lang: 'ru' },
  tr: { label: 'Türkçe', lang: 'tr' },
  zh: { label: '简体中文', lang: 'zh-CN' },
};

export const APP_LANGUAGE_OPTIONS: readonly AppLanguageOption[] = APP_LANGUAGES.map((id) => ({
  id,
  ...OPTIONS[id],
}));

/** The phone's choice for an id that no language has. */
export const appLanguageOption = (id: string): AppLanguageOption =>
  APP_LANGUAGE_OPTIONS.find((option) => option.id === id) ?? { id: 'system', ...OPTIONS.system };

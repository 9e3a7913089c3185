import { isMobileKey, type MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';

/** Recognisers write "en-US", "en_US" or "en-us". */
const normalizeLocale = (tag: string): string => tag.replaceAll('_', '-').toLowerCase();

const REGION = /^([a-z]{2}|\d{3})$/;

/** A script, as in "zh-Hant-TW", is passed over. */
function localeKey(tag: string): { language: string; region: string | null } {
  const [language = '', ...parts] = normalizeLocale(tag).split('-');
  return { language, region: parts.find((part) => REGION.test(part)) ?? null };
}

export function hasRecognitionLocale(tag: string, tags: readonly string[]): boolean {
  const normalized = normalizeLocale(tag);
  return tags.some((each) => normalizeLocale(each) === normalized);
}

/**
 * The first wish that the recogniser understands, as it spells it. A language without its region gets the
 * home country, and English that of the United States.
 */
export function pickRecognitionLocale(
  wanted: readonly string[],
  available: readonly string[],
): string {
  const keys = available.map((tag) => ({ tag, ...localeKey(tag) }));
  for (const wish of wanted) {
    const { language, region } = localeKey(wish);
    const ofLanguage = keys.filter((key) => key.language === language);
    const inRegion = (code: string) => ofLanguage.find((key) => key.region === code);
    const found =
      (region !== null && inRegion(region)) ||
      inRegion(language) ||
      (language === 'en' && inRegion('us')) ||
      ofLanguage[0];
    if (found) return found.tag;
  }
  return wanted[0] ?? 'en-US';
}

/** Codes from before a language got the one that it has now. */
const LANGUAGE_ALIASES = new Map([
  ['iw', 'he'],
  ['tl', 'fil'],
]);

/** Null for a language without a name in the catalogs. */
export function localeName(tag: string, t: Translate<MobileKey>): string | null {
  const { language, region } = localeKey(tag);
  const languageKey = `language.name.${LANGUAGE_ALIASES.get(language) ?? language}`;
  if (!isMobileKey(languageKey)) return null;
  if (region === null) return t(languageKey);
  const regionKey = `language.region.${region}`;
  return t('language.withRegion', {
    language: t(languageKey),
    region: isMobileKey(regionKey) ? t(regionKey) : region.toUpperCase(),
  });
}

/** The current language can be chosen even when the recogniser no longer lists it. */
export function dictationLanguageOptions(
  locales: readonly string[],
  current: string | null,
  t: Translate<MobileKey>,
): { value: string; label: string }[] {
  const tags = new Map<string, string>();
  for (const tag of current === null ? locales : [...locales, current]) {
    const normalized = normalizeLocale(tag);
    if (!tags.has(normalized)) tags.set(normalized, tag);
  }
  return [...tags.values()]
    .map((value) => ({ value, label: localeName(value, t) ?? value }))
    .sort((one, other) => one.label.localeCompare(other.label));
}

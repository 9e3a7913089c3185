import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { appState } from '#/platform/app-state';
import { localizeSourceText } from '#/source-texts/source-text';
import type { Translate } from '#/source-texts/translate';
import { useAppLanguage } from './app-language';
import { isComplete } from './complete-languages';
import { createFormat, type Format } from './formats';
import {
  type AppLanguage,
  formatLocale,
  phoneLanguages,
  resolveLocale,
  type TranslatedLocale,
} from './languages';
import { loadLanguage } from './load-language';
import { type MobileKey, mobileCatalog, mobileTranslateFor } from './mobile-translate';
import { type UserErrorDetails, userErrorDetails, userErrorMessage } from './user-error-message';

/** Everything that puts words on a screen, in one language. */
export type TextBundle = {
  readonly locale: TranslatedLocale;
  readonly t: Translate<MobileKey>;
  readonly format: Format;
  /** Any failure as one sentence; `fallback` says what failed where the error has no better words. */
  readonly errorMessage: (error: unknown, fallback: string) => string;
  /** The same with the reference that the user can quote to support. */
  readonly errorDetails: (error: unknown, fallback: string) => UserErrorDetails;
  /** An English message from below the screens or from a server, in the user's language. */
  readonly sourceText: (text: string) => string;
};

const bundles = new Map<string, TextBundle>();
const changes = createListenerSet<void>();

/** The phone's first language; null until someone asks for a text. */
let phoneTag: string | null = null;
/** The language whose texts were asked for last, so that a failed load is not tried on each draw. */
let requested: TranslatedLocale | null = null;
let shown: TextBundle | null = null;
/** The language of numbers and dates, with what it was made from. */
let formatted: { language: AppLanguage; tag: string; locale: string } | null = null;

export function textFor(locale: TranslatedLocale, formats: string = locale): TextBundle {
  return {
    locale,
    t: mobileTranslateFor(locale),
    format: createFormat(locale, formats),
    errorMessage: (error, fallback) => userErrorMessage(error, fallback, locale),
    errorDetails: (error, fallback) => userErrorDetails(error, fallback, locale),
    sourceText: (text) => localizeSourceText(text, locale),
  };
}

/** For screens: they are drawn again when the language changes, and only then. */
export function useText(): TextBundle {
  return useSyncExternalStore(subscribe, currentText, currentText);
}

/** For all other code: the texts of this moment. The same object until the language changes. */
export function currentText(): TextBundle {
  const locale = currentLocale();
  const formats = currentFormats();
  if (mobileCatalog(locale) === undefined) {
    request(locale);
    // Until its texts are there, the app stays in the language that it has.
    shown ??= bundleFor('en', formats);
    return shown;
  }
  requested = null;
  shown = bundleFor(locale, formats);
  return shown;
}

/** The language that the user reads: the one wanted, or English as long as that lacks texts. */
export const currentLocale = (): TranslatedLocale => localeOf(useAppLanguage.getState().value);

/** Fails when the texts of a choice can't be had. Without them, nothing would change. */
export const loadTextsOf = (choice: AppLanguage): Promise<void> => loadLanguage(localeOf(choice));

function localeOf(choice: AppLanguage): TranslatedLocale {
  const wanted = resolveLocale(choice, currentPhoneTag());
  return isComplete(wanted) ? wanted : 'en';
}

/** Every text on the screen asks whenever it is drawn, and the phone takes its time to answer. */
function currentFormats(): string {
  const { value: language } = useAppLanguage.getState();
  const tag = currentPhoneTag();
  if (formatted?.language !== language || formatted.tag !== tag) {
    formatted = { language, tag, locale: formatLocale(language, tag) };
  }
  return formatted.locale;
}

function bundleFor(locale: TranslatedLocale, formats: string): TextBundle {
  const cacheKey = `${locale}\0${formats}`;
  let bundle = bundles.get(cacheKey);
  if (bundle === undefined) {
    bundle = textFor(locale, formats);
    bundles.set(cacheKey, bundle);
  }
  return bundle;
}

function request(locale: TranslatedLocale): void {
  if (requested === locale) return;
  requested = locale;
  // A language that cannot be loaded is tried again when the user comes back to the app.
  loadLanguage(locale).then(changes.tell, () => {});
}

function currentPhoneTag(): string {
  if (phoneTag === null) {
    phoneTag = readPhoneTag();
    appState.subscribe((state) => {
      if (state !== 'active') return;
      phoneTag = readPhoneTag();
      requested = null;
      changes.tell();
    });
  }
  return phoneTag;
}

function readPhoneTag(): string {
  return phoneLanguages()[0] ?? 'en';
}

function subscribe(listener: () => void): () => void {
  const stopChoice = useAppLanguage.subscribe(listener);
  const stopChanges = changes.add(listener);
  return () => {
    stopChoice();
    stopChanges();
  };
}

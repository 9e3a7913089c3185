import { appState } from '#/platform/app-state';
import { phoneLocale } from '#/platform/phone-locale';
import { isIOS } from '#/platform/platform-flags';
import type {
  RecognitionLocales,
  RecognitionOptions,
  SpeechRecognizer,
} from '#/platform/speech-recognizer';
import { AUTOMATIC_DICTATION_LANGUAGE, useDictationLanguage } from './dictation-language';
import { hasRecognitionLocale, pickRecognitionLocale } from './recognition-locale';

/** Some phones never tell their languages. */
const LOCALES_PATIENCE_MS = 3000;

let isAvailable: boolean | null = null;

/** Whether the phone can recognise speech at all. An answer holds until the app ends. */
export function recognitionAvailable(recognizer: SpeechRecognizer): boolean {
  if (isIOS) return true;
  try {
    isAvailable ??= recognizer.isAvailable();
    return isAvailable;
  } catch {
    // Asked again next time.
    return false;
  }
}

let locales: Promise<RecognitionLocales> | null = null;
let isWatching = false;

/** One request for all, until the user comes back to the app: languages can be installed meanwhile. */
export function supportedLocales(recognizer: SpeechRecognizer): Promise<RecognitionLocales> {
  if (!isWatching) {
    isWatching = true;
    appState.subscribe((state) => {
      if (state === 'active') locales = null;
    });
  }
  if (locales !== null) return locales;
  const tooLate = new Promise<never>((_, reject) => setTimeout(reject, LOCALES_PATIENCE_MS));
  const request = Promise.race([recognizer.locales(), tooLate]).catch(() => {
    if (locales === request) locales = null;
    // The wished language is then taken as it is.
    return { supported: [], installed: [] };
  });
  locales = request;
  return request;
}

function wishedLocales(): string[] {
  const { value } = useDictationLanguage.getState();
  if (value !== AUTOMATIC_DICTATION_LANGUAGE) return [value];
  return [...phoneLocale.languages(), Intl.DateTimeFormat().resolvedOptions().locale];
}

/** Sound stays on the phone wherever the phone can do with that. */
export function recognitionOptions(
  recognizer: SpeechRecognizer,
  { supported, installed }: RecognitionLocales,
): RecognitionOptions {
  const language = pickRecognitionLocale(wishedLocales(), supported);
  const onDevice =
    isIOS || (recognizer.recognizesOnDevice() && hasRecognitionLocale(language, installed));
  return { language, onDevice };
}

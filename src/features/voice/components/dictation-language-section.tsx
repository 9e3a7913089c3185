/*
 * Shows a picker for the dictation language, filled with the locales that the phone's recogniser
 * reports. The stored choice and the reported locales arrive separately, so the picker first
 * offers little more than the automatic entry and grows once the recogniser answers. A new choice
 * is saved through useStoredChoice, whose error appears on the section.
 */
import { useEffect, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { type SpeechRecognizer, speechRecognizer } from '#/platform/speech-recognizer';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import {
  AUTOMATIC_DICTATION_LANGUAGE,
  saveDictationLanguage,
  useDictationLanguage,
} from '../model/dictation-language';
import { dictationLanguageOptions, hasRecognitionLocale } from '../model/recognition-locale';
import { supportedLocales } from '../model/recognition-options';

/** In which language the phone's own recogniser listens. Nothing where the phone has none. */
export function DictationLanguageSection() {
  // The check sits outside LanguagePicker because hooks can't be called conditionally; in there, a
  // recogniser is certain.
  return speechRecognizer && <LanguagePicker recognizer={speechRecognizer} />;
}

function LanguagePicker({ recognizer }: { recognizer: SpeechRecognizer }) {
  const { t } = useText();
  const { value, ready, saving } = useDictationLanguage();
  const { error, store } = useStoredChoice();
  const locales = useLocales(recognizer);
  // Automatic is no locale and has its own entry in the options, so it is passed on as null.
  const current = value === AUTOMATIC_DICTATION_LANGUAGE ? null : value;
  const options = [
    { value: AUTOMATIC_DICTATION_LANGUAGE, label: t('mobile.settings.dictation.automatic') },
    ...dictationLanguageOptions(locales, current, t),
  ];
  // The recogniser may spell it in another way by now.
  const chosen = options.find((option) => hasRecognitionLocale(value, [option.value]));
  return (
    <ToolsSection
      title={t('mobile.settings.voice.recognition.system')}
      error={error}
      footer={t('mobile.settings.dictation.footer')}
    >
      <PickerRow
        title={t('mobile.settings.dictation.language')}
        value={chosen?.value ?? value}
        options={options}
        disabled={!ready || saving}
        onChange={(language) => store(() => saveDictationLanguage(language))}
      />
    </ToolsSection>
  );
}

/** Empty until the recogniser has answered. */
function useLocales(recognizer: SpeechRecognizer): readonly string[] {
  const [locales, setLocales] = useState<readonly string[]>([]);
  useEffect(() => {
    // The promise can't be called back. The cleanup clears this flag, so a late answer is dropped
    // after the section has gone or when another recogniser has taken its place.
    let isShown = true;
    void supportedLocales(recognizer).then(({ supported }) => {
      if (isShown) setLocales(supported);
    });
    return () => {
      isShown = false;
    };
  }, [recognizer]);
  return locales;
}

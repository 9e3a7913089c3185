import { useEffect, useState } from 'react';
import { type RecognitionLocales, speechRecognizer } from '#/platform/speech-recognizer';
import { whenIdle } from '#/shared/lib/when-idle';
import type { DictationControl, DictationOptions } from './dictation-types';
import { phoneDictation } from './phone-dictation';
import { recognitionAvailable, supportedLocales } from './recognition-options';
import { useDictationTurns } from './use-dictation-turns';

const LONGEST_WAIT_MS = 2000;

function openRecognizer() {
  const recognizer = speechRecognizer;
  if (recognizer === null || !recognitionAvailable(recognizer)) return null;
  let request: Promise<RecognitionLocales> | null = null;
  const locales = () => {
    request ??= supportedLocales(recognizer);
    return request;
  };
  return { engine: phoneDictation(recognizer, locales), locales };
}

/** Dictates with the phone's own recogniser. */
export function usePhoneDictation(options: DictationOptions): DictationControl {
  const [recognizer] = useState(openRecognizer);

  useEffect(() => {
    // Else the first turn would have to wait for them.
    if (recognizer) return whenIdle(() => void recognizer.locales(), LONGEST_WAIT_MS);
  }, [recognizer]);

  return useDictationTurns(recognizer?.engine ?? null, options);
}

/*
 * Opens the phone's recogniser once per mounted component and offers it as a dictation engine, or
 * null where it can't be used. The engine and the idle-time effect share one request for the
 * supported locales, so whichever comes first starts it.
 */
import { useEffect, useState } from 'react';
import { type RecognitionLocales, speechRecognizer } from '#/platform/speech-recognizer';
import { whenIdle } from '#/shared/time/when-idle';
import type { DictationEngine } from './dictation-turns';
import { phoneDictation } from './phone-dictation';
import { recognitionAvailable, supportedLocales } from './recognition-options';

const LONGEST_WAIT_MS = 2000;

function openRecognizer() {
  const recognizer = speechRecognizer;
  if (recognizer === null || !recognitionAvailable(recognizer)) return null;
  let request: Promise<RecognitionLocales> | null = null;
  const locales = () => {
    // Later callers get the same promise, also while it is pending.
    request ??= supportedLocales(recognizer);
    return request;
  };
  return { engine: phoneDictation(recognizer, locales), locales };
}

/** The phone's own recogniser, or null where the phone has none. */
export function usePhoneDictation(): DictationEngine | null {
  const [recognizer] = useState(openRecognizer);

  useEffect(() => {
    // Else the first turn would have to wait for them.
    if (recognizer) return whenIdle(() => void recognizer.locales(), LONGEST_WAIT_MS);
  }, [recognizer]);

  return recognizer?.engine ?? null;
}

import type { DictationControl, DictationOptions } from './dictation-types';
import { useDictationTurns } from './use-dictation-turns';
import { useModelDictation } from './use-model-dictation';
import { usePhoneDictation } from './use-phone-dictation';

/**
 * The one way in which screens dictate: with the engine of the user's choice, or the phone's own where that
 * one can't serve now. A turn ends with the engine that it has begun with, also when a model is there by then.
 */
export function useVoiceDictation(options: DictationOptions): DictationControl {
  const phone = usePhoneDictation();
  const model = useModelDictation();
  return useDictationTurns(model ?? phone, options);
}

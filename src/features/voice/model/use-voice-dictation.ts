import type { DictationControl, DictationOptions } from './dictation-types';
import { parakeetSupported, useParakeetModel } from './speech-models';
import { modelCaptureAvailable, useModelDictation } from './use-model-dictation';
import { usePhoneDictation } from './use-phone-dictation';
import { type RecognitionEngine, useVoiceSettings } from './voice-settings';

/** The engine of the user's choice, or the phone's own where that one can't serve now. */
function useRecognitionEngine(): RecognitionEngine {
  const recognition = useVoiceSettings((settings) => settings.recognition);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  const isModelReady = useParakeetModel((model) => model.phase === 'ready');
  if (!modelCaptureAvailable) return 'system';
  if (recognition === 'parakeet' && isModelReady && parakeetSupported()) return 'parakeet';
  return recognition === 'elevenlabs' && hasKey ? 'elevenlabs' : 'system';
}

/** The one way in which screens dictate. */
export function useVoiceDictation(options: DictationOptions): DictationControl {
  const engine = useRecognitionEngine();
  const isSystem = engine === 'system';
  const phone = usePhoneDictation({ ...options, enabled: options.enabled && isSystem });
  const model = useModelDictation(isSystem ? null : engine, {
    ...options,
    enabled: options.enabled && !isSystem,
  });
  return isSystem ? phone : model;
}

/*
 * Builds two dictation engines over the native microphone capture and hands out the one that the
 * user's settings choose. The engines are made once, when the module loads, so a later render gets
 * the same object. What differs between them lies in `prepare`: one loads a model on the phone,
 * the other opens a session with the cloud service.
 */
import { speechNative } from '#/native/speech';
import { speechRecognizer } from '#/platform/speech-recognizer';
import type { DictationEngine } from './dictation-turns';
import { ElevenLabsError, scribeToken } from './elevenlabs';
import {
  type CaptureNative,
  type ModelEngine,
  ModelLoadError,
  modelDictation,
} from './model-dictation';
import { ScribeRealtimeSession } from './scribe-realtime-session';
import { parakeetModel, parakeetSupported, useParakeetModel } from './speech-models';
import { type RecognitionEngine, readElevenLabsKey, useVoiceSettings } from './voice-settings';

const MODEL_THREADS = 4;

const parakeet: ModelEngine = {
  mode: 'transcribe',
  place: 'local',
  patienceMs: 8000,
  // A missing folder is thrown inside the `try` on purpose: it leaves as a `ModelLoadError` too,
  // with the reason in `cause`.
  async prepare() {
    try {
      const folder = parakeetModel.uri();
      if (folder === null || !speechNative?.loadRecognizer) {
        throw new Error('The model is not downloaded.');
      }
      await speechNative.loadRecognizer(folder, MODEL_THREADS);
    } catch (cause) {
      throw new ModelLoadError('The model can’t be loaded.', { cause });
    }
    return null;
  },
};

const elevenlabs: ModelEngine = {
  mode: 'stream',
  place: 'cloud',
  patienceMs: 12_000,
  async prepare({ signal, onText, onFailure }) {
    // Read anew for each preparation, so a key that was replaced or removed counts from the next
    // one.
    const key = await readElevenLabsKey();
    if (!key) throw new ElevenLabsError('invalid-key');
    const token = await scribeToken(key, signal);
    // The signal may be aborted while the token is fetched, and no session is opened then.
    return signal.aborted ? null : new ScribeRealtimeSession({ token, onText, onFailure });
  },
};

const hasCapture = (native: typeof speechNative): native is CaptureNative =>
  native?.startCapture !== undefined;

function createEngines(): Record<Exclude<RecognitionEngine, 'system'>, DictationEngine> | null {
  if (!hasCapture(speechNative) || speechRecognizer === null) return null;
  return {
    parakeet: modelDictation(speechNative, speechRecognizer, parakeet),
    elevenlabs: modelDictation(speechNative, speechRecognizer, elevenlabs),
  };
}

const engines = createEngines();

/** Whether the app can hear by itself, and not only by the phone's recogniser. */
export const modelCaptureAvailable = engines !== null;

/**
 * The model on the phone, or the user's account of the cloud speech service. Null while the user has chosen
 * neither, and while the chosen one can't serve.
 */
export function useModelDictation(): DictationEngine | null {
  const recognition = useVoiceSettings((settings) => settings.recognition);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  const isModelReady = useParakeetModel((model) => model.phase === 'ready');
  if (engines === null || recognition === 'system') return null;
  // With "elevenlabs" chosen and no key, this is false, and `useVoiceDictation` falls back to the
  // phone's recogniser.
  const canServe = recognition === 'parakeet' ? isModelReady && parakeetSupported() : hasKey;
  return canServe ? engines[recognition] : null;
}

/*
 * Tries a key against ElevenLabs before anything is stored, then saves it, publishes the voices
 * that the test brought back and switches the voice settings to the service. A failed test throws
 * first, so the old key and settings stay as they are. The settings come last, when the key and
 * the voices they refer to are in place.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import { textError } from '#/i18n/text-error';
import { ElevenLabsError, type ElevenLabsErrorCode, testElevenLabsKey } from './elevenlabs';
import { useElevenLabsVoices } from './elevenlabs-voices';
import {
  keyRemovals,
  saveElevenLabsKey,
  saveVoiceSettings,
  useVoiceSettings,
} from './voice-settings';

const FAILURE_TEXTS = {
  'invalid-key': 'mobile.chat.liveVoice.elevenLabsKeyInvalid',
  quota: 'mobile.chat.liveVoice.elevenLabsQuota',
  'missing-voices-permission': 'mobile.settings.voice.elevenLabs.missingVoicesPermission',
  'missing-speech-permission': 'mobile.settings.voice.elevenLabs.missingSpeechPermission',
  'missing-transcription-permission': 'mobile.chat.dictation.elevenLabsPermission',
  network: 'mobile.chat.liveVoice.networkNeeded',
  failed: 'mobile.settings.voice.elevenLabs.testFailed',
} as const satisfies Record<ElevenLabsErrorCode, MobileKey>;

async function testKey(key: string) {
  try {
    // Without `await` the rejection would leave the function uncaught, and no code would be turned
    // into its text.
    return await testElevenLabsKey(key);
  } catch (error) {
    throw error instanceof ElevenLabsError ? textError(FAILURE_TEXTS[error.code]) : error;
  }
}

/** Keeps a key that works, and has the cloud service do from now on what the key is for. */
export async function saveTestedKey(key: string, use: 'recognition' | 'replies'): Promise<void> {
  // Read before the first wait, to be compared after it.
  const removals = keyRemovals();
  const voices = await testKey(key);
  // The next user of the phone would speak at this one's cost.
  if (removals !== keyRemovals()) throw new Error('The user has signed out meanwhile.');
  await saveElevenLabsKey(key);
  useElevenLabsVoices.setState({ phase: 'ready', voices, failure: null });
  const { elevenLabsVoice: chosen } = useVoiceSettings.getState();
  // A voice chosen earlier stays only if this key's list has it. Otherwise the first one listed is
  // taken, or null when the list is empty.
  const isThere = voices.some(({ id }) => id === chosen?.id);
  await saveVoiceSettings({
    ...(use === 'recognition' ? { recognition: 'elevenlabs' } : { engine: 'elevenlabs' }),
    elevenLabsVoice: isThere ? chosen : (voices[0] ?? null),
  });
}

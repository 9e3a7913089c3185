import { create } from 'zustand';
import { createStepQueue } from '#/base/step-queue';
import { isSpeechVoice, type SpeechVoice } from '#/contracts/hosts/voice-settings';
import { parseJson } from '#/contracts/values/parse-json';
import { anyOf } from '#/contracts/values/record-guard';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';

/** What speaks: the phone's own voices, or those of the user's cloud account. */
export type SpeechEngine = 'supertonic' | 'elevenlabs';

const RECOGNITION_ENGINES = ['system', 'parakeet', 'elevenlabs'] as const;
/** What hears: the phone's recogniser, the app's model on the phone, or the user's cloud account. */
export type RecognitionEngine = (typeof RECOGNITION_ENGINES)[number];
export const isRecognitionEngine = anyOf(RECOGNITION_ENGINES);

export type ElevenLabsVoice = { id: string; name: string };

export type VoiceSettings = {
  engine: SpeechEngine;
  recognition: RecognitionEngine;
  supertonicVoice: SpeechVoice;
  elevenLabsVoice: ElevenLabsVoice | null;
};

/** The key itself is read when it is needed, and kept nowhere else. */
type Choices = VoiceSettings & { hasElevenLabsKey: boolean };

export const useVoiceSettings = create<Choices & { ready: boolean }>()(() => ({
  engine: 'supertonic',
  recognition: 'system',
  supertonicVoice: 'F1',
  elevenLabsVoice: null,
  hasElevenLabsKey: false,
  ready: false,
}));

function decodeVoice(voice: unknown): ElevenLabsVoice | null {
  if (!isDynamicRecord(voice)) return null;
  const { id, name } = voice;
  return typeof id === 'string' && typeof name === 'string' ? { id, name } : null;
}

/** What is missing or malformed has its default. */
function decodeSettings(stored: string | null): Partial<VoiceSettings> {
  const settings = parseJson(stored ?? '');
  if (!isDynamicRecord(settings)) return {};
  const { engine, recognition, supertonicVoice, elevenLabsVoice } = settings;
  return {
    engine: engine === 'elevenlabs' ? engine : 'supertonic',
    recognition: isRecognitionEngine(recognition) ? recognition : 'system',
    supertonicVoice: isSpeechVoice(supertonicVoice) ? supertonicVoice : 'F1',
    elevenLabsVoice: decodeVoice(elevenLabsVoice),
  };
}

/** Chosen before the stored settings could be read, and laid over them then. Null from then on. */
let chosenUnread: Partial<Choices> | null = {};

function choose(change: Partial<Choices>): void {
  useVoiceSettings.setState(change);
  if (chosenUnread !== null) chosenUnread = { ...chosenUnread, ...change };
}

async function readStored(): Promise<void> {
  if (chosenUnread === null) return;
  const [settings, key] = await Promise.all([
    secureStore.getItemAsync(STORAGE_KEYS.voiceSettings),
    readElevenLabsKey(),
  ]);
  // Another read may have ended first, and the user may have chosen since.
  if (chosenUnread === null) return;
  const stored = { ...decodeSettings(settings), hasElevenLabsKey: Boolean(key) };
  useVoiceSettings.setState({ ...stored, ...chosenUnread });
  chosenUnread = null;
}

/** Fails when the phone can't read the settings; the defaults then hold. */
export async function loadVoiceSettings(): Promise<void> {
  if (useVoiceSettings.getState().ready) return;
  try {
    await readStored();
  } finally {
    useVoiceSettings.setState({ ready: true });
  }
}

const writes = createStepQueue();

/** Counts at once. Fails when it could not be stored; it then holds until the app ends. */
export async function saveVoiceSettings(change: Partial<VoiceSettings>): Promise<void> {
  choose(change);
  await writes(async () => {
    // Else defaults would take the place of what could not be read at the start.
    await readStored();
    const { engine, recognition, supertonicVoice, elevenLabsVoice } = useVoiceSettings.getState();
    const settings: VoiceSettings = { engine, recognition, supertonicVoice, elevenLabsVoice };
    await secureStore.setItemAsync(STORAGE_KEYS.voiceSettings, JSON.stringify(settings));
  });
}

export const readElevenLabsKey = (): Promise<string | null> =>
  secureStore.getItemAsync(STORAGE_KEYS.elevenLabsKey);

/** At once, so that no removal comes in between. */
export async function saveElevenLabsKey(key: string): Promise<void> {
  secureStore.setItem(STORAGE_KEYS.elevenLabsKey, key);
  choose({ hasElevenLabsKey: true });
}

let removals = 0;

/** Grows whenever a key goes: one that is being tested then belongs to nobody here any more. */
export const keyRemovals = (): number => removals;

/** What needed the key moves to the phone. The key is gone before the first wait, or it fails. */
export async function removeElevenLabsKey(): Promise<void> {
  removals += 1;
  secureStore.deleteItem(STORAGE_KEYS.elevenLabsKey);
  choose({ hasElevenLabsKey: false });
  const isHeardThere = () => useVoiceSettings.getState().recognition === 'elevenlabs';
  await saveVoiceSettings({
    engine: 'supertonic',
    elevenLabsVoice: null,
    ...(isHeardThere() && { recognition: 'system' }),
  });
  // What could not be read at the start is known only now.
  if (isHeardThere()) await saveVoiceSettings({ recognition: 'system' });
}

/*
 * Checks how voice settings are read, saved and cleaned up when the cloud key goes. Each test
 * loads a fresh copy of the module, because the module itself remembers whether the stored
 * settings were read and what was chosen before that. Results are compared both in the store and
 * in what was written to secure storage.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { STORAGE_KEYS } from '#/platform/storage-keys';

let settings: typeof import('./voice-settings');
let secureStore: typeof import('#/platform/secure-store').secureStore;

/** As after a start of the app. */
beforeEach(async () => {
  // Drops the cached modules, so `ready`, the unread choices and the write queue start anew. The
  // secure store is imported after it too, so that the tests spy on the same object that the
  // settings use.
  vi.resetModules();
  ({ secureStore } = await import('#/platform/secure-store'));
  settings = await import('./voice-settings');
  secureStore.deleteItem(STORAGE_KEYS.voiceSettings);
  secureStore.deleteItem(STORAGE_KEYS.elevenLabsKey);
});

/**
 * Gives null when nothing is stored.
 */
const stored = () => JSON.parse(secureStore.getItem(STORAGE_KEYS.voiceSettings) ?? 'null');

const DEFAULTS = {
  engine: 'supertonic',
  recognition: 'system',
  supertonicVoice: 'F1',
  elevenLabsVoice: null,
};
const CLOUD = {
  engine: 'elevenlabs',
  recognition: 'elevenlabs',
  supertonicVoice: 'M3',
  elevenLabsVoice: { id: 'v1', name: 'Ada - calm' },
};

// In the case of bad parts, "ElevenLabs" fails on its capitals, "F9" is no known voice and the id
// is a number, yet "parakeet" beside them is kept.
test.each([
  ['nothing stored', '', {}],
  ['no JSON', '{', {}],
  ['a list', '[]', {}],
  ['all of it', JSON.stringify(CLOUD), CLOUD],
  [
    'each bad part falls back on its own',
    '{"engine":"ElevenLabs","recognition":"parakeet","supertonicVoice":"F9","elevenLabsVoice":{"id":1,"name":"Ada"}}',
    { recognition: 'parakeet' },
  ],
  [
    'nothing else of a voice',
    '{"elevenLabsVoice":{"id":"v1","name":"Ada","key":"k"}}',
    { elevenLabsVoice: { id: 'v1', name: 'Ada' } },
  ],
])('reads %s', async (_, text, expected) => {
  if (text) secureStore.setItem(STORAGE_KEYS.voiceSettings, text);
  secureStore.setItem(STORAGE_KEYS.elevenLabsKey, '');
  await settings.loadVoiceSettings();
  expect(settings.useVoiceSettings.getState()).toEqual({
    ...DEFAULTS,
    ...expected,
    hasElevenLabsKey: false,
    ready: true,
  });
});

test('settings that could not be read at the start are not written over', async () => {
  secureStore.setItem(STORAGE_KEYS.voiceSettings, JSON.stringify(CLOUD));
  secureStore.setItem(STORAGE_KEYS.elevenLabsKey, 'a key');
  const locked = new Error('The phone is locked.');
  // Makes both reads fail, the settings and the key, as they use the same method.
  const read = vi.spyOn(secureStore, 'getItemAsync').mockRejectedValue(locked);
  await expect(settings.loadVoiceSettings()).rejects.toBe(locked);
  expect(settings.useVoiceSettings.getState()).toMatchObject({ ...DEFAULTS, ready: true });
  // The choice of F2 counts in memory, but the save reads the stored settings before it writes.
  // That read fails, so the write isn't reached and the stored settings survive.
  await expect(settings.saveVoiceSettings({ supertonicVoice: 'F2' })).rejects.toBe(locked);
  expect(stored()).toEqual(CLOUD);

  read.mockRestore();
  // This read succeeds. F2 from the failed save and "parakeet" from this one are laid over the
  // stored values, and the result is written.
  await settings.saveVoiceSettings({ recognition: 'parakeet' });
  const chosen = { ...CLOUD, supertonicVoice: 'F2', recognition: 'parakeet' };
  expect(stored()).toEqual(chosen);
  expect(settings.useVoiceSettings.getState()).toMatchObject({ ...chosen, hasElevenLabsKey: true });
});

test.each([
  ['elevenlabs', 'system'],
  ['parakeet', 'parakeet'],
] as const)('without the key, what hears goes from %s to %s', async (recognition, after) => {
  await settings.loadVoiceSettings();
  await settings.saveElevenLabsKey('a key');
  await settings.saveVoiceSettings({
    ...CLOUD,
    engine: 'elevenlabs',
    supertonicVoice: 'M3',
    recognition,
  });
  await settings.removeElevenLabsKey();
  expect(await settings.readElevenLabsKey()).toBeNull();
  // The engine and the cloud voice go back to their defaults, while M3 stays because it doesn't
  // need the key.
  expect(stored()).toEqual({ ...DEFAULTS, supertonicVoice: 'M3', recognition: after });
  expect(settings.useVoiceSettings.getState().hasElevenLabsKey).toBe(false);
});

test('nothing is left to a removed key, also of settings that were not read yet', async () => {
  secureStore.setItem(STORAGE_KEYS.voiceSettings, JSON.stringify(CLOUD));
  secureStore.setItem(STORAGE_KEYS.elevenLabsKey, 'a key');
  // Nothing was loaded, so recognition still looks like "system" at first. The first save reads
  // the stored "elevenlabs", and a second save then moves it to "system".
  await settings.removeElevenLabsKey();
  expect(stored()).toEqual({ ...DEFAULTS, supertonicVoice: 'M3' });
});

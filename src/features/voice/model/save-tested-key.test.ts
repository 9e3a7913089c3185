/*
 * Saves keys against a development platform that runs for these tests, and checks which key,
 * engine and voice remain. The modules under test are loaded only once the platform's address is
 * in the environment, hence the variables typed by `typeof import`. They share one set of stores,
 * so the key is removed before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';

let platform: DevelopmentPlatform;
let saveTestedKey: typeof import('./save-tested-key').saveTestedKey;
let settings: typeof import('./voice-settings');
let list: typeof import('./elevenlabs-voices').useElevenLabsVoices;
let userErrorMessage: typeof import('#/i18n/user-error-message').userErrorMessage;

beforeAll(async () => {
  platform = await startPlatform({});
  // Modules loaded earlier would be reused with what they read before. The imports below follow
  // one reset, so they all see the same stores.
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  ({ saveTestedKey } = await import('./save-tested-key'));
  settings = await import('./voice-settings');
  ({ useElevenLabsVoices: list } = await import('./elevenlabs-voices'));
  ({ userErrorMessage } = await import('#/i18n/user-error-message'));
});
afterAll(() => platform.close());
beforeEach(() => settings.removeElevenLabsKey());

const choices = () => {
  const { engine, recognition, elevenLabsVoice } = settings.useVoiceSettings.getState();
  return { engine, recognition, voice: elevenLabsVoice?.id ?? null };
};

test('the service does what the key was entered for, with a voice of the account', async () => {
  // Only recognition moves to the service; the engine for replies stays. With no voice chosen yet,
  // one of the account is taken.
  await saveTestedKey('speech-key-good', 'recognition');
  expect(choices()).toEqual({
    engine: 'supertonic',
    recognition: 'elevenlabs',
    voice: 'voice-ada',
  });
  expect(await settings.readElevenLabsKey()).toBe('speech-key-good');
  const other = list.getState().voices[1] ?? null;
  expect(other).not.toBeNull();
  // A voice that the account has must survive when the key is saved again, as must the choice for
  // recognition.
  await settings.saveVoiceSettings({ recognition: 'system', elevenLabsVoice: other });
  await saveTestedKey('speech-key-good', 'replies');
  expect(choices()).toEqual({ engine: 'elevenlabs', recognition: 'system', voice: other?.id });
  // The voice chosen before isn't in this account, so it is dropped.
  await saveTestedKey('speech-key-of-no-voices', 'replies');
  expect(choices()).toMatchObject({ engine: 'elevenlabs', voice: null });
});

test.each([
  ['wrong', /does not accept the key/],
  ['speech-key-without-voices-read', /Allow “Voices”/],
  ['speech-key-without-text-to-speech', /Allow “Text to Speech”/],
])('the key "%s" is not kept, and the user hears why', async (key, reason) => {
  // The rejection is turned into a value, so that its message and what was left in the settings
  // can both be checked.
  const error = await saveTestedKey(key, 'replies').catch((failure) => failure);
  expect(userErrorMessage(error, '')).toMatch(reason);
  expect(await settings.readElevenLabsKey()).toBeNull();
  expect(choices().engine).toBe('supertonic');
});

test('a service that can’t be reached says nothing about the key', async () => {
  platform.switches.spoilNextAnswer({ kind: 'lost' });
  const error = await saveTestedKey('speech-key-good', 'replies').catch((failure) => failure);
  expect(userErrorMessage(error, '')).toMatch(/can’t be reached/);
});

test('a key is not kept for the next user when its own has signed out meanwhile', async () => {
  // Not awaited on purpose: the key is removed while the save is under way, and the save must then
  // reject instead of writing the key back.
  const saved = saveTestedKey('speech-key-good', 'replies');
  await settings.removeElevenLabsKey();
  await expect(saved).rejects.toThrow('signed out');
  expect(await settings.readElevenLabsKey()).toBeNull();
  expect(choices().engine).toBe('supertonic');
});

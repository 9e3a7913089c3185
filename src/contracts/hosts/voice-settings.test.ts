/*
 * Checks the guards for voice server data at their limits, and the language and voice lists by
 * length and by sample. Each row of the table changes one valid base value in one place, so a
 * wrong verdict points to a single rule.
 */
import { expect, test } from 'vitest';
import {
  GEMINI_SPEECH_VOICES,
  isSpeechLanguage,
  isVoiceLanguage,
  isVoiceServerProbe,
  isVoiceServerRoutes,
  isVoiceServerSettings,
  SPEECH_LANGUAGES,
  VOICE_AUDIO_LIMITS,
  WHISPER_LANGUAGES,
} from './voice-settings';

const unused = {
  dictation: false,
  speech: false,
  transcriptionModel: null,
  speechModel: null,
  voice: null,
};
const both = {
  dictation: true,
  speech: true,
  transcriptionModel: 'whisper',
  speechModel: 'tts',
  voice: 'nova',
};
const settings = { address: 'http://192.168.1.5:8000', hasApiKey: true, routes: both };
/**
 * Repeats one name, so a full list also shows that duplicates are accepted.
 */
const names = (length: number) => Array.from({ length }, () => 'model');
const offer = { transcription: [], speech: [], voices: names(500) };

test.each([
  ['nothing in use', isVoiceServerRoutes, unused, true],
  ['dictation without a model', isVoiceServerRoutes, { ...unused, dictation: true }, false],
  ['speech without a voice', isVoiceServerRoutes, { ...both, voice: null }, false],
  ['an empty name', isVoiceServerRoutes, { ...unused, voice: '' }, false],
  ['a stored key', isVoiceServerSettings, settings, true],
  ['a key in the settings', isVoiceServerSettings, { ...settings, apiKey: null }, false],
  ['a full offer', isVoiceServerProbe, { ok: true, models: offer }, true],
  ['501 voices', isVoiceServerProbe, { ok: true, models: { ...offer, voices: names(501) } }, false],
  ['a setting at fault', isVoiceServerProbe, { ok: false, field: 'apiKey', message: '' }, true],
  ['another fault', isVoiceServerProbe, { ok: false, field: 'url', message: '' }, false],
  ['no verdict', isVoiceServerProbe, { models: offer }, false],
])('%s', (_, guard, value, accepted) => {
  expect(guard(value)).toBe(accepted);
});

test('languages are codes as the models know them', () => {
  // The lists are split from plain text, where a lost space would join two entries unnoticed; the
  // lengths reveal it.
  expect(
    [WHISPER_LANGUAGES, SPEECH_LANGUAGES, GEMINI_SPEECH_VOICES].map((list) => list.length),
  ).toStrictEqual([74, 31, 30]);
  expect(['automatic', 'yue', 'EN', 'en-US'].map(isVoiceLanguage)).toStrictEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(['en', 'automatic', 'sw', 'zh'].map(isSpeechLanguage)).toStrictEqual([
    true,
    false,
    false,
    false,
  ]);
  // 120 seconds of 16,000 samples at 2 bytes make 3,840,000 bytes, and the header adds 44.
  expect(VOICE_AUDIO_LIMITS.maximumWavBytes).toBe(3_840_044);
});

/*
 * Picks the voice for replies, tells whether it can speak, and opens it as a function that hands
 * single parts to the native player. A choice goes through `readyVoice` before `openVoice`, and
 * the parts must then be spoken in order, because the phone's voice carries its language from one
 * to the next. Errors on the way are turned into a `ReplyFailure`, which has a text in the
 * catalogs.
 */
import { useSyncExternalStore } from 'react';
import {
  isSpeechLanguage,
  SPEECH_VOICES,
  type SpeechVoice,
} from '#/contracts/hosts/voice-settings';
import type { MobileKey } from '#/i18n/mobile-translate';
import { type SpeechNative, speechNative } from '#/native/speech';
import { phoneLocale } from '#/platform/phone-locale';
import { AUTOMATIC_DICTATION_LANGUAGE, useDictationLanguage } from './dictation-language';
import { ELEVENLABS_SAMPLE_RATE, ElevenLabsError, elevenLabsSpeech } from './elevenlabs';
import { speechLanguageOf } from './speech-language';
import { SUPERTONIC_DENOISING_STEPS, supertonicModel, useSupertonicModel } from './speech-models';
import { speechTextFromMarkdown } from './speech-text';
import {
  type ElevenLabsVoice,
  readElevenLabsKey,
  type SpeechEngine,
  useVoiceSettings,
} from './voice-settings';

const MODEL_THREADS = 4;

export type ReplyVoiceChoice =
  | { engine: 'supertonic'; supertonicVoice: SpeechVoice }
  | { engine: 'elevenlabs'; elevenLabsVoice: ElevenLabsVoice };

export type ReplyFailure =
  | 'not-ready'
  /** The phone's own voices don't speak it. */
  | 'language'
  | 'speech'
  | 'invalid-key'
  | 'quota'
  | 'permission'
  | 'network';

/**
 * `satisfies` demands a text for each failure, so a new failure doesn't compile without one.
 */
export const REPLY_VOICE_FAILURE_TEXT = {
  'not-ready': 'mobile.chat.liveVoice.voiceNotReady',
  language: 'mobile.chat.liveVoice.languageUnsupported',
  speech: 'mobile.chat.liveVoice.speakFailed',
  'invalid-key': 'mobile.chat.liveVoice.elevenLabsKeyInvalid',
  quota: 'mobile.chat.liveVoice.elevenLabsQuota',
  permission: 'mobile.chat.liveVoice.elevenLabsPermission',
  network: 'mobile.chat.liveVoice.networkNeeded',
} as const satisfies Record<ReplyFailure, MobileKey>;

class ReplyError extends Error {
  constructor(readonly failure: ReplyFailure) {
    super(failure);
  }
}

/**
 * An error of another kind counts as "speech". An ElevenLabs code that isn't named here ends up as
 * "permission", and so would a newly added one.
 */
export function replyFailureOf(error: unknown): ReplyFailure {
  if (error instanceof ReplyError) return error.failure;
  const code = error instanceof ElevenLabsError ? error.code : 'failed';
  if (code === 'failed') return 'speech';
  return code === 'network' || code === 'invalid-key' || code === 'quota' ? code : 'permission';
}

/**
 * Null when the cloud engine is meant but no voice of it has been chosen.
 */
function savedVoice(engine: SpeechEngine): ReplyVoiceChoice | null {
  const { supertonicVoice, elevenLabsVoice } = useVoiceSettings.getState();
  if (engine === 'supertonic') return { engine, supertonicVoice };
  return elevenLabsVoice && { engine, elevenLabsVoice };
}

const savedEngine = () => useVoiceSettings.getState().engine;

/** The saved voice unless another one is chosen; null while it can't speak. */
export function readyVoice(
  voice: ReplyVoiceChoice | null = savedVoice(savedEngine()),
): ReplyVoiceChoice | null {
  // The default stands in only for a voice left out. A null that is passed, as by
  // `replyVoiceReady`, stays null and means not ready.
  if (speechNative === null || voice === null) return null;
  const isReady =
    voice.engine === 'elevenlabs'
      ? useVoiceSettings.getState().hasElevenLabsKey
      : useSupertonicModel.getState().phase === 'ready';
  return isReady ? voice : null;
}

export const replyVoiceReady = (engine: SpeechEngine = savedEngine()): boolean =>
  readyVoice(savedVoice(engine)) !== null;

/**
 * Readiness depends on both stores, so both are watched and left together. As a function of the
 * module it stays the same between renders, which spares React from subscribing anew.
 */
function whenVoiceChanges(changed: () => void): () => void {
  const stops = [useVoiceSettings.subscribe(changed), useSupertonicModel.subscribe(changed)];
  return () => {
    for (const stop of stops) stop();
  };
}

export const useReplyVoiceReady = (): boolean =>
  useSyncExternalStore(whenVoiceChanges, () => replyVoiceReady());

/** Hands one part to the player. `reply` is all of the reply that is known by then. */
export type SpeakPart = (id: string, part: string, reply: string) => Promise<void>;

/** For texts that don't tell their own language: the one that the user speaks. */
function userLanguage(): string {
  const { value } = useDictationLanguage.getState();
  const tags = value === AUTOMATIC_DICTATION_LANGUAGE ? phoneLocale.languages() : [value];
  // Only the language is kept: "de-AT" becomes "de". The first one that the voice speaks wins.
  const languages = tags.map((tag) => tag.replace(/[-_].*/s, '').toLowerCase());
  return languages.find(isSpeechLanguage) ?? 'en';
}

/**
 * The model is loaded once, before the first part. `language` belongs to this opening alone, so a
 * new reply starts without the language of the last.
 */
async function openPhoneVoice(native: SpeechNative, voice: SpeechVoice): Promise<SpeakPart> {
  const folder = supertonicModel.uri();
  if (folder === null) throw new ReplyError('not-ready');
  await native.load(folder, MODEL_THREADS);
  // The engine knows a voice by its place in `SPEECH_VOICES`, so the order of that list matters.
  const voiceNumber = SPEECH_VOICES.indexOf(voice);
  let language: string | null = null;
  return async (id, part, reply) => {
    // One sentence tells too little; the first part has the others to help it.
    const sample = language === null ? speechTextFromMarkdown(reply) : part;
    // A Japanese sentence may be written in Chinese signs alone.
    const stays = language === 'ja' ? language : null;
    // The language so far, or at first the user's, is passed along as a hint. If no language is
    // found, only Japanese carries over; otherwise the part fails.
    language = speechLanguageOf(sample, language ?? userLanguage()) ?? stays;
    if (language === null) throw new ReplyError('language');
    native.speak(id, part, language, voiceNumber, SUPERTONIC_DENOISING_STEPS);
  };
}

const openCloudVoice =
  (native: SpeechNative, voice: ElevenLabsVoice, signal: AbortSignal): SpeakPart =>
  async (id, part) => {
    // Read each time: the user may remove it while its voice speaks.
    const key = await readElevenLabsKey();
    // Can happen although the voice was ready when it was opened, since readiness looks at the
    // flag and not at the key.
    if (!key) throw new ReplyError('not-ready');
    const pcm = await elevenLabsSpeech(key, voice.id, part, signal);
    // The reply may have ended while the sound was fetched. Without this check, its sound would
    // still reach the player, perhaps during the next reply.
    if (!signal.aborted) native.playPcm(id, pcm, ELEVENLABS_SAMPLE_RATE);
  };

/** `signal` ends what it still asks of the network. */
export async function openVoice(voice: ReplyVoiceChoice, signal: AbortSignal): Promise<SpeakPart> {
  if (speechNative === null) throw new ReplyError('not-ready');
  return voice.engine === 'elevenlabs'
    ? openCloudVoice(speechNative, voice.elevenLabsVoice, signal)
    : openPhoneVoice(speechNative, voice.supertonicVoice);
}

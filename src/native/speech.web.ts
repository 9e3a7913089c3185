/*
 * Hears through the page's microphone and plays sound through one queue, telling all of it to sets
 * of listeners. Samples go to the recogniser when one is open, and otherwise out as base64. Each
 * capture remembers its number, so that whatever returns after a cancel or a newer start finds
 * another number and is dropped. In development, some methods are replaced by those that play
 * downloaded models.
 */
import { createListenerSet, type ListenerSet } from '#/base/listener-set';
import { bytesToBase64 } from '#/contracts/values/base64';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { isLacking } from '#/platform/browser-surroundings.web';
import { type Microphone, openMicrophone } from '#/platform/microphone.web';
import { openPlayedHearing, type PlayedHearing } from '#/platform/played-hearing.web';
import { playedModels } from './played-models.web';
import { createSoundQueue } from './sound-queue.web';
import type { SpeechEvents, SpeechNative } from './speech';

/** Louder than a quiet room, as the mean of 16-bit samples. */
const VOICE_LEVEL = 400;

const listeners: { [Name in keyof SpeechEvents]: ListenerSet<SpeechEvents[Name]> } = {
  onCaptureLevel: createListenerSet(),
  onCaptureAudio: createListenerSet(),
  onCaptureText: createListenerSet(),
  onCaptureEnd: createListenerSet(),
  onSpeechStart: createListenerSet(),
  onSpeechDone: createListenerSet(),
  onSpeechError: createListenerSet(),
};

const sounds = createSoundQueue({
  started: (id) => listeners.onSpeechStart.tell({ id }),
  done: (id) => listeners.onSpeechDone.tell({ id }),
  failed: (id) => listeners.onSpeechError.tell({ id }),
});

/** Each start and each cancel begins a new one: what was waiting then comes too late. */
let capture = 0;
let microphone: Microphone | null = null;
/** What recognises speech, where anything does. */
let hearing: PlayedHearing | null = null;

function heard(samples: Int16Array): void {
  // Samples of 300, -500 and 700 have a mean of 500, which counts as speaking. An empty block
  // gives NaN, which doesn't.
  const level = samples.reduce((sum, sample) => sum + Math.abs(sample), 0) / samples.length;
  listeners.onCaptureLevel.tell({ speaking: level > VOICE_LEVEL });
  if (hearing) {
    hearing.hear(samples);
    return;
  }
  // Covers only the samples' own stretch of a buffer that may be larger.
  const bytes = new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength);
  listeners.onCaptureAudio.tell({ pcm: bytesToBase64(bytes) });
}

/**
 * Tells no end. With nothing open it merely raises the number, so it can be called at any time.
 */
function cancelCapture(): void {
  capture += 1;
  microphone?.close();
  microphone = null;
  hearing?.close();
  hearing = null;
}

/**
 * Clears everything before it tells, so a listener may start the next capture right away without
 * having it closed here.
 */
function endCapture(error?: string): void {
  cancelCapture();
  listeners.onCaptureEnd.tell(error === undefined ? {} : { error });
}

const startHearing = () =>
  openPlayedHearing({
    heard: ({ text, isFinal }) => listeners.onCaptureText.tell({ text, final: isFinal }),
    failed: endCapture,
  });

const browser: SpeechNative = {
  modelRoot: 'file:///speech-models/',

  async startCapture(mode) {
    // Refused before anything is cancelled, so a capture that already runs goes on.
    if (mode === 'transcribe' && !VOSEL_BRAND.isDevelopment) {
      throw new Error('A browser has no model that recognises speech.');
    }
    cancelCapture();
    // Taken after the cancel has raised it, and so this capture's own number.
    const current = capture;
    const opened = await openMicrophone({
      heard,
      async ended(error) {
        microphone = null;
        // The recogniser's last text has to come before the end. After an error nobody waits for
        // it.
        if (error === undefined) await hearing?.finish();
        // A cancel during that wait has raised the number, say from 3 to 4, and then no end is
        // told.
        if (current === capture) endCapture(error);
      },
    });
    // Cancelled while the microphone was still opening: cancelCapture couldn't close it, as it
    // wasn't stored yet.
    if (current !== capture) return opened.close();
    microphone = opened;
    if (mode === 'transcribe') hearing = startHearing();
  },
  finishCapture: () => microphone?.finish(),
  cancelCapture,

  load: () => Promise.reject(new Error('A browser has no voices for the app.')),
  unload: async () => {},
  // Fails the part at once, without a place in the queue.
  speak: (id) => listeners.onSpeechError.tell({ id }),
  playPcm: (id, pcm, sampleRate) => sounds.play({ id, pcm, sampleRate }),
  stop: sounds.stop,

  addListener: (event, listener) => ({ remove: listeners[event].add(listener) }),
};

/** The models are downloaded here too, but the browser only plays them. */
const played: Partial<SpeechNative> = {
  loadRecognizer: playedModels.load,
  unloadRecognizer: async () => {},
  load: playedModels.load,
  // Shares the queue with playPcm, which keeps the order of calls across both.
  speak: (id, text) => sounds.play({ id, ...playedModels.voice(text) }),
};

/** Null for a page that may not hear: browsers allow that only to those from a safe address. */
export const speechNative: SpeechNative | null =
  globalThis.navigator?.mediaDevices && !isLacking('speech')
    ? { ...browser, ...(VOSEL_BRAND.isDevelopment && played) }
    : null;

import { bytesToBase64 } from '#/contracts/values/base64';
import { createListenerSet, type ListenerSet } from '#/shared/lib/listener-set';
import { type Microphone, openMicrophone } from './microphone.web';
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

function heard(samples: Int16Array): void {
  const level = samples.reduce((sum, sample) => sum + Math.abs(sample), 0) / samples.length;
  listeners.onCaptureLevel.tell({ speaking: level > VOICE_LEVEL });
  const bytes = new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength);
  listeners.onCaptureAudio.tell({ pcm: bytesToBase64(bytes) });
}

function cancelCapture(): void {
  capture += 1;
  microphone?.close();
  microphone = null;
}

const browser: SpeechNative = {
  modelRoot: 'file:///speech-models/',

  async startCapture(mode) {
    if (mode === 'transcribe') throw new Error('A browser has no model that recognises speech.');
    cancelCapture();
    const current = capture;
    const opened = await openMicrophone({
      heard,
      ended(error) {
        microphone = null;
        listeners.onCaptureEnd.tell(error === undefined ? {} : { error });
      },
    });
    if (current === capture) microphone = opened;
    else opened.close();
  },
  finishCapture: () => microphone?.finish(),
  cancelCapture,

  load: () => Promise.reject(new Error('A browser has no voices for the app.')),
  unload: async () => {},
  speak: (id) => listeners.onSpeechError.tell({ id }),
  playPcm: (id, pcm, sampleRate) => sounds.play({ id, pcm, sampleRate }),
  stop: sounds.stop,

  addListener: (event, listener) => ({ remove: listeners[event].add(listener) }),
};

/** Null for a page that may not hear: browsers allow that only to those from a safe address. */
export const speechNative: SpeechNative | null = globalThis.navigator?.mediaDevices
  ? browser
  : null;

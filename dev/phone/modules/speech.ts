import { existsSync, readdirSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import type { CaptureMode, SpeechEvents } from '#/native/speech';
import { requireDeclared } from '../app-configuration';
import type { ModuleShape } from '../native-shapes';
import type { PlayModule } from '../native-side';

const SAMPLES_PER_WORD = 3200;
const SAMPLES_OF_SILENCE = 16_000;
/** So long does each part last that the app says, whatever it says. */
const PART_MS = 50;

type Listener = {
  /** The phone's own recogniser, or the app's module in one of its ways to listen. */
  engine: 'recognizer' | CaptureMode;
  heard(text: string): void;
  /** "interrupted" when the phone took the microphone away, for example. */
  failed(code: string): void;
};

/** What is spoken near the phone: by its user, and by the app. */
export class Speech {
  /** What the app has said, in order. Of foreign sound, the phone knows only how long it was. */
  readonly said: string[] = [];
  /** The phone's own recogniser is never sure of the last words, nor done. */
  isUnsure = false;
  #listener: Listener | null = null;

  get isHeard(): boolean {
    return this.#listener !== null;
  }

  get heardBy(): Listener['engine'] | undefined {
    return this.#listener?.engine;
  }

  listen(listener: Listener | null): void {
    this.#listener = listener;
  }

  /** The user says it. */
  say(text: string): void {
    this.#present().heard(text);
  }

  /** Ends the listening, with the code that a phone would give. */
  fail(code: string): void {
    this.#present().failed(code);
  }

  #present(): Listener {
    if (!this.#listener) throw new Error('The app does not listen.');
    return this.#listener;
  }
}

/** The text as it grows while it is spoken. */
const growing = (text: string) =>
  text.split(' ').map((_, index, words) => words.slice(0, index + 1).join(' '));

export const speechRecognition: PlayModule = (side) => {
  const { memory, emit } = side;
  const tell = (event: string, detail?: object) => emit('ExpoSpeechRecognition', event, detail);
  const result = (transcript: string, isFinal: boolean) =>
    tell('result', { isFinal, results: [{ transcript, confidence: 1, segments: [] }] });
  function end(error?: string): void {
    memory.speech.listen(null);
    if (error !== undefined) tell('error', { error, message: error, code: -1 });
    tell('end');
  }
  function askForMicrophone(): object {
    requireDeclared(side, 'RECORD_AUDIO');
    memory.ask('microphone');
    return memory.describe('microphone');
  }
  return {
    getPermissionsAsync: () => memory.describe('microphone'),
    requestPermissionsAsync: askForMicrophone,
    requestMicrophonePermissionsAsync: askForMicrophone,
    isRecognitionAvailable: () => true,
    supportsOnDeviceRecognition: () => true,
    getSupportedLocales: () => ({
      locales: ['de-DE', 'en-US', 'fr-FR'],
      installedLocales: ['en-US'],
    }),
    start() {
      memory.speech.listen({
        engine: 'recognizer',
        heard(text) {
          for (const part of growing(text)) result(part, false);
          if (!memory.speech.isUnsure) result(text, true);
        },
        failed: end,
      });
      tell('start');
    },
    stop() {
      if (!memory.speech.isUnsure) end();
    },
    abort: () => end('aborted'),
    end: () => memory.speech.listen(null),
  };
};

const call = (isAsync: boolean) => ({ parameters: null, isAsync });

export const SPEECH_SHAPE: ModuleShape = {
  functions: {
    loadRecognizer: call(true),
    unloadRecognizer: call(true),
    startCapture: call(true),
    finishCapture: call(false),
    cancelCapture: call(false),
    load: call(true),
    unload: call(true),
    speak: call(false),
    playPcm: call(false),
    stop: call(false),
  },
  properties: ['modelRoot'],
  classes: {},
  views: {},
  hasMoreConstants: false,
};

async function loadModel(folder: string): Promise<void> {
  const path = fileURLToPath(folder);
  if (!existsSync(path) || readdirSync(path).length === 0) throw new Error('There is no model.');
}

const soundOf = (samples: number, loudness: number) =>
  Buffer.from(new Int16Array(samples).fill(loudness).buffer).toString('base64');

/** The app's own module. */
export const speech: PlayModule = (side) => {
  const { memory, emit } = side;
  const tell = <Name extends keyof SpeechEvents>(event: Name, detail: SpeechEvents[Name]) =>
    emit('VoselBotSpeech', event, detail);

  function transcribe(text: string): void {
    for (const part of growing(text)) tell('onCaptureText', { text: part, final: false });
    tell('onCaptureText', { text, final: true });
  }
  function stream(text: string): void {
    const words = text.split(' ').length;
    tell('onCaptureAudio', { pcm: soundOf(words * SAMPLES_PER_WORD, 3000) });
    tell('onCaptureAudio', { pcm: soundOf(SAMPLES_OF_SILENCE, 0) });
  }
  function endCapture(error?: string): void {
    memory.speech.listen(null);
    tell('onCaptureEnd', error === undefined ? {} : { error });
  }

  /** Each stop begins a new one: what was to be said then is dropped. */
  let round = 0;
  let last = Promise.resolve();
  function say(id: string, text: string): void {
    const current = round;
    last = last.then(async () => {
      if (current !== round) return;
      memory.speech.said.push(text);
      tell('onSpeechStart', { id });
      await pause(PART_MS);
      if (current === round) tell('onSpeechDone', { id });
    });
  }

  return {
    modelRoot: `${memory.address('documents')}speech-models/`,
    loadRecognizer: loadModel,
    unloadRecognizer: async () => {},
    async startCapture(mode: CaptureMode) {
      requireDeclared(side, 'RECORD_AUDIO');
      if (memory.ask('microphone') !== 'granted') {
        throw Object.assign(new Error('The microphone is refused.'), {
          code: 'ERR_CAPTURE_PERMISSION',
        });
      }
      memory.speech.listen({
        engine: mode,
        heard(text) {
          tell('onCaptureLevel', { speaking: true });
          if (mode === 'transcribe') transcribe(text);
          else stream(text);
          tell('onCaptureLevel', { speaking: false });
        },
        failed: endCapture,
      });
    },
    finishCapture: () => endCapture(),
    cancelCapture: () => memory.speech.listen(null),
    load: loadModel,
    unload: async () => {},
    speak: (id: string, text: string) => say(id, text),
    playPcm: (id: string, pcm: Uint8Array, rate: number) =>
      say(id, `${Math.round(pcm.length / 2 / (rate / 1000))} ms of sound`),
    stop() {
      round += 1;
    },
    end: () => memory.speech.listen(null),
  };
};

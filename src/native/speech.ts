import { requireOptionalNativeModule } from 'expo';

/** "transcribe" recognises with the loaded model; "stream" gives the raw sound. */
export type CaptureMode = 'transcribe' | 'stream';

export type SpeechEvents = {
  /** Comes again and again while it captures: whether a voice is heard now. */
  onCaptureLevel: { speaking: boolean };
  /** 16-bit samples in base64, 16,000 a second. */
  onCaptureAudio: { pcm: string };
  /** What the model makes of the words so far. A final one closes a segment. */
  onCaptureText: { text: string; final: boolean };
  /**
   * Once for each capture, unless it was cancelled. "interrupted" when the phone took the sound away,
   * "permission" when the microphone was refused.
   */
  onCaptureEnd: { error?: string };
  onSpeechStart: { id: string };
  onSpeechDone: { id: string };
  onSpeechError: { id: string };
};

/** Hears and speaks on the phone itself. */
export type SpeechNative = {
  /** The address of the folder in which each model has a folder of its own. */
  readonly modelRoot: string;
  /** Where it is missing, the phone can't recognise by itself. Fails when the model can't be loaded. */
  loadRecognizer?(folder: string, threads: number): Promise<void>;
  unloadRecognizer?(): Promise<void>;
  /**
   * Resolves when it captures. Fails with the code "ERR_CAPTURE_PERMISSION" when the microphone is refused.
   * Where it is missing, only the phone's own recogniser hears.
   */
  startCapture?(mode: CaptureMode): Promise<void>;
  /** Stops listening, gives the last text, then tells the end. */
  finishCapture(): void;
  cancelCapture(): void;
  /** Loads the voices. */
  load(folder: string, threads: number): Promise<void>;
  unload(): Promise<void>;
  /** Parts are played one after another, in the order of the calls to this and to `playPcm`. */
  speak(
    id: string,
    text: string,
    /** One of `SPEECH_LANGUAGES`. */
    language: string,
    /** The place in `SPEECH_VOICES`. */
    voice: number,
    denoisingSteps: number,
  ): void;
  /** 16-bit samples, so many a second. */
  playPcm(id: string, pcm: Uint8Array, sampleRate: number): void;
  /** Drops all parts, also the one that plays. */
  stop(): void;
  addListener<Name extends keyof SpeechEvents>(
    event: Name,
    listener: (event: SpeechEvents[Name]) => void,
  ): { remove(): void };
};

/** Null in a build of the app without it. */
export const speechNative = requireOptionalNativeModule<SpeechNative>('VoselBotSpeech');

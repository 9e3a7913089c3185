import { requireOptionalNativeModule } from 'expo';
import type {
  ExpoSpeechRecognitionErrorCode,
  ExpoSpeechRecognitionModule,
} from 'expo-speech-recognition';

type RecognitionModule = typeof ExpoSpeechRecognitionModule;

/** Language tags, as the recogniser spells them. */
export type RecognitionLocales = {
  supported: readonly string[];
  /** Those that it understands without a network. */
  installed: readonly string[];
};

export type RecognitionOptions = {
  language: string;
  /** Sound must not leave the phone. */
  onDevice: boolean;
};

/** "aborted", "no-speech", "network" and others: what is not known is met too. */
export type RecognitionErrorCode = ExpoSpeechRecognitionErrorCode | (string & {});

export type RecognitionEvents = {
  started(): void;
  /** What it makes of the words since the last final result. */
  heard(result: { isFinal: boolean; text: string }): void;
  /** An end follows. */
  failed(code: RecognitionErrorCode): void;
  ended(): void;
};

/** The phone's own recogniser: one for the whole app. */
export type SpeechRecognizer = {
  isAvailable(): boolean;
  /** Asks for the microphone and for speech recognition, if need be. False when either is refused. */
  requestPermission(): Promise<boolean>;
  /** Asks for the microphone alone: all that the app's own ways to hear need. */
  requestMicrophone(): Promise<boolean>;
  locales(): Promise<RecognitionLocales>;
  recognizesOnDevice(): boolean;
  /** Hears until it is stopped, also over pauses, and tells what it makes of unfinished sentences. */
  start(options: RecognitionOptions): void;
  /** Gives the last results, then ends. */
  stop(): void;
  abort(): void;
  /** The function that it returns ends the listening. */
  listen(events: RecognitionEvents): () => void;
};

function recognizerOf(phone: RecognitionModule): SpeechRecognizer {
  return {
    isAvailable: () => phone.isRecognitionAvailable(),
    requestPermission: async () => (await phone.requestPermissionsAsync()).granted,
    requestMicrophone: async () => (await phone.requestMicrophonePermissionsAsync()).granted,
    async locales() {
      const { locales, installedLocales } = await phone.getSupportedLocales({});
      return { supported: locales, installed: installedLocales };
    },
    recognizesOnDevice: () => phone.supportsOnDeviceRecognition(),
    start: ({ language, onDevice }) =>
      phone.start({
        lang: language,
        requiresOnDeviceRecognition: onDevice,
        continuous: true,
        interimResults: true,
        addsPunctuation: true,
        iosTaskHint: 'dictation',
      }),
    stop: () => phone.stop(),
    abort: () => phone.abort(),
    listen(events) {
      const subscriptions = [
        phone.addListener('start', () => events.started()),
        phone.addListener('result', ({ isFinal, results }) =>
          events.heard({ isFinal, text: results[0]?.transcript ?? '' }),
        ),
        phone.addListener('error', ({ error }) => events.failed(error)),
        phone.addListener('end', () => events.ended()),
      ];
      return () => {
        for (const subscription of subscriptions) subscription.remove();
      };
    },
  };
}

// The package's own entry fails where the phone has no such module.
const phone = requireOptionalNativeModule<RecognitionModule>('ExpoSpeechRecognition');

/** Null where the phone has none. */
export const speechRecognizer: SpeechRecognizer | null = phone && recognizerOf(phone);

import { createListenerSet } from '#/base/listener-set';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { isLacking } from './browser-surroundings.web';
import { requestMicrophone } from './microphone-stream.web';
import { playedRecognizer } from './played-recognizer.web';
import type { RecognitionEvents, SpeechRecognizer } from './speech-recognizer';

type Result = { isFinal: boolean; 0?: { transcript: string } };

/** The types of browsers lack it, and most know it by its older name. */
type BrowserRecognition = {
  lang: string;
  continuous: boolean;
  interimResults: boolean;
  onstart: (() => void) | null;
  onresult: ((event: { resultIndex: number; results: ArrayLike<Result> }) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start(): void;
  stop(): void;
  abort(): void;
};
type RecognitionScope = {
  SpeechRecognition?: new () => BrowserRecognition;
  webkitSpeechRecognition?: new () => BrowserRecognition;
};

const { SpeechRecognition, webkitSpeechRecognition } = globalThis as RecognitionScope;
const Recognition = SpeechRecognition ?? webkitSpeechRecognition;

/** Each piece of news is a call that every listener gets. */
const news = createListenerSet<(listener: RecognitionEvents) => void>();
let current: BrowserRecognition | null = null;

/** What is final comes one by one; the guesses behind it are one text. */
function tellResults(results: readonly Result[]): void {
  const textOf = (result: Result) => result[0]?.transcript ?? '';
  for (const result of results.filter(({ isFinal }) => isFinal)) {
    news.tell((listener) => listener.heard({ isFinal: true, text: textOf(result) }));
  }
  const guesses = results.filter(({ isFinal }) => !isFinal);
  if (guesses.length === 0) return;
  const text = guesses.map(textOf).join('');
  news.tell((listener) => listener.heard({ isFinal: false, text }));
}

function start(Recognition: new () => BrowserRecognition, language: string): void {
  const recognition = new Recognition();
  recognition.lang = language;
  recognition.continuous = true;
  recognition.interimResults = true;
  // Of an earlier one, the end may still be on its way.
  const tell = (piece: (listener: RecognitionEvents) => void) => {
    if (recognition === current) news.tell(piece);
  };
  recognition.onstart = () => tell((listener) => listener.started());
  recognition.onresult = ({ resultIndex, results }) => {
    if (recognition === current) tellResults(Array.from(results).slice(resultIndex));
  };
  recognition.onerror = ({ error }) => tell((listener) => listener.failed(error));
  recognition.onend = () => tell((listener) => listener.ended());
  current = recognition;
  recognition.start();
}

const browser: SpeechRecognizer = {
  isAvailable: () => Recognition !== undefined,
  requestPermission: requestMicrophone,
  requestMicrophone,
  // No browser tells them: it then hears in the language that the user wishes.
  locales: async () => ({ supported: [], installed: [] }),
  recognizesOnDevice: () => false,
  start({ language }) {
    if (!Recognition) throw new Error('This browser does not recognise speech.');
    start(Recognition, language);
  },
  stop: () => current?.stop(),
  abort: () => current?.abort(),
  listen: (events) => news.add((tell) => tell(events)),
};

/** Null for a page that may not hear: browsers allow that only to those from a safe address. */
export const speechRecognizer: SpeechRecognizer | null =
  globalThis.navigator?.mediaDevices && !isLacking('recognizer')
    ? VOSEL_BRAND.isDevelopment
      ? playedRecognizer
      : browser
    : null;

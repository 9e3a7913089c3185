/*
 * Joins a microphone to a played hearing and tells the news to the listeners. `current` holds the
 * one run that counts, and the steps of `start` that follow a wait compare their own run with it.
 * On a stop the microphone finishes first, then the hearing tells its last words, and only then
 * comes the end.
 */
import { createListenerSet } from '#/base/listener-set';
import { type Microphone, openMicrophone } from './microphone.web';
import { requestMicrophone } from './microphone-stream.web';
import { openPlayedHearing, type PlayedHearing } from './played-hearing.web';
import type { RecognitionEvents, SpeechRecognizer } from './speech-recognizer';

type Run = { hearing: PlayedHearing; microphone: Microphone | null };

/** Each piece of news is a call that every listener gets. */
const news = createListenerSet<(listener: RecognitionEvents) => void>();
let current: Run | null = null;

function end(code?: string): void {
  current?.microphone?.close();
  current?.hearing.close();
  // Cleared before the listeners are told, so that one of them can start the next run at once
  // without losing it.
  current = null;
  if (code !== undefined) news.tell((listener) => listener.failed(code));
  news.tell((listener) => listener.ended());
}

async function start(): Promise<void> {
  const hearing = openPlayedHearing({
    heard: (result) => news.tell((listener) => listener.heard(result)),
    failed: end,
  });
  const run: Run = { hearing, microphone: null };
  // Set before the microphone opens, so that an abort in the meantime finds the hearing to close.
  current = run;
  const microphone = await openMicrophone({
    heard: hearing.hear,
    async ended(error) {
      // It has ended by itself, so `end` must not close it again.
      run.microphone = null;
      if (error === undefined) await hearing.finish();
      // The hearing may have failed while it finished, and then `end` has run already.
      if (run === current) end(error);
    },
  });
  if (run !== current) return microphone.close();
  run.microphone = microphone;
  news.tell((listener) => listener.started());
}

/** Takes the place of a phone's recogniser in development builds. */
export const playedRecognizer: SpeechRecognizer = {
  isAvailable: () => true,
  requestPermission: requestMicrophone,
  requestMicrophone,
  locales: async () => ({ supported: ['de-DE', 'en-US', 'fr-FR'], installed: ['en-US'] }),
  recognizesOnDevice: () => true,
  start: () => void start().catch(() => end('audio-capture')),
  // While the microphone still opens, or once it has finished, a stop ends the run at once.
  stop: () => (current?.microphone ? current.microphone.finish() : end()),
  abort: () => end('aborted'),
  listen: (events) => news.add((tell) => tell(events)),
};

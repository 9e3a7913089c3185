/*
 * Runs a dictation turn on the phone's own recogniser. A run asks for permission, waits for the
 * languages, subscribes and then starts the recogniser, whose events drive the turn. A failure
 * only notes what happened; the turn ends, or the retry starts, when the end event or the timer
 * that stands in for it arrives. `hasBegun` tells the events of the current run from late ones of
 * an earlier run.
 */
import { isAndroid } from '#/platform/platform-flags';
import type {
  RecognitionErrorCode,
  RecognitionLocales,
  RecognitionOptions,
  SpeechRecognizer,
} from '#/platform/speech-recognizer';
import {
  dictationFailedNotice,
  dictationNotice,
  microphoneOffNotice,
  retriesWithSystemService,
  speechFailure,
} from './dictation-notices';
import { applyDictationResult, emptyDictationTranscript, spokenText } from './dictation-text';
import type { DictationEngine, DictationTurn, EngineRun } from './dictation-turns';
import { recognitionOptions } from './recognition-options';

/**
 * Serves twice: as the patience of the turn, and as the wait for an end after a failure.
 */
const PATIENCE_MS = 3000;

/** The phone's own recogniser. `locales` is waited for at the start of a turn. */
export const phoneDictation = (
  recognizer: SpeechRecognizer,
  locales: () => Promise<RecognitionLocales>,
): DictationEngine => ({
  patienceMs: PATIENCE_MS,
  run: (turn) => runRecognizer(recognizer, locales, turn),
});

function runRecognizer(
  recognizer: SpeechRecognizer,
  locales: () => Promise<RecognitionLocales>,
  turn: DictationTurn,
): EngineRun {
  // Null until a start is attempted. `abort` and `place` read it to know whether there is a run at
  // all.
  let options: RecognitionOptions | null = null;
  let transcript = emptyDictationTranscript;
  let hasHeard = false;
  /** What fails on the phone is tried once more over the network, when the recogniser has ended. */
  let willRetry = false;
  /** False until the recogniser tells of this run: an aborted one may still have to tell its end. */
  let hasBegun = false;
  let stopListening = () => {};
  /** An end follows each failure, but not from every phone. */
  let endTimer: ReturnType<typeof setTimeout> | undefined;

  function leave(): void {
    clearTimeout(endTimer);
    stopListening();
  }

  function end(): void {
    leave();
    turn.end();
  }

  function failToStart(error: unknown): void {
    turn.fail('operation_failed', dictationFailedNotice, error);
    end();
  }

  function recognize(next: RecognitionOptions): void {
    options = next;
    hasBegun = false;
    recognizer.start(next);
  }

  function failed(code: RecognitionErrorCode): void {
    // An aborted run may report late, while the next one has not yet said anything. Taking that as
    // its own would end the new turn.
    if (code === 'aborted' && !hasBegun) return;
    hasBegun = true;
    clearTimeout(endTimer);
    endTimer = setTimeout(() => {
      ended();
      // If `ended` has started the retry, the phase isn't idle and the new run must go on.
      // Otherwise the turn is over, and the silent recogniser is stopped for good.
      if (turn.phase() === 'idle') recognizer.abort();
    }, PATIENCE_MS);
    const isStopping = turn.phase() === 'stopping';
    // Only before the first word: a new run would not hear again what was already said.
    const isLocalFailure = options?.onDevice && !hasHeard && retriesWithSystemService(code);
    if (isLocalFailure && !isStopping) {
      willRetry = true;
      return;
    }
    // The user is done, and nothing that was said is lost.
    if (isStopping && (!hasHeard || code === 'client')) return;
    const notice = dictationNotice(code);
    if (notice) {
      const failure = code === 'not-allowed' ? 'permission_denied' : 'operation_failed';
      turn.fail(failure, notice, speechFailure(code));
    } else if (code === 'aborted' || code === 'interrupted') {
      turn.interrupt();
    }
  }

  function ended(): void {
    if (!hasBegun) return;
    clearTimeout(endTimer);
    if (!willRetry || options === null || turn.phase() === 'stopping') {
      end();
      return;
    }
    willRetry = false;
    try {
      recognize({ ...options, onDevice: false });
    } catch (error) {
      // Caught here because this runs from an event or the timer, where the `catch` on `begin` no
      // longer reaches.
      failToStart(error);
    }
  }

  async function begin(): Promise<void> {
    const isAllowed = await recognizer.requestPermission();
    if (turn.phase() !== 'starting') return;
    if (!isAllowed) {
      turn.fail('permission_denied', microphoneOffNotice);
      turn.end();
      return;
    }
    const known = await locales();
    // Asked again after each wait, as the user may have stopped or cancelled meanwhile.
    if (turn.phase() !== 'starting') return;
    const chosen = recognitionOptions(recognizer, known);
    stopListening = recognizer.listen({
      started() {
        hasBegun = true;
        turn.listening();
      },
      heard(result) {
        hasBegun = true;
        hasHeard = true;
        transcript = applyDictationResult(transcript, result);
        turn.heard(spokenText(transcript), transcript.interim === '');
      },
      failed,
      ended,
    });
    recognize(chosen);
  }

  begin().catch(failToStart);

  return {
    finish: () => recognizer.stop(),
    abort() {
      leave();
      if (options !== null) recognizer.abort();
    },
    place() {
      if (options === null) return undefined;
      if (!options.onDevice) return 'cloud';
      return isAndroid ? 'local' : undefined;
    },
  };
}

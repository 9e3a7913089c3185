import type { DictationControl, DictationOutcome, DictationPhase } from './dictation-types';

/** So long after the last word, the user's turn is over. */
const PAUSE_MS = 1300;

/** How a turn of the user has ended. */
export type UserTurnEnd =
  | { kind: 'said'; text: string }
  | { kind: 'silent' }
  /** Nobody listens any more. What was heard may be half a sentence. */
  | { kind: 'broken' };

export type LiveListening = {
  /** False when nobody can listen now. */
  start(): boolean;
  cancel(): void;
  heard(text: string): void;
  /** A voice is heard, whatever it says. */
  speaking(): void;
  /** Comes with every drawing: a turn may be over before it was ever seen. */
  dictationChanged(phase: DictationPhase, outcome: DictationOutcome | null): void;
};

/** Hears one turn of the user after the other, each until a pause. */
export function createLiveListening({
  dictation,
  onWords,
  onPause,
  onEnd,
}: {
  dictation(): DictationControl;
  onWords(text: string): void;
  /** The last words may still come. */
  onPause(): void;
  onEnd(end: UserTurnEnd): void;
}): LiveListening {
  let stage: 'off' | 'listening' | 'pausing' = 'off';
  let words = '';
  /** Otherwise, starting anew would only fail again. */
  let hasListened = false;
  let pauseTimer: ReturnType<typeof setTimeout> | undefined;

  function leave(): void {
    clearTimeout(pauseTimer);
    stage = 'off';
  }

  function awaitPause(): void {
    clearTimeout(pauseTimer);
    if (stage !== 'listening' || words.trim() === '') return;
    pauseTimer = setTimeout(() => {
      stage = 'pausing';
      onPause();
      // `dictationChanged` tells how it has ended.
      void dictation().finish();
    }, PAUSE_MS);
  }

  function turnEnd(outcome: DictationOutcome | null): UserTurnEnd {
    const text = words.trim();
    if (outcome !== 'done') return { kind: 'broken' };
    if (text !== '') return { kind: 'said', text };
    return { kind: hasListened ? 'silent' : 'broken' };
  }

  return {
    start() {
      leave();
      words = '';
      hasListened = false;
      if (!dictation().start('')) return false;
      stage = 'listening';
      return true;
    },

    cancel() {
      const wasOn = stage !== 'off';
      leave();
      if (wasOn) dictation().cancel();
    },

    heard(text) {
      if (stage === 'off') return;
      words = text;
      onWords(text);
      awaitPause();
    },

    speaking: awaitPause,

    dictationChanged(phase, outcome) {
      if (phase === 'listening') hasListened = true;
      if (stage === 'off' || phase !== 'idle') return;
      leave();
      onEnd(turnEnd(outcome));
    },
  };
}

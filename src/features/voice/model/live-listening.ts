import { dictationDraft } from './dictation-text';
import type { DictationControl, DictationOutcome, DictationPhase } from './dictation-types';

/** So long after the last word, the user's turn is over. */
const PAUSE_MS = 1300;

/** How a turn of the user has ended, with all that was heard in it. */
export type UserTurnEnd = {
  kind:
    | 'said'
    /** The user was done, but the last words came too late. */
    | 'unclear'
    | 'silent'
    /** Nobody listens any more. What was heard may be half a sentence. */
    | 'broken';
  text: string;
};

export type LiveListening = {
  /** The words come behind those from before. False when nobody can listen now. */
  start(before: string): boolean;
  /** The user is in the middle of something. */
  hasWords(): boolean;
  /** Gives what was heard in the turn, if there is one. */
  cancel(): string;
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
  let earlier = '';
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
    if (stage !== 'listening' || !hasWords()) return;
    pauseTimer = setTimeout(() => {
      stage = 'pausing';
      onPause();
      // `dictationChanged` tells how it has ended.
      void dictation().finish();
    }, PAUSE_MS);
  }

  const hasWords = () => words.trim() !== '';
  const all = () => dictationDraft(earlier, words);

  function endKind(outcome: DictationOutcome | null): UserTurnEnd['kind'] {
    if (outcome === 'interrupted' && stage === 'pausing') return 'unclear';
    if (outcome !== 'done') return 'broken';
    if (hasWords()) return 'said';
    return hasListened ? 'silent' : 'broken';
  }

  return {
    start(before) {
      leave();
      earlier = before;
      words = '';
      hasListened = false;
      if (!dictation().start('')) return false;
      stage = 'listening';
      return true;
    },

    hasWords: () => stage !== 'off' && hasWords(),

    cancel() {
      if (stage === 'off') return '';
      leave();
      dictation().cancel();
      return all();
    },

    heard(text) {
      if (stage === 'off') return;
      words = text;
      onWords(all());
      awaitPause();
    },

    speaking: awaitPause,

    dictationChanged(phase, outcome) {
      if (phase === 'listening') hasListened = true;
      if (stage === 'off' || phase !== 'idle') return;
      const kind = endKind(outcome);
      leave();
      onEnd({ kind, text: all().trim() });
    },
  };
}

import { createStore, type StoreApi } from 'zustand/vanilla';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { pausePlayback, whenPlaybackBegins } from '#/features/message-content/model/audio-playback';
import { appAccess } from '#/platform/app-access';
import { haptics } from '#/shared/lib/haptics';
import { type DictationNotice, showNotice } from './dictation-notices';
import { dictationDraft } from './dictation-text';
import type { DictationControl, DictationOutcome, DictationPhase } from './dictation-types';
import { holdMicrophone } from './microphone-use';

type Failure = 'permission_denied' | 'operation_failed';
type Ending = Failure | 'interrupted' | 'cancelled';

/** What an engine knows and tells of its turn. Once that has ended, all it tells comes too late. */
export type DictationTurn = {
  /** "idle" once the turn has ended. */
  phase(): DictationPhase;
  listening(): void;
  /** All that was heard in the turn so far. Unless it is settled, the last words may still change. */
  heard(text: string, isSettled?: boolean): void;
  speaking(): void;
  /** Tells the user of the turn's first failure. The turn goes on until `end`. */
  fail(failure: Failure, notice: DictationNotice, detail?: unknown): void;
  /** The phone took the sound away, or the last words got lost. */
  interrupt(): void;
  end(): void;
};

export type DictationEngine = {
  /** How long the last words may take once the user is done. */
  patienceMs: number;
  /** Begins to listen for one turn. */
  run(turn: DictationTurn): EngineRun;
};

export type EngineRun = {
  /** Gives the last words, then ends the turn. */
  finish(): void;
  /** Drops everything at once. The turn is over by then. */
  abort(): void;
  /** Where the words were recognised; undefined when that is not known. */
  place(): 'local' | 'cloud' | undefined;
};

type RunningTurn = {
  engine: DictationEngine;
  base: string;
  run: EngineRun | null;
  hasHeard: boolean;
  isSettled: boolean;
  ending: Ending | null;
  listeningAt: number | null;
  stoppingAt: number | null;
  stopTimer: ReturnType<typeof setTimeout> | undefined;
  releaseMicrophone(): void;
  interrupt(): void;
  finishers: (() => void)[];
};

type DictationState = Pick<DictationControl, 'phase' | 'outcome'>;

export type DictationTurns = {
  state: StoreApi<DictationState>;
  start(engine: DictationEngine, base: string): boolean;
  finish(): Promise<void>;
  cancel(): void;
  /** The app can't go on listening, though the user was not done. */
  interrupt(): void;
  /** The screen is gone. */
  dispose(): void;
};

/** The turn of whichever screen dictates. */
let running: RunningTurn | null = null;

// Else a recording that the user plays would be taken for the user.
whenPlaybackBegins(() => running?.interrupt());

/** Behind the app's lock, it may be anybody who speaks. */
const isLocked = () => appAccess.current() === 'closed';

appAccess.subscribe(() => {
  if (isLocked()) running?.interrupt();
});

function outcomeOf(ending: Ending | null): DictationOutcome {
  if (ending === null) return 'done';
  return ending === 'interrupted' || ending === 'cancelled' ? 'interrupted' : 'failed';
}

function report({ run, hasHeard, ending, listeningAt, stoppingAt }: RunningTurn): void {
  const now = performance.now();
  const failure = ending === 'permission_denied' || ending === 'operation_failed' ? ending : null;
  const place = run?.place();
  mobileAnalytics.track('voice_turn', {
    server_kind: 'remote',
    ...(place && { transcription: place }),
    result: failure ? 'failed' : ending === 'cancelled' || !hasHeard ? 'cancelled' : 'succeeded',
    ...(failure && { failure_code: failure }),
    audio_duration_seconds: listeningAt === null ? 0 : ((stoppingAt ?? now) - listeningAt) / 1000,
    ...(stoppingAt !== null && { duration_ms: now - stoppingAt }),
  });
}

/** The turns of one screen: at most one runs in the whole app, whatever its engine. */
export function createDictationTurns({
  onDraft,
  onSpeaking,
}: {
  onDraft(text: string): void;
  onSpeaking(): void;
}): DictationTurns {
  const state = createStore<DictationState>()(() => ({ phase: 'idle', outcome: null }));
  let current: RunningTurn | null = null;
  const phase = () => state.getState().phase;

  function leave(turn: RunningTurn): void {
    clearTimeout(turn.stopTimer);
    current = null;
    running = null;
    turn.releaseMicrophone();
    state.setState({ phase: 'idle', outcome: outcomeOf(turn.ending) });
    for (const finished of turn.finishers) finished();
  }

  function end(turn: RunningTurn): void {
    report(turn);
    leave(turn);
  }

  function drop(turn: RunningTurn): void {
    // What the engine still tells comes too late.
    current = null;
    turn.run?.abort();
    end(turn);
  }

  function turnForEngine(turn: RunningTurn): DictationTurn {
    const whileCurrent =
      <Values extends unknown[]>(tell: (...values: Values) => void) =>
      (...values: Values) => {
        if (turn === current) tell(...values);
      };
    return {
      phase: () => (turn === current ? phase() : 'idle'),
      listening: whileCurrent(() => {
        if (phase() !== 'starting') return;
        turn.listeningAt = performance.now();
        state.setState({ phase: 'listening' });
        void haptics.impact('light');
      }),
      heard: whileCurrent((text, isSettled = true) => {
        turn.hasHeard ||= text !== '';
        turn.isSettled = isSettled;
        onDraft(dictationDraft(turn.base, text));
      }),
      speaking: whileCurrent(() => {
        if (phase() === 'listening') onSpeaking();
      }),
      fail: whileCurrent((failure, notice, detail) => {
        if (turn.ending === 'permission_denied' || turn.ending === 'operation_failed') return;
        turn.ending = failure;
        showNotice(notice, detail);
      }),
      interrupt: whileCurrent(() => {
        turn.ending ??= 'interrupted';
      }),
      end: whileCurrent(() => end(turn)),
    };
  }

  function finish(): Promise<void> {
    const turn = current;
    if (turn === null) return Promise.resolve();
    if (phase() === 'starting') {
      drop(turn);
      return Promise.resolve();
    }
    return new Promise((resolve) => {
      turn.finishers.push(resolve);
      if (phase() === 'stopping') return;
      turn.stoppingAt = performance.now();
      state.setState({ phase: 'stopping' });
      void haptics.selection();
      turn.stopTimer = setTimeout(() => {
        // Half a sentence is not what the user has said.
        if (!turn.isSettled) turn.ending ??= 'interrupted';
        drop(turn);
      }, turn.engine.patienceMs);
      turn.run?.finish();
    });
  }

  function interrupt(): void {
    if (current === null || phase() === 'stopping') return;
    current.ending ??= 'interrupted';
    void finish();
  }

  return {
    state,

    start(engine, base) {
      if (running !== null || isLocked()) return false;
      pausePlayback();
      const turn: RunningTurn = {
        engine,
        base,
        run: null,
        hasHeard: false,
        isSettled: true,
        ending: null,
        listeningAt: null,
        stoppingAt: null,
        stopTimer: undefined,
        releaseMicrophone: holdMicrophone(),
        interrupt,
        finishers: [],
      };
      running = turn;
      current = turn;
      state.setState({ phase: 'starting' });
      turn.run = engine.run(turnForEngine(turn));
      return true;
    },

    finish,

    cancel() {
      const turn = current;
      if (turn === null) return;
      turn.ending = 'cancelled';
      onDraft(turn.base);
      void haptics.selection();
      drop(turn);
    },

    interrupt,

    dispose() {
      const turn = current;
      if (turn === null) return;
      current = null;
      turn.run?.abort();
      leave(turn);
    },
  };
}

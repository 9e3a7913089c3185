import { createStore, type StoreApi } from 'zustand/vanilla';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { haptics } from '#/shared/lib/haptics';
import type { DictationControl } from './dictation-types';

/** In "review" the user reads what was heard, and speaks on, sends it or cancels. */
export type VoiceModeStage = 'closed' | 'listening' | 'review';

export type VoiceModeState = {
  stage: VoiceModeStage;
  /** Why the mode is closing. It can't be used any more then. */
  exit: 'cancel' | 'send' | null;
  /** All that was dictated since the mode has opened. */
  transcript: string;
};

export type VoiceModeInputs = {
  dictation: DictationControl;
  /** The mode may dictate. */
  enabled: boolean;
  /** A message may be sent. */
  sendable: boolean;
  onSend(text: string): void;
  /** Gets what was neither sent nor cancelled when the screen goes. */
  keep(text: string): void;
  /** How long it is still seen while it closes. */
  closingMs: number;
};

export type VoiceModeRules = {
  state: StoreApi<VoiceModeState>;
  /** Comes with every drawing, before anything else is called. */
  follow(inputs: VoiceModeInputs): void;
  heard(draft: string): void;
  /** Nobody listens any more, whatever the reason. */
  dictationEnded(): void;
  open(): void;
  stop(): void;
  resume(): Promise<void>;
  send(): Promise<void>;
  cancel(): void;
  dispose(): void;
};

const CLOSED: VoiceModeState = { stage: 'closed', exit: null, transcript: '' };

/** Dictation as a mode of the composer, whose own draft stays as it is. */
export function createVoiceMode(): VoiceModeRules {
  const state = createStore<VoiceModeState>()(() => CLOSED);
  let inputs: VoiceModeInputs;
  let lastFinish = Promise.resolve();
  let openedAt = 0;
  let turnCount = 0;
  let closeTimer: ReturnType<typeof setTimeout> | undefined;

  /** False in every stage once the mode is closing. */
  function isIn(stage: VoiceModeStage): boolean {
    const now = state.getState();
    return now.stage === stage && now.exit === null;
  }

  function track(action: 'start' | 'end', more: Record<string, number> = {}): void {
    mobileAnalytics.track('voice_conversation_action', {
      action,
      server_kind: 'remote',
      result: 'succeeded',
      ...more,
    });
  }

  function close(exit: 'cancel' | 'send'): void {
    state.setState({ exit });
    track('end', { duration_ms: performance.now() - openedAt, turn_count: turnCount });
    const reset = () => state.setState(CLOSED);
    if (inputs.closingMs === 0) reset();
    else closeTimer = setTimeout(reset, inputs.closingMs);
  }

  function closeIfSilent(): boolean {
    const isSilent = state.getState().transcript.trim() === '';
    if (isSilent) close('cancel');
    return isSilent;
  }

  return {
    state,

    follow(next) {
      inputs = next;
    },

    heard(transcript) {
      if (state.getState().exit === null) state.setState({ transcript });
    },

    dictationEnded() {
      if (isIn('listening') && !closeIfSilent()) state.setState({ stage: 'review' });
    },

    open() {
      if (!isIn('closed') || !inputs.dictation.start('')) return;
      openedAt = performance.now();
      turnCount = 1;
      track('start');
      state.setState({ stage: 'listening', transcript: '' });
    },

    stop() {
      if (!isIn('listening')) return;
      state.setState({ stage: 'review' });
      lastFinish = inputs.dictation.finish();
      void lastFinish.then(() => {
        if (isIn('review')) closeIfSilent();
      });
    },

    async resume() {
      const canResume = () => isIn('review') && inputs.enabled;
      if (!canResume()) return;
      await lastFinish;
      if (!canResume() || !inputs.dictation.start(state.getState().transcript)) return;
      turnCount += 1;
      state.setState({ stage: 'listening' });
    },

    async send() {
      if (!isIn('review')) return;
      await lastFinish;
      const text = state.getState().transcript.trim();
      if (!isIn('review') || text === '' || !inputs.sendable) return;
      close('send');
      inputs.onSend(text);
    },

    cancel() {
      if (isIn('closed') || state.getState().exit !== null) return;
      // A turn that is cancelled can be felt by itself.
      if (inputs.dictation.phase === 'idle') void haptics.selection();
      close('cancel');
      inputs.dictation.cancel();
    },

    dispose() {
      clearTimeout(closeTimer);
      // Who still waits to speak on would be listened to without a screen.
      inputs = { ...inputs, enabled: false };
      // What is on its way still goes.
      void lastFinish.then(() => {
        const { exit, transcript } = state.getState();
        if (exit === null && transcript.trim() !== '') inputs.keep(transcript.trim());
      });
    },
  };
}

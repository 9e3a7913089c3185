import { createStore, type StoreApi } from 'zustand/vanilla';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { speechNative } from '#/native/speech';
import { haptics } from '#/shared/lib/haptics';
import type { DictationControl } from './dictation-types';
import { createLiveAnswer, type LiveNote } from './live-answer';
import { createLiveListening, type LiveListening, type UserTurnEnd } from './live-listening';
import { type LiveChat, spokenAnswer, spokenMessage } from './live-reply';
import { holdMicrophone } from './microphone-use';

export type LivePhase =
  | 'starting'
  | 'listening'
  /** The user has paused: the last words are awaited, then sent. */
  | 'sending'
  | 'thinking'
  | 'speaking'
  /** The agent's server can't be reached. */
  | 'offline';

export type LiveState = {
  open: boolean;
  phase: LivePhase;
  /** By the user, or because nobody can listen. */
  muted: boolean;
  /** What the user says, or the agent. */
  caption: string;
  error: MobileKey | null;
  /** The conversation is closing, and can't be used any more. */
  exit: 'cancel' | null;
};

export type LiveInputs = LiveChat & {
  dictation: DictationControl;
  /** The chat may use voice now. */
  enabled: boolean;
  /** The agent's server can be reached. */
  online: boolean;
  /** The user is in the app. */
  foreground: boolean;
  /** Gives the message on its way, unless the agent has asked for an answer; null when the user can't send now. */
  send(text: string): OutboxMessage | 'answer' | null;
  /** How long the conversation is still seen while it closes. */
  closingMs: number;
};

export type LiveConversationRules = Pick<
  LiveListening,
  'heard' | 'speaking' | 'dictationChanged'
> & {
  state: StoreApi<LiveState>;
  /** Comes with every drawing, before anything else is called. */
  follow(inputs: LiveInputs): void;
  connectionChanged(isOnline: boolean): void;
  chatChanged(chat: LiveChat): void;
  start(): void;
  toggleMute(): void;
  /** The agent's speech ends, its turn goes on. */
  interrupt(): void;
  end(): void;
  dispose(): void;
};

/** What screens use of it. */
export type LiveConversation = LiveState &
  Pick<LiveConversationRules, 'start' | 'toggleMute' | 'interrupt' | 'end'> & {
    /** This phone can hear and speak. */
    available: boolean;
  };

const CLOSED: LiveState = {
  open: false,
  phase: 'starting',
  muted: false,
  caption: '',
  error: null,
  exit: null,
};

function track(action: 'start' | 'end', more: Record<string, number> = {}): void {
  mobileAnalytics.track('voice_conversation_action', {
    action,
    server_kind: 'remote',
    result: 'succeeded',
    ...more,
  });
}

/** Listens, sends what the user has said, reads the answer aloud, and listens again. */
export function createLiveConversation(): LiveConversationRules {
  const state = createStore<LiveState>()(() => CLOSED);
  let inputs: LiveInputs;
  let startedAt = 0;
  let turnCount = 0;
  let releaseMicrophone = () => {};
  let closeTimer: ReturnType<typeof setTimeout> | undefined;

  const listening = createLiveListening({
    dictation: () => inputs.dictation,
    onWords: (caption) => state.setState({ caption }),
    onPause: () => state.setState({ phase: 'sending' }),
    onEnd: userTurnEnded,
  });
  const answer = createLiveAnswer({
    onPart: (caption) => state.setState({ phase: 'speaking', caption }),
    onOver: listen,
  });

  function isActive(): boolean {
    const { open, exit } = state.getState();
    return open && exit === null;
  }

  const isIn = (...phases: readonly LivePhase[]) =>
    isActive() && phases.includes(state.getState().phase);

  function listen(note: LiveNote = {}): void {
    answer.stop();
    state.setState({ phase: 'listening', caption: '', ...note });
    if (!state.getState().muted && !listening.start()) state.setState({ muted: true });
  }

  function deliver(text: string): void {
    const sent = inputs.send(text);
    if (sent === null) {
      listen({ caption: text, error: 'mobile.chat.liveVoice.notSent' });
      return;
    }
    turnCount += 1;
    state.setState({ phase: 'thinking', caption: text, error: null });
    answer.awaitAnswer(sent === 'answer' ? spokenAnswer(inputs) : spokenMessage(sent), inputs);
  }

  function userTurnEnded(end: UserTurnEnd): void {
    const { enabled, foreground, online } = inputs;
    const { caption } = state.getState();
    // The conversation is about to learn that it is offline.
    if (!online) return;
    if (end.kind === 'said') deliver(end.text);
    // What could not be sent stays in view until the user speaks again.
    else if (end.kind === 'silent' && enabled && foreground) listen({ caption });
    else state.setState({ phase: 'listening', muted: true });
  }

  function goOffline(): void {
    answer.stop();
    listening.cancel();
    const { caption } = state.getState();
    state.setState({
      phase: 'offline',
      // What the user was saying stays in view.
      caption: isIn('listening', 'sending') ? caption : '',
      error: 'mobile.chat.liveVoice.offline',
    });
  }

  /** A dictation that is cancelled can be felt by itself. */
  function feelUnlessDictating(): void {
    if (inputs.dictation.phase === 'idle') void haptics.selection();
  }

  function close(): void {
    clearTimeout(closeTimer);
    answer.stop();
    listening.cancel();
    releaseMicrophone();
    state.setState(CLOSED);
  }

  return {
    state,
    heard: listening.heard,
    speaking: listening.speaking,
    dictationChanged: listening.dictationChanged,
    chatChanged: answer.look,

    follow(next) {
      inputs = next;
    },

    connectionChanged(isOnline) {
      if (!isActive()) return;
      const isOffline = isIn('offline');
      if (isOnline && isOffline) listen({ error: null });
      else if (!isOnline && !isOffline) goOffline();
    },

    start() {
      const { conversation, enabled, online } = inputs;
      if (state.getState().open || !enabled || !conversation || !speechNative) return;
      releaseMicrophone = holdMicrophone();
      startedAt = performance.now();
      turnCount = 0;
      state.setState({ open: true });
      void haptics.impact('light');
      track('start');
      if (online) listen();
      else goOffline();
    },

    toggleMute() {
      if (!isActive()) return;
      feelUnlessDictating();
      const muted = !state.getState().muted;
      state.setState({ muted });
      // Otherwise it counts from the next turn of the user.
      if (!isIn('listening')) return;
      if (muted) {
        listening.cancel();
        state.setState({ caption: '' });
      } else listen({ error: null });
    },

    interrupt() {
      if (!isIn('thinking', 'speaking')) return;
      void haptics.impact('light');
      listen();
    },

    end() {
      if (!isActive()) return;
      feelUnlessDictating();
      answer.stop();
      listening.cancel();
      state.setState({ exit: 'cancel' });
      track('end', { duration_ms: performance.now() - startedAt, turn_count: turnCount });
      if (inputs.closingMs === 0) close();
      else closeTimer = setTimeout(close, inputs.closingMs);
    },

    dispose: close,
  };
}

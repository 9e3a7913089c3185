import { createStore, type StoreApi } from 'zustand/vanilla';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { pausePlayback, whenPlaybackBegins } from '#/features/message-content/model/audio-playback';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { speechNative } from '#/native/speech';
import { appAccess } from '#/platform/app-access';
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
  /** Gets what the user has said in vain, once the conversation is over. */
  keep(text: string): void;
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
  /** The user can't go on, and was perhaps not done. */
  leave(): void;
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
  /** What the user has said and nobody has got, because something came in between. */
  let unsent = '';
  /** What ends with the conversation. */
  let endings: (() => void)[] = [];
  let closeTimer: ReturnType<typeof setTimeout> | undefined;

  const listening = createLiveListening({
    dictation: () => inputs.dictation,
    onWords: (caption) => state.setState({ caption }),
    onPause: () => state.setState({ phase: 'sending' }),
    onEnd: userTurnEnded,
  });
  const answer = createLiveAnswer({
    onPart(caption) {
      if (!isIn('speaking')) pausePlayback();
      state.setState({ phase: 'speaking', caption });
    },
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
    const { muted, error } = state.getState();
    // After an error, the user says it all again.
    if (!muted && !listening.start(error ? '' : unsent)) state.setState({ muted: true });
  }

  const goOn = () => listen({ error: null, caption: unsent });

  const askAgain = (caption: string) => listen({ caption, error: 'mobile.chat.liveVoice.notSent' });

  function deliver(text: string): void {
    const sent = inputs.send(text);
    if (sent === null) {
      askAgain(text);
      return;
    }
    unsent = '';
    turnCount += 1;
    state.setState({ phase: 'thinking', caption: text, error: null });
    answer.awaitAnswer(sent === 'answer' ? spokenAnswer(inputs) : spokenMessage(sent), inputs);
  }

  function userTurnEnded({ kind, text }: UserTurnEnd): void {
    const { enabled, foreground, online } = inputs;
    unsent = text || unsent;
    // Without its server, the message waits as any other does.
    if (kind === 'said') deliver(text);
    if (!online) goOffline();
    else if (kind === 'unclear') askAgain(text);
    // What could not be sent stays in view until the user speaks again.
    else if (kind === 'silent' && enabled && foreground) {
      listen({ caption: state.getState().caption });
    } else if (kind !== 'said') state.setState({ phase: 'listening', muted: true });
  }

  /** What the user was saying is kept. */
  function cutOff(): void {
    answer.stop();
    unsent = listening.cancel() || unsent;
  }

  function goOffline(): void {
    cutOff();
    state.setState({
      phase: 'offline',
      caption: unsent,
      error: 'mobile.chat.liveVoice.offline',
    });
  }

  /** The user listens to something else, which would be taken for them. */
  function rest(): void {
    if (!isIn('speaking')) return;
    answer.stop();
    state.setState({ phase: 'listening', caption: '', muted: true });
  }

  /** Behind the app's lock, it may be anybody who speaks. */
  function leaveToLock(): void {
    if (appAccess.current() === 'closed') leave();
  }

  /** A dictation that is cancelled can be felt by itself. */
  function feelUnlessDictating(): void {
    if (inputs.dictation.phase === 'idle') void haptics.selection();
  }

  function close(): void {
    clearTimeout(closeTimer);
    cutOff();
    for (const end of endings.splice(0)) end();
    state.setState(CLOSED);
    if (unsent !== '') inputs.keep(unsent);
    unsent = '';
  }

  function end(): void {
    if (!isActive()) return;
    feelUnlessDictating();
    // Whoever ends it in the middle of a sentence has given that up.
    if (isIn('listening')) listening.cancel();
    cutOff();
    state.setState({ exit: 'cancel' });
    track('end', { duration_ms: performance.now() - startedAt, turn_count: turnCount });
    if (inputs.closingMs === 0) close();
    else closeTimer = setTimeout(close, inputs.closingMs);
  }

  function leave(): void {
    cutOff();
    end();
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
      if (isOnline && isOffline) goOn();
      // A sentence that has begun is heard to its end.
      else if (!isOnline && !isOffline && !listening.hasWords()) goOffline();
    },

    start() {
      const { conversation, enabled, online } = inputs;
      if (state.getState().open || !enabled || !conversation || !speechNative) return;
      endings = [holdMicrophone(), whenPlaybackBegins(rest), appAccess.subscribe(leaveToLock)];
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
      } else goOn();
    },

    interrupt() {
      if (!isIn('thinking', 'speaking')) return;
      void haptics.impact('light');
      listen();
    },

    end,
    leave,
    dispose: close,
  };
}

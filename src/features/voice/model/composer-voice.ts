import type { MobileKey } from '#/i18n/mobile-translate';
import { joinLines } from '#/shared/lib/join-lines';
import type { Translate } from '#/source-texts/translate';
import type { LiveConversation, LivePhase } from './live-conversation';
import type { VoiceMode } from './use-voice-mode';

/** Dictation or a conversation, as the composer shows it: it knows neither. */
export type ComposerVoice = {
  /** It can be started where nothing is written. */
  available: boolean;
  /** The voice bar stands in place of the composer. */
  open: boolean;
  /** How it closes, as long as it does. */
  exit: 'cancel' | 'send' | null;
  /** The microphone hears the user. */
  hearing: boolean;
  /** Now, and not only once the server is back. */
  canStart: boolean;
  start(): void;
  startLabel: string;
  center: {
    label: string;
    glyph: 'level' | 'spinner' | 'mic' | 'micOff';
    pressable: boolean;
    busy: boolean;
    onPress(): void;
  };
  leading: { label: string; onPress(): void };
  trailing: { label: string; icon: 'send' | 'interrupt'; enabled: boolean; onPress(): void };
  /** Of a dictation: whether the controls at both ends can be used. */
  sides?: boolean;
  /** Of a dictation: what was heard. */
  transcript?: string;
  /** Of a conversation: what stands above the controls. */
  bar?: { title: string; caption: string };
  /** What a screen reader says when it changes. Empty while it would be heard, or talk over the agent. */
  spoken: string;
};

export function dictationVoice(mode: VoiceMode, t: Translate<MobileKey>): ComposerVoice {
  const { available, stage, exit, phase, transcript } = mode;
  const isUsable = exit === null;
  const isReview = stage === 'review' && isUsable;
  const isStarting = stage === 'listening' && phase === 'starting';
  return {
    available,
    open: stage !== 'closed',
    exit,
    hearing: stage === 'listening' && isUsable,
    canStart: mode.canResume,
    start: mode.open,
    startLabel: t('mobile.chat.composer.dictate'),
    center:
      stage === 'listening'
        ? {
            label: t('mobile.chat.composer.stopDictation'),
            glyph: isStarting ? 'spinner' : 'level',
            pressable: isUsable,
            busy: isStarting,
            onPress: mode.stop,
          }
        : {
            label: t('mobile.chat.voice.continue'),
            glyph: 'mic',
            pressable: isUsable && mode.canResume,
            busy: false,
            onPress: mode.resume,
          },
    leading: { label: t('mobile.chat.composer.cancelDictation'), onPress: mode.cancel },
    trailing: {
      label: t('mobile.chat.composer.send'),
      icon: 'send',
      enabled: isReview && mode.canSend,
      onPress: mode.send,
    },
    // A model may take its time to load, and a service to answer: nobody has to wait for it.
    sides: isReview || (isStarting && isUsable),
    transcript,
    spoken: isReview ? transcript : '',
  };
}

const PHASE_TEXTS = {
  starting: 'mobile.chat.liveVoice.phase.starting',
  listening: 'mobile.chat.liveVoice.phase.listening',
  sending: 'mobile.chat.liveVoice.phase.thinking',
  thinking: 'mobile.chat.liveVoice.phase.thinking',
  speaking: 'mobile.chat.liveVoice.phase.speaking',
  offline: 'mobile.chat.liveVoice.phase.offline',
} as const satisfies Record<LivePhase, MobileKey>;

const GLYPHS = {
  starting: 'spinner',
  listening: 'level',
  sending: 'spinner',
  thinking: 'spinner',
  speaking: 'level',
  offline: 'mic',
} as const satisfies Record<LivePhase, ComposerVoice['center']['glyph']>;

export function liveVoice(
  live: LiveConversation,
  name: string,
  t: Translate<MobileKey>,
  awayText: Translate<MobileKey>,
): ComposerVoice {
  const { available, open, exit, phase, muted } = live;
  const error = live.error && (phase === 'offline' ? awayText : t)(live.error);
  const hearing = phase === 'listening' && !muted && exit === null;
  const isMuted = phase === 'listening' && muted;
  const title = t('mobile.chat.liveVoice.status', {
    name,
    phase: t(isMuted ? 'mobile.chat.liveVoice.phase.muted' : PHASE_TEXTS[phase]),
  });
  const hint = hearing ? t('mobile.chat.liveVoice.speakNow') : '';
  // The microphone is off then, and the agent silent.
  const isQuiet = isMuted || phase === 'sending' || phase === 'thinking' || phase === 'offline';
  return {
    available,
    open,
    exit,
    hearing,
    // Offline, it waits for the server by itself.
    canStart: true,
    start: live.start,
    startLabel: t('mobile.chat.liveVoice.start'),
    center: {
      label: t(muted ? 'mobile.chat.liveVoice.unmute' : 'mobile.chat.liveVoice.mute'),
      glyph: muted ? 'micOff' : GLYPHS[phase],
      pressable: exit === null && phase !== 'offline',
      busy: GLYPHS[phase] === 'spinner',
      onPress: live.toggleMute,
    },
    leading: { label: t('mobile.chat.liveVoice.end'), onPress: live.end },
    trailing: {
      label: t('mobile.chat.liveVoice.interrupt'),
      icon: 'interrupt',
      enabled: phase === 'thinking' || phase === 'speaking',
      onPress: live.interrupt,
    },
    // What could not be sent is kept nowhere else.
    bar: { title, caption: joinLines(error, live.caption) || hint },
    spoken: isQuiet && exit === null ? (error ?? title) : '',
  };
}

/*
 * Ties the rules of the voice mode to React: it feeds them the current inputs, tells them when
 * dictation has ended, and turns their state into what the composer draws. Text flows from the
 * dictation through `mode.heard` into the transcript, and from there to `onSend`.
 */
import { useEffect, useInsertionEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useBackSteps } from '#/shared/lib/back-steps';
import { useKeepAwake } from '#/shared/lib/use-keep-awake';
import { useReducedMotion } from '#/ui/motion-preferences';
import { MOTION } from '#/ui/tokens';
import type { DictationPhase } from './dictation-types';
import { useVoiceDictation } from './use-voice-dictation';
import { createVoiceMode, type VoiceModeInputs, type VoiceModeState } from './voice-mode';

/** A pause, then the animation. */
const CLOSING_MS = 90 + MOTION.voiceBarOutMs;

export type VoiceMode = VoiceModeState & {
  available: boolean;
  phase: DictationPhase;
  canSend: boolean;
  canResume: boolean;
  open(): void;
  stop(): void;
  resume(): void;
  send(): void;
  cancel(): void;
};

type Inputs = Pick<VoiceModeInputs, 'enabled' | 'sendable' | 'onSend' | 'keep'> & {
  /** Its screen is in front: whoever has begun is heard, also when the server goes away. */
  focused: boolean;
};

/** What is dictated in it goes to `onSend`, beside the composer's draft. */
export function useVoiceMode({ focused, enabled, sendable, onSend, keep }: Inputs): VoiceMode {
  const [mode] = useState(createVoiceMode);
  const { stage, exit, transcript } = useStore(mode.state);
  const dictation = useVoiceDictation({ enabled: focused, onDraft: mode.heard });
  // With 0 the mode resets at once, without a timer.
  const closingMs = useReducedMotion() ? 0 : CLOSING_MS;
  const isListening = stage === 'listening';
  const { available, phase } = dictation;

  // Has no dependency list, so it runs after each committed render. Insertion effects come before
  // the other kinds, so `dictationEnded` below already works with this render's inputs.
  useInsertionEffect(() => mode.follow({ dictation, enabled, sendable, onSend, keep, closingMs }));
  useEffect(() => mode.dispose, [mode]);

  useEffect(() => {
    // Meant for a turn that ends without `stop`, which itself moves the stage to review first.
    if (isListening && phase === 'idle') mode.dictationEnded();
  }, [isListening, phase, mode]);

  useKeepAwake(isListening);

  // The first press stops, the second one closes.
  const backSteps = { closed: 0, review: 1, listening: 2 }[stage];
  useBackSteps(backSteps, isListening ? mode.stop : mode.cancel);

  // Once `exit` is set, neither sending nor resuming is offered, though the bar may still be
  // animating out.
  return {
    stage,
    exit,
    transcript,
    available,
    phase,
    canSend: sendable && transcript.trim() !== '' && exit === null,
    canResume: enabled && exit === null,
    open: mode.open,
    stop: mode.stop,
    resume: () => void mode.resume(),
    send: () => void mode.send(),
    cancel: mode.cancel,
  };
}

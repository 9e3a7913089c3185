import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { createDictationTurns, type DictationEngine } from './dictation-turns';
import type { DictationControl, DictationOptions } from './dictation-types';

/** Dictates with one engine, or with none. A turn ends with the screen, and when the user leaves the app. */
export function useDictationTurns(
  engine: DictationEngine | null,
  { enabled, onDraft, onSpeaking }: DictationOptions,
): DictationControl {
  const tellDraft = useLatestCallback(onDraft);
  const tellSpeaking = useLatestCallback(() => onSpeaking?.());
  const [turns] = useState(() =>
    createDictationTurns({ onDraft: tellDraft, onSpeaking: tellSpeaking }),
  );
  const { phase, outcome } = useStore(turns.state);
  const isInFront = useAppForeground();

  useEffect(() => turns.dispose, [turns]);

  useEffect(() => {
    if (!enabled) turns.interrupt();
  }, [enabled, turns]);

  useEffect(() => {
    // Asking for the microphone may itself cover the app. Who leaves then is not listened to afterwards.
    if (!isInFront && phase !== 'starting') turns.interrupt();
  }, [isInFront, phase, turns]);

  return {
    available: engine !== null,
    phase,
    outcome,
    // The engine of this moment: whoever starts may only now have chosen it.
    start: (base) => engine !== null && turns.start(engine, base),
    finish: turns.finish,
    cancel: turns.cancel,
  };
}

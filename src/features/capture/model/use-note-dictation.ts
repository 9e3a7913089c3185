import { useIsFocused } from 'expo-router';
import { useVoiceDictation } from '#/features/voice/model/use-voice-dictation';
import { useKeepAwake } from '#/shared/lib/use-keep-awake';

type Note = { text: string; setText(text: string): void; isSent: boolean };

export type NoteDictation = {
  isAvailable: boolean;
  /** The note is written by voice now, and by nothing else. */
  isRunning: boolean;
  /** Goes on with what the note says already, or ends. */
  toggle(): void;
};

export function useNoteDictation({ text, setText, isSent }: Note): NoteDictation {
  // Nobody sees what is heard once another screen lies above.
  const isSeen = useIsFocused();
  const dictation = useVoiceDictation({ enabled: isSeen && !isSent, onDraft: setText });
  const isRunning = dictation.phase !== 'idle';
  useKeepAwake(isRunning);
  return {
    isAvailable: dictation.available,
    isRunning,
    toggle() {
      if (isRunning) void dictation.finish();
      else dictation.start(text);
    },
  };
}

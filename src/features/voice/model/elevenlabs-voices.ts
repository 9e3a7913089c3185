import { create } from 'zustand';
import { ElevenLabsError, type ElevenLabsErrorCode, listElevenLabsVoices } from './elevenlabs';
import { type ElevenLabsVoice, readElevenLabsKey } from './voice-settings';

type VoiceList = {
  /** "idle": there is no key, or nobody has asked yet. */
  phase: 'idle' | 'loading' | 'ready' | 'failed';
  /** Those of the last load that worked. */
  voices: readonly ElevenLabsVoice[];
  failure: ElevenLabsErrorCode | null;
};

const EMPTY: VoiceList = { phase: 'idle', voices: [], failure: null };

/** The voices of the user's cloud account. */
export const useElevenLabsVoices = create<VoiceList>()(() => EMPTY);

let loading: Promise<void> | null = null;

async function load(): Promise<void> {
  useElevenLabsVoices.setState({ phase: 'loading', failure: null });
  const begun = useElevenLabsVoices.getState();
  // Whoever has changed the list meanwhile knows of another key, or that there is none.
  const publish = (change: Partial<VoiceList>) => {
    if (useElevenLabsVoices.getState() === begun) useElevenLabsVoices.setState(change);
  };
  try {
    const key = await readElevenLabsKey();
    publish(key ? { phase: 'ready', voices: await listElevenLabsVoices(key) } : EMPTY);
  } catch (error) {
    const failure = error instanceof ElevenLabsError ? error.code : 'failed';
    publish({ phase: 'failed', failure });
  }
}

/** Never fails; the list tells what went wrong. Whoever asks meanwhile waits for the same load. */
export function loadElevenLabsVoices(): Promise<void> {
  if (loading) return loading;
  const current = load().finally(() => {
    if (loading === current) loading = null;
  });
  loading = current;
  return current;
}

export function clearElevenLabsVoices(): void {
  loading = null;
  useElevenLabsVoices.setState(EMPTY);
}

import type { SpeechNative } from './speech';

export const speechNative: SpeechNative | null = null;

import type { SpeechRecognizer } from './speech-recognizer';

/** The recognisers of browsers send what they hear to their makers, and most browsers have none. */
export const speechRecognizer: SpeechRecognizer | null = null;

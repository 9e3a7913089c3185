/**
 * Describes sample accounts of a speech service, looked up by key: one that can do everything, and
 * others that each lack one thing, be it a permission, credits or voices.
 */
export type SpeechPermission = 'voices_read' | 'text_to_speech' | 'speech_to_text';

export type SpeechAccount = {
  /** It can still list its voices. */
  hasNoCredits?: true;
  /**
   * Says nothing about `voices`: the account without `voices_read` still has them filled in, so
   * whoever answers for the service has to check this list first.
   */
  permissions: readonly SpeechPermission[];
  voices: readonly { voice_id: string; name: string }[];
};

/**
 * One array, shared by each account that has voices.
 */
const VOICES = [
  { voice_id: 'voice-ada', name: 'Ada - calm, for long texts' },
  { voice_id: 'voice-emil', name: 'Emil - bright and quick' },
  { voice_id: 'voice-ines', name: 'Ines' },
];

/** The accounts of the cloud speech service, by their keys. */
export const SPEECH_ACCOUNTS: Readonly<Record<string, SpeechAccount>> = {
  'speech-key-good': {
    permissions: ['voices_read', 'text_to_speech', 'speech_to_text'],
    voices: VOICES,
  },
  'speech-key-without-voices-read': {
    permissions: ['text_to_speech', 'speech_to_text'],
    voices: VOICES,
  },
  'speech-key-without-text-to-speech': {
    permissions: ['voices_read', 'speech_to_text'],
    voices: VOICES,
  },
  'speech-key-without-speech-to-text': {
    permissions: ['voices_read', 'text_to_speech'],
    voices: VOICES,
  },
  'speech-key-without-credits': {
    hasNoCredits: true,
    permissions: ['voices_read', 'text_to_speech', 'speech_to_text'],
    voices: VOICES,
  },
  'speech-key-of-no-voices': {
    permissions: ['voices_read', 'text_to_speech', 'speech_to_text'],
    voices: [],
  },
};

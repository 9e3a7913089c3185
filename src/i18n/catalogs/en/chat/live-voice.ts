import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.chat.liveVoice', {
  'mobile.chat.liveVoice.networkNeeded':
    'ElevenLabs can’t be reached. Check your connection, then try again.',
  'mobile.chat.liveVoice.elevenLabsKeyInvalid':
    'ElevenLabs doesn’t accept your key. Enter a new one in the voice settings.',
  'mobile.chat.liveVoice.elevenLabsPermission':
    'Your ElevenLabs key may not use voices. Allow it on the ElevenLabs website.',
});

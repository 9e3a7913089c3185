import { defineMessages } from '#/source-texts/translate';

/** Talking with an agent, and what can go wrong while the app speaks. */
export const messages = defineMessages('mobile.chat.liveVoice', {
  'mobile.chat.liveVoice.start': 'Start talking',
  'mobile.chat.liveVoice.end': 'End the conversation',
  'mobile.chat.liveVoice.mute': 'Mute the microphone',
  'mobile.chat.liveVoice.unmute': 'Unmute the microphone',
  'mobile.chat.liveVoice.interrupt': 'Interrupt',

  'mobile.chat.liveVoice.status': '{name} · {phase}',
  'mobile.chat.liveVoice.phase.starting': 'Getting ready',
  'mobile.chat.liveVoice.phase.listening': 'Listening',
  'mobile.chat.liveVoice.phase.muted': 'Microphone off',
  'mobile.chat.liveVoice.phase.thinking': 'Thinking',
  'mobile.chat.liveVoice.phase.speaking': 'Speaking',
  'mobile.chat.liveVoice.phase.offline': 'Not connected',
  'mobile.chat.liveVoice.speakNow': 'Say something',

  'mobile.chat.liveVoice.notSent': 'Your words could not be sent. Say them again.',
  'mobile.chat.liveVoice.offline':
    'The server is not connected. The conversation continues once it is back.',
  'mobile.chat.liveVoice.voiceNotReady': 'The voice is not ready. Set it up in the voice settings.',
  'mobile.chat.liveVoice.voiceNeeded': 'To talk with an agent, set up a voice here first.',
  'mobile.chat.liveVoice.voiceReady': 'The voice is ready. Go back to the chat.',
  'mobile.chat.liveVoice.languageUnsupported':
    'The offline voices do not speak this language. Choose ElevenLabs in the voice settings.',
  'mobile.chat.liveVoice.speakFailed': 'The voice stopped speaking. Try again.',
  'mobile.chat.liveVoice.networkNeeded':
    'ElevenLabs can’t be reached. Check your internet connection, then try again.',
  'mobile.chat.liveVoice.elevenLabsKeyInvalid':
    'ElevenLabs does not accept the key in your voice settings. Enter a new one.',
  'mobile.chat.liveVoice.elevenLabsPermission':
    'Your ElevenLabs key is not allowed to use voices. Change that on the ElevenLabs website.',
  'mobile.chat.liveVoice.elevenLabsQuota':
    'Your ElevenLabs account has no credits left. Choose other voices in the voice settings.',
});

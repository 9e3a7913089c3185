import { defineMessages } from '#/source-texts/translate';

/** The user's own account of the cloud speech service. Its permissions have the names that they have there. */
export const messages = defineMessages('mobile.settings.voice.elevenLabs', {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'What it reads aloud or writes down is sent to ElevenLabs, and uses your account’s credits.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'What you dictate is sent to ElevenLabs, and uses your account’s credits.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Choose a voice',
  'mobile.settings.voice.elevenLabs.noVoices': 'Your ElevenLabs account has no voices',
  'mobile.settings.voice.elevenLabs.voicesFailed': 'Could not load your voices. Try again.',

  'mobile.settings.voice.elevenLabs.key': 'ElevenLabs key',
  'mobile.settings.voice.elevenLabs.keySaved': 'Saved on this phone',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Paste your key',
  'mobile.settings.voice.elevenLabs.keyHint':
    'It is saved on this phone and sent only to ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Testing the key…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Save',
  'mobile.settings.voice.elevenLabs.getKey': 'Create a key at ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Remove key',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Remove key?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'Dovik will then use built-in recognition and the offline voices.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Permissions that the key needs',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'To read aloud',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'To show your voices',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'To dictate',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'You choose these on the ElevenLabs website when you create the key.',

  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Your key is not allowed to show your voices. Allow “Voices” on the ElevenLabs website.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Your key is not allowed to read aloud. Allow “Text to Speech” on the ElevenLabs website.',
  'mobile.settings.voice.elevenLabs.testFailed': 'Could not test the key. Try again.',
});

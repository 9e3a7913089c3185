/*
 * What a person reads when dictation can’t start or breaks off. The texts without a full stop are
 * short headings or the label of a button, while the full sentences name the cause and what to do
 * about it. Problems of the phone come first, those of an ElevenLabs account last.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * None of these texts has a placeholder, so they can be shown as they stand. Keep the remedies
 * apart when rewording: serviceUnavailable sends people to the phone’s settings, modelLoadFailed
 * to the voice settings, and elevenLabsTerms to a website.
 */
export const messages = defineMessages('mobile.chat.dictation', {
  'mobile.chat.dictation.microphoneOffTitle': 'The microphone is off',
  'mobile.chat.dictation.microphoneOffMessage':
    'To dictate, allow this app to use the microphone and speech recognition.',
  'mobile.chat.dictation.openSettings': 'Open settings',

  'mobile.chat.dictation.unavailable': 'Can’t dictate now',
  'mobile.chat.dictation.languageUnsupported':
    'This phone does not understand the chosen language. Choose another language in the voice settings.',
  'mobile.chat.dictation.serviceUnavailable':
    'Speech recognition is off. Turn it on in the phone’s settings.',
  'mobile.chat.dictation.modelLoadFailed':
    'The speech model could not be loaded. Remove it in the voice settings, then download it again.',

  'mobile.chat.dictation.stopped': 'Dictation stopped',
  'mobile.chat.dictation.networkNeeded':
    'Speech recognition needs the internet. Check your internet connection, then try again.',
  'mobile.chat.dictation.busy': 'Speech recognition is busy. Try again in a moment.',
  'mobile.chat.dictation.failed':
    'The microphone can’t be used. Close other apps that use it, then try again.',
  'mobile.chat.dictation.tryAgain': 'Your words could not be recognised. Try again.',

  'mobile.chat.dictation.elevenLabsPermission':
    'Your ElevenLabs key is not allowed to turn speech into text. Change that on the ElevenLabs website.',
  'mobile.chat.dictation.elevenLabsQuota':
    'Your ElevenLabs account has no credits left. Choose another way to dictate in the voice settings.',
  'mobile.chat.dictation.elevenLabsBusy': 'ElevenLabs is busy. Try again in a moment.',
  'mobile.chat.dictation.elevenLabsTerms':
    'ElevenLabs has new terms. Accept them on its website, then try again.',
});

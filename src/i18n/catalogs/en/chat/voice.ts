import { defineMessages } from '#/source-texts/translate';

/** Dictating a message: what a screen reader says of its buttons, and what stands above them. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.composer.dictate': 'Dictate',
  'mobile.chat.composer.stopDictation': 'Stop dictating',
  'mobile.chat.composer.cancelDictation': 'Discard what you said',
  'mobile.chat.voice.continue': 'Dictate more',
  'mobile.chat.voice.listening': 'Listening',

  'mobile.chat.message.readAloud': 'Read aloud',
  'mobile.chat.message.stopReading': 'Stop reading aloud',
  'mobile.chat.message.readAloudFailed': 'Could not read the message aloud',
});

import { defineMessages } from '#/source-texts/translate';

/** The player of recordings. */
export const messages = defineMessages('mobile.chat.audio', {
  'mobile.chat.audio.play': 'Play {name}',
  'mobile.chat.audio.pause': 'Pause {name}',
  'mobile.chat.audio.retry': 'Load again',
  'mobile.chat.audio.unplayable': 'This recording can’t be played.',
  'mobile.chat.audio.position': 'Position',
  'mobile.chat.audio.positionValue': '{elapsed} of {duration}',
  'mobile.chat.audio.speed': 'Speed {speed}',
  'mobile.chat.audio.speedValue': '{speed}×',
});

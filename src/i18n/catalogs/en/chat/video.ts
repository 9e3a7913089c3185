/*
 * Texts for playing, sharing and saving a video in a chat, and for when saving it fails.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.chat.video', {
  'mobile.chat.video.play': 'Play {name}',
  'mobile.chat.video.retry': 'Try again',
  'mobile.chat.video.share': 'Share {name}',
  'mobile.chat.video.save': 'Save {name} to your photos',
  'mobile.chat.video.saveFailed': 'Could not save the video',
});

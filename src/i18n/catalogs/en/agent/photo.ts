/*
 * Adding, changing or removing an agent's photo, and the error when a picture can't be opened.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.photo', {
  'mobile.agent.photo.add': 'Add photo',
  'mobile.agent.photo.change': 'Change photo',
  'mobile.agent.photo.remove': 'Remove photo',
  'mobile.agent.photo.openFailed': 'Could not open this photo. Try again.',
});

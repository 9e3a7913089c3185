/*
 * English texts for cropping a photo and saving changes, with separate messages for a photo that
 * won't open and one that can't be made small enough.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.shared', {
  'mobile.shared.crop.choose': 'Choose',
  'mobile.shared.crop.label': 'Photo crop',
  'mobile.shared.crop.hint': 'Drag to move the photo. Pinch to zoom.',
  'mobile.shared.photo.openFailed': 'Could not open this photo. Try again.',
  'mobile.shared.photo.tooLarge':
    'Dovik could not make this photo small enough. Choose a simpler photo.',
  'mobile.shared.save.changes': 'Save changes',
});

import { defineMessages } from '#/source-texts/translate';

/** Pictures that agents create: while one is made, and what became of it. */
export const messages = defineMessages('mobile.chat.imageGeneration', {
  'mobile.chat.imageGeneration.generating': 'Creating the picture…',
  'mobile.chat.imageGeneration.loading': 'Loading the picture…',
  'mobile.chat.imageGeneration.image': 'Created picture',
  'mobile.chat.imageGeneration.preview': 'Open the created picture',

  'mobile.chat.imageGeneration.failed': 'Could not create the picture',
  'mobile.chat.imageGeneration.didNotComplete': 'Something went wrong. You can ask for it again.',
  'mobile.chat.imageGeneration.interrupted': 'The picture was not finished',
  'mobile.chat.imageGeneration.wasInterrupted': 'It was stopped before it was done.',
  'mobile.chat.imageGeneration.unavailable': 'No picture to show',
  'mobile.chat.imageGeneration.loadFailed': 'Could not load the picture',
  'mobile.chat.imageGeneration.previewUnavailable': 'You can ask for it again.',
});

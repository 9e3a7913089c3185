import { pickFiles } from './file-input.web';
import type { PhotoLibrary } from './photo-library';

/** A browser lets the user take as many as there are: whoever gets them says what is too much. */
export const photoLibrary: PhotoLibrary = {
  pick: (limit) => pickFiles({ accept: 'image/*', multiple: limit > 1 }),
};

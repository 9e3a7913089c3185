import { pickFiles } from './file-input.web';
import type { PhotoLibrary } from './photo-library';

export const photoLibrary: PhotoLibrary = {
  async pick(limit) {
    const picked = await pickFiles({ accept: 'image/*', multiple: limit > 1 });
    // A browser lets the user take as many as there are.
    return picked.slice(0, limit);
  },
};

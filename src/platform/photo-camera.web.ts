import { pickFiles } from './file-input.web';
import type { PhotoCamera } from './photo-camera';

/** A phone's browser opens its camera; others let the user choose a picture such as a camera takes. */
export const photoCamera: PhotoCamera = {
  requestAccess: async () => true,
  async takePhoto() {
    const [photo] = await pickFiles({ accept: 'image/jpeg', capture: 'environment' });
    return photo?.uri ?? null;
  },
};

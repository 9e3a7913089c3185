import type { PhotoAlbum } from './photo-album';
import { shareSheet } from './share-sheet';

/** A browser has no album: what is saved is downloaded. */
export const photoAlbum: PhotoAlbum = {
  requestAccess: async () => true,
  add: (file) => shareSheet.shareFile(file),
};

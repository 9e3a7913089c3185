import { Image } from 'expo-image';

/** Lets go of the pictures that the phone keeps to show them again. */
export function clearPictureCache(): void {
  // Where one fails, the phone still empties it when it runs out of space.
  Image.clearMemoryCache().catch(() => {});
  Image.clearDiskCache().catch(() => {});
}

import {
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import type { PickedFile } from './picked-file';

/** Some phones don't tell what a picture is called. */
export type PickedPhoto = Omit<PickedFile, 'name'> & { name?: string };

export type PhotoLibrary = {
  /** Up to that many pictures, in the order in which the user takes them; none after a change of mind. */
  pick(limit: number): Promise<PickedPhoto[]>;
};

export const photoLibrary: PhotoLibrary = {
  async pick(limit) {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      quality: 1,
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
      // Agents can't read every format that a phone takes pictures in.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    return (assets ?? []).map(({ uri, fileName }) => ({ uri, name: fileName ?? undefined }));
  },
};

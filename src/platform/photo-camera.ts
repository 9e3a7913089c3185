import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

export type PhotoCamera = {
  /** Asks the user where the phone wants that. */
  requestAccess(): Promise<boolean>;
  /** Gives the address of the photo; null when the user took none. */
  takePhoto(): Promise<string | null>;
};

export const photoCamera: PhotoCamera = {
  requestAccess: async () => (await requestCameraPermissionsAsync()).granted,
  async takePhoto() {
    const { assets } = await launchCameraAsync({ mediaTypes: ['images'], quality: 1 });
    return assets?.[0]?.uri ?? null;
  },
};

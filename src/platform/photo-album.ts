import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { phoneAddress } from './file-addresses';

/** The user's photos, to which the app can only add. Load it when it is needed, not with the app. */
export type PhotoAlbum = {
  /** Asks the user where the phone wants that; false when the app may not add anything. */
  requestAccess(): Promise<boolean>;
  /** Adds a copy of the picture or film. */
  add(file: { address: string; mimeType: string }): Promise<void>;
};

/** With one of these in a file's name, Android can't tell its type, and refuses it. Escaped, they do no harm. */
const UNREAD = /[!'*~]/g;
const escaped = (sign: string) => `%${sign.charCodeAt(0).toString(16)}`;

export const photoAlbum: PhotoAlbum = {
  requestAccess: async () => (await requestPermissionsAsync(true)).granted,
  async add({ address }) {
    await Asset.create(phoneAddress(address).replace(UNREAD, escaped));
  },
};

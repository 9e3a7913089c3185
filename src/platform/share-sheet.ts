import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { isIOS } from '#/shared/lib/platform-flags';
import { phoneAddress } from './file-addresses';

export type SharedFile = {
  address: string;
  mimeType?: string;
  /** Apple's uniform type identifier, such as "public.zip-archive". */
  typeIdentifier?: string;
  title?: string;
};

/** Both end when the sheet is closed or the phone has taken over. */
export type ShareSheet = {
  /** Whether files can be shared. */
  isAvailable(): Promise<boolean>;
  shareFile(file: SharedFile): Promise<void>;
  shareLink(address: string): Promise<void>;
};

export const shareSheet: ShareSheet = {
  isAvailable: isAvailableAsync,
  shareFile: ({ address, mimeType, typeIdentifier, title }) =>
    shareAsync(phoneAddress(address), { mimeType, UTI: typeIdentifier, dialogTitle: title }),
  async shareLink(address) {
    // Other systems than iOS share an address as text only.
    await Share.share(isIOS ? { url: address } : { message: address });
  },
};

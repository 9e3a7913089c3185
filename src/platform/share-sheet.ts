import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { appAccess } from './app-access';
import { phoneAddress } from './file-addresses';
import { untilLayersGone } from './modal-turns';
import { openOnce } from './open-once';
import { isIOS } from './platform-flags';

export type SharedFile = {
  address: string;
  mimeType?: string;
  /** Apple's uniform type identifier, such as "public.zip-archive". */
  typeIdentifier?: string;
  title?: string;
  /** Whether the user still waits for it. A sheet that opens late would lie above what they do now. */
  isAwaited?: () => boolean;
};

/** Both wait for the app to be open, and end when the sheet is closed or the phone has taken over. */
export type ShareSheet = {
  /** Whether files can be shared. */
  isAvailable(): Promise<boolean>;
  shareFile(file: SharedFile): Promise<void>;
  shareLink(address: string): Promise<void>;
};

async function untilItCanShow(): Promise<boolean> {
  // An iPhone drops it while the sheet in which it was chosen still slides out.
  await untilLayersGone();
  // It would show the file above the app's lock.
  return appAccess.untilOpen();
}

export const shareSheet: ShareSheet = {
  isAvailable: isAvailableAsync,
  shareFile: openOnce(
    ({ address }: SharedFile) => address,
    async ({ address, mimeType, typeIdentifier, title, isAwaited }) => {
      if (!(await untilItCanShow()) || isAwaited?.() === false) return;
      // Android offers no app at all for an empty type, and without one goes by the file's name.
      const options = { mimeType: mimeType || undefined, UTI: typeIdentifier, dialogTitle: title };
      await shareAsync(phoneAddress(address), options);
    },
  ),
  shareLink: openOnce(String, async (address) => {
    if (!(await untilItCanShow())) return;
    // Other systems than iOS share an address as text only.
    await Share.share(isIOS ? { url: address } : { message: address });
  }),
};

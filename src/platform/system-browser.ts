import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { appAccess } from './app-access';
import { openOnce } from './open-once';
import { webPageAddress } from './web-page-address';

export type SystemBrowser = {
  /**
   * Opens a web page. Fails when it can't, and for an address that is not one of a web page. On iOS
   * it ends only when the user has closed the page.
   */
  open(address: string): Promise<void>;
  /** A page opens only as the user presses something: browsers block all others. */
  needsPress: boolean;
};

export const systemBrowser: SystemBrowser = {
  needsPress: false,
  open: openOnce(String, async (address) => {
    // It would show above the app's lock.
    if (!(await appAccess.untilOpen())) return;
    const { type } = await openBrowserAsync(webPageAddress(address));
    if (type === WebBrowserResultType.LOCKED) throw new Error('Another page is open already.');
  }),
};

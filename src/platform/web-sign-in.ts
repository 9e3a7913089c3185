import { openAuthSessionAsync, WebBrowserResultType } from 'expo-web-browser';
import { appAccess } from './app-access';

export type WebSignIn = {
  /**
   * Opens a web page that ends at a link of the app, and gives that link. Null when the user closes the page
   * before. Fails when it can't be opened.
   */
  open(address: string, returnLink: string): Promise<string | null>;
  /** Whatever page ends at that link gives it back. In a browser, only those do that know how to. */
  isSureToReturn: boolean;
};

export const webSignIn: WebSignIn = {
  isSureToReturn: true,
  async open(address, returnLink) {
    // It would show above the app's lock.
    if (!(await appAccess.untilOpen())) return null;
    const result = await openAuthSessionAsync(address, returnLink);
    if (result.type === WebBrowserResultType.LOCKED)
      throw new Error('Another page is open already.');
    return result.type === 'success' ? result.url : null;
  },
};

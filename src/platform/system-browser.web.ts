/*
 * Opens a web page in a new tab, and fails when the browser blocks it.
 */
import type { SystemBrowser } from './system-browser';
import { webPageAddress } from './web-page-address';

export const systemBrowser: SystemBrowser = {
  needsPress: true,
  async open(address) {
    const page = window.open(webPageAddress(address), '_blank');
    if (!page) throw new Error('The browser opened no page.');
    // Cuts the page's way back to this one. With "noopener", window.open would give null even for
    // a page that did open.
    page.opener = null;
  },
};

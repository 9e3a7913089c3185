import { VOSEL_BRAND } from '#/contracts/values/brand';
import { openOutside } from './outside-address';
import type * as phone from './store-page';

/** The store's own app is on phones alone. */
export const openStorePage: typeof phone.openStorePage = () =>
  openOutside(VOSEL_BRAND.storePages.android.inBrowser);

import { VOSEL_BRAND } from '#/contracts/values/brand';
import { openOutside } from './outside-address';
import { isIOS } from './platform-flags';

/** Opens the app's page in the phone's store. Fails when neither the store nor a browser can. */
export async function openStorePage(): Promise<void> {
  const page = VOSEL_BRAND.storePages[isIOS ? 'ios' : 'android'];
  if (!page) throw new Error('The app is not in this store yet.');
  await openOutside(page.inStore).catch(() => openOutside(page.inBrowser));
}

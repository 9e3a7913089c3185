import { VOSEL_BRAND } from '#/shared/lib/brand';
import { isIOS } from '#/shared/lib/platform-flags';
import { openOutside } from './outside-address';

/** Opens the app's page in the phone's store. Fails when neither the store nor a browser can. */
export async function openStorePage(): Promise<void> {
  const page = VOSEL_BRAND.storePages[isIOS ? 'ios' : 'android'];
  if (!page) throw new Error('The app is not in this store yet.');
  await openOutside(page.inStore).catch(() => openOutside(page.inBrowser));
}

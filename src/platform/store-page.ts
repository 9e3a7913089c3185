import { VOSEL_BRAND } from '#/shared/lib/brand';
import { isIOS } from '#/shared/lib/platform-flags';
import { openOutside } from './outside-address';

/** Opens the app's page in the phone's store. Fails when neither the store nor a browser can. */
export async function openStorePage(): Promise<void> {
  const { inStore, inBrowser } = VOSEL_BRAND.storePages[isIOS ? 'ios' : 'android'];
  await openOutside(inStore).catch(() => openOutside(inBrowser));
}

import { deviceInfo } from '#/platform/device-info';
import { isAndroid, isIOS } from '#/platform/platform-flags';
import { random } from '#/platform/random';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';

/** How the phone names itself when it signs in, and how other devices of the account list it. */
export type MobileDeviceIdentity = {
  /** Made once, so that the account service sees one device however often it signs in. */
  id: string;
  name: string;
  platform: 'ios' | 'android' | 'unknown';
};

const NAME_LENGTH = 80;
const UNNAMED = 'Mobile device';

export async function mobileDeviceIdentity(): Promise<MobileDeviceIdentity> {
  const platform = isIOS ? 'ios' : isAndroid ? 'android' : 'unknown';
  return { id: await deviceId(), name: deviceName(), platform };
}

async function deviceId(): Promise<string> {
  // An entry that can't be read while the user signs in never will be, and is replaced.
  const known = await secureStore.getItemAsync(STORAGE_KEYS.deviceId).catch(() => null);
  if (known !== null) return known;
  const id = random.uuid();
  await secureStore.setItemAsync(STORAGE_KEYS.deviceId, id, { access: 'while-unlocked' });
  return id;
}

function deviceName(): string {
  const given = deviceInfo.deviceName?.trim() || deviceInfo.modelName?.trim() || UNNAMED;
  const name = given
    .normalize('NFC')
    .replace(/\p{C}/gu, '')
    .replace(/\s+/g, ' ')
    .slice(0, NAME_LENGTH)
    // The cut may have gone through a character.
    .replace(/\p{Cs}$/u, '')
    .trim();
  return name || UNNAMED;
}

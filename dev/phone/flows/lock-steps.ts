import type { Phone } from '../phone';
import type { Given } from './flow';
import { startSignedIn } from './steps';

export const LOCKED = 'Dovik is locked';

export async function typePin(phone: Phone, pin: string): Promise<void> {
  for (const digit of pin) await phone.press(digit);
}

export async function openLockSettings(phone: Phone): Promise<void> {
  await phone.link('exp:///settings/app-lock');
  await phone.see('Unlock with');
}

export async function choosePin(phone: Phone, pin: string): Promise<void> {
  await phone.see('Choose a PIN');
  await typePin(phone, pin);
  await phone.see('Enter it again');
  await typePin(phone, pin);
  await phone.see('Change PIN');
}

/** Leaves the settings of the lock in front. */
export async function setPin(phone: Phone): Promise<void> {
  await openLockSettings(phone);
  await phone.press('PIN');
  await choosePin(phone, '4711');
}

/** A phone whose owner is signed in and has the PIN 4711, with the settings of the lock in front. */
export async function startWithPin(given: Given, options: Parameters<Given['start']>[0] = {}) {
  const start: Given['start'] = (own) => given.start({ ...own, ...options });
  const phone = await startSignedIn({ ...given, start });
  await setPin(phone);
  return phone;
}

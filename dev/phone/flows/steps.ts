import type { Phone } from '../phone';
import type { Given } from './flow';

/** The head of the list of chats, where the app starts for a signed-in user. */
export const CHATS = /^Chats on /;

/** A phone whose user is signed in, with the main account unless another is named. */
export async function startSignedIn(
  { start, platform }: Pick<Given, 'start' | 'platform'>,
  email?: string,
): Promise<Phone> {
  const phone = await start({ link: platform.pairingLink(email) });
  await phone.press('Connect');
  await phone.see(CHATS);
  return phone;
}

/** Presses a button that waits until the user has had the time to read what it is about. */
export async function pressOnceRead(phone: Phone, name: string): Promise<void> {
  await phone.until(`${name} could not be pressed`, () =>
    phone.find(name).some(({ role, isDisabled }) => role === 'button' && !isDisabled),
  );
  await phone.press(name);
}

/** From any of the home tabs. */
export async function signOut(phone: Phone): Promise<void> {
  await phone.press('Me');
  await phone.press('Sign out');
  await phone.press('Sign out');
  await phone.see('Meet your agents');
}

/** As many hosts of the main account as run. */
export const RUNNING_HOSTS = 4;

import type { Phone } from '../phone';
import type { Given } from './flow';

/** A phone whose user is signed in, with the main account unless another is named. */
export async function startSignedIn(
  { start, platform }: Pick<Given, 'start' | 'platform'>,
  email?: string,
): Promise<Phone> {
  const phone = await start({ link: platform.pairingLink(email) });
  await phone.press('Connect');
  await phone.see(/^Chats on /);
  return phone;
}

/** As many hosts of the main account as run. */
export const RUNNING_HOSTS = 3;

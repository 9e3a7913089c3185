import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type * as SupportLog from '#/base/support-log';
import type * as QueryClients from '#/shared/lib/query-client';
import { HOSTS } from '../../sample/hosts';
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

/** Writes a message in the chat that is open with Mira, which her host refuses. */
export async function sendInVain(phone: Phone, { platform }: Given, text: string): Promise<void> {
  const { hostId } = HOSTS.studio;
  const path = '/v1/agents/mira/messages';
  platform.switches.spoilNextRequest({ hostId, path, kind: 'error', status: 400 });
  await phone.fill('Message Mira', text);
  await phone.press('Send');
  await phone.see('Not sent. Tap to try again.');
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

/** Whatever the phone keeps, in each file and in its logs. */
export function everythingKept(phone: Phone): string {
  const { memory, log } = phone;
  const { supportLog } = phone.module<typeof SupportLog>('src/base/support-log.ts');
  const entries = supportLog.entries().map((entry) => JSON.stringify(entry));
  const files = readdirSync(memory.folder, { recursive: true, encoding: 'utf8' })
    .map((path) => join(memory.folder, path))
    .filter((path) => statSync(path).isFile());
  return [...files.map((path) => readFileSync(path, 'latin1')), ...log, ...entries].join('\n');
}

/** The same with what the app has fetched and sent, and what is on the screen. */
export function everythingHeld(phone: Phone): string {
  const { queryClient } = phone.module<typeof QueryClients>('src/shared/lib/query-client.ts');
  const caches = [queryClient.getQueryCache().getAll(), queryClient.getMutationCache().getAll()];
  const held = caches.flat().map(({ state, options }) => JSON.stringify([state, options]));
  return [everythingKept(phone), ...held, phone.describe()].join('\n');
}

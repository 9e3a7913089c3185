/*
 * A flow starts a sign-in to a provider, leaves the app for three minutes and finishes by typing
 * in the address that the browser ended at. It then searches the files and the log of the phone
 * for the code and the state, which must not be kept. A second sign-in is settled while the app is
 * in the background.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const THREE_MINUTES_MS = 180_000;

const openProvider = (phone: Phone, provider: string) =>
  phone.link(`exp:///server-settings/provider?serverId=${hostId}&provider=${provider}`);

/** Whatever the phone keeps, in each file and in its own log. */
function everythingKept({ memory, log }: Phone): string {
  // The recursive listing names folders too, and reading one as a file would throw, hence the
  // filter.
  const files = readdirSync(memory.folder, { recursive: true, encoding: 'utf8' })
    .map((path) => join(memory.folder, path))
    .filter((path) => statSync(path).isFile());
  // In latin1 each byte becomes one character, so plain ASCII text is found in binary files as
  // well.
  return [...files.map((path) => readFileSync(path, 'latin1')), ...log].join('\n');
}

flow('a sign-in lasts while the user is in the browser for three minutes', async (given) => {
  const phone = await startSignedIn(given);
  const { handedOut } = phone.memory;
  await openProvider(phone, 'claude');
  await phone.press('Add an account');
  await phone.until('The sign-in page did not open', () => handedOut.length === 1);
  // Taken from the page that the app has just opened, so that the address typed in below carries
  // the same state.
  const state = new URL(handedOut[0] ?? '').searchParams.get('state');
  await phone.background();
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.fill('Address', `http://localhost:41234/callback?code=kattegat&state=${state}`);
  await phone.press('Finish sign-in');
  await phone.see(/^new@example\.com/);
  // Still one: the return to the app has not opened the page a second time.
  expect(handedOut).toHaveLength(1);
  const kept = everythingKept(phone);
  expect(kept).not.toContain('kattegat');
  expect(kept).not.toContain(state);

  // What tells of the end comes and goes meanwhile.
  await openProvider(phone, 'codex');
  await phone.press('Reconnect');
  await phone.see('FERR-Y062');
  await phone.background();
  given.platform.switches.settleSignIn({ hostId, service: 'codex', outcome: 'finish' });
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.see('Reconnect');
});

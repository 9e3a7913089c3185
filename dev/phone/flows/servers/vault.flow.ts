/*
 * Drives the login vault and the connector pages of one host through a simulated phone, then
 * compares both ends: what the host's `Vault` holds and what the phone still holds. The first flow
 * enters secrets by file, by hand and through two connector forms, with two requests spoiled on
 * the way, and finally searches all that `everythingHeld` gathers. The second makes the vault
 * unreadable while a login is open for editing. Each spoiled request is armed before the press
 * that sends it, since the switch acts on the request that comes next.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { ONEPASSWORD_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { VAULT_V2_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-v2';
import { Vault } from '../../../host/hosts/state/vault';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { everythingHeld, startSignedIn } from '../steps';

const { hostId, name } = HOSTS.studio;

flow('logins come from a file and by hand, and the phone forgets them', async (given) => {
  const { switches } = given.platform;
  const folder = mkdtempSync(join(tmpdir(), 'logins-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'logins.csv');
  // Five different values, one for each way in, so a failed search at the end tells by its value
  // which form or import left it behind.
  const secrets = ['from-a-file-71', 'typed-72', 'ops_typed-73', 'client-74', 'master-75'];
  // Three rows under the header: a full login, one of empty fields, and one without a password.
  // The page later counts 1 imported and 1 skipped, so one of the last two isn't counted at all.
  writeFileSync(file, `url,username,password\nhttps://ferry.example,ada,${secrets[0]}\n,,\nx,y,`);

  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/vault?serverId=${hostId}`);
  phone.pick(file);
  await phone.press('Import from a CSV file');
  await phone.see('Imported: 1. Skipped: 1.');
  const copies = readdirSync(phone.memory.folder, { recursive: true, encoding: 'utf8' });
  expect(copies.filter((path) => path.endsWith('.csv'))).toEqual([]);

  await phone.press('Add a login');
  await phone.fill('Website', 'tram.example');
  await phone.fill('Password', secrets[1] ?? '');
  // What fails is noted in the logs.
  switches.spoilNextRequest({ hostId, kind: 'error', path: VAULT_V2_ROUTES.save });
  await phone.press('Add');
  await phone.see('The server could not do this. Try again.');
  // Nothing is filled in again: the form must have kept the password through the failure, which
  // the host's copy confirms below.
  await phone.press('Add');
  await phone.see(/^tram\.example/);
  const vault = given.platform.hosts.get(hostId)?.state.of(Vault);
  // Relies on the login just added being the last in the host's list.
  const id = vault?.list(true).items.at(-1)?.id ?? '';
  expect(vault?.reveal(id, 'password')).toBe(secrets[1]);

  await phone.link(`/server-settings/connector?serverId=${hostId}&id=onepassword`);
  await phone.fill('Token', secrets[2] ?? '');
  switches.spoilNextRequest({ hostId, kind: 'error', path: ONEPASSWORD_CONNECTOR_ROUTES.connect });
  await phone.press('Connect');
  await phone.see('The server could not do this. Try again.');
  await phone.press('Connect');
  await phone.see('Disconnect 1Password');
  await phone.link(`/server-settings/connector?serverId=${hostId}&id=bitwarden`);
  await phone.fill('Client ID', 'user.ada');
  await phone.fill('Client secret', secrets[3] ?? '');
  await phone.fill('Master password', secrets[4] ?? '');
  await phone.press('Connect');
  await phone.see('Disconnect Bitwarden');

  // Leaving the app comes first, so that whatever it writes on its way to the background is
  // searched too.
  await phone.background();
  const held = everythingHeld(phone);
  // Proves that the search has something to look through. On an empty text the checks for secrets
  // below would pass without meaning anything.
  expect(held).toContain(name);
  // What the vault may tell is among it.
  expect(held).toContain('tram.example');
  for (const secret of secrets) expect(held).not.toContain(secret);
});

flow('what a server can’t read just now is not called deleted', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/vault?serverId=${hostId}`);
  await phone.press(/^trains\.example/);
  await phone.fill('Notes', 'Aisle seats');
  switches.changeVault({ hostId, status: 'unreadable' });
  await phone.see(
    `${name} can’t read its vault. Open the vault in Dovik on the server’s computer.`,
  );
  await phone.seeNo('This is no longer in the vault.');
  switches.spoilNextRequest({ hostId, kind: 'error', status: 409, path: VAULT_V2_ROUTES.delete });
  await phone.press('Delete');
  await phone.press('Delete');
  await phone.see('The server could not do this. Try again.');
  switches.changeVault({ hostId, status: 'ready' });
  // Saves the form that has been open since the note was typed, through the unreadable spell and
  // the refused deletion.
  await phone.press('Save');
  await phone.see(/^trains\.example/);
});

/*
 * These flows answer what agents ask of the user: an approval from Otto, and a password for a web
 * page from Mira. For the password, a scene at the host brings up the field. One flow sends the
 * password and then searches all that the phone keeps for it. The other types half of it, changes
 * the page at the host and expects an empty field.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

/**
 * Joins all files into one text to search. Folders are in the listing too and are dropped, since
 * they cannot be read.
 */
const filesOf = ({ memory }: Phone): string =>
  readdirSync(memory.folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => readFileSync(join(parentPath, name), 'utf8'))
    .join('\n');

flow('an approval is read, and then allowed', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Otto/);
  await phone.press('Request for your approval: Run a command?');
  await phone.see('mv ~/Inbox/receipts/2027-03-*.pdf ~/Books/2027/03/');
  await phone.press('Allow');
  await phone.see('Thank you. That is done.');
  await phone.seeNo(/^Request for your approval/);
});

/**
 * Several items may answer to this label, and the one with a value is the field. The test is
 * against undefined, so that an empty field is found as well.
 */
const passwordField = (phone: Phone) =>
  phone.find('Password').find(({ value }) => value !== undefined);

/** Has Mira ask for a password for a page, and puts the cursor into its field. */
async function startPassword(phone: Phone, { platform }: Given): Promise<void> {
  platform.switches.playScene({ hostId, agentId: 'mira', scene: 'password' });
  await phone.see(/^For https:/);
  // This looks once and does not wait, so the line about the page has to be seen first.
  const field = passwordField(phone);
  if (!field) throw new Error('There is nothing to type into.');
  await phone.touch(field.node);
}

flow('a password goes to the page that wants it, and stays nowhere on the phone', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await startPassword(phone, given);
  // The line break at the end sends the password, as no button is pressed for it.
  await phone.type('Kattegat-7431\n');
  await phone.see('Thanks, I take over again.');
  await phone.see('Message Mira');
  // The app goes to the background first, so that whatever it writes on leaving is searched too.
  await phone.background();
  const files = filesOf(phone);
  // Without this, a search through the wrong folder would pass the check below as well.
  expect(files, 'the search finds what the agent said').toContain('Thanks, I take over again.');
  const { secrets, clipboard } = phone.memory;
  const kept = [files, ...secrets.values(), clipboard, ...phone.log, phone.describe()].join('\n');
  // Compares a boolean, so that a failure does not print all the files.
  expect(kept.includes('Kattegat')).toBe(false);
});

flow('what was typed for one page does not go to the next one with the same id', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await startPassword(phone, given);
  await phone.type('Katte');

  const state = given.platform.hosts.get(hostId)?.state;
  const request = state?.requests.takeovers.find(({ agentId }) => agentId === 'mira');
  if (!state || !request?.secret) throw new Error('Mira asks for nothing.');
  // The origin alone changes and the request keeps its id. The phone learns of it from the
  // snapshot told next. A field that went by the id would still hold "Katte".
  request.secret = { ...request.secret, origin: 'https://evil.example' };
  state.tell({ type: 'runtime-snapshot', snapshot: state.runtimeSnapshot() });
  await phone.see(/^For https:\/\/evil/);
  expect(passwordField(phone)?.value).toBe('');
});

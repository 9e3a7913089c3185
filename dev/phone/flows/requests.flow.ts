import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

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

flow('a password goes to the page that wants it, and stays nowhere on the phone', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  given.platform.switches.playScene({ hostId, agentId: 'mira', scene: 'password' });
  await phone.see(/^For https:/);
  const [input] = phone.find('Password').filter(({ value }) => value !== undefined);
  if (!input) throw new Error('There is nothing to type into.');
  await phone.touch(input.node);
  await phone.type('Kattegat-7431\n');
  await phone.see('Thanks, I take over again.');
  await phone.see('Message Mira');
  await phone.background();
  const files = filesOf(phone);
  expect(files, 'the search finds what the agent said').toContain('Thanks, I take over again.');
  const { secrets, clipboard } = phone.memory;
  const kept = [files, ...secrets.values(), clipboard, ...phone.log, phone.describe()].join('\n');
  expect(kept.includes('Kattegat')).toBe(false);
});

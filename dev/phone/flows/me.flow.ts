import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Phone } from '../phone';
import { flow } from './flow';
import { signOut, startSignedIn } from './steps';

flow('the user follows their servers, and leaves the account', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.see(/^Ada Lovelace, ada@example\.com, Online · Studio, Owner/);
  await phone.see('Spend cap: 150%. $30.00 of $20.00');
  await phone.see(/^Active routines, 7, /);
  await phone.press(/^図書館, /);
  await phone.see(/^Ada Lovelace, ada@example\.com, Online · 図書館, Member/);
  await phone.seeNo(/^Spend cap/);
  await signOut(phone);
});

/** The photos of agents that the phone has kept. */
function keptPhotos({ memory }: Phone): string[] {
  const folder = join(memory.folder, 'cache', 'agent-avatars-v1');
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name));
}

flow('a photo that the phone has cleared away is fetched anew', async (given) => {
  const phone = await startSignedIn(given);
  await phone.until('No photo was kept', () => keptPhotos(phone).length > 0);
  for (const path of keptPhotos(phone)) rmSync(path);

  await phone.press('Me');
  await phone.press(/^図書館, /);
  await phone.press(/^Studio, /);
  await phone.press('Chats');
  await phone.until('The photo did not come back', () => keptPhotos(phone).length > 0);
});

/*
 * Follows the user's own page: what it says of each server, what signing out puts an end to, and
 * which photos of agents the phone holds on to. The flows make trouble on purpose, with late
 * answers, a crawling transfer and deleted files, and then check that the app stays quiet or
 * recovers.
 */
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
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

flow('whoever leaves the account hears nothing of what was still under way', async (given) => {
  const phone = await startSignedIn(given);
  const { hostId } = HOSTS.studio;
  for (const [action, path] of [
    ['Mark as unread', '/v1/agents/new-log/conversation/unread'],
    ['Duplicate', '/v1/agents/new-log/duplicate'],
    ['Hide', '/v1/agent-hidden/set'],
  ] as const) {
    // Set before the press that sends the request. A delay of 60 seconds outlasts the rest of the
    // flow, so all three requests are still open at the sign-out.
    given.platform.switches.spoilNextRequest({ hostId, path, kind: 'late', delayMs: 60_000 });
    await phone.hold(/^Open the chat with Jette/);
    await phone.press(action);
  }
  // At one byte a second the file can't have arrived when the user goes back and signs out.
  given.platform.switches.slowTransfers({ hostId, bytesPerSecond: 1 });
  await phone.press(/^Open the chat with Mira/);
  await phone.scrollBackTo('Open ticket-sales.csv');
  await phone.press('Open ticket-sales.csv');
  await phone.back();
  await signOut(phone);
  // The connections have ended by then, and the requests with them.
  await pause(1000);
  // A request that failed because of the sign-out must not open a dialog in front of whoever is
  // there now.
  expect(phone.front.dialog?.title).toBeUndefined();
});

/** The photos of agents that the phone has kept. */
function keptPhotos({ memory }: Phone): string[] {
  const folder = join(memory.folder, 'cache', 'agent-avatars-v1');
  // Before the first photo is stored there is no folder, and reading it would throw while a flow
  // is still waiting.
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name));
}

flow('a photo that the phone has cleared away is fetched anew', async (given) => {
  const phone = await startSignedIn(given);
  // Without a photo to delete, the wait at the end would prove nothing.
  await phone.until('No photo was kept', () => keptPhotos(phone).length > 0);
  for (const path of keptPhotos(phone)) rmSync(path);

  await phone.press('Me');
  // Going to another server and back makes the app show the studio's agents again, and so miss the
  // deleted files.
  await phone.press(/^図書館, /);
  await phone.press(/^Studio, /);
  await phone.press('Chats');
  await phone.until('The photo did not come back', () => keptPhotos(phone).length > 0);
});

/*
 * Both flows rewrite a message that waits in the queue at the host, and restart the app before the
 * new words are saved. While the message still waits, the draft comes back in its editor and is
 * saved there. Once it has been cancelled, the words have to turn up in the composer of the chat.
 * The queue at the host tells what has become of the message.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { startSignedIn } from './steps';

const NEW_TEXT = 'Und lege jedem zweiten @Priyas Skizze bei.';

const queueOf = ({ platform }: Given) =>
  platform.hosts.get(HOSTS.studio.hostId)?.state.chat('lea').queue;

/**
 * Starts at the list of chats, so it works after signing in and again after a restart.
 */
async function openMessage(phone: Phone): Promise<void> {
  await phone.press(/^Léa/);
  await phone.press('Show 3 waiting messages');
  await phone.press(/Papiermöwe/);
  await phone.press('Edit');
}

flow('a waiting message is rewritten, also after the app has ended', async (given) => {
  const phone = await startSignedIn(given);
  const waiting = () => queueOf(given)?.snapshot.deliveries.find(({ id }) => id === 'lea-bags');

  await openMessage(phone);
  await phone.fill('Message', NEW_TEXT);
  const sketch = join(phone.memory.folder, 'sketch.txt');
  writeFileSync(sketch, 'A gull');
  phone.pick(sketch);
  await phone.press('Add files');
  await phone.see('Remove sketch.txt');
  // Going back and pulling the editor away both lead to a question, and to keep editing must leave
  // the new file in place.
  await phone.back();
  await phone.press('Keep editing');
  await phone.pullAway();
  await phone.press('Keep editing');
  await phone.see('Remove sketch.txt');

  await phone.background();
  await phone.restart();
  // The host still marks the message as being edited, although the app has ended in between.
  expect(waiting()?.editing).toBe(true);
  await openMessage(phone);
  await phone.see('Remove sketch.txt');
  await phone.press('Remove launch-plan.pdf');
  await phone.press('Save');
  await phone.see('Waiting message');
  await phone.see(NEW_TEXT);
  expect(waiting()?.editing).toBeUndefined();
  expect(waiting()?.text).toBe('Und lege jedem zweiten @[Priya](agent:priya)s Skizze bei.');
  expect(waiting()?.attachments.map(({ name }) => name)).toEqual(['seagull.png', 'sketch.txt']);
});

flow(
  'new words for a message that waits no more outlast the app in the composer',
  async (given) => {
    const phone = await startSignedIn(given);
    await openMessage(phone);
    await phone.fill('Message', NEW_TEXT);
    await phone.background();
    await phone.restart();
    // Cancelled at the host after the restart, so the draft has no message left to return to.
    queueOf(given)?.cancel('lea-bags');
    await phone.press(/^Léa/);
    const isInComposer = () => phone.find(/^Message Léa/)[0]?.value?.includes(NEW_TEXT);
    await phone.until('The new words are gone', isInComposer);
    // The words now belong to the composer and no longer to the waiting message, so a further
    // restart shows that they are kept there too.
    await phone.restart();
    await phone.press(/^Léa/);
    await phone.until('The composer has lost them', isInComposer);
  },
);

/*
 * Covers a chat when things change around it: the network goes and comes back, the agent is
 * deleted, the menu leads elsewhere. The first flow counts a message through a restart and its
 * sending, and the other two check that there is a way back. LATEST is the sign that the chat with
 * Mira is on the screen.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { CHATS, startSignedIn } from './steps';

const LATEST = 'P.S. The seagull worked out after all.';

/** A message and the text in it count as one. */
const times = (phone: Phone, text: string) =>
  phone
    .describe()
    .split('\n')
    .filter((line) => line.endsWith(text)).length;

flow(
  'a message written without a network waits, and is answered when that is back',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.press(/^Open the chat with Mira,/);
    await phone.see(LATEST);
    phone.offline();
    await phone.press('Message Mira');
    await phone.type('Are we ready?');
    await phone.press('Send');
    await phone.see('Are we ready?');
    await phone.see('Waiting to be sent');

    await phone.background();
    await phone.restart();
    await phone.press(/^Open the chat with Mira,/);
    await phone.see(LATEST);
    // After the restart the waiting message has to be there, and not twice.
    expect(times(phone, 'Are we ready?')).toBe(1);
    phone.online('wifi');
    await phone.see(/Nothing else needs you tonight\./);
    // The copy that waited on the phone and the one from the host have to count as the same
    // message.
    expect(times(phone, 'Are we ready?')).toBe(1);
  },
);

flow('a chat whose agent is deleted says so, and leads back', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Jette,/);
  await phone.see('How are your first two weeks?');
  // The agent is removed on the host while its chat is open, so the phone has to hear of it by
  // itself.
  given.platform.hosts.get(HOSTS.studio.hostId)?.state.removeAgent('new-log');
  await phone.see('This agent is not available');
  await phone.press('Go back');
  await phone.see(CHATS);
});

flow('the menu of a chat leads to threads, to the browser and to the agent', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.see(LATEST);
  for (const name of ['New thread', 'All threads', 'Open the browser', 'About this agent']) {
    await phone.press(/^(Chat options|Options for Mira)/);
    await phone.press(name);
    // The chat has to be gone before going back, or the press could hit its own button.
    await phone.seeNo(LATEST);
    await phone.press('Back');
    await phone.see(LATEST);
  }
});

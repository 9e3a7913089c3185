/*
 * Goes through the list of chats by way of what is on the screen, and reads or changes the sample
 * host's state directly, either to see what has reached the host or to act in place of somebody
 * else. The agent with the id 'log' is the one that the app shows as Fiete.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { CHATS, startSignedIn } from './steps';

flow('a sheet, the next one and a question never stand in each other’s way', async (given) => {
  const phone = await startSignedIn(given);
  const state = given.platform.hosts.get(HOSTS.studio.hostId)?.state;
  const fiete = /^Open the chat with Fiete,/;
  await phone.hold(fiete);
  await phone.press('Move to section');
  await phone.press('Office');
  // The move reaches the host after the press, so the deletion starts only once the host has an
  // entry for the agent.
  await phone.until('Fiete never moved', () => state?.layout.snapshot.agentAssignments.log);

  await phone.hold(fiete);
  await phone.press('Delete');
  await phone.see('Delete Fiete?');
  // The first press only opened the question, and this one answers it.
  await phone.press('Delete');
  await phone.seeNo(fiete);
  expect(state?.agents.some(({ id }) => id === 'log')).toBe(false);

  await phone.press(CHATS);
  await phone.press(/^Bootshaus\./);
  await phone.see('No agents yet');
});

flow('a day later, no chat looks as if it had been active today', async (given) => {
  const phone = await startSignedIn(given);
  const timeOfDay = /^\d\d:\d\d/;
  await phone.see(timeOfDay);
  await phone.background();
  // Exactly 24 hours later the clock shows the same time again, so only the date tells that the
  // activity was yesterday.
  await phone.foreground({ awayMs: 24 * 60 * 60_000 });
  await phone.seeNo(timeOfDay);
});

flow('the menu of a chat closes when somebody else deletes the agent', async (given) => {
  const phone = await startSignedIn(given);
  await phone.hold(/^Open the chat with Fiete,/);
  await phone.see('Duplicate');
  given.platform.hosts.get(HOSTS.studio.hostId)?.state.removeAgent('log');
  await phone.seeNo('Duplicate');
  // Finding the menu gone is not enough: the list beneath it has to take presses again.
  await phone.press(/^Open the chat with Mira,/);
});

flow(
  'what was being written to an agent that somebody else deletes can be copied',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.press(/^Open the chat with Fiete,/);
    await phone.fill('Message Fiete', 'Three pages by hand');
    given.platform.hosts.get(HOSTS.studio.hostId)?.state.removeAgent('log');
    await phone.see('Three pages by hand');
    await phone.press('Copy');
    expect(phone.memory.clipboard).toBe('Three pages by hand');
  },
);

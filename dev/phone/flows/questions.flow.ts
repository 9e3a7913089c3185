/*
 * Both flows have the platform play a scene in the chat with Mira, and answer it on the phone. The
 * first goes through questions and a confirmation, then reads the messages at the host to see
 * which answers were kept there. The second fills in a form of several pages and checks the
 * summary at its end.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const MIRA = { hostId: HOSTS.studio.hostId, agentId: 'mira' };

flow('an agent’s questions are answered, and held buttons answer at once', async (given) => {
  const phone = await startSignedIn(given);
  const { switches, hosts } = given.platform;
  const chat = hosts.get(MIRA.hostId)?.state.chat(MIRA.agentId);
  await phone.press(/^Open the chat with Mira,/);
  // The composer shows that the chat is open before the scene starts.
  await phone.see(/^Message /);

  switches.playScene({ ...MIRA, scene: 'questions' });
  await phone.press('Twelve');
  await phone.press('Kaffee');
  await phone.fill(/^Your answer to: /, 'gull feather');
  await phone.press('Send answer');
  await phone.see('Answered privately');
  // The turn of the first scene has to be over before the next one is played in the same chat.
  await phone.until('The agent never finished', () => !chat?.turnMembers);

  switches.playScene({ ...MIRA, scene: 'confirm' });
  await phone.hold('Delete them', 'Delete them · Nothing');
  // The messages of the chat as one text: the open answer must be in it, the private one must not.
  const kept = JSON.stringify(chat?.messages);
  expect(kept).toContain('Kaffee');
  expect(kept).not.toContain('gull feather');
});

flow('a form is filled in with the keyboard, a calendar and a sheet', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.see(/^Message /);
  given.platform.switches.playScene({ ...MIRA, scene: 'form' });
  await phone.press('Next');
  // Next was pressed with nothing filled in, so the form stays on its page and shows the hint
  // twice.
  await phone.see('This needs an answer.', 2);
  await phone.fill(/^Name of the stand/, 'Ahoy');
  // Picks the 15th of whatever month the calendar shows, a day that each month has.
  await phone.press(/^\d{4}-\d\d-15$/);
  await phone.press('Both');
  await phone.press('Power for the till: Choose');
  await phone.press('230 V');
  await phone.press('Next');
  await phone.fill(/^E-Mail/, 'ada@example.com');
  await phone.press('Ben');
  await phone.press('Next');
  await phone.fill(/^Two sentences/, 'Tickets.\nAnd a seagull.');
  await phone.press('Send the application');
  // The summary puts a comma where the answer had its line break: "Tickets." and "And a seagull."
  // become "Tickets., And a seagull."
  await phone.see(/Power for the till: 230 V.*: Ben, .*: Tickets\., And a seagull\.$/);
});

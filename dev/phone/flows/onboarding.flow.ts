/*
 * Two flows press through the first steps that a new user meets after connecting with a pairing
 * link. The first restarts the app halfway through them, which leads back to the greeting, and
 * again once the agent exists, which leads to the chats. The second skips the steps and checks
 * that the greeting stays away after a restart.
 */
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { CHATS } from './steps';

const { cabin } = HOSTS;
const HELLO = 'Get help from your first agent';

flow('a newcomer makes a first agent, whatever ends the app on the way', async (given) => {
  const { platform, system } = given;
  const link = platform.pairingLink('lena@example.com', cabin.hostId);
  const phone = await given.start({ link });
  await phone.press('Connect');
  await phone.see(HELLO);
  await phone.press('Get started');
  await phone.press('Choose Helper');
  // Choosing Helper has not created an agent yet, so this restart drops the choice and the
  // greeting comes again.
  await phone.restart();
  await phone.see(HELLO);

  // An iPhone knows no swipe here.
  const stepBack = () => (system === 'android' ? phone.back() : phone.press('Back'));
  await phone.press('Get started');
  await phone.press(/^An agent of your own/);
  await phone.press('Make my own');
  await phone.press('Continue');
  await phone.see('What is my name?');
  // The screens in reverse order: one step back from the name shows the face, the next the
  // question about help, the third the greeting.
  for (const step of ['Give it a face', 'What do you need help with?', HELLO]) {
    await stepBack();
    await phone.see(step);
  }

  await phone.press('Get started');
  await phone.press(/^Researcher/);
  await phone.press('Choose Researcher');
  await phone.type('Wilma\n');
  await phone.press('Explain a topic to me in five minutes. Ask me which one.');
  await phone.press('Create Wilma');
  await phone.see('Wilma is ready');
  await phone.restart();
  await phone.see(CHATS);
  // The restart has led to the list of chats, so the new agent is opened from there, and its chat
  // has to hold the topic chosen before.
  await phone.press(/^Open the chat with Wilma,/);
  await phone.see(/Explain a topic to me/);
  await phone.seeNo(HELLO);
});

flow('the first steps are skipped for good', async ({ start, platform }) => {
  const phone = await start({ link: platform.pairingLink('nora@example.com') });
  await phone.press('Connect');
  await phone.see(HELLO);
  await phone.press('Skip');
  await phone.see('No servers yet');
  await phone.restart();
  await phone.see('No servers yet');
  await phone.seeNo(HELLO);
});

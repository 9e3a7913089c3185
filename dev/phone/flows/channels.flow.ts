/*
 * Mentions an agent in one channel and allows what was asked there, then resumes a halted task in
 * another. Leaving the list of tasks leads back to the channel.
 */
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('agents are told, allowed and answered in their channel', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the channel Launch/);
  await phone.see('Asked by Priya');
  await phone.press('Message Launch');
  // Part of the name is enough for the suggestion, which completes it and adds the space before
  // the next words.
  await phone.type('@Bru');
  await phone.press('Mention Bruno');
  await phone.type('is the build ready?');
  await phone.press('Send');
  await phone.see('@Bruno is the build ready?');
  await phone.press('Allow');
  await phone.see('Thank you. That is done.');
  await phone.press('Back');

  await phone.press(/^Open the channel Support/);
  // Bruno no longer thinks.
  await phone.see('1 step');
  await phone.press('Tasks that need you');
  await phone.see('The mail server did not answer for ten minutes.');
  await phone.press('Resume');
  await phone.seeNo('The mail server did not answer for ten minutes.');
  await phone.press('Back');
  await phone.see('Message Support');
});

import { flow } from './flow';
import { startSignedIn } from './steps';

flow('a new thread is answered, tells how, and leads back to the chat', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.press(/^(Chat options|Options for Mira)/);
  await phone.press('New thread');
  await phone.see('Your first message starts a new thread with Mira.');
  await phone.press('Message to Mira');
  await phone.type('Think about the fog');
  await phone.press('Send');
  await phone.see('Think about the fog');
  await phone.see(/Just not on Thursday/);
  await phone.press(/^6 steps/);
  await phone.see(/^Thought for /);
  await phone.see('Asking the weather service');
  await phone.press('Back');
  await phone.press('Thread actions');
  await phone.press('Archive');
  await phone.see('This thread is archived. Restore it to send a message.');
  await phone.press('Back');
  await phone.see('P.S. The seagull worked out after all.');
});

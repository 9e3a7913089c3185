/*
 * Checks what a row in a chat offers: who wrote it, a way to send it again after a failure, and
 * actions on a long press even where it has no text of its own to hold.
 */
import { flow } from './flow';
import { sendInVain, startSignedIn } from './steps';

flow('a message says whose it is, and a tap on what it lacks sends it again', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.see('You: Thank you, Mira. Really.');
  await phone.scrollBackTo(/^You: One more thing: @.+ should get the @Press kit too\.$/);

  await sendInVain(phone, given, 'And a window seat');
  await phone.press('Not sent. Tap to try again.');
  await phone.press('Retry');
  await phone.see('You: And a window seat');
});

flow('a message that is all picture, file or cards has its actions, too', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Momo/);
  for (const name of ['Open launch-plan.pdf', 'Play ferry.mp4', /^Open seagull.png/, 'Diagram']) {
    await phone.scrollBackTo(name);
    await phone.hold(name);
    await phone.see('Reply');
    // This closes the actions but stays in the chat, where the next round scrolls on.
    await phone.back();
    await phone.seeNo('Reply');
  }
  // A short tap opens the diagram itself, where holding it brought up the actions.
  await phone.press('Diagram');
  await phone.see('Options');
});

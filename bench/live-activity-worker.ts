import { once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';
import { CHATS } from '../dev/phone/flows/steps';
import { Phone } from '../dev/phone/phone';
import { total, workOf } from './app-work';
import type { PhoneOrder } from './live-activity';

// An iPhone with the chat open in which an agent writes. Tells how long the app works between two messages.

const SETTLING_MS = 3000;

process.once('message', async ({ accountOrigin, link, bundle, lacks }: PhoneOrder) => {
  const phone = new Phone('ios', { platform: { accountOrigin }, link, bundle, lacks });
  await phone.press('Connect');
  await phone.see(CHATS);
  await phone.press(/^Open the chat with Fiete,/);
  await wait(SETTLING_MS);
  if (lacks.length === 0 && !phone.liveActivity) throw new Error('There is no live activity.');
  process.send?.('ready');
  for (;;) {
    await once(process, 'message');
    const work = await workOf(() => once(process, 'message'));
    process.send?.(total(work));
  }
});

/*
 * Plays the phone's side: connects to the platform of the order, presses through the app and adds
 * up the work that each press causes. The steps build on each other, since the hosts change in
 * between: the list with few chats has to be measured before the wish for many is sent.
 */
import { once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';
import { CHATS } from '../dev/phone/flows/steps';
import { Phone } from '../dev/phone/phone';
import { total, workOf } from './app-work';
import type { Order, PhoneTimes, Wish } from './phone-work';

// A phone whose engine interprets the app, as a phone's own does. Its hosts run elsewhere, compiled.

const SETTLING_MS = 1200;
const ROUNDS = 5;
const CHAT = /^Open the chat with Fiete,/;

/** The median of a few, after one that warms up. */
async function median(measure: () => Promise<number>): Promise<number> {
  await measure();
  const values: number[] = [];
  while (values.length < ROUNDS) values.push(await measure());
  return values.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? Number.NaN;
}

/** What the hosts do in the other process; resolves once they have. */
function ask(wish: Wish): Promise<unknown> {
  // Listens before it asks, so that the reply cannot be missed.
  const answer = once(process, 'message');
  process.send?.(wish);
  return answer;
}

async function measure({ accountOrigin, link, bundle }: Order): Promise<PhoneTimes> {
  const phone = new Phone('android', { platform: { accountOrigin }, link, bundle });
  const press = async (name: string | RegExp) => {
    await phone.press(name);
    await wait(SETTLING_MS);
  };
  const showAll = () =>
    median(async () => {
      // Leaves the list first, uncounted, so that each round has to show it again.
      await press('Channels');
      return total(await workOf(() => press('All')));
    });
  await phone.press('Connect');
  await phone.see(CHATS);
  await wait(SETTLING_MS);

  const fewChats = await showAll();
  const opening = await median(async () => {
    // Counts the press and the time to settle after it, but not the way back.
    const work = await workOf(() => press(CHAT));
    await press('Back');
    return total(work);
  });
  await press(CHAT);
  const answer = await workOf(() => ask('answer'));
  // The last entry marks the length of the answer. If it is at 16,000 ms, the start is what lies
  // before 4,000 and the end what lies after 12,000; 800 ms of work in such a quarter become 200
  // for each second.
  const quarter = (answer.at(-1)?.at ?? 0) / 4;
  const answerStart = total(answer.filter(({ at }) => at < quarter));
  const answerEnd = total(answer.filter(({ at }) => at > 3 * quarter));
  await press('Back');
  await ask('chats');
  await wait(SETTLING_MS);
  const manyChats = await showAll();
  await phone.stop();
  const seconds = quarter / 1000;
  return {
    fewChats,
    manyChats,
    opening,
    answerStart: answerStart / seconds,
    answerEnd: answerEnd / seconds,
  };
}

process.once('message', async (order: Order) => {
  process.send?.(await measure(order));
});

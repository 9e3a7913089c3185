import { once } from 'node:events';
import { Session } from 'node:inspector/promises';
import { setTimeout as wait } from 'node:timers/promises';
import { CHATS } from '../dev/phone/flows/steps';
import { Phone } from '../dev/phone/phone';
import type { Order, PhoneTimes, Wish } from './phone-work';

// A phone whose engine interprets the app, as a phone's own does. Its hosts run elsewhere, compiled.

/** What a phone runs on a thread of its own, by the names that the compiler gives. */
const ANIMATION = /Tsx?\d+$|^mapperRun$/;
/** The profiler looks about once in a millisecond. */
const LONGEST_MS = 2;
const SETTLING_MS = 1200;
const ROUNDS = 5;
const CHAT = /^Open the chat with Fiete,/;

const session = new Session();
session.connect();
await session.post('Profiler.enable');

type Work = { at: number; ms: number }[];

/** When the app itself has worked while something happened, and for how long. What plays the phone doesn't count. */
async function workOf(happening: () => Promise<unknown>): Promise<Work> {
  await session.post('Profiler.start');
  await happening();
  const { profile } = await session.post('Profiler.stop');
  const isApp = new Map<number, boolean>();
  const byId = new Map(profile.nodes.map((node) => [node.id, node]));
  const visit = (id: number, isWithin: boolean): void => {
    const node = byId.get(id);
    const { url = '', functionName = '' } = node?.callFrame ?? {};
    // The engine's own functions have no address: they work for who calls them.
    const isOfApp = url ? url.includes('/_expo/') : isWithin;
    const own = isOfApp && !ANIMATION.test(functionName);
    isApp.set(id, own);
    for (const child of node?.children ?? []) visit(child, own);
  };
  visit(profile.nodes[0]?.id ?? 0, false);
  let at = 0;
  return (profile.samples ?? []).flatMap((id, place) => {
    const passed = (profile.timeDeltas?.[place + 1] ?? 0) / 1000;
    at += passed;
    // Longer ones are those in which others had the processor.
    const ms = Math.min(LONGEST_MS, passed);
    return isApp.get(id) ? [{ at, ms }] : [];
  });
}

const total = (work: Work) => work.reduce((sum, { ms }) => sum + ms, 0);

/** The median of a few, after one that warms up. */
async function median(measure: () => Promise<number>): Promise<number> {
  await measure();
  const values: number[] = [];
  while (values.length < ROUNDS) values.push(await measure());
  return values.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? Number.NaN;
}

/** What the hosts do in the other process; resolves once they have. */
function ask(wish: Wish): Promise<unknown> {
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
      await press('Channels');
      return total(await workOf(() => press('All')));
    });
  await phone.press('Connect');
  await phone.see(CHATS);
  await wait(SETTLING_MS);

  const fewChats = await showAll();
  const opening = await median(async () => {
    const work = await workOf(() => press(CHAT));
    await press('Back');
    return total(work);
  });
  await press(CHAT);
  const answer = await workOf(() => ask('answer'));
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

/*
 * Measures how long the app works until a page is in front, in milliseconds and as a multiple of
 * the short page's time. The played phone connects once. Each round then opens the short page and
 * the long ones, with a return to the tabs after each, and the medians go to the parent process in
 * the order of the long pages.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { TABS } from '../dev/app-routes';
import { CHATS } from '../dev/phone/flows/steps';
import { turn } from '../dev/phone/hands';
import { Phone } from '../dev/phone/phone';
import { HOSTS } from '../dev/sample/hosts';
import { total, workOf } from './app-work';
import { type FirstFrame, LONG_PAGES, SHORT_PAGE } from './first-frames';
import { median } from './measure';

const SETTLING_MS = 400;
const ROUNDS = 7;

const [accountOrigin = '', link = '', bundle = ''] = process.argv.slice(2);
const phone = new Phone('android', { platform: { accountOrigin }, link, bundle });
const inFront = () => phone.screens.map(({ name }) => name).join('/');

/** How long the app works until the first frame of a page. */
async function firstFrame({ path, row }: { path: string; row?: string }): Promise<number> {
  const open = () => phone.link(`exp:///${path}?serverId=${HOSTS.studio.hostId}`);
  // With a row, the path is only the screen that shows it. That screen opens and settles first,
  // and the work counts from the touch.
  if (row) {
    await open();
    await wait(SETTLING_MS);
  }
  const [button] = row ? await phone.see(row) : [];
  const before = inFront();
  const work = await workOf(async () => {
    await (button ? phone.touch(button.node) : open());
    // The change of the joined screen names ends the measurement.
    while (inFront() === before) await turn();
  });
  await wait(SETTLING_MS);
  // A page behind a row can need more than one step back.
  while (!inFront().endsWith(TABS)) {
    await phone.back();
    await wait(SETTLING_MS);
  }
  return total(work);
}

await phone.press('Connect');
await phone.see(CHATS);
await wait(SETTLING_MS);
const rounds: FirstFrame[][] = [];
// Runs eight rounds, of which seven count.
while (rounds.length <= ROUNDS) {
  const short = await firstFrame(SHORT_PAGE);
  const frames: FirstFrame[] = [];
  for (const page of LONG_PAGES) {
    const ms = await firstFrame(page);
    // 120 ms beside 40 ms for the short page of the same round give 3.
    frames.push({ ms, ratio: ms / short });
  }
  rounds.push(frames);
}
await phone.stop();
// The first round only warms up.
const medianOf = (place: number, key: keyof FirstFrame) =>
  median(rounds.slice(1).map((frames) => frames[place]?.[key] ?? Number.NaN));
process.send?.(
  LONG_PAGES.map(
    (_, place): FirstFrame => ({ ms: medianOf(place, 'ms'), ratio: medianOf(place, 'ratio') }),
  ),
);

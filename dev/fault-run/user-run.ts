/*
 * Runs one seeded user against a platform, a served bundle and a browser context set up for this
 * run, and reports what went wrong. The steps go in stages of up to 100: faults run beside the
 * user during a stage, are then stopped and waited for, and only after that is everything written
 * checked. The first stage with a problem is the last one. An error thrown in a stage becomes a
 * problem as well, so the closing steps at the end still run.
 */
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, devices } from '@playwright/test';
import { serveBundle } from '../../tests/app';
import { chats } from '../../tests/elements';
import { signInByLink } from '../../tests/sign-in';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { AppInHand } from './app-in-hand';
import { ChannelUser } from './channel-user';
import { ChatUser } from './chat-user';
import { createRandom, type Random } from './random';
import { storedOutbox } from './stored-outbox';
import { ThreadUser } from './thread-user';
import { User } from './user';
import { USER_FAULT_NAMES, USER_FAULTS, type UserWorld } from './user-faults';

const { hostId } = HOSTS.studio;
const MIRA = { id: 'mira', name: 'Mira' };
const LAUNCH = {
  id: 'launch',
  name: 'Launch',
  lead: MIRA,
  others: [
    { id: 'bruno', name: 'Bruno' },
    { id: 'priya', name: 'Priya' },
  ],
};
const SIGN_INS = 5;
/** Between two faults. */
const MOST_CALM_MS = 4000;
/** Then everything has to be well again. */
const STEPS_UNTIL_CALM = 100;

export type UserRunReport = { problems: string[]; done: ReadonlyMap<string, number> };

/** Lets a user write to agents in the running app while one thing after another goes wrong. */
export async function runUser(
  browser: Browser,
  bundle: string,
  seed: number,
  steps: number,
  log: (line: string) => void = () => {},
): Promise<UserRunReport> {
  const platform = await startPlatform({});
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  const server = await serveBundle(bundle, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const context = await browser.newContext({ ...devices['Pixel 7'], locale: 'en-US' });
  const page = await context.newPage();
  // Many users at a time start slowly: each step may take longer than a flow would wait.
  for (let tries = 1; tries <= SIGN_INS && !(await chats(page).isVisible()); tries += 1) {
    // A failed try is no error yet: the loop looks for the chats again and signs in anew, five
    // times at most.
    await signInByLink(page, { url, platform, look: async () => {} }).catch(() => {});
    await chats(page)
      .waitFor()
      .catch(() => {});
  }
  const app = new AppInHand(page, url, HOSTS.studio.name, createRandom(seed));
  const user = new User(app, [
    new ThreadUser(app, host, MIRA),
    new ChannelUser(app, host, LAUNCH),
    new ChatUser(app, host, MIRA),
  ]);

  // The array is the app's own, so what a place reports in the middle of a step also keeps the
  // next stage from starting.
  const { problems } = app;
  // The faults draw at moments that timers decide. From the user's own generator they would shift
  // its draws, and a seed would no longer give the same choices.
  const random = createRandom(-seed - 0.5);
  const ids = { hostIds: [hostId], agentId: MIRA.id, channelId: LAUNCH.id };
  const world = { platform, lostAnswers: 0, ...ids };
  async function walk(from: number, to: number): Promise<void> {
    const mend = disturb(world, random, log);
    try {
      for (let count = from; count <= to; count += 1) {
        await user.takeStep((line) => log(`${count}: ${line}`));
        const unsent = (await storedOutbox(page)).map(({ text, state }) => `${text} (${state})`);
        if (unsent.length > 0) log(`In the outbox: ${unsent.join(' ')}`);
      }
    } finally {
      // Needed after a failed step too, or the faults would go on while the platform closes.
      // Waiting also lets a host that was taken offline come back before the check.
      await mend();
      host?.faults.clear();
    }
    log('==== calm');
    problems.push(...(await user.findProblems(log)));
  }
  // With 250 steps the stages are 1 to 100, 101 to 200 and 201 to 250.
  for (let from = 1; from <= steps && problems.length === 0; from += STEPS_UNTIL_CALM) {
    await walk(from, Math.min(from + STEPS_UNTIL_CALM - 1, steps)).catch((error) =>
      problems.push(`The user could not go on: ${`${error}`.split('\n', 1)}`),
    );
  }
  await context.close();
  // Connections that are kept alive would otherwise hold up the server's end.
  server.closeAllConnections();
  server.close();
  await platform.close();
  return { problems, done: user.done };
}

/** Lets one thing after another go wrong, until what it gives is called. */
function disturb(world: UserWorld, random: Random, log: (line: string) => void) {
  let isCalm = false;
  const faults = (async () => {
    while (!isCalm) {
      await wait(random.integer(0, MOST_CALM_MS));
      const name = random.pick(USER_FAULT_NAMES);
      log(`==== ${name}`);
      await USER_FAULTS[name]?.(world, random);
    }
  })();
  return () => {
    // The loop looks at this only between rounds: a pause under way still leads to one more fault,
    // and the promise ends after that one.
    isCalm = true;
    return faults;
  };
}

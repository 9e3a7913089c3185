import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, devices } from '@playwright/test';
import { serveBundle } from '../../tests/app';
import { signInByLink } from '../../tests/sign-in';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { ChatUser } from './chat-user';
import { PLATFORM_FAULTS } from './faults';
import { createRandom } from './random';
import { storedOutbox } from './stored-outbox';
import { arrivedAt, problemsOf } from './user-texts';

const { hostId } = HOSTS.studio;
const AGENT_ID = 'mira';
/** Between two faults. */
const MOST_CALM_MS = 4000;
/** From the last fault until everything has to be well again. */
const RECOVERY_LIMIT_MS = 90_000;
const SECOND_COPY_MS = 3000;

/** More of what makes the rest happen. */
const STEPS = [
  ...(['write', 'send', 'send', 'send', 'send'] as const),
  ...(['edit an unsent message', 'edit an unsent message', 'edit a queued message'] as const),
  ...(['edit a queued message', 'steer', 'stop', 'leave the chat', 'reload'] as const),
];

const FAULTS: typeof PLATFORM_FAULTS = {
  ...PLATFORM_FAULTS,
  async 'host away for a while'({ platform: { switches } }, random) {
    switches.takeHostOffline({ hostId });
    // Long enough for the user to write, and to think better of it.
    await wait(random.integer(2000, 8000));
    switches.bringHostBack({ hostId });
  },
  'agent at work for long'({ platform }, random) {
    const chat = platform.hosts.get(hostId)?.state.chat(AGENT_ID);
    if (!chat || chat.conversation.activeTurnId) return;
    // Long enough for messages to wait, and for the user to do something with them.
    chat.play(async (turn) => {
      await turn.pause(random.integer(5000, 20_000));
      await turn.say('The report is ready.');
    });
  },
};

/** What gives the user the most to do. */
const FREQUENT = ['host away for a while', 'agent at work for long', 'agent at work for long'];

export type UserRunReport = { problems: string[]; done: ReadonlyMap<string, number> };

/** Lets a user write to an agent in the running app while one thing after another goes wrong. */
export async function runUser(
  browser: Browser,
  bundle: string,
  seed: number,
  steps: number,
  log: (line: string) => void = () => {},
): Promise<UserRunReport> {
  const platform = await startPlatform({});
  const server = await serveBundle(bundle, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const context = await browser.newContext({ ...devices['Pixel 7'], locale: 'en-US' });
  const page = await context.newPage();
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(`The app failed: ${error}`));
  await signInByLink(page, { url, platform, look: async () => {} });

  const random = createRandom(seed);
  const user = new ChatUser(page, `${url}/chat/${AGENT_ID}?serverId=${hostId}`, random);
  await user.openChat();

  let isCalm = false;
  const faultRandom = createRandom(-seed - 0.5);
  const world = { platform, hostIds: [hostId], lostAnswers: 0 };
  const faults = (async () => {
    while (!isCalm) {
      await wait(faultRandom.integer(0, MOST_CALM_MS));
      const name = faultRandom.pick([...Object.keys(FAULTS), ...FREQUENT]);
      log(`==== ${name}`);
      await FAULTS[name]?.(world, faultRandom);
    }
  })();
  for (let count = 1; count <= steps; count += 1) {
    const name = random.pick(STEPS);
    log(`${count}: ${name}, ${user.written.at(-1)?.texts}`);
    const obstacle = await user.takeStep(name);
    if (obstacle) log(obstacle);
    const unsent = (await storedOutbox(page)).map(({ text, state }) => `${text} (${state})`);
    if (unsent.length > 0) log(`In the outbox: ${unsent.join(' ')}`);
  }
  isCalm = true;
  await faults;

  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  const held = () =>
    host.state
      .chat(AGENT_ID)
      .queue.snapshot.deliveries.filter(({ editing }) => editing)
      .map(({ text }) => `${text} is still held`);
  const problemsNow = async () => [
    ...held(),
    ...problemsOf(user.written, arrivedAt(host, AGENT_ID), await user.unsentTexts()),
  ];
  const deadline = Date.now() + RECOVERY_LIMIT_MS;
  await user.openChat();
  log('==== calm');
  while ((await problemsNow()).length > 0 && Date.now() < deadline) {
    if (held().length > 0) {
      await user.giveBackQueued().catch(log);
      await user.openChat();
    }
    await wait(200);
  }
  // What is sent twice comes a little later.
  await wait(SECOND_COPY_MS);
  problems.push(...user.problems, ...(await problemsNow()));
  await context.close();
  server.closeAllConnections();
  server.close();
  await platform.close();
  return { problems, done: user.done };
}

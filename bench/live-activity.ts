/*
 * Measures how much more an interpreted iPhone app works while an answer arrives if it has a live
 * activity. Two worker processes are linked to one platform and told when a round begins and ends;
 * each then replies with its own work. The middle one of the ratios is reported.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { startPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { bundleForPhone, phoneBundle } from '../scripts/bundle.mjs';
import type { Measure } from './measure';
import { NO_COMPILER, writeAnswer } from './phone-work';

export type PhoneOrder = { accountOrigin: string; link: string; bundle: string; lacks: string[] };

const ROUNDS = 3;

/**
 * An exit rejects the wait, so a phone that crashes does not leave it hanging. The race also
 * handles the exits that come after an answer, so killing the phones at the end raises nothing.
 */
async function answerOf(phone: ChildProcess): Promise<unknown> {
  const ending = once(phone, 'exit').then(() => {
    throw new Error('A phone has ended.');
  });
  const [answer] = await Promise.race([once(phone, 'message'), ending]);
  return answer;
}

/** Two phones hear the same answer at the same time, of which one has no live activity. */
export async function measureLiveActivity(bundle = phoneBundle('ios')): Promise<string> {
  const platform = await startPlatform({});
  // The order matters: the first phone lacks nothing and gives the time, the second gives the
  // reference.
  const phones = [[], ['VoselBotLiveActivity']].map((lacks) => {
    const phone = fork(new URL('live-activity-worker.ts', import.meta.url), {
      execArgv: [...process.execArgv, ...NO_COMPILER],
    });
    const { accountOrigin } = platform;
    const order: PhoneOrder = { accountOrigin, link: platform.pairingLink(), bundle, lacks };
    phone.send(order);
    return phone;
  });
  const chat = platform.hosts.get(HOSTS.studio.hostId)?.state.chat('log');
  if (!chat) throw new Error('There is nobody to write.');
  const tell = (message: string) => phones.map((phone) => phone.send(message));

  // Both have to report that they are ready, or a round could begin before the chat is open.
  await Promise.all(phones.map(answerOf));
  const rounds: { ratio: number; time: number }[] = [];
  // The first round only warms up.
  for (let round = 0; round <= ROUNDS; round++) {
    tell('begin');
    await writeAnswer(chat);
    // Listens before the end is told, so that no answer can be missed.
    const works = Promise.all(phones.map(answerOf));
    tell('end');
    const [time, reference] = (await works).map(Number);
    // A round without a usable number from both phones is left out.
    if (round > 0 && time && reference) rounds.push({ ratio: time / reference, time });
  }
  for (const phone of phones) phone.kill();
  await platform.close();
  rounds.sort((one, other) => one.ratio - other.ratio);
  // Of three sorted rounds this takes the one at place 1, the median. Without any round the result
  // is NaN.
  const { ratio, time } = rounds[Math.floor(rounds.length / 2)] ?? { ratio: NaN, time: NaN };
  return `${ratio.toFixed(2)} × the same without one (${time.toFixed(0)} ms of work)`;
}

export const liveActivityMeasures: Measure[] = [
  {
    name: 'Interpreted app with a live activity: an answer of 2,000 words arrives',
    async run() {
      await bundleForPhone('ios');
      return measureLiveActivity();
    },
  },
];

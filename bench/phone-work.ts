/*
 * Measures the work of the app in a child process that interprets its code, while the platform and
 * its hosts run in this one. The child gets an order, then sends wishes as strings and waits for a
 * message after each; an object from it is the result and ends the exchange. All measures here
 * read the times of one shared run.
 */
import { fork } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import type { AgentChat } from '../dev/host/conversation/state/agent-chat';
import { startPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { bundleForPhone, phoneBundle } from '../scripts/bundle.mjs';
import type { Measure } from './measure';

export type Order = { accountOrigin: string; link: string; bundle: string };
export type Wish = 'answer' | 'chats';

/** Milliseconds of the app's own work; of an answer, for each second in which it arrives. */
export type PhoneTimes = Record<
  'fewChats' | 'manyChats' | 'opening' | 'answerStart' | 'answerEnd',
  number
>;

/** Like the engine of a phone, this one interprets all code, and all regular expressions. */
export const NO_COMPILER = ['--no-opt', '--no-sparkplug', '--no-maglev', '--regexp-interpret-all'];

const { hostId } = HOSTS.studio;
const CHATS = 1000;
/**
 * One or two words with the space after them, so that the pieces joined give the text again: "The
 * ferry leaves " becomes "The ferry " and "leaves ".
 */
const WORDS = /(?:\S+\s*){1,2}/g;
const WORDS_MS = 16;
const PARAGRAPH = `${'The ferry leaves at seven, and the gulls know it. '.repeat(5)}\n\n`;
/** 2,000 words. */
const ANSWER = `${PARAGRAPH}- **Tide**: high at six\n- Wind: \`4\` from the west\n\n`.repeat(34);

/** As fast as the quickest agents write: there is more of it with each frame. */
export async function writeAnswer(chat: AgentChat): Promise<void> {
  // Set at the end of the turn and polled below, so that `writeAnswer` resolves only after the
  // last piece was told.
  let isWritten = false;
  chat.play(async (turn) => {
    const message = turn.show({ author: 'assistant', status: 'streaming', text: '' });
    for (const piece of ANSWER.match(WORDS) ?? []) {
      // The message grows together with what is told, so that both hold the same text after each
      // piece.
      message.text += piece;
      chat.tellPiece(message, piece);
      await wait(WORDS_MS);
    }
    isWritten = true;
  });
  while (!isWritten) await wait(WORDS_MS);
}

export async function measurePhone(bundle = phoneBundle('android')): Promise<PhoneTimes> {
  const platform = await startPlatform({});
  // The child is a TypeScript file too, so it also gets the flags that this process was started
  // with.
  const phone = fork(new URL('phone-worker.ts', import.meta.url), {
    execArgv: [...process.execArgv, ...NO_COMPILER],
  });
  const order: Order = {
    accountOrigin: platform.accountOrigin,
    link: platform.pairingLink(),
    bundle,
  };
  phone.send(order);
  const grant = async (wish: Wish) => {
    const chat = platform.hosts.get(hostId)?.state.chat('log');
    if (wish === 'chats') platform.switches.fillChats({ hostId, count: CHATS });
    else if (chat) await writeAnswer(chat);
    // Sent only after the wish is fulfilled: the child measures until this message comes.
    phone.send('done');
  };
  const times = await new Promise<PhoneTimes>((resolve, reject) => {
    phone.on('message', (message: Wish | PhoneTimes) => {
      // Wishes are strings and the times an object, which is all that tells them apart. A wish
      // that fails ends the measure.
      if (typeof message === 'string') grant(message).catch(reject);
      else resolve(message);
    });
    // Matters only if the child ends before its times came; after `kill` below, the promise is
    // already settled.
    phone.on('exit', () => reject(new Error('The phone has ended.')));
  });
  phone.kill();
  await platform.close();
  return times;
}

/**
 * Holds the promise, not its result, so that callers who come during the bundling wait for the
 * same one.
 */
let bundled: Promise<unknown> | undefined;

/** Bundles the app for Android, once for all measures. */
export function bundleForAndroid(): Promise<unknown> {
  bundled ??= bundleForPhone('android');
  return bundled;
}

let measured: Promise<PhoneTimes> | undefined;
const times = () => {
  // Whichever measure comes first starts the run; the others take its times.
  measured ??= bundleForAndroid().then(() => measurePhone());
  return measured;
};

export const phoneWorkMeasures: Measure[] = [
  {
    name: 'Interpreted app: an answer of 2,000 words arrives',
    async run() {
      const { answerStart, answerEnd } = await times();
      return `${answerEnd.toFixed(0)} ms of work each second at its end, ${answerStart.toFixed(0)} at its start`;
    },
  },
  {
    name: 'Interpreted app: opening a chat',
    run: async () => `${(await times()).opening.toFixed(0)} ms of work`,
  },
  {
    name: 'Interpreted app: choosing all of 1,000 chats',
    async run() {
      const { fewChats, manyChats } = await times();
      const ratio = (manyChats / fewChats).toFixed(2);
      return `${ratio} × the same with a few (${manyChats.toFixed(0)} ms of work)`;
    },
  },
];

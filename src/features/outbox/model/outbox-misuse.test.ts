/*
 * Plays 80 random actions on a scripted phone, then lets the server answer everything and compares
 * what has arrived with what was written. The text of a message is its number, counted up from 1,
 * so order, repeats and losses can be read from the numbers alone. A seed gives the same choices
 * each time, so a failing one can be played again.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '#/shared/lib/seeded-random';
import {
  aMoment,
  idOf,
  mira,
  ONLINE,
  type Outcome,
  ScriptedOutbox,
} from '../testing/scripted-outbox';

/**
 * Twelve of these at once reach the limit for agents and threads, whose repeats are safe only
 * below twelve hours. One alone does not.
 */
const HOUR = 3_600_000;
const OUTCOMES: Outcome[] = ['answered', 'answered', 'answered', 'lost', 'unsent', 'refused'];

/** A restless user on a bad network, with a phone that is often full and ends the app when it likes. */
async function misuse(seed: number, recognisesRepeats: boolean): Promise<string[]> {
  const next = seededRandom(String(seed));
  const integer = (below: number) => Math.floor(next() * below);
  const pick = <Item>(items: readonly Item[]) => items[integer(items.length)] as Item;

  const phone = new ScriptedOutbox(recognisesRepeats);
  phone.outcomeOf = () => pick(OUTCOMES);
  let store = await phone.start();
  /** The messages are numbered: these are the numbers. */
  let written = 0;
  // Those that must not be lost: written while the disk had room, or found on it after a restart.
  const saved = new Set<number>();
  const takenBack = new Set<number>();
  /** Taken back before their server could have them. */
  const takenBackInTime = new Set<number>();

  /** No chat shows those in its composer. */
  const pickMessage = () => {
    const { messages, editing } = store.snapshot();
    const shown = messages.filter((message) => !editing.has(idOf(message)));
    return shown.length > 0 ? pick(shown) : null;
  };
  type Message = NonNullable<ReturnType<typeof pickMessage>>;
  // Being taken back excuses a message for not arriving. Only without a first attempt does it also
  // forbid that it arrives.
  const takeBack = ({ text, firstAttemptAt }: Message) => {
    takenBack.add(Number(text));
    if (firstAttemptAt === null) takenBackInTime.add(Number(text));
  };
  const write = async (fileNames: readonly string[], replaces: readonly string[] = []) => {
    written += 1;
    store.add(mira, await phone.draft(`${written}`, fileNames), replaces);
    if (phone.disk === 'well') saved.add(written);
  };

  const withMessage: ((message: Message) => Promise<void> | void)[] = [
    async function cancel(message) {
      if (message.state !== 'waiting' && message.state !== 'failed') return;
      takeBack(message);
      await store.cancel(idOf(message));
    },
    function cancelUpload(message) {
      store.cancelUpload(idOf(message));
      // Counts as taken back only if the store did stop the upload.
      if (store.snapshot().uploads.get(idOf(message))?.cancelling) takeBack(message);
    },
    async function edit(message) {
      if (!(await store.edit(idOf(message)))) return;
      takeBack(message);
      await write([], [idOf(message)]);
    },
    function retry(message) {
      if (message.state !== 'failed') return;
      // The user wants it sent after all, so it may arrive again.
      takenBackInTime.delete(Number(message.text));
      store.retry(idOf(message));
    },
  ];
  const wait = async () => void (await phone.calm(store));
  const changeMind = async () => {
    const message = pickMessage();
    if (message) await pick(withMessage)(message);
  };
  // One entry is picked per turn, so repeating one makes it likelier: 4 of the 16 write a message,
  // and 1 ends the app.
  const actions: (() => Promise<void> | void)[] = [
    ...[wait, wait, wait, changeMind, changeMind, changeMind, changeMind],
    ...[() => write([]), () => write([]), () => write(['a', 'b']), () => write(['a', 'b'])],
    () => store.setOnline(new Set()),
    () => store.setOnline(ONLINE),
    () => {
      phone.disk = pick(['well', 'full']);
    },
    function sleep() {
      // Whatever leaves the phone arrives soon.
      if (store.snapshot().storing.size === 0) phone.now += pick([1, 12]) * HOUR;
    },
    async function endApp() {
      await aMoment();
      phone.endAfter(integer(12));
      await phone.calm(store);
      phone.disk = 'well';
      store = await phone.start();
      // What a restart finds is on the disk, even if it was written while that was full.
      for (const { text } of store.snapshot().messages) saved.add(Number(text));
    },
  ];
  for (let turn = 0; turn < 80; turn += 1) await pick(actions)();

  phone.outcomeOf = () => 'answered';
  // Offline first, so that coming online is a change whatever the last action was.
  store.setOnline(new Set());
  store.setOnline(ONLINE);
  const left = (await phone.calm(store)).map(({ text }) => Number(text));
  const arrived = phone.arrived.map((text) => Number.parseInt(text, 10));
  const isMissing = (number: number) =>
    !arrived.includes(number) && !left.includes(number) && !takenBack.has(number);
  // Numbers must rise: in 1, 3, 3 the second 3 came twice, and in 1, 3, 2 the 2 is late. The first
  // is compared with 0.
  const isLate = (number: number, index: number) => number <= (arrived[index - 1] ?? 0);
  return [
    ...arrived.filter(isLate).map((number) => `${number} came twice or late`),
    ...arrived.filter((number) => takenBackInTime.has(number)).map((number) => `${number} came`),
    ...[...saved].filter(isMissing).map((number) => `${number} was lost`),
  ];
}

test.each([
  ['recognises repeats', true],
  ['takes each message for a new one', false],
])(
  'misuse loses nothing and repeats nothing, with a server that %s',
  async (_, recognises) => {
    for (let seed = 1; seed <= 100; seed += 1) {
      expect(await misuse(seed, recognises), `seed ${seed}`).toEqual([]);
    }
  },
  30_000,
);

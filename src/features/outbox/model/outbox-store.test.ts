import { expect, test } from 'vitest';
import { seededRandom } from '#/shared/lib/seeded-random';
import { aMoment, idOf, mira, ONLINE, type Outcome, ScriptedOutbox } from '../scripted-outbox';

const textOf = ({ text }: { text: string }) => text;

test.each([
  ['recognises repeats', true],
  ['takes each message for a new one', false],
])('the app may end after any step, with a host that %s', async (_, recognisesRepeats) => {
  const inOrder = ['one', 'two + a + b', 'three'];
  for (let steps = 1, hasEnded = true; hasEnded; steps += 1) {
    const phone = new ScriptedOutbox(recognisesRepeats);
    const drafts = [await phone.draft('two', ['a', 'b']), await phone.draft('three')];
    const store = await phone.start();
    store.setOnline(new Set());
    const misspelt = idOf(store.add(mira, await phone.draft('won')));
    await store.edit(misspelt);
    phone.endAfter(steps);
    store.add(mira, await phone.draft('one'), [misspelt]);
    for (const draft of drafts) store.add(mira, draft);
    store.setOnline(ONLINE);
    await phone.calm(store);
    ({ hasEnded } = phone);
    if (!hasEnded) expect(phone.arrived).toEqual(inOrder);

    const next = await phone.start();
    const saved = next.snapshot().messages.map(textOf);
    const left = (await phone.calm(next)).map(textOf);
    const end = `${steps} steps; saved: ${saved}; left: ${left}`;
    expect(phone.arrived, end).toEqual(inOrder.filter((text) => phone.arrived.includes(text)));
    const versions = new Set([...phone.arrived, ...left].filter((text) => /one|won/.test(text)));
    expect(versions.size, end).toBe(1);
    if (recognisesRepeats && !left.includes('won')) expect(left, end).toEqual([]);
    for (const text of saved.filter((each) => !left.includes(each))) {
      expect(phone.arrived.join(), end).toContain(text);
    }
  }
});

const ACTIONS = [
  ...['write', 'write', 'attach', 'attach', 'wait', 'wait', 'wait', 'end'],
  ...['cancel', 'stop', 'edit', 'retry', 'go offline', 'come online', 'change disk', 'sleep'],
] as const;
const OUTCOMES: Outcome[] = ['answered', 'answered', 'answered', 'lost', 'unsent', 'refused'];

/** A busy user on a bad network, with a full phone that ends the app at any moment. */
async function misuse(seed: number, recognisesRepeats: boolean): Promise<string[]> {
  const next = seededRandom(String(seed));
  const integer = (below: number) => Math.floor(next() * below);
  const pick = <Item>(items: readonly Item[]) => items[integer(items.length)] as Item;
  const phone = new ScriptedOutbox(recognisesRepeats);
  phone.outcomeOf = () => pick(OUTCOMES);
  let store = await phone.start();
  let written = 0;
  const everSaved = new Set<string>();
  /** Before their host could have them. */
  const takenBack = new Set<string>();
  const dropped = new Set<string>();

  for (let turn = 0; turn < 80; turn += 1) {
    const action = pick(ACTIONS);
    const { messages, uploads, storing } = store.snapshot();
    const message = messages.length > 0 ? pick(messages) : null;
    const takeBack = () => {
      if (message?.firstAttemptAt === null) takenBack.add(message.text);
      dropped.add(message?.text ?? '');
    };
    const write = async (files: readonly string[], replaced: readonly string[] = []) => {
      written += 1;
      store.add(mira, await phone.draft(`${written}`, files), replaced);
    };
    if (action === 'write') await write([]);
    else if (action === 'attach') await write(['a', 'b']);
    else if (action === 'wait') await phone.calm(store);
    else if (action === 'go offline') store.setOnline(new Set());
    else if (action === 'come online') store.setOnline(ONLINE);
    else if (action === 'change disk') phone.disk = pick(['well', 'full']);
    else if (action === 'sleep' && storing.size === 0) phone.now += pick([1, 12]) * 3_600_000;
    else if (action === 'end') {
      await aMoment();
      phone.endAfter(integer(12));
      await phone.calm(store);
      phone.disk = 'well';
      store = await phone.start();
      for (const { text } of store.snapshot().messages) everSaved.add(text);
    } else if (message) {
      const id = idOf(message);
      const isAtRest = message.state === 'waiting' || message.state === 'failed';
      if (action === 'cancel' && isAtRest) {
        takeBack();
        await store.cancel(id);
      } else if (action === 'stop') {
        if (uploads.has(id) && !storing.has(id)) takeBack();
        store.cancelUpload(id);
      } else if (action === 'edit' && (await store.edit(id))) {
        takeBack();
        await write([], [id]);
      } else if (action === 'retry' && message.state === 'failed') {
        takenBack.delete(message.text);
        store.retry(id);
      }
    }
  }

  phone.outcomeOf = () => 'answered';
  store.setOnline(new Set());
  store.setOnline(ONLINE);
  const left = (await phone.calm(store)).map(textOf);
  const arrived = phone.arrived.map((text) => Number.parseInt(text, 10));
  const isThere = (text: string) => arrived.includes(Number(text)) || left.includes(text);
  return [
    ...arrived
      .filter((text, index) => text <= (arrived[index - 1] ?? 0))
      .map((text) => `${text} came twice or late`),
    ...[...takenBack]
      .filter((text) => arrived.includes(Number(text)))
      .map((text) => `${text} was taken back`),
    ...[...everSaved]
      .filter((text) => !isThere(text) && !dropped.has(text))
      .map((text) => `${text} was lost`),
  ];
}

test.each([
  ['recognises repeats', true],
  ['takes each message for a new one', false],
])(
  'nothing is lost or comes twice in bad use, with a host that %s',
  async (_, recognises) => {
    for (let seed = 1; seed <= 100; seed += 1) {
      expect(await misuse(seed, recognises), `seed ${seed}`).toEqual([]);
    }
  },
  30_000,
);

/*
 * Runs the outbox store against a scripted phone whose disk, clock and request outcomes the tests
 * set, and checks what arrived and what is left. A test usually starts a store, adds drafts, and
 * lets the phone come to rest with `calm`, which gives the messages still held. Starting again on
 * the same phone stands for a restart of the app, so only what reached the disk carries over. The
 * boolean given to the phone says whether its server recognises a repeated message; with false, a
 * second sending would show up as another arrival.
 */
import { expect, test, vi } from 'vitest';
import { files } from '#/platform/files';
import { idOf, mira, ONLINE, type Outcome, ScriptedOutbox } from '../testing/scripted-outbox';
import type { OutboxStore } from './outbox-store';

const textOf = ({ text }: { text: string }) => text;

test.each([
  ['recognises repeats', true],
  ['takes each message for a new one', false],
])('the app may end after any step, with a server that %s', async (_, recognisesRepeats) => {
  const inOrder = ['one', 'two + a + b', 'three'];
  // One more step is allowed in each round, until a round gets through without the app ending.
  // `hasEnded` starts as true only to let the first round in.
  for (let steps = 1, hasEnded = true; hasEnded; steps += 1) {
    const phone = new ScriptedOutbox(recognisesRepeats);
    const drafts = [await phone.draft('two', ['a', 'b']), await phone.draft('three')];
    const store = await phone.start();
    // With no server online, 'won' stays waiting, so `edit` can still take it back before it
    // leaves.
    store.setOnline(new Set());
    const misspelt = idOf(store.add(mira, await phone.draft('won')));
    await store.edit(misspelt);
    // Drafted before the countdown begins, like the other two, so that the steps are spent on
    // adding and sending.
    const one = await phone.draft('one');
    phone.endAfter(steps);
    const safe: string[] = [];
    for (const draft of [one, ...drafts]) {
      store.add(mira, draft, draft === one ? [misspelt] : []);
      // From here on, its composer has forgotten it.
      if (!phone.hasEnded) safe.push(draft.text);
    }
    store.setOnline(ONLINE);
    await phone.calm(store);
    ({ hasEnded } = phone);
    // Only the round that was not cut short must have delivered all three by now; the others are
    // judged after the restart.
    if (!hasEnded) expect(phone.arrived).toEqual(inOrder);

    const next = await phone.start();
    const saved = next.snapshot().messages.map(textOf);
    const left = (await phone.calm(next)).map(textOf);
    const end = `${steps} steps; saved: ${saved}; left: ${left}`;
    // Filtering the expected order by what arrived checks order and repeats at once: 'one'
    // arriving twice would be compared with a single 'one', and fail.
    expect(phone.arrived, end).toEqual(inOrder.filter((text) => phone.arrived.includes(text)));
    // 'won' and 'one' are two versions of one message. Neither may be lost, and both must not
    // survive; 'one' both arrived and left still counts as one version.
    const versions = new Set([...phone.arrived, ...left].filter((text) => /one|won/.test(text)));
    expect(versions.size, end).toBe(1);
    // A 'won' that is still left was taken back for editing, so it is held for the user and may
    // keep back those behind it. A server that takes repeats for new messages may also leave some
    // unsent.
    if (recognisesRepeats && !left.includes('won')) expect(left, end).toEqual([]);
    // Whatever was saved, or forgotten by its composer, must be either still here or at the
    // server. The joined text lets 'two' match 'two + a + b'.
    for (const text of [...saved, ...safe].filter((each) => !left.includes(each))) {
      expect(phone.arrived.join(), end).toContain(text);
    }
  }
});

type Scene = (phone: ScriptedOutbox, store: OutboxStore) => Promise<void>;

const addOffline = async (phone: ScriptedOutbox, store: OutboxStore, text: string) => {
  store.setOnline(new Set());
  return idOf(store.add(mira, await phone.draft(text)));
};

/** Something happens just when the server has the file of a message. */
async function addAnd(phone: ScriptedOutbox, store: OutboxStore, act: (id: string) => void) {
  const draft = await phone.draft('photo', ['a']);
  phone.outcomeOf = (request) => {
    // Deferred, so that `act` runs after the current code has finished: `id` is assigned only
    // further down, and reading it earlier would throw.
    if (request === 'upload') setImmediate(() => act(id));
    return 'answered';
  };
  const id = idOf(store.add(mira, draft));
  return phone.calm(store);
}

// After each scene the app ends, and starts again on a phone that is well.
test.each<[string, Scene, { arrived: string[]; left: string[] }]>([
  [
    'an upload that the user has just cancelled does not go on',
    async (phone, store) => {
      phone.outcomeOf = () => 'pending';
      const { clientMessageId } = store.add(mira, await phone.draft('photo', ['a']));
      await phone.whenQuiet();
      store.cancelUpload(clientMessageId);
    },
    { arrived: [], left: ['photo'] },
  ],
  [
    'a cancel counts until the message itself leaves',
    async (phone, store) => {
      // The abort comes between the upload and the storing request, where `beforeStore` looks at
      // the signal. As storing has not begun, the queue puts `firstAttemptAt` back to null.
      const [message] = await addAnd(phone, store, (id) => store.cancelUpload(id));
      expect(message).toMatchObject({ state: 'failed', returned: true, firstAttemptAt: null });
      expect(phone.drafts.size).toBe(0);
    },
    { arrived: [], left: ['photo'] },
  ],
  [
    'nothing goes to a server that the user has left',
    async (phone, store) => {
      await addAnd(phone, store, () => void store.forgetTargets(() => true));
    },
    { arrived: [], left: [] },
  ],
  [
    'what was taken back on a full disk stays back, though a new message finds no room',
    async (phone, store) => {
      const id = await addOffline(phone, store, 'old');
      phone.disk = 'full';
      await addOffline(phone, store, 'long '.repeat(1000));
      await store.cancel(id);
    },
    { arrived: [], left: [] },
  ],
  [
    'the earlier version of a message stays until the new one can be saved with its file',
    async (phone, store) => {
      const id = await addOffline(phone, store, 'earlier');
      await store.edit(id);
      phone.disk = 'full';
      // The new message's file can't be saved, so `hasWhole` does not hold for it and the version
      // it replaces is not dropped.
      store.add(mira, await phone.draft('new', ['a']), [id]);
      await phone.calm(store);
    },
    { arrived: [], left: ['earlier', 'new'] },
  ],
  [
    'new messages go out from a phone that can save nothing',
    async (phone, store) => {
      phone.disk = 'broken';
      // `beforeStore` holds a message back only if its disk copy still lacks the attempt. This one
      // has no disk copy at all, so no restart could send it again.
      store.add(mira, await phone.draft('new', ['a']));
      await phone.calm(store);
      expect(store.snapshot().storageFailed).toBe(true);
    },
    { arrived: ['new + a'], left: [] },
  ],
  [
    'a saved one waits until its attempt can be saved',
    async (phone, store) => {
      await addOffline(phone, store, 'old');
      // The disk still holds 'old' without an attempt. Sending it now would let a restart send it
      // twice, so `beforeStore` throws the disk's failure instead.
      phone.disk = 'broken';
      store.setOnline(ONLINE);
      const [message] = await phone.calm(store);
      expect(message).toMatchObject({ state: 'failed', error: expect.stringContaining('EIO') });
    },
    { arrived: ['old'], left: [] },
  ],
])('%s', async (_, scene, expected) => {
  const phone = new ScriptedOutbox(false);
  await scene(phone, await phone.start());
  Object.assign(phone, { disk: 'well', outcomeOf: () => 'answered' });
  const left = await phone.calm(await phone.start());
  expect({ arrived: phone.arrived, left: left.map(textOf) }).toEqual(expected);
});

test('what is sent before the saved messages could be read goes out once, behind them', async () => {
  const phone = new ScriptedOutbox(false);
  await addOffline(phone, await phone.start(), 'old');
  for (const text of ['new', 'newer']) {
    phone.now += 1000;
    const store = await phone.open();
    store.add(mira, await phone.draft(text, [text]));
    const mistake = idOf(store.add(mira, await phone.draft('mistake')));
    await store.cancel(mistake);
  }
  // The second run would bring out anything that the first had sent but left on the disk as
  // unsent.
  for (let run = 1; run <= 2; run += 1) await phone.calm(await phone.start());
  expect(phone.arrived).toEqual(['old', 'new + new', 'newer + newer']);
});

test('a message is on the disk with its files before the composer forgets it', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  phone.outcomeOf = () => 'pending';
  store.add(mira, await phone.draft('photo', ['a']));
  // No await stands between `add` and this, so whatever `add` puts off until later can't help the
  // message survive.
  phone.endAfter(0);
  const next = await phone.start();
  const kept = next.snapshot().messages.flatMap((message) => next.readFiles(message));
  expect(kept.map(({ uri }) => files.readText(uri))).toEqual(['a']);
});

test('a browser that tells late of a file without room has the words, and the earlier version too', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  const id = await addOffline(phone, store, 'earlier');
  await store.edit(id);
  const draft = await phone.draft('new', ['a', 'b']);
  // Only one of the two files is refused, which is why the new message comes back with one file,
  // beside the earlier version.
  vi.spyOn(files, 'saved').mockRejectedValueOnce(new Error('QuotaExceededError'));
  const message = store.add(mira, draft, [id]);
  await phone.whenQuiet();
  const [lost] = store.readFiles(message);
  files.delete(lost?.uri ?? '');
  expect(store.snapshot().storageFailed).toBe(true);
  const left = await phone.calm(await phone.start());
  expect(left.map(({ text, files: kept }) => [text, kept.length])).toEqual([
    ['earlier', 0],
    ['new', 1],
  ]);
});

test('where a disk has room for the words alone, they wait for the user, who learns why', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  await addOffline(phone, store, 'old');
  phone.disk = 'full';
  store.add(mira, await phone.draft('new', ['a']));
  await phone.calm(store);
  phone.disk = 'well';
  const [message] = await phone.calm(await phone.start());
  const error = 'The file is no longer available.';
  expect(message).toMatchObject({ text: 'new', files: [], state: 'failed', error });
});

test.each([
  ['twelve hours pass during an upload', 12],
  ['the clock was set back, so that nobody knows how many', -12],
])('no server is trusted to know a message after twelve hours: %s', async (_, hours) => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  phone.outcomeOf = (request) => {
    // The first upload leaves the clock alone, since nothing has arrived. After the lost answer
    // the message goes again, and its upload moves the clock by 12 × 3,600,000 = 43,200,000 ms, so
    // the check in `beforeStore` stops the second sending.
    if (request === 'upload' && phone.arrived.length > 0) phone.now += hours * 3_600_000;
    return request === 'send' ? 'lost' : 'answered';
  };
  const { clientMessageId } = store.add(mira, await phone.draft('photo', ['a']));
  await phone.calm(store);
  store.retry(clientMessageId);
  const [message] = await phone.calm(store);
  expect(message).toMatchObject({ state: 'failed', repeatSafe: false, error: null });
  expect(phone.arrived).toEqual(['photo + a']);
});

test('a message goes again when its connection ends and the next one is there at once', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  // 'one' is lost and then answered; 'two', which waits behind it, is unsent and then answered by
  // default. Each uses up its single immediate repeat.
  const outcomes: Outcome[] = ['lost', 'answered', 'unsent'];
  phone.outcomeOf = () => outcomes.shift() ?? 'answered';
  for (const text of ['one', 'two']) store.add(mira, await phone.draft(text));
  expect(await phone.calm(store)).toEqual([]);
  expect(phone.arrived).toEqual(['one', 'two']);
});

test('a message waits for a server that counts as online all the while, and can’t be reached', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  const outcomes: Outcome[] = ['unsent', 'unsent', 'unsent', 'lost', 'unsent'];
  phone.outcomeOf = () => {
    // Longer than the queue's 5,000 ms, so an 'unsent' counts as having waited and leads back to
    // waiting, however often it happens. The 'lost' one uses the single repeat, and the 'unsent'
    // after it keeps that mark.
    phone.now += 15_000;
    return outcomes.shift() ?? 'answered';
  };
  store.add(mira, await phone.draft('hello'));
  expect(await phone.calm(store)).toEqual([]);
  expect(phone.arrived).toEqual(['hello']);
});

test('a file for which no answer comes goes to its server once more', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  const outcomes: Outcome[] = ['late'];
  phone.outcomeOf = () => outcomes.shift() ?? 'answered';
  store.add(mira, await phone.draft('photo', ['a']));
  expect(await phone.calm(store)).toEqual([]);
  expect(phone.arrived).toEqual(['photo + a']);
});

test('a server that refuses a message does not have it, so the user can send it again', async () => {
  const phone = new ScriptedOutbox(false);
  const store = await phone.start();
  phone.outcomeOf = (request) => (request === 'send' ? 'refused' : 'answered');
  const id = idOf(store.add(mira, await phone.draft('hello')));
  const [message] = await phone.calm(store);
  // `beforeStore` had noted an attempt, but a refusal proves that the server has nothing, so the
  // queue takes the note back. Otherwise `retry` would turn the message down with this server.
  expect(message).toMatchObject({ state: 'failed', firstAttemptAt: null });
  expect(message?.error).toContain('refused');
  phone.outcomeOf = () => 'answered';
  store.retry(id);
  await phone.calm(store);
  expect(phone.arrived).toEqual(['hello']);
});

/*
 * Plays through what becomes of messages that could not be sent: they come back to the composer,
 * go out again, or are dropped once they turn out to have arrived. `open` starts a scripted outbox
 * and enters a thread, and the helpers it returns write, send and read as the screen would. A test
 * sets `phone.outcomeOf` before it sends, waits until the phone is quiet, and then looks at the
 * composer, the stored messages and `phone.arrived`.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetComposers, keptComposer } from '#/features/composer/model/kept-composers';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import {
  ONLINE,
  type Outcome,
  ScriptedOutbox,
  thread,
} from '#/features/outbox/testing/scripted-outbox';
import {
  closeCaches,
  flushCaches,
  openCaches,
} from '#/features/workspace/model/caches/workspace-caches';
import { databases } from '#/platform/database';
import { createThreadDraft } from './thread-draft';

// Composers and caches outlive a single test, so both are started afresh. The databases are
// awaited before the caches are opened again.
beforeEach(async () => {
  forgetComposers();
  await databases.loading;
  closeCaches();
  openCaches();
});

/**
 * `phone` outlasts the stores it starts: a second `phone.start()` plays the app starting again
 * with what was kept.
 */
async function open() {
  const phone = new ScriptedOutbox(true);
  return { phone, ...enter(await phone.start(), phone) };
}

/** The screen of a thread, which takes note of whatever changes. */
function enter(store: OutboxStore, phone: ScriptedOutbox, taskId = thread.taskId) {
  const composer = keptComposer({ ...thread, taskId });
  const draft = createThreadDraft(composer, store, { ...thread, taskId });
  // Put off to a microtask, so that the refill runs after the store has finished telling its
  // subscribers, not in the middle of it.
  store.subscribe(() => queueMicrotask(draft.refill));
  composer.files.store.subscribe(() => queueMicrotask(draft.refill));
  // No change announces what was already waiting when the screen opens, so the first refill is
  // made by hand.
  draft.refill();
  const text = () => composer.draft.getState().text;
  // Replaces the whole text and refills at once, so after `write('')` the next waiting text can be
  // read straight away.
  const write = (words: string) => {
    composer.draft.setState({ text: words });
    draft.refill();
  };
  const files = () => composer.files.store.getState().items;
  return {
    draft,
    store,
    text,
    write,
    files,
    /** Sends several at once, each with the same fate. */
    async send(outcome: Outcome, ...texts: string[]): Promise<string[]> {
      // Only the sending itself meets the given fate; other requests succeed. The setting stays in
      // force after `send` returns, until it is changed.
      phone.outcomeOf = (request) => (request === 'send' ? outcome : 'answered');
      // All are sent before the wait, so they are under way together.
      const ids = texts.map((words) => draft.send({ text: words, files: files() }, 0));
      await phone.calm(store);
      return ids;
    },
  };
}

test('texts that could not be sent come back one by one, and never over what is being written', async () => {
  const { phone, draft, store, text, write } = await open();
  phone.outcomeOf = () => 'refused';
  for (const words of ['A', 'B']) draft.send({ text: words, files: [] }, 0);
  // Written while A and B are still under way, so their return finds the composer in use.
  write('C');
  await phone.calm(store);
  const seen = [text()];
  // Each clearing makes room for the next text. Clearing one that has come back also gives it up,
  // which is why nothing is left in the end.
  while (text() !== '') {
    write('');
    seen.push(text());
  }
  expect(seen).toEqual(['C', 'A', 'B', '']);
  expect(await phone.calm(store)).toEqual([]);
});

test('a text that is sent again is the same message to its server, until it says something else', async () => {
  const { phone, text, write, send } = await open();
  const [id] = await send('lost', 'Go');
  expect(text()).toBe('Go');
  // Blanks around the text do not make it a new message. `lost` means that the text arrived but
  // its answer did not: the same id goes out twice, yet `arrived` holds Go once.
  expect(await send('lost', ' Go ')).toEqual([id]);
  write('Go now');
  expect(await send('answered', 'Go now')).not.toEqual([id]);
  expect(phone.arrived).toEqual(['Go', 'Go now']);
});

test('what is dictated leaves a text in the composer that has come back there', async () => {
  const { phone, draft, store, text, send } = await open();
  await send('refused', 'A');
  phone.outcomeOf = () => 'answered';
  // Goes out past the composer: B arrives, while A stays where it is and is not sent along.
  draft.sendBeside({ text: 'B', files: [] }, 0);
  await phone.calm(store);
  expect([text(), phone.arrived]).toEqual(['A', ['B']]);
});

test('what has come back goes out with the user alone, whatever becomes of its server', async () => {
  const { phone, store, text, send } = await open();
  await send('unsent', 'A', 'B');
  phone.outcomeOf = () => 'answered';
  // The server goes away and comes back, which must not set off another try for A or B.
  for (const online of [new Set<string>(), ONLINE]) store.setOnline(online);
  await phone.calm(store);
  expect([text(), phone.arrived]).toEqual(['A', []]);
});

test('files come back with their message, and go again with it', async () => {
  const { phone, store, draft, files, text, send } = await open();
  // Only the message fails; the requests for its files succeed.
  phone.outcomeOf = (request) => (request === 'send' ? 'unsent' : 'answered');
  const { files: chosen } = await phone.draft('', ['a', 'b']);
  const id = draft.send({ text: '', files: chosen }, 0);
  await phone.calm(store);
  expect([text(), files().map(({ name }) => name)]).toEqual(['', ['a', 'b']]);
  // The same id although the text is empty: the files that came back tie it to the first try. ` +
  // a + b` is how the scripted outbox writes down the empty text with its two files.
  expect(await send('answered', '')).toEqual([id]);
  expect([phone.arrived, files()]).toEqual([[' + a + b'], []]);
});

test('the same words sent twice on purpose are two messages, also when both fail', async () => {
  const { phone, send } = await open();
  // Both fail and wait with equal words. Each later `Go` must take up one of them: were they
  // matched as one, only a single Go would arrive.
  await send('unsent', 'Go', 'Go');
  await send('answered', 'Go');
  await send('answered', 'Go');
  expect(phone.arrived).toEqual(['Go', 'Go']);
});

test('a text that has arrived after all leaves the composer, unless the user has changed it', async () => {
  const { phone, store, draft, text, write, send } = await open();
  await send('lost', 'A', 'B');
  // The callback tells how often a message's words stand in the thread. A is there once and is
  // dropped; B is not there, so it moves up into the composer.
  draft.settle((message) => (message.text === 'A' ? 1 : 0));
  await phone.whenQuiet();
  expect(text()).toBe('B');
  write('B and more');
  // B now counts as arrived and leaves the store, but the words the user has added to it stay.
  draft.settle(() => 1);
  expect([text(), store.snapshot().messages]).toEqual(['B and more', []]);
});

test('where the same was said twice and one has arrived, the other one is still missing', async () => {
  const { phone, store, draft, send } = await open();
  const saysOnce = () => 1;
  // The first request is lost and the second one answered.
  const outcomes: Outcome[] = ['lost', 'answered'];
  phone.outcomeOf = () => outcomes.shift() ?? 'answered';
  for (const text of ['Go', 'Go']) draft.send({ text, files: [] }, 0);
  await phone.calm(store);
  // The thread says Go once, and the answered message accounts for that, so the lost one has to
  // stay.
  draft.settle(saysOnce);
  expect(store.snapshot().messages).toHaveLength(1);
  // Here both are lost, and the count of one settles only one of them.
  await send('lost', 'Stop', 'Stop');
  draft.settle(saysOnce);
  expect(store.snapshot().messages.filter(({ text }) => text === 'Stop')).toHaveLength(1);
});

test('whoever comes back to a thread finds there what was not sent, also once the app has ended', async () => {
  const { phone, write, send } = await open();
  await send('unsent', 'A', 'B');
  write('Just typed');
  // There is no `flushCaches` before this, so the words just typed go with the composers, and what
  // was not sent comes back instead.
  forgetComposers();
  const store = await phone.start();
  // Another thread of the same agent must not receive these texts.
  expect(enter(store, phone, 'press').text()).toBe('');
  const later = enter(store, phone);
  await phone.whenQuiet();
  expect(later.text()).toBe('A');
});

/** The app ends, and the user comes back to the thread. */
async function startAnew(phone: ScriptedOutbox) {
  // Composers are dropped and a new store is started on the same phone, so what shows up
  // afterwards comes from what was kept.
  forgetComposers();
  const next = enter(await phone.start(), phone);
  await phone.whenQuiet();
  return next;
}

test('what is kept for the next start is there once, whether it was sent before or not', async () => {
  const { phone, write } = await open();
  write('Just typed');
  // Without this, the typed words might not be stored yet when the app ends.
  flushCaches();
  const next = await startAnew(phone);
  expect(next.text()).toBe('Just typed');
  await next.send('unsent', 'A');
  const later = await startAnew(phone);
  expect(later.text()).toBe('A');
  // A is now kept as a message that has come back. Once it is answered the composer is empty, so
  // no second copy was left over from the draft.
  await later.send('answered', 'A');
  expect([later.text(), phone.arrived]).toEqual(['', ['A']]);
});

// An `unsent` message never reached the server, so the new words can replace it. A `lost` one may
// be there already, so A is kept as well and comes up after the new words.
test.each<[string, Outcome, string[]]>([
  ['in place of the old ones', 'unsent', ['A and more']],
  ['beside the old ones, which its server may have', 'lost', ['A and more', 'A']],
])('new words for a message that has come back outlast the app: %s', async (_, outcome, texts) => {
  const { phone, write, send } = await open();
  await send(outcome, 'A');
  write('A and more');
  flushCaches();
  const { text, write: change } = await startAnew(phone);
  const seen = [text()];
  // Clears the composer until nothing more comes up, to list all texts that were kept.
  while (text() !== '') {
    change('');
    seen.push(text());
  }
  expect(seen).toEqual([...texts, '']);
});

test('an answer that is on its way when the app ends stands in the composer again', async () => {
  const { phone, draft } = await open();
  // The promise never settles, which leaves the answer under way when the app ends.
  void draft.answer('Blue', () => new Promise(() => {}));
  expect((await startAnew(phone)).text()).toBe('Blue');
});

test('what is used as an answer comes back when it reaches nobody', async () => {
  const { phone, store, draft, text, send } = await open();
  await send('unsent', 'Blue');
  await draft.answer('Blue', async () => 'refused');
  // The refused answer is back in the composer and its message is still stored. Only the answer
  // that is sent, below, clears both.
  expect([text(), (await phone.calm(store)).length]).toEqual(['Blue', 1]);
  await draft.answer('Blue', async () => 'sent');
  expect([text(), await phone.calm(store)]).toEqual(['', []]);
});

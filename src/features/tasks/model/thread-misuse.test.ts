/*
 * Plays random but repeatable sessions against a thread's composer and its outbox, then looks for
 * messages that got lost or arrived twice. Each seed drives 60 turns of writing, sending, waiting,
 * pausing and ending the app, with scripted outcomes for what is sent. At the end everything is
 * let through, and what arrived is held against what had to survive.
 */
import { expect, test } from 'vitest';
import { forgetComposers, keptComposer } from '#/features/composer/model/kept-composers';
import { type Outcome, ScriptedOutbox, thread } from '#/features/outbox/testing/scripted-outbox';
import { drafts } from '#/features/workspace/model/caches/draft-cache';
import { closeCaches, openCaches } from '#/features/workspace/model/caches/workspace-caches';
import { databases } from '#/platform/database';
import { seededRandom } from '#/shared/lib/seeded-random';
import { createThreadDraft } from './thread-draft';

/**
 * An outcome listed twice is picked twice as often: two sends in five are answered.
 */
const OUTCOMES: Outcome[] = ['answered', 'answered', 'lost', 'unsent', 'refused'];

/** A user who sends, changes what has come back, and has a phone that ends the app when it likes. */
async function misuse(seed: number): Promise<string[]> {
  const next = seededRandom(String(seed));
  const integer = (below: number) => Math.floor(next() * below);
  const pick = <Item>(items: readonly Item[]) => items[integer(items.length)] as Item;
  closeCaches();
  openCaches();
  const phone = new ScriptedOutbox(true);
  phone.outcomeOf = () => pick(OUTCOMES);

  async function start() {
    // Drafts not yet flushed are dropped and composers forgotten, so a start finds only what had
    // really been kept.
    drafts.discardPending();
    forgetComposers();
    const store = await phone.start();
    const composer = keptComposer(thread);
    const draft = createThreadDraft(composer, store, thread);
    // The refill waits for a microtask, so a store change in the middle of `send` is handled after
    // `send` has emptied the composer.
    store.subscribe(() => queueMicrotask(draft.refill));
    draft.refill();
    return { store, composer, draft };
  }
  let app = await start();
  const text = () => app.composer.draft.getState().text;

  /** The messages are numbered. */
  let written = 0;
  /** Sent, or kept for the next start. */
  const safe = new Set<string>();
  /** By the old words, the new ones. */
  const replaced = new Map<string, string>();
  const write = () => {
    written += 1;
    // Writing over words that stand in the composer replaces them: those old words need not arrive
    // any more if the new ones do.
    if (text() !== '') replaced.set(text(), `${written}`);
    app.composer.draft.setState({ text: `${written}` });
    app.draft.refill();
  };
  const send = () => {
    if (text() === '') write();
    safe.add(text());
    app.draft.send({ text: text(), files: [] }, 0);
  };
  const wait = async () => void (await phone.calm(app.store));
  const actions: (() => Promise<void> | void)[] = [
    ...[write, write, send, send, send, send, wait, wait],
    function pause() {
      drafts.flush();
      // Words that were never sent must survive an ending only from here on, after the flush.
      safe.add(text());
    },
    async function endApp() {
      phone.endAfter(integer(14));
      await wait();
      app = await start();
    },
  ];
  for (let turn = 0; turn < 60; turn += 1) await pick(actions)();

  // From now on nothing fails, so whatever still comes back to the composer is sent until it stays
  // empty.
  phone.outcomeOf = () => 'answered';
  for (await wait(); text() !== ''; await wait()) send();
  const { arrived } = phone;
  // Follows the replacements: with 3 replaced by 5 and 5 by 8, an arrived 8 accounts for 3 as
  // well. A word without a successor ends the search through the empty default.
  const isThere = (words = ''): boolean =>
    words !== '' && (arrived.includes(words) || isThere(replaced.get(words)));
  return [
    ...[...safe].filter((words) => words !== '' && !isThere(words)).map((words) => `${words} lost`),
    ...arrived
      .filter((words, place) => arrived.indexOf(words) < place)
      .map((one) => `${one} twice`),
  ];
}

test('whatever a thread refuses and whenever the app ends, each message is there once', async () => {
  await databases.loading;
  for (let seed = 1; seed <= 150; seed += 1) {
    expect(await misuse(seed), `seed ${seed}`).toEqual([]);
  }
});

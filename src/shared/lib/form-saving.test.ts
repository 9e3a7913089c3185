/*
 * Runs whole presses of a form through `formSaving` and a real change runner, against a fake
 * server that holds one note. What went out last, the latest known record and the runner outlive a
 * press, as they would on a page, while `formSaving` is called anew each time. The tests lose or
 * refuse answers, or change the note from outside, and then check what a further press leaves on
 * the server.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { TransportError } from '#/team-client/links/transport-error';
import { createChangeRunner } from './change-runner';
import { draftIn, openForm } from './form-rules';
import { type FormServer, formSaving } from './form-saving';

afterEach(() => {
  vi.useRealTimers();
});

type Note = { title: string; text: string; revision: number };
type Draft = Pick<Note, 'title' | 'text'>;

const TEA: Note = { title: 'Tea', text: 'Black', revision: 1 };
const FAILURES = {
  lost: new TransportError('disconnected', 'Gone.'),
  refused: new TransportError('http', 'No.', { status: 409 }),
};

const draftOf = (note: Note | null): Draft => ({
  title: note?.title ?? '',
  text: note?.text ?? '',
});

/** A server with one note, and a form over it as a page holds it. */
function openNote(note: Note | null, rules: Partial<FormServer<Note, Draft, Draft>> = {}) {
  const server = { note, made: 0, answers: [] as ('lost' | 'refused')[], isAway: false };
  const latest = { current: note };
  let form = openForm(draftOf(note));
  let sent: Draft | null = null;
  const runner = createChangeRunner(() => {});

  const save = async (input: Draft, record: Note | null) => {
    const fault = server.answers.shift();
    // A record with an old revision is refused before anything is stored, whereas "lost" throws
    // only after the note has been replaced.
    if (fault === 'refused' || (record && record.revision !== server.note?.revision)) {
      throw FAILURES.refused;
    }
    if (!record) server.made += 1;
    server.note = { ...input, revision: (record?.revision ?? 0) + 1 };
    if (fault) throw FAILURES[fault];
    return server.note;
  };
  const find = async () => {
    if (server.isAway) throw FAILURES.lost;
    return server.note;
  };
  const press = async (typed: Partial<Draft>) => {
    // Typed fields add up over the presses, so a later press sends the earlier ones as well.
    form = { ...form, typed: { ...form.typed, ...typed } };
    const saving = formSaving(
      { draftOf, inputOf: (draft) => draft, save, find, ...rules },
      {
        form,
        input: draftIn(form),
        sent,
        onSent: (draft) => {
          sent = draft;
        },
        latest,
      },
    );
    return (await runner.run(saving.send, saving.rules)) === 'done';
  };
  return { server, press };
}

test('a new one whose answer got lost takes what was changed since, and what was cleared', async () => {
  const { server, press } = openNote(null);
  server.answers = ['lost'];
  server.isAway = true;
  expect(await press({ title: 'Tea', text: 'Black' })).toBe(false);
  expect(await press({ title: 'Chai' })).toBe(false);
  server.isAway = false;
  // The look now finds the note of the first press. The draft is compared with what went out then,
  // "Tea" and "Black", so the emptied text counts as a change, and the note is updated with `made`
  // still at 1.
  expect(await press({ text: '' })).toBe(true);
  expect(server).toMatchObject({ made: 1, note: { title: 'Chai', text: '' } });
});

test('a change whose answer got lost can be taken back', async () => {
  const { server, press } = openNote(TEA);
  server.answers = ['lost'];
  server.isAway = true;
  expect(await press({ title: 'Chai' })).toBe(false);
  server.isAway = false;
  // "Tea" is what the form was opened with, and would be no change against that. Against "Chai",
  // which went out last, it is one.
  expect(await press({ title: 'Tea', text: 'Green' })).toBe(true);
  expect(server.note).toMatchObject({ title: 'Tea', text: 'Green' });
});

test('what somebody else has changed meanwhile stays', async () => {
  const { server, press } = openNote(TEA);
  server.note = { ...TEA, text: 'Green', revision: 2 };
  // Revision 1 meets revision 2 and is refused. The runner then reads the note again, so the next
  // press puts "Chai" over the new record and keeps "Green".
  expect(await press({ title: 'Chai' })).toBe(false);
  expect(await press({})).toBe(true);
  expect(server.note).toMatchObject({ title: 'Chai', text: 'Green' });
});

test('what nobody tells of is read first, and what does not go with it is not saved', async () => {
  const { server, press } = openNote(TEA, {
    readsFirst: true,
    inputOf: (draft) => (draft.title === draft.text ? null : draft),
  });
  server.note = { ...TEA, text: 'Chai', revision: 2 };
  // The read before the save brings in the text "Chai", which equals the typed title. `inputOf`
  // then gives null, and nothing is sent.
  expect(await press({ title: 'Chai' })).toBe(false);
  expect(server.note).toMatchObject({ title: 'Tea', text: 'Chai' });
  expect(await press({ title: 'Milk' })).toBe(true);
  expect(server.note).toMatchObject({ title: 'Milk', text: 'Chai' });
});

test('where a new one is refused, that of somebody else is left alone', async () => {
  const { server, press } = openNote(null);
  server.answers = ['refused', 'refused'];
  server.note = TEA;
  expect(await press({ title: 'Tea' })).toBe(false);
  // After a refusal, a note that was found is taken over only where a record was known before.
  // Here there was none, so this press asks for a new one again.
  expect(await press({ text: 'Mine' })).toBe(false);
  expect(server.note).toBe(TEA);
});

test.each([
  ['has not failed while a large file holds it up', 120_000, true],
  ['has failed when nobody said that it may take long', undefined, false],
])('a save that is answered after a minute %s', async (_, answerMs, isSaved) => {
  vi.useFakeTimers();
  const { press } = openNote(TEA, {
    answerMs: () => answerMs,
    // This save leaves the server's note as it was, so each look finds the old title. With 120
    // seconds allowed, the runner goes on waiting after the looks at 20 and 40 until the answer
    // comes at 60; without them, it gives up at 20.
    save: (draft) =>
      new Promise((answer) => {
        setTimeout(() => answer({ ...draft, revision: 2 }), 60_000);
      }),
  });
  const saved = press({ title: 'Chai' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await saved).toBe(isSaved);
});

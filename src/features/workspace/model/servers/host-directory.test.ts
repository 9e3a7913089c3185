/*
 * Tests how the account's list of servers is merged with what the app already holds. Requests stay
 * open until a test answers them, which makes it possible to join or leave a server while a list
 * is still on its way. The tests wait for the number of requests, answer one by its index, and
 * then look at the shared store. What matters is that an outdated list never undoes the user's own
 * step.
 */
import * as Effect from 'effect/Effect';
import { expect, test, vi } from 'vitest';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import { exampleHost, exampleServer, exampleWorkspace } from '../../testing/sample-hosts';
import { createHostDirectory } from './host-directory';
import { createKnownHosts } from './known-hosts';

/** An account whose lists come when the test says so. */
function openDirectory(...ids: string[]) {
  const held = exampleWorkspace(...ids.map((id) => exampleServer(id)));
  const known = createKnownHosts();
  // Filled in the order of the requests, so answers[1] belongs to the second one.
  const answers: { resolve(hosts: RemoteHost[]): void; reject(error: unknown): void }[] = [];
  // Marks the purged servers as removed in the shared record, which the test about leaving reads
  // afterwards.
  const purge = vi.fn((serverIds: ReadonlySet<string>) => {
    for (const id of serverIds) known.remove(id);
  });
  const hosts = createHostDirectory({
    held,
    known,
    listHosts: () =>
      Effect.tryPromise({
        // The promise is made anew on each run of the effect, so every request gets its own entry
        // in the answers.
        try: () =>
          new Promise<RemoteHost[]>((resolve, reject) => answers.push({ resolve, reject })),
        catch: (error) => error,
      }),
    pairedHostId: 'paired',
    sortByPreference: (servers) => [...servers].reverse(),
    purge,
    serverLeft: vi.fn(),
    leaveConversations: vi.fn(),
  });
  // Sets off the first request, which is why the tests wait for one before doing anything else.
  hosts.setActive(true);
  // Requests are not made synchronously, so the test has to wait until this many have arrived.
  const asked = (count: number) => vi.waitFor(() => expect(answers).toHaveLength(count));
  const listed = () => held.getState().servers.map(({ id }) => id);
  return { held, known, hosts, answers, purge, asked, listed };
}

test('the list replaces the servers, and keeps what is known of their links', async () => {
  const { held, answers, purge, asked, listed } = openDirectory('gone', 'kept');
  // Gives the servers a link state that the account's list does not carry, to see whether it
  // survives the merge.
  held.setState(({ servers }) => ({
    servers: servers.map((server) => ({ ...server, state: 'online' })),
  }));
  await asked(1);
  answers[0]?.resolve([exampleHost('paired'), exampleHost('kept', { name: 'New name' })]);
  await vi.waitFor(() => expect(held.getState().serverDirectoryState).toBe('ready'));
  // The order is that of the new list, not of the servers held before.
  expect(listed()).toEqual(['paired', 'kept']);
  expect(held.getState().servers).toMatchObject([
    { kind: 'local', state: 'unknown' },
    { kind: 'remote', state: 'online', name: 'New name' },
  ]);
  expect(purge).toHaveBeenCalledWith(new Set(['gone']));
  // The active server is gone. By the reversed preference 'kept' comes before 'paired' and takes
  // its place.
  expect(held.getState().activeServerId).toBe('kept');
});

test('a list that says nothing new leaves the very same servers', async () => {
  const { held, hosts, answers, asked } = openDirectory('old', 'changed');
  await asked(1);
  answers[0]?.resolve([exampleHost('old'), exampleHost('changed')]);
  await vi.waitFor(() => expect(held.getState().serverDirectoryState).toBe('ready'));
  const { servers } = held.getState();

  const again = hosts.refresh();
  await asked(2);
  answers[1]?.resolve([exampleHost('old'), exampleHost('changed')]);
  await again;
  // Compares identity, not content: an equal but new array would count as a change and be passed
  // on to subscribers.
  expect(held.getState().servers).toBe(servers);

  const renamed = hosts.refresh();
  await asked(3);
  answers[2]?.resolve([exampleHost('old'), exampleHost('changed', { name: 'New name' })]);
  await renamed;
  // Only the renamed server is a new object; its neighbour keeps its identity even though the list
  // around it changed.
  expect(held.getState().servers[0]).toBe(servers[0]);
  expect(held.getState().servers[1]?.name).toBe('New name');
});

test('a list that was read before the user joined a server does not take it away', async () => {
  const { held, hosts, answers, asked, listed } = openDirectory('old');
  await asked(1);
  // Joins while the first request is open. Its answer, without 'new', is outdated on arrival, so a
  // second request is expected and the server stays meanwhile.
  hosts.join(exampleHost('new'));
  answers[0]?.resolve([exampleHost('old')]);
  await asked(2);
  expect(listed()).toEqual(['old', 'new']);
  answers[1]?.resolve([exampleHost('old'), exampleHost('new')]);
  await vi.waitFor(() => expect(held.getState().serverDirectoryState).toBe('ready'));
});

test('a server that the user joins once more stays as it is', () => {
  const { held, hosts } = openDirectory('known', 'other');
  held.setState(({ servers }) => ({
    servers: servers.map((server) => ({ ...server, kind: 'local', state: 'online' })),
  }));
  // The record is not replaced by the fresh one from the account: kind and state stay, but the
  // server moves to the end of the list.
  hosts.join(exampleHost('known'));
  expect(held.getState().servers).toMatchObject([
    { id: 'other' },
    { id: 'known', kind: 'local', state: 'online' },
  ]);
});

test('a server that the user has left stays away until the account lists it again', async () => {
  const { held, known, hosts, answers, asked, listed } = openDirectory('left', 'other');
  await asked(1);
  hosts.forget('left');
  // This list was requested before the user left, so its mention of 'left' must not bring the
  // server back.
  answers[0]?.resolve([exampleHost('left'), exampleHost('other')]);
  await asked(2);
  expect(listed()).toEqual(['other']);
  expect(held.getState().activeServerId).toBe('other');
  expect(known.isRemoved('left')).toBe(true);

  // Requested after the leaving, this list does count: the server returns and its removed mark is
  // cleared.
  answers[1]?.resolve([exampleHost('left')]);
  await vi.waitFor(() => expect(listed()).toEqual(['left']));
  expect(known.isRemoved('left')).toBe(false);
});

test('a failure is told in a sentence, and the servers stay', async () => {
  const { held, hosts, answers, asked, listed } = openDirectory('kept');
  await asked(1);
  // A technical error text must not reach the user; the store gets a readable sentence instead.
  answers[0]?.reject(new TypeError('fetch is not a function'));
  await vi.waitFor(() =>
    expect(held.getState()).toMatchObject({
      serverDirectoryState: 'error',
      serverDirectoryError: 'Could not load your servers. Try again.',
    }),
  );
  expect(listed()).toEqual(['kept']);
  hosts.dispose();
});

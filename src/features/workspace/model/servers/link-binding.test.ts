/*
 * Runs bindServerLink against a scripted server and checks what its owner is told: statuses,
 * outdated data and loads. startBinding binds, lets the host accept the link and records
 * everything, and the tests then break or change the connection and move time on with pass.
 * Statuses are noted as short texts such as 'waiting 1', the phase followed by the attempt.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { startLinks } from '#/team-client/links/testing/scripted-links';
import { pass, settle } from '#/team-client/peer/testing/scripted-peer';
import { MobileConnectionAnalytics } from './connection-analytics';
import { bindServerLink, type LinkOwner } from './link-binding';

afterEach(() => {
  vi.useRealTimers();
});

/** Binds a scripted server to an owner that notes what it is told. */
async function startBinding(load: LinkOwner['load']) {
  const links = startLinks();
  const { manager, host, authenticate, acceptHost } = links;
  const statuses: string[] = [];
  const onOutdated = vi.fn();
  const reconnects = new Map<string, (() => void) | null>();
  const unbind = bindServerLink({
    ...host,
    publicKey: host.hostPublicKey,
    manager,
    // Holds the latest function for connecting anew, or null once the server has been unbound.
    register: (serverId, reconnect) => reconnects.set(serverId, reconnect),
    analytics: new MobileConnectionAnalytics(),
    owner: {
      load,
      onStatus(_, { phase, attempt }, failure) {
        const status = [phase, attempt, ...(failure ? [failure.message] : [])].join(' ');
        // The same status twice in a row is noted once, so the lists in the tests show changes and
        // not the number of calls.
        if (status !== statuses.at(-1)) statuses.push(status);
      },
      onTeamEvent: () => {},
      onOutdated,
    },
  });
  // The owner is bound before the host accepts, so the statuses on the way to 'online 0' are noted
  // as well.
  await authenticate();
  await acceptHost();
  return { ...links, statuses, onOutdated, reconnects, unbind };
}

test('a server whose load fails is not shown as online, though its link is up', async () => {
  const load = vi.fn<LinkOwner['load']>(async (_, context) => {
    // The stage that the load has reached picks the wording, here 'The agents could not be
    // loaded'.
    context.stage = 'agents';
    // The running call is already counted, so the length is 1 during the first load: that one
    // fails and the next succeeds.
    if (load.mock.calls.length === 1) throw new Error('Out of memory.');
  });
  const { statuses } = await startBinding(load);
  await pass(1000);
  expect(statuses).toEqual([
    'connecting 0',
    'online 0',
    expect.stringMatching(/^waiting 1 The agents could not be loaded/),
    'online 0',
  ]);
});

test('a failure is not told once more while the server is loaded again on another path', async () => {
  const load = vi.fn<LinkOwner['load']>().mockRejectedValueOnce(new Error('Out of memory.'));
  const { network, statuses } = await startBinding(load);
  // The marker goes into the statuses themselves, so a failure told again would stand after it.
  // The promise never settles, which keeps the new load running to the end of the test.
  load.mockImplementation(() => {
    statuses.push('loaded again');
    return new Promise(() => {});
  });
  await pass(1000);
  const { connection } = network;
  const pair = { type: 'candidate-pair', state: 'succeeded', nominated: true };
  // A nominated pair in the statistics and a new 'connected' make up the change of path.
  connection.statistics = new Map([['pair', pair]]);
  connection.become('connected');
  await settle();
  expect(statuses.at(-1)).toBe('loaded again');
});

test('a server that was online, and can no longer be reached, soon counts as away', async () => {
  const { network, statuses } = await startBinding(async () => {});
  // Set before the channel closes, so that the attempt to connect again fails too.
  network.socketFailure = new Error('The host is not there.');
  network.connection.channel('rpc').onclose?.({});
  // The limit is ten seconds: after 9999 ms the server still counts as connecting, and one more
  // millisecond makes it 'waiting 1'.
  await pass(9999);
  expect(statuses.slice(-2)).toEqual(['online 0', 'connecting 1']);
  await pass(1);
  expect(statuses.at(-1)).toBe('waiting 1');
});

test('when events may be missing, everything of the server is read again', async () => {
  const load = vi.fn(async () => {});
  const { network, onOutdated } = await startBinding(load);
  // The load from coming online is the first; the one after the reset makes two.
  expect(load).toHaveBeenCalledOnce();
  const events = network.connection.channel('events');
  events.receive({ version: 2, type: 'event-reset', nextSequence: 9 });
  await settle();
  expect(events.frames()).toContainEqual(
    expect.objectContaining({ control: { type: 'runtime-snapshot-request' } }),
  );
  expect(onOutdated).toHaveBeenCalledOnce();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a connection that has outlasted a lost network tells again what waits for the user', async () => {
  const { network, tellNetwork, statuses } = await startBinding(async () => {});
  const requests = () =>
    network.connection
      .channel('events')
      .frames<{ control?: { type: string } }>()
      .filter(({ control }) => control?.type === 'runtime-snapshot-request');
  // An ordinary first connection asks for no snapshot, so the single request at the end comes from
  // the return of the network.
  expect(requests()).toHaveLength(0);
  tellNetwork({ isConnected: false });
  await pass(1000);
  tellNetwork({ isConnected: true });
  await pass(1000);
  expect(statuses.slice(-2)).toEqual([expect.stringMatching(/^waiting/), 'online 0']);
  expect(requests()).toHaveLength(1);
});

test('the user can have a server connected anew, until it is no longer listed', async () => {
  const { manager, host, reconnects, onOutdated, unbind, statuses } = await startBinding(
    async () => {},
  );
  // Connecting by hand reports the data as outdated at once and starts again from attempt 0.
  reconnects.get(host.hostId)?.();
  expect(manager.status(host.hostId).phase).toBe('connecting');
  expect(onOutdated).toHaveBeenCalledOnce();
  await pass(10_000);
  expect(statuses.slice(-2), 'nobody waits for ever').toEqual(['connecting 0', 'waiting 1']);
  // Unbinding sets the link to idle, yet the owner must not hear of it: the count of statuses has
  // to stay as it is here.
  const told = statuses.length;
  unbind();
  expect(manager.status(host.hostId).phase).toBe('idle');
  expect(reconnects.get(host.hostId)).toBeNull();
  expect(statuses).toHaveLength(told);
});

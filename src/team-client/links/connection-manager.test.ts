/*
 * Checks when the connection manager lets links go, how it replaces and reports them, and that
 * failing listeners do no harm. The timing tests share `goings`, which plays steps on a time line
 * and notes when each host is first asked for its bootstrap. The others bring one scripted link
 * online and then look at its phases and calls.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ScriptedHost } from '../peer/testing/scripted-network';
import { pass, settle } from '../peer/testing/scripted-peer';
import { startLinks } from './testing/scripted-links';

afterEach(() => {
  vi.useRealTimers();
});

const hosts = ['a', 'b', 'c'].map((hostId) => new ScriptedHost(hostId));

/** Runs the steps at their times, and gives the hosts that links went to, each with its time. */
async function goings(
  links: ReturnType<typeof startLinks>,
  steps: Record<number, () => void>,
): Promise<string[]> {
  const startedAt = Date.now();
  const seen: string[] = [];
  // The promise stays pending, so a link gets no further than this call and the list shows nothing
  // but starts.
  links.getBootstrap.mockImplementation(async (hostId) => {
    seen.push(`${hostId} ${Date.now() - startedAt}`);
    return new Promise(() => {});
  });
  // Steps are looked up every 50 ms, so a step whose time is not a multiple of 50 would not run.
  for (let time = 0; time <= 2000; time += 50) {
    steps[time]?.();
    await pass(50);
  }
  return seen;
}

// The first link goes at once, and each further one 300 ms after the turn before it. Selecting c
// at 100 replaces its turn at 600, while b keeps its own at 300.
test.each<[string, Record<number, string>, string[]]>([
  ['one after another', {}, ['a 0', 'b 300', 'c 600']],
  ['at once when selected', { 100: 'c' }, ['a 0', 'c 100', 'b 300']],
])('links start %s', async (_, selections, expected) => {
  const links = startLinks();
  const { manager } = links;
  const steps: Record<number, () => void> = { 0: () => hosts.forEach(manager.connect) };
  for (const [time, hostId] of Object.entries(selections)) {
    steps[Number(time)] = () => manager.setSelected(hostId);
  }
  expect(await goings(links, steps)).toEqual(expected);
});

test('links made in the background start when the app returns, the selected one first', async () => {
  const links = startLinks();
  const { manager } = links;
  const went = await goings(links, {
    0() {
      manager.setForeground(false);
      manager.setSelected('b');
      hosts.forEach(manager.connect);
    },
    100: () => manager.setForeground(true),
  });
  // The return at 100 deals out new turns with b in front: 100 + 0, 100 + 300 and 100 + 600. The
  // turns that a and c got when they were made are dropped.
  expect(went).toEqual(['b 100', 'a 400', 'c 700']);
});

test('a host that is selected while links return one after another need not wait', async () => {
  const links = startLinks();
  const { manager } = links;
  const went = await goings(links, {
    0() {
      manager.setForeground(false);
      hosts.forEach(manager.connect);
    },
    100: () => manager.setForeground(true),
    200: () => manager.setSelected('c'),
  });
  // The return gives b the turn at 400 and c the one at 700; the selection at 200 moves only c.
  expect(went).toEqual(['a 100', 'c 200', 'b 400']);
});

test('a new key ends the link, and the next one waits until nothing is left of any before', async () => {
  const links = startLinks();
  const { manager, host, phases, getBootstrap, endSession } = links;
  await links.goOnline();
  let letGo = () => {};
  // Holds the end of the first session open until `letGo` is called.
  endSession.mockImplementation(() => new Promise((resolve) => (letGo = resolve)));
  manager.connect(host);
  // Connecting again with the same key changes nothing, so no phase is added.
  expect(phases).toEqual(['online']);

  const { hostId } = host;
  manager.connect({ hostId, hostPublicKey: 'another' });
  manager.connect({ hostId, hostPublicKey: 'a third' });
  expect(phases).toEqual(['online', 'idle', 'connecting', 'idle', 'connecting']);
  await pass(1000);
  expect(getBootstrap).toHaveBeenCalledOnce();
  letGo();
  await settle();
  // One call came from the first link and one from the third. The second was ended while it still
  // waited.
  expect(getBootstrap).toHaveBeenCalledTimes(2);
});

test('a host without a link is idle since the first question', async () => {
  const { manager, host } = startLinks();
  const status = manager.status(host.hostId);
  await pass(100);
  // The very same object is expected, so `since` does not move while the host stays idle.
  expect(manager.status(host.hostId)).toBe(status);
  expect(status.phase).toBe('idle');
  await expect(manager.request(host.hostId, 'GET', '/v1/agents', String)).rejects.toMatchObject({
    code: 'disconnected',
    message: 'The server is not connected on this phone.',
  });
});

test('a listener that fails keeps neither the others nor the link from going on', async () => {
  const links = startLinks();
  const { manager, network, host, phases } = links;
  const heard = vi.fn();
  const fail = () => {
    throw new Error('Mine.');
  };
  // Added before `heard`, so an error that got out of the first listener would keep the second
  // from its event.
  const stop = manager.subscribeEvents(host.hostId, fail, fail);
  manager.subscribeEvents(host.hostId, heard);
  manager.subscribeStatus(host.hostId, fail);
  await links.goOnline();
  const event = { type: 'routines-changed', botId: 'a1' };
  network.connection.channel('events').receive({ type: 'event', sequence: 1, payload: event });
  await settle();
  expect(heard).toHaveBeenCalledOnce();
  stop();
  expect(phases).toEqual(['online']);
});

/*
 * Checks when a hosted server is woken, and what its label and connection do while it starts. The
 * first tests run `keepActiveServerAwake` on a scripted workspace: they change the store, the app
 * state, the network or the conversation in view, let fake time pass, and compare the order in
 * which servers were asked for. The last two leave the waking out and call `hostedServerStarting`
 * themselves. The app state, the network state and the view are shared by the tests, so what one
 * changes has to be put back.
 */
import { onlineManager } from '@tanstack/react-query';
import * as Effect from 'effect/Effect';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { currentText } from '#/i18n/text-bundle';
import { setAppState } from '#/platform/app-state.web';
import { online, scriptedWorkspace } from '../../testing/scripted-workspace';
import type { WorkspaceServer } from '../workspace-types';
import { inView } from './server-in-view';
import { serverStatusLabel } from './server-records';
import { keepActiveServerAwake } from './wake-hosted-server';

// The waits are measured with both timers and `Date.now()`, so both have to be fake. The app has
// to be in front, or `follow` would ask for nothing.
beforeEach(() => {
  vi.useFakeTimers();
  setAppState('active');
});
afterEach(() => {
  vi.useRealTimers();
});

/** Two hosted servers, the first one in view, and what is asked and connected anew. */
function start(servers = [online('own'), online('other')]) {
  const { held } = scriptedWorkspace(servers, () => ({}));
  const woken: string[] = [];
  const fresh: unknown[] = [];
  const connected: string[] = [];
  const stop = keepActiveServerAwake({
    held,
    wake(serverId, options) {
      fresh.push(options?.fresh);
      // `push` gives the new length, which is above 0, so the answer depends on the id alone: true
      // for 'own' and 'other', false for 'ended'.
      return Effect.sync(() => woken.push(serverId) > 0 && serverId !== 'ended');
    },
    serverStarting: (serverId) => connected.push(serverId),
    // Both outcomes go to the same list: an id for a server that starts, 'nobody' for a refusal.
    serverResting: () => connected.push('nobody'),
  });
  const change = (id: string, next: Partial<WorkspaceServer>) =>
    held.setState(({ servers }) => ({
      servers: servers.map((server) => (server.id === id ? { ...server, ...next } : server)),
    }));
  // The async variant also lets promises go on between timers. Even an immediate wake goes through
  // a timer, which is why the tests call `pass(0)` before they look.
  return { held, woken, fresh, connected, change, stop, pass: vi.advanceTimersByTimeAsync };
}

test('the server in view is woken at once, and again each 30 seconds until it is there', async () => {
  const { woken, connected, change, stop, pass } = start();
  change('other', { state: 'offline' });
  await pass(60_000);
  expect(woken, 'nobody looks at the other one').toEqual([]);

  change('own', { state: 'offline' });
  await pass(0);
  expect([woken, connected]).toEqual([['own'], ['own']]);
  // 'connecting' stops the timer but does not forget the last wake, as only 'online' does. After
  // 20 seconds the server is offline again, so 10 of the 30 seconds are left: nothing at 9999 ms,
  // the second wake 1 ms later.
  change('own', { state: 'connecting' });
  await pass(20_000);
  change('own', { state: 'offline' });
  await pass(9999);
  expect(woken).toHaveLength(1);
  await pass(1);
  expect(woken).toHaveLength(2);
  await pass(30_000);
  expect(woken).toHaveLength(3);

  change('own', { state: 'online' });
  change('own', { state: 'offline' });
  await pass(0);
  expect(woken, 'it has fallen asleep again').toHaveLength(4);
  vi.setSystemTime(Date.now() - 24 * 3_600_000);
  // The message itself does not matter: any change of the store runs `follow`. It finds an age of
  // about minus one day and asks at once; taken as recent, that age would mean a wait of more than
  // 24 hours.
  change('own', { connectionMessage: 'Waiting.' });
  await pass(0);
  expect(woken, 'the clock was set back').toHaveLength(5);
  stop();
  await pass(60_000);
  expect(woken).toHaveLength(5);
});

test('nothing is woken from the background, and no server that the account service does not run', async () => {
  const { held, woken, connected, change, stop, pass } = start();
  setAppState('background');
  change('own', { state: 'offline' });
  await pass(60_000);
  expect(woken).toEqual([]);
  setAppState('active');
  await pass(0);
  expect(woken).toEqual(['own']);

  connected.length = 0;
  await pass(29_999);
  // Without await, the timer fires but the answer can't be handled yet. The active server changes
  // in between, so `ask` finds another server in use and drops the answer.
  vi.advanceTimersByTime(1);
  held.setState({ activeServerId: 'other' });
  await pass(0);
  expect(connected, 'the user has left it meanwhile').toEqual([]);
  change('other', { state: 'offline', hosted: false });
  await pass(60_000);
  expect(woken).toEqual(['own', 'own']);
  stop();
});

test('who comes back has it asked for anew: they may have renewed its plan elsewhere', async () => {
  const { fresh, change, stop, pass } = start();
  change('own', { state: 'offline' });
  await pass(30_000);
  setAppState('background');
  await pass(60_000);
  setAppState('active');
  await pass(30_000);
  // Asked at 0 and 30 seconds, the server is fresh only the first time. Going to the background
  // clears `asked`, so the wake at the return is fresh again, and the one 30 seconds later is not.
  expect(fresh).toEqual([true, false, true, false]);
  stop();
});

test('who answers a notification has that server woken, and not the one they came from', async () => {
  const { woken, change, stop, pass } = start();
  change('own', { state: 'offline' });
  change('other', { state: 'offline' });
  await pass(0);
  // The open conversation goes before the active server. The time of the last wake is kept by
  // server, so 'other' need not wait for the 30 seconds of 'own'.
  inView.setState({ conversation: { serverId: 'other' } });
  await pass(30_000);
  expect(woken).toEqual(['own', 'other', 'other']);
  // Now 'own' counts again. Its last wake is exactly 30 seconds old, which is no longer recent, so
  // it is asked for at once.
  inView.setState({ conversation: null });
  await pass(0);
  expect(woken).toEqual(['own', 'other', 'other', 'own']);
  stop();
});

test('a server that is refused no longer starts', async () => {
  const { held, connected, change, stop, pass } = start([online('own'), online('ended')]);
  change('ended', { state: 'offline' });
  held.setState({ activeServerId: 'ended' });
  await pass(0);
  expect(connected).toEqual(['nobody']);
  stop();
});

test('without a network nobody is asked, and with one the server need not wait', async () => {
  const { woken, change, stop, pass } = start();
  onlineManager.setOnline(false);
  change('own', { state: 'offline' });
  await pass(5000);
  expect(woken).toEqual([]);
  // No wake was noted while the network was gone, so there is no interval to wait out.
  onlineManager.setOnline(true);
  await pass(0);
  expect(woken).toEqual(['own']);
  stop();
});

test('a server that starts says so, until it is there or nobody hears of it any more', async () => {
  const { held, actions } = scriptedWorkspace([online('own'), online('other')], () => ({}));
  const be = (state: WorkspaceServer['state']) =>
    held.setState(({ servers }) => ({ servers: servers.map((server) => ({ ...server, state })) }));
  const labels = () =>
    held.getState().servers.map((server) => serverStatusLabel(server, currentText().t));
  be('offline');
  // One server at a time is held to be starting: the call for 'own' takes the place of the one for
  // 'other'.
  actions.hostedServerStarting('other');
  actions.hostedServerStarting('own');
  expect(labels()).toEqual(['Starting', 'Offline']);
  await vi.advanceTimersByTimeAsync(30_000);
  // The second call begins the time anew: 119,999 ms after the first one the label still says that
  // the server starts.
  actions.hostedServerStarting('own');
  await vi.advanceTimersByTimeAsync(89_999);
  expect(labels()).toEqual(['Starting', 'Offline']);
  be('online');
  expect(labels()).toEqual(['Online', 'Online']);
  be('offline');
  await vi.advanceTimersByTimeAsync(1);
  expect(labels()).toEqual(['Offline', 'Offline']);
});

test('a server that starts is connected anew, unless its connection has come back by itself', async () => {
  const { held, links, actions } = scriptedWorkspace([online('own')], () => ({}));
  const be = (state: WorkspaceServer['state']) =>
    held.setState(({ servers }) => ({ servers: servers.map((server) => ({ ...server, state })) }));
  let connections = 0;
  links.register('own', () => {
    connections += 1;
  });
  actions.hostedServerStarting('own');
  await vi.advanceTimersByTimeAsync(5000);
  expect(connections, 'a restart that the link has not noticed').toBe(1);

  be('offline');
  actions.hostedServerStarting('own');
  await vi.advanceTimersByTimeAsync(5000);
  expect(connections, 'it is still away').toBe(2);
  // Here the server turns online within the 5 seconds, so no new connection is made. In the first
  // case it was online all along, which proves nothing about the restart.
  actions.hostedServerStarting('own');
  be('online');
  await vi.advanceTimersByTimeAsync(5000);
  expect(connections).toBe(2);
});

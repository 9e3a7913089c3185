/*
 * Plays out the start of the app with three servers and a fake clock, and checks when the active
 * server is replaced. Each test changes server states through the store that the code under test
 * subscribes to, so a change is acted on at once, and only the grace period needs the clock moved.
 * Once a switch, a choice or a good connection has ended the automatic switching, later failures
 * must change nothing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import { exampleServer, exampleWorkspace } from '../../testing/sample-hosts';
import type { WorkspaceServer } from '../workspace-types';
import { ACTIVE_SERVER_GRACE_MS, createActiveServer } from './active-server';

beforeEach(() => {
  // Must come before the server logic starts its grace timer, or advancing the clock would not
  // move that timer.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Sets up a fresh workspace with 'first' as the active server and already starts the logic, so the
 * given state is judged before the test does anything. Without inUse, no server counts as having
 * an open chat.
 */
function startWith(first: Partial<WorkspaceServer>, inUse?: string) {
  const held = exampleWorkspace(
    exampleServer('first', first),
    exampleServer('second'),
    exampleServer('third'),
  );
  const leaveConversations = vi.fn();
  const active = createActiveServer({
    held,
    startUp: { autoSwitchArmed: true, activeGraceElapsed: false },
    // The user has put the last one first.
    sortByPreference: (servers) => [...servers].reverse(),
    isInUse: (serverId) => serverId === inUse,
    leaveConversations,
  });
  active.start();
  // Replaces the server and the list instead of changing them in place, because the store passes
  // on a change only if a value is a different one.
  const become = (id: string, state: WorkspaceServer['state']) =>
    held.setState(({ servers }) => ({
      servers: servers.map((server) => (server.id === id ? { ...server, state } : server)),
    }));
  const activeId = () => held.getState().activeServerId;
  return { active, become, activeId, leaveConversations };
}

test('a dead server gives way at once to the first one in the order that answers', () => {
  const { become, activeId, leaveConversations } = startWith({ state: 'connecting' });
  become('second', 'online');
  become('third', 'online');
  // Two others answer, but 'first' is merely connecting and its time has not run out, so it stays.
  expect(activeId()).toBe('first');
  become('first', 'offline');
  // The reversed order is third, second, first. So 'third' wins although 'second' was online
  // earlier.
  expect(activeId()).toBe('third');
  expect(leaveConversations).toHaveBeenCalledOnce();

  become('third', 'offline');
  // 'second' is still online, but the one automatic switch has been used.
  expect(activeId()).toBe('third');
});

test('a silent server has its time, and keeps its place until another one answers', () => {
  const { become, activeId } = startWith({ state: 'connecting' });
  vi.advanceTimersByTime(ACTIVE_SERVER_GRACE_MS);
  // The time is up, yet nobody else answers, so there is nowhere to go.
  expect(activeId()).toBe('first');
  vi.advanceTimersByTime(60_000);
  become('second', 'online');
  expect(activeId()).toBe('second');
});

test.each<[string, (become: ReturnType<typeof startWith>['become']) => void]>([
  [
    'without any network',
    (become) => {
      // Counting as dead resets the grace period; the change back to connecting then starts a full
      // one.
      become('first', 'offline');
      vi.advanceTimersByTime(60_000);
      become('first', 'connecting');
    },
  ],
  [
    'in another app',
    () => {
      setAppState('background');
      vi.advanceTimersByTime(60_000);
      setAppState('active');
    },
  ],
])('after a time %s, a silent server has its time again', (_, beAway) => {
  const { become, activeId } = startWith({ state: 'connecting' });
  // Uses up the first grace period, so that the checks below can pass only if the absence has
  // granted a new one.
  vi.advanceTimersByTime(ACTIVE_SERVER_GRACE_MS);
  beAway(become);
  become('second', 'online');
  // One millisecond short of the full 4000, 'second' is online but must still wait; the next step
  // completes the time.
  vi.advanceTimersByTime(ACTIVE_SERVER_GRACE_MS - 1);
  expect(activeId()).toBe('first');
  vi.advanceTimersByTime(1);
  expect(activeId()).toBe('second');
});

test('nobody is taken away from the server whose chat they read', () => {
  const { become, activeId } = startWith({ state: 'offline' }, 'first');
  // Here a living server exists and 'first' is dead, so the open chat alone prevents the switch.
  become('second', 'online');
  expect(activeId()).toBe('first');
});

test.each([
  ['is a hosted server, which will be woken', { state: 'offline', hosted: true }],
  ['was online once', { state: 'online' }],
] as const)('a server stays that %s', (_, first) => {
  const { become, activeId } = startWith(first);
  // For both rows the automatic switching ended at the start, before this change.
  become('first', 'offline');
  become('second', 'online');
  vi.advanceTimersByTime(60_000);
  expect(activeId()).toBe('first');
});

test('nobody is taken away from the server of their choice', () => {
  const { active, become, activeId } = startWith({ state: 'connecting' });
  // Choosing ends the automatic switching, so even the failure of the chosen server moves nobody.
  active.select('second');
  become('second', 'offline');
  become('third', 'online');
  vi.advanceTimersByTime(60_000);
  expect(activeId()).toBe('second');
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { setOpenChat } from '#/features/workspace/model/open-chat';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { textFor } from '#/i18n/text-bundle';
import type { NativeLiveActivity } from '#/native/live-activity';
import { samplePrompt, sampleSnapshot } from '../testing/sample-runtime';
import { createLiveActivityAvatars } from './live-activity-avatars';
import { createLiveActivityDriver, type LiveActivityState } from './live-activity-driver';

// The clock starts at the number that start subtracts, so the times in the lists count from the
// beginning of each test.
beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));
afterEach(() => void vi.useRealTimers());

/**
 * The cast lets a test name only the fields that matter to it.
 */
const server = (id: string, changes: Partial<WorkspaceServer> = {}) =>
  ({ id, state: 'online', initialConnectionPending: false, ...changes }) as WorkspaceServer;

/**
 * The starting point of each test: one online server whose agents are loaded, with the app in
 * front and in use. Tests pass changed copies to follow, so a field that a copy does not name goes
 * back to its value here.
 */
const STATE: LiveActivityState = {
  servers: [server('studio')],
  activeServerId: 'studio',
  agents: [],
  unreadAgentIds: new Map(),
  unreadCounts: new Map(),
  agentListLoaded: new Map([['studio', true]]),
  hidden: new Set(),
  isWanted: true,
  secret: new Uint8Array(32),
  isForeground: true,
  isInUse: true,
  openedChat: null,
  t: textFor('en').t,
};

/** The modes that the phone was told, each with the second, and with the one in which it becomes stale. */
function start({ isLeft = false } = {}) {
  const told: string[] = [];
  const tell = (mode: string, staleDate?: Date) => {
    // Milliseconds on the fake clock become seconds since the start: 1,003,200 gives 3.2.
    const seconds = (time: number) => (time - 1_000_000) / 1000;
    const stale = staleDate ? `, stale at ${seconds(staleDate.getTime())}` : '';
    told.push(`${mode} at ${seconds(Date.now())}${stale}`);
  };
  // Updates and ends go into the shared list, and the activity goes on calling itself active even
  // after its end.
  const activity = (): NativeLiveActivity => ({
    startedAt: Date.now(),
    update: async ({ mode }, date) => tell(mode, date),
    end: async () => tell('end'),
    isActive: () => true,
    watchPushToken: () => () => {},
  });
  const driver = createLiveActivityDriver({
    starter: {
      // With isLeft the driver finds an activity that it has not started itself.
      getInstances: () => (isLeft ? [activity()] : []),
      start(props, staleDate) {
        // Recorded in the same form as an update, so the lists do not tell the two apart.
        tell(props.mode, staleDate);
        return activity();
      },
    },
    avatars: createLiveActivityAvatars({ loadPhoto: async () => {}, onPhoto() {} }),
    onPushToken() {},
  });
  driver.follow(STATE);
  const arrive = (event: AgentEvent) => driver.eventArrived({ serverId: 'studio', event });
  return { told, driver, arrive };
}

const TURN = { agentId: 'a', threadId: 'thread', turnId: 't1' };
/**
 * A snapshot in which agent a is at work; the changes are laid over it and may replace the active
 * turns too.
 */
const works = (changes = {}): AgentEvent => ({
  type: 'runtime-snapshot',
  snapshot: sampleSnapshot({ activeTurns: [TURN], ...changes }),
});
/**
 * Differs from TURN only in its agent, so it stands for a second agent starting work.
 */
const ANOTHER: AgentEvent = { type: 'turn-started', ...TURN, agentId: 'b' };

test('in front, what happens within a second is shown at once', async () => {
  const { told, arrive } = start();
  arrive(works());
  await vi.advanceTimersByTimeAsync(600);
  arrive(ANOTHER);
  await vi.advanceTimersByTimeAsync(5000);
  // The snapshot comes at 0 and the second agent at 0.6, and a single call at 1 covers both. In
  // front it carries no stale date.
  expect(told).toEqual(['working at 1']);
});

test('in the background, only another kind of news does not wait', async () => {
  const { told, driver, arrive } = start();
  arrive(works());
  await vi.advanceTimersByTimeAsync(2000);
  driver.follow({ ...STATE, isForeground: false });
  await vi.advanceTimersByTimeAsync(200);
  arrive(ANOTHER);
  await vi.advanceTimersByTimeAsync(1000);
  arrive(samplePrompt('a', 'r1'));
  await vi.advanceTimersByTimeAsync(5000);
  // The app leaves the front at 2. The second agent starts at 2.2 and is held until 3, whereas the
  // question at 3.2 is told at once, only 0.2 seconds after the last update. The replacement
  // removes just the stale time 302, which is 300 seconds after leaving the front; any other stale
  // time would fail the comparison.
  expect(told.map((each) => each.replace(', stale at 302', ''))).toEqual([
    'working at 1',
    'working at 2',
    'working at 3',
    'question at 3.2',
  ]);
});

test('a failure gives way once the user has seen the chat', async () => {
  const { told, driver, arrive } = start();
  const failure = { ...TURN, agentId: 'b', turnId: 't0' };
  arrive(works({ failedTurns: [failure] }));
  await vi.advanceTimersByTimeAsync(2000);
  const openedChat = { serverId: 'studio', agentId: 'b' };
  setOpenChat(openedChat);
  // Behind the lock, nobody has seen it.
  driver.follow({ ...STATE, openedChat, isInUse: false });
  await vi.advanceTimersByTimeAsync(2000);
  // At 4 the same chat is open and the app is in use, so the failure of agent b gives way to the
  // work of agent a. Between 2 and 4 nothing was told.
  driver.follow({ ...STATE, openedChat });
  setOpenChat(null);
  await vi.advanceTimersByTimeAsync(2000);
  // A new turn of the same agent fails at 6, after the chat was closed, and is shown at 7: having
  // seen t0 does not cover t2.
  arrive({ type: 'turn-completed', ...failure, turnId: 't2', status: 'failed' });
  await vi.advanceTimersByTimeAsync(2000);
  expect(told).toEqual(['failed at 1', 'working at 4', 'failed at 7']);
});

// The last column says whether the activity must end. In the third case the only server left is
// still making its first connection, which is not yet a reason to end it.
test.each([
  ['is switched off', { isWanted: false }, true],
  ['is about a server that was muted', { hidden: new Set(['studio']) }, true],
  ['waits for a server', { servers: [server('lab', { initialConnectionPending: true })] }, false],
])('a live activity that %s', async (_, change, ends) => {
  const { told, driver, arrive } = start();
  arrive(works());
  await vi.advanceTimersByTimeAsync(2000);
  driver.follow({ ...STATE, ...change });
  await vi.advanceTimersByTimeAsync(2000);
  expect(told.some((each) => each.startsWith('end'))).toBe(ends);
});

// No event arrives here, so the driver has to end the activity it found without any snapshot. For
// the first two seconds it leaves that activity alone, and the exact list also rules out a second
// end.
test('one that an earlier run has left is switched off although no server answers', async () => {
  const { told, driver } = start({ isLeft: true });
  await vi.advanceTimersByTimeAsync(2000);
  driver.follow({ ...STATE, isWanted: false });
  await vi.advanceTimersByTimeAsync(2000);
  expect(told).toEqual(['end at 2']);
});

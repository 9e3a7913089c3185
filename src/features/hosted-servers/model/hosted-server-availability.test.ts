/*
 * Checks when the account service is asked for the user's servers, and that a late answer doesn't
 * reach the wrong account. Time is faked and `list` is a mock, so the tests set both the clock and
 * the order of the answers.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { HostedServerList } from '#/contracts/hosted-servers';
import {
  refreshHostedServerAvailability as refresh,
  useHostedServerAvailability,
} from './hosted-server-availability';

const NO_SERVERS: HostedServerList = {
  available: true,
  lifecycleAvailable: true,
  servers: [],
  maxServers: 3,
};
const known = () => useHostedServerAvailability.getState();
const list = vi.fn<() => Promise<HostedServerList>>();

beforeEach(() => {
  vi.useFakeTimers();
  // The store outlives a single test. With `true` the first state replaces the current one instead
  // of being merged into it.
  useHostedServerAvailability.setState(useHostedServerAvailability.getInitialState(), true);
  list.mockReset().mockResolvedValue(NO_SERVERS);
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

test('the account service is asked once a minute, and at once after a failure', async () => {
  list.mockRejectedValueOnce(new Error('No network.'));
  await refresh('ada', { list });
  expect(known()).toMatchObject({ userId: 'ada', available: false, serverIds: null });
  await refresh('ada', { list });
  expect(known()).toMatchObject({ available: true, serverIds: new Set() });
  vi.advanceTimersByTime(59_999);
  await refresh('ada', { list });
  // Two calls: the one that failed and the one after it. The third refresh came 1 ms before the
  // minute was over.
  expect(list).toHaveBeenCalledTimes(2);
  vi.advanceTimersByTime(1);
  await refresh('ada', { list });
  expect(list).toHaveBeenCalledTimes(3);
});

test('an answer for somebody who has signed out since tells nothing of the next user', async () => {
  let answer: (list: HostedServerList) => void = () => {};
  list.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // Not awaited, since it can't end before `answer` is called. Ben's refresh takes over the store
  // in between, and his own read fails, so anything known at the end could only be Ada's.
  const first = refresh('ada', { list });
  list.mockRejectedValueOnce(new Error('No network.'));
  await refresh('ben', { list });
  answer(NO_SERVERS);
  await first;
  expect(known()).toMatchObject({ userId: 'ben', available: false, serverIds: null });
});

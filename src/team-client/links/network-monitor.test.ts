/*
 * Drives the network monitor with a hand-fed source and fake timers, and checks what it reports
 * and when. Readings arrive in two ways: pushed through the subscription, or as answers to
 * questions that the test resolves itself. The monitor's calls end up as words in one list, so
 * that their order is checked too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { systemClock } from '../clock';
import { createNetworkMonitor, type NetworkReading } from './network-monitor';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

function startMonitor() {
  const heard: string[] = [];
  // One resolver for each question, in the order asked. The monitor asks its first one on
  // creation, so index 0 exists before any test acts.
  const answers: ((reading: NetworkReading) => void)[] = [];
  let listener = (_: NetworkReading) => {};
  const monitor = createNetworkMonitor(
    {
      current: () => new Promise((resolve) => answers.push(resolve)),
      subscribe(added) {
        listener = added;
        return () => {};
      },
    },
    {
      onReachableChange: (reachable) => heard.push(reachable ? 'available' : 'lost'),
      onRestored: () => heard.push('restored'),
    },
    systemClock,
  );
  return { monitor, heard, answers, tell: (reading: NetworkReading) => listener(reading) };
}

const wifi = { isConnected: true, isInternetReachable: null, type: 'wifi' };
const cellular = { ...wifi, type: 'cellular' };
const unclear = { ...wifi, type: null };
const walled = { ...wifi, isInternetReachable: false };
const none = { isConnected: false, isInternetReachable: null, type: 'none' };

// In "another network", the reading with type null leaves "wifi" remembered, so "cellular" still
// counts as a change.
test.each<[string, NetworkReading[], string[]]>([
  ['a first network is no news', [wifi], []],
  ['no network at the start', [none, wifi], ['lost', 'available', 'restored']],
  ['another network', [wifi, unclear, cellular], ['restored']],
  ['the same network again', [wifi, unclear, wifi], []],
  ['a network that leads nowhere', [wifi, walled], ['lost']],
  ['a new network that goes again at once', [wifi, cellular, none], ['lost']],
  ['several changes in a row', [wifi, cellular, wifi], ['restored']],
])('%s', async (_, readings, expected) => {
  const { heard, tell } = startMonitor();
  for (const reading of readings) tell(reading);
  // The settling time is 1000 ms: nothing may be told as restored after 999, and the last
  // millisecond brings it.
  await vi.advanceTimersByTimeAsync(999);
  expect(heard).not.toContain('restored');
  await vi.advanceTimersByTimeAsync(1);
  expect(heard).toEqual(expected);
});

test('an answer that something newer has overtaken says nothing', async () => {
  const { monitor, heard, answers, tell } = startMonitor();
  tell(wifi);
  // This question was asked before the pushed reading, so its answer is out of date and must not
  // make the network unreachable.
  answers[0]?.(none);
  await vi.advanceTimersByTimeAsync(0);
  expect(monitor.reachable()).toBe(true);

  monitor.refresh();
  answers[1]?.(none);
  await vi.advanceTimersByTimeAsync(0);
  expect(heard).toEqual(['lost']);

  // The return of the network starts the settling timer; `stop` has to clear it and to silence the
  // reading that follows.
  tell(wifi);
  monitor.stop();
  tell(none);
  expect(vi.getTimerCount()).toBe(0);
  expect(heard).toEqual(['lost', 'available']);
});

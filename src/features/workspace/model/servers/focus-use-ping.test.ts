/*
 * Checks the rhythm of the pings with a fake clock, both across changes of server and after the
 * system time is set back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createFocusUsePing } from './focus-use-ping';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
});
afterEach(() => {
  vi.useRealTimers();
});

test('each server is told once a minute while it is in view, also after a look at another one', () => {
  const told: string[] = [];
  const ping = createFocusUsePing((serverId) => told.push(`${serverId} ${Date.now() / 1000}`));
  const look = (serverId: string | null, seconds: number) => {
    ping.setTarget(serverId);
    vi.advanceTimersByTime(seconds * 1000);
  };
  // Studio is told at 0 and 60. Back in view from 80 to 110, it is not due until 120. At 160 it is
  // overdue and told at once.
  look('studio', 70);
  look('library', 10);
  look('studio', 30);
  look(null, 50);
  look('studio', 1);
  expect(told).toEqual(['studio 0', 'studio 60', 'library 70', 'studio 160']);
  ping.dispose();
  vi.advanceTimersByTime(300_000);
  expect(told).toHaveLength(4);
});

test('a clock that is set back silences nothing', () => {
  const send = vi.fn();
  const ping = createFocusUsePing(send);
  ping.setTarget('studio');
  vi.advanceTimersByTime(10_000);
  ping.setTarget(null);
  // Subtracting this time from the last ping would give a wait of 3,660,000 ms; the second ping is
  // expected within a minute.
  vi.setSystemTime(-3_600_000);
  ping.setTarget('studio');
  vi.advanceTimersByTime(60_000);
  expect(send).toHaveBeenCalledTimes(2);
  ping.dispose();
});

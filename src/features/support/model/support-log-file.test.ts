/*
 * Checks that log entries survive a restart and that no order of restoring, writing and clearing
 * loses or doubles them. A restart is played by building a second log and file over the same
 * stored text: the first pair leaves its entries there and the second merges them in. Fake timers
 * drive the delayed write, while direct calls to `write` skip the wait.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createSupportLog, type SupportLog } from '#/base/support-log';
import { files } from '#/platform/files';
import { createSupportLogFile } from './support-log-file';

/**
 * Has to name the file that the code under test writes, or the deletion and the reads below would
 * miss it.
 */
const ADDRESS = `${files.cache}support-log-v1.json`;

beforeEach(() => {
  vi.useFakeTimers();
  files.delete(ADDRESS);
  // Vitest runs a function returned from `beforeEach` after the test, so real time comes back even
  // when one fails.
  return () => vi.useRealTimers();
});

function start() {
  const log = createSupportLog();
  return { log, file: createSupportLogFile(log, files) };
}

const messages = (log: SupportLog) => log.entries().map(({ message }) => message);
const stored = () =>
  (JSON.parse(files.readText(ADDRESS)) as { message: string }[]).map(({ message }) => message);

function leaveEntry(message: string): void {
  const { log, file } = start();
  log.add('warn', 'app', message);
  file.write();
}

test('a burst is written once, ten seconds after it has begun', () => {
  const { log } = start();
  log.add('info', 'app', 'one');
  vi.advanceTimersByTime(9000);
  log.add('info', 'app', 'two');
  expect(files.exists(ADDRESS)).toBe(false);
  // The delay runs from 'one' and 'two' doesn't restart it: 9000 + 1100 = 10,100 ms, just past
  // 10,000.
  vi.advanceTimersByTime(1100);
  expect(stored()).toEqual(['one', 'two']);
});

test('what was noted before a restart comes first, once', async () => {
  leaveEntry('before');
  const { log, file } = start();
  log.add('info', 'app', 'after');
  await file.restore();
  file.write();
  await file.restore();
  expect(messages(log)).toEqual(['before', 'after']);
  expect(stored()).toEqual(['before', 'after']);
});

test('a write that comes before the file has been read loses nothing', async () => {
  leaveEntry('before');
  const { log, file } = start();
  // Still waiting for its text when `write` runs, so `write` has to merge the file's entries
  // itself.
  const restoring = file.restore();
  log.add('error', 'app', 'crash');
  file.write();
  await restoring;
  expect(stored()).toEqual(['before', 'crash']);
  expect(messages(log)).toEqual(['before', 'crash']);
});

test('what was cleared before the file has been read does not come back', async () => {
  leaveEntry('before');
  const { log, file } = start();
  const restoring = file.restore();
  file.clear();
  await restoring;
  expect(messages(log)).toEqual([]);
  expect(files.readText(ADDRESS)).toBe('[]');
});

test('a damaged file gives way to the next one', async () => {
  files.writeText(ADDRESS, '{"entries":');
  const { log, file } = start();
  log.add('info', 'app', 'one');
  await file.restore();
  file.write();
  expect(stored()).toEqual(['one']);
});

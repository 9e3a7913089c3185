import { parseSupportLog, type SupportLog } from '#/base/support-log';
import { fileAddress } from '#/platform/file-addresses';
import type { Files } from '#/platform/files';
import { type Clock, ClockTimer, systemClock } from '#/team-client/clock';

const FILE_NAME = 'support-log-v1.json';
const WRITE_DELAY_MS = 10_000;

export type SupportLogFile = {
  /** Puts the entries of earlier runs before the present ones, without holding anything up. */
  restore(): Promise<void>;
  /** At once: the app may be about to end. */
  write(): void;
  /** Empties the log, and the file with it. */
  clear(): void;
};

/** Keeps a log over restarts. It fails quietly: a log of its own failures would never end. */
export function createSupportLogFile(
  log: SupportLog,
  files: Files,
  clock: Clock = systemClock,
): SupportLogFile {
  const address = fileAddress(files.cache, FILE_NAME);
  const timer = new ClockTimer(clock);
  /** The file's entries are in the log, or are not wanted there any more. */
  let isRestored = false;

  function merge(readText: () => string): void {
    if (isRestored) return;
    isRestored = true;
    try {
      const entries = parseSupportLog(readText());
      if (entries.length > 0) log.restore(entries);
    } catch {
      // There is no file yet, or the phone can't read it.
    }
  }

  function write(): void {
    timer.stop();
    // What earlier runs have noted would be gone.
    merge(() => files.readText(address));
    try {
      files.writeText(address, JSON.stringify(log.entries()));
    } catch {
      // The next entry tries again.
    }
  }

  log.subscribe(() => {
    // Throttled: a burst is written once, and entries that never cease are written all the same.
    if (!timer.isRunning) timer.start(WRITE_DELAY_MS, write);
  });

  return {
    async restore() {
      await files.ready;
      const text = await files.readTextAsync(address).catch(() => '');
      merge(() => text);
    },
    write,
    clear() {
      isRestored = true;
      log.clear();
      write();
    },
  };
}

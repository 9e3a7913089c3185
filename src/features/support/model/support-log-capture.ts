/*
 * Feeds the support log from the console, uncaught errors, requests and app state changes, and
 * builds the text that a user can share. Installing sets the one log file of the module, which
 * clearing later uses if it is there. Entries are written to the file when the app goes to the
 * background or a fatal error strikes.
 */
import { withRequestLog } from '#/base/logged-fetch';
import { formatSupportLogEntry, supportLog, supportLogValue } from '#/base/support-log';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { appState } from '#/platform/app-state';
import { deviceInfo } from '#/platform/device-info';
import { files } from '#/platform/files';
import { onUncaughtError } from '#/platform/runtime-hooks';
import { whenIdle } from '#/shared/time/when-idle';
import { appVersionText, systemText } from './app-and-system';
import { createSupportLogFile, type SupportLogFile } from './support-log-file';

const LONGEST_WAIT_MS = 5000;

const version = () => appVersionText(deviceInfo.appVersion, deviceInfo);

let file: SupportLogFile | null = null;

/** Notes in the support log what happens from now on, and keeps it for the next start. */
export function installSupportLog(): void {
  // A second call must do nothing, as it would wrap the console and fetch again and log everything
  // twice.
  if (file) return;
  const logFile = createSupportLogFile(supportLog, files);
  file = logFile;
  whenIdle(() => void logFile.restore(), LONGEST_WAIT_MS);
  const start = `Started ${VOSEL_BRAND.name} ${version()} on ${systemText(deviceInfo)}`;
  supportLog.add('info', 'app', start);
  captureConsole();
  onUncaughtError((error, isFatal) => {
    const kind = isFatal ? 'Fatal error' : 'Uncaught error';
    supportLog.add('error', 'app', `${kind}: ${supportLogValue(error)}`);
    // Written at once, after the entry is added, because the app may not live to reach the
    // background.
    if (isFatal) logFile.write();
  });
  Object.defineProperty(globalThis, 'fetch', {
    value: withRequestLog(globalThis.fetch),
    writable: true,
    configurable: true,
    enumerable: true,
  });
  appState.subscribe((state) => {
    supportLog.add('info', 'app', `App state: ${state}`);
    if (state === 'background') logFile.write();
  });
}

function captureConsole(): void {
  // What the log itself may write to the console is not logged again.
  let isCapturing = false;
  // Both levels share one flag, so an error printed while a warning is being logged is not
  // captured either. It still reaches the console.
  for (const level of ['warn', 'error'] as const) {
    const print = console[level];
    console[level] = (...values: unknown[]) => {
      if (!isCapturing) {
        isCapturing = true;
        try {
          supportLog.add(level, 'console', values.map(supportLogValue).join(' '));
        } finally {
          isCapturing = false;
        }
      }
      print.apply(console, values);
    };
  }
}

export function clearSupportLog(): void {
  // Before installation there is no file, and only the log in memory is emptied.
  if (file) file.clear();
  else supportLog.clear();
}

/** What a user sends to support. */
export function supportLogFileText(): string {
  const entries = supportLog.entries();
  return [
    `${VOSEL_BRAND.name} support log`,
    `Saved: ${new Date().toISOString()}`,
    `App: ${version()}`,
    `System: ${systemText(deviceInfo)}`,
    `Entries: ${entries.length}`,
    '',
    ...entries.map(formatSupportLogEntry),
    '',
  ].join('\n');
}

import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** The Chromium of this machine: the one named by CHROMIUM_PATH, else the first on the PATH. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find((path) =>
    existsSync(path),
  );
  return found ?? (existsSync(MAC_CHROME) ? MAC_CHROME : undefined);
}

/**
 * Finds a Chromium or installs one: Debian's package for root, Playwright's own elsewhere.
 * Gives undefined where Playwright finds the browser by itself.
 */
export function requireChromium() {
  const found = findChromium();
  if (found) return found;
  const hasApt = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  const commands = hasApt
    ? ['apt-get -qq update', 'apt-get -qq -y install chromium']
    : ['playwright install chromium'];
  const isInstalled = commands.every((line) => {
    const [command, ...args] = line.split(' ');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    return spawnSync(command, args, { stdio: 'inherit', env }).status === 0;
  });
  if (!isInstalled) {
    throw new Error(
      'The browser flows need Chromium. Install it, or set CHROMIUM_PATH to its program, then run the tests again.',
    );
  }
  return findChromium();
}

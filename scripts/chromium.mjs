import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/**
 * The Chromium of this machine: the one named by CHROMIUM_PATH, else the first on the PATH.
 * Without any, Playwright looks for its own.
 */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find((path) =>
    existsSync(path),
  );
  return found ?? (existsSync(MAC_CHROME) ? MAC_CHROME : undefined);
}

/** Why no browser starts here; undefined when one does. */
async function faultOfStart() {
  const { chromium } = await import('@playwright/test');
  try {
    const browser = await chromium.launch({ executablePath: findChromium() });
    await browser.close();
    return undefined;
  } catch (error) {
    return error.message;
  }
}

const fromDebian = async () => {
  const environment = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['-qq', 'update'], environment);
  await run('apt-get', ['-qq', '-y', 'install', 'chromium'], environment);
};
const fromPlaywright = (...options) => run('playwright', ['install', ...options, 'chromium']);

/** Whoever may install packages gets what the browser needs of the system, too. */
const waysToInstall = () =>
  process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
    ? [fromDebian, () => fromPlaywright('--with-deps')]
    : [fromPlaywright];

/** Makes sure that a browser starts on this machine. Where there is none, it installs Chromium. */
export async function requireChromium() {
  let fault = await faultOfStart();
  if (fault && !findChromium()) {
    console.log('There is no Chromium here. Installing it…');
    for (const install of waysToInstall()) {
      // Another way may lead there, and what is wrong after the last one is told.
      await install().catch((error) => console.error(error.message));
      fault = await faultOfStart();
      if (!fault) break;
    }
  }
  if (!fault) return;
  const found = findChromium();
  const reason = found ? `${found} does not start` : 'it could not be installed';
  throw new Error(
    `This needs Chromium, but ${reason}. Install it, or set CHROMIUM_PATH to its program, and try again.\n\n${fault}`,
  );
}

/*
 * Two flows for the support pages: one reads the support log as a user would share it, the other
 * opens the links on the about page. The log flow provokes a warning and an uncaught error,
 * reloads, and looks for both in the shared text. It then clears the log and reloads again, so
 * each step depends on the state that the one before has left.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

async function sharedLog(page: Page): Promise<string> {
  // The wait begins before the click, because a download that starts at once would otherwise be
  // missed.
  const downloading = page.waitForEvent('download');
  await page.getByRole('button', { name: /^Share log/ }).click();
  const download = await downloading;
  expect(download.suggestedFilename()).toMatch(/^vosel-bot-support-log-[\dTZ-]+\.txt$/);
  return readFileSync(await download.path(), 'utf8');
}

test('the support log tells after a restart what came before it, until it is cleared', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await page.evaluate(() => {
    console.warn('The boiler is cold.', 'token=hunter2hunter2hunter2');
    // Thrown from a timer, the error reaches the page as an uncaught one. Thrown directly, it
    // would reject the evaluate call and end the test.
    setTimeout(() => {
      throw new RangeError('The valve is stuck.');
    });
  });
  await sendToApp(page, 'appstate', 'background');
  await sendToApp(page, 'appstate', 'active');
  await page.reload();
  await tab(page, 'Me').click();
  await page.getByRole('button', { name: /^Help and support/ }).click();
  await expect(page.getByText(/ INFO {2}network /).first()).toBeVisible();
  await app.look('support');

  const before = await sharedLog(page);
  expect(before).toMatch(/^Dovik support log\nSaved: .+\nApp: .+\nSystem: .+\nEntries: \d+\n\n/);
  // One start comes from before the reload and one from after it, so the log has outlived the
  // page.
  expect(before.match(/Started Dovik/g)).toHaveLength(2);
  expect(before.match(/WARN {2}console {4}The boiler is cold\./g)).toHaveLength(1);
  expect(before).toContain('Uncaught error: RangeError: The valve is stuck.');
  // The warning itself is in the log, but the value after "token=" must not be.
  expect(before).not.toContain('hunter2');

  await button(page, 'Clear log').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Clear log' }).click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(await sharedLog(page)).not.toContain('Started Dovik');
  await page.reload();
  await expect(title(page, 'Help and support')).toBeVisible();
  // The cleared log had no start in it, and the reload adds exactly one.
  expect((await sharedLog(page)).match(/Started Dovik/g)).toHaveLength(1);
});

test('the pages of the makers open in the browser', async ({ page, app }) => {
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'About Dovik').click();
  await app.look('about');
  const opening = page.waitForEvent('popup');
  await button(page, 'Privacy policy').click();
  // The last two addresses let the flow pass where the popup has not loaded the real page, as
  // without a network.
  expect((await opening).url()).toMatch(/\/privacy-policy$|^about:blank$|^chrome-error/);
  // A browser returns null when it refuses a popup, and the app has to tell the user so.
  await page.evaluate(() => {
    window.open = () => null;
  });
  await button(page, 'Website').click();
  await expect(page.getByText('Could not open the page.')).toBeVisible();
});

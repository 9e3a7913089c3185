/*
 * Locks the app behind a PIN and tries to get round the lock by touch, keyboard, links and the
 * back button. A flow sets the PIN first, sends the app to the background, moves a fake clock on
 * by a minute and brings it back. The lock is then judged by what the browser finds at a few
 * points and in focus, not just by its title. The second flow does the same with two tabs that
 * share one lock.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button, chats, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

const PIN = '4711';

/** From the list of chats, and back to it. */
async function choosePin(page: Page): Promise<void> {
  await tab(page, 'Me').click();
  await page.getByRole('switch', { name: 'App lock' }).click();
  await page.getByRole('switch', { name: 'PIN' }).click();
  await expect(title(page, 'New PIN')).toBeVisible();
  // The first entry uses the buttons on the screen and the second the keyboard, so both ways of
  // typing a PIN are covered.
  for (const digit of PIN) await button(page, digit).click();
  await page.getByText('Enter it again').waitFor();
  await page.keyboard.type(PIN);
  await expect(page.getByRole('switch', { name: 'PIN' })).toBeChecked();
  await button(page, 'Back').click();
  await tab(page, 'Chats').click();
}

/** Whether whatever is at the place, or has the keyboard, belongs to the lock. */
const isLocked = (page: Page) =>
  page.evaluate(() => {
    // Nothing at a point, or an element outside a dialog, counts as not locked.
    const isOfLock = (element: Element | null) =>
      element?.closest('dialog')?.textContent?.includes('Dovik is locked') ?? false;
    // The body is the active element when nothing has the focus, which is fine: no key then
    // reaches a field beneath.
    const isFree = document.activeElement === document.body;
    // Near the top, in the middle and low at the left edge. One point that shows something else is
    // enough to fail.
    const places = [
      [200, 20],
      [200, 400],
      [20, 820],
    ] as const;
    return (
      places.every(([x, y]) => isOfLock(document.elementFromPoint(x, y))) &&
      (isFree || isOfLock(document.activeElement))
    );
  });

test('a locked app takes no touch, no key and no link', async ({ page, app }) => {
  // Installed before the app loads, so that the app runs on the fake time from its start.
  await page.clock.install();
  await signInByLink(page, app);
  await choosePin(page);
  const sheet = page.getByRole('dialog').getByText('Bootshaus');
  // Leaves a sheet open, which is a dialog too, so the lock has to cover another dialog and not
  // just a page.
  await chats(page).click();
  await expect(sheet).toBeVisible();

  await sendToApp(page, 'appstate', 'background');
  // One minute, in minutes and seconds. It has to pass between background and active for the lock
  // to close.
  await page.clock.fastForward('01:00');
  await sendToApp(page, 'appstate', 'active');
  await expect(title(page, 'Dovik is locked')).toBeVisible();
  await app.look('app-lock');
  expect(await isLocked(page)).toBe(true);
  // A browser lets nobody keep a dialog open at the second press.
  for (const key of ['Escape', 'Escape', 'Escape', ...Array(14).fill('Tab')]) {
    // Three times Escape and fourteen times Tab, checked after each press, since the focus could
    // slip out at any one of them.
    await page.keyboard.press(key);
    expect(await isLocked(page), key).toBe(true);
  }
  await sendToApp(page, 'systemlink', 'vosel-bot://nowhere');
  // The link does move the app on beneath the lock, so the address changes while the lock has to
  // stay on top.
  await expect(page).toHaveURL(/incoming-link/);
  expect(await isLocked(page)).toBe(true);
  await page.goBack();
  await expect(page).not.toHaveURL(/incoming-link/);
  expect(await isLocked(page)).toBe(true);

  // Differs from the PIN in the last digit alone.
  await page.keyboard.type('4712');
  await expect(page.getByText('Wrong PIN. Try again.')).toBeVisible();
  // Arrives while locked and asks for the search field. The PIN is typed right after it, so its
  // digits must reach the lock and not the field that takes the focus once the lock opens.
  await sendToApp(page, 'quickaction', 'search');
  await page.keyboard.type(PIN);
  await expect(title(page, 'Dovik is locked')).toBeHidden();
  const search = page.getByRole('searchbox');
  await expect(search).toBeFocused();
  expect(await search.inputValue(), 'no digit of the PIN').toBe('');

  await page.reload();
  // A restart locks at once, with no minute in the background.
  await expect(title(page, 'Dovik is locked')).toBeVisible();
  expect(await isLocked(page)).toBe(true);
  await button(page, 'Forgot PIN').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // Searches names and values alike, so signing out must leave no trace of the lock in the store.
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain('app-lock');
});

test('a lock that one tab switches on or off holds in the others', async ({
  page,
  app,
  context,
}) => {
  // The clock belongs to the whole browser context, so moving it on through one page moves it for
  // the other tab as well.
  await page.clock.install();
  await signInByLink(page, app);
  const other = await context.newPage();
  // Opened before a PIN exists and never reloaded, so this tab has to learn of the lock while
  // running.
  await other.goto(app.url);
  await chats(other).waitFor();
  await choosePin(page);
  await sendToApp(other, 'appstate', 'background');
  await page.clock.fastForward('01:00');
  await sendToApp(other, 'appstate', 'active');
  await expect(title(other, 'Dovik is locked')).toBeVisible();

  await tab(page, 'Me').click();
  await page.getByRole('switch', { name: 'App lock' }).click();
  await page.getByRole('switch', { name: 'PIN' }).click();
  // The other tab was locked and opens without a PIN being typed there.
  await expect(chats(other)).toBeVisible();
});

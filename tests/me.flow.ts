/*
 * Drives the app in a browser through its Me tab: what the tab shows about the user on different
 * servers, and what happens when signing out hits a storage error. Both tests sign in by a link
 * and open the tab first. The first one then moves from server to server by pressing their cards,
 * so each block of checks depends on the card pressed just before it.
 */
import type { Page } from '@playwright/test';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name }).click();
}

/** The card of a server among all of them. */
const card = (page: Page, name: string) =>
  page.getByRole('group', { name: 'Servers' }).getByRole('button', { name });

test('the tab tells how each server is doing, as far as the user may know', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openTab(page, 'Me');
  const user = page.getByRole('button', { name: /^Ada Lovelace, ada@example.com/ });
  await expect(user).toHaveAccessibleName(/, Online · Studio, Owner$/);
  await expect(button(page, 'Spend cap: 150%. $30.00 of $20.00')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Routines today: \d+%/ })).toBeVisible();
  await expect(page.getByText(/^\d+ of 14 working$/)).toBeVisible();
  const spent = page.getByRole('button', { name: /^Spent in 30 days, \$/ });
  const threads = page.getByRole('button', { name: /^Open threads, \d+, \d+ unread$/ });
  await expect(spent).toBeVisible();
  await expect(threads).toBeVisible();
  // Equal top edges mean that both figures share a row. Two elements without a box would also
  // compare as equal, so both are awaited as visible beforehand.
  const areSideBySide = async () =>
    (await spent.boundingBox())?.y === (await threads.boundingBox())?.y;
  const setTextSize = (fontSize: string) =>
    page.evaluate((size) => {
      // Changing the font size fires no resize event of its own, so one is sent by hand for
      // whatever listens to it.
      document.documentElement.style.fontSize = size;
      window.dispatchEvent(new Event('resize'));
    }, fontSize);
  expect(await areSideBySide()).toBe(true);
  await setTextSize('26px');
  await expect.poll(areSideBySide, 'large figures are cut there').toBe(false);
  await setTextSize('');
  await expect(button(page, 'Quiet hours')).toBeVisible();
  await expect(card(page, HOSTS.studio.name).locator('img')).toBeVisible();

  // A plain member: nothing of what the owner may see stays.
  await card(page, HOSTS.library.name).click();
  await expect(user).toHaveAccessibleName(/, Online · 図書館, Member$/);
  await expect(page.getByText('Spend cap')).toHaveCount(0);
  await expect(button(page, 'Quiet hours')).toHaveCount(0);

  await card(page, HOSTS.boathouse.name).click();
  await expect(user).toHaveAccessibleName(/, Online · Bootshaus, Owner$/);
  await expect(page.getByText('Busy agents')).toHaveCount(0);

  // A second press on the card already chosen opens the settings of that server, where the first
  // press only chose it.
  await card(page, HOSTS.boathouse.name).click();
  await expect(page).toHaveURL(/\/server-settings\?serverId=/);
  // The address of all settings leads back here.
  await sendToApp(page, 'systemlink', '/settings');
  await expect(page).toHaveURL(/\/me$/);
  await expect(user).toBeVisible();
});

test('signing out that fails says so, and works the next time', async ({ page, app }) => {
  await signInByLink(page, app);
  await openTab(page, 'Me');
  const signOut = async () => {
    await button(page, 'Sign out').click();
    // Both buttons bear the same name, so the confirming one is looked up inside the dialog.
    await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  };
  await page.evaluate((session) => {
    const { removeItem } = Storage.prototype;
    // Fails exactly once: other keys pass straight through, while the first one that contains the
    // session key puts the browser's method back and then throws. The second attempt therefore
    // meets normal storage.
    Storage.prototype.removeItem = function remove(name) {
      if (!name.includes(session)) return removeItem.call(this, name);
      Storage.prototype.removeItem = removeItem;
      throw new Error('The phone is locked.');
    };
  }, STORAGE_KEYS.session);
  await signOut();
  await expect(page.getByText('The phone is locked.')).toBeVisible();
  await signOut();
  await expect(title(page, 'Meet your agents')).toBeVisible();
});

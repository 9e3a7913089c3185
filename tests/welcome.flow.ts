/*
 * Opens the app signed out and expects its welcome without console errors.
 */
import { expect, test } from './app';

test('a signed-out user is welcomed', async ({ page, app, consoleErrors }) => {
  await page.goto(app.url);
  await expect(page.getByText('Welcome')).toBeVisible();
  await app.look('welcome');
  expect(consoleErrors).toEqual([]);
});

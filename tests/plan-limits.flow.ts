/*
 * Checks the plan limits of a server while it is connected, after it has gone offline, and after
 * the user has signed out. The steps build on each other: the reading must be saved before the
 * host goes away, as the offline page is compared with it.
 */
import type { Page } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { isKept, letAppSave } from './saved';
import { signInByLink, signOut } from './sign-in';

const { hostId } = HOSTS.studio;
const path = TEAM_API_ROUTES.agents.usage;

async function openLimits(page: Page, app: RunningApp): Promise<void> {
  await page.goto(`${app.url}/plan-limits?serverId=${hostId}`);
  await expect(title(page, 'Plan limits')).toBeVisible();
}

test('plans come with the one that ends first, and their last reading is there offline', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  // Set before the page opens, so that its first reading fails and "Retry" has something to do.
  switches.spoilNextRequest({ hostId, kind: 'error', path });
  await openLimits(page, app);
  await button(page, 'Retry').click();
  await expect(page.getByText('7% left')).toBeVisible();
  const headings = page.getByRole('heading', { level: 2 });
  await expect(headings.first()).toHaveText(/^ChatGPT/);
  await expect(page.getByLabel('5 hours, 29% left')).toBeVisible();
  await expect(page.getByLabel('Daily, 8% left')).not.toContainText('Resets');
  // Remembered while the server is there, to compare the offline page with.
  const order = await headings.allTextContents();
  // Taking the host offline before this is saved would leave no last reading to show.
  await letAppSave(page, '"limits"');
  expect(await page.evaluate(isKept, 'buero@example.com')).toBe(false);

  switches.takeHostOffline({ hostId });
  await openLimits(page, app);
  await expect(page.getByText('This computer is offline. This is the last reading.')).toBeVisible({
    timeout: 45_000,
  });
  // E-mail addresses are not kept.
  await expect(headings).toHaveText(
    order.map((name) => name.replace('ada@example.com', 'Account 1')),
  );

  await page.goto(app.url);
  await signOut(page);
  // The same user comes back, but signing out has removed the last reading: the page asks to
  // connect and does not claim that there are no limits.
  await signInByLink(page, app);
  await openLimits(page, app);
  await expect(page.getByText('This computer is offline. Connect to it')).toBeVisible({
    timeout: 45_000,
  });
  await expect(page.getByText('No plan limits'), 'nobody knows').toBeHidden();
  expect(consoleErrors).toEqual([]);
});

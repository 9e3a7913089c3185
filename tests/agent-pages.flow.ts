/*
 * Opens an agent's page with and without a server in its address: without one the active server
 * counts, and with one that lacks the agent the page says so.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

test('an agent is on the server that its address names, or else on the active one', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/permissions`);
  await expect(button(page, 'Agent access, Full access')).toBeEnabled();

  await page.goto(`${app.url}/agent-info/mira/permissions?serverId=${HOSTS.boathouse.hostId}`);
  await expect(page.getByText('This agent is no longer on the server.').last()).toBeVisible();
  // Back has to work on a page opened directly by address.
  await button(page, 'Back').last().click();
  await expect(title(page, 'Permissions')).toBeHidden();
  expect(consoleErrors).toEqual([]);
});

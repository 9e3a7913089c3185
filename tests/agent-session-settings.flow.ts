/*
 * Drives the provider settings page of one agent in a browser and compares the outcome with the
 * overrides that the development host keeps. Two stored choices that are no longer on offer are
 * cleared first, one by a reset and one by picking another value. A setting still on offer is then
 * refused once, switched off and reset. The steps build on each other: the final check expects
 * just the output style chosen midway.
 */
import { AGENT_SESSION_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-session-settings-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('what a provider no longer offers is told and reset, and the rest is changed', async ({
  page,
  app,
}) => {
  const { switches, hosts } = app.platform;
  // A function, so that each poll reads the state of the host anew.
  const overrides = () =>
    hosts.get(hostId)?.state.chat('sana').agent.sessionSettingOverrides?.claude;
  const search = page.getByRole('switch', { name: 'Web search' });
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/sana?serverId=${hostId}`);

  // Called like a member of every object.
  await expect(page.getByText('“true” is no longer available.')).toBeVisible();
  await app.look('agent-session-settings');
  const orphan = page.getByRole('button', { name: /^Reset constructor/ });
  await orphan.click();
  await expect(orphan).toBeHidden();

  await expect(page.getByText('“poetic” is no longer available.')).toBeVisible();
  await button(page, 'Output style, Default').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Learning' }).click();
  await expect(button(page, 'Output style, Learning')).toBeVisible();
  await expect.poll(overrides).toEqual({ 'output-style': 'learning' });

  const path = AGENT_SESSION_SETTINGS_ROUTES.set;
  // Set right before the click, so that the refusal hits this change. The switch has to return to
  // on, and the same click then goes through.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await search.click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Could not change the provider settings');
  await alert.getByRole('button', { name: 'Close' }).click();
  await expect(search).toBeChecked();
  await search.click();
  await expect(search).not.toBeChecked();
  await button(page, 'Reset Web search').click();
  await expect(search).toBeChecked();
  // The reset has to drop the override, not store the default as a choice.
  await expect.poll(overrides).toEqual({ 'output-style': 'learning' });
});

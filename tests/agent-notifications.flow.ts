/*
 * Sets what one agent notifies a user about, and checks that three levels keep apart: the user's
 * own choice, the server's level it falls back to, and the switch that turns the agent off for
 * everyone. The first test goes through them in order, so each choice is the starting point of the
 * next step. Changes come from the page, from another device or straight from the host's state.
 */
import type { Page } from '@playwright/test';
import { AGENT_NOTIFICATION_LEVELS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-notification-levels-v1';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * Returns the pending check, so callers have to await it.
 */
const isChosen = (page: Page, name: string) =>
  expect(button(page, name)).toHaveAttribute('aria-pressed', 'true');

test('each user chooses what an agent notifies about', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/notifications?serverId=${hostId}`);
  await isChosen(page, 'Same as the server (All)');

  // Among all others, the agent has a row for as long as the user may want it.
  await button(page, 'All notification settings').click();
  const levels = page.getByRole('radiogroup', { name: 'Mira' });
  const all = levels.getByRole('radio', { name: 'All' });
  // Nothing is checked in the agent's row yet, as it follows the server. The first tap makes All a
  // choice of its own; the second takes it back, and the row goes.
  await expect(all).not.toBeChecked();
  await all.click();
  await expect(all).toBeChecked();
  await all.click();
  await expect(levels).toBeHidden();
  await app.look('notifications');
  await page.goBack();
  await button(page, 'Only when it needs me').click();
  await isChosen(page, 'Only when it needs me');

  const path = AGENT_NOTIFICATION_LEVELS_ROUTES.set;
  // The server refuses None, so the page has to return to the choice made before.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'None').click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Could not change the notifications');
  await alert.getByRole('button').first().click();
  await isChosen(page, 'Only when it needs me');

  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'None').click();
  // An answer is waited for, before anybody looks what became of it.
  await expect(button(page, 'All')).toBeEnabled({ timeout: 30_000 });
  // The level was stored although its answer got lost, so the choice stays and no message appears.
  await isChosen(page, 'None');
  await expect(alert).toBeHidden();

  // Another device of the same user.
  await switches.actAsMember({
    hostId,
    email: MAIN_EMAIL,
    path: AGENT_NOTIFICATION_LEVELS_ROUTES.server,
    body: { level: 'needs-me' },
  });
  await expect(button(page, 'Same as the server (Only when it needs me)')).toBeVisible();

  // Off for everyone counts more than what each user has chosen.
  const host = app.platform.hosts.get(hostId);
  if (!host) throw new Error('The studio is not running.');
  // Changed past the routes, so `agentsChanged` has to be called to let the app know.
  host.state.chat('mira').agent.notifications = false;
  host.state.agentsChanged();
  // The agent's profile lies beneath, and says so too.
  const offForEveryone = page.getByText('Off for everyone').filter({ visible: true });
  await expect(offForEveryone).toBeVisible();
  await app.look('agent-notifications-off');
  await button(page, 'Turn on notifications from Mira').click();
  // Neither the server's new level nor the time switched off has touched the user's own choice.
  await isChosen(page, 'None');

  switches.takeHostOffline({ hostId });
  await expect(button(page, 'All')).toBeDisabled();
  await app.look('agent-notifications-offline');
});

test('what a server can’t turn on while it is away has a reason beside it', async ({
  page,
  app,
}) => {
  const { switches, ...platform } = app.platform;
  // It has no levels, which would say so.
  switches.changeHostAge({ hostId, age: 'oldest' });
  const agent = platform.hosts.get(hostId)?.state.chat('mira').agent;
  // Set before the page is opened, so nothing needs to be announced. Without the agent, the values
  // land in an object nobody uses, and the next check for the button fails.
  Object.assign(agent ?? {}, { notifications: false });
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/notifications?serverId=${hostId}`);
  await expect(button(page, 'Turn on notifications from Mira')).toBeEnabled();
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Turn on notifications from Mira')).toBeDisabled();
  const reason = page.getByText('The server is not connected.').filter({ visible: true });
  await expect(reason).toBeVisible();
});

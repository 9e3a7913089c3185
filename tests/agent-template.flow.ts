/*
 * Publishes an agent as a template, updates it and withdraws it, checking the page and the
 * publication that the host holds. The first attempt is refused on purpose, and the host must have
 * nothing published afterwards. Losing the host hides the page's actions and its return brings
 * them back. A second flow takes an agent with a skill that is too long, for which publishing
 * stays disabled and the reason is shown.
 */
import { AGENT_PUBLISH_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { Templates } from '../dev/host/marketplace/state/templates';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('an agent is published as a template, brought up to date and withdrawn', async ({
  page,
  app,
}) => {
  const { switches, hosts } = app.platform;
  // Yields undefined, not null, if the host is missing, so toBeNull fails in that case too and
  // doesn't mistake it for “not published”.
  const publication = () => hosts.get(hostId)?.state.of(Templates).preview('mira').publication;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/publish?serverId=${hostId}`);
  await expect(page.getByText('Not published')).toBeVisible();
  await expect(page.getByText('Press kit and Plain words')).toBeVisible();
  await app.look('agent-template');

  switches.spoilNextRequest({
    hostId,
    kind: 'error',
    status: 500,
    path: AGENT_PUBLISH_ROUTES.publish,
  });
  await button(page, 'Publish').click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Could not publish the template');
  await alert.getByRole('button', { name: 'Close' }).click();
  expect(publication()).toBeNull();

  // The wait starts before the click, since a download that began earlier would be missed.
  // Publishing has to hand one over.
  const shared = page.waitForEvent('download');
  await button(page, 'Publish').click();
  await shared;
  await expect(page.getByText(/^Published on /)).toBeVisible();
  await app.look('agent-template-published');
  await button(page, 'Update').click();
  // Waits until the update is through before withdrawing.
  await expect(button(page, 'Update')).toBeEnabled();

  await button(page, 'Unpublish').click();
  await app.look('agent-template-question');
  // The locator from the failed attempt serves again, as it looks the dialog up anew at each use.
  await alert.getByRole('button', { name: 'Unpublish' }).click();
  await expect(page.getByText('Not published')).toBeVisible();
  expect(publication()).toBeNull();

  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to the server to see the template.')).toBeVisible();
  await expect(button(page, 'Publish')).toBeHidden();
  switches.bringHostBack({ hostId });
  // Reconnecting may take longer than the usual wait of an expectation, hence 30 seconds.
  await expect(button(page, 'Publish')).toBeEnabled({ timeout: 30_000 });
  await expect(title(page, 'Publish as a template')).toBeVisible();
});

test('skills that can’t be published hold the template back, and say why', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/bruno/publish?serverId=${hostId}`);
  await expect(page.getByRole('alert')).toContainText('The skill “Release notes” is too long.');
  await expect(button(page, 'Publish')).toBeDisabled();
  await app.look('agent-template-refused');
});

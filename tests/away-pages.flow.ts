/*
 * Opens pages while their server is offline, too demanding for this app or failing a request, or
 * while the phone has no network, and checks that each gives the right reason. Most pages are
 * reached with a system link sent to the app, which carries the server in its address. Beside the
 * reason, the tests look for claims that must be absent, such as an empty list or a count of zero.
 */
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, sendToApp } from './elements';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.workshop;

test('a page names what is missing, and claims nothing that only an absent server knows', async ({
  page,
  app,
}) => {
  // The server goes away before the sign-in, so the page has had no chance to load anything from
  // it.
  app.platform.switches.takeHostOffline({ hostId });
  await signInByLink(page, app);
  const serverAway = page.getByText(/^This server is not connected\./);
  // Adds the server to an address that may have a query already: "/browser/hydrologist" gets
  // "?serverId=", while the marketplace address with "?kind=skill" gets "&serverId=".
  const open = (address: string) =>
    sendToApp(
      page,
      'systemlink',
      `${address}${address.includes('?') ? '&' : '?'}serverId=${hostId}`,
    );
  const cannotAdd = page.getByText(/^This can’t be added now/);
  // Each entry holds an address, the reason that must be shown and the claim that must not.
  for (const [address, reason, claim] of [
    ['/browser/hydrologist', serverAway, page.getByRole('progressbar')],
    ['/marketplace-listing?kind=skill&id=tide-tables', cannotAdd, page.getByText('None yet')],
    [
      '/marketplace-listing/agents?skillId=tide-tables',
      cannotAdd,
      page.getByText('has no agents yet'),
    ],
  ] as const) {
    await open(address);
    await expect(reason, address).toBeVisible();
    await expect(claim, address).toBeHidden();
    await button(page, 'Back').click();
    // Two entries in a row expect the same reason. It has to vanish in between, or the next check
    // would pass on the page before.
    await expect(reason).toBeHidden();
  }
  await open('/server-routines');
  await expect(page.getByText('Connect to this server to see its routines.')).toBeVisible();
  // The word boundary keeps this to a count of exactly zero: "10 runs" does not match.
  await expect(page.getByRole('button', { name: /\b0 runs/ })).toHaveCount(0);
  await button(page, 'Back').click();

  await open('/server-settings/vault');
  await expect(serverAway).toBeVisible();
  // Once the phone itself is offline, that is the reason to show, and the one about the server has
  // to give way.
  await page.context().setOffline(true);
  await expect(page.getByText('This phone has no internet connection.').last()).toBeVisible();
  await expect(serverAway).toBeHidden();
  await page.context().setOffline(false);
  app.platform.switches.bringHostBack({ hostId });
  await expect(button(page, 'Add a login')).toBeVisible({ timeout: 45_000 });
});

test('without a network, each page says so, and none blames the server', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.context().setOffline(true);
  for (const address of [
    '/chat/mira',
    '/channel/launch',
    '/quick-capture',
    '/search',
    '/settings/notifications',
    '/server-tasks',
    '/server-settings',
    '/server-settings/vault',
  ]) {
    await sendToApp(page, 'systemlink', 'vosel-bot://live-activity?list=1');
    await sendToApp(page, 'systemlink', `${address}?serverId=${HOSTS.studio.hostId}`);
    // The address is waited for first, because the page before may show the same sentence and
    // would satisfy the next check too early.
    await expect.poll(() => new URL(page.url()).pathname).toBe(address);
    await expect(
      page.getByText('This phone has no internet connection.').last(),
      address,
    ).toBeVisible();
    // Catches several wordings that would put the blame on the server, on whichever page they
    // appear.
    await expect(page.getByText(/server (is|to|comes)|not connected/), address).toHaveCount(0);
  }
});

test('a chat whose server does not work with this app says so, and promises nothing', async ({
  page,
  app,
}) => {
  const { hostId } = HOSTS.studio;
  await openChat(page, app);
  // The demand is set before the restart, so the app meets it when it connects again.
  app.platform.switches.demandNewerApp({ hostId, on: true });
  app.platform.switches.restartHost({ hostId });
  await expect(page.getByText(/Update both, then connect again\.$/).last()).toBeVisible();
  await expect(page.getByText('Sends when the server is online')).toHaveCount(0);

  // Members are asked of the account service.
  await page.route('**/members/', (route) => route.abort());
  await sendToApp(page, 'systemlink', `/server-settings/members?serverId=${hostId}`);
  await expect(page.getByText('Could not load the members. Refresh to try again.')).toBeVisible();
});

test('open threads are counted only once every agent has told its own', async ({ page, app }) => {
  const { platform, url } = app;
  await signInByLink(page, app);
  const path = AGENT_TASKS_ROUTES.list;
  platform.switches.spoilNextRequest({ hostId: HOSTS.studio.hostId, kind: 'error', path });
  await page.goto(`${url}/me`);
  // The number of routines shows that the page has loaded. Only then does "Not loaded yet" for the
  // threads mean that one agent's list is missing, and not that everything is.
  await expect(page.getByRole('button', { name: /^Active routines, \d/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Open threads, Not loaded yet/ })).toBeVisible();
});

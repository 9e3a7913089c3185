/*
 * Follows servers in the cloud through sleep, order, payment, setup, failure and the end of a
 * plan. The flows change the sample platform through its switches, then check what the page makes
 * of it, or the other way round: they act in the page and look at the host's state. Two servers
 * carry most of it, Boathouse as one that exists already and Lighthouse as one that is still to be
 * paid for. Waits are long where a host has to start, and fixed where the point is that nothing
 * happens.
 */
import type { Page, Route } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chats, chooseServer, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';
import { watchTraffic } from './traffic';

const { studio, boathouse, lighthouse } = HOSTS;
/**
 * Throughout these flows, hostId means Boathouse and serverId means Lighthouse.
 */
const { hostId } = boathouse;
const serverId = lighthouse.hostId;

/**
 * A step is found by its name and state together, such as "Confirm the payment, done", so a step
 * in another state does not match.
 */
const step = (page: Page, name: string, state: string) => page.getByLabel(`${name}, ${state}`);
/**
 * The name must begin the label and be followed by a comma or a space. "Lighthouse, Standard"
 * matches, "Lighthouses" does not.
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}[, ]`) });

test('a server sleeps until the user comes, and has what they wrote meanwhile', async ({
  page,
  app,
}) => {
  const { switches, registry } = app.platform;
  // The registry is read at each call, so a poll sees the change when it comes.
  const isAsleep = () => registry.get(hostId)?.switchedOff;
  const path = TEAM_API_ROUTES.agents.all;
  await signInByLink(page, app);
  await switches.actAsMember({ hostId, email: MAIN_EMAIL, path, body: { name: 'Juno' } });
  // Another one is in view, and nobody needs this one.
  switches.letHostSleep({ hostId });
  // That something does not happen cannot be polled for. The app gets five seconds in which it
  // could wake the server by mistake.
  await page.waitForTimeout(5000);
  expect(isAsleep()).toBe(true);

  // The delay leaves time to see the notice about the start before the server is awake.
  switches.letHostSleep({ hostId, startMs: 6000 });
  await chooseServer(page, boathouse.name);
  await expect(page.getByText('The server is starting.')).toBeVisible();
  await expect.poll(isAsleep, { timeout: 20_000 }).toBe(false);
  await button(page, 'Open the chat with Juno').last().click();
  // The chat is already open when the server falls asleep again, so it is the message that has to
  // wake it.
  switches.letHostSleep({ hostId, startMs: 4000 });
  const message = page.getByRole('textbox', { name: 'Message Juno' });
  await message.fill('Are you there?');
  await button(page, 'Send').click();
  await expect(page.getByText('Are you there?')).toBeVisible();
  // Seeing the message in the chat proves only that the page shows it. A preview at the host shows
  // that it has got there.
  const arrived = () =>
    app.platform.hosts.get(hostId)?.state.agents.some(({ preview }) => preview !== '');
  await expect.poll(arrived, { timeout: 40_000 }).toBe(true);

  // The app goes to the background first. Otherwise it could wake the server while it is still in
  // front, and the check below would fail.
  await sendToApp(page, 'appstate', 'background');
  switches.letHostSleep({ hostId });
  await page.waitForTimeout(5000);
  expect(isAsleep(), 'nobody wakes it from the background').toBe(true);
  await sendToApp(page, 'appstate', 'active');
  await expect.poll(isAsleep, { timeout: 20_000 }).toBe(false);
  switches.letHostSleep({ hostId });
  // This time the app is loaded anew, which must wake the server just as coming back to the front
  // did.
  await page.goto(app.url);
  await expect.poll(isAsleep, { timeout: 20_000 }).toBe(false);
  await expect(chats(page, boathouse.name)).toBeVisible();
  switches.endPlan({ hostId });
  // It may have been on its way just then, and is asked for again after half a minute.
  const ended = page.getByText(/^The plan for this server has ended/);
  await expect(ended).toBeVisible({ timeout: 45_000 });
});

test('a chat wakes its server, also when the user came from another one', async ({ page, app }) => {
  const { switches, hosts } = app.platform;
  const path = TEAM_API_ROUTES.agents.all;
  await signInByLink(page, app);
  await switches.actAsMember({ hostId, email: MAIN_EMAIL, path, body: { name: 'Juno' } });
  // Looked up at each call, because the agent exists only after the request above and its preview
  // changes later.
  const juno = () => hosts.get(hostId)?.state.agents.find(({ name }) => name === 'Juno');
  await expect(chats(page, studio.name)).toBeVisible();
  // The link names Boathouse while Studio is in view, so the chat belongs to a server that the
  // user has not chosen from the list.
  await page.goto(`${app.url}/chat/${juno()?.id}?serverId=${hostId}`);
  await expect(title(page, 'Juno')).toBeVisible();
  switches.letHostSleep({ hostId });
  await page.getByRole('textbox', { name: 'Message Juno' }).fill('Are you there?');
  await button(page, 'Send').click();
  await expect.poll(() => juno()?.preview, { timeout: 40_000 }).not.toBe('');
});

test('who gets a first server on a computer watches it come, and goes on with it', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const email = 'newcomer@example.com';
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', app.platform.pairingLink(email));
  await button(page, 'Connect').click();
  await button(page, 'Get started').click();
  await row(page, 'A server in the cloud').click();
  await expect(page.getByText('Sold out')).toBeVisible();
  // The order is made at the platform, as if the user had paid elsewhere, and the open list has to
  // notice it without a reload.
  switches.orderServer({ serverId, email });
  await expect(row(page, lighthouse.name)).toContainText('Payment pending');
  switches.payForServer({ serverId });
  // The user leaves the list before the server is there. The page behind it has to go on by itself
  // once the server can be used.
  await button(page, 'Back').click();
  await expect(page.getByText('What do you need help with?')).toBeVisible({ timeout: 30_000 });
});

test('a new server is followed from its payment to its chats, and no other one is disturbed', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // The watch starts before the sign-in, so that it sees the connections from their beginning.
  const traffic = await watchTraffic(page);
  await signInByLink(page, app);
  await page.getByRole('tab', { name: /^Me/ }).click();
  await page.getByRole('button', { name: /^Servers/ }).click();
  await page.getByRole('button', { name: /^Cloud servers/ }).click();
  await expect(page.getByText('Sold out')).toBeVisible();
  await expect(page.getByText(/Ends on /)).toBeVisible();
  await expect(page.getByText('Plan ended')).toBeVisible();
  await app.look('cloud-servers');
  // The number of ended connections is noted here and compared when the new server is ready. Those
  // that ended during the sign-in do not count against the setup.
  const { ended } = await traffic();

  await row(page, lighthouse.name).click();
  await expect(title(page, 'New cloud server')).toBeVisible();
  await expect(page.getByText('Waiting for the payment')).toBeVisible();
  await expect(step(page, 'Confirm the payment', 'in progress')).toBeVisible();
  // A long reply runs at Studio meanwhile, so a connection that is in use would be disturbed too.
  switches.playScene({ hostId: studio.hostId, agentId: 'mira', scene: 'long' });
  switches.payForServer({ serverId });
  await expect(page.getByText('Setting up Lighthouse')).toBeVisible();
  await app.look('cloud-server-setup');

  // The setup fails after the payment. The payment step has to stay done, and only the start may
  // be tried again.
  switches.failServerSetup({ serverId });
  await expect(page.getByText('Could not start the server')).toBeVisible();
  await button(page, 'Back').click();
  await expect(row(page, lighthouse.name)).toContainText('Could not start');
  await row(page, lighthouse.name).click();
  await expect(step(page, 'Confirm the payment', 'done'), 'nobody pays twice').toBeVisible();
  await expect(step(page, 'Start Dovik', 'failed')).toBeVisible();
  const wake = `/v2/hosting/servers/${serverId}/wake`;
  // The first try is refused with a message, which the page must show in the platform's own words.
  switches.spoilNextAnswer({ kind: 'error', path: wake, message: 'No room for it now.' });
  await button(page, 'Try again').click();
  await expect(page.getByText('No room for it now.')).toBeVisible();
  // The second try loses its answer, and the button is pressed twice. The page has to arrive at
  // the setup all the same and drop the old message.
  switches.spoilNextAnswer({ kind: 'lost', path: wake });
  await button(page, 'Try again').dblclick();
  await expect(page.getByText('Setting up Lighthouse')).toBeVisible();
  await expect(page.getByText('No room for it now.')).toBeHidden();

  await button(page, 'Back').click();
  await row(page, lighthouse.name).click();
  await expect(page.getByText('Lighthouse is ready')).toBeVisible({ timeout: 20_000 });
  // An equal count means that no connection has ended since the list of servers was opened.
  expect((await traffic()).ended, 'each connection lasts').toBe(ended);
  await button(page, 'Open server').click();
  await expect(chats(page, lighthouse.name)).toBeVisible();
  await tab(page, 'Me').click();
  await expect(page.getByText('Standard plan')).toBeVisible();
});

test('the plans say what goes wrong, stay without a network, and end with the session', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  switches.letHostSleep({ hostId, startMs: 0 });
  // Boathouse is put into a failed setup, so that its row leads to a page with a button to try
  // again.
  switches.failServerSetup({ serverId: hostId });
  await page.goto(`${app.url}/servers`);
  await expect(button(page, 'Add a server')).toBeVisible();
  // The network goes before the plans are opened for the first time, so there is nothing from
  // earlier to show, and the message stands alone.
  await page.context().setOffline(true);
  await button(page, 'Add a server').click();
  await expect(page.getByText('Could not load the plans. Try again.')).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByText('Sold out')).toBeVisible();

  await row(page, boathouse.name).click();
  const loseAnswer = async (route: Route) => {
    // The request does reach the platform, and the page gets a network error in place of the
    // answer. An abort without the fetch would test a request that was never made.
    await route.fetch();
    await route.abort();
  };
  // Just the first request loses its answer, and later ones go through untouched.
  await page.route(`**/${hostId}/wake`, loseAnswer, { times: 1 });
  await button(page, 'Try again').click();
  await expect(page.getByText(`${boathouse.name} is ready`)).toBeVisible();
  await button(page, 'Back').click();

  await row(page, lighthouse.name).click();
  await expect(page.getByText('Waiting for the payment')).toBeVisible();
  await page.context().setOffline(true);
  // Four seconds without a network give the page time to ask in vain. It must keep what it shows.
  await page.waitForTimeout(4000);
  await expect(page.getByText('Waiting for the payment')).toBeVisible();
  // The payment happens while the page is offline, so it can learn of it only after the network is
  // back.
  switches.payForServer({ serverId });
  await page.context().setOffline(false);
  await expect(page.getByText('Setting up Lighthouse')).toBeVisible();
  switches.removeUnpaidServer({ serverId });
  await expect(page.getByText('The payment page expired')).toBeVisible();
  // With the order gone, the steps have no meaning any more and must leave the page too.
  await expect(page.getByText('Confirm the payment')).toBeHidden();
  await page.context().setOffline(true);
  await button(page, 'Back').click();
  await expect(page.getByText('Could not load the plans. Try again.')).toBeVisible();
  // Unlike the first time, the plans have been loaded before. The message appears beside them and
  // does not replace them.
  await expect(page.getByText('Sold out'), 'what is known stays').toBeVisible();
  // Switched off while the page is offline, so the refusal arrives with the first answer after the
  // network returns.
  switches.switchFeature({ name: 'cloudServers', on: false });
  await page.context().setOffline(false);
  await expect(page.getByText('Cloud servers are not available for this account.')).toBeVisible();
  await expect(page.getByText('Sold out')).toBeHidden();
  // The offer is gone, but the server that the account already has must stay in the list.
  await expect(page.getByLabel(`${boathouse.name}, Standard`)).toBeVisible();

  // The session ends at the platform, without the page being told. The next page that is opened
  // has to lead to the start.
  switches.signOut({ email: MAIN_EMAIL });
  await page.goto(`${app.url}/hosted-server`);
  await expect(title(page, 'Meet your agents')).toBeVisible();
});

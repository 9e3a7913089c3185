/*
 * Tests of how the app's list of servers follows the hosts: when they restart, go offline, leave
 * the account, or show another identity. Most checks count the lines that say 'Online' and compare
 * them with `runningHosts`, which derives the expected number from the sample data and the
 * registry. The tests cause the changes on the platform and then wait for the page to notice
 * without help. Where messages between app and host matter, `watchTraffic` is started before the
 * sign-in, so that it sees the first connections too.
 */
import type { Page, Route } from '@playwright/test';
import { createHostIdentity } from '../dev/host-identity';
import type { DevelopmentPlatform } from '../dev/platform';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { call, signIn as signInPhone } from '../dev/test-phone';
import { expect, type RunningApp, test } from './app';
import { chats } from './elements';
import { signInByLink } from './sign-in';
import { watchTraffic } from './traffic';

const openServers = (page: Page) => chats(page).click();

/**
 * Leaves the list of servers open. `hosts` looks only inside a dialog, so it would find nothing
 * without this step.
 */
async function signIn(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await openServers(page);
}

/** Those of the main account. */
const runningHosts = ({ registry }: DevelopmentPlatform) =>
  Object.values(HOSTS)
    .filter(({ runs, members }) => runs && MAIN_EMAIL in members)
    .flatMap(({ hostId }) => registry.get(hostId) ?? []);

/**
 * The pattern needs the state at the start and the separator after it, so a server with 'Online'
 * in its name is not counted by mistake.
 */
const hosts = (page: Page, state: 'Online' | 'Connecting…') =>
  page.getByRole('dialog').getByText(new RegExp(`^${state} · `));
const onlineHosts = (page: Page) => hosts(page, 'Online');

test('the list follows a host that restarts, leaves and comes back', async ({ page, app }) => {
  const traffic = await watchTraffic(page);
  await signIn(page, app);
  const { switches } = app.platform;
  const { length } = runningHosts(app.platform);
  await expect(onlineHosts(page)).toHaveCount(length);

  switches.restartHost(HOSTS.studio);
  // The end of the old connection is awaited first. Without that, the count below could pass
  // before the app has noticed the restart, as the number is the same before and after.
  await expect.poll(async () => (await traffic()).ended).toBe(1);
  await expect(onlineHosts(page)).toHaveCount(length);

  switches.takeHostOffline(HOSTS.studio);
  await expect(onlineHosts(page)).toHaveCount(length - 1);
  switches.bringHostBack(HOSTS.studio);
  await expect(onlineHosts(page)).toHaveCount(length, { timeout: 15_000 });

  await page.context().setOffline(true);
  await expect(page.getByText('This phone has no internet connection.')).toHaveCount(1);
});

test('a list that cannot be fetched at the start comes by itself later', async ({ page, app }) => {
  const { length } = runningHosts(app.platform);
  const accountService = `${app.platform.accountOrigin}/**`;
  await signIn(page, app);
  await page.clock.install();
  // Reloads while the account service is out of reach, and makes it reachable again only when
  // 'Connecting…' is shown. The first attempt has failed by then, so the list can only come from a
  // later one.
  const startWithout = async () => {
    await page.route(accountService, (route) => route.abort());
    await page.reload();
    await openServers(page);
    await expect(hosts(page, 'Connecting…').first()).toBeVisible();
    await page.unroute(accountService);
  };

  await startWithout();
  // The argument is minutes and seconds: the page's clock jumps by one minute, which sets off
  // waiting timers without a real delay.
  await page.clock.fastForward('01:00');
  await expect(onlineHosts(page)).toHaveCount(length);

  await startWithout();
  // This time the clock is not moved forward. Losing and regaining the connection has to be reason
  // enough to fetch the list again.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect(onlineHosts(page)).toHaveCount(length);
});

test('what changes without a signal server is noticed: a new key, a host that is gone', async ({
  page,
  app,
}) => {
  const { platform } = app;
  const { switches, accountOrigin } = platform;
  const { length } = runningHosts(platform);
  await signIn(page, app);
  await expect(onlineHosts(page)).toHaveCount(length);
  await page.clock.install();
  // A second phone of the same account, without a browser, gets the token with which the host is
  // deleted below.
  const token = await signInPhone(accountOrigin, MAIN_EMAIL);
  const sessions: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/v2/remote/sessions/')) sessions.push(request.postData() ?? '');
  });

  // The signal is cut before anything changes, so no notice can reach the app through it. The
  // restarts come last: they end the connections, and on the way back the app meets the new key
  // and the host that is gone.
  switches.cutSignal();
  switches.changeHostKey(HOSTS.workshop);
  await call(accountOrigin, 'DELETE', `/v2/remote/hosts/${HOSTS.studio.hostId}/`, { token });
  for (const host of [HOSTS.studio, HOSTS.workshop]) switches.restartHost(host);
  await expect(page.getByText(HOSTS.studio.name)).toHaveCount(0);
  switches.mendSignal();
  // One less than before: `workshop` must be back with its new key, while `studio` is no longer
  // part of the account.
  await expect(onlineHosts(page)).toHaveCount(length - 1, { timeout: 15_000 });

  // Earlier requests may rightly have named the deleted host. The list is emptied in place, as the
  // listener keeps adding to the same array, and the next minute must bring no request for that
  // host.
  sessions.length = 0;
  await page.clock.fastForward('01:00');
  await expect(onlineHosts(page)).toHaveCount(length - 1);
  expect(sessions.filter((body) => body.includes(HOSTS.studio.hostId))).toEqual([]);
});

test('a server that is not the one of the pairing code says so, and the others work', async ({
  page,
  app,
}) => {
  const { platform } = app;
  // Gives the host a new identity while the app's first request for the hosts is held, so the
  // change is made before that request is answered. The route applies once, so later requests do
  // not change the identity again.
  const list = async (route: Route) => {
    const studio = platform.registry.get(HOSTS.studio.hostId);
    if (studio) studio.identity = createHostIdentity();
    await route.continue();
  };
  await page.route('**/v2/remote/hosts/', list, { times: 1 });
  await signInByLink(page, app, MAIN_EMAIL);
  await openServers(page);
  await expect(onlineHosts(page)).toHaveCount(runningHosts(platform).length - 1);
  await app.look('server-other-identity');
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Studio/ })
    .click();
  await expect(page.getByText(/^The identity of the server that you paired with/)).toBeVisible();
  await app.look('chats-other-identity');
});

/**
 * Ways in which a host can pretend to be another, each with the kinds of messages that the app may
 * still send to it. The loop below makes one test of each entry.
 */
const IMPOSTORS = [
  {
    name: 'signs with a key that the account does not know',
    disguise(platform: DevelopmentPlatform) {
      for (const { hostId } of runningHosts(platform)) {
        platform.switches.showWrongKey({ hostId, on: true });
      }
    },
    // The app says who it is, and hears that the host is somebody else.
    sent: ['auth-init'],
  },
  {
    name: 'has another key than the one that the phone trusts',
    // The identity and the one that is shown are replaced together, so the host is consistent in
    // itself. Only the key that the phone remembers can give it away.
    disguise(platform: DevelopmentPlatform) {
      for (const host of runningHosts(platform)) {
        host.identity = createHostIdentity();
        host.shownIdentity = host.identity;
      }
    },
    sent: ['auth-init'],
  },
  {
    name: 'comes with a second fingerprint',
    // Nothing may be sent in this case, not even the first message of the sign-in, so the app has
    // to give up earlier than with a wrong key.
    disguise(platform: DevelopmentPlatform) {
      for (const { hostId } of runningHosts(platform)) {
        platform.switches.showSecondFingerprint({ hostId, on: true });
      }
    },
    sent: [],
  },
];

for (const { name, disguise, sent } of IMPOSTORS) {
  test(`a host that ${name} gets nothing from the app`, async ({ page, app }) => {
    const traffic = await watchTraffic(page);
    await signIn(page, app);
    const { length } = runningHosts(app.platform);
    await expect(onlineHosts(page)).toHaveCount(length);
    // Shows that the watcher does see requests to a genuine host. Otherwise their absence later on
    // would prove nothing.
    expect((await traffic()).kinds).toContain('request');

    disguise(app.platform);
    await page.reload();
    await openServers(page);
    // The app may try a host more than once, so the number of ended connections is a minimum. The
    // kinds are read only after that, when the attempts have had their chance to send something.
    await expect.poll(async () => (await traffic()).ended).toBeGreaterThanOrEqual(length);
    expect((await traffic()).kinds).toEqual(sent);
    await expect(onlineHosts(page)).toHaveCount(0);
  });
}

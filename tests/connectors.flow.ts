/*
 * Connects and disconnects messengers and GitHub through the app's pages, while a platform within
 * the test process plays the server. `switches` spoils requests or acts from outside, as other
 * members and devices would, and `messaging` gives the server's own state, so a test can compare
 * it with what the page shows. Where an answer gets lost, the app has to find out by itself what
 * became of the request, and the expectations then often wait up to 45 seconds. Pages of other
 * services are answered by routes, which must be set before a click opens them.
 */
import type { Page } from '@playwright/test';
import { CONNECTORS_ROUTES } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { grantOf, Messaging } from '../dev/host/hosts/state/messaging';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title, visit } from './elements';
import { isKept, letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const open = (page: Page, { url }: RunningApp, id: string, serverId: string = hostId) =>
  page.goto(`${url}/server-settings/connector?serverId=${serverId}&id=${id}`);

/**
 * Looks within the dialog and for the exact name, since the page behind has buttons such as
 * “Disconnect: Studio” that would match as well.
 */
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

/**
 * The lists that `of` gives are the server's own: emptying one with `length = 0` takes the
 * connections away, and a later call shows what the app has brought about.
 */
const messaging = ({ platform }: RunningApp): Messaging => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio does not run.');
  return host.state.of(Messaging);
};

/** What somebody does on a messenger's page; the last nonce that it was opened with. */
async function playInstallPage(page: Page, host: string, returnLink: string) {
  // The route reads `end` when the page is requested, so a test can change it between two clicks
  // without setting the route again. The nonce of the last visit is written back for the test to
  // check.
  const play = { end: 'installed' as 'installed' | 'foreign' | 'closed', nonce: '' };
  await page.context().route(`https://${host}/**`, async (route) => {
    play.nonce = new URL(route.request().url()).searchParams.get('state') ?? '';
    // For “foreign”, the nonce in the link is wrong while the grant still fits the true one, so it
    // takes a look at the nonce to tell that this answer belongs to somebody else.
    const nonce = play.end === 'foreign' ? 'somebody-else' : play.nonce;
    const link = `${returnLink}?nonce=${nonce}&grant=${grantOf(play.nonce)}`;
    const script =
      play.end === 'closed'
        ? 'close()'
        : `opener.postMessage({ returnLink: ${JSON.stringify(link)} }, '*')`;
    await route.fulfill({ contentType: 'text/html', body: `<script>${script}</script>` });
  });
  return play;
}

test('Slack is connected for the first time, on the page of Slack alone', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const host = messaging(app);
  host.of('slack').length = 0;
  const slack = await playInstallPage(page, 'slack.com', 'vosel-bot://slack-workspace');
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings?serverId=${hostId}`);
  await button(page, 'Connectors').click();
  await page.getByRole('button', { name: /^Slack/ }).click();
  await expect(page.getByText('In a browser, it may not work.')).toBeVisible();

  slack.end = 'closed';
  await button(page, 'Connect Slack').click();
  // A nonce shows that the page was really opened. Closing it then counts as a change of mind: the
  // button is ready again, and no error appears.
  await expect.poll(() => slack.nonce).not.toBe('');
  await expect(button(page, 'Connect Slack')).toBeEnabled();
  await expect(page.getByText('Could not')).toBeHidden();
  slack.end = 'foreign';
  await button(page, 'Connect Slack').click();
  await expect(page.getByText('Could not connect Slack.')).toBeVisible();
  // Nor does the app open what is no page of Slack.
  const path = CONNECTORS_ROUTES.messagingConnect;
  const body = { url: 'https://slack.com.example/', nonce: 'n' };
  switches.spoilNextRequest({ hostId, kind: 'answer', path, body });
  await button(page, 'Connect Slack').click();
  await expect(page.getByText('Could not open this page.')).toBeVisible();
  expect(host.of('slack')).toEqual([]);

  slack.end = 'installed';
  // The answer to the completing request is lost, yet the dialog that follows a connection has to
  // come: the app must learn in another way that the workspace is connected.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: CONNECTORS_ROUTES.messagingComplete });
  await button(page, 'Connect Slack').click();
  await expect(page.getByRole('alertdialog')).toContainText('no agent answers there yet', {
    timeout: 45_000,
  });
  switches.spoilNextRequest({
    hostId,
    kind: 'lost',
    path: CONNECTORS_ROUTES.messagingOrchestrator,
  });
  await answer(page, 'Add agent');
  await expect(page.getByText('Answers for the team')).toBeVisible({ timeout: 45_000 });
  await expect(button(page, 'Add an answering agent')).toBeHidden();
  const agents = app.platform.hosts.get(hostId)?.state.agents ?? [];
  // Two agents of this name would mean that the lost answer made the app add a second one.
  const answering = () => agents.filter(({ name }) => name === 'Werft & Söhne');
  expect(answering()).toHaveLength(1);
  expect(host.of('slack')).toMatchObject([{ orchestratorAgentId: answering()[0]?.id }]);

  await letAppSave(page, 'Mira');
  // `isKept` runs in the page and looks for the nonce. The app gets the time to save first, as the
  // check would prove little before that.
  expect(await page.evaluate(isKept, slack.nonce)).toBe(false);
  expect(consoleErrors).toEqual([]);
});

test('a connection is paused, breaks, is repaired and ends, whichever answer gets lost', async ({
  page,
  app,
}) => {
  test.setTimeout(180_000);
  const { switches } = app.platform;
  const lose = (path: string) => switches.spoilNextRequest({ hostId, kind: 'lost', path });
  const host = messaging(app);

  await playInstallPage(page, 'slack.com', 'vosel-bot://slack-workspace');
  await signInByLink(page, app);
  await open(page, app, 'slack');

  const answers = page.getByRole('switch', { name: 'Answer messages' });
  lose(CONNECTORS_ROUTES.messagingEnabled);
  await answers.click();
  await expect(answers).not.toBeChecked();
  await expect(page.getByText('Paused')).toBeVisible({ timeout: 45_000 });
  await expect(answers).toBeEnabled({ timeout: 45_000 });

  await expect(page.getByText('files:read and channels:history')).toBeVisible();
  // The server does not take what the page has given, and tries the old connection again by itself.
  const broken = { platform: 'slack', workspaceId: 'T0HAFEN' } as const;
  const body = { accepted: false };
  switches.spoilNextRequest({
    hostId,
    kind: 'answer',
    path: CONNECTORS_ROUTES.messagingComplete,
    body,
  });
  // Registered before the click, this runs as soon as the page opens, so the connection turns to
  // “reconnecting” during the attempt that ends with `accepted: false`. That state must not pass
  // for a success of what the user did.
  page.context().once('page', () => host.change({ ...broken, state: 'reconnecting' }));
  await button(page, 'Reconnect: Hafenverein e. V.').click();
  await expect(page.getByText('Could not connect Slack.')).toBeVisible();
  host.change({ ...broken, state: 'invalid_token' });

  lose(CONNECTORS_ROUTES.messagingReconnect);
  await button(page, 'Reconnect: Hafenverein e. V.').click();
  await expect(page.getByText('Try again.')).toBeInViewport({ timeout: 45_000 });
  await button(page, 'Reconnect: Hafenverein e. V.').click();
  await expect(button(page, 'Reconnect: Hafenverein e. V.')).toBeHidden();
  expect(host.of('slack')[1]?.state).toBe('connected');

  await button(page, 'Disconnect: Hafenverein e. V.').click();
  await expect(page.getByRole('alertdialog')).toContainText('Your agents will stay on the server.');
  await answer(page, 'Cancel');
  lose(CONNECTORS_ROUTES.messagingDisconnect);
  await button(page, 'Disconnect: Studio').click();
  await expect(page.getByRole('alertdialog')).toContainText('will be deleted too');
  await answer(page, 'Disconnect');
  await expect(button(page, 'Disconnect: Studio')).toBeHidden({ timeout: 45_000 });
  expect(host.of('slack')).toHaveLength(1);
  await expect(page.getByText('No agent', { exact: true })).toBeVisible();

  const workspaceName = 'Berth';
  // One connection is left, so this adds 31, from T1 to T31, and reaches the limit of 32. Starting
  // at the length keeps the sum right if the sample has more or fewer.
  for (let index = host.of('slack').length; index < 32; index++) {
    host.add({ platform: 'slack', workspaceId: `T${index}`, workspaceName });
  }
  await expect(button(page, 'Connect another workspace')).toBeDisabled();
  await expect(page.getByText('A server can have up to 32 workspaces.')).toBeVisible();

  // Somebody else is quicker, which is no failure.
  await button(page, 'Disconnect: Hafenverein e. V.').click();
  // The dialog is already open when the other member disconnects the same workspace, so the user's
  // own request meets a connection that is gone. It has to count as done, and with 31 left another
  // workspace can be connected.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: CONNECTORS_ROUTES.messagingDisconnect,
    body: { platform: 'slack', workspaceId: 'T0HAFEN' },
  });
  await answer(page, 'Disconnect');
  await expect(button(page, 'Connect another workspace')).toBeEnabled();
  await expect(page.getByText('Try again.')).toBeHidden();
});

test('one agent answers in a group and in a direct chat of Telegram', async ({ page, app }) => {
  const { switches } = app.platform;
  messaging(app).of('telegram').length = 0;
  await page.context().route('https://t.me/**', (route) => route.fulfill({ body: 'Telegram' }));
  await signInByLink(page, app);
  await open(page, app, 'telegram');
  // The order matters: the group comes first and gets an agent, and the direct chat must then be
  // answered without asking for one again. That is why the notice and the button are expected in
  // the first round alone.
  for (const [way, chat] of [
    ['Add to a group', '港の友だち'],
    ['Open a direct chat', 'Ada'],
  ] as const) {
    await visit(page, button(page, way));
    await expect(button(page, way)).toBeEnabled();
    await expect(button(page, `Disconnect: ${chat}`)).toBeHidden();
    switches.followTelegramLinks({ hostId });
    await expect(button(page, `Disconnect: ${chat}`)).toBeVisible();
    const add = button(page, 'Add an answering agent');
    const silent = page.getByText('No agent answers here yet.');
    if (way === 'Add to a group') {
      await expect(silent).toBeVisible();
      await add.click();
    }
    await expect(add).toBeHidden();
    await expect(silent).toBeHidden();
  }
  await expect(page.getByText('Connected', { exact: true })).toHaveCount(3);
  const [group] = messaging(app).of('telegram');
  const where = { hostId, platform: 'telegram', workspaceId: group?.workspaceId ?? '' } as const;
  switches.changeConnection({ ...where, state: 'removed' });
  await expect(page.getByText('Dovik was removed from this chat.')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Reconnect/ })).toBeHidden();
  await button(page, 'Disconnect: Ada').click();
  await expect(page.getByRole('alertdialog')).toContainText('Your agents will stay on the server.');
});

test('GitHub is connected by a code, runs out and is renewed', async ({ page, app }) => {
  test.setTimeout(180_000);
  const { switches } = app.platform;
  const lose = (path: string) => switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.context().route('https://github.com/**', (route) => route.fulfill({ body: 'GitHub' }));
  await signInByLink(page, app);
  await open(page, app, 'github');

  // Both answers get lost. The click on Connect waits until the app has learned that GitHub is
  // disconnected, and the code must then appear although the answer to that request did not
  // arrive.
  lose(CONNECTORS_ROUTES.githubDisconnect);
  await button(page, 'Disconnect GitHub').click();
  await answer(page, 'Disconnect');
  lose(CONNECTORS_ROUTES.githubConnect);
  await button(page, 'Connect GitHub').click({ timeout: 45_000 });
  await expect(page.getByText('GULL-0062')).toBeVisible();
  const copyAndOpen = button(page, 'Copy the code and open GitHub');
  await expect(copyAndOpen).toBeEnabled({ timeout: 45_000 });
  await button(page, 'Cancel').click();
  await button(page, 'Connect GitHub').click();
  expect((await visit(page, copyAndOpen)).href).toBe('https://github.com/login/device');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('GULL-0062');
  switches.enterGitHubCode({ hostId });
  await expect(page.getByText('Connected as ada-harbour')).toBeVisible();

  // What was chosen there is known as soon as the user is back.
  await expect(page.getByRole('button', { name: /^Repositories.*3$/ })).toBeVisible();
  await visit(page, button(page, 'Choose repositories on GitHub'));
  switches.chooseRepositories({ hostId, count: 512 });
  // Tells the app that it went to the background and came back, in this order, since the return is
  // what should make it ask for the repositories again.
  await page.evaluate(() => {
    for (const detail of ['background', 'active']) {
      window.dispatchEvent(new CustomEvent('appstate', { detail }));
    }
  });
  await page.getByRole('button', { name: /^Repositories.*512$/ }).click();
  const search = page.getByRole('searchbox', { name: 'Search repositories' });
  // Capitals and the spaces around the words must not matter: this finds “harbour/berth-497” and
  // leaves out “harbour/app”.
  await search.fill(' BERTH-497 ');
  await expect(page.getByText('harbour/berth-497')).toBeVisible();
  await expect(page.getByText('harbour/app')).toBeHidden();
  await search.fill('berth-498');
  await expect(page.getByText('No repository matches “berth-498”')).toBeVisible();
  await page.goBack();

  switches.expireGitHub({ hostId });
  await button(page, 'Reconnect').click();
  await expect(page.getByText('GULL-0062')).toBeVisible();

  // One failed request leads to Retry. The second try gets through and, as the new code was not
  // entered, finds GitHub not connected.
  switches.spoilNextRequest({ hostId, kind: 'error', path: CONNECTORS_ROUTES.githubStatus });
  await page.goto(`${app.url}/server-settings/github-repositories?serverId=${hostId}`);
  await button(page, 'Retry').click();
  await expect(page.getByText('Connect GitHub to see your repositories.')).toBeVisible();
});

test('the list follows other devices, and tells who can’t manage connectors why', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/connectors?serverId=${hostId}`);
  const rows = page.getByRole('button', { name: /^(Slack|Discord|Telegram|GitHub|1Password|Bit)/ });
  // A list of patterns checks the number and the order of the rows as well as their names.
  await expect(rows).toHaveText([/^Slack/, /^Discord/, /^Telegram/, /^GitHub/, /^1P/, /^Bit/]);
  // This happens elsewhere while the page stays open: the row has to go back to its introduction
  // without a reload.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: CONNECTORS_ROUTES.githubDisconnect,
  });
  await expect(rows.filter({ hasText: 'Let agents work with your repositories' })).toBeVisible();

  switches.takeHostOffline({ hostId });
  await expect(page.getByText('This server is not connected.')).toBeVisible();
  // What was loaded stays on the page when the server goes away; after a reload, the notice stands
  // there without any rows.
  await expect(rows).toHaveCount(6);
  await page.reload();
  await expect(page.getByText('This server is not connected.')).toBeVisible();
  await expect(rows).toHaveCount(0);
  // Changed while the server is away, so that the app meets the oldest one when the connection
  // comes back.
  switches.changeHostAge({ hostId, age: 'oldest' });
  switches.bringHostBack({ hostId });
  await expect(page.getByText('to use this connector.')).toBeVisible({ timeout: 45_000 });

  // On this server the signed-in user is neither owner nor admin, and the page has to say so under
  // its usual title.
  await open(page, app, 'slack', HOSTS.library.hostId);
  await expect(
    page.getByText('Only owners and admins of this server can manage its connectors.'),
  ).toBeVisible();
  await expect(title(page, 'Slack')).toBeVisible();
});

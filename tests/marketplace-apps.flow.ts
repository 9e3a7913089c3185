/*
 * Connects marketplace apps to a server in the ways they offer: one press, a key, an address of
 * one's own, or a sign-in on the web. Each test signs in, opens a listing by its address and works
 * through the page. What the page claims is then compared with the state of the development host,
 * read through onHost. Lost, late and interrupted requests must end in one connected server,
 * without a second press. Two tests also look through what the app has saved for typed keys and
 * codes.
 */
import type { Page } from '@playwright/test';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { SIGN_IN_RELAY_ROUTES } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { deferred } from '../dev/host/deferred';
import { McpServers } from '../dev/host/providers/state/mcp-servers';
import { SignInRelay } from '../dev/host/providers/state/sign-in-relay';
import { WRONG_KEY } from '../dev/host/sample/mcp-servers';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title, visit } from './elements';
import { letAppSave, traces } from './saved';
import { signInByLink } from './sign-in';

/**
 * The server used unless a test names another; the switches act on this one too.
 */
const { hostId } = HOSTS.studio;

/**
 * Loads the address anew each time, so nothing from an earlier listing is carried over in the
 * page's memory.
 */
async function openApp(page: Page, app: RunningApp, slug: string, server = hostId): Promise<void> {
  await page.goto(`${app.url}/marketplace-listing?kind=app&id=${slug}&serverId=${server}`);
  await expect(page.getByText('What it can do')).toBeVisible();
}

/** Not on the pages beneath. */
const said = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/**
 * Reads the host's own state in the test process, past the page. It is looked up at each call, so
 * that a check after a restart finds the host as it is then.
 */
function onHost({ platform }: RunningApp) {
  const state = platform.hosts.get(hostId)?.state;
  if (!state) throw new Error('The host does not run.');
  return {
    // Gives all servers of that name, not the first, so one that was added twice shows as a length
    // of 2.
    servers: (name: string) => state.of(McpServers).list.filter((server) => server.name === name),
    relay: state.of(SignInRelay),
  };
}

/** The sign-in page, as the browser opens it; gives the state with which a person would come back. */
async function openSignInPage(page: Page): Promise<string | null> {
  // Answered by the test, so no request goes out. The route is set on the context because the
  // sign-in may open in a page of its own.
  await page.context().route('https://login.example/**', (route) => route.fulfill({ body: 'Hi' }));
  const { searchParams } = await visit(page, button(page, 'Open the sign-in page'));
  return searchParams.get('state');
}

test('an app without a sign-in is connected by one press, and once', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openApp(page, app, 'context7');
  await expect(said(page, 'Connect the app to try this.')).toBeVisible();
  // The fault waits for this promise. That holds the app at 'Connecting…' until the test has seen
  // it, and then lets the request be lost.
  const { promise: after, resolve: loseAnswer } = deferred();
  switches.spoilNextRequest({ hostId, kind: 'lost', path: MCP_ROUTES.save, after });
  await button(page, 'Connect app').click();
  await expect(button(page, 'Connecting…')).toBeVisible();
  loseAnswer();
  await expect(button(page, 'Connected')).toBeVisible({ timeout: 45_000 });
  await expect(button(page, 'Connect app')).toBeHidden();
  await expect(button(page, 'Disconnect')).toBeHidden();
  // The host had the request or was asked again; either way there may be one server, not two.
  expect(onHost(app).servers('context7')).toHaveLength(1);
  // Once connected, the button leads to the server's own page. Switching it off there must show on
  // the listing after going back.
  await button(page, 'Connected').click();
  await page.getByRole('switch', { name: 'Use this MCP server' }).click();
  await button(page, 'Back').click();
  await expect(said(page, 'Agents can’t use it while it is off.')).toHaveCount(2);
  expect(consoleErrors).toEqual([]);
});

test('a wrong key is told and another one tried, though the server goes away meanwhile', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openApp(page, app, 'apify');
  await button(page, 'Connect app').click();
  await expect(title(page, 'Connect Apify')).toBeVisible();
  const connect = button(page, 'Connect');
  // Spaces alone don't count as a key.
  await field(page, 'API token').fill('  ');
  await expect(connect).toBeDisabled();
  await field(page, 'API token').fill(WRONG_KEY);
  await connect.click();
  await expect(said(page, /the key is not valid/)).toBeVisible();
  // A refused key leaves no server behind.
  expect(onHost(app).servers('apify')).toHaveLength(0);

  // While the server is away, Connect is disabled but the field still takes a new key, which must
  // be kept until the server is back.
  switches.takeHostOffline({ hostId });
  await expect(connect).toBeDisabled();
  await field(page, 'API token').fill('typed-secret-83');
  switches.bringHostBack({ hostId });
  await expect(connect).toBeEnabled({ timeout: 45_000 });
  // The server restarts before it has answered.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 5000, path: MCP_ROUTES.save });
  await connect.click();
  // Back is pressed while the server is saving and must not leave the form; its title is checked
  // below.
  await button(page, 'Back').click();
  // The restart has to fall between saving and answering. Polling finds the moment when the server
  // is stored, and the delay of 5 seconds keeps the answer back until after it.
  await expect.poll(() => onHost(app).servers('apify').length).toBe(1);
  await expect(title(page, 'Connect Apify')).toBeVisible();
  switches.restartHost({ hostId });
  await expect(button(page, 'Connected')).toBeVisible({ timeout: 45_000 });
  // An array in toMatchObject must have the same length, so this also proves that there is one
  // server, with the second key and not the refused one.
  expect(onHost(app).servers('apify')).toMatchObject([
    { headers: [{ key: 'Authorization', value: 'Bearer typed-secret-83' }] },
  ]);
  // The app must have saved before the search, or finding no trace would prove nothing.
  await letAppSave(page, 'Mira');
  expect(await traces(page, ['typed-secret-83', WRONG_KEY])).toEqual([]);
});

test('an address of one’s own has to lead to the app, which is tried in a chat', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openApp(page, app, 'firecrawl');
  await button(page, 'Connect app').click();
  // The host starts with the right name but ends in another domain, so comparing just the
  // beginning would let it pass.
  await field(page, 'Your MCP address').fill('https://mcp.firecrawl.dev.evil.example/v2/mcp');
  await button(page, 'Connect').click();
  await expect(said(page, 'Enter an https address on mcp.firecrawl.dev.')).toBeVisible();
  // The spaces around the address are dropped; the host stores it without them.
  await field(page, 'Your MCP address').fill(' https://mcp.firecrawl.dev/fc-91/v2/mcp ');
  await button(page, 'Connect').click();
  await expect(button(page, 'Connected')).toBeVisible();
  expect(onHost(app).servers('firecrawl')).toMatchObject([
    { url: 'https://mcp.firecrawl.dev/fc-91/v2/mcp' },
  ]);
  await page.getByRole('button', { name: /^Try it in a chat: Compare the prices/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Mira', exact: true }).click();
  // The example is put into the message field for the user to send.
  await expect(field(page, 'Message Mira')).toHaveValue(/^Compare the prices/);
});

test('a sign-in on the web is left, refused and finished, whatever the connection does', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Where the browser would end after the sign-in. The test types it in with different queries, as
  // a person would paste it.
  const end = 'http://localhost:41234/callback';
  await signInByLink(page, app);
  await openApp(page, app, 'linear');
  await button(page, 'Connect app').click();
  // Left before the server has answered, and then with the page open.
  switches.spoilNextRequest({
    hostId,
    kind: 'late',
    delayMs: 3000,
    path: SIGN_IN_RELAY_ROUTES.mcpStart,
  });
  await button(page, 'Connect').click();
  // The host has opened a sign-in, but its answer is 3 seconds late, so the app has not heard of
  // it when Back is pressed. It must be closed on the host nevertheless.
  await expect.poll(() => onHost(app).relay.openCount).toBe(1);
  await button(page, 'Back').click();
  await expect.poll(() => onHost(app).relay.openCount).toBe(0);
  await button(page, 'Connect app').click();
  await button(page, 'Connect').click();
  await openSignInPage(page);
  await expect(field(page, 'Address')).toBeVisible();
  await button(page, 'Back').click();
  // The same holds when the user leaves later, with the sign-in page already open.
  await expect.poll(() => onHost(app).relay.openCount).toBe(0);

  await button(page, 'Connect app').click();
  await button(page, 'Connect').click();
  const refused = await openSignInPage(page);
  // The state is the right one, so the page's refusal is told as such and not as a wrong address.
  await field(page, 'Address').fill(`${end}?error=access_denied&state=${refused}`);
  await button(page, 'Finish sign-in').click();
  await expect(said(page, 'The page has refused the sign-in.')).toBeVisible();
  expect(onHost(app).servers('linear')).toHaveLength(0);

  await button(page, 'Connect').click();
  const state = await openSignInPage(page);
  // The code would do, but the state belongs to another sign-in. The address is turned down while
  // this sign-in stays open, as it is finished below.
  await field(page, 'Address').fill(`${end}?code=kattegat&state=another`);
  await button(page, 'Finish sign-in').click();
  await expect(said(page, /^This is not the address/)).toBeVisible();
  switches.restartHost({ hostId });
  await expect(button(page, 'Finish sign-in')).toBeDisabled();
  // The state from before the restart is used again, so the open sign-in has to outlive it. The
  // spaces around the address must not matter.
  await field(page, 'Address').fill(` ${end}?code=kattegat&state=${state} `);
  await expect(button(page, 'Finish sign-in')).toBeEnabled({ timeout: 45_000 });
  // The answer to the last step is lost as well. The app must still come to 'Connected', and with
  // one server.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: SIGN_IN_RELAY_ROUTES.complete });
  await button(page, 'Finish sign-in').click();
  await expect(button(page, 'Connected')).toBeVisible({ timeout: 45_000 });
  expect(onHost(app).servers('linear')).toHaveLength(1);
  await letAppSave(page, 'Mira');
  // Neither the code nor the state of the finished sign-in may stay in what the app has saved.
  expect(await traces(page, ['kattegat', String(state)])).toEqual([]);
});

test('two apps share a program, and one of them is disconnected', async ({ page, app }) => {
  const { switches } = app.platform;
  // The last argument of the program lists its services, joined by commas. One entry in the result
  // stands for one server.
  const services = () =>
    onHost(app)
      .servers('microsoft-365')
      .map(({ args }) => args.at(-1));
  // Waits long enough for a disconnect whose answer was lost.
  const disconnect = async () => {
    await button(page, 'Disconnect').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Disconnect' }).click();
    await expect(button(page, 'Connect app')).toBeVisible({ timeout: 45_000 });
  };
  await signInByLink(page, app);
  for (const slug of ['outlook-mail', 'outlook-calendar']) {
    await openApp(page, app, slug);
    await button(page, 'Connect app').click();
    await expect(button(page, 'Connected')).toBeVisible();
  }
  // The second app joins the server of the first; two servers would give two entries here.
  expect(services()).toEqual(['mail,calendar']);
  // The calendar's listing is the open one. Mail still needs the program, so disconnecting saves a
  // shorter list of services, and that request is the one lost.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: MCP_ROUTES.save });
  await disconnect();
  expect(services()).toEqual(['mail']);
  await button(page, 'Connect app').click();
  await disconnect();
  await openApp(page, app, 'outlook-mail');
  await disconnect();
  // With its last app the server goes too, and doesn't stay behind with an empty list.
  expect(services()).toEqual([]);
});

test('members, and servers that are too old, get a reason in place of the button', async ({
  page,
  app,
}) => {
  // On this server the user is neither owner nor admin.
  const { hostId: library } = HOSTS.library;
  await signInByLink(page, app);
  await openApp(page, app, 'linear', library);
  await expect(said(page, /^Only owners and admins/)).toBeVisible();
  await expect(button(page, 'Connect app')).toBeHidden();
  // The form has an address of its own, so the reason must be given there too and not just on the
  // listing.
  await page.goto(`${app.url}/marketplace-listing/connect?slug=linear&serverId=${library}`);
  await expect(said(page, /^Only owners and admins/)).toBeVisible();
  // Back on the usual server, where this user may connect apps, so the reason is a different one.
  await openApp(page, app, 'figma');
  await expect(said(page, /on the server’s computer\.$/)).toBeVisible();
  await expect(button(page, 'Connect app')).toBeHidden();
});

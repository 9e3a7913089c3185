/*
 * Tests the AI providers of a server: signing in by code or page, several accounts, downloads and
 * keys. The tests act in the browser and play the other side through `switches`, which finishes or
 * refuses a sign-in, spoils requests and takes the host away. Where the page cannot show enough,
 * `stateOf` reads the state of the host itself. A recurring pattern is to spoil a request first,
 * press, and then check two things: what was typed is kept after an error, and a lost answer is
 * cleared up without one.
 */
import type { Page } from '@playwright/test';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { PROVIDER_ACCOUNTS_ROUTES } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import { PROVIDERS_V4_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v4';
import { PROVIDERS_V8_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v8';
import { ProviderDefault } from '../dev/host/providers/state/provider-default';
import { Providers } from '../dev/host/providers/state/providers';
import { SignInRelay } from '../dev/host/providers/state/sign-in-relay';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title, visit } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library } = HOSTS;
const { hostId } = studio;

async function openProviders(page: Page, app: RunningApp, server = hostId): Promise<void> {
  await page.goto(`${app.url}/server-settings/providers?serverId=${server}`);
  await expect(title(page, 'AI providers')).toBeVisible();
}

/**
 * The name of a row goes on with its state, so "Cursor" finds it in every state and "Cursor Not
 * connected" in just that one.
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });
/** Not on the pages beneath. */
const said = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

/**
 * Looks the host up at each call, so that nothing is kept from before a restart.
 */
const stateOf = (app: RunningApp) => {
  const host = app.platform.hosts.get(hostId);
  if (!host) throw new Error('The host does not run.');
  return host.state;
};
/**
 * Undefined when the host lists no providers, or none with this id.
 */
const statusOf = (app: RunningApp, provider: AgentProvider) =>
  stateOf(app)
    .of(Providers)
    .status.providers?.find(({ id }) => id === provider);

/** The page of the provider, as the browser opens it; gives the address at which a person would end. */
async function openSignInPage(page: Page): Promise<URL> {
  // Set on the context, since the sign-in page opens outside this page. It is answered here, so no
  // network is needed.
  await page.context().route('https://login.example/**', (route) => route.fulfill({ body: 'Hi' }));
  return visit(page, button(page, 'Open the sign-in page'));
}

test('a server signs in by a code or on a page, for the first time and once more', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openProviders(page, app);
  await row(page, 'Cursor').click();
  await button(page, 'Connect').click();
  await expect(button(page, 'Open the sign-in page')).toBeVisible();
  // Leaving the page gives up the sign-in, and the row is back to "Not connected" instead of
  // waiting.
  await button(page, 'Back').click();
  await expect(row(page, 'Cursor Not connected'), 'nobody waits for it').toBeVisible();
  await row(page, 'Cursor').click();
  await button(page, 'Connect').click();
  await openSignInPage(page);
  switches.settleSignIn({ hostId, service: 'cursor', outcome: 'finish' });
  // The whole text has to match, or "Not connected" might be taken for it.
  await expect(said(page, /^Connected$/)).toBeVisible();
  await expect(button(page, 'Cancel')).toBeHidden();

  await button(page, 'Back').click();
  await row(page, 'ChatGPT').click();
  await button(page, 'Reconnect').click();
  await expect(said(page, 'FERR-Y062')).toBeVisible();
  // The page can show the code before the status says so. Waiting here makes sure that there is a
  // sign-in to refuse.
  await expect.poll(() => statusOf(app, 'codex')?.connectionState).toBe('connecting');
  switches.settleSignIn({ hostId, service: 'codex', outcome: 'refuse' });
  // The refusal is said in one place, not twice.
  await expect(said(page, 'The page has refused the sign-in.')).toHaveCount(1);
  await button(page, 'Reconnect').click();
  // A new try clears the old message, so nobody takes it for the answer to this one.
  await expect(said(page, 'The page has refused the sign-in.')).toBeHidden();
  await expect(said(page, 'FERR-Y062')).toBeVisible();
  switches.settleSignIn({ hostId, service: 'codex', outcome: 'finish' });
  await expect(button(page, 'Reconnect')).toBeVisible();

  await button(page, 'Reconnect').click();
  await expect(said(page, 'FERR-Y062')).toBeVisible();
  await button(page, 'Back').click();
  // Going back in the middle of a sign-in has to end it on the host as well, not just on the page.
  await expect.poll(() => statusOf(app, 'codex')?.connectionState).toBeUndefined();
  expect(consoleErrors).toEqual([]);
});

test('a code that is brought back outlives a server that is away, and a lost answer', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openProviders(page, app);
  await row(page, 'Claude').click();
  await button(page, 'Reconnect').click();
  await openSignInPage(page);
  const code = page.getByRole('textbox', { name: 'Code' });
  await code.fill('K4T');
  switches.takeHostOffline({ hostId });
  await expect(said(page, 'This server is not connected.')).toBeVisible();
  // Typing goes on while the server is away; just the button waits for it.
  await code.fill('K4TTE-G4T');
  await expect(button(page, 'Finish sign-in')).toBeDisabled();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Finish sign-in')).toBeEnabled({ timeout: 30_000 });
  // The connection is new, but the field still has what was typed in between.
  await expect(code).toHaveValue('K4TTE-G4T');
  const path = PROVIDERS_V4_ROUTES.codeLoginSubmit;
  // An error leaves the code in its field, so that it can be sent again.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Finish sign-in').click();
  await expect(said(page, /Try again/)).toBeVisible();
  await expect(code).toHaveValue('K4TTE-G4T');
  // Here the code may have arrived although no answer came. The page has to find out that the
  // sign-in is done, instead of asking to try again.
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Finish sign-in').click();
  await expect(code).toBeHidden({ timeout: 30_000 });
  await expect(said(page, /Try again/)).toBeHidden();
});

test('accounts are added on a page, named, signed in again and removed', async ({ page, app }) => {
  const { switches } = app.platform;
  // A function and not a value, because the host is restarted during the test.
  const relay = () => stateOf(app).of(SignInRelay);
  await signInByLink(page, app);
  await openProviders(page, app);
  await row(page, 'Claude').click();
  await button(page, 'Add an account').click();
  // Where the browser ends after the sign-in. The user brings this address back by hand, and the
  // test writes it into the field.
  const end = 'http://localhost:41234/callback';
  const stateOfPage = async () => (await openSignInPage(page)).searchParams.get('state');
  const address = page.getByRole('textbox', { name: 'Address' });
  // The sign-in page is opened while this text is put together, so the state belongs to the
  // sign-in that is refused.
  await address.fill(`${end}?error=access_denied&state=${await stateOfPage()}`);
  await button(page, 'Finish sign-in').click();
  await expect(said(page, 'The page has refused the sign-in.')).toBeVisible();

  await button(page, 'Add an account').click();
  // Read again, as the new sign-in is told from the one before by its state.
  const state = await stateOfPage();
  // The address has the right form but the state of another sign-in. It is turned down, and the
  // sign-in stays open for the right one.
  await address.fill(`${end}?code=7&state=another`);
  await button(page, 'Finish sign-in').click();
  await expect(said(page, 'This is not the address')).toBeVisible();
  // The connection goes while the user is in the browser, and the sign-in goes on.
  switches.restartHost({ hostId });
  await expect(said(page, 'This server is not connected.')).toBeVisible();
  // Still the state from before the restart, now with spaces around the address, as they come
  // along when copying.
  await address.fill(` ${end}?code=7&state=${state} `);
  await expect(button(page, 'Finish sign-in')).toBeEnabled({ timeout: 30_000 });
  await button(page, 'Finish sign-in').click();
  await expect(address).toBeHidden();
  await row(page, 'new@example.com').click();

  const name = page.getByRole('textbox', { name: 'Name' });
  await name.fill('Harbour');
  await button(page, 'Save').click();
  await expect(title(page, 'Harbour')).toBeVisible();
  // Typed but not saved. The account is found as "Harbour" further down, so signing in again does
  // not save it by the way.
  await name.fill('Har');
  await button(page, 'Sign in again').click();
  await expect(title(page, 'Claude')).toBeVisible();
  await expect(button(page, 'Open the sign-in page')).toBeVisible();
  // The host counts the sign-ins that are open: one now, and none once "Cancel" has reached it.
  expect(relay().openCount).toBe(1);
  await button(page, 'Cancel').click();
  await expect.poll(() => relay().openCount).toBe(0);
  await row(page, 'Harbour').click();
  await button(page, 'Remove account').click();
  await answer(page, 'Remove account');
  await expect(title(page, 'Claude')).toBeVisible();
  await expect(row(page, 'Harbour')).toBeHidden();
  await row(page, 'Büro').click();
  // The question stays open while another member removes the same account, and is answered after
  // that.
  await button(page, 'Remove account').click();
  // Somebody else is faster.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: PROVIDER_ACCOUNTS_ROUTES.remove,
    body: { provider: 'claude', accountId: 'a7c41e90b2d85f362' },
  });
  await answer(page, 'Remove account');
  // An account that is gone already counts as removed, so the row disappears like after any other
  // removal.
  await expect(row(page, 'Büro')).toBeHidden();
  await row(page, 'ada@example.com').click();
  await expect(button(page, 'Sign in again')).toBeVisible();
  // This account can be signed in again, but the page offers no way to remove it.
  await expect(button(page, 'Remove account')).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await row(page, 'ChatGPT').click();
  await button(page, 'Add an account').click();
  await openSignInPage(page);
  // This provider needs no address brought back; the outcome comes from the host.
  await expect(page.getByRole('textbox', { name: 'Address' })).toBeHidden();
  switches.settleSignIn({ hostId, service: 'codex', outcome: 'run out' });
  await expect(said(page, 'The sign-in took too long.')).toBeVisible();
  await button(page, 'Add an account').click();
  await expect(button(page, 'Open the sign-in page')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(said(page, 'This server is not connected.')).toBeVisible();
  // The host is away, so it cannot be told yet that the sign-in is given up. Once it is back, its
  // count has to fall to 0 all the same.
  await button(page, 'Back').click();
  switches.bringHostBack({ hostId });
  await expect.poll(() => relay().openCount, { timeout: 45_000 }).toBe(0);
});

test('providers are downloaded, updated and chosen for new agents', async ({ page, app }) => {
  await signInByLink(page, app);
  // Written straight into the host, and before the page opens, so that the first reading has it.
  stateOf(app).of(ProviderDefault).chosen = { provider: 'open-hands', model: null };
  await openProviders(page, app);
  await row(page, 'Default provider, Open Hands').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Claude' }).click();
  // The row can be pressed again when the choice is saved.
  await expect(row(page, 'Default provider, Claude')).toBeEnabled();
  await button(page, 'Check for updates').click();
  await expect(said(page, 'Updates are available for Claude and Antigravity.')).toBeVisible();

  await row(page, 'Grok').click();
  await button(page, 'Download').click();
  // Matches 1% to 99%, such as "7%" or "42%", but not 0% or 100%: the download has to be seen on
  // its way.
  await expect(said(page, /^[1-9]\d?%$/)).toBeVisible();
  await button(page, 'Cancel download').click();
  // A cancelled download can be started afresh.
  await expect(button(page, 'Download')).toBeEnabled();
  await button(page, 'Back').click();

  await row(page, 'Muse').click();
  await button(page, 'Try again').click();
  await expect(button(page, 'Cancel download')).toBeVisible();
  // The first new try ends with the full disk again, the second gets as far as setting up.
  await expect(said(page, 'The disk was full.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(said(page, 'Setting up')).toBeVisible();
  await expect(button(page, 'Check for updates')).toBeVisible();
  await expect(said(page, 'Not connected'), 'the new program wants a sign-in').toBeVisible();
});

test('a key is set, replaced and removed, and shown to nobody', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openProviders(page, app);
  await row(page, 'Pi').click();
  // There is a key, but not one the server can use, so the field asks for a new one and not for a
  // replacement.
  await expect(said(page, 'The server can’t read its key.')).toBeVisible();
  const key = page.getByLabel('New key');
  // The browser is not to offer it again.
  await expect(key).toHaveAttribute('autocomplete', 'off');
  await key.fill('sk-harbour');
  switches.restartHost({ hostId });
  // Has to be seen first: without it the next line could pass before the connection is gone.
  await expect(said(page, 'This server is not connected.')).toBeVisible();
  await expect(said(page, 'This server is not connected.')).toBeHidden({ timeout: 30_000 });
  const path = PROVIDERS_V8_ROUTES.apiKeySet;
  switches.spoilNextRequest({ hostId, kind: 'error', status: 400, path });
  await button(page, 'Save key').click();
  await expect(said(page, 'The server could not do this. Try again.')).toBeVisible();
  // Neither the restart nor the error has emptied the field.
  await expect(key).toHaveValue('sk-harbour');
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save key').click();
  // The answer is lost, but a usable key where there was none shows that it has arrived. The field
  // is emptied and now offers to replace it.
  await expect(said(page, 'Saved')).toBeVisible();
  await expect(page.getByLabel('Replace key')).toHaveValue('');

  // Whether this one has arrived, nobody could find out.
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await page.getByLabel('Replace key').fill('sk-mole');
  await button(page, 'Save key').click();
  // A key was set before and one is set now, so the state does not tell which. The page keeps what
  // was typed and lets the user save again.
  await expect(button(page, 'Save key')).toBeEnabled();
  await expect(page.getByLabel('Replace key')).toHaveValue('sk-mole');
  await button(page, 'Save key').click();
  await expect(page.getByLabel('Replace key')).toHaveValue('');

  // Unlike a replacement, a removal can be checked afterwards: no key is set any more, so no error
  // is shown.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: PROVIDERS_V8_ROUTES.apiKeyClear });
  await button(page, 'Remove key').click();
  await answer(page, 'Remove key');
  await expect(said(page, 'Not set')).toBeVisible({ timeout: 30_000 });
  await expect(said(page, 'Could not')).toBeHidden();
});

test('a member finds nothing to manage, and an older server only what it has', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openProviders(page, app, library.hostId);
  await expect(said(page, 'Only owners and admins of this server can change this.')).toBeVisible();
  // The user may manage this server, but it does not know the newer features: their rows are left
  // out, while the providers are listed.
  await openProviders(page, app, workshop.hostId);
  await expect(row(page, 'ChatGPT')).toBeVisible();
  await expect(row(page, 'Default provider')).toBeHidden();
  await expect(row(page, 'Agent registry')).toBeHidden();
  // Older still, so the page has to ask for an update instead of listing providers. It is opened
  // again to read the server afresh.
  app.platform.switches.changeHostAge({ hostId: workshop.hostId, age: 'oldest' });
  await openProviders(page, app, workshop.hostId);
  await expect(said(page, 'Update Dovik on this server')).toBeVisible();
});

/*
 * Playwright flows for the MCP servers in a server's settings: adding, testing, changing,
 * switching off, signing out and removing them. A test works on the page, arms faults for single
 * routes through `switches`, and compares the result with the host's own list, which `onHost`
 * reads. `actAsMember` makes changes as somebody else while the user has a form open. Many steps
 * wait until the host has carried out a change before they restart it or go on, because the case
 * under test is a change that was made but never confirmed.
 */
import type { Page } from '@playwright/test';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { MCP_SIGN_IN_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-sign-in-v1';
import { McpServers } from '../dev/host/providers/state/mcp-servers';
import { SLOW_MCP_SERVER } from '../dev/host/sample/mcp-servers';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { isKept, letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const admin = { hostId, email: 'ben@example.com' };

async function openServers(page: Page, app: RunningApp): Promise<void> {
  await page.goto(`${app.url}/server-settings/mcp?serverId=${hostId}`);
  await expect(title(page, 'MCP servers')).toBeVisible();
}

/**
 * `exact` is needed because the label `Name` is also part of `Name of variable 1`.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/**
 * Looks inside the dialog, because the button that opened it can have the same text, as with
 * `Remove MCP server`.
 */
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

async function choose(page: Page, row: string | RegExp, option: string): Promise<void> {
  await page.getByRole('button', { name: row }).click();
  await page.getByRole('dialog').getByRole('button', { name: option }).click();
  // Waits until the dialog is gone, so that the next step can't find its buttons in place of those
  // on the page.
  await expect(page.getByRole('dialog')).toBeHidden();
}

/**
 * Gives the host's own object, not a picture of it, so reading its list again later shows what has
 * changed since.
 */
const onHost = ({ platform }: RunningApp) => platform.hosts.get(hostId)?.state.of(McpServers);

test('a server with a command is added once, although the answer got lost', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  await openServers(page, app);
  await button(page, 'Add an MCP server').click();
  await expect(title(page, 'New MCP server')).toBeVisible();
  await expect(button(page, 'Add')).toBeHidden();

  // The spaces around the name are part of the case: a reserved name must be recognised in spite
  // of them.
  await field(page, 'Name').fill(' Computer_Use ');
  await expect(page.getByText('Dovik uses the name “Computer_Use” itself.')).toBeVisible();
  await expect(button(page, 'Add')).toBeDisabled();
  await field(page, 'Name').fill('Letters');
  await field(page, 'Command').fill('letters-mcp');
  await button(page, 'Add an argument').click();
  // Spaces around an argument are kept, but the second one, made of nothing but spaces, is left
  // out. The host must end up with `[' --spaced ']` alone.
  await field(page, 'Argument 1').fill(' --spaced ');
  await button(page, 'Add an argument').click();
  await field(page, 'Argument 2').fill('   ');
  await button(page, 'Add a variable').click();
  await field(page, 'Name of variable 1').fill('LETTERS_KEY');
  await field(page, 'Value of variable 1').fill('typed-secret-71');

  // The other way to connect, and back: what was typed is still there.
  await choose(page, 'Connection, Command', 'Web address');
  await expect(field(page, 'Command')).toBeHidden();
  await choose(page, 'Connection, Web address', 'Command');
  await expect(field(page, 'Value of variable 1')).toHaveValue('typed-secret-71');

  await button(page, 'Test connection').click();
  await expect(page.getByText('Connected. It has 12 tools.')).toBeVisible();
  // What can't be sent is not taken for one that is there by the same name.
  const { switches } = app.platform;
  await field(page, 'Name').fill('Issues');
  switches.spoilNextRequest({ hostId, kind: 'error', path: MCP_ROUTES.list });
  await button(page, 'Add').click();
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  await field(page, 'Name').fill('Letters');
  // Neither the answer arrives, nor can the app find out at once. Then the user changes their mind.
  const { save, list } = MCP_ROUTES;
  switches.spoilNextRequest({ hostId, kind: 'lost', path: save, hides: list });
  await button(page, 'Add').click();
  const named = () => onHost(app)?.list.filter(({ name }) => name.startsWith('Letters'));
  // Makes sure the host has the new server before the form is changed. Otherwise the next Add
  // could be the first one to arrive, and nothing would be shown about duplicates.
  await expect.poll(named).toHaveLength(1);
  await page.getByRole('switch', { name: 'Use this MCP server' }).click({ timeout: 45_000 });
  // Lifts what is left of the fault that hid the list, so the app can find out again what the host
  // has.
  app.platform.hosts.get(hostId)?.faults.clear();
  await field(page, 'Name').fill('Letters 2');
  await button(page, 'Add').click();
  await expect(title(page, 'MCP servers')).toBeVisible();
  await expect(button(page, 'Letters 2, Off')).toBeVisible();
  // The pattern of `named` covers `Letters` as well as `Letters 2`. One entry therefore means that
  // the second Add changed the server made by the first and did not create another.
  const letters = named();
  expect(letters).toMatchObject([
    { args: [' --spaced '], env: [{ key: 'LETTERS_KEY', value: 'typed-secret-71' }], url: '' },
  ]);
  // The app has to have saved before its storage is searched. Without this, the check below could
  // pass simply because nothing was written yet.
  await letAppSave(page, 'Mira');
  expect(await page.evaluate(isKept, 'typed-secret-71')).toBe(false);
  expect(consoleErrors).toEqual([]);
});

test('a test tells what it found, and nothing once the address was changed', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openServers(page, app);
  await button(page, 'Issues, On').click();
  await button(page, 'Test connection').click();
  await expect(page.getByText('This MCP server needs you to sign in.')).toBeVisible();

  const address = field(page, 'Address');
  // A new address makes the earlier result meaningless, so the message must go at once. An address
  // of this kind can be neither tested nor saved.
  await address.fill('ftp://issues.example');
  await expect(page.getByText('This MCP server needs you to sign in.')).toBeHidden();
  await expect(page.getByText('Enter a full address')).toBeVisible();
  await expect(button(page, 'Test connection')).toBeDisabled();
  await expect(button(page, 'Save')).toBeDisabled();
  await address.fill('https://issues.invalid/mcp');
  await button(page, 'Test connection').click();
  await expect(page.getByText('The server does not answer.')).toBeVisible();

  await address.fill(SLOW_MCP_SERVER);
  await button(page, 'Test connection').click();
  await expect(button(page, 'Testing…')).toBeDisabled();
  // Changing the address while a test runs frees the button straight away, without waiting for the
  // old answer.
  await address.fill('https://issues.example/v2');
  await expect(button(page, 'Test connection')).toBeEnabled();
  // The first test takes five seconds.
  await page.waitForTimeout(6000);
  await expect(page.getByText('Connected.')).toBeHidden();
  await button(page, 'Save').click();
  await expect(page.getByText('https://issues.example/v2')).toBeVisible();
});

test('a server is switched off, signed out and removed, whichever answer gets lost', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openServers(page, app);
  await button(page, 'Fahrplan, Signed in').click();
  await field(page, 'Value of header 1').fill('workshop');

  const inUse = page.getByRole('switch', { name: 'Use this MCP server' });
  switches.spoilNextRequest({ hostId, kind: 'lost', path: MCP_ROUTES.toggle });
  await inUse.click();
  await expect(inUse).toBeEnabled({ timeout: 45_000 });
  await expect(inUse).not.toBeChecked();
  // The switch takes effect by its own route, apart from the form: the host is off but still has
  // the header `studio`, while the unsaved `workshop` stays in the field.
  expect(onHost(app)?.list[0]).toMatchObject({ enabled: false, headers: [{ value: 'studio' }] });
  await expect(field(page, 'Value of header 1')).toHaveValue('workshop');

  switches.spoilNextRequest({ hostId, kind: 'error', path: MCP_SIGN_IN_ROUTES.signOut });
  await button(page, 'Sign out').click();
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  // The next edit clears the message of the failed sign-out. The fault was for one request, so the
  // second try goes through.
  await field(page, 'Value of header 1').fill('workshop 2');
  await expect(page.getByText('The server could not do this.')).toBeHidden();
  await button(page, 'Sign out').click();
  await expect(button(page, 'Sign out')).toBeHidden();
  await button(page, 'Save').click();
  await expect(button(page, 'Fahrplan, Off')).toBeVisible();
  // Saving the form must not switch the server on again, although it was on when the form was
  // opened.
  expect(onHost(app)?.list[0]).toMatchObject({
    enabled: false,
    headers: [{ value: 'workshop 2' }],
  });

  await button(page, 'Fahrplan, Off').click();
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 5000, path: MCP_ROUTES.remove });
  await button(page, 'Remove MCP server').click();
  await expect(page.getByRole('alertdialog')).toContainText('Remove Fahrplan?');
  await answer(page, 'Remove MCP server');
  // Issues moves to the front once Fahrplan is gone. The host has then removed it while the answer
  // is still held back, and the restart keeps that answer from arriving.
  await expect.poll(() => onHost(app)?.list[0]?.name).toBe('Issues');
  switches.restartHost({ hostId });
  await expect(title(page, 'MCP servers')).toBeVisible({ timeout: 45_000 });
  await expect(button(page, 'Issues, On')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Fahrplan/ })).toBeHidden();

  await button(page, 'Issues, On').click();
  await button(page, 'Remove MCP server').click();
  // Somebody else is faster.
  const body = { mcpServerId: 'mcp-issues' };
  await switches.actAsMember({ ...admin, path: MCP_ROUTES.remove, body });
  // The dialog was open when the server disappeared. Confirming still leads to the list, since
  // what the user wanted is already the case.
  await answer(page, 'Remove MCP server');
  await expect(title(page, 'MCP servers')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Issues/ })).toBeHidden();
});

test('what was typed outlives a server that is away, and what others do meanwhile', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openServers(page, app);
  switches.spoilNextRequest({ hostId, kind: 'error', path: MCP_ROUTES.list });
  await page.reload();
  await expect(page.getByText('Could not load the MCP servers')).toBeVisible();
  // The fault was used up by the reload, so this second request gets its answer.
  await button(page, 'Retry').click();
  await button(page, 'Books, Off').click();
  await field(page, 'Argument 1').fill('@ledger/mcp-next');

  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Save')).toBeDisabled();
  // Typing goes on while the server is away and just saving is blocked. The edits from before and
  // during the absence are saved together later.
  await field(page, 'Argument 3').fill('2028');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 45_000 });

  // Somebody else changes another part of it, and then removes it while it is being changed again.
  const books = onHost(app)?.list.find(({ id }) => id === 'mcp-books');
  // A copy, so that the other member's change reaches the host by the request and not by this
  // line.
  const config = { ...books, name: 'Ledger', enabled: true };
  await switches.actAsMember({ ...admin, path: MCP_ROUTES.save, body: { config } });
  // The server restarts before it has answered.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 5000, path: MCP_ROUTES.save });
  await button(page, 'Save').click();
  // The host must have stored the change before the restart cuts off the answer, which is held
  // back for five seconds.
  await expect.poll(() => books?.args.at(-1)).toBe('2028');
  switches.restartHost({ hostId });
  await button(page, 'Ledger, On').click({ timeout: 45_000 });
  expect(books).toMatchObject({ name: 'Ledger', args: ['@ledger/mcp-next', '--year', '2028'] });
  await field(page, 'Argument 3').fill('2029');
  const body = { mcpServerId: 'mcp-books' };
  await switches.actAsMember({ ...admin, path: MCP_ROUTES.remove, body });
  await button(page, 'Save').click();
  await expect(page.getByText('This MCP server no longer exists.')).toBeVisible();
  // The server can't be saved any more, but what the user typed stays in the field and can still
  // be copied.
  await expect(field(page, 'Argument 3')).toHaveValue('2029');
  await expect(button(page, 'Save')).toBeDisabled();
});

test('the first server is offered where there is none, and nothing to who may not have one', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Goes through a copy of the list, since each removal takes an entry out of the original and the
  // loop could skip the one after it.
  for (const { id: mcpServerId } of [...(onHost(app)?.list ?? [])]) {
    await switches.actAsMember({ ...admin, path: MCP_ROUTES.remove, body: { mcpServerId } });
  }
  await signInByLink(page, app);
  await openServers(page, app);
  await expect(page.getByText('No MCP servers yet')).toBeVisible();

  const { hostId: library } = HOSTS.library;
  await page.goto(`${app.url}/server-settings/mcp?serverId=${library}`);
  await expect(page.getByText('Only owners and admins')).toBeVisible();
  await expect(button(page, 'Add an MCP server')).toBeHidden();
  // The form is opened by its address, past the list. On a host this old it must show the notice
  // and no fields, which are counted after the notice has appeared.
  switches.changeHostAge({ hostId, age: 'oldest' });
  await page.goto(`${app.url}/server-settings/mcp-server?serverId=${hostId}`);
  await expect(page.getByText('Update Dovik on this server to manage MCP')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveCount(0);
});

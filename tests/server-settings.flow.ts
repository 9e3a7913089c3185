/*
 * Opens the settings of servers that differ in role, hosting and connection, and changes name,
 * logo, key and memory limit there. Most steps act on the page and then look at the platform's
 * registry or at the page again, to see that both agree. Failures come in two sorts, and the
 * difference is the point of several tests: after an error the user has to try again, while after
 * a lost request or answer the app has to find its own way. Roles and ages also change while a
 * page is open, which must not cost the user what was typed.
 */
import { readFile } from 'node:fs/promises';
import type { Locator, Page } from '@playwright/test';
import { AGENT_MEMORY_LIMIT_ROUTES } from '#/contracts/team-protocol/features/agents/agent-memory-limit-v1';
import { HOST_ADMIN_ROUTES } from '#/contracts/team-protocol/features/hosts/host-admin-v1';
import { HOSTS } from '../dev/sample/hosts';
import { call, signIn } from '../dev/test-phone';
import { expect, type RunningApp, test } from './app';
import { button, saveForm, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library, boathouse, attic } = HOSTS;
const LOGO = 'dev/host/sample/files/harbour-calm.png';

/**
 * Goes by the server's id in the address, so the server need not be the active one.
 */
const open = (page: Page, app: RunningApp, { hostId }: { hostId: string }) =>
  page.goto(`${app.url}/server-settings?serverId=${hostId}`);

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Server name' });
const question = (page: Page) => page.getByRole('alertdialog');
const answer = (page: Page, text: string) =>
  question(page).getByRole('button', { name: text, exact: true }).click();

/**
 * Takes a picture through the file chooser and the crop page, and ends on the settings again. The
 * logo is only chosen by then; it still takes Save to store it.
 */
async function pickLogo(page: Page, press: Locator): Promise<void> {
  // The wait has to begin before the press, or the chooser could open unnoticed. That is why it is
  // awaited only further down.
  const chooser = page.waitForEvent('filechooser');
  await press.click();
  const buffer = await readFile(LOGO);
  await (await chooser).setFiles({ name: 'harbour.png', mimeType: 'image/png', buffer });
  await expect(title(page, 'Crop logo')).toBeVisible();
  await button(page, 'Choose').click();
  await expect(title(page, 'Server settings')).toBeVisible();
}

/** Another member decides what the main account may do on the server. */
async function changeOwnRole({ platform }: RunningApp, role: 'admin' | 'member'): Promise<void> {
  const { accountOrigin, registry } = platform;
  const token = await signIn(accountOrigin, 'ben@example.com');
  // Takes the first member who is not the owner for the main account, which holds only as long as
  // the sample lists the members that way.
  const own = registry.get(workshop.hostId)?.members.find(({ role: held }) => held !== 'owner');
  const path = `/v2/remote/hosts/${workshop.hostId}/members/${own?.membershipId}`;
  await call(accountOrigin, 'PATCH', path, { token, body: { role } });
}

test('each role finds the pages that it may open', async ({ page, app, consoleErrors }) => {
  await signInByLink(page, app);
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  // What should show is awaited first. A missing row counts as hidden at once, so on a page that
  // is still loading the second loop would prove nothing.
  const expectRows = async (shown: string[], missing: string[]) => {
    for (const name of shown) await expect(row(name)).toBeVisible();
    for (const name of missing) await expect(row(name), name).toBeHidden();
  };
  await open(page, app, studio);
  // Names are matched from their start, so “Members 9 of 25” checks the count while a plain
  // “Members” leaves it open.
  await expectRows(
    [
      'Members 9 of 25',
      'Access roles',
      'Memories per agent',
      'Change key',
      'MCP servers 7 added',
      'Vault',
    ],
    ['Restart server', 'Leave server'],
  );
  await expectRows(['Transfer', 'Software updates', 'Refresh connection', 'Remove server'], []);

  await open(page, app, workshop);
  await expectRows(
    ['Access roles', 'Leave server'],
    ['Change key', 'Remove server', 'Restart server'],
  );
  await open(page, app, library);
  await expectRows(
    ['Members', 'Leave server'],
    ['Access roles', 'AI providers', 'Vault', 'Transfer'],
  );
  // Without the right to change it, the name is not offered as a field.
  await expect(nameField(page)).toBeHidden();
  await open(page, app, boathouse);
  await expectRows(['Restart server'], ['Leave server', 'Remove server']);
  await open(page, app, attic);
  // A server that is not connected can still be removed and its members seen, but what it would
  // have to answer itself is left out.
  await expect(page.getByText('Connect to this server to change its name and logo.')).toBeVisible();
  await expectRows(['Members', 'Remove server'], ['Access roles', 'AI providers', 'Vault']);
  expect(consoleErrors).toEqual([]);
});

test('a server gets a name and a logo, and every list shows them at once', async ({
  page,
  app,
}) => {
  const { switches, registry } = app.platform;
  const { hostId } = boathouse;
  // Looked up at each call, so that a check after a save never sees an older entry.
  const host = () => registry.get(hostId);
  await signInByLink(page, app);
  await page.goto(`${app.url}/servers`);
  await button(page, `Settings of ${boathouse.name}`).click();
  // One character is just below the least of two.
  await nameField(page).fill('B');
  await expect(page.getByText('Use 2 to 120 characters.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  // Blanks around the name are cut off before comparing, so this equals the saved name.
  await nameField(page).fill(` ${boathouse.name} `);
  await expect(button(page, 'Save'), 'blanks are no change').toBeHidden();

  await nameField(page).fill('Boathouse');
  await pickLogo(page, button(page, 'Add logo'));
  await app.look('server-settings-changed');
  // Set after the logo is chosen, so that it strikes the save that carries both name and logo.
  switches.spoilNextRequest({ hostId, kind: 'error', path: HOST_ADMIN_ROUTES.identity });
  await button(page, 'Save').click();
  await expect(page.getByText(/Try again/)).toBeVisible();
  await expect(nameField(page)).toHaveValue('Boathouse');
  await saveForm(page);
  // A PNG was picked, yet a JPEG is stored: what is sent is the cropped picture, not the file.
  expect(host()).toMatchObject({ name: 'Boathouse', logo: { mimeType: 'image/jpeg' } });
  // Kept to show below that a change of name alone leaves the logo as it is.
  const logoKey = host()?.logoKey;
  await button(page, 'Back').click();
  await expect(page.getByRole('button', { name: /^Boathouse, / }).first()).toBeVisible();

  await button(page, 'Settings of Boathouse').click();
  await nameField(page).fill('Boat');
  switches.spoilNextRequest({ hostId, kind: 'lost', path: HOST_ADMIN_ROUTES.identity });
  // The lost request needs no second tap, only more time.
  await saveForm(page, { timeout: 30_000 });
  expect(host()).toMatchObject({ name: 'Boat', logoKey });

  await button(page, 'Edit server logo').click();
  // Removing is a change like any other and waits for Save; only then does the key become null.
  await answer(page, 'Remove logo');
  await button(page, 'Save').click();
  await expect(button(page, 'Add logo')).toBeVisible();
  await expect.poll(() => host()?.logoKey).toBe(null);
});

test('a name that was not saved outlives the right to change it, and holds nobody who leaves', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/servers`);
  await button(page, `Settings of ${workshop.name}`).click();
  await nameField(page).fill('Ateliers');
  await expect(button(page, 'Save')).toBeEnabled();
  // Leaving with an unsaved name asks first, and the answer keeps both page and name.
  await button(page, 'Back').click();
  await answer(page, 'Keep editing');

  // The role changes from outside while the page is open, with no reload: the page has to hear of
  // it by itself.
  await changeOwnRole(app, 'member');
  await expect(page.getByText('Only an owner or admin can change the server’s')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Vault/ })).toBeHidden();
  // The typed name stays although it cannot be saved now; once the right returns, Save works again
  // without retyping.
  await expect(nameField(page)).toHaveValue('Ateliers');
  await expect(button(page, 'Save')).toBeDisabled();
  await app.look('server-settings-no-right');
  await changeOwnRole(app, 'admin');
  await expect(button(page, 'Save')).toBeEnabled();

  const path = `/v2/remote/hosts/${workshop.hostId}/members/`;
  // The path stops before the member's id. The answer to leaving is lost, and still the app has to
  // end up on the list without this server.
  app.platform.switches.spoilNextAnswer({ kind: 'lost', method: 'DELETE', path });
  await button(page, 'Leave server').click();
  await answer(page, 'Leave server');
  await expect(title(page, 'Servers')).toBeVisible();
  // The unsaved name would normally raise a question, but with the server gone there is nothing
  // left to keep.
  await expect(question(page)).toBeHidden();
  await expect(page.getByText(workshop.name)).toBeHidden();
});

test('a new key leaves this phone and another one connected', async ({ page, app, browser }) => {
  // A context has its own storage, so it stands for a second phone with another account.
  const context = await browser.newContext({ reducedMotion: 'reduce' });
  const other = await context.newPage();
  await signInByLink(page, app);
  await signInByLink(other, app, 'ben@example.com');
  await open(page, app, studio);
  await button(page, 'Change key').click();
  await answer(page, 'Change');
  await expect(page.getByText('Server key changed.')).toBeVisible();
  await expect(page.getByText('Last changed')).toBeVisible();
  await app.look('server-settings-new-key');
  // Both have to trust the new key before they are let in again.
  app.platform.switches.restartHost(studio);
  // Both pages load anew after the restart, so “Online” here means a connection made with the
  // changed key.
  await other.goto(`${app.url}/servers`);
  await expect(other.getByRole('button', { name: /^Studio, \w+, Online/ })).toBeVisible();
  await page.goto(`${app.url}/servers`);
  await expect(page.getByRole('button', { name: /^Studio, \w+, Online/ })).toBeVisible();
  // The test made this context itself, so it closes it too.
  await context.close();
});

test('a hosted server restarts, also when the answer gets lost, and comes back by itself', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const path = `/v2/hosting/servers/${boathouse.hostId}/restart`;
  await signInByLink(page, app);
  await open(page, app, boathouse);
  // The text given here has to reach the user as it is.
  switches.spoilNextAnswer({ kind: 'error', path, message: 'The machine is busy.' });
  await button(page, 'Restart server').click();
  await answer(page, 'Restart');
  await expect(page.getByText('The machine is busy.')).toBeVisible();
  // This time the app cannot know whether the restart began, and has to show it as under way and
  // not as failed.
  switches.spoilNextAnswer({ kind: 'lost', path });
  await button(page, 'Restart server').click();
  await answer(page, 'Restart');
  await expect(page.getByText('Bootshaus is restarting.')).toBeVisible();
  // While the server is away, the rows that need it go. Its return shows in the same row, with no
  // tap in between.
  await expect(page.getByRole('button', { name: /^Vault/ })).toBeHidden();
  await app.look('server-settings-restarting');
  await expect(page.getByRole('button', { name: /^Vault/ })).toBeVisible({ timeout: 30_000 });
  await button(page, 'Refresh connection').click();
  await expect(page.getByText('Bootshaus is restarting.')).toBeHidden();
});

test('how many memories agents keep is chosen once, and an older server says what it can’t', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  await signInByLink(page, app);
  await open(page, app, boathouse);
  // The old number is part of the button's name, so the call also checks which limit is shown
  // before it chooses another.
  const choose = async (from: number, to: number) => {
    await button(page, `Memories per agent, ${from}`).click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: `${to}`, exact: true })
      .click();
  };
  const path = AGENT_MEMORY_LIMIT_ROUTES.update;
  switches.spoilNextRequest({ hostId, kind: 'error', path });
  await choose(512, 256);
  await expect(page.getByText(/Try again/)).toBeVisible();
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  // Starts from 512 again: the failed attempt must not have left 256 on the page.
  await choose(512, 256);
  // Here nobody retries. The button can be used again only when the new limit has settled, which
  // takes longer after a loss.
  await expect(button(page, 'Memories per agent, 256')).toBeEnabled({ timeout: 30_000 });
  await expect(page.getByText(/Try again/)).toBeHidden();

  // The age is set before the restart, so the server that comes back is already the old one.
  switches.changeHostAge({ hostId, age: 'oldest' });
  switches.restartHost(boathouse);
  await expect(page.getByText('Update Dovik on this server to change its name')).toBeVisible();
  await expect(page.getByText('Memories per agent')).toBeHidden();
  // The name is still there to read; only changing it is closed.
  await expect(nameField(page)).not.toBeEditable();
  await app.look('server-settings-old-server');
});

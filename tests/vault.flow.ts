/*
 * Tests a server's vault from both ends: the browser types, saves and deletes, while `vaultOf` and
 * `itemsOf` read the simulated server's own state to see what really arrived. Other people's
 * changes come in through `actAsMember` or straight into the `Vault`, often while a form is open.
 * Secrets are compared with `reveal` on the server, since the app shows a saved password as an
 * empty field. Several tests end with `expectNoTraces`, which searches what the browser has stored
 * for the secrets typed before.
 */
import type { Page } from '@playwright/test';
import type { HostVaultItem } from '#/contracts/hosts/host-vault';
import { VAULT_IMPORT_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { VAULT_V2_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-v2';
import { Vault } from '../dev/host/hosts/state/vault';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { call, signIn } from '../dev/test-phone';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp, title } from './elements';
import { letAppSave, traces } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
/**
 * Ben acts for the changes that come from another person while the signed-in user has the vault
 * open.
 */
const admin = { hostId, email: 'ben@example.com' };

async function openVault(page: Page, app: RunningApp): Promise<void> {
  await page.goto(`${app.url}/server-settings?serverId=${hostId}`);
  await button(page, 'Vault').click();
  await expect(title(page, 'Vault')).toBeVisible();
}

/**
 * The exact name matters: 'Name' would otherwise find 'User name' too.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Matches the start of the label, as a row goes on with further details. The name enters the
 * pattern unescaped, so a dot in it stands for any character.
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });

/**
 * Expects an open item. The second 'Delete' is the confirmation, and the wait for the title makes
 * sure that the list is back before the test goes on.
 */
async function remove(page: Page): Promise<void> {
  await button(page, 'Delete').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(title(page, 'Vault')).toBeVisible();
}

/**
 * Waits for the dialog to close, or the next step could still find it covering the form.
 */
async function choose(page: Page, name: string, option: string): Promise<void> {
  await row(page, name).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

/**
 * Looks up the host on each call, and throws where the server is not running, so that a test can't
 * mistake that for an empty vault.
 */
function vaultOf({ platform }: RunningApp): Vault {
  const vault = platform.hosts.get(hostId)?.state.of(Vault);
  if (!vault) throw new Error('The server does not run.');
  return vault;
}

/**
 * Lists the vault anew each time, which lets it be polled. The type guard narrows the items to the
 * asked kind, so that fields such as `website` can be read without a cast.
 */
const itemsOf = <Kind extends HostVaultItem['kind']>(app: RunningApp, kind: Kind) =>
  vaultOf(app)
    .list(true)
    .items.filter((item): item is Extract<HostVaultItem, { kind: Kind }> => item.kind === kind);

/** What the browser does keep is found, so that nothing else would be missed. */
async function expectNoTraces(page: Page, secrets: readonly string[]): Promise<void> {
  // Comes before the search, so that there is something stored to be found.
  await letAppSave(page, 'Mira');
  expect(await traces(page, [...secrets, 'Mira'])).toEqual(['Mira']);
}

test('a login is typed in a tunnel, saved once, and changed without its password', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  // The first password has a space at either end, which shows below that it is kept exactly as
  // typed.
  const secrets = [' Gull-on-a-mast-71 ', 'Gull-on-a-mast-72'];
  await signInByLink(page, app);
  await openVault(page, app);
  await button(page, 'Add a login').click();
  await field(page, 'Website').fill('ferry.example');
  await expect(button(page, 'Add')).toBeDisabled();

  // The password is in another app, and the way there leads through a tunnel.
  await sendToApp(page, 'appstate', 'background');
  switches.takeHostOffline({ hostId });
  await sendToApp(page, 'appstate', 'active');
  await field(page, 'Password').fill(secrets[0] ?? '');
  // Both fields are filled by now, so it is the lost connection that keeps the button locked.
  await expect(button(page, 'Add')).toBeDisabled();
  switches.bringHostBack({ hostId });
  // Nothing is typed again: the form has to keep its content until the server is back.
  await expect(button(page, 'Add')).toBeEnabled({ timeout: 45_000 });

  // Neither the answer arrives, nor can the app find out at once. Then the user changes their mind.
  const { save, list } = VAULT_V2_ROUTES;
  // The server saves the login, but the answer is lost, and `hides` keeps the list from the app as
  // well. The app therefore can't tell whether its save went through.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: save, hides: list });
  const ferries = () =>
    itemsOf(app, 'login').filter(({ website }) => website.startsWith('ferry.example'));
  await button(page, 'Add').click();
  // The login is already on the server at a time when the app doesn't know it.
  await expect.poll(ferries).toHaveLength(1);
  await expect(button(page, 'Add')).toBeEnabled({ timeout: 45_000 });
  // Ends the faults, the hidden list among them, so that the second attempt gets its answer.
  app.platform.hosts.get(hostId)?.faults.clear();
  await field(page, 'User name').fill('ada');
  await button(page, 'Add').click();
  await expect(title(page, 'Vault')).toBeVisible();
  // An array has to match in length too. The second 'Add' must have changed the login saved before
  // and not made another.
  expect(ferries()).toMatchObject([{ username: 'ada' }]);
  const id = ferries()[0]?.id ?? '';
  expect(vaultOf(app).reveal(id, 'password')).toBe(secrets[0]);

  await row(page, 'ferry.example').click();
  // A locator is looked up at each use, so this one also serves when the form is opened again
  // further down.
  const password = field(page, 'Password');
  await expect(password).toHaveValue('');
  await expect(password).toHaveAttribute('placeholder', /^Saved/);
  await field(page, 'Notes').fill('Window seats');
  await button(page, 'Save').click();
  await expect(title(page, 'Vault')).toBeVisible();
  expect(ferries()).toMatchObject([{ notes: 'Window seats' }]);
  // The field was left empty in this save, which means 'unchanged' and must not wipe the password.
  expect(vaultOf(app).reveal(id, 'password')).toBe(secrets[0]);

  await row(page, 'ferry.example').click();
  await password.fill(secrets[1] ?? '');
  await button(page, 'Save').click();
  await expect(title(page, 'Vault')).toBeVisible();
  expect(vaultOf(app).reveal(id, 'password')).toBe(secrets[1]);
  await row(page, 'ferry.example').click();
  await remove(page);
  await expect(row(page, 'ferry.example')).toBeHidden();
  expect(ferries()).toEqual([]);
  await expectNoTraces(page, secrets);
  expect(consoleErrors).toEqual([]);
});

test('a card outlives its billing contact, and a key has the name of a variable', async ({
  page,
  app,
}) => {
  // In order: card number, security code and API key; the steps below pick them by index.
  const secrets = ['5555 5555 5555 4444', '8642', 'wx-typed-71'];
  await signInByLink(page, app);
  await openVault(page, app);
  await button(page, 'Add a contact').click();
  await field(page, 'Label').fill('Boathouse');
  // A label alone doesn't make a contact.
  await expect(button(page, 'Add')).toBeDisabled();
  await field(page, 'Phone').fill('+49 40 555 0199');
  await choose(page, 'Country', 'Denmark');
  await button(page, 'Add').click();

  await button(page, 'Add a card').click();
  await field(page, 'Card number').fill(secrets[0] ?? '');
  // There is no month 13. The form has to say so and still keep the number that was typed.
  await field(page, 'Month').fill('13');
  await field(page, 'Year').fill('2031');
  await field(page, 'Security code').fill(secrets[1] ?? '');
  await choose(page, 'Billing contact', 'Boathouse');
  await button(page, 'Add').click();
  const wrong = page.getByText('Check what you have entered.');
  await expect(wrong).toBeVisible();
  await expect(field(page, 'Card number')).toHaveValue(secrets[0] ?? '');
  await field(page, 'Month').fill('03');
  // The complaint goes as soon as a field is corrected, before anything is sent again.
  await expect(wrong).toBeHidden();
  // What only the server takes for wrong.
  await field(page, 'Card number').fill('5555');
  await button(page, 'Add').click();
  await expect(wrong).toBeVisible();
  await field(page, 'Card number').fill(secrets[0] ?? '');
  await button(page, 'Add').click();
  await expect(page.getByText('Ends in 4444 · Expires 03/2031')).toBeVisible();

  await row(page, 'Boathouse').click();
  await field(page, 'City').fill('Aarhus');
  await button(page, 'Save').click();
  // Opened a second time to see that the city was really saved, and then deleted from there, while
  // the card still refers to this contact.
  await row(page, 'Boathouse').click();
  await expect(field(page, 'City')).toHaveValue('Aarhus');
  await remove(page);
  // The new card is the second; 'Travel', used further down, is the first. It is read after the
  // contact is gone, so the comparison below measures the change of label alone.
  const [, card] = itemsOf(app, 'card');
  await row(page, 'Card ending in 4444').click();
  await expect(button(page, 'Billing contact')).toBeVisible();
  await field(page, 'Label').fill('Harbour');
  await button(page, 'Save').click();
  await expect(row(page, 'Harbour')).toBeVisible();
  expect(itemsOf(app, 'card')[1]).toEqual({ ...card, label: 'Harbour' });
  // The code was not typed again when the label changed, and the server still has it.
  expect(vaultOf(app).reveal(card?.id ?? '', 'securityCode')).toBe(secrets[1]);

  // The sites of a card can only be taken away. Somebody else takes one at the same time.
  await row(page, 'Travel').click();
  await button(page, 'Remove trains.example').click();
  const [travel] = itemsOf(app, 'card');
  if (!travel) throw new Error('There is no card.');
  // Both secrets are passed as null, so this save brings no new number or code.
  const untold = { number: null, securityCode: null };
  // The page has taken away 'trains.example' but not saved yet; Ben's save keeps just that site
  // and so drops 'venues.example'. Both removals must count, which leaves no site at all.
  vaultOf(app).save({ ...travel, ...untold, fillSites: ['trains.example'] }, 'Ben');
  // Waits until Ben's change has reached the open form. Saving earlier would not test how the two
  // are brought together.
  await expect(button(page, 'Remove venues.example')).toBeHidden();
  await button(page, 'Save').click();
  await expect(title(page, 'Vault')).toBeVisible();
  expect(itemsOf(app, 'card')[0]?.fillSites).toEqual([]);

  await button(page, 'Add an API key').click();
  await field(page, 'Name').fill('tide_key');
  await field(page, 'Key').fill(secrets[2] ?? '');
  await button(page, 'Add').click();
  // Typed in small letters, the name comes back in capitals.
  await row(page, 'TIDE_KEY').click();
  await field(page, 'Notes').fill('Twice a day');
  await button(page, 'Save').click();
  await expect(page.getByText('Twice a day')).toBeVisible();
  await row(page, 'TIDE_KEY').click();
  await remove(page);
  await expect(row(page, 'TIDE_KEY')).toBeHidden();
  await expectNoTraces(page, secrets);
});

test('a new login still names its server once that is gone', async ({ page, app }) => {
  const { accountOrigin } = app.platform;
  await signInByLink(page, app);
  await openVault(page, app);
  await button(page, 'Add a login').click();
  await field(page, 'Website').fill('ferry.example');
  const token = await signIn(accountOrigin, MAIN_EMAIL);
  // Removes the server at the account service with a sign-in of its own, as another device of the
  // same user would, while the form is open in the browser.
  await call(accountOrigin, 'DELETE', `/v2/remote/hosts/${hostId}/`, { token });
  await expect(page.getByText('This server is no longer available.').last()).toBeVisible();
  await expect(field(page, 'Website')).toHaveValue('ferry.example');
  await expect(page.getByText('Studio keeps this secret.')).toBeVisible();
});

test('what others do with an open item shows, and leaves what was typed', async ({ page, app }) => {
  const { switches } = app.platform;
  const typed = 'Gull-on-a-mast-73';
  await signInByLink(page, app);
  await openVault(page, app);
  await row(page, 'trains.example').click();
  await field(page, 'Password').fill(typed);
  const [trains] = itemsOf(app, 'login');
  // Takes out two fields that the list reports but that are not sent when a login is saved. The
  // rest is sent back as it was.
  const { hasPassword: _, addedBy: __, ...login } = trains ?? {};
  const body = { ...login, username: 'crew@example.com', password: null };
  await switches.actAsMember({ ...admin, path: VAULT_V2_ROUTES.save, body });
  // The user has not touched the user name, so it follows Ben's change, whereas the password typed
  // here stays.
  await expect(field(page, 'User name')).toHaveValue('crew@example.com');
  await expect(field(page, 'Password')).toHaveValue(typed);
  await button(page, 'Save').click();
  await expect(title(page, 'Vault')).toBeVisible();
  expect(itemsOf(app, 'login')[0]?.username).toBe('crew@example.com');
  expect(vaultOf(app).reveal('login-trains', 'password')).toBe(typed);

  await row(page, 'trains.example').click();
  await field(page, 'Notes').fill('Aisle seats');
  const path = VAULT_V2_ROUTES.delete;
  await switches.actAsMember({ ...admin, path, body: { id: 'login-trains' } });
  await expect(page.getByText('This is no longer in the vault.')).toBeVisible();
  await expect(field(page, 'Notes')).toHaveValue('Aisle seats');
  // The notes can still be read and copied, but there is no longer an item to save them to.
  await expect(button(page, 'Save')).toBeDisabled();
  await expectNoTraces(page, [typed]);
});

test('logins come from a file, and the vault says when it can’t be read', async ({ page, app }) => {
  const { switches } = app.platform;
  const secret = 'from-a-file-71';
  await signInByLink(page, app);
  await openVault(page, app);
  const pick = async (text: string) => {
    // Starts to listen before the click and is awaited after it; awaiting it here would block, as
    // the click that opens the chooser would never come.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Import from a CSV file').click();
    const file = { name: 'logins.csv', mimeType: 'text/csv', buffer: Buffer.from(text) };
    await (await chooser).setFiles(file);
  };
  // The last row has no password, which accounts for 'Skipped: 1'.
  const rows = ['url,username,password', `https://ferry.example,ada,${secret}`, 'no-password,ada,'];
  // Many programs put a byte order mark at the start of a CSV file. It must not become part of the
  // first column's name, or 'url' would not be recognised.
  await pick(`\uFEFF${rows.join('\n')}`);
  await expect(page.getByText('Imported: 1. Skipped: 1.')).toBeVisible();
  await expect(row(page, 'ferry.example')).toBeVisible();
  // An empty file is no error: the counts are simply zero.
  await pick('');
  await expect(page.getByText('Imported: 0. Skipped: 0.')).toBeVisible();
  // What a browser has kept in ten years. How it went stays in sight, and only what is near gets drawn.
  const many = Array.from({ length: 800 }, (_, index) => `https://pier-${index}.example,ada,x`);
  await pick(['url,username,password', ...many].join('\n'));
  await expect(page.getByText('Imported: 800. Skipped: 0.')).toBeInViewport();
  // With 800 logins imported, fewer than 200 rows may be in the document.
  expect(await page.getByRole('button', { name: /^pier-/ }).count()).toBeLessThan(200);
  await row(page, 'pier-799').click();
  await button(page, 'Back').last().click();
  await expect(page.getByText('Imported: 800. Skipped: 0.')).toBeInViewport();
  // One byte more than 256 × 1024, to be refused as too large.
  await pick('x'.repeat(262_145));
  await expect(page.getByText('This file is too large for Studio.')).toBeVisible();
  switches.spoilNextRequest({ hostId, kind: 'lost', path: VAULT_IMPORT_ROUTES.import });
  await pick(rows.join('\n').replace('ferry', 'tram'));
  // The answer to the import is lost, so the new login shows up because the app reads the list
  // again.
  await expect(row(page, 'tram.example')).toBeVisible({ timeout: 45_000 });
  // After a restart the result of that import can't be learned any more, so the app asks the user
  // to look for themselves.
  switches.restartHost({ hostId });
  await expect(page.getByText('Check which logins are there')).toBeVisible({ timeout: 45_000 });
  await expectNoTraces(page, [secret]);

  switches.changeVault({ hostId, status: 'unreadable' });
  await expect(page.getByText('Studio can’t read its vault.')).toBeVisible();
  await expect(button(page, 'Add a login')).toBeHidden();
  switches.changeVault({ hostId, status: 'unavailable' });
  await expect(page.getByText('The vault of Studio is not available.')).toBeVisible();
});

test('an older server has no keys and no import, and a member no vault', async ({ page, app }) => {
  const { switches } = app.platform;
  switches.changeHostAge({ hostId, age: 'older' });
  await signInByLink(page, app);
  await openVault(page, app);
  await expect(button(page, 'Add a contact')).toBeVisible();
  await expect(page.getByText('API keys')).toBeHidden();
  await expect(button(page, 'Import from a CSV file')).toBeHidden();
  await row(page, 'trains.example').click();
  await field(page, 'Notes').fill('Aisle seats');
  await button(page, 'Save').click();
  await expect(title(page, 'Vault')).toBeVisible();
  expect(itemsOf(app, 'login')[0]?.notes).toBe('Aisle seats');
  // The kind is put into the address, as an older server offers no button for keys.
  await page.goto(`${app.url}/server-settings/vault-item?serverId=${hostId}&kind=apiKey`);
  await expect(page.getByText('This is no longer in the vault.')).toBeVisible();

  // On this server the signed-in user is neither owner nor admin.
  await page.goto(`${app.url}/server-settings/vault?serverId=${HOSTS.library.hostId}`);
  await expect(
    page.getByText('Only owners and admins of this server can manage its vault.'),
  ).toBeVisible();
});

import type { Page } from '@playwright/test';
import { BITWARDEN_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import { ONEPASSWORD_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, sendToApp } from './elements';
import { letAppSave, traces } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function disconnect(page: Page, manager: string): Promise<void> {
  await button(page, `Disconnect ${manager}`).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Disconnect' }).click();
  await expect(page.getByText('Not set up')).toBeVisible();
}

test('1Password takes a token that was copied in another app, and is let go again', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const secrets = ['wrong-token-71', 'ops_token-72', 'ops_token-73'];
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/connector?serverId=${hostId}&id=onepassword`);
  const token = field(page, 'Token');
  await token.fill('   ');
  await expect(button(page, 'Connect')).toBeDisabled();
  await token.fill(secrets[0] ?? '');
  await button(page, 'Connect').click();
  await expect(page.getByText('1Password does not know this token.')).toBeVisible();
  await expect(token).toHaveValue(secrets[0] ?? '');

  // What the server itself reports stays until it says otherwise; what went wrong on the way does not.
  switches.spoilNextRequest({ hostId, kind: 'error', path: ONEPASSWORD_CONNECTOR_ROUTES.connect });
  await button(page, 'Connect').click();
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  await token.fill(` ${secrets[1]} `);
  await expect(page.getByText('1Password does not know this token.')).toBeVisible();
  await sendToApp(page, 'appstate', 'background');
  switches.takeHostOffline({ hostId });
  await sendToApp(page, 'appstate', 'active');
  await expect(button(page, 'Connect')).toBeDisabled();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Connect')).toBeEnabled({ timeout: 45_000 });
  await expect(token).toHaveValue(` ${secrets[1]} `);

  // The sign-in takes a while, and fails.
  switches.slowPasswordManagers({ hostId, on: true });
  await button(page, 'Connect').click();
  await expect(page.getByText('Studio is connecting to 1Password.')).toBeVisible();
  await expect(token).toBeHidden();
  switches.settlePasswordManager({
    hostId,
    manager: 'onePassword',
    error: 'The token is too old.',
  });
  await expect(page.getByText('The token is too old.')).toBeVisible();
  await expect(token).toHaveValue('');

  // The answer gets lost, and the server is connected all the same.
  switches.slowPasswordManagers({ hostId, on: false });
  switches.spoilNextRequest({ hostId, kind: 'lost', path: ONEPASSWORD_CONNECTOR_ROUTES.connect });
  await token.fill(secrets[2] ?? '');
  await button(page, 'Connect').click();
  await expect(page.getByText('62 logins')).toBeVisible({ timeout: 45_000 });
  await expect(page.getByText('Gemeinsam')).toBeVisible();
  await disconnect(page, '1Password');
  await expect(token).toHaveValue('');
  await letAppSave(page, 'Mira');
  expect(await traces(page, [...secrets, 'Mira'])).toEqual(['Mira']);
  expect(consoleErrors).toEqual([]);
});

test('Bitwarden forgets its secrets with the press, and a slow sign-in can be cancelled', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const secrets = ['client-secret-71', ' master password 71 '];
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/connector?serverId=${hostId}&id=bitwarden`);
  const address = field(page, 'Server address');
  await expect(address).toHaveValue('https://vault.bitwarden.com');
  await address.fill('https://vault.invalid');
  await field(page, 'Client ID').fill('user.ada');
  const connect = async () => {
    await field(page, 'Client secret').fill(secrets[0] ?? '');
    await field(page, 'Master password').fill(secrets[1] ?? '');
    await button(page, 'Connect').click();
  };
  // It fails at once, which only the server's state tells: the answer gets lost.
  const { connect: path } = BITWARDEN_CONNECTOR_ROUTES;
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await connect();
  await expect(page.getByText('The server does not answer.')).toBeVisible();
  await expect(field(page, 'Client secret')).toHaveValue('');
  await expect(field(page, 'Master password')).toHaveValue('');
  await expect(field(page, 'Client ID')).toHaveValue('user.ada');
  await expect(button(page, 'Connect')).toBeDisabled();

  // The server has not even answered when the user calls it off.
  await address.fill(' vault.example ');
  switches.slowPasswordManagers({ hostId, on: true });
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 15_000, path });
  await connect();
  await expect(page.getByText('Studio is connecting to Bitwarden.')).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(page.getByText('Not set up')).toBeVisible();
  await expect(address).toHaveValue('vault.example');

  await connect();
  await expect(page.getByText('Studio is connecting to Bitwarden.')).toBeVisible();
  switches.settlePasswordManager({ hostId, manager: 'bitwarden' });
  await expect(page.getByText('Folder in your Bitwarden vault')).toBeVisible();
  await expect(page.getByText('https://vault.example', { exact: true })).toBeVisible();
  await disconnect(page, 'Bitwarden');
  await letAppSave(page, 'Mira');
  expect(await traces(page, [...secrets, 'Mira'])).toEqual(['Mira']);
});

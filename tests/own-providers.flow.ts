import type { Page } from '@playwright/test';
import { ACP_REGISTRY_ROUTES } from '#/contracts/team-protocol/features/providers/acp-registry-v1';
import { CUSTOM_AGENTS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_ROUTES as PROVIDER_ROUTES } from '#/contracts/team-protocol/features/providers/custom-provider-harness-v1';
import { CustomAgents } from '../dev/host/providers/state/custom-agents';
import { CustomProviders } from '../dev/host/providers/state/custom-providers';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp, title } from './elements';
import { isKept } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const admin = { hostId, email: 'ben@example.com' };

async function open(page: Page, app: RunningApp, path: string, heading: string): Promise<void> {
  await page.goto(`${app.url}/server-settings/${path}?serverId=${hostId}`);
  await expect(title(page, heading)).toBeVisible();
}

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

const state = ({ platform }: RunningApp) => platform.hosts.get(hostId)?.state;

test('a model server is added once, tells what is wrong with it, and is removed', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'providers', 'AI providers');
  await button(page, 'Add a provider').click();
  await page.getByRole('button', { name: /^LM Studio/ }).click();
  await expect(field(page, 'Base URL')).toHaveValue('http://127.0.0.1:1234/v1');
  await expect(button(page, 'Add')).toBeHidden();

  await field(page, 'Name').fill('Café Llama 3');
  await expect(field(page, 'ID')).toHaveValue('cafe-llama-3');
  await field(page, 'ID').fill('cellar');
  await expect(page.getByText('“cellar” is already in use.')).toBeVisible();
  await field(page, 'ID').fill('');
  await field(page, 'Name').fill('Attic');
  await expect(field(page, 'ID')).toHaveValue('attic');
  await field(page, 'Base URL').fill('https://ada:pass@attic.example/v1');
  await expect(page.getByText('Leave the user name and password out')).toBeVisible();
  await field(page, 'Base URL').fill('https://attic.example/v1');
  await field(page, 'API key').fill('typed-key-83');
  await field(page, 'Name of model 1').fill('Coder');
  await expect(page.getByText('Enter an ID for each model.')).toBeVisible();
  await expect(button(page, 'Add')).toBeDisabled();
  await field(page, 'ID of model 1').fill('coder-3');
  await button(page, 'Add a header').click();
  await field(page, 'Name of header 1').fill('X-Team');
  await field(page, 'Value of header 1').fill('typed-header-83');

  switches.spoilNextRequest({ hostId, kind: 'error', path: PROVIDER_ROUTES.customSave });
  await button(page, 'Add').click();
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  await expect(field(page, 'API key')).toHaveValue('typed-key-83');
  // Nobody can tell whether it is there, and then it gets another id.
  const saved = () => state(app)?.of(CustomProviders).list ?? [];
  const { customSave, customList } = PROVIDER_ROUTES;
  switches.spoilNextRequest({ hostId, kind: 'lost', path: customSave, hides: customList });
  await button(page, 'Add').click();
  await expect.poll(() => saved().map(({ id }) => id)).toEqual(['cellar', 'attic']);
  await expect(button(page, 'Add')).toBeEnabled({ timeout: 45_000 });
  app.platform.hosts.get(hostId)?.faults.clear();
  await expect(page.getByText('already in use')).toBeHidden();
  await field(page, 'ID').fill('attic-2');
  await button(page, 'Add').click();
  await expect(title(page, 'AI providers')).toBeVisible();
  expect(saved()).toMatchObject([
    { id: 'cellar' },
    { id: 'attic-2', hasApiKey: true, models: [{ id: 'coder-3', name: 'Coder' }] },
  ]);
  await sendToApp(page, 'appstate', 'background');
  expect(await page.evaluate(isKept, 'typed-key-83')).toBe(false);
  expect(await page.evaluate(isKept, 'typed-header-83')).toBe(false);
  await sendToApp(page, 'appstate', 'active');

  await page.getByRole('button', { name: /^Attic/ }).click();
  await expect(page.getByText('Saved', { exact: true })).toBeVisible();
  await button(page, 'Remove provider').click();
  await expect(page.getByRole('alertdialog')).toContainText('Remove Attic?');
  await answer(page, 'Remove provider');
  await expect(title(page, 'AI providers')).toBeVisible();
  await expect(page.getByRole('button', { name: /^The machine in the cellar/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Attic/ })).toBeHidden();

  const path = PROVIDER_ROUTES.customDelete;
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1000, path });
  await page.getByRole('button', { name: /^The machine in the cellar/ }).click();
  await button(page, 'Remove provider').click();
  await answer(page, 'Remove provider');
  await page.goBack();
  await page.waitForTimeout(1500);
  await expect(page.getByRole('button', { name: /^The machine in the cellar/ })).toBeHidden();
  await expect(title(page, 'AI providers'), 'it takes one step back').toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('what others have added is not replaced while the list can’t be read', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  switches.spoilNextRequest({ hostId, kind: 'error', path: CUSTOM_AGENTS_ROUTES.list });
  await open(page, app, 'custom-agent', 'Add a custom agent');
  await page.getByRole('button', { name: 'Template, Other' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Goose' }).click();
  await expect(field(page, 'Argument 1')).toHaveValue('acp');
  await expect(page.getByText('already in use')).toBeHidden();

  switches.spoilNextRequest({ hostId, kind: 'error', path: CUSTOM_AGENTS_ROUTES.list });
  await button(page, 'Add').click();
  await expect(page.getByText('Could not load the custom agents')).toBeVisible();
  await button(page, 'Add').click();
  await expect(page.getByText('“goose” is already in use.').first()).toBeVisible();
  expect(state(app)?.of(CustomAgents).list).toMatchObject([{ envNames: ['GOOSE_TOKEN'] }]);

  await field(page, 'Name').fill('Second goose');
  await expect(field(page, 'ID')).toHaveValue('second-goose');
  await button(page, 'Add').click();
  await expect(title(page, 'Add a custom agent')).toBeHidden();
  expect(state(app)?.of(CustomAgents).list).toMatchObject([{ id: 'goose' }, { args: ['acp'] }]);
});

test('an agent keeps the values that nobody sees, and what was typed outlives its removal', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'providers', 'AI providers');
  const goose = page.getByRole('button', { name: /^Goose/ });
  await goose.click();
  await expect(field(page, 'Value of variable 1')).toHaveValue('');
  await expect(page.getByText('Leave a value empty to keep it.')).toBeVisible();
  await expect(field(page, 'ID')).not.toBeEditable();
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Add a variable').click();
  await field(page, 'Name of variable 2').fill('GOOSE_HOME');
  await expect(page.getByText('Enter a value for each new variable.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Value of variable 2').fill('typed-value-83');
  await button(page, 'Save').click();
  await expect(title(page, 'AI providers')).toBeVisible();
  expect(state(app)?.of(CustomAgents).list).toMatchObject([
    { envNames: ['GOOSE_TOKEN', 'GOOSE_HOME'] },
  ]);
  await sendToApp(page, 'appstate', 'background');
  expect(await page.evaluate(isKept, 'typed-value-83')).toBe(false);
  await sendToApp(page, 'appstate', 'active');

  await goose.click();
  await field(page, 'Command').fill('goose-next');
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Usage prompt').fill('/cost');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 45_000 });
  const gone = { ...admin, path: CUSTOM_AGENTS_ROUTES.delete, body: { id: 'goose' } };
  await switches.actAsMember(gone);
  await button(page, 'Save').click();
  await expect(page.getByText('This custom agent no longer exists.')).toBeVisible();
  await expect(field(page, 'Command')).toHaveValue('goose-next');
  expect(state(app)?.of(CustomAgents).list).toEqual([]);
});

test('agents of the registry are installed, brought up to date, called off and removed', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const row = (name: string, status: string) => button(page, `${name}, ${status}`);
  await signInByLink(page, app);
  await open(page, app, 'acp-registry', 'Agent registry');
  await expect(row('Foundry', 'Not available')).toBeDisabled();

  await row('Kimi CLI', 'Install').click();
  await expect(page.getByRole('alertdialog')).toContainText('run it as “kimi”');
  switches.spoilNextRequest({ hostId, kind: 'lost', path: ACP_REGISTRY_ROUTES.install });
  await answer(page, 'Install');
  await expect(row('Kimi CLI', 'Installing…')).toBeVisible();
  await expect(row('Goose', 'Update')).toBeDisabled();
  await expect(row('Kimi CLI', 'Installed')).toBeVisible({ timeout: 45_000 });
  expect(state(app)?.of(CustomAgents).list).toMatchObject([{ id: 'goose' }, { id: 'kimi' }]);

  await row('Gemini CLI', 'Install').click();
  await answer(page, 'Install');
  await expect(page.getByText('The download was cut off.')).toBeVisible({ timeout: 15_000 });
  // The status still tells of that failure when the next try begins.
  await row('Gemini CLI', 'Install').click();
  await answer(page, 'Install');
  await expect(page.getByText('The download was cut off.')).toBeHidden();
  await row('Gemini CLI', 'Installing…').click();
  await answer(page, 'Stop');
  await expect(row('Gemini CLI', 'Install')).toBeEnabled();
  await expect(page.getByText('The download was stopped.')).toBeHidden();

  await row('Goose', 'Update').click();
  await answer(page, 'Update');
  await expect(row('Goose', 'Installed')).toBeVisible({ timeout: 15_000 });
  await row('Goose', 'Installed').click();
  await expect(button(page, 'Update')).toBeHidden();
  switches.spoilNextRequest({ hostId, kind: 'error', path: ACP_REGISTRY_ROUTES.remove });
  await answer(page, 'Remove');
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  await row('Goose', 'Installed').click();
  await answer(page, 'Remove');
  await expect(row('Goose', 'Install')).toBeVisible();

  const search = page.getByRole('searchbox', { name: 'Search the registry' });
  await search.fill('films');
  await expect(row('Goose', 'Install')).toBeVisible();
  await search.press('Enter');
  await expect(row('Goose', 'Install')).toBeHidden();
  await expect(row('Gemini CLI', 'Install')).toBeVisible();
  await search.fill('nothing of the kind');
  await search.press('Enter');
  await expect(page.getByText('No agents found')).toBeVisible();
});

test('what a server or a member can’t do is not offered', async ({ page, app }) => {
  const { switches } = app.platform;
  switches.changeHostAge({ hostId, age: 'older' });
  await signInByLink(page, app);
  await open(page, app, 'custom-provider', 'Add a provider');
  await expect(page.getByText('Computer only')).toBeVisible();
  await expect(page.getByRole('button', { name: /^(ACP agent|Agent registry)/ })).toHaveCount(0);
  await open(page, app, 'custom-agent', 'Add a custom agent');
  await expect(page.getByText('Update Dovik on this server to use custom agents.')).toBeVisible();
  await open(page, app, 'acp-registry', 'Agent registry');
  await expect(page.getByText('to install agents from the registry.')).toBeVisible();

  const { hostId: library } = HOSTS.library;
  for (const path of ['custom-provider?preset=ollama&', 'custom-agent?', 'acp-registry?']) {
    await page.goto(`${app.url}/server-settings/${path}serverId=${library}`);
    await expect(page.getByText('Only owners and admins').last()).toBeVisible();
    await expect(page.getByRole('textbox')).toHaveCount(0);
  }
});

/*
 * Checks the page where an agent's provider, model and account are chosen, in a browser against
 * simulated hosts. Each test opens that page, picks from sheets, and compares the rows and the
 * 'Save' button with the agent and the account list in the host's state. The agent and its account
 * are stored apart, so one can be saved while the other is refused. The tests also change the
 * host's agent directly, which plays the part of somebody else and works because the state hands
 * out the live object.
 */
import type { Page } from '@playwright/test';
import { PROVIDER_ACCOUNTS_ROUTES } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ProviderAccounts } from '../dev/host/providers/state/provider-accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, saveForm, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop } = HOSTS;
const { hostId } = studio;

const question = (page: Page) => page.getByRole('alertdialog');
/** A row that shows what is chosen. */
const row = (page: Page, name: string, value?: string) =>
  page.getByRole('button', { name: value ? `${name}, ${value}` : new RegExp(`^${name}(,|$)`) });
/** The agent's profile lies beneath, and has one too. */
const awayNote = (page: Page) =>
  page.getByText('The server is not connected.').filter({ visible: true });
const hostOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio does not run.');
  return host;
};
/**
 * Undefined means that no account is stored for this agent, which is also the case when the list
 * has no entry for it.
 */
const accountOf = (app: RunningApp, agent: string) =>
  hostOf(app)
    .state.of(ProviderAccounts)
    .list.agents.find(({ agentId }) => agentId === agent)?.accountId;

async function choose(page: Page, name: string, option: string): Promise<void> {
  // Without a value the row is found by 'Model' alone or by 'Model, ' and whatever is chosen, but
  // not by a longer word that begins the same.
  await row(page, name).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

const openRuntime = (page: Page, { url }: RunningApp, agent: string, server = hostId) =>
  page.goto(`${url}/agent-info/${agent}/runtime?serverId=${server}`);

test('an agent gets another provider, with what belongs to it', async ({ page, app }) => {
  await signInByLink(page, app);
  await openRuntime(page, app, 'priya');
  await expect(row(page, 'Account', 'Büro')).toBeVisible();
  await app.look('agent-runtime');

  // There and back is no change.
  await choose(page, 'Model', 'Claude Opus 4.5');
  await expect(button(page, 'Save')).toBeVisible();
  await choose(page, 'Model', 'Claude Sonnet 4.5');
  // 'Save' depends on the difference from the stored values, not on whether something was touched.
  await expect(button(page, 'Save')).toBeHidden();

  await choose(page, 'Account', 'API key');
  await choose(page, 'Provider', 'ChatGPT');
  // The model and the account belong to a provider, so both change with it, and the 'API key'
  // chosen before is dropped.
  await expect(row(page, 'Model', 'GPT-5 Codex')).toBeVisible();
  await expect(row(page, 'Account', 'Account 1')).toBeVisible();
  await button(page, 'Back').click();
  await question(page).getByRole('button', { name: 'Keep editing' }).click();

  const { switches } = app.platform;
  switches.spoilNextRequest({ hostId, kind: 'lost', path: TEAM_API_ROUTES.agent.one('priya') });
  await button(page, 'Save').click();
  // This is the host's own object, taken once. The poll sees the change because the host writes
  // into that object.
  const { agent } = hostOf(app).state.chat('priya');
  await expect.poll(() => agent).toMatchObject({ provider: 'codex', model: 'gpt-5-codex' });
  // Taken away only after the change has arrived. The app must learn from the returning host that
  // its save went through, and then stop showing 'Saving'.
  switches.takeHostOffline({ hostId });
  await expect(awayNote(page)).toBeVisible();
  switches.bringHostBack({ hostId });
  await expect(page.getByLabel('Saving')).toBeHidden({ timeout: 40_000 });
  await expect(button(page, 'Save')).toBeHidden();
  // 'Account 1' came with the provider and was not picked by the user, so no account is stored.
  expect(accountOf(app, 'priya')).toBeUndefined();
  await button(page, 'Back').click();
  await expect(title(page, 'Model')).toBeHidden();
});

test('only the account changes, and what was chosen outlives a refusal and the server', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const { switches } = app.platform;
  await openRuntime(page, app, 'priya');
  // Copied, because the live object would change along with the host and be equal to itself at the
  // end.
  const before = structuredClone(hostOf(app).state.chat('priya').agent);
  await choose(page, 'Account', 'ada@example.com');

  switches.takeHostOffline({ hostId });
  await expect(awayNote(page)).toBeVisible();
  await expect(row(page, 'Account', 'ada@example.com')).toBeDisabled();
  await expect(button(page, 'Save')).toBeDisabled();
  await app.look('agent-runtime-away');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 30_000 });
  // The choice was not saved yet, so it can only come from the form, which has to keep it while
  // the host is away.
  await expect(row(page, 'Account', 'ada@example.com')).toBeVisible();

  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path: '/v1/admin/' });
  await button(page, 'Save').click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  await app.look('agent-runtime-failed');
  await saveForm(page);
  // For this account the host keeps no entry of its own, so a successful save shows as undefined
  // here. The agent itself must be just as it was before.
  expect(accountOf(app, 'priya')).toBeUndefined();
  expect(hostOf(app).state.chat('priya').agent).toEqual(before);
});

test('an account that could not be set does not send the rest again', async ({ page, app }) => {
  await signInByLink(page, app);
  const { switches } = app.platform;
  await openRuntime(page, app, 'mira');
  await choose(page, 'Provider', 'ChatGPT');
  await choose(page, 'Account', '千夏');
  const path = PROVIDER_ACCOUNTS_ROUTES.setAgent;
  // Saving takes two steps here. The provider is stored first, and only setting the account is
  // refused, so afterwards the host has 'codex' but no account.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 409, path });
  await button(page, 'Save').click();
  await expect(row(page, 'Account', '千夏')).toBeEnabled();
  const { agent } = hostOf(app).state.chat('mira');
  expect(agent.provider).toBe('codex');
  expect(accountOf(app, 'mira')).toBeUndefined();

  // Stands for a change made elsewhere between the two attempts. If the second save sent the whole
  // agent again, it could overwrite 'low'; it should send the account alone.
  agent.reasoningEffort = 'low';
  await saveForm(page);
  expect(accountOf(app, 'mira')).toBe('a19f03d6c7ab5e281');
  expect(agent.reasoningEffort).toBe('low');
});

test('what the app or the server no longer knows is named, and stays until it is changed', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openRuntime(page, app, 'grants', workshop.hostId);
  await expect(row(page, 'Provider', 'Update Dovik to use Nordlicht')).toBeDisabled();
  await expect(row(page, 'Model')).toBeHidden();
  await app.look('agent-runtime-foreign');

  const { agent } = hostOf(app).state.chat('priya');
  agent.model = 'claude-3-opus';
  // Writing into the object tells nobody, so the host has to announce the change.
  hostOf(app).state.agentsChanged();
  const { switches } = app.platform;
  switches.spoilNextRequest({ hostId, kind: 'error', path: TEAM_API_ROUTES.agents.models });
  // What is known is shown, also while the accounts take their time.
  const path = PROVIDER_ACCOUNTS_ROUTES.list;
  // A minute is longer than the checks below wait, so the accounts are still missing while the
  // model row is looked at. Both requests are spoiled before the page opens, since opening it
  // sends them.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 60_000, path });
  await openRuntime(page, app, 'priya');
  await expect(button(page, 'Load the models again')).toBeEnabled();
  await expect(row(page, 'Model', 'claude-3-opus')).toBeDisabled();
  await app.look('agent-runtime-no-models');
  await button(page, 'Load the models again').click();
  // Only the first request for models was spoiled. The list is there now, but it does not know
  // this model, so the row goes on showing the bare id.
  await expect(row(page, 'Model', 'claude-3-opus')).toBeEnabled();
  // Somebody else has changed it meanwhile.
  agent.model = 'claude-opus-4-5';
  hostOf(app).state.agentsChanged();
  // The new id is in the loaded list, so its readable name appears, without the page being opened
  // again.
  await expect(row(page, 'Model', 'Claude Opus 4.5')).toBeVisible();
});

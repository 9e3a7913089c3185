/*
 * Checks the page of Mira's backup models in a browser: the tests act through the page and then
 * read the list from the sample server's state. They also change that state behind the app's back,
 * to see that its edits work on the server's list and not on an outdated copy. Reads after a click
 * are polled where the request may still be under way.
 */
import type { Page } from '@playwright/test';
import { AGENT_BACKUP_MODELS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-backup-models-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, pullDown, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const { update: path } = AGENT_BACKUP_MODELS_ROUTES;

const agentOn = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio does not run.');
  return host.state.chat('mira').agent;
};
/**
 * The models in the order in which they would be tried, or undefined while the agent has no such
 * setting.
 */
const modelsOf = (app: RunningApp) => agentOn(app).backupModels?.order.map(({ model }) => model);

async function add(page: Page, search: string, model: string): Promise<void> {
  await button(page, 'Add a backup model').click();
  await page.getByLabel('Search models').fill(search);
  await button(page, model).click();
  await expect(title(page, 'Backup models')).toBeVisible();
}

test('backup models are added, sorted and removed, up to eight', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/backup-models?serverId=${hostId}`);
  await expect(page.getByText('Add a model that Mira can switch to.')).toBeVisible();

  await button(page, 'Add a backup model').click();
  await expect(button(page, 'Claude Opus 4.5 · ada@example.com')).toBeHidden();
  await app.look('agent-backup-model-picker');
  await page.getByLabel('Search models').fill('nothing like it');
  await expect(page.getByText('No model matches your search.')).toBeVisible();
  await button(page, 'Back').click();
  // Case, extra blanks and the order of the words do not matter to the search.
  await add(page, ' büro   sonnet ', 'Claude Sonnet 4.5 · Büro');
  // The word is not in the label, so the search looks at more than what the button shows.
  await add(page, 'antigravity', 'Gemini 3 Pro');
  expect(modelsOf(app)).toEqual(['claude-sonnet-4-5', 'gemini-3-pro']);

  await expect(button(page, 'Move Claude Sonnet 4.5 · Büro up')).toBeDisabled();
  // Somebody else adds one, and the phone has not heard of it yet.
  agentOn(app).backupModels?.order.push({ provider: 'grok', model: 'grok-4' });
  await button(page, 'Move Gemini 3 Pro up').click();
  // The move swaps two models and keeps the third, which a list sent whole from the phone would
  // have dropped.
  await expect.poll(() => modelsOf(app)).toEqual(['gemini-3-pro', 'claude-sonnet-4-5', 'grok-4']);
  await app.look('agent-backup-models');
  await button(page, 'Remove Claude Sonnet 4.5 · Büro').click();
  await expect.poll(() => modelsOf(app)).toEqual(['gemini-3-pro', 'grok-4']);

  // Somebody else has filled the list, with models that are gone by now.
  const order = Array.from({ length: 8 }, (_, at) => ({
    provider: 'grok' as const,
    model: `grok-${at}`,
  }));
  agentOn(app).backupModels = { automatic: true, order };
  // A direct change of the state reaches the app once it is announced.
  app.platform.hosts.get(hostId)?.state.agentsChanged();
  // Seven of eight: grok-4 is among the names from grok-0 to grok-7, and it is still offered.
  await expect(page.getByText('Not available now')).toHaveCount(7);
  await expect(button(page, 'Add a backup model')).toBeHidden();
  await app.look('agent-backup-models-full');
});

test('the way of switching ends with what the server holds', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/backup-models?serverId=${hostId}`);
  const asks = page.getByRole('switch', { name: 'Ask before switching' });
  await expect(asks).toBeChecked();

  // The first click fails, so the switch has to return to what the server holds.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await asks.click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  await expect(asks).toBeChecked();
  await asks.click();
  // Switching without a question is a setting of its own, kept even with no models.
  await expect.poll(() => agentOn(app).backupModels).toEqual({ automatic: true, order: [] });
  await asks.click();
  // To ask before nothing is the same as no setting.
  await expect.poll(() => agentOn(app).backupModels).toBeUndefined();
  await expect(asks).toBeChecked();
});

test('a member learns who decides about backup models, and nothing is asked of the server', async ({
  page,
  app,
}) => {
  const asked: string[] = [];
  const host = app.platform.hosts.get(hostId);
  // Bound to its object, as it is called below as a plain function.
  const take = host?.faults.take.bind(host.faults);
  if (host && take) {
    // Notes each route and then goes on as before, so the server's answers stay the same.
    host.faults.take = (route) => {
      asked.push(route);
      return take(route);
    };
  }
  await signInByLink(page, app, 'chiyo@example.com');
  await page.goto(`${app.url}/agent-info/mira/backup-models?serverId=${hostId}`);
  await expect(
    page.getByText('Only owners and admins of this server can change this.'),
  ).toBeVisible();
  // Loading again by hand must not ask for the setting either.
  await pullDown(page, 300);
  // Proves that routes were noted at all; with an empty list the next check would pass for
  // nothing.
  expect(asked.length).toBeGreaterThan(0);
  expect(asked.filter((route) => route.startsWith('/v1/admin/'))).toEqual([]);
});

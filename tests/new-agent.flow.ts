/*
 * Fills in the form for a new agent and checks both the screen and what the host has stored. The
 * three tests cover a smooth creation, one whose requests and answers get lost, and one that the
 * server refuses. In the second, the order of the switches is the heart of the test: the host must
 * have made the agent before it goes offline, so that the form has to find out about it later. In
 * the end the host holds one agent for each creation, whatever went wrong on the way.
 */
import type { Page } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, chooseServer, title } from './elements';
import { waitForAnswers } from './lost-answers';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const question = (page: Page) => page.getByRole('alertdialog');
/**
 * The exact match keeps "Agent face 4" from also finding longer names that contain it.
 */
const choice = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true });
/**
 * Looks into the host's state, where an agent made twice would show even if the screen listed it
 * once. A host that isn't running counts as having no agents.
 */
const agentsNamed = ({ platform }: RunningApp, name: string, host = hostId) =>
  (platform.hosts.get(host)?.state.agents ?? []).filter((agent) => agent.name === name);

async function openForm(page: Page): Promise<void> {
  await button(page, 'Add an agent').click();
  // The dialog offers a button of the same name as the one that opened it, so the search is
  // limited to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Add an agent' }).click();
  await expect(title(page, 'New agent')).toBeVisible();
}

test('a new agent gets its name, face, colour, instructions and model, and greets', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  await openForm(page);
  // Nothing was chosen yet: nobody is asked.
  await button(page, 'Back').click();
  await expect(chats(page)).toBeVisible();
  await openForm(page);
  await app.look('new-agent');

  // Any choice makes the form count as begun, and only then does it ask for the missing name.
  // Going back to the automatic colour undoes that, and the button disappears again.
  await choice(page, 'Violet').click();
  await expect(page.getByText('Enter a name.')).toBeVisible();
  await expect(button(page, 'Create')).toBeDisabled();
  await choice(page, 'Automatic colour').click();
  await expect(button(page, 'Create')).toBeHidden();

  await button(page, 'More faces').click();
  // Another set of faces leaves none chosen.
  await expect(page.getByRole('radio', { name: /^Agent face/, checked: true })).toHaveCount(0);
  await choice(page, 'Agent face 4').click();
  await expect(choice(page, 'Agent face 4')).toBeChecked();
  await choice(page, 'Violet').click();
  // The spaces around the name must be gone on the host, because agentsNamed compares the names
  // strictly.
  await page.getByLabel('Name', { exact: true }).fill('  Wilma ');
  await expect(page.getByRole('img', { name: 'Avatar: Wilma' })).toBeVisible();

  const instructions = page.getByLabel('Instructions');
  // One character over the limit, then exactly at it: 2,001 is refused and 2,000 is accepted.
  await instructions.fill('w'.repeat(2001));
  await expect(page.getByText('2,001 of 2,000 characters')).toBeVisible();
  await expect(page.getByText('These instructions are too long.')).toBeVisible();
  await expect(button(page, 'Create')).toBeDisabled();
  await instructions.fill('w'.repeat(2000));
  await expect(page.getByText('These instructions are too long.')).toBeHidden();
  await expect(button(page, 'Create')).toBeEnabled();
  await instructions.fill('Water the plants.');

  await button(page, 'Provider, Server default').click();
  await page.getByRole('dialog').getByRole('button', { name: 'ChatGPT', exact: true }).click();
  await expect(page.getByRole('button', { name: /^Model, GPT/ })).toBeVisible();
  await app.look('new-agent-filled');

  await button(page, 'Back').click();
  // Unlike the untouched form above, this one holds entries, so leaving it asks first.
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  // Two quick presses must make one agent, which is why the list of others has to be empty below.
  await button(page, 'Create').dblclick();
  await expect(chatRow(page, 'Wilma')).toContainText('Hello!');
  const [wilma, ...others] = agentsNamed(app, 'Wilma');
  expect(others).toEqual([]);
  // Violet arrives at the host as hue 280, and the provider that the form calls ChatGPT as
  // "codex".
  expect(wilma).toMatchObject({
    description: 'Water the plants.',
    avatarHue: 280,
    provider: 'codex',
  });
  await chatRow(page, 'Wilma').click();
  await expect(page.getByText('Your ongoing role is: Water the plants.')).toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('an agent is made once, though its server, its answer and its first name got lost', async ({
  page,
  app,
}) => {
  const { registry, switches } = app.platform;
  const { workshop, greenhouse } = HOSTS;
  await signInByLink(page, app);
  await chooseServer(page, workshop.name);
  await openForm(page);
  await page.getByLabel('Name', { exact: true }).fill('Wilma');
  await button(page, 'Provider, Server default').click();
  await page.getByRole('dialog').getByRole('button', { name: 'ChatGPT', exact: true }).click();
  await expect(button(page, 'Provider, ChatGPT')).toBeVisible();
  // Neither the agent nor a look at what became of it.
  const failure = { kind: 'error', status: 500, path: TEAM_API_ROUTES.agents.all } as const;
  // Creating an agent and listing the agents share one address, so a failure is queued for each of
  // the two requests.
  switches.spoilNextRequest({ hostId: workshop.hostId, ...failure });
  switches.spoilNextRequest({ hostId: workshop.hostId, ...failure });
  await button(page, 'Create').click();
  await expect(page.getByText('Try again.')).toBeVisible();
  // Somebody removes the user there. The agent comes to the next server, without a model from this one.
  const user = registry.get(workshop.hostId)?.members.find(({ role }) => role === 'admin');
  if (!user) throw new Error('The user was no member.');
  // Changed directly in the registry, as if done by someone else, while the form stays open with
  // its entries.
  user.status = 'revoked';
  switches.joinHost({ hostId: greenhouse.hostId, email: 'ada@example.com' });
  // The choice of provider vanishes with the old server; the name stays in the form.
  await expect(button(page, 'Provider, ChatGPT')).toBeHidden();
  waitForAnswers(app.platform);
  // A lost request does reach the host: the agent exists there afterwards, but the form gets no
  // answer.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: TEAM_API_ROUTES.agents.all });
  await button(page, 'Create').click();
  // Has to be seen before the host goes offline, or the request might not have arrived at all.
  await expect.poll(() => agentsNamed(app, 'Wilma').length).toBe(1);
  // Nobody can look either.
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to the server')).toBeVisible();
  // The form goes on saving until it gives up waiting for the answer, hence the long limit.
  await expect(page.getByLabel('Saving')).toBeHidden({ timeout: 40_000 });
  await app.look('new-agent-away');
  // The agent already exists under the old name. The retry has to turn that one into Wilhelmina,
  // so afterwards the host may hold no Wilma.
  await page.getByLabel('Name', { exact: true }).fill('Wilhelmina');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Create')).toBeEnabled({ timeout: 30_000 });
  await button(page, 'Create').click();
  await expect(chatRow(page, 'Wilhelmina')).toBeVisible();
  // Comparing with a list of one also checks that there is no second agent. Its provider shows
  // that the choice made for the first server was not carried over.
  expect(agentsNamed(app, 'Wilhelmina')).toMatchObject([{ provider: 'claude' }]);
  expect(agentsNamed(app, 'Wilma')).toEqual([]);
});

test('a new agent that the server refuses keeps what was typed', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openForm(page);
  await page.getByLabel('Name', { exact: true }).fill('Wilma');
  await page.getByLabel('Instructions').fill('Water the plants.');
  const path = TEAM_API_ROUTES.agents.all;
  // Here the host refuses the request and makes nothing, so no agent is left after the entries are
  // discarded.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 400, path });
  await button(page, 'Create').click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  await app.look('new-agent-failed');
  await expect(page.getByLabel('Instructions')).toHaveValue('Water the plants.');
  await button(page, 'Back').click();
  await question(page).getByRole('button', { name: 'Discard' }).click();
  await expect(chats(page)).toBeVisible();
  expect(agentsNamed(app, 'Wilma')).toEqual([]);

  await chooseServer(page, HOSTS.boathouse.name);
  // On this server the button leads straight to the form, without the dialog that openForm goes
  // through.
  await button(page, 'Add an agent').last().click();
  await page.getByLabel('Name', { exact: true }).fill('Wilma');
  await button(page, 'Create').click();
  await expect(chatRow(page, 'Wilma')).toBeVisible();
  expect(agentsNamed(app, 'Wilma', HOSTS.boathouse.hostId)).toHaveLength(1);
});

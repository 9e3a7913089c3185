/*
 * Walks newcomers through their first steps: joining a server, choosing or making an agent, and
 * giving it a first task. Other tests check who sees these steps at all, how they can be skipped,
 * and how links or a tap outside the app fit in. Each test gets in by a pairing link, and the
 * server chosen for it decides what comes next: one without agents leads to the steps, one with
 * agents leads to the chats. Where requests fail, the host's state is checked as well as the
 * screen.
 */
import type { Page } from '@playwright/test';
import { createAgentTemplateShareUrl } from '#/contracts/links/agent-template-links';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, sendToApp, title } from './elements';
import { waitForAnswers } from './lost-answers';

const HELLO = 'Get help from your first agent';
const { cabin, greenhouse } = HOSTS;

const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const agentsNamed = ({ platform }: RunningApp, name: string, { hostId }: { hostId: string }) =>
  (platform.hosts.get(hostId)?.state.agents ?? []).filter((agent) => agent.name === name);

/**
 * Ends with the press on Connect and waits for nothing after it, because the next page differs
 * from user to user. The welcome page has to appear first, so nobody may be signed in when this is
 * called.
 */
async function signIn(
  page: Page,
  app: RunningApp,
  email: string,
  { hostId }: { hostId: string } = HOSTS.studio,
) {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', app.platform.pairingLink(email, hostId));
  await button(page, 'Connect').click();
}

test('a newcomer joins a server by invitation, and has a ready-made agent at work', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { invitationLink, switches } = app.platform;
  await signIn(page, app, 'nora@example.com');
  await expect(title(page, HELLO)).toBeVisible();
  await button(page, 'Get started').click();
  await expect(title(page, 'Where will your agent work?')).toBeVisible();
  await page.getByRole('button', { name: /^My own computer/ }).click();
  // The way by one's own computer ends in signing out, so the test has to sign in and begin again.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await signIn(page, app, 'nora@example.com');
  await button(page, 'Get started').click();

  await page.getByRole('button', { name: /^A server in the cloud/ }).click();
  await expect(page).toHaveURL(/hosted-server\?entryPoint=onboarding/);
  await expect(title(page, 'Cloud servers')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: /^I have an invitation/ }).click();
  await field(page, 'Invitation link').fill(invitationLink());
  await expect(button(page, 'Join server')).toBeEnabled();
  // Held up before joining, so that the page about connecting stays long enough to be seen. It
  // goes on once the signal is mended.
  switches.stallSignal();
  await button(page, 'Join server').click();
  await button(page, 'Done').click();
  await expect(page.getByText(`Connecting to ${greenhouse.name}…`)).toBeVisible();
  switches.mendSignal();
  await expect(title(page, 'What do you need help with?')).toBeVisible({ timeout: 30_000 });

  await page.getByRole('button', { name: /^Planner/ }).click();
  await button(page, 'Choose Planner').click();
  await expect(page.getByText('Step 2 of 4')).toBeVisible();
  // Enter must not lead on while the name is empty. With a name chosen, the same key does so a few
  // lines below.
  await field(page, 'Name').press('Enter');
  await expect(button(page, 'Continue')).toBeDisabled();
  await button(page, 'Juno').click();
  await expect(title(page, 'Hello, I am Juno!')).toBeVisible();
  await field(page, 'Name').press('Enter');
  await page.getByRole('button', { name: /^Plan a weekend trip/ }).click();
  // Pressing a suggestion puts its text into the field, where it could still be changed.
  await expect(field(page, 'First task')).toHaveValue(/^Plan a weekend trip/);

  // The agent is made, but the phone does not hear of it, and can't look either.
  const { hostId } = greenhouse;
  waitForAnswers(app.platform);
  switches.spoilNextRequest({ hostId, kind: 'lost', path: TEAM_API_ROUTES.agents.all });
  // Two presses and a lost answer, and still the host may have only one such agent.
  await button(page, 'Create Juno').dblclick();
  await expect.poll(() => agentsNamed(app, 'Juno', greenhouse).length).toBe(1);
  switches.takeHostOffline(greenhouse);
  // The page keeps trying for a while before it admits the failure, hence the long limit.
  await expect(page.getByRole('alert')).toContainText('Try again.', { timeout: 40_000 });
  await app.look('first-steps-failed');
  switches.bringHostBack(greenhouse);
  // Another name does not reach it at once.
  await button(page, 'Back').click();
  await button(page, 'Milo').click();
  await button(page, 'Continue').click();
  const [juno] = agentsNamed(app, 'Juno', greenhouse);
  // The agent exists already, so its new name goes to the agent's own address and not to the one
  // for creating. Spoiling that address makes the renaming fail once.
  const change = TEAM_API_ROUTES.agent.one(juno?.id ?? '');
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path: change });
  await button(page, 'Create Milo').click();
  await expect(page.getByRole('alert')).toHaveText('The server could not do this. Try again.', {
    timeout: 40_000,
  });
  // Another task is chosen between the attempts. The first one had already reached the agent, so
  // the chat will show both.
  await page.getByRole('button', { name: /^Help me plan my week/ }).click();
  await button(page, 'Create Milo').click();
  await expect(title(page, 'Milo is ready')).toBeVisible();
  // A double press must open the chat once: a single Back below already leads to the chats.
  await button(page, 'Open the chat').dblclick();
  await expect(title(page, 'Milo')).toBeVisible();
  await expect(page.getByText(/Plan a weekend trip/), 'what the first press sent').toBeVisible();
  await expect(page.getByText(/^Help me plan my week/), 'and the second').toBeVisible();
  expect(agentsNamed(app, 'Milo', greenhouse)).toHaveLength(1);
  // No agent of the old name is left, so the retries renamed the first one and made no second.
  expect(agentsNamed(app, 'Juno', greenhouse)).toEqual([]);
  await button(page, 'Back').click();
  await expect(chats(page, greenhouse.name)).toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('an agent of one’s own is made step by step, and each way back leads one step back', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signIn(page, app, 'lena@example.com', cabin);
  await button(page, 'Get started').click();
  await page.getByRole('button', { name: /^An agent of your own/ }).click();
  await button(page, 'Make my own').click();
  await page.getByRole('radio', { name: 'Violet' }).click();
  await button(page, 'Continue').click();
  // The spaces must not reach the host, where the agent is looked up by its bare name.
  await field(page, 'Name').fill(' Wilma ');
  await button(page, 'Continue').click();
  // One character over the limit of 2,000 keeps the user on this step.
  await field(page, 'Job').fill('w'.repeat(2001));
  await expect(button(page, 'Continue')).toBeDisabled();
  await field(page, 'Job').fill('Water the plants.');
  await button(page, 'Continue').click();
  await expect(page.getByText('Step 5 of 6')).toBeVisible();

  // A page takes a tenth of a second to hold the browser's button.
  const pressBack = [() => page.goBack(), () => button(page, 'Back').click()];
  for (const [index, step] of [4, 3, 2, 1].entries()) {
    await page.waitForTimeout(300);
    // Even turns use the browser's button and odd ones the app's: step 4 is reached by the
    // browser, 3 by the app, 2 by the browser and 1 by the app.
    await pressBack[index % 2]?.();
    await expect(page.getByText(`Step ${step} of 6`)).toBeVisible();
  }
  await button(page, 'Make my own').click();
  for (const next of [3, 4, 5]) {
    // Nothing is entered again on the way forward. Continue works because the earlier entries were
    // kept, and the host later shows the same name, job and colour.
    await button(page, 'Continue').click();
    await expect(page.getByText(`Step ${next} of 6`)).toBeVisible();
  }

  const refusal = { kind: 'error', status: 400, path: TEAM_API_ROUTES.agents.all } as const;
  // One refusal only: the first press fails and leaves the task in its field, and the next one
  // gets through.
  switches.spoilNextRequest({ hostId: cabin.hostId, ...refusal });
  await field(page, 'First task').fill('Begin with the fern.');
  await button(page, 'Create Wilma').click();
  await expect(page.getByRole('alert')).toHaveText('The server could not do this. Try again.');
  await expect(field(page, 'First task')).toHaveValue('Begin with the fern.');
  // Creates the agent although a task still stands in the field.
  await button(page, 'Create without a task').click();
  await expect(page.getByText('Wilma is waiting for you in the chat.')).toBeVisible();
  expect(agentsNamed(app, 'Wilma', cabin)).toMatchObject([
    { description: 'Water the plants.', avatarHue: 280 },
  ]);
  // Whoever ends the app here has an agent, and needs no first steps, though the address leads there.
  await page.reload();
  await expect(chatRow(page, 'Wilma')).toBeVisible();
  // Checked after the chat has appeared, because right after a reload the title would be missing
  // in any case.
  await expect(title(page, HELLO)).toBeHidden();
});

test('the first steps can be skipped, and come to nobody who has agents', async ({ page, app }) => {
  const { switches } = app.platform;
  await signIn(page, app, 'lena@example.com', cabin);
  await button(page, 'Get started').click();
  await button(page, 'Choose Helper').click();
  // Nothing is done yet: they begin anew.
  await page.reload();
  await expect(title(page, HELLO)).toBeVisible();
  // Gives the page time to take hold of the browser's button, as in the test above.
  await page.waitForTimeout(300);
  // Going back from the first page skips the steps. The reload after it shows that the app
  // remembers this.
  await page.goBack();
  await expect(chats(page, cabin.name)).toBeVisible();
  await page.reload();
  await expect(chats(page, cabin.name)).toBeVisible();
  await expect(button(page, 'Add an agent').last()).toBeVisible();
  await expect(title(page, HELLO)).toBeHidden();
  // Forgets the session and what was skipped, so that the next user starts at the welcome page
  // that signIn waits for.
  await page.evaluate(() => localStorage.clear());

  const { studio, workshop, library, boathouse } = HOSTS;
  // With these servers away, only one without agents can answer. The app must not take the user
  // for a newcomer because of that.
  for (const host of [studio, workshop, library]) switches.takeHostOffline(host);
  await signIn(page, app, 'ada@example.com', boathouse);
  await expect(chats(page, boathouse.name)).toBeVisible({ timeout: 30_000 });
  await expect(button(page, 'Add an agent').last(), 'a server without agents').toBeVisible();
  await expect(title(page, HELLO)).toBeHidden();
});

test('a newcomer with an invitation takes that first, and may find agents there', async ({
  page,
  app,
}) => {
  const { invitationLink, pairingLink } = app.platform;
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // The invitation arrives before anybody has signed in. It has to be kept through the pairing and
  // offered right after it.
  await sendToApp(page, 'systemlink', invitationLink());
  await button(page, 'Paste a pairing link').click();
  await field(page, 'Pairing link').fill(pairingLink('nora@example.com'));
  await button(page, 'Connect').click();
  await button(page, 'Join server').click();
  await expect(page.getByText(`You are connected to ${greenhouse.name}.`)).toBeVisible();
  await button(page, 'Done').click();
  // This server already has an agent, so the newcomer lands in the chats and is spared the first
  // steps.
  await expect(chatRow(page, 'Fern')).toBeVisible();
  await expect(title(page, HELLO)).toBeHidden();
});

test('a link is followed during the first steps, which then go on', async ({ page, app }) => {
  await signIn(page, app, 'nora@example.com');
  await button(page, 'Get started').click();
  await expect(title(page, 'Where will your agent work?')).toBeVisible();
  // Sent in the middle of the question about the server. Joining answers that question, so the
  // steps go on with the next one.
  await sendToApp(page, 'systemlink', app.platform.invitationLink());
  await button(page, 'Join server').click();
  await button(page, 'Done').click();
  await expect(title(page, 'What do you need help with?')).toBeVisible();
  // This link opens a page on top of the steps, and Back returns to the question that was left.
  await sendToApp(page, 'systemlink', createAgentTemplateShareUrl('FerryGuide_Hamburg2027'));
  await expect(title(page, 'Fährmann')).toBeVisible();
  await button(page, 'Back').click();
  await expect(title(page, 'What do you need help with?')).toBeVisible();
});

test('a tap outside the app leads from the last step to the new agent', async ({ page, app }) => {
  await signIn(page, app, 'lena@example.com', cabin);
  await button(page, 'Get started').click();
  await button(page, 'Choose Helper').click();
  await field(page, 'Name').fill('Wilma');
  await button(page, 'Continue').click();
  await button(page, 'Create without a task').click();
  await expect(title(page, 'Wilma is ready')).toBeVisible();
  // The id is known to the host alone until now, and the quick action names the chat by it.
  const [wilma] = agentsNamed(app, 'Wilma', cabin);
  await sendToApp(page, 'quickaction', `chat:${wilma?.id}`);
  await expect(title(page, 'Wilma')).toBeVisible();
  // Back leads to the chats and not to the finished step, which the tap has left behind.
  await button(page, 'Back').click();
  await expect(chats(page, cabin.name)).toBeVisible();
  await expect(chatRow(page, 'Wilma')).toBeVisible();
});

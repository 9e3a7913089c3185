/*
 * Opens agents' profiles as users with different rights and on servers of different ages, and
 * checks which rows are there and what they do. `openProfile` leads straight to a profile, while
 * two tests go through the chat's options instead. What the page does is compared with the agents
 * in the host's state, above all for copies, where a slow answer, a failed one or another new
 * agent could mislead the app.
 */
import type { Page } from '@playwright/test';
import { AGENT_SESSION_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-session-settings-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, chooseServer, enterChat, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library } = HOSTS;

const question = (page: Page) => page.getByRole('alertdialog');
/** A row by its title, whatever else it says. */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}( |$)`) });
/**
 * Throws rather than passing undefined on, so a host that does not run is named as the cause.
 */
const hostOf = ({ platform }: RunningApp, hostId: string = studio.hostId) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The server does not run.');
  return host;
};

const openProfile = async (
  page: Page,
  { url }: RunningApp,
  agent: string,
  server: { hostId: string } = studio,
) => {
  // The title is the same for all agents, so the ID is waited for as well: it shows that the
  // profile of this one is there.
  await page.goto(`${url}/agent-info/${agent}?serverId=${server.hostId}`);
  await expect(title(page, 'Agent')).toBeVisible();
  await expect(button(page, `Copy ID ${agent}`)).toBeVisible();
};

/**
 * Used both ways: an owner has to see each of these rows, and a member or the user of an old
 * server none of them.
 */
const FOR_ADMINS = [
  'Browser profile',
  'Permissions',
  'Backup models',
  'Shared tables',
  'Publish as a template',
  'Folders',
];

test('an owner finds all pages of an agent, and counts that follow the server', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  await openProfile(page, app, 'mira');
  for (const name of [...FOR_ADMINS, 'Threads', 'Notifications from this agent', 'Advanced']) {
    await expect(row(page, name), name).toBeVisible();
  }
  await expect(page.getByText('Provider settings')).toBeVisible();
  await expect(page.getByText('Launch manager · Online')).toBeVisible();
  await app.look('agent-profile');

  // Each row has to lead to its own page and back, so the profile is in place again for the next
  // round.
  for (const [name, heading] of [
    ['Permissions', 'Permissions'],
    ['Model', 'Model'],
    ['Backup models', 'Backup models'],
    ['Appearance', 'Appearance'],
    ['Publish as a template', 'Publish as a template'],
    ['Folders', 'Folders'],
    ['Advanced', 'Advanced'],
  ] as const) {
    await row(page, name).click();
    await expect(title(page, heading)).toBeVisible();
    await button(page, 'Back').last().click();
    await expect(title(page, heading)).toBeHidden();
  }

  const { switches } = app.platform;
  const { hostId } = studio;
  await expect(button(page, 'Memory 5 saved')).toBeVisible();
  // The memory is added by another member, not on this page. The count has to go from 5 to 6
  // without a reload.
  switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    method: 'POST',
    path: '/v1/agents/mira/memories',
    body: { text: 'The ferry leaves at seven.' },
  });
  await expect(button(page, 'Memory 6 saved')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Launch manager · Offline')).toBeVisible();
  await expect(button(page, 'Delete')).toBeDisabled();
  await expect(row(page, 'Permissions'), 'what there was stays in sight').toBeVisible();
  await app.look('agent-profile-away');
  expect(consoleErrors).toEqual([]);
});

test('a member sees of an agent what members may change, on an older server too', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openProfile(page, app, 'archive', library);
  // Waited for first: a page still loading has no rows at all, and the checks for absence would
  // pass on it.
  await expect(row(page, 'Usage')).toBeVisible();
  for (const name of [...FOR_ADMINS, 'Duplicate', 'Hide', 'Delete']) {
    await expect(row(page, name), name).toHaveCount(0);
  }
  await expect(page.getByText('Provider settings')).toBeHidden();
  await app.look('agent-profile-member');

  app.platform.switches.changeHostAge({ hostId: workshop.hostId, age: 'oldest' });
  // The age is set before the profile opens, so the page is built for the old server from the
  // beginning.
  await openProfile(page, app, 'grants', workshop);
  await expect(row(page, 'Model')).toBeVisible();
  for (const name of [...FOR_ADMINS, 'Threads', 'Notifications from this agent']) {
    await expect(row(page, name), name).toHaveCount(0);
  }
  await app.look('agent-profile-oldest');
});

test('an agent is copied, hidden, shown again and deleted, and its chat goes with it', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const { state } = hostOf(app);
  await enterChat(page, 'Mira');
  // Its provider may be what troubles the user.
  const path = AGENT_SESSION_SETTINGS_ROUTES.read;
  const { hostId } = studio;
  // Holds back the session settings for a minute. The way to the profile, and deleting the agent
  // from there, must not depend on them.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 60_000, path });
  await page.getByRole('button', { name: /^(Chat options|Options for Mira)/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'About this agent' }).click();
  await expect(title(page, 'Agent')).toBeVisible();

  await expect(button(page, 'Duplicate')).toBeVisible();
  // Two quick taps must make one copy.
  await button(page, 'Duplicate').dblclick();
  // Counts by the beginning of the name, so copies such as 'Mira 2' are included.
  const miras = () => state.agents.filter(({ name }) => name.startsWith('Mira')).length;
  await expect.poll(miras).toBe(2);
  await button(page, 'Hide').click();
  await button(page, 'Show again').click();
  await expect(button(page, 'Hide')).toBeVisible();

  await button(page, 'Delete').click();
  await expect(question(page)).toContainText('Delete Mira?');
  // Cancel must leave the agent alone, or there would be nothing to delete in the next step.
  await question(page).getByRole('button', { name: 'Cancel' }).click();
  await button(page, 'Delete').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(chats(page)).toBeVisible();
  await expect(chatRow(page, 'Mira')).toBeHidden();
  // Also settles the double tap: with two copies there would have been three agents, and two would
  // be left after deleting one.
  expect(miras()).toBe(1);
});

test('an agent that takes its server long to copy does not count as failed', async ({
  page,
  app,
}) => {
  // Installed before the app loads, so that its timers run on this clock.
  await page.clock.install();
  await signInByLink(page, app);
  await openProfile(page, app, 'mira');
  const { hostId } = studio;
  const path = '/v1/agents/mira/duplicate';
  // The host's answer takes a minute of real time, which the page's clock does not shorten.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', delayMs: 60_000, path });
  await button(page, 'Duplicate').click();
  // Moves the page on by 25 seconds while the request stays open. A shorter time limit in the app
  // would run out here and show a message.
  await page.clock.fastForward('00:25');
  // Gives such a message real time to appear, since a count of zero passes at once.
  await page.waitForTimeout(2000);
  await expect(question(page)).toHaveCount(0);
});

test('another agent that is new is no copy', async ({ page, app }) => {
  await signInByLink(page, app);
  await openProfile(page, app, 'mira');
  const { hostId } = studio;
  const path = '/v1/agents/mira/duplicate';
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Duplicate').click();
  await question(page).getByRole('button', { name: 'Close' }).click();
  const { state } = hostOf(app);
  const made = { name: 'Wilma', title: '', description: 'Water the plants.' };
  // Cloned, so that the two agents share no nested objects. The id comes last and replaces the one
  // copied from Mira.
  state.addAgent({ ...structuredClone(state.chat('mira').agent), ...made, id: 'wilma' }, []);
  state.agentsChanged();
  // After the failed attempt, the only new agent is Wilma. The app must not take her for the copy
  // it asked for, but has to make a real one.
  await button(page, 'Duplicate').click();
  await expect.poll(() => state.agents.map(({ name }) => name)).toContain('Mira 2');
});

test('an agent that comes with the server can be neither hidden nor deleted', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chooseServer(page, workshop.name);
  await chatRow(page, 'Mailbox').click();
  await page.getByRole('button', { name: /^(Chat options|Options for Mailbox)/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'About this agent' }).click();
  // The row that is allowed has to be there before the two others can count as missing.
  await expect(button(page, 'Duplicate')).toBeVisible();
  await expect(button(page, 'Hide')).toHaveCount(0);
  await expect(button(page, 'Delete')).toHaveCount(0);
});

/*
 * Walks through the skills, memory and shared tables of agents in the studio, on the page and in
 * the state of its host. The flows put extra skills and tables straight into that state before
 * signing in, act through the page, then read the same state to see what arrived. Single requests
 * are made to fail to show that a refused change leaves things as they were. Taking the host
 * offline shows what the app still knows without it.
 */
import type { Page } from '@playwright/test';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import { SHARED_TABLES_ROUTES } from '#/contracts/team-protocol/features/agents/shared-tables-v1';
import { SKILLS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { SharedTables } from '../dev/host/agents/state/shared-tables';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, enterChat, sendToApp, tab, title } from './elements';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const question = (page: Page) => page.getByRole('alertdialog');
const skill = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
/**
 * Throws when the studio is absent, so that a flow stops with a clear message and the callers need
 * no check of their own.
 */
const hostOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio is not running.');
  return host.state;
};
/**
 * Fetched anew at each call, so a check after a click sees the current list of the host.
 */
const skillsOf = (app: RunningApp) => hostOf(app).chat('mira').skills;

/**
 * Two cases that the sample skills are joined by: a local one that was modified, and one from the
 * workspace with a location. The long description is 41 characters repeated 20 times, 820 in all,
 * so the row has to cut it.
 */
const OTHERS = [
  {
    skillId: 'tide-tables',
    name: 'Tide tables',
    description: 'Use it whenever the water comes or goes. '.repeat(20),
    state: 'modified',
    origin: 'local',
  },
  {
    skillId: 'house-rules',
    name: 'House rules',
    state: 'installed',
    origin: 'workspace',
    location: 'skills/house-rules',
  },
] as const satisfies readonly Partial<InstalledSkill>[];

test('skills are turned off and on, removed, and made with the agent', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  for (const other of OTHERS) {
    // Both versions are 2, so neither of these has an update to offer, unlike the row that shows
    // v3 with v4 available.
    skillsOf(app).push({
      ...other,
      slug: other.skillId,
      installedVersion: 2,
      availableVersion: 2,
    });
  }
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  await page.getByRole('button', { name: /^(Chat options|Options for Mira)/ }).click();
  await button(page, 'About this agent').click();
  // Four are the two pushed above and the two Mira has from the start; the last flow here adds
  // none and reads “2 installed”.
  await page.getByRole('button', { name: /^Skills.*4 installed/ }).click();
  await expect(title(page, 'Skills and memory')).toBeVisible();
  await expect(page.getByText(/ · v3 · v4 is available$/)).toBeVisible();
  // The cut text is the 16 characters of “Use it whenever ” and 100 to 150 more, so 116 to 166 of
  // the 820 before the ellipsis.
  await expect(page.getByText(/^Use it whenever .{100,150}… · v2 · Modified$/)).toBeVisible();
  await expect(page.getByText('skills/house-rules')).toBeVisible();
  await expect(skill(page, 'House rules'), 'a folder is no skill of ours').toBeHidden();
  await app.look('agent-skills');

  await skill(page, 'Press kit').click();
  // The page has to settle first, because the check of the host below reads its state once and
  // does not poll.
  await expect(skill(page, 'Press kit')).toBeEnabled();
  await expect(skill(page, 'Press kit')).not.toBeChecked();
  expect(skillsOf(app).find(({ skillId }) => skillId === 'press-kit')?.enabled).toBe(false);

  const path = SKILLS_ADMIN_ROUTES.setEnabled;
  // The skill is off by now, so the refused click tries to turn it on. The switch has to fall back
  // to off, and the next click has to succeed and clear the message.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await skill(page, 'Press kit').click();
  const refusal = page.getByText('The server could not do this. Try again.');
  await expect(refusal).toBeVisible();
  await expect(skill(page, 'Press kit'), 'back again').not.toBeChecked();
  await app.look('agent-skills-refused');
  await skill(page, 'Press kit').click();
  await expect(skill(page, 'Press kit')).toBeChecked();
  await expect(refusal).toBeHidden();

  await page.getByRole('button', { name: /^Tide tables/ }).click();
  await button(page, 'Remove Tide tables').click();
  // This skill was pushed as modified, so the question has to mention the change before the
  // removal goes on.
  await expect(question(page)).toContainText('changed in the agent’s workspace');
  await question(page).getByRole('button', { name: 'Remove' }).click();
  await expect(skill(page, 'Tide tables')).toBeHidden();
  expect(skillsOf(app).map(({ skillId }) => skillId)).not.toContain('tide-tables');

  await tab(page, 'Memory').click();
  await expect(button(page, 'Add a memory')).toBeVisible();
  await app.look('agent-skills-memory');
  await tab(page, 'Skills').click();

  await button(page, 'Create a skill').click();
  // The draft is put into the chat that the page was opened from, with the keyboard ready there,
  // and the page itself closes.
  const composer = page.getByRole('textbox', { name: 'Message Mira' });
  await expect(composer).toHaveValue(/^Help me create a new local skill\./);
  await expect(composer).toBeFocused();
  await expect(title(page, 'Skills and memory')).toBeHidden();

  // No chat lies beneath a page that was opened by its address.
  await page.goto(`${app.url}/agent-info/otto/skills?serverId=${hostId}`);
  await button(page, 'Create a skill').click();
  await expect(page.getByRole('textbox', { name: 'Message Otto' })).toHaveValue(/^Help me create/);
  // Covers the whole flow, since the fixture listens from before the sign-in. A flow that does not
  // ask for consoleErrors gathers none.
  expect(consoleErrors).toEqual([]);
});

test('a shared table is deleted after a question, for all agents', async ({ page, app }) => {
  const { switches } = app.platform;
  // The checks further down read this very array again. They hold as long as the host removes
  // tables from it in place; a host that put a new array there would leave this one stale.
  const { tables } = hostOf(app).of(SharedTables);
  // An owner that is no agent gives “Maintained by a deleted agent”, and a count of 1 tests the
  // singular “1 record”.
  tables.push({ name: 'old_menu', ownerAgentId: 'nobody', rowCount: 1 });
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/tables?serverId=${hostId}`);
  await expect(page.getByText('38 records · Maintained by Mira')).toBeVisible();
  await expect(page.getByText('5 records · Not made by an agent')).toBeVisible();
  await expect(page.getByText('1 record · Maintained by a deleted agent')).toBeVisible();
  await app.look('shared-tables');

  await button(page, 'Delete testers').click();
  await expect(question(page)).toContainText('deleted for all agents');
  // The question is declined before the failure is set up, so the spoiled request can't be used up
  // by this first round.
  await question(page).getByRole('button', { name: 'Keep' }).click();
  const path = SHARED_TABLES_ROUTES.delete;
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Delete testers').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(question(page)).toContainText('Could not delete the table');
  // Closes the message by its first button, whatever its name, so that the row can be clicked
  // again.
  await question(page).getByRole('button').first().click();
  expect(tables.map(({ name }) => name)).toContain('testers');

  await button(page, 'Delete testers').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(button(page, 'Delete testers')).toBeHidden();
  expect(tables.map(({ name }) => name)).not.toContain('testers');

  // Seen from another agent, the list has the same tables and lacks the deleted one: they belong
  // to the server, not to Mira.
  await page.goto(`${app.url}/agent-info/otto/skills?serverId=${hostId}`);
  await tab(page, 'Shared tables').click();
  await expect(button(page, 'Delete old_menu')).toBeVisible();
  await expect(button(page, 'Delete testers')).toBeHidden();
  await app.look('shared-tables-tab');
  // Without the host the tables can't be shown, so their tab goes as well, while the tab of the
  // skills stays usable.
  switches.takeHostOffline({ hostId });
  await expect(tab(page, 'Shared tables')).toBeHidden();
  await expect(button(page, 'Delete old_menu')).toBeHidden();
  await tab(page, 'Skills').click();
  await app.look('agent-skills-away');
});

test('the skills of an agent are still known while its server is away', async ({ page, app }) => {
  await openChat(page, app);
  const skill = button(page, 'Use the skill Press kit');
  await page.getByRole('textbox', { name: 'Message Mira' }).click();
  await page.keyboard.type('@Press');
  await expect(skill).toBeVisible();

  // The suggestions are open at this moment and have to stay, because a message written now waits
  // for the server and may still name a skill.
  app.platform.switches.takeHostOffline({ hostId });
  await expect(page.getByText('Sends when the server is online')).toBeVisible();
  await expect(skill, 'for a message that is sent later').toBeVisible();

  // The page is opened after the host has gone, so the count comes from what the app already knew.
  await sendToApp(page, 'systemlink', `/agent-info/mira?serverId=${hostId}`);
  await expect(page.getByText('2 installed')).toBeVisible();
});

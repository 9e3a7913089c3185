/*
 * Edits the memories of agents in the browser while other things interfere: another member changes
 * or deletes the same one, answers get lost or come late, the host goes away or turns old. Each
 * test starts from the memories of one sample agent and drives the list and the form. What was
 * typed has to survive, and nothing may be stored twice. `textsOf` shows what the host really
 * holds, as the page alone could look right by mistake.
 */
import type { Page } from '@playwright/test';
import { AGENT_MEMORY_SELECTION_PAGE_ROUTE } from '#/contracts/team-protocol/features/agents/agent-memories-v1';
import { AgentMemories } from '../dev/host/agents/state/agent-memories';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chats, saveForm, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const admin = { hostId, email: 'ben@example.com' };

const text = (page: Page) => page.getByRole('textbox', { name: 'Memory' });
/**
 * `start` goes into the expression as it is, so callers may pass patterns: ' ?' for an optional
 * space, or '|' for a choice. An empty one matches every button on the page.
 */
const memory = (page: Page, start: string) =>
  page.getByRole('button', { name: new RegExp(`^${start}`) });
const question = (page: Page) => page.getByRole('alertdialog');

/**
 * Undefined without a running host, which the checks for content or length do not accept.
 */
const textsOf = ({ platform }: RunningApp, agentId: string) =>
  platform.hosts
    .get(hostId)
    ?.state.of(AgentMemories)
    .of(agentId)
    .map((entry) => entry.text);

test('a memory is made once, changed and deleted, whatever others do meanwhile', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const path = '/v1/agents/mira/memories';
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'Memory').click();
  await memory(page, 'Mira').click();
  await expect(
    page.getByText('The ones it always has in mind take up 98 B of 8 KB.'),
  ).toBeVisible();
  await app.look('memories');

  await button(page, 'Add a memory').last().click();
  // Blanks alone do not count as a memory, so there is nothing to save.
  await text(page).fill('   ');
  await expect(button(page, 'Save')).toBeHidden();
  await text(page).fill('Ada rows on Tuesdays. ');
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  // An answer is waited for, before anybody looks what became of it.
  await expect(memory(page, 'Ada rows on Tuesdays')).toBeVisible({ timeout: 40_000 });
  // Exactly one: had the app simply sent it again after the lost answer, there would be two.
  expect(textsOf(app, 'mira')?.filter((one) => one.startsWith('Ada rows'))).toHaveLength(1);

  await memory(page, 'Nobody deploys').click();
  await text(page).fill('Nobody deploys on Fridays.');
  // Another member changes the same memory while the form is open with unsaved text. The text in
  // the form must stay, and the later save wins over the member's.
  await switches.actAsMember({
    ...admin,
    method: 'PATCH',
    path: `${path}/memory-monday`,
    body: { text: 'Everybody deploys.' },
  });
  await expect(text(page)).toHaveValue('Nobody deploys on Fridays.');
  await saveForm(page);
  expect(textsOf(app, 'mira')).toContain('Nobody deploys on Fridays.');

  await text(page).fill('Bruno deploys.');
  // Now the memory goes away under the form. Saving is impossible, but the text must not vanish
  // with it.
  await switches.actAsMember({ ...admin, method: 'DELETE', path: `${path}/memory-monday` });
  await expect(page.getByText('This memory no longer exists.')).toBeVisible();
  await expect(text(page), 'what was typed can still be copied').toHaveValue('Bruno deploys.');
  await expect(button(page, 'Delete memory')).toBeDisabled();
  await app.look('memory-gone');
  await button(page, 'Back').click();
  // The form still has unsaved text, so Back asks first.
  await question(page).getByRole('button', { name: 'Discard' }).click();

  await memory(page, 'The launch breakfast').click();
  await button(page, 'Delete memory').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(memory(page, 'The day ticket')).toBeVisible();
  await expect(memory(page, 'The launch breakfast')).toBeHidden();
  // The sample has five for this agent. One was added, one deleted by the other member and one
  // here: 5 + 1 - 1 - 1 = 4.
  expect(textsOf(app, 'mira')).toHaveLength(4);
  expect(consoleErrors).toEqual([]);
});

test('a tap outside the app while a memory is saved leads on once it is', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/memories?serverId=${hostId}`);
  await button(page, 'Add a memory').last().click();
  await text(page).fill('Ada rows on Tuesdays.');
  const path = '/v1/agents/mira/memories';
  // The delay keeps the save open long enough for the link to arrive in the middle of it.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs: 1500 });
  await button(page, 'Save').click();
  await expect(page.getByLabel('Saving')).toBeVisible();
  await sendToApp(page, 'systemlink', 'vosel-bot://live-activity?list=1');
  // Has to be checked while the answer is still held back. Only afterwards may the link lead to
  // the chats.
  await expect(text(page), 'nobody leaves in the middle').toBeVisible();
  await expect(chats(page)).toBeVisible();
  expect(textsOf(app, 'mira')).toContain('Ada rows on Tuesdays.');
});

test('what an agent always has in mind has room for so much', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/finn/memories?serverId=${hostId}`);
  await expect(
    page.getByText('The ones it always has in mind take up 8 KB of 8 KB.'),
  ).toBeVisible();
  await button(page, 'Add a memory').first().click();
  // Saving works although the room is used up, because a new memory is not put among those always
  // in mind.
  await text(page).fill('Ada needs a socket for her laptop.');
  await button(page, 'Save').click();

  await memory(page, 'Ada needs a socket').click();
  // The agent decides about it, and for now that means looking it up. The ' ?' allows the label
  // with or without a space between its two parts.
  await expect(memory(page, 'Let the agent decide ?Looked up when needed')).toBeEnabled();
  await button(page, 'Always in mind').click();
  await expect(page.getByText('There is no room for it.')).toBeVisible();
  await app.look('memory-no-room');
  await button(page, 'Back').click();

  // The 'of' matters: without it, 'Rule 10' would match as well. Moving this one out of the full 8
  // KB makes the room that the next attempt needs.
  await memory(page, 'Rule 1 of').click();
  await button(page, 'Looked up when needed').click();
  await expect(page.getByText('You chose this. The agent does not change it.')).toBeVisible();
  await button(page, 'Back').click();
  await memory(page, 'Ada needs a socket').click();
  await button(page, 'Always in mind').click();
  await expect(button(page, 'Always in mind')).toHaveAttribute('aria-pressed', 'true');

  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Always in mind')).toBeDisabled();
  await text(page).fill('Ada needs two sockets.');
  // Typing goes on without a connection, but saving has to wait. The text is kept until the host
  // is back.
  await expect(button(page, 'Save')).toBeDisabled();
  // An older server leaves it all to the agent.
  switches.changeHostAge({ hostId, age: 'oldest' });
  switches.bringHostBack({ hostId });
  await saveForm(page);
  await expect(button(page, 'Always in mind')).toBeHidden();
  expect(textsOf(app, 'finn')).toContain('Ada needs two sockets.');
});

test('hundreds of memories are there at once', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/yulia/memories?serverId=${hostId}`);
  await expect(memory(page, 'Bergen').first()).toBeVisible();
  // `count` does not wait, hence the check for a visible row before it. The empty start counts the
  // other buttons too, so the real number of rows is lower still.
  expect(await memory(page, '').count(), 'only those in sight are drawn').toBeLessThan(60);
  await page.mouse.move(200, 400);
  // Rows are drawn as they come into sight, so the end cannot be reached in one go. Each round
  // scrolls on by 5000 and looks briefly; a failed look starts the next round.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(button(page, 'Add a memory').last()).toBeInViewport({ timeout: 200 });
    // The last memory may be in either script, which is why both beginnings are allowed, each with
    // its own anchor.
    await expect(memory(page, 'Haifa|^חיפה').last()).toBeInViewport({ timeout: 200 });
  }).toPass();
  await expect(title(page, 'Memory')).toBeVisible();
});

test('a memory can be changed while nobody knows how it is used', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  // Each call spoils one request, so `times` is how many in a row will fail.
  const spoil = (times: number) => {
    for (let count = 0; count < times; count++) {
      switches.spoilNextRequest({ hostId, kind: 'error', path: AGENT_MEMORY_SELECTION_PAGE_ROUTE });
    }
  };
  // One failure is enough here: the list reports it, and Retry gets through.
  spoil(1);
  await page.goto(`${app.url}/agent-info/mira/memories?serverId=${hostId}`);
  await expect(page.getByText('Could not load the memories')).toBeVisible();
  await app.look('memories-failed');
  await button(page, 'Retry').click();
  await expect(memory(page, 'Ada likes short answers')).toBeVisible();

  // Before it is read again, each of them fails.
  spoil(3);
  await page.goto(`${app.url}/agent-info/mira/memory?recordId=memory-tone&serverId=${hostId}`);
  await text(page).fill('Ada likes one question at a time.');
  // While it is unknown how the memory is used, that choice is not offered. The text can be saved
  // all the same.
  await expect(button(page, 'Always in mind')).toBeHidden();
  await saveForm(page);
  expect(textsOf(app, 'mira')).toContain('Ada likes one question at a time.');
});

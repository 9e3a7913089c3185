import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AGENT_THREAD_FILES_ROUTES } from '#/contracts/team-protocol/features/agents/agent-thread-files-v1';
import { AgentTasks } from '../dev/host/agents/state/agent-tasks';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const input = (page: Page) => page.getByRole('textbox', { name: 'Message Mira' });
const text = (page: Page, words: string) => page.getByText(words, { exact: true });

const threadsOf = ({ platform }: RunningApp) =>
  platform.hosts.get(hostId)?.state.of(AgentTasks).of('mira') ?? [];

/** What the user has written in a thread. */
const said = (app: RunningApp, taskId?: string) =>
  threadsOf(app)
    .find(({ facts }) => !taskId || facts.id === taskId)
    ?.messages.filter(({ author }) => author === 'user')
    .map((message) => message.text);

async function openThread(page: Page, app: RunningApp, taskId: string): Promise<void> {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/task/${taskId}?serverId=${hostId}&agentId=mira`);
}

async function addFile(page: Page): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add to the message').click();
  await button(page, 'Files').click();
  await (await chooser).setFiles([
    { name: 'press.md', mimeType: 'text/markdown', buffer: Buffer.from('# Press') },
  ]);
}

async function send(page: Page, words: string): Promise<void> {
  await input(page).fill(words);
  await button(page, 'Send').click();
}

test('a new thread becomes a real one with its first message, whatever answer gets lost, and leads back', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/chat/mira?serverId=${hostId}`);
  await page.getByRole('button', { name: /^(Chat options|Options for)/ }).click();
  await button(page, 'New thread').click();
  await expect(title(page, 'New thread')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await app.look('thread-new');
  const before = threadsOf(app).length;
  app.platform.switches.spoilNextRequest({ hostId, path: AGENT_TASKS_ROUTES.start, kind: 'lost' });
  await send(page, 'Count the seagulls');
  await expect(title(page, 'Count the seagulls')).toBeVisible({ timeout: 15_000 });
  await expect(text(page, 'Count the seagulls').last()).toBeVisible();
  expect(threadsOf(app)).toHaveLength(before + 1);
  expect(said(app)).toEqual(['Count the seagulls']);
  await button(page, 'Back').last().click();
  await expect(title(page, 'Mira')).toBeVisible();
});

test('a message that the connection cuts off is there once, and not in the composer', async ({
  page,
  app,
}) => {
  await openThread(page, app, 'task-press-list');
  await expect(title(page, 'Press list for Tuesday')).toBeVisible();
  const { switches } = app.platform;
  const path = AGENT_TASKS_ROUTES.send;
  switches.spoilNextRequest({ hostId, path, kind: 'lost' });
  await send(page, 'Thank you');
  await expect(text(page, 'Thank you')).toHaveCount(1);
  switches.restartHost(HOSTS.studio);
  await expect(page.getByText('Waiting for the server to come online')).toBeVisible();
  await app.look('thread-offline');
  await expect(input(page)).toBeEditable({ timeout: 30_000 });
  await expect(input(page)).toHaveValue('');
  await expect(page.getByRole('alert')).toHaveCount(0);

  // Refused, it stays with the user.
  switches.spoilNextRequest({ hostId, path, kind: 'error' });
  await send(page, 'And good night');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(input(page)).toHaveValue('And good night');
  await app.look('thread-unsent');
  await button(page, 'Send').click();
  await expect(text(page, 'And good night').last()).toBeVisible();
  await expect(input(page)).toHaveValue('');
  const all = said(app, 'task-press-list') ?? [];
  expect(all.slice(1)).toEqual(['Thank you', 'And good night']);
});

test('files go with a message, and one that fails behind the user’s back is found again', async ({
  page,
  app,
}) => {
  await openThread(page, app, 'task-press-list');
  await addFile(page);
  await send(page, 'Take this one');
  await expect(page.getByText('press.md')).toHaveCount(1);
  await expect(text(page, 'Take this one')).toBeVisible();
  await app.look('thread-files');

  const { switches } = app.platform;
  switches.spoilNextRequest({ hostId, path: AGENT_THREAD_FILES_ROUTES.start, kind: 'lost' });
  await page.goto(`${app.url}/task/new?serverId=${hostId}&agentId=mira`);
  await addFile(page);
  await send(page, 'Unheard');
  await button(page, 'Back').last().click();
  switches.takeHostOffline(HOSTS.studio);
  await expect(page.getByRole('alertdialog')).toBeVisible({ timeout: 30_000 });
  await button(page, 'OK').click();
  switches.bringHostBack(HOSTS.studio);
  await chatRow(page, 'Mira').click();
  await page.getByRole('button', { name: /^(Chat options|Options for)/ }).click();
  await button(page, 'New thread').click();
  await expect(input(page)).toHaveValue('Unheard');
  await expect(button(page, 'Remove press.md')).toBeVisible();
  const count = threadsOf(app).length;
  await button(page, 'Send').click({ timeout: 30_000 });
  await expect(title(page, 'Unheard')).toBeVisible();
  expect(threadsOf(app)).toHaveLength(count);
});

test('a thread that is opened in the middle of an answer misses no word of it', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  app.platform.switches.startThread({ hostId, agentId: 'mira', text: 'long please' });
  const [thread] = threadsOf(app);
  await page.waitForTimeout(1000);
  await page.goto(`${app.url}/task/${thread?.facts.id}?serverId=${hostId}&agentId=mira`);
  await expect(page.getByText('Monday: the launch')).toBeVisible({ timeout: 20_000 });
  await expect(button(page, 'Stop Mira')).toHaveCount(0, { timeout: 60_000 });
  const words = (thread?.messages.at(-1)?.text ?? '').match(/[a-z]{4,}/gi) ?? [];
  expect(words.length).toBeGreaterThan(50);
  const shown = await page.locator('body').innerText();
  expect(words.filter((word) => !shown.includes(word))).toEqual([]);
});

test('a question is answered in its thread, which is then archived, restored and deleted', async ({
  page,
  app,
}) => {
  await openThread(page, app, 'task-seating');
  await page.getByText('Answer in your own words').click();
  await expect(input(page)).toBeFocused();
  await send(page, 'Mixed, please');
  await expect(button(page, 'Stop Mira')).toHaveCount(0, { timeout: 30_000 });
  expect(said(app, 'task-seating')).toHaveLength(1);
  const choose = async (action: string) => {
    await button(page, 'Thread actions').click();
    await button(page, action).click();
  };
  await choose('Archive');
  await expect(page.getByText('This thread is archived.')).toBeVisible();
  await choose('Restore');
  await expect(input(page)).toBeEditable();
  await choose('Delete thread');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete thread' }).click();
  await expect(title(page, 'Mira')).toBeVisible();
});

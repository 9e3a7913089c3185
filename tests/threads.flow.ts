/*
 * Drives the page of a server's threads in a browser, against sample servers whose state the tests
 * can change from outside. Most tests sign in and reach the page through a link handed to the app,
 * then wait for a thread they know before they act. Between them they rename, archive and delete a
 * thread, narrow the list to one agent, measure how a title is laid out, and make the list fail to
 * load.
 */
import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, hold, pullDown, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const PRESS_LIST = 'Press list for Tuesday';

/**
 * A string matches any part of a button's name, so a row is found although it also holds a status.
 * Once a thread is renamed, its old title finds nothing.
 */
const row = (page: Page, text: string) => page.getByRole('button', { name: text });

async function openActions(page: Page, thread: string): Promise<void> {
  // The sheet before has to be gone.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await hold(page, row(page, thread));
}

async function openThreads(page: Page, app: RunningApp, agentId?: string): Promise<void> {
  await signInByLink(page, app);
  const query = agentId ? `&agentId=${agentId}` : '';
  await sendToApp(page, 'systemlink', `/server-tasks?serverId=${hostId}${query}`);
  await expect(row(page, PRESS_LIST)).toBeVisible();
}

test('all threads of a server, with what can be done with each', async ({ page, app }) => {
  await openThreads(page, app);
  await app.look('threads');

  await openActions(page, PRESS_LIST);
  await app.look('thread-actions');
  await button(page, 'Rename').click();
  const name = page.getByRole('textbox', { name: 'Name' });
  await expect(name).toHaveValue(PRESS_LIST);
  await expect(page.getByRole('dialog', { name: PRESS_LIST })).toBeHidden();
  // The tab character is what brings up the error; the next fill replaces the whole name with a
  // valid one.
  await name.fill('Press list\tfor Friday');
  await expect(page.getByText('A name can’t contain tabs or line breaks.')).toBeVisible();
  await name.fill('Press list for Friday');
  // Going back and pressing Close both have to ask first, because the name has been changed but
  // not saved.
  await page.goBack();
  await expect(page.getByRole('alertdialog')).toContainText('Discard changes?');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  // Without a position the click would land in the middle of the element; this one lands 20 pixels
  // from its top left corner.
  await button(page, 'Close').click({ position: { x: 20, y: 20 } });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  await app.look('thread-rename');
  await name.press('Enter');
  await expect(title(page, 'Rename thread')).toBeHidden();

  await openActions(page, 'Press list for Friday');
  await button(page, 'Archive').click();
  // An archived thread stays in the list and is only marked, so the same row can be opened again
  // to delete it.
  await expect(row(page, 'Press list for Friday')).toContainText('Archived');
  await openActions(page, 'Press list for Friday');
  await button(page, 'Delete thread').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete thread' }).click();
  await expect(row(page, 'Press list for Friday')).toHaveCount(0);

  await page.getByRole('tab', { name: 'Workflows' }).click();
  await app.look('workflows-of-threads');
});

test('the threads of one agent, and those that it began unseen', async ({ page, app }) => {
  await openThreads(page, app, 'mira');
  await expect(title(page, 'Mira’s threads')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  await app.look('threads-of-agent');
  const { switches } = app.platform;
  // Events have to be off before the thread starts. Otherwise the list could hear of it by itself,
  // and pulling down would prove nothing.
  switches.loseEvents({ hostId, on: true });
  switches.startThread({ hostId, agentId: 'mira', text: 'Count the gulls' });
  await pullDown(page, 200);
  await expect(row(page, 'Count the gulls')).toBeVisible();
});

test('a name in Arabic does not turn around the title that it begins', async ({ page, app }) => {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/server-tasks?serverId=${hostId}&agentId=sana`);
  const heading = page.getByRole('heading', { name: /’s threads$/ });
  // Gives the left edge of one character: for a text of 12, 'first' measures offsets 1 to 2 and
  // 'last' 11 to 12. If the Arabic name set the direction of the whole title, the end would stand
  // left of the name.
  const leftOf = (part: 'first' | 'last') =>
    heading.evaluate((element, end) => {
      const text = document.createTreeWalker(element, NodeFilter.SHOW_TEXT).nextNode() as Text;
      const range = document.createRange();
      range.setStart(text, end === 'first' ? 1 : text.length - 1);
      range.setEnd(text, end === 'first' ? 2 : text.length);
      return range.getBoundingClientRect().left;
    }, part);
  expect(await leftOf('first')).toBeLessThan(await leftOf('last'));
});

test('a server that could not tell its threads is asked again', async ({ page, app }) => {
  await openThreads(page, app, 'mira');
  // While the app connects, it asks for the threads of all agents, and may do so again by itself.
  for (let asked = 0; asked < 100; asked += 1) {
    const path = AGENT_TASKS_ROUTES.list;
    app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path });
  }
  await page.reload();
  await expect(button(page, 'Retry')).toBeVisible();
  // The app has hardly used up a hundred faults. Those left over would make Retry fail as well.
  app.platform.hosts.get(hostId)?.faults.clear();
  await button(page, 'Retry').click();
  await expect(row(page, PRESS_LIST)).toBeVisible();
});

/*
 * Walks through the folder pages of one agent in a browser and compares the outcome with what the
 * sample host keeps. Each test signs in, opens a page by its address and taps its way on, so later
 * steps build on the folders that earlier ones left. Failures are ordered through `switches`
 * before the tap that sends the request. The first two tests end with a look past the page, into
 * the host's own state.
 */
import type { Page } from '@playwright/test';
import { AGENT_FOLDERS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-folders-v1';
import { AgentFolders } from '../dev/host/agents/state/agent-folders';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
/** The one of the sample that has folders: one of them went missing. */
const AGENT = 'otto';

const question = (page: Page) => page.getByRole('alertdialog');
const answer = (page: Page, text: string) =>
  question(page).getByRole('button', { name: text, exact: true }).click();
/**
 * Keeps the order of the host's list, which the comparisons check too. Without a running host it
 * gives undefined, so the comparison fails rather than this helper.
 */
const foldersOn = ({ platform }: RunningApp) => {
  const list = platform.hosts.get(hostId)?.state.of(AgentFolders).list(AGENT);
  return list?.folders.map(({ path }) => path);
};

test('folders are added once, and found again', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/${AGENT}/folders?serverId=${hostId}`);
  await expect(page.getByText('Not found in /media/usb')).toBeVisible();
  await app.look('agent-folders');

  // What the agent can use already is not added again, and the user hears why.
  await button(page, 'Add a folder').click();
  await expect(title(page, 'Choose a folder')).toBeVisible();
  await button(page, 'Books').click();
  await expect(page.getByText('/home/studio/Books', { exact: true })).toBeVisible();
  await button(page, '2027').click();
  await expect(page.getByText('No folders here')).toBeVisible();
  // Books is on the agent's list already and /home/studio/Books/2027 lies within it, so the app
  // refuses and names both folders.
  await button(page, 'Add').click();
  await expect(question(page)).toContainText('2027 is in Books, so');
  await app.look('agent-folder-refused');
  await answer(page, 'OK');
  await button(page, 'Home folder').click();
  await button(page, 'Photos').click();
  await expect(page.getByText('/home/studio/Photos', { exact: true })).toBeVisible();
  switches.spoilNextRequest({ hostId, kind: 'lost', path: AGENT_FOLDERS_ROUTES.add });
  await button(page, 'Add').click();
  // An answer is waited for, before anybody looks what became of it.
  await expect(title(page, 'Folders')).toBeVisible({ timeout: 30_000 });
  // The add took effect on the host although its answer got lost, so the list has to show Photos
  // without a second tap on Add.
  await expect(button(page, 'Remove Photos')).toBeVisible();

  await button(page, 'Steuer 2025, Find this folder').click();
  await button(page, 'Archive').click();
  await expect(page.getByText('/media/archive', { exact: true })).toBeVisible();
  await button(page, 'Choose').click();
  await expect(button(page, 'Remove archive')).toBeVisible();
  // The found folder takes the place of the missing one: Books, Photos and archive make three
  // paths, not four.
  await expect(button(page, 'Remove Steuer 2025')).toBeHidden();
  expect(foldersOn(app)).toEqual(['/home/studio/Books', '/home/studio/Photos', '/media/archive']);
});

test('folders are excluded, taken back and removed', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/${AGENT}/folders?serverId=${hostId}`);
  await button(page, 'Exclude a folder').click();
  await expect(page.getByText('/home/studio/Books', { exact: true })).toBeVisible();
  await button(page, '2027').click();
  await expect(page.getByText('/home/studio/Books/2027', { exact: true })).toBeVisible();
  await button(page, 'Exclude').click();
  await button(page, 'Allow 2027 again').click();
  await answer(page, 'Allow');
  // Only the exclusion of 2027 is lifted. 2026 was excluded before the test began and has to stay
  // so.
  await expect(button(page, 'Allow 2027 again')).toBeHidden();
  await expect(button(page, 'Allow 2026 again')).toBeVisible();

  // Cancel has to leave Books on the list, or the next tap would find no button.
  await button(page, 'Remove Books').click();
  await answer(page, 'Cancel');
  await button(page, 'Remove Books').click();
  const path = AGENT_FOLDERS_ROUTES.remove;
  // Spoils a single request: the first Remove fails with a message, and the same steps then
  // succeed.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await answer(page, 'Remove');
  await expect(question(page)).toContainText('Could not change the folders');
  await app.look('agent-folders-failed');
  await answer(page, 'Close');
  await button(page, 'Remove Books').click();
  await answer(page, 'Remove');
  await expect(button(page, 'Remove Books')).toBeHidden();
  expect(foldersOn(app)).toEqual(['/media/usb/Steuer 2025']);
});

test('a folder that cannot be opened leaves the way to others', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/${AGENT}/folder-browser?serverId=${hostId}`);
  await expect(button(page, 'Inbox')).toBeVisible();
  const path = AGENT_FOLDERS_ROUTES.browse;
  // Ordered only once the start page shows Inbox. Earlier, the failure could hit the reading of
  // the start page instead.
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Inbox').click();
  await expect(page.getByText('Could not open this folder')).toBeVisible();
  await app.look('agent-folder-failed');
  // Retry has to open Inbox itself, the folder that failed: receipts lies in there.
  await button(page, 'Retry').click();
  await expect(button(page, 'receipts')).toBeVisible();
  // The percent sign belongs to the folder's name. If it were decoded on the way, the exact path
  // below would show a space and not match.
  await button(page, 'Scans%202027').click();
  await expect(page.getByText('/home/studio/Inbox/Scans%202027', { exact: true })).toBeVisible();
  await expect(page.getByText('No folders here')).toBeVisible();

  // A large folder begins at its top, wherever the last one was read.
  await button(page, 'Archive').click();
  await button(page, 'Log books').click();
  await expect(button(page, '0001')).toBeVisible();
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 100_000);
  await expect(page.getByText('Only the first 1000 folders are shown.')).toBeVisible();
  await app.look('agent-folder-large');
  // Tapped at the far end of the list. The path stands at the top of the next folder, so it is in
  // view only if the scroll position was not carried over.
  await button(page, '1000').click();
  await expect(page.getByText('/media/archive/Log books/1000')).toBeInViewport();
  await button(page, 'Back').click();
  await expect(title(page, 'Choose a folder')).toBeHidden();
});

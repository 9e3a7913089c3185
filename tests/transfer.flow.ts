/*
 * Exports agents from one sample server and imports them into another, through the app's own
 * pages. The tests look at three places at once: what the page says, which archives the app still
 * keeps in the browser's database, and how many uploads wait on the server. Servers are slowed
 * down, restarted or taken offline at chosen moments, because the main rule under test is that
 * neither side keeps an archive after the user has finished or left. Archives for the imports are
 * made directly in the server's state, without the export page.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { INSTANCE_TRANSFER_ROUTES } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { readArchive } from '../dev/host/archive';
import { InstanceTransfer } from '../dev/host/hosts/state/instance-transfer';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, boathouse } = HOSTS;

/**
 * The given word has to be both the start of the button's name and the title of the page behind
 * it.
 */
async function openTransfer(page: Page, app: RunningApp, host: { hostId: string }, way: string) {
  await page.goto(`${app.url}/server-settings/transfer?serverId=${host.hostId}`);
  await page.getByRole('button', { name: new RegExp(`^${way}`) }).click();
  await expect(title(page, way)).toBeVisible();
}

/** The archives that the app keeps. */
const archivesOf = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    // IndexedDB answers through events, not promises, so each request is wrapped in one.
    const opening = indexedDB.open('files');
    await new Promise((resolve) => opening.addEventListener('success', resolve));
    const reading = opening.result.transaction('entries').objectStore('entries').getAllKeys();
    await new Promise((resolve) => reading.addEventListener('success', resolve));
    // A connection left open could block the app from upgrading or deleting its database.
    opening.result.close();
    return reading.result.map(String).filter((path) => path.endsWith('.zip'));
  });

/**
 * Reaches into the running server's own state, so that a test can check what is left there without
 * relying on the page.
 */
const transferOf = ({ platform }: RunningApp, { hostId }: { hostId: string }): InstanceTransfer => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host.state.of(InstanceTransfer);
};

/** Three agents of the studio, with all that belongs to them. */
const archiveOf = (app: RunningApp): Buffer => {
  const agentIds = ['mira', 'otto', 'yulia'];
  const choice = { agentIds, includeFiles: true, includeSettings: true };
  return readFileSync(transferOf(app, studio).export(choice).path);
};

async function choose(page: Page, row: string, name: string, buffer: Buffer): Promise<void> {
  // The wait begins before the click, since an event that fires earlier would be missed. It is
  // awaited only afterwards.
  const choosing = page.waitForEvent('filechooser');
  await button(page, row).click();
  // The type given is the same neutral one for every file, so only the name and the content tell
  // them apart.
  await (await choosing).setFiles({ name, mimeType: 'application/octet-stream', buffer });
}

test('an export is shared, again and anew, and gone with the page', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openTransfer(page, app, studio, 'Export');
  await page.getByRole('switch', { name: 'Include files' }).click();
  await expect(page.getByText('No files')).toBeVisible();
  await page.getByRole('switch', { name: 'Otto' }).click();

  const { hostId } = studio;
  // Only one request is spoiled: the first export fails, and the second goes through with the same
  // choices.
  switches.spoilNextRequest({ hostId, kind: 'error', path: INSTANCE_TRANSFER_ROUTES.export });
  await button(page, 'Export').click();
  await expect(page.getByText(/try again/i)).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Otto' })).not.toBeChecked();

  const shared = page.waitForEvent('download');
  await button(page, 'Export').click();
  const content = readArchive(await (await shared).path(), 'host.json')?.toString() ?? '';
  expect(content).toContain('Mira');
  // Looks for the name as a field, so that Otto being mentioned in some other text would not fail
  // the test.
  expect(content).not.toContain('"name":"Otto"');
  await expect(page.getByText('The export is ready')).toBeVisible();
  const sharedAgain = page.waitForEvent('download');
  await button(page, 'Share the file again').click();
  await sharedAgain;
  // Sharing twice must not store the archive twice.
  await expect.poll(() => archivesOf(page)).toHaveLength(1);

  await button(page, 'Start a new export').click();
  await expect(page.getByRole('switch', { name: 'Otto' })).not.toBeChecked();
  // A new export drops the old archive but keeps the choices.
  await expect.poll(() => archivesOf(page)).toEqual([]);
  await button(page, 'Export').click();
  await expect(page.getByText('The export is ready')).toBeVisible();
  // Nobody needs the server any more to share the file, or to hear that this has failed.
  switches.takeHostOffline({ hostId });
  await page.waitForTimeout(2000);
  // Makes sharing fail in the page itself while the server is away, so the error shown can only
  // come from here. The replacement lasts until the page is loaded again.
  await page.evaluate(() => {
    HTMLAnchorElement.prototype.click = () => {
      throw new Error('The browser keeps no files.');
    };
  });
  await button(page, 'Share the file again').click();
  await expect(page.getByText('The browser keeps no files.')).toBeVisible();
  switches.bringHostBack({ hostId });
  await button(page, 'Back').click();
  await expect.poll(() => archivesOf(page)).toEqual([]);

  // The user leaves while the archive is still on its way.
  await page.getByRole('button', { name: /^Export/ }).click();
  // Slow enough that the export is still running when the user goes back.
  switches.slowTransfers({ hostId, bytesPerSecond: 100_000 });
  await button(page, 'Export').click();
  await expect(button(page, 'Exporting…')).toBeDisabled();
  await button(page, 'Back').click();
  // At full speed again, an export that had not been cancelled would have time to arrive during
  // the wait that follows.
  switches.slowTransfers({ hostId });
  await page.waitForTimeout(3000);
  // Checked once after the wait. Polling would succeed at once on the empty list, before a late
  // archive could show up.
  expect(await archivesOf(page)).toEqual([]);
  expect(consoleErrors).toEqual([]);
});

test('what is imported is looked through first, and nothing else stays on the server', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  const transfer = transferOf(app, boathouse);
  const archive = archiveOf(app);
  await signInByLink(page, app);
  await openTransfer(page, app, boathouse, 'Export');
  await expect(page.getByText('This server has no agents yet.')).toBeVisible();
  await expect(button(page, 'Export')).toBeDisabled();
  await openTransfer(page, app, boathouse, 'Import');
  // A real archive under the wrong name is refused for its name; the next file has the right
  // ending but content that cannot be read.
  await choose(page, 'Choose a file', 'notes.txt', archive);
  await expect(page.getByText('Choose a ZIP file that is not empty.')).toBeVisible();
  await choose(page, 'Choose a file', 'photos.zip', Buffer.from('no export'));
  await expect(page.getByText('Could not read this file. Choose another one.')).toBeVisible();

  await choose(page, 'Choose a file', 'studio.zip', archive);
  await expect(page.getByText('Exported from Dovik 2.4.0')).toBeVisible();
  await page.getByRole('switch', { name: 'Mira' }).click();
  await expect(button(page, 'Import 2 agents')).toBeEnabled();
  // A refused file leaves the one before it in place, along with the choices made for it.
  await choose(page, 'Choose another file', 'notes.txt', archive);
  await expect(page.getByText('Choose a ZIP file that is not empty.')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Import 2 agents')).toBeDisabled();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Import 2 agents')).toBeEnabled({ timeout: 30_000 });
  // Losing the connection must not reset the choice: Mira is still left out, so the button still
  // counts 2.
  await expect(page.getByRole('switch', { name: 'Mira' })).not.toBeChecked();

  await choose(page, 'Choose another file', 'studio-2.zip', archive);
  // Another archive starts with all its agents chosen again, hence 3.
  await expect(button(page, 'Import 3 agents')).toBeVisible();
  // The second upload takes the place of the first on the server instead of waiting beside it.
  await expect.poll(() => transfer.waiting).toBe(1);
  await button(page, 'Back').click();
  await expect.poll(() => transfer.waiting).toBe(0);

  // The server is away while the user leaves.
  await page.getByRole('button', { name: /^Import/ }).click();
  await choose(page, 'Choose a file', 'studio.zip', archive);
  await expect(button(page, 'Import 3 agents')).toBeEnabled();
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Import 3 agents')).toBeDisabled();
  await button(page, 'Back').click();
  // The server cannot be reached, so the upload is still there although the user has left. The app
  // has to remove it once it is connected again, which is why the last check waits longer.
  expect(transfer.waiting).toBe(1);
  switches.bringHostBack({ hostId });
  await expect.poll(() => transfer.waiting, { timeout: 40_000 }).toBe(0);

  // One of the three agents is turned down, so the result has to list 2 as imported and name the
  // other as not imported.
  switches.refuseImported({ hostId, agent: 'Otto' });
  await page.getByRole('button', { name: /^Import/ }).click();
  await choose(page, 'Choose a file', 'studio.zip', archive);
  await button(page, 'Import 3 agents').click();
  await expect(page.getByText('2 agents imported')).toBeVisible();
  await expect(page.getByText('Not imported')).toBeVisible();
  await app.look('transfer-result');
  expect(transfer.waiting).toBe(0);
  expect(await archivesOf(page)).toEqual([]);
});

test('settings come alone, and an upload that breaks off can be tried again', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  const archive = archiveOf(app);
  await signInByLink(page, app);
  switches.slowUploads({ hostId, bytesPerSecond: 200_000 });
  switches.restartHost({ hostId });
  await openTransfer(page, app, boathouse, 'Import');
  // Three million extra bytes at 200,000 a second take at least 15 seconds, long enough to break
  // the upload off midway.
  const large = Buffer.concat([archive, Buffer.alloc(3_000_000)]);
  await choose(page, 'Choose a file', 'studio.zip', large);
  // Waits for a first digit above zero, so that part of the file is known to be on its way before
  // the restart.
  await expect(page.getByText(/^Sending… [1-9]/)).toBeVisible();
  await app.look('transfer-sending');
  switches.slowUploads({ hostId });
  switches.restartHost({ hostId });
  await expect(button(page, 'Choose a file')).toBeVisible({ timeout: 30_000 });
  expect(await archivesOf(page)).toEqual([]);

  await choose(page, 'Choose a file', 'studio.zip', archive);
  for (const name of ['Mira', 'Otto', 'Юлия']) await page.getByRole('switch', { name }).click();
  const settings = page.getByRole('switch', { name: 'Import server settings' });
  await settings.click();
  // With no agent and no settings chosen there is nothing to import.
  await expect(button(page, 'Import settings only')).toBeDisabled();
  await settings.click();
  await button(page, 'Import settings only').click();
  await expect(page.getByText('0 agents imported')).toBeVisible();
  expect(transferOf(app, boathouse).waiting).toBe(0);
});

test('agents that have arrived are not called lost with the answer', async ({ page, app }) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  const transfer = transferOf(app, boathouse);
  await signInByLink(page, app);
  await openTransfer(page, app, boathouse, 'Import');
  await choose(page, 'Choose a file', 'studio.zip', archiveOf(app));
  // Set after the file is chosen, so that only the answer to the import itself goes missing.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: INSTANCE_TRANSFER_ROUTES.apply });
  await button(page, 'Import 3 agents').click();
  // The upload being used up shows that the server has dealt with the import. Restarting before
  // that could cut off the import instead of just its answer.
  await expect.poll(() => transfer.waiting).toBe(0);
  switches.restartHost({ hostId });
  await expect(page.getByText('3 agents imported')).toBeVisible({ timeout: 40_000 });
  await expect(page.getByText(/^The connection dropped during the import/)).toBeVisible();
});

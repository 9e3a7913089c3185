/*
 * Imports agents from a ZIP file through the browser and watches the sample host from within. An
 * archive is first staged, which makes the host's `waiting` go up, then reviewed, and finally
 * applied or discarded. The tests check both sides of that: what the page says, and how many
 * archives and agents the host has. They also lose, delay or fail single requests and take the
 * host away, to see that the page still tells the truth and leaves no archive behind.
 */
import type { Page } from '@playwright/test';
import { AGENT_IMPORT_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { AgentImports } from '../dev/host/marketplace/state/agent-imports';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, boathouse } = HOSTS;
/**
 * Begins with the four bytes that open a ZIP file, though the rest is plain text and no real
 * archive.
 */
const ARCHIVE = Buffer.from('PK\u0003\u0004 and all that the other app knows');

/**
 * Throws when the host does not run, so that a count is never taken from nothing and mistaken for
 * zero.
 */
const stateOf = ({ platform }: RunningApp, { hostId }: { hostId: string }) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host.state;
};
const waiting = (app: RunningApp, host: { hostId: string }) =>
  stateOf(app, host).of(AgentImports).waiting;
/**
 * Counts rather than finds, because importing the same archive again adds agents of the same name.
 */
const named = (app: RunningApp, host: { hostId: string }, name: string) =>
  stateOf(app, host).agents.filter((agent) => agent.name === name).length;

async function openGuide(page: Page, app: RunningApp, host: { hostId: string }, source: string) {
  await page.goto(`${app.url}/server-settings/import?serverId=${host.hostId}`);
  // Matches the beginning only, as the row goes on with other text after the name of the source.
  await page.getByRole('button', { name: new RegExp(`^${source}`) }).click();
  await expect(title(page, source)).toBeVisible();
}

async function choose(page: Page, row: string, name = 'agents.zip', buffer = ARCHIVE) {
  // Starts to listen before the tap and is awaited after it. If it were awaited here, the tap
  // would never come; if begun later, the event could be missed.
  const choosing = page.waitForEvent('filechooser');
  await button(page, row).click();
  await (await choosing).setFiles({ name, mimeType: 'application/octet-stream', buffer });
}

test('agents of Hermes Agent are looked through, and those that the user wants arrive', async ({
  page,
  app,
  context,
  consoleErrors,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings?serverId=${studio.hostId}`);
  await button(page, 'Import agents').click();
  await app.look('import-sources');
  await page.getByRole('button', { name: /^Hermes Agent/ }).click();

  await page.getByRole('button', { name: /^Copy: \/skills install https/ }).click();
  await expect(page.getByText('Copied', { exact: true })).toBeVisible();
  expect(await copied()).toMatch(/^\/skills install https.*SKILL\.md$/);
  await button(page, 'Copy: /vosel-bot-export').click();
  // Polled, because the clipboard still holds the first command until the second copy is done.
  await expect.poll(copied).toBe('/vosel-bot-export');
  // The first row must have dropped its mark: two of them would not tell which command was copied.
  await expect(page.getByText('Copied', { exact: true })).toHaveCount(1);
  await app.look('import-guide');

  // The same bytes as the good archive under another name, so it is the name that gets the file
  // refused.
  await choose(page, 'Choose the ZIP file', 'notes.txt');
  await expect(page.getByText('Choose a ZIP file that is not empty.')).toBeVisible();
  await choose(page, 'Choose the ZIP file');
  await expect(button(page, 'Import 3 agents and 1 channel')).toBeVisible();
  await app.look('import-review');

  // The channel goes with its last agent, and comes back with the first.
  const urlaub = page.getByRole('switch', { name: 'Urlaub 2027' });
  await page.getByRole('switch', { name: 'Mira' }).click();
  await expect(page.getByText('Without Mira, because you did not select them.')).toBeVisible();
  await page.getByRole('switch', { name: 'Nora' }).click();
  // With Mira and Nora both off, one agent is left and the channel has nobody to go with, so the
  // button speaks of 1 agent only.
  await expect(urlaub).toBeDisabled();
  await expect(button(page, 'Import 1 agent')).toBeEnabled();
  await page.getByRole('switch', { name: 'Nora' }).click();
  // Nobody tapped the channel: it is selected again by itself.
  await expect(urlaub).toBeChecked();
  await choose(page, 'Choose another file', 'notes.txt');
  await expect(page.getByText('Choose a ZIP file that is not empty.')).toBeVisible();
  // A file refused by its name leaves the review as it was, including what the user had switched
  // off.
  await expect(page.getByRole('switch', { name: 'Mira' })).not.toBeChecked();

  await choose(page, 'Choose another file', 'newer.zip');
  await expect(page.getByRole('switch', { name: 'Mira' })).toBeChecked();
  // Two archives were accepted by now. One waiting means that the newer has replaced the older on
  // the host.
  await expect.poll(() => waiting(app, studio)).toBe(1);
  await button(page, 'Import 3 agents and 1 channel').click();
  await expect(page.getByText(/already has agents with these names: Mira\./)).toBeVisible();
  await button(page, 'Cancel').click();
  // Cancel closes the question but keeps the archive, since the next tap imports the same one.
  expect(waiting(app, studio)).toBe(1);
  await button(page, 'Import 3 agents and 1 channel').click();
  await button(page, 'Import').click();
  await expect(page.getByText('Imported 2 agents and 1 channel')).toBeVisible();
  // Three agents were selected: two arrived, and one is reported as left out.
  await expect(page.getByText('Not imported: 1 agent')).toBeVisible();
  await app.look('import-result');
  expect(named(app, studio, 'Nora')).toBe(1);
  expect(consoleErrors).toEqual([]);
});

test('no archive stays on the server, wherever the user leaves', async ({ page, app }) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  await signInByLink(page, app);
  await openGuide(page, app, boathouse, 'Grok Bot');
  await choose(page, 'Choose the ZIP file');
  await expect(button(page, 'Import 3 agents and 1 channel')).toBeEnabled();
  // Has the right ending but no agents in it, so it gets past the check of the name and fails when
  // it is read.
  await choose(page, 'Choose another file', 'photos.zip', Buffer.from('no agents'));
  await expect(page.getByText('Could not read this file. Choose another one.')).toBeVisible();
  await expect(button(page, 'Choose the ZIP file')).toBeVisible();
  // The archive chosen before must go as well, although it was fine: the page is back at its first
  // step and nothing refers to it any more.
  await expect.poll(() => waiting(app, boathouse)).toBe(0);

  await choose(page, 'Choose the ZIP file');
  await expect(button(page, 'Import 3 agents and 1 channel')).toBeEnabled();
  expect(waiting(app, boathouse)).toBe(1);
  await button(page, 'Back').click();
  await expect.poll(() => waiting(app, boathouse)).toBe(0);

  // The server has the archive, but the phone does not know it yet.
  await page.getByRole('button', { name: /^Grok Bot/ }).click();
  // Holds back the answer for three seconds while the host stages at once. `waiting` is then 1
  // before the page has heard of it, and leaving at that moment must still bring it to 0.
  switches.spoilNextRequest({
    hostId,
    kind: 'late',
    path: AGENT_IMPORT_ROUTES.stage,
    delayMs: 3000,
  });
  await choose(page, 'Choose the ZIP file');
  await expect.poll(() => waiting(app, boathouse)).toBe(1);
  await button(page, 'Back').click();
  await expect.poll(() => waiting(app, boathouse)).toBe(0);
});

test('an import goes on without the user, and is found though its answer gets lost', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const { hostId } = boathouse;
  const path = AGENT_IMPORT_ROUTES.apply;
  const discards: string[] = [];
  await signInByLink(page, app);
  await openGuide(page, app, boathouse, 'Grok Bot');
  const imports = stateOf(app, boathouse).of(AgentImports);
  // Bound, because the method is called below without its object. The replacement notes each token
  // and passes it on, so the host behaves as before. It has to outlast the restart further down,
  // as the last check counts with it.
  const discard = imports.discard.bind(imports);
  imports.discard = (token) => {
    discards.push(token);
    discard(token);
  };

  switches.spoilNextRequest({ hostId, kind: 'error', path });
  await choose(page, 'Choose the ZIP file');
  await button(page, 'Import 3 agents and 1 channel').click();
  await expect(page.getByText(/^Could not import the agents\./)).toBeVisible();
  // A failed import must not discard the archive behind the user's back.
  expect(discards).toEqual([]);

  // Before the next attempt, shows that the choice of a file is locked while the host is away and
  // returns with it.
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Choose the ZIP file')).toBeDisabled();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Choose the ZIP file')).toBeEnabled({ timeout: 40_000 });

  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await choose(page, 'Choose the ZIP file');
  await button(page, 'Import 3 agents and 1 channel').click();
  await expect(button(page, 'Importing…')).toBeVisible();
  // The agents are on the host while the page still waits. The restart then cuts the connection,
  // and the page has to find the outcome by itself.
  await expect.poll(() => named(app, boathouse, 'Nora')).toBe(1);
  switches.restartHost({ hostId });
  await expect(page.getByText('Imported 2 agents')).toBeVisible({ timeout: 40_000 });
  await expect(page.getByText(/^The connection dropped during the import/)).toBeVisible();
  await app.look('import-answer-lost');

  // Nobody can tell what has become of it while the server stays away.
  await openGuide(page, app, boathouse, 'Grok Bot');
  await choose(page, 'Choose the ZIP file');
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Import 3 agents and 1 channel').click();
  // This question did not come up in the earlier attempts: only now does the host have agents of
  // these names.
  await button(page, 'Import').click();
  // Goes from 1 to 2 as the second import adds another Nora. Waiting for it makes sure that the
  // import is done before the host goes away.
  await expect.poll(() => named(app, boathouse, 'Nora')).toBe(2);
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Choose the ZIP file')).toBeDisabled({ timeout: 40_000 });
  switches.bringHostBack({ hostId });
  await expect(page.getByText(/^The connection dropped during the import/)).toBeVisible({
    timeout: 40_000,
  });

  switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs: 2000 });
  await openGuide(page, app, boathouse, 'Hermes Agent');
  // Emptied in place, because the replaced method keeps pushing to this very array.
  discards.length = 0;
  await choose(page, 'Choose the ZIP file');
  await button(page, 'Import 3 agents and 1 channel').click();
  await button(page, 'Import').click();
  await expect(button(page, 'Importing…')).toBeVisible();
  await button(page, 'Back').click();
  // Longer than the two seconds of delay, so a second discard by the page, after the answer, would
  // be noted too.
  await page.waitForTimeout(3000);
  expect(discards, 'only by the import itself').toHaveLength(1);
});

test('a member can import, and an older server says what it lacks', async ({ page, app }) => {
  const { switches } = app.platform;
  const { hostId } = studio;
  await signInByLink(page, app, 'chiyo@example.com');
  await page.goto(`${app.url}/server-settings/import?serverId=${hostId}`);
  await expect(page.getByRole('button', { name: /^Grok Bot/ })).toBeVisible();
  await expect(page.getByText('Another Dovik server')).toBeHidden();
  await page.getByRole('button', { name: /^Grok Bot/ }).click();
  await choose(page, 'Choose the ZIP file');
  await page.getByRole('switch', { name: 'Mira' }).click();
  // Of two selected agents and a channel, one agent arrives for a member. The rest is listed as
  // not imported instead of failing the whole import.
  await button(page, 'Import 2 agents and 1 channel').click();
  await expect(page.getByText('Imported 1 agent')).toBeVisible();
  await expect(page.getByText('Not imported: 1 agent and 1 channel')).toBeVisible();

  switches.changeHostAge({ hostId, age: 'oldest' });
  // Opens the guide by its address, past the list of sources, so the guide itself has to say that
  // the server is too old.
  await page.goto(`${app.url}/server-settings/import-guide?serverId=${hostId}`);
  await expect(page.getByText('Update Dovik on this server to import agents.')).toBeVisible();
});

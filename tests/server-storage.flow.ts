/*
 * Browser tests for the pages of one server: its storage, the files on it, its time zone and its
 * hosted sites. The tests sign in by a link, open a page by its address with the server in the
 * query, and then act through roles and visible names as a user would. The development platform
 * runs in the same process, so `switches.spoilNextRequest` can prepare a failure, and `stateOf`
 * can change or read a host behind the app's back. A failure has to be prepared before the click
 * that sends the request. After a failure the tests check both the message and that what was shown
 * before is still there.
 */
import type { Locator, Page } from '@playwright/test';
import { HOST_TIMEZONE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-timezone-v1';
import { HOSTED_SITES_ROUTES } from '#/contracts/team-protocol/features/hosts/hosted-sites-v1';
import { STORAGE_ROUTES } from '#/contracts/team-protocol/features/hosts/storage-routes';
import { deferred } from '../dev/host/deferred';
import { HostedSites } from '../dev/host/hosts/state/hosted-sites';
import { Storage } from '../dev/host/hosts/state/storage';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

/**
 * The two servers differ in what they offer: `studio` answers the storage pages, while `library`
 * makes the app ask for an update.
 */
const { studio, library } = HOSTS;
const { hostId } = studio;

/**
 * The path comes without a leading slash, which is added here. `open(page, app,
 * 'server-settings/storage', library)` goes to `/server-settings/storage?serverId=` followed by
 * the id of that server.
 */
const open = (page: Page, app: RunningApp, path: string, server: { hostId: string } = studio) =>
  page.goto(`${app.url}/${path}?serverId=${server.hostId}`);

/**
 * Playwright refuses to click or to compare text when a locator matches several elements, so the
 * tests that use this also fail if two dialogs are open at once.
 */
const question = (page: Page) => page.getByRole('alertdialog');
/**
 * The search stays inside the dialog and the name must match exactly. Otherwise 'Delete' would
 * also match page buttons such as 'Delete panorama.jpg', because names match by part by default.
 */
const answer = (page: Page, text: string) =>
  question(page).getByRole('button', { name: text, exact: true }).click();

/** A file's row, which begins with its name. */
const fileRow = (page: Page, name: string): Locator =>
  page.getByRole('button', { name: new RegExp(`^${name} `) });

/**
 * It looks up the host when called, so a test gets the state of that moment. The throw makes a
 * host that does not run fail with a clear reason, and it spares callers a check for undefined.
 */
const stateOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host does not run.');
  return host.state;
};

// The same clean-up is tried again and again with another outcome: cancelled, refused, slow, and
// lost. The steps build on each other, because the cached files must survive the first three for
// the last one to have something to clear.
test('an owner sees what takes room on a server, and clears what can go', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'server-settings');
  await page.getByRole('button', { name: /^Storage/ }).click();
  await expect(title(page, 'Storage')).toBeVisible();
  await expect(page.getByText('44.0 GB free on this disk')).toBeVisible();
  await expect(page.getByText('448.0 MB · 10%')).toBeVisible();
  await expect(page.getByText('Removed agent')).toBeVisible();
  await app.look('server-storage');

  await button(page, 'Clear Cached server files').click();
  await expect(question(page)).toContainText('Dovik will download them again when you open them.');
  await answer(page, 'Cancel');
  // Prepared before the confirming click, as that click sends the request. The path ties the
  // failure to the clean-up, so that a measurement in between does not use it up.
  switches.spoilNextRequest({ hostId, kind: 'error', path: STORAGE_ROUTES.clear });
  await button(page, 'Clear Cached server files').click();
  await answer(page, 'Clear');
  await expect(question(page)).toContainText('Could not clear the data');
  await answer(page, 'Close');
  // The figure is the one from before the attempt: a refused clean-up must leave the list as it
  // was.
  await expect(page.getByText('448.0 MB · 10%')).toBeVisible();

  // A server may need a while for much.
  const { promise: after, resolve: finish } = deferred();
  // The answer is held back until `finish()` resolves `after`, so the test decides how long the
  // clean-up takes and can look at the page meanwhile. The prepared answer is an empty body, and
  // the cached files are still listed afterwards, which lets the next step clear them again.
  switches.spoilNextRequest({
    hostId,
    kind: 'answer',
    body: {},
    path: STORAGE_ROUTES.clear,
    after,
  });
  await button(page, 'Clear Cached server files').click();
  await answer(page, 'Clear');
  await expect(button(page, 'Clear Cached server files')).toBeDisabled();
  const path = STORAGE_ROUTES.usage;
  // Nobody presses 'Measure again' in this part. The delay of a second makes the measurement long
  // enough for the test to see the button disappear.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1000, path });
  app.platform.hosts.get(hostId)?.faults.answerLost();
  // Hidden has to be checked before visible. The button was there to begin with, so a check for
  // visible alone would pass at once and prove nothing.
  await expect(button(page, 'Measure again')).toBeHidden();
  await expect(button(page, 'Measure again')).toBeVisible();
  // The clean-up was open during the whole measurement above. Only now may its button be enabled
  // again, and no dialog about a failure may have come up.
  finish();
  await expect(button(page, 'Clear Cached server files')).toBeEnabled();
  await expect(question(page)).toBeHidden();

  // Nothing is clicked after the confirmation, so the app has to find out by itself what became of
  // the clean-up. The long timeout below leaves it time for that, and the user must not be told of
  // a failure.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: STORAGE_ROUTES.clear });
  await button(page, 'Clear Cached server files').click();
  await answer(page, 'Clear');
  await expect(button(page, 'Clear Cached server files')).toBeHidden({ timeout: 30_000 });
  await expect(page.getByText('36.0 MB can be freed. Chats and workspaces stay.')).toBeVisible();
  await expect(question(page)).toBeHidden();

  // A failed measurement shows its message beside the last known figures and does not wipe them,
  // which is why 36.0 MB is expected again.
  switches.spoilNextRequest({ hostId, kind: 'error', path: STORAGE_ROUTES.usage });
  await button(page, 'Measure again').click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeInViewport();
  await expect(page.getByText('36.0 MB can be freed. Chats and workspaces stay.')).toBeVisible();
  // Somebody else clears the logs.
  stateOf(app).of(Storage).clear('logs');
  // The host's state was changed directly, so the app learns of it only by measuring. The cached
  // files went earlier and the logs went now, which leaves nothing to free: the section
  // disappears, and the success also removes the message of the failed attempt.
  await button(page, 'Measure again').click();
  await expect(page.getByText('Clean up')).toBeHidden();
  await expect(page.getByText('The server could not do this. Try again.')).toBeHidden();
  // Several requests failed during this test, yet the console must be empty: failures that the app
  // handles are not to be reported there as errors.
  expect(consoleErrors).toEqual([]);
});

test('files are opened, and deleted once', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'server-settings/storage');
  await page.getByRole('button', { name: /^All files 23 files/ }).click();
  await expect(title(page, 'All files')).toBeVisible();
  // A `blob:` address means that the app has fetched the picture and made it into a local object.
  // Several rows may have one, hence `first()`.
  await expect(page.locator('img[src^="blob:"]:visible').first()).toBeVisible();
  await app.look('server-files');

  await fileRow(page, 'harbour-log.txt').click();
  await expect(page.getByText(/ferry 62 left pier 1/).first()).toBeVisible();
  await page.goBack();
  // The wait starts before the click and is awaited after it. If it started later, a quick
  // download could be over before anybody listens.
  const download = page.waitForEvent('download');
  await fileRow(page, 'speech.mp3').click();
  expect((await download).suggestedFilename()).toBe('speech.mp3');
  // A file over the limit ends in an explanation, not in a download, and the row stays for the
  // deletion below.
  await fileRow(page, 'panorama.jpg').click();
  await expect(question(page)).toContainText('too large for the phone');
  await answer(page, 'OK');

  await button(page, 'Delete panorama.jpg').click();
  await expect(question(page)).toContainText(
    'panorama.jpg will be deleted from the server’s disk.',
  );
  await answer(page, 'Keep');
  // A refused deletion keeps the button named 'Delete', which the next step relies on.
  switches.spoilNextRequest({ hostId, kind: 'error', path: STORAGE_ROUTES.deleteFile });
  await button(page, 'Delete panorama.jpg').click();
  await answer(page, 'Delete');
  await expect(question(page)).toContainText('Could not delete the file');
  await answer(page, 'Close');

  // 'Delete' is confirmed only once here. When the app has found out that the file is gone, the
  // row's button changes from 'Delete' to 'Remove' without another click.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: STORAGE_ROUTES.deleteFile });
  await button(page, 'Delete panorama.jpg').click();
  await answer(page, 'Delete');
  // A message still names it.
  await button(page, 'Remove panorama.jpg').click({ timeout: 30_000 });
  // Removing asks a question of its own, since it concerns the entry that is left and no longer
  // the file on the disk.
  await expect(question(page)).toContainText(
    'The message that it came with will stay in the chat.',
  );
  await answer(page, 'Remove');
  await expect(page.getByText('panorama.jpg')).toBeHidden();
});

test('an agent has its own files, and a member can only look at them', async ({ page, app }) => {
  await signInByLink(page, app);
  await open(page, app, 'agent-info/mira');
  await page.getByRole('button', { name: /^Files/ }).click();
  // The tenth is left open, so that 180.0 up to 180.9 MB match, but 181.0 does not. The count of
  // files below is open too, while that of the messages is fixed.
  await expect(page.getByText(/^Mira uses 180\.\d MB$/)).toBeVisible();
  await expect(page.getByText(/^\d+ files · 137 messages$/)).toBeVisible();
  await expect(page.getByText('36 KB · From the agent · Not found')).toBeVisible();
  await app.look('agent-files');
  await button(page, 'Delete speech.mp3').click();
  await answer(page, 'Delete');
  // The row outlives its file here as well: the same place now offers to remove the entry.
  await expect(button(page, 'Remove speech.mp3')).toBeVisible();

  await open(page, app, 'agent-info/bruno/files');
  await expect(page.getByText(/Files that you send to Bruno/)).toBeVisible();
  // The fourth argument switches to the other server. Its page must explain that an update is
  // needed, where an empty list would look as if nothing were stored.
  await open(page, app, 'server-settings/storage', library);
  await expect(page.getByText('Update Dovik on this server to see stored files.')).toBeVisible();
});

test('of thousands of files, a member sees the largest, and can delete nothing', async ({
  page,
  app,
}) => {
  // The files are added before the sign-in, so that the app's first measurement already counts
  // them.
  stateOf(app).of(Storage).fill(2000, 'mira');
  await signInByLink(page, app, 'chiyo@example.com');
  await open(page, app, 'server-settings/storage');
  await expect(page.getByText('44.0 GB free on this disk')).toBeVisible();
  await expect(page.getByText('Clean up')).toBeHidden();
  await expect(page.getByText('Only the largest files are shown.')).toBeVisible();
  // The row tells the full number, 2000, although the list behind it holds only the largest files.
  await page.getByRole('button', { name: /^All files 2000 files/ }).click();
  await expect(fileRow(page, 'harbour-log.txt')).toBeVisible();
  // The row above was awaited first. On a page that is still loading, a count of zero would hold
  // for the wrong reason.
  await expect(page.getByRole('button', { name: /^(Delete|Remove) / })).toHaveCount(0);
});

test('a server gets another time zone', async ({ page, app, consoleErrors }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'server-settings/timezone');
  await button(page, 'Back').click();
  // What lies beneath a page that was opened by its address is about the same server.
  await page.getByRole('button', { name: /^Time zone Automatic/ }).click();
  // The name is the beginning of a pattern, so whatever text follows it in the row does not
  // matter. Signs with a meaning in regular expressions are not escaped here.
  const zone = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  await expect(zone('Automatic Server time zone: Europe/Berlin')).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  const search = page.getByRole('searchbox', { name: 'Search time zones' });
  // The three searches cover a term that fits too many zones, one that fits none, and words in
  // another order: 'york new' has to find America/New York.
  await search.fill('a');
  await expect(page.getByText('Type more of the name to see other time zones.')).toBeVisible();
  await search.fill('nowhere');
  await expect(page.getByText('No time zone matches your search.')).toBeVisible();
  await search.fill('york new');
  switches.spoilNextRequest({ hostId, kind: 'error', path: HOST_TIMEZONE_ROUTES.update });
  await zone('America/New York').click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  // The mark must not move to the new zone before the server has accepted it.
  await expect(zone('America/New York')).not.toHaveAttribute('aria-pressed', 'true');
  // When the request is lost, the row stays disabled until the app knows the outcome. Waiting for
  // it to be enabled comes first, because the mark is only final then.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: HOST_TIMEZONE_ROUTES.update });
  await zone('America/New York').click();
  await expect(zone('America/New York')).toBeEnabled({ timeout: 30_000 });
  await expect(zone('America/New York')).toHaveAttribute('aria-pressed', 'true');
  await app.look('server-timezone');

  await button(page, 'Clear search').click();
  // Without the search the list is a different one, and the chosen zone has to be in it too.
  await expect(zone('America/New York')).toHaveAttribute('aria-pressed', 'true');
  // The settings page showed 'Automatic' when it was left, so this checks that it takes over the
  // new zone.
  await button(page, 'Back').click();
  await expect(page.getByRole('button', { name: /^Time zone America\/New York/ })).toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('sites are opened and deleted', async ({ page, app, context }) => {
  const { switches } = app.platform;
  // The route belongs to the context and not to the page, because a site opens in a popup, which
  // is a page of its own. The browser answers these addresses itself, so no site has to exist.
  await context.route('https://*.vosel-sites.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Ahoy' }),
  );
  await signInByLink(page, app);
  await open(page, app, 'server-settings');
  await page.getByRole('button', { name: /^Sites 3 of 5/ }).click();
  await expect(page.getByText('3 of 5 sites in use')).toBeVisible();
  await app.look('server-sites');
  const site = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

  await site('Ahoy, Tickets!').click();
  // The popup opens on the answer to the question, so the wait must be in place before that and
  // not before the click on the site.
  const popup = page.waitForEvent('popup');
  await answer(page, 'Open');
  const opened = await popup;
  await expect(opened).toHaveURL('https://ahoy-tickets.vosel-sites.example/');
  await opened.close();
  // Its address has no certificate.
  await site('Pier 3').click();
  await answer(page, 'Open');
  await expect(page.getByText('Could not open this site. Try again.')).toBeVisible();

  await site('Summer party 2026').click();
  // An array compares the whole list in order: this site can be deleted, but there is no 'Open'
  // for it.
  await expect(question(page).getByRole('button')).toHaveText(['Cancel', 'Delete']);
  await answer(page, 'Delete');
  await expect(question(page)).toContainText('The site will go offline for everyone.');
  // The first 'Delete' only leads to a second question. The second one sends the request, so the
  // loss can be prepared between the two.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: HOSTED_SITES_ROUTES.remove });
  await answer(page, 'Delete');
  await expect(site('Summer party 2026')).toBeHidden({ timeout: 30_000 });
  // The message was left by the site that failed to open, and a later success must take it away.
  await expect(page.getByText('Could not open this site. Try again.')).toBeHidden();
  // The page shows what the app believes. The host's own list proves that the site was deleted
  // there.
  expect(stateOf(app).of(HostedSites).list.sites).toHaveLength(5);
});

test('a member opens a site at once, and only those that are there', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await open(page, app, 'server-settings/sites');
  const site = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  // These entries stay in the list but cannot be opened by a member, whereas the owner could open
  // a dialog for the first of them.
  for (const name of ['Summer party 2026', 'Free tickets!!!', 'test.vosel-sites']) {
    await expect(site(name)).toBeDisabled();
  }
  const popup = page.waitForEvent('popup');
  // No question comes between the click and the popup, unlike for the owner, who has to choose
  // 'Open' first.
  await site('Hafenfest 2027').click();
  await (await popup).close();
});

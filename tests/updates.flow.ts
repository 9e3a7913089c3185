/*
 * Plays through a server's updates page in a browser while the test steers the simulated platform
 * behind it. Each test signs in, opens the page and then mixes clicks with calls on `switches`,
 * which spoil a request, make an update fail or push a new state to the open page. Results are
 * read from the page's words, and in one place from the platform's registry. Studio is the server
 * unless a test names another.
 */
import type { Page } from '@playwright/test';
import { HOST_UPDATE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-update-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop } = HOSTS;
const { hostId } = studio;

/**
 * Waiting for the title keeps the next steps from acting on a page that is still loading. A second
 * call loads the page afresh within the same session.
 */
async function openUpdates(page: Page, app: RunningApp, serverId: string = hostId): Promise<void> {
  await page.goto(`${app.url}/server-settings/updates?serverId=${serverId}`);
  await expect(title(page, 'Software updates')).toBeVisible();
}

/**
 * Searches the dialog alone, because the page beneath has an 'Update' button too. Without `exact`,
 * Playwright would also accept a longer name such as 'Update now'.
 */
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

/** Notes every sentence that tells of trouble, however short it stands there. */
const watchForTrouble = (page: Page) =>
  page.evaluate(() => {
    const seen = new Set<string>();
    const look = () => {
      // Takes the first match up to the next full stop: 'Could not connect. Try again.' is noted
      // as 'Could not connect'. Without a match the empty array leaves `trouble` undefined.
      const [trouble] =
        /(could not|can’t|not connected)[^.]*/i.exec(document.body.textContent) ?? [];
      if (trouble) seen.add(trouble);
    };
    new MutationObserver(look).observe(document.body, { subtree: true, childList: true });
    // The set lives in the page, so a navigation loses it together with this function. It is
    // handed out as an array, which passes through `evaluate` unchanged.
    Object.assign(window, { troubleSeen: () => [...seen] });
  });
/**
 * Needs `watchForTrouble` to have run in the same document; otherwise the function is not on
 * `window` and the call rejects.
 */
const troubleSeen = (page: Page) =>
  page.evaluate(() => (window as unknown as { troubleSeen(): string[] }).troubleSeen());

test('an update waits for the agents, is called off, and then installed at once', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openUpdates(page, app);
  await expect(page.getByText('Version 2.5.0 is available.')).toBeVisible();
  await watchForTrouble(page);
  await button(page, 'Check for updates').click();
  await expect(button(page, 'Checking for updates…')).toBeDisabled();
  await expect(button(page, 'Check for updates')).toBeEnabled();

  await button(page, 'Update').click();
  await answer(page, 'When not in use');
  await expect(page.getByText('Downloading version 2.5.0:')).toBeVisible();
  await expect(page.getByText('asked for this update. Waiting for an agent')).toBeVisible();
  await button(page, 'Cancel update').click();
  // Calling the update off keeps the download: the page offers to install it, not to fetch it
  // again.
  await expect(page.getByText('Version 2.5.0 is ready to install.')).toBeVisible();

  // The server goes before it has answered.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: HOST_UPDATE_ROUTES.start });
  await button(page, 'Update').click();
  await expect(page.getByText('The update has been downloaded and needs a restart.')).toBeVisible();
  await answer(page, 'Update now');
  // Asks the registry, since the restart must really have begun before the new version on the page
  // proves anything.
  await expect.poll(() => app.platform.registry.get(hostId)?.online).toBe(false);
  // The settings beneath this page say the same.
  const version = page.getByText('Version 2.5.0', { exact: true }).last();
  await expect(version).toBeVisible({ timeout: 30_000 });
  await expect(page.getByText('Studio is up to date.')).toBeVisible();
  // Neither the lost answer nor the restart may have shown a sentence of trouble, not even one
  // that was gone before the next check.
  expect(await troubleSeen(page)).toEqual([]);
  expect(consoleErrors).toEqual([]);
});

test('switches hold although their answer got lost, and a failure is told', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const checkInVain = async () => {
    const path = HOST_UPDATE_ROUTES.check;
    // Armed before the click, as it spoils the next request to this path.
    switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
    await button(page, 'Check for updates').click();
    await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  };
  await signInByLink(page, app);
  await openUpdates(page, app);
  await expect(page.getByText('Version 2.5.0 is available.')).toBeVisible();
  await checkInVain();
  switches.spoilNextRequest({ hostId, kind: 'lost', path: HOST_UPDATE_ROUTES.settings });
  const automatic = page.getByRole('switch', { name: 'Download updates automatically' });
  await automatic.click();
  // The switch turns off at once, stays locked until the app knows the outcome, and must not have
  // jumped back by then.
  await expect(automatic).not.toBeChecked();
  await expect(automatic).toBeEnabled({ timeout: 30_000 });
  await expect(automatic).not.toBeChecked();

  switches.failNextUpdate({ hostId, code: 'install_failed' });
  // Starting from 'ready' leaves out the download, so the failure armed above strikes the
  // installation.
  switches.changeUpdates({ hostId, update: { phase: 'ready' } });
  await button(page, 'Update').click();
  await answer(page, 'Update now');
  await expect(page.getByText('Studio could not install the update.')).toBeVisible();
  await expect(button(page, 'Update')).toBeDisabled();

  await checkInVain();
});

test('a member may ask for an update, but not where others install it, nor for none', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app, 'ivo@example.com');
  await openUpdates(page, app);
  await expect(page.getByRole('switch')).toHaveCount(0);
  await button(page, 'Update').click();
  await expect(page.getByRole('alertdialog')).toContainText('will restart when it is not in use');
  // A member gets no choice of time, just a yes or no to a restart when nobody is using the
  // server.
  await expect(page.getByRole('alertdialog').getByRole('button')).toHaveCount(2);
  await answer(page, 'Update');
  await expect(page.getByText('Ivo asked for this update.')).toBeVisible();
  await expect(button(page, 'Cancel update')).toBeHidden();
  // Reaches the page while it is open. A `restart` of null takes back the member's request, and
  // the disabled remote updates must hide 'Update' altogether.
  switches.changeUpdates({
    hostId,
    update: { phase: 'available', restart: null, remoteUpdates: 'disabled' },
    release: { method: 'self-update', phase: 'unavailable' },
  });
  await expect(page.getByText('Updates from other devices are off')).toBeVisible();
  await expect(button(page, 'Check for updates')).toBeDisabled();
  await expect(button(page, 'Update')).toBeHidden();

  switches.changeUpdates({
    hostId,
    update: { phase: 'up-to-date', availableVersion: '2.4.0', remoteUpdates: 'allowed' },
  });
  await openUpdates(page, app);
  await expect(page.getByText('Studio is up to date.')).toBeVisible();
  // Unlike the case above, the button is there but can't be pressed.
  await expect(button(page, 'Update'), 'the server has this version').toBeDisabled();
});

test('a server that others update tells how, and looks for its release', async ({ page, app }) => {
  await signInByLink(page, app);
  await openUpdates(page, app, workshop.hostId);
  await expect(page.getByText('Dovik runs in a container.')).toBeVisible();
  await button(page, 'Check for updates').click();
  await expect(page.getByText(`${workshop.name} is up to date.`)).toBeVisible();
  await expect(page.getByRole('switch')).toHaveCount(0);
});

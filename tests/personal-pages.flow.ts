/*
 * Tests the pages that belong to the user more than to one server: routine ideas, purchases, and
 * what somebody without a server sees. Each test starts in the app, goes there through the tabs,
 * and checks the page against a state of the platform, which `switches` changes by taking hosts
 * offline or spoiling an answer. Locators search anew at each use, so one made early still works
 * after going to another page and back.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chooseServer, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, library } = HOSTS;

test('a ready-made routine is added to an agent once, however often it is pressed', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await tab(page, 'Today').click();
  await button(page, 'Routine ideas').click();
  const mira = page.getByRole('button', { name: 'Mira', exact: true });
  const otto = page.getByRole('button', { name: 'Otto', exact: true });
  // Waits until the agents are listed. Both can be there at once, and `first` keeps the locator
  // from failing on two matches.
  await expect(mira.or(otto).first()).toBeVisible();
  await otto.click();
  const review = page.getByRole('button', { name: /^Weekly review/ });
  await review.click();
  await expect(page.getByText('The routine has been added.')).toBeVisible();
  // The second press is answered with another message, and the single switch on the agent's own
  // page shows that no second routine was made.
  await review.click();
  await expect(page.getByText('The agent already has this routine.')).toBeVisible();
  await app.look('personal-routines');
  await page.getByRole('button', { name: 'Routines Otto' }).click();
  await expect(page).toHaveURL(/\/agent-info\/otto\/routines/);
  await expect(page.getByRole('switch', { name: /Weekly review/ })).toHaveCount(1);
  await page.goBack();

  // The page is open already, so it has to notice the loss and disable the button without being
  // loaded again.
  app.platform.switches.takeHostOffline({ hostId: studio.hostId });
  await expect(page.getByText('You can continue once it is back.')).toBeVisible();
  await expect(review).toBeDisabled();
});

test('members see which routines there are, and who can add them', async ({ page, app }) => {
  await signInByLink(page, app);
  await chooseServer(page, library.name);
  await tab(page, 'Today').click();
  await button(page, 'Routine ideas').click();
  await expect(page.getByText('Only owners and admins')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Research/ })).toBeDisabled();
});

test('what was bought is listed without any server', async ({ page, app }) => {
  const { hosts, switches } = app.platform;
  await signInByLink(page, app);
  // With every host away, the list can come from the platform alone.
  for (const hostId of hosts.keys()) switches.takeHostOffline({ hostId });
  // Spoils the first answer, so the page shows its error; "Retry" then gets the real list.
  switches.spoilNextAnswer({ kind: 'error', status: 500, path: '/v1/store/owned' });
  await tab(page, 'Me').click();
  await button(page, 'Purchases').click();
  await expect(page.getByText('Could not load what you have bought.')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByText('Everything for a pier of your own.')).toBeVisible();
  await expect(page.getByText('No longer available')).toBeVisible();
  await app.look('owned-library');
  await button(page, 'Gezeitentafeln').click();
  await expect(page).toHaveURL(
    /\/marketplace-listing\?(?=.*kind=skill)(?=.*id=tide-tables)(?=.*versionId=tide-tables-3)/,
  );
  await page.goBack();
  await expect(title(page, 'Purchases')).toBeVisible();
});

test('who has no server yet is told how to get one, and of none that is gone', async ({
  page,
  app,
}) => {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', app.platform.pairingLink('dana@example.com'));
  await button(page, 'Connect').click();
  await button(page, 'Skip').click();
  await tab(page, 'Me').click();
  // Each round has to end on "Me", where the next button is. The first "Back" leaves the servers,
  // the second leaves the page itself; `last` picks the button of the page on top.
  for (const name of ['Memory', 'Routine ideas']) {
    await button(page, name).click();
    await expect(title(page, name)).toBeVisible();
    await expect(page.getByText('This server is no longer available.')).toBeHidden();
    await button(page, 'Go to servers').last().click();
    await expect(title(page, 'Servers')).toBeVisible();
    await button(page, 'Back').last().click();
    await button(page, 'Back').last().click();
  }
});

/*
 * Follows links that reach the app from outside and checks on which screen the user ends up. A
 * link comes in two ways: as an address that the page loads, or as a 'systemlink' event sent to
 * the app while it runs. Tests that need an account get one from a pairing link first, by pressing
 * Connect or through signInByLink. Failing or held answers stretch the moments in between, so that
 * pressing twice or going back can be tried there.
 */
import { expect, test } from './app';
import { button, chatRow, chats, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

test('a link that needs an account says why, and can be left', async ({ page, app }) => {
  await page.goto(`${app.url}/marketplace/skills/notes`);
  await expect(page.getByText('Sign in to see what this link leads to.')).toBeVisible();
  await app.look('link-sign-in');
  await button(page, 'Get a code by e-mail').click();
  await expect(title(page, 'Sign in by e-mail')).toBeVisible();
  await sendToApp(page, 'backbutton');
  // The back button has closed just the e-mail step, so the page of the link is there again with
  // its Cancel.
  await button(page, 'Cancel').click();
  await expect(title(page, 'Meet your agents')).toBeVisible();
});

test('an opened pairing link signs in when the user agrees, and only once', async ({
  page,
  app,
}) => {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  const link = app.platform.pairingLink();
  await sendToApp(page, 'systemlink', link);
  // Set before the press, so that the first Connect fails and the second one, on the same screen,
  // goes through.
  await app.platform.switches.spoilNextAnswer({ kind: 'error', path: '/v1/mobile-auth/redeem' });
  await button(page, 'Connect').click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await button(page, 'Connect').click();
  await expect(chats(page)).toBeVisible();

  // The same link once more, now with a session: it may offer a way out but no second sign-in.
  await sendToApp(page, 'systemlink', link);
  await expect(page.getByText('This phone is already signed in.')).toBeVisible();
  await expect(button(page, 'Connect')).toHaveCount(0);
  await button(page, 'Close').click();
  await expect(chats(page)).toBeVisible();
  await page.goto(`${app.url}/sign-in`);
  await expect(chats(page), 'there is nothing to sign in to').toBeVisible();
  await page.goto(`${app.url}/nowhere`);
  await button(page, 'Close').click();
  await expect(chats(page)).toBeVisible();
});

test('nobody leaves a pairing that is under way', async ({ page, app }) => {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', app.platform.pairingLink());
  // Replaced by the resolver of the promise below once the request is held. Called earlier it
  // would do nothing, and the request would then stay held.
  let answer = () => {};
  await page.route('**/v1/mobile-auth/redeem', async (route) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    await route.continue();
  });
  await button(page, 'Connect').click();
  await expect(button(page, 'Connecting…')).toBeVisible();
  // Two ways back are tried, the browser's history and the button. Neither may take the user away
  // from the running request.
  await page.goBack();
  await button(page, 'Back').click();
  await expect(button(page, 'Connecting…')).toBeVisible();
  answer();
  await expect(chats(page)).toBeVisible();
});

test('whoever leaves a link finds the servers connected, and nothing above them', async ({
  page,
  app,
}) => {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', app.platform.pairingLink());
  await button(page, 'Connect').click();
  await expect(chatRow(page, 'Mira')).toBeVisible();
  const openDevices = async () => {
    await tab(page, 'Me').click();
    await button(page, 'Your devices').click();
    await expect(title(page, 'Your devices')).toBeVisible();
  };

  await openDevices();
  // The link arrives while a screen lies above the chats. Close must lead to the chats and take
  // that screen away too, not uncover it again.
  await sendToApp(page, 'systemlink', 'https://example.com');
  await button(page, 'Close').click();
  await expect(chats(page)).toBeVisible();
  await expect(title(page, 'Your devices')).toHaveCount(0);
  // The address follows a moment later.
  await expect(page).not.toHaveURL(/incoming-link/);
  // A single step back leaves the app, which shows that neither the devices nor the link stayed in
  // the history. The page was at about:blank before the first goto.
  await page.goBack();
  await expect(page, 'this is the first screen').toHaveURL('about:blank');

  await page.goForward();
  await openDevices();
  await sendToApp(page, 'systemlink', 'vosel-bot://');
  await expect(chats(page), 'where the app starts').toBeVisible();
});

test('changes that are not saved are lost to a link only if the user says so', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  // Without exact, Playwright would also take longer labels that contain the word.
  const name = page.getByLabel('Name', { exact: true });
  const answer = (text: string) =>
    page.getByRole('alertdialog').getByRole('button', { name: text }).click();
  // The form is opened by a link as well, here a bare path, and gets a name so that there is
  // something to lose.
  const startAgent = async () => {
    await sendToApp(page, 'systemlink', '/add-agent');
    await name.fill('Wilma');
  };
  const invitation = app.platform.invitationLink();
  await startAgent();
  await sendToApp(page, 'systemlink', invitation);
  // Keeping the form drops the link, so the invitation has to be sent again before the other
  // answer can be tried.
  await answer('Keep editing');
  await expect(name).toHaveValue('Wilma');
  await sendToApp(page, 'systemlink', invitation);
  await answer('Discard');
  await expect(page.getByRole('textbox', { name: 'Invitation link' })).toHaveValue(invitation);
  await button(page, 'Back').click();
  await expect(chats(page)).toBeVisible();

  await startAgent();
  // For a link that leads nowhere the question comes later: its page opens first, and Close asks
  // about the form left behind.
  await sendToApp(page, 'systemlink', 'vosel-bot://nowhere');
  await button(page, 'Close').click();
  await answer('Discard');
  await expect(chats(page)).toBeVisible();
});

test('the list of chats opens from outside, however often', async ({ page, app }) => {
  await signInByLink(page, app);
  // The same link is sent twice in one session, and the second must work like the first. The chats
  // are hidden before each, so it is the link that brings them.
  for (const home of ['Today', 'Me']) {
    await tab(page, home).click();
    await expect(chats(page)).toBeHidden();
    await sendToApp(page, 'systemlink', 'vosel-bot://live-activity?list=1');
    await expect(chats(page)).toBeVisible();
  }
});

// Nobody is signed in here, so Close leads to the welcome screen and not to the chats.
for (const path of ['/agents/unknown', '/nowhere', '/_sitemap']) {
  test(`${path} is explained, and leads back into the app`, async ({ page, app }) => {
    await page.goto(app.url + path);
    await expect(title(page, 'This link does not work')).toBeVisible();
    await button(page, 'Close').click();
    await expect(title(page, 'Meet your agents')).toBeVisible();
  });
}

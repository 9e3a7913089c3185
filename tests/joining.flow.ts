/*
 * Follows an invitation to the greenhouse server from a typed, opened or scanned link to the
 * connection. The first flow holds back the answer to the joining request, to look at the page
 * while it waits. The second carries a link across the sign-in and replaces it with a scanned one,
 * and the third goes through what can go wrong. The platform makes the links, and its switches
 * take the host away or spoil an answer at the moment a step needs it.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { call, signIn as signInPhone } from '../dev/test-phone';
import { expect, test } from './app';
import { button, chats, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { greenhouse } = HOSTS;

const field = (page: Page) => page.getByRole('textbox', { name: 'Invitation link' });
const joinButton = (page: Page) => button(page, 'Join server');

test('an invitation is typed, looked at, joined once and followed until the server is there', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/add-server`);
  await field(page).fill('Come and see our plants!');
  // Wrong text disables the button at once, but the complaint waits for Enter, so nobody is
  // scolded while still typing.
  await expect(joinButton(page)).toBeDisabled();
  const complaint = page.getByText('This is not an invitation.');
  await expect(complaint).toBeHidden();
  await field(page).press('Enter');
  await expect(complaint).toBeVisible();
  // The spaces stand for a careless paste and must not spoil the link.
  await field(page).fill(` ${app.platform.invitationLink()} `);
  await expect(page.getByText(greenhouse.name)).toBeVisible();
  await expect(page.getByText(/^Member · Expires on /)).toBeVisible();
  await app.look('join-preview');

  // The method of each request is kept, because only a POST joins, and the count at the end looks
  // for that alone.
  const accepted: string[] = [];
  let answer = () => {};
  await page.route('**/v2/remote/invites/accept', async (route) => {
    accepted.push(route.request().method());
    // The request is held until the test calls answer(), which keeps the page in its joining state
    // for as long as the checks need.
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    await route.continue();
  });
  // With the host away, the invitation can be accepted but not yet lead to a connection. This lets
  // the flow see the two states one after the other.
  app.platform.switches.takeHostOffline(greenhouse);
  // A double click and an Enter are three tries to join, and exactly one request may come of them.
  await joinButton(page).dblclick();
  await field(page).press('Enter');
  await expect(button(page, 'Joining…')).toBeVisible();
  // The page takes a tenth of a second to hold the browser's button, and no hand is faster.
  await page.waitForTimeout(300);
  // Both ways out are tried, the browser's and the app's own, while the answer is still held back.
  await page.goBack();
  await button(page, 'Back').click();
  await expect(button(page, 'Joining…'), 'nobody leaves while joining').toBeVisible();
  answer();
  await expect(page.getByRole('heading', { name: 'Invitation accepted' })).toBeVisible();
  // The page is not touched after this. It has to find the host again by itself.
  app.platform.switches.bringHostBack(greenhouse);
  await expect(page.getByText(`You are connected to ${greenhouse.name}.`)).toBeVisible({
    timeout: 20_000,
  });
  await app.look('join-connected');
  expect(accepted.filter((method) => method === 'POST')).toHaveLength(1);
  await button(page, 'Done').click();
  await expect(chats(page)).toBeVisible();
  await expect(page.getByText('Fern').first()).toBeVisible();
});

test('an invitation waits for the sign-in, and a scanned one takes its place', async ({
  page,
  app,
}) => {
  const { pairingLink, invitationLink } = app.platform;
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // The link is kept in a constant, because the field must later hold this very one and not just
  // any invitation.
  const opened = invitationLink();
  // Nobody is signed in yet, so the app has to remember the link while the user pairs the phone.
  await sendToApp(page, 'systemlink', opened);
  await button(page, 'Paste a pairing link').click();
  await page.getByRole('textbox', { name: 'Pairing link' }).fill(pairingLink());
  await button(page, 'Connect').click();
  await expect(field(page)).toHaveValue(opened);
  await expect(page.getByText(greenhouse.name)).toBeVisible();

  await button(page, 'Scan QR code').click();
  await button(page, 'Enter link instead').click();
  await expect(title(page, 'Join a server')).toBeVisible();
  // A visit to the scanner without a scan must leave the earlier link in place.
  await expect(field(page), 'it is still there').toHaveValue(opened);

  await button(page, 'Scan QR code').click();
  await expect(title(page, 'Scan invitation')).toBeVisible();
  // The scanner is fed through a text field with the same label as the one for the link. The last
  // match is taken, as the join page may still lie beneath.
  const camera = field(page).last();
  // A pairing link is a real link of the app, but of the wrong kind, so the scanner has to turn it
  // down.
  await camera.fill(pairingLink());
  await camera.press('Enter');
  await expect(page.getByText('This QR code is not a Dovik invitation.')).toBeVisible();
  await button(page, 'Scan again').click();
  const scanned = invitationLink();
  await camera.fill(scanned);
  await camera.press('Enter');
  await expect(title(page, 'Join a server')).toBeVisible();
  await expect(field(page)).toHaveValue(scanned);
  await joinButton(page).click();
  await button(page, 'Done').click();
  await expect(chats(page, greenhouse.name)).toBeVisible();

  await sendToApp(page, 'systemlink', invitationLink(HOSTS.studio.hostId));
  await expect(page.getByText(HOSTS.studio.name, { exact: true })).toBeVisible();
  // The opened link has been shown once, and a reload must not bring it back.
  await page.reload();
  await expect(field(page), 'a link is taken once').toHaveValue('');
  await button(page, 'Back').click();
  await expect(chats(page, greenhouse.name)).toBeVisible();
});

test('what keeps somebody from joining is said, and can be tried again', async ({ page, app }) => {
  const { accountOrigin, invitationLink, switches } = app.platform;
  await signInByLink(page, app);
  const { search } = new URL(invitationLink());
  // Only the value of "api" is exchanged, up to the next "&". The rest of the invitation stays as
  // it was, so the complaint can come only from the other service.
  const elsewhere = search.replace(/api=[^&]+/, 'api=https%3A%2F%2Fagents.home.example%2F');
  await sendToApp(page, 'systemlink', `vosel-bot://join${elsewhere}`);
  await expect(page.getByText('This invitation is for another account service.')).toBeVisible();
  await page.goto(`${app.url}/add-server/scan`);
  await button(page, 'Enter link instead').click();

  const used = invitationLink();
  const token = await signInPhone(accountOrigin, 'dana@example.com');
  const body = { token: new URL(used).searchParams.get('invite') };
  // Another account uses up the invitation first, directly at the service, so it is no longer
  // there for the user of the page.
  await call(accountOrigin, 'POST', '/v2/remote/invites/accept', { token, body });
  await field(page).fill(used);
  await expect(page.getByText('Invitation unavailable')).toBeVisible();
  await expect(button(page, 'Try again')).toBeVisible();

  const link = invitationLink();
  // The link is otherwise a fresh one, so a fingerprint that does not fit is the only reason left
  // to refuse it.
  await field(page).fill(link.replace(/fingerprint=[^&]+/, `fingerprint=${'x'.repeat(43)}`));
  await expect(page.getByText('Invitation unavailable')).toBeVisible();
  // All requests to the account service fail from here on. The same pattern is needed below to
  // lift this again.
  await page.route(`${accountOrigin}/**`, (route) => route.abort());
  await field(page).fill(link);
  await expect(button(page, 'Try again')).toBeVisible();
  await app.look('join-no-network');
  await page.unroute(`${accountOrigin}/**`);
  await button(page, 'Try again').click();
  await expect(joinButton(page)).toBeEnabled();

  // A refused request leaves the user outside, with the button still there for the next try.
  switches.spoilNextAnswer({ kind: 'error', path: '/v2/remote/invites/accept' });
  await joinButton(page).click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  // Here the answer is lost, so the page cannot tell from it whether the joining worked. It must
  // still end up connected.
  switches.spoilNextAnswer({ kind: 'lost', path: '/v2/remote/invites/accept' });
  await joinButton(page).click();
  const connected = page.getByText(`You are connected to ${greenhouse.name}.`);
  await expect(connected).toBeVisible();
  await page.goto(`${app.url}/add-server`);
  // The link has been used by this same account, so it leads to the connection and not to
  // "Invitation unavailable".
  await field(page).fill(link);
  await expect(connected, 'who has used it is in').toBeVisible();
});

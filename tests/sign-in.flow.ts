/*
 * Tests of the ways into the app and out of it: a code by e-mail, a pairing link, signing out here
 * and from another phone. The helpers at the top walk from the welcome page to the e-mail form and
 * read the code that the development build shows on the page. Much of the typing goes to the
 * keyboard and not to a field, so the tests also depend on the app putting the focus in the right
 * place. Other tests cover wrong input, failing requests, and the steps back through the screens.
 */
import type { Page } from '@playwright/test';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, tab, title } from './elements';
import { signInByLink, signOut } from './sign-in';

/**
 * Needs a phone that is signed out, since it begins at the buttons of the welcome page.
 */
async function openEmailSignIn(page: Page, app: RunningApp): Promise<void> {
  await page.goto(app.url);
  await button(page, 'Sign in another way').click();
  await button(page, 'Get a code by e-mail').click();
}

/** What the mail would say. */
async function sentCode(page: Page): Promise<string> {
  // From 'Development code: 22222222' the part after the colon and the space is taken. An empty
  // result means that the text did not have this form.
  const hint = await page.getByText('Development code: ').textContent();
  return hint?.split(': ')[1] ?? '';
}

/**
 * No field is picked before typing, so the app must have focused it. The code goes in as small
 * letters and without Enter: the app has to accept that spelling and send the code when it is
 * complete.
 */
async function signInByEmail(page: Page, app: RunningApp, email: string): Promise<void> {
  await openEmailSignIn(page, app);
  await page.keyboard.type(email);
  await page.keyboard.press('Enter');
  await page.getByText(`We sent a code to ${email}`).waitFor();
  await page.keyboard.type((await sentCode(page)).toLowerCase());
}

test('a new user is welcomed, signs in by e-mail, and stays signed in until the end', async ({
  page,
  app,
  consoleErrors,
}) => {
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeInViewport();
  await app.look('welcome');
  // The wheel acts on what lies under the mouse, so the pointer must be over the pages first.
  // Moving by 390 pixels sideways goes from the first page to the second.
  await title(page, 'Meet your agents').hover();
  await page.mouse.wheel(390, 0);
  await expect(page.getByRole('img', { name: 'Page 2 of 3' })).toBeVisible();
  await expect(title(page, 'Hand over the work')).toBeInViewport();

  await signInByEmail(page, app, MAIN_EMAIL);
  await expect(chats(page, HOSTS.studio.name)).toBeVisible();
  await expect(chatRow(page, 'Mira')).toBeVisible();
  await page.reload();
  await expect(chats(page, HOSTS.studio.name)).toBeVisible();

  await signOut(page);
  // An address from inside the app must lead a user who is signed out to the welcome page.
  await page.goto(`${app.url}/connected`);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // Copies the stored entries into a plain object and turns them into one text, so a single search
  // covers names and values, whatever key the app uses.
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(kept).not.toContain(MAIN_EMAIL);
  expect(kept).not.toContain('sessionToken');
  // Another user on the same browser must not see a server of the one before.
  await signInByEmail(page, app, 'new@example.com');
  await button(page, 'Skip').click();
  await expect(page.getByText('No servers yet')).toBeVisible();
  await expect(page.getByText(HOSTS.studio.name)).toBeHidden();
  await tab(page, 'Today').click();
  await expect(page.getByText('No servers yet').last(), 'nothing to choose from').toBeVisible();
  // Signing out may overtake what was just asked about the sessions of the servers; one logo is lost.
  const expected = /\(Unauthorized\) \S+\/v2\/remote\/sessions\b|\(Not Found\) \S+\/logo\b/;
  // Only errors outside the two expected kinds count, so a new sort of error still fails the test.
  expect(consoleErrors.filter((error) => !expected.test(error))).toEqual([]);
});

test('a phone that signed in by link is signed out from another one', async ({
  page,
  app,
  browser,
}) => {
  await signInByLink(page, app);
  // A new context has a storage of its own, so this page behaves like a second phone with the same
  // account.
  const other = await (await browser.newContext()).newPage();
  await signInByLink(other, app);
  await tab(other, 'Me').click();
  await button(other, 'Your devices').click();
  // The one that can be pressed: nobody signs out the phone in their own hand from here.
  await other.getByRole('button', { name: /^Chrome on / }).click();
  await other.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await expect(other.getByRole('button', { name: /^Chrome on / })).toHaveCount(0);
  await other.context().close();

  // Nothing is clicked or reloaded on the first phone: it has to notice by itself that it was
  // signed out.
  await expect(title(page, 'Meet your agents'), 'the hosts turn it away at once').toBeVisible();
  await expect(page.getByRole('alertdialog')).toContainText('You have been signed out.');
});

test('a code is scanned once, and a wrong one is explained', async ({ page, app }) => {
  await page.goto(app.url);
  await button(page, 'Connect your computer').click();
  // What a camera would read, a browser without one takes as a text.
  const camera = page.getByRole('textbox', { name: 'Pairing link' });
  await camera.fill('https://example.com');
  await camera.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Could not connect');
  await expect(page.getByText('This code or link can’t connect a phone.')).toBeVisible();
  // The right link is entered while the refusal is still shown, and Enter must not do anything
  // yet. After 'Scan again' the text is still in the field, so Enter alone is enough to connect.
  await camera.fill(app.platform.pairingLink());
  await camera.press('Enter');
  await expect(page.getByRole('alert'), 'nothing is read until the user asks').toBeVisible();
  await button(page, 'Scan again').click();
  await camera.press('Enter');
  await expect(chats(page)).toBeVisible();
});

test('each trouble on the way to a code says what to do next', async ({ page, app }) => {
  // Taken off its object, the function is called without `this` from here on, so it must not
  // depend on it.
  const { spoilNextAnswer } = app.platform.switches;
  const start = '/v1/auth/email/start';
  const verify = '/v1/mobile-auth/email/verify';
  await openEmailSignIn(page, app);
  const address = page.getByRole('textbox', { name: 'Your e-mail address' });
  await address.fill('ada@example');
  await address.press('Enter');
  await expect(page.getByText('Enter a valid e-mail address.')).toBeVisible();
  await expect(address, 'ready to be mended').toBeFocused();

  await address.fill('eve@example.com');
  // A wait of 90 seconds starts at 1:30. The pattern `1:\d\d` fits while at least a minute is
  // left, so the test has about half a minute to see it.
  spoilNextAnswer({
    kind: 'error',
    path: start,
    status: 429,
    code: 'rate_limited',
    retryAfterSeconds: 90,
  });
  await address.press('Enter');
  await expect(page.getByRole('button', { name: /^Try again in 1:\d\d$/ })).toBeDisabled();

  // The wait applied to the address before. With a new one the app tries at once, which the
  // message about the connection shows.
  await address.fill('eva@example.com');
  await page.context().setOffline(true);
  await address.press('Enter');
  await expect(page.getByText('Check your internet connection')).toBeVisible();
  await page.context().setOffline(false);
  await address.press('Enter');

  const code = page.getByRole('textbox', { name: 'Code from the e-mail' });
  await expect(code).toBeFocused();
  const sent = await sentCode(page);
  // The wrong code must not be the right one by chance: 22222222 is typed, unless that is what was
  // sent, and then 33333333.
  await page.keyboard.type(sent === '22222222' ? '33333333' : '22222222');
  await expect(page.getByText('That is not the right code.')).toBeVisible();
  await expect(code).toHaveValue('');
  // Prepared before the typing, as a complete code is sent without a further step. The signs are
  // moved by 0xfee0 to their full-width forms: '2' is 0x32 and becomes 0xff12, which the app has
  // to read as '2' again.
  spoilNextAnswer({ kind: 'error', path: verify, status: 503 });
  // As some keyboards of Asia write it.
  await code.pressSequentially(
    sent.replace(/./g, (sign) => String.fromCharCode(sign.charCodeAt(0) + 0xfee0)),
  );
  await expect(button(page, 'Retry')).toBeEnabled();
  // The code was kept after the failure of the server, so 'Retry' can send it again. This time it
  // is refused for good: the field is locked, and only a new code helps.
  spoilNextAnswer({ kind: 'error', path: verify, status: 400, code: 'sign_in_code_expired' });
  await button(page, 'Retry').click();
  await expect(page.getByText('This code has expired.')).toBeVisible();
  await expect(code).not.toBeEditable();
  await expect(page.getByRole('button', { name: /^Send again in 0:\d\d$/ })).toBeVisible();
});

test("the browser's back button takes one step back at a time", async ({ page, app }) => {
  await openEmailSignIn(page, app);
  await page.keyboard.type('eve@example.com');
  await page.keyboard.press('Enter');
  await expect(title(page, 'Check your inbox')).toBeVisible();
  await page.goBack();
  await expect(title(page, 'Sign in by e-mail')).toBeVisible();
  await page.goBack();
  await expect(title(page, 'Sign in')).toBeVisible();

  await button(page, 'Scan a QR code').click();
  await expect(title(page, 'Scan the code')).toBeVisible();
  // The reload forgets the steps taken so far, so the app starts at 'Sign in' and not at the
  // scanner. Going back from there must still end at the welcome page and not leave the app.
  await page.reload();
  await expect(title(page, 'Sign in'), 'a new start has no steps behind it').toBeVisible();
  await page.goBack();
  await expect(title(page, 'Meet your agents')).toBeVisible();
});

test('the keyboard is back at its control after a look at another screen', async ({
  page,
  app,
}) => {
  await page.goto(app.url);
  const opener = button(page, 'Connect your computer');
  // The button is pressed by key, so it has the focus when the screen changes. Without its return,
  // a keyboard user would have to start again from the top of the page.
  await opener.press('Enter');
  await button(page, 'Back').press('Enter');
  await expect(opener).toBeFocused();
});

/*
 * Plays the mailbox screen against the development platform, from strangers' mails and rules for
 * senders to an empty mailbox and a phone without a connection. The tests use the platform's
 * switches to spoil an answer, deliver a mail or end a session, then act on the page and read the
 * rows. A spoiled answer is set right before the press that it is meant for. What a row says, and
 * whether a failure is told, shows how the app took it.
 */
import type { Page } from '@playwright/test';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { expect, test } from './app';
import { button, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

const ADDRESS = 'ada.lovelace@vosel-mail.example';
const FAILED = 'Could not change the mailbox. Try again.';
/**
 * Allow, Block and Delete on a mail all ask under this path; removing a rule asks under the one
 * for senders.
 */
const MESSAGES = '/v2/mailbox/messages/';

/**
 * A plain string matches anywhere in a name. Patterns with ^ keep to its start, so 'Noor Haddad'
 * there doesn't take a row that names her further on.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function openMailbox(page: Page): Promise<void> {
  await tab(page, 'Me').click();
  await button(page, 'Mailbox').click();
  await expect(title(page, 'Mailbox')).toBeVisible();
}

/** Presses a row, and then what the question about it offers. */
async function choose(page: Page, name: string | RegExp, answer: string): Promise<void> {
  // The answer is looked for inside the dialog, as a row may contain the same word, such as a mail
  // with the subject 'Allow'.
  await row(page, name).click();
  await page.getByRole('alertdialog').getByRole('button', { name: answer, exact: true }).click();
}

test('strangers are let in or blocked, mails and rules go, and lost answers change nothing', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // The test reads the clipboard itself to compare it, which the browser refuses without this
  // permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signInByLink(page, app);
  await openMailbox(page);
  await row(page, /Copy address/).click();
  await expect(page.getByText('Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(ADDRESS);
  await expect(page.getByText('Copy address')).toBeVisible();
  await app.look('mailbox');

  await row(page, /^Noor Haddad/).click();
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('noor@harbour-press.example');
  await app.look('mailbox-stranger');
  // Starts listening before the press; a request that failed sooner would be missed, and the wait
  // would not end.
  const isLost = page.waitForEvent('requestfailed');
  switches.spoilNextAnswer({ kind: 'lost', path: MESSAGES });
  await question.getByRole('button', { name: 'Allow' }).click();
  await isLost;
  // Although the answer was lost, the mail has moved to the received ones and its sender has a
  // rule.
  await expect(row(page, /^Interview about .*Received · .*Noor Haddad/)).toBeVisible();
  await expect(row(page, /^noor@harbour-press.example.* Allowed/)).toBeVisible();

  switches.spoilNextAnswer({ kind: 'lost', path: MESSAGES });
  await choose(page, /^orders@.* No subject/, 'Block');
  // This was the last stranger, so the heading goes along with the row.
  await expect(page.getByText('Waiting for you')).toBeHidden();
  await expect(row(page, /^orders@.* Blocked/)).toBeVisible();
  switches.spoilNextAnswer({ kind: 'lost', path: MESSAGES });
  await choose(page, /^Tide tables/, 'Delete');
  await expect(row(page, /^Tide tables/)).toBeHidden();
  switches.spoilNextAnswer({ kind: 'lost', path: '/v2/mailbox/senders' });
  await choose(page, /^jonas@/, 'Remove');
  await expect(row(page, /^jonas@/)).toBeHidden();
  // Four answers were lost by now, and none of them may be told as a failure.
  await expect(page.getByText(FAILED)).toBeHidden();

  // An error, unlike a lost answer, is told. The row stays, so the same Delete can be pressed
  // again, and success takes the message away.
  switches.spoilNextAnswer({ kind: 'error', path: MESSAGES });
  await choose(page, /^Who has the key/, 'Delete');
  await expect(page.getByText(FAILED)).toBeVisible();
  await choose(page, /^Who has the key/, 'Delete');
  await expect(row(page, /^Who has the key/)).toBeHidden();
  await expect(page.getByText(FAILED)).toBeHidden();

  // Whose rule is gone is a stranger again.
  await sendToApp(page, 'appstate', 'background');
  // Both mails come while the app is in the background. One sender has lost his rule, the other is
  // still blocked.
  switches.receiveMail({ email: MAIN_EMAIL, from: 'jonas@pier-museum.example', subject: 'Me' });
  switches.receiveMail({ email: MAIN_EMAIL, from: 'orders@sailcloth-and-rope.example' });
  await sendToApp(page, 'appstate', 'active');
  // Waiting for this row first shows that the list has been read anew; otherwise the next check
  // could pass on the old one.
  await expect(row(page, /^jonas@.* Me$/)).toBeVisible();
  await expect(row(page, /^orders@.* No subject/)).toBeHidden();
});

test('a mail can’t pass for another one, nor push the others away', async ({ page, app }) => {
  const { switches } = app.platform;
  // Mails are delivered before the sign-in, so they are there when the mailbox is first read.
  const arrive = (from: string, name: string, subject = 'Hello') =>
    switches.receiveMail({ email: MAIN_EMAIL, from, name, subject });
  for (let index = 0; index < 60; index++) arrive(`crowd-${index}@example.org`, `No. ${index}`);
  arrive('long@example.org', 'W'.repeat(320), 'Long words '.repeat(180));
  arrive('lines@example.org', `Ada${'\n'.repeat(200)}Lovelace`);
  // U+202E turns the direction of the text after it, so 'ecalevoL' would be drawn as 'Lovelace'.
  arrive('turned@example.org', 'Ada \u202eecalevoL');
  // The name is somebody else's address and the subject a word from the buttons. The row has to
  // start with the real address all the same.
  arrive('false@example.org', 'jonas@pier-museum.example', 'Allow');
  await signInByLink(page, app);
  await page.goto(`${app.url}/settings/mailbox`);

  // The turning character is written out as its code, which leaves the letters in the order they
  // were sent.
  await expect(row(page, /^Ada U\+202EecalevoL/)).toBeVisible();
  await expect(row(page, /^Ada Lovelace/)).toBeVisible();
  // With the four mails that came after the crowd this makes 50; the other 14 of the 60 are not
  // listed.
  await expect(row(page, /^No\. /)).toHaveCount(46);
  // The name has 320 letters and the subject 1980 characters, so the row stays this low only if
  // they are cut.
  expect((await row(page, /^WWW/).boundingBox())?.height).toBeLessThan(220);
  await app.look('mailbox-harm');
  await row(page, /^WWW/).click();
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('long@example.org');
  // However long the mail's texts are, they may not push the answers off the screen.
  await expect(question.getByRole('button', { name: 'Allow' })).toBeInViewport();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await choose(page, /^false@.* Allow$/, 'Block');
  await expect(row(page, /^false@.* Blocked/)).toBeVisible();
});

test('a mailbox may be empty, and have no address', async ({ page, app }) => {
  await signInByLink(page, app, 'ben@example.com');
  await openMailbox(page);
  await expect(page.getByText('No mail yet')).toBeVisible();
  await expect(page.getByText('You have not allowed or blocked anyone yet.')).toBeVisible();
  await expect(row(page, /^ben@/)).toBeEnabled();
  await app.look('mailbox-empty');

  // Clears what the page has stored, so that the second account doesn't start from the session of
  // the first.
  await page.evaluate(() => localStorage.clear());
  await signInByLink(page, app, 'chiyo@example.com');
  await openMailbox(page);
  // Without an address the row shows dots in its place, and there is nothing to copy.
  await expect(row(page, /^…/)).toBeDisabled();
});

test('the mailbox says what it can’t read, keeps what it knows, and ends with the session', async ({
  page,
  app,
}) => {
  const unread = page.getByText('This phone has no internet connection.', { exact: true });
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  // The connection goes before the mailbox is first opened, so there are no known rows to fall
  // back on.
  await page.context().setOffline(true);
  await button(page, 'Mailbox').click();
  await expect(unread).toBeVisible({ timeout: 15_000 });
  await page.context().setOffline(false);
  // The rows come without a press once the phone is online again.
  await expect(row(page, /^Tide tables/)).toBeVisible();

  await page.context().setOffline(true);
  await choose(page, /^Tide tables/, 'Delete');
  await expect(page.getByText(FAILED)).toBeVisible({ timeout: 15_000 });
  await expect(unread, 'nothing is said twice').toBeHidden();
  // Opening the screen again makes it read again. That fails, but the rows known from before stand
  // beside the message.
  await button(page, 'Back').click();
  await button(page, 'Mailbox').click();
  await expect(row(page, /^Tide tables/), 'what is known stays').toBeVisible();
  await expect(unread).toBeVisible({ timeout: 15_000 });
  await page.context().setOffline(false);
  await expect(unread).toBeHidden();

  // The session ends on the platform while the mailbox is open, and the app has to leave the
  // screen by itself.
  app.platform.switches.signOut({ email: MAIN_EMAIL });
  await expect(title(page, 'Meet your agents')).toBeVisible();
});

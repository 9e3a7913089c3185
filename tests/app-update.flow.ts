/*
 * Checks how the app offers updates: a newer version in the store, the notes on what is new, and
 * code that has already reached the phone. The platform or a message to the app announces a
 * version, and the flows then put it off, fail it or accept it. Reloads stand for restarts and
 * show what the app remembers. Requests for the store and the notes are intercepted, so each
 * answer, failure or silence is chosen by the flow.
 */
import { expect, test } from './app';
import { button, chats, enterChat, sendToApp, visit } from './elements';
import { signInByLink } from './sign-in';

/**
 * The headings that the notes have to show, one for each kind of change the app knows.
 */
const GROUPS = [
  'Good to know',
  'New',
  'Changed',
  'Fixed',
  'Removed',
  'Going away soon',
  'Security',
];

test('a newer version is offered until the user puts it off, and the next one again', async ({
  page,
  context,
  app,
}) => {
  const { switches } = app.platform;
  const notice = (version: string) =>
    page.getByRole('heading', { name: `Dovik ${version} is here` });
  // Before the sign-in, so that the app can hear of the version on its first start.
  switches.offerVersion({ version: '1.2.0' });
  await signInByLink(page, app);
  await expect(notice('1.2.0')).toBeVisible();
  await app.look('update-notice');

  // Set on the context, not the page, because the store opens in a tab of its own and a route of
  // the page would not reach it.
  await context.route('https://play.google.com/**', (route) => route.fulfill({ body: 'Store' }));
  const store = await visit(page, button(page, 'Update'));
  expect(store.href).toContain('play.google.com/store/apps/details');
  // A browser returns null when it blocks a new window. The app has to notice and say so. The
  // reload further down undoes this.
  await page.evaluate(() => Object.assign(window, { open: () => null }));
  await button(page, 'Update').click();
  await expect(page.getByText('Could not start the update')).toBeVisible();
  await button(page, 'OK').click();

  await button(page, 'Later').click();
  await expect(notice('1.2.0')).toHaveCount(0);
  // Listens before the reload so as not to miss the answer. Without it, the missing notice could
  // just mean that the app had not asked yet.
  const answered = page.waitForResponse('**/v1/mobile/features?**');
  await page.reload();
  await answered;
  await expect(chats(page)).toBeVisible();
  await expect(notice('1.2.0')).toHaveCount(0);
  // Putting off 1.2.0 counts for that version alone, so 1.3.0 has to be offered again.
  switches.offerVersion({ version: '1.3.0' });
  await page.reload();
  await expect(notice('1.3.0')).toBeVisible();
});

test('what is new is told by kind, whatever the account service answers', async ({ page, app }) => {
  const { switches } = app.platform;
  switches.offerVersion({ version: '1.2.0' });
  await page.clock.install();
  await signInByLink(page, app);
  const sheet = page.getByRole('dialog', { name: 'What’s new' });
  const open = async () => {
    await button(page, 'What’s new').click();
    await expect(sheet).toBeVisible();
  };

  await page.route('**/v1/mobile/changelog?**', (route) => route.abort());
  // The first load fails, so nothing read earlier can fill the sheet, and the retry has to fetch
  // the notes.
  await open();
  await expect(sheet.getByText('Could not load what’s new.')).toBeVisible();
  await page.unroute('**/v1/mobile/changelog?**');
  await button(page, 'Retry').click();
  for (const group of GROUPS)
    await expect(sheet.getByText(group, { exact: true }).first()).toBeVisible();
  await expect(sheet.getByText('Thanks to'), 'a kind that the app does not know').toBeVisible();
  await expect(sheet.getByText('Jan 15, 2027')).toBeVisible();
  await expect(sheet.getByText('Version 1.1.0')).toBeVisible();
  // Neither the raw word nor a failed conversion may be shown in place of a date.
  await expect(sheet.getByText(/^soon$|Invalid/), 'a date that is none').toHaveCount(0);

  await page.route('**/v1/mobile/changelog?**', (route) => route.abort());
  await button(page, 'Close').last().click();
  await expect(sheet).toHaveCount(0);
  // Nine minutes. The notes can't be fetched now, so what appears is what was read before.
  await page.clock.fastForward('09:00');
  await open();
  await expect(sheet.getByText('Version 1.1.0'), 'what was read minutes ago').toBeVisible();

  // The failing route is still set, but the one added last is asked first, so this empty answer
  // wins.
  await page.route('**/v1/mobile/changelog?**', (route) =>
    route.fulfill({ json: { releases: [] } }),
  );
  await page.reload();
  await open();
  await expect(sheet.getByText('There are no notes on this version yet.')).toBeVisible();
});

test('code that is on the phone goes before the store, also once it was put off', async ({
  page,
  app,
}) => {
  app.platform.switches.offerVersion({ version: '1.2.0' });
  await signInByLink(page, app);
  const inStore = page.getByText('Dovik 1.2.0 is here');
  const ready = page.getByText('An update is ready');
  await expect(inStore).toBeVisible();
  await sendToApp(page, 'codeupdate', 'first');
  await expect(ready).toBeVisible();
  await expect(inStore).toHaveCount(0);
  await button(page, 'Later').click();
  await expect(ready).toHaveCount(0);
  // Putting off the code update must not bring the store notice back in its place.
  await expect(inStore).toHaveCount(0);

  await enterChat(page, 'Mira');
  const input = page.getByRole('textbox', { name: 'Message Mira' });
  await input.fill('Half a thought');
  await button(page, 'Add to the message').click();
  // Waits for the chooser before the click that opens it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Files').click();
  const buffer = Buffer.from('Tea');
  await (await chooser).setFiles({ name: 'list.txt', mimeType: 'text/plain', buffer });
  await expect(button(page, 'Remove list.txt')).toBeVisible();
  await button(page, 'Back').click();
  // The first update was put off, yet the next one is offered anew.
  await sendToApp(page, 'codeupdate', 'second');
  await button(page, 'Update').click();
  const question = page.getByRole('alertdialog');
  // The attached file would be lost in a restart, so the app asks first. Cancelling has to leave
  // it in the chat, where it is removed by hand below.
  await expect(question).toContainText('Restarting removes them.');
  await question.getByRole('button', { name: 'Cancel' }).click();
  await enterChat(page, 'Mira');
  await button(page, 'Remove list.txt').click();
  await button(page, 'Back').click();

  // No question comes this time, as the text alone is left and survives a restart. The wait is set
  // up first, since the click reloads the page.
  const restart = page.waitForEvent('load');
  await button(page, 'Update').click();
  await restart;
  // With the new code running, the store version is the one left to offer.
  await expect(inStore).toBeVisible();
  await enterChat(page, 'Mira');
  await expect(input).toHaveValue('Half a thought');
});

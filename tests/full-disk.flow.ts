/*
 * Browser tests of a message that is sent while its server is offline and the browser has too
 * little storage to keep it. Each test limits the quota over the browser's debugging session,
 * opens Mira's chat, takes her server away, sends, and reads the warning. Then the server comes
 * back, and the test asks the platform's own state whether the text arrived.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, loseServerOfMira } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('on a full disk a message still goes out, and the user learns that it is not saved', async ({
  page,
  app,
}) => {
  const { switches, hosts } = app.platform;
  // Before the page begins: later, the browser still counts on the room that there was.
  const disk = await page.context().newCDPSession(page);
  // The quota is in bytes and holds for the app's origin: one byte leaves room for nothing.
  await disk.send('Storage.overrideQuotaForOrigin', { origin: app.url, quotaSize: 1 });
  await signInByLink(page, app);
  await chatRow(page, 'Mira').click();
  await loseServerOfMira(page, app.platform);

  await page.getByRole('textbox', { name: /^Message / }).fill('Ahoy there');
  await button(page, 'Send').click();
  await expect(page.getByText(/^This phone could not save your unsent messages/)).toBeVisible();
  await app.look('outbox-full-disk');

  switches.bringHostBack({ hostId });
  // Gives undefined while the host or its chat is not there, which the poll takes as not yet
  // arrived and asks again.
  const arrived = () =>
    hosts
      .get(hostId)
      ?.state.chat('mira')
      .messages.map(({ text }) => text);
  await expect.poll(arrived, { timeout: 20_000 }).toContain('Ahoy there');
});

test('where a browser has room for the words of a message alone, they wait there for the user', async ({
  page,
  app,
}) => {
  const disk = await page.context().newCDPSession(page);
  // Between the two sizes that count here: the words fit, the file of 9,000,000 bytes does not.
  await disk.send('Storage.overrideQuotaForOrigin', { origin: app.url, quotaSize: 8_000_000 });
  await signInByLink(page, app);
  await chatRow(page, 'Mira').click();
  await loseServerOfMira(page, app.platform);
  await button(page, 'Add to the message').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Files').click();
  // Gives film-0.txt with 9,000,000 bytes and film-1.txt with 10, so one of the two is small
  // enough by itself.
  const files = [9_000_000, 10].map((size, index) => ({
    name: `film-${index}.txt`,
    mimeType: 'text/plain',
    buffer: Buffer.alloc(size, 'x'),
  }));
  await (await chooser).setFiles(files);
  await expect(button(page, 'Replace: film-1.txt')).toBeVisible();
  await page.getByRole('textbox', { name: /^Message / }).fill('Ahoy there');
  await button(page, 'Send').click();
  await expect(page.getByText(/^This phone could not save your unsent messages/)).toBeVisible();

  // Takes away what the page held in memory, so what shows from here on comes from storage.
  await page.reload();
  await page.getByText('Not sent. Tap to try again.').click();
  await expect(page.getByText('The file is no longer available.')).toBeVisible();
  await app.look('outbox-lost-file');
  app.platform.switches.bringHostBack({ hostId });
  await button(page, 'Retry').click();
  const arrived = () => app.platform.hosts.get(hostId)?.state.chat('mira').messages.at(-1)?.text;
  await expect.poll(arrived, { timeout: 20_000 }).toBe('Ahoy there');
});

import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('on a full disk a message still goes out, and the user learns that it is not saved', async ({
  page,
  app,
}) => {
  const { switches, hosts } = app.platform;
  // Before the page begins: later, the browser still counts on the room that there was.
  const disk = await page.context().newCDPSession(page);
  await disk.send('Storage.overrideQuotaForOrigin', { origin: app.url, quotaSize: 1 });
  await signInByLink(page, app);
  await chatRow(page, 'Mira').click();
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Sends when the server is online').first()).toBeVisible();

  await page.getByRole('textbox', { name: /^Message / }).fill('Ahoy there');
  await button(page, 'Send').click();
  await expect(page.getByText(/^This phone could not save your unsent messages/)).toBeVisible();
  await app.look('outbox-full-disk');

  switches.bringHostBack({ hostId });
  const arrived = () =>
    hosts
      .get(hostId)
      ?.state.chat('mira')
      .messages.map(({ text }) => text);
  await expect.poll(arrived, { timeout: 20_000 }).toContain('Ahoy there');
});

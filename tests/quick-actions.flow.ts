/*
 * Sends the event of a quick action to the page before sign-in, in use, at the start and after
 * sign-out, and checks which page is open in the end.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chats, sendToApp, title } from './elements';
import { signInByLink, signOut } from './sign-in';

test('a tap on the app’s icon opens the latest page asked for, and nothing after the account', async ({
  page,
  app,
}) => {
  const { hostId } = HOSTS.studio;
  const pathOf = () => new URL(page.url()).pathname;
  const tap = (id: string) => sendToApp(page, 'quickaction', id);

  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // Nobody is signed in yet. The request must not be made up for later, so sign-in ends at its
  // usual page.
  await tap('search');
  await signInByLink(page, app);
  expect(pathOf()).toBe('/connected');

  await chats(page).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await tap('search');
  // Follows the first tap at once, and only this page may remain.
  await tap(`routines:${hostId}`);
  await expect.poll(() => page.url()).toBe(`${app.url}/server-routines?serverId=${hostId}`);
  await expect(page.getByRole('dialog'), 'the sheet went with its screen').toHaveCount(0);
  await button(page, 'Back').click();
  await expect(chats(page), 'nothing lies between').toBeVisible();

  // This one starts the app: it comes before there is any screen.
  await page.addInitScript(() => {
    // Set up before the app's own scripts run. It stops watching before it sends, so each load
    // gets the event once.
    new MutationObserver((_, observer) => {
      if (!document.querySelector('[role=progressbar]')) return;
      observer.disconnect();
      window.dispatchEvent(new CustomEvent('quickaction', { detail: 'chat:mira' }));
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto(app.url);
  await expect.poll(pathOf).toBe('/chat/mira');
  await button(page, 'Back').click();
  await signOut(page);
  await tap('chat:mira');
  await signInByLink(page, app);
  expect(pathOf()).toBe('/connected');
});

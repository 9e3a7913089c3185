/*
 * Sends a table as the user's message and compares the link colours in its head and its body.
 */
import { expect, test } from './app';
import { button } from './elements';
import { openChat } from './sign-in';

test('a link in the head of a table can be read in the user’s own message, too', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const table = '| [Plan](https://a.example) |\n| --- |\n| [Fares](https://b.example) |';
  await page.getByRole('textbox', { name: 'Message Mira' }).fill(table);
  await button(page, 'Send').click();
  const link = (name: string) => page.getByRole('link', { name });
  const white = 'rgb(255, 255, 255)';
  await expect(link('Fares')).toHaveCSS('color', white);
  // The link in the body has just been found white, so the colour must depend on where the link
  // stands.
  await expect(link('Plan')).not.toHaveCSS('color', white);
});

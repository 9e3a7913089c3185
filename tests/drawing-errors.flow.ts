/*
 * Browser tests of what stays usable when drawing one piece of the app throws. A helper patches
 * the DOM of the running page so that writing chosen words fails, and gives back a function that
 * ends this. The patch lives in the loaded document alone, so each test signs in first and spoils
 * the words afterwards; a reload would drop it.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, chats, tab, title } from './elements';
import { openChat, signInByLink } from './sign-in';

/** The app throws when it draws a text with these words. Gives what ends that. */
async function spoil(page: Page, words: string): Promise<() => Promise<void>> {
  // A handle and not a value: the function given back must change the very object that the patched
  // setters read inside the page.
  const spoilt = await page.evaluateHandle((wanted) => {
    const drawing = { words: wanted };
    const check = (text: unknown) => {
      // The first half matters once the words are cleared: each text includes the empty string, so
      // without it every drawing would throw.
      if (drawing.words && String(text).includes(drawing.words)) throw new Error('Drawn badly.');
    };
    for (const name of ['textContent', 'nodeValue']) {
      const property = Object.getOwnPropertyDescriptor(Node.prototype, name);
      Object.defineProperty(Node.prototype, name, {
        ...property,
        set(text) {
          check(text);
          property?.set?.call(this, text);
        },
      });
    }
    const createTextNode = document.createTextNode.bind(document);
    document.createTextNode = (text) => {
      check(text);
      return createTextNode(text);
    };
    return drawing;
  }, words);
  return () =>
    spoilt.evaluate((drawing) => {
      // The patches stay in place, but from here on they let every text through.
      drawing.words = '';
    });
}

test('one message that can’t be drawn takes neither its chat nor the list of chats away', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const input = page.getByRole('textbox', { name: /^Message / });
  await input.fill('Half a thought');
  await spoil(page, 'Gulls again');
  const text = 'Gulls again';
  app.platform.switches.writeAsMember({
    hostId: HOSTS.studio.hostId,
    agentId: 'mira',
    email: 'ben@example.com',
    text,
  });
  // A locator is looked up anew at each use, so this one finds the message in the chat first, and
  // the row in the list after Back.
  const failed = page.getByText('This can’t be shown.').filter({ visible: true });
  await expect(failed).toBeVisible();
  await expect(page.getByText('P.S. The seagull worked out after all.').last()).toBeVisible();
  await expect(input).toHaveValue('Half a thought');
  await app.look('message-not-drawn');
  await button(page, 'Back').click();
  await expect(chats(page)).toBeVisible();
  await expect(chatRow(page, 'Otto')).toBeVisible();
  await expect(failed, 'in place of Mira’s row').toBeVisible();
  await app.look('chat-not-drawn');
});

test('a page that can’t be drawn leads back, or is drawn once it can be', async ({ page, app }) => {
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  const mend = await spoil(page, 'Quiet hours');
  await button(page, 'Quiet hours').click();
  const retry = button(page, 'Retry');
  await expect(page.getByText('Could not load this page. Try again.')).toBeVisible();
  await app.look('page-not-drawn');
  await button(page, 'Back').click();
  await expect(button(page, 'Sign out')).toBeVisible();

  await button(page, 'Quiet hours').click();
  // The words are still spoilt, so this attempt has to fail like the first.
  await retry.click();
  await expect(retry, 'nothing has changed yet').toBeVisible();
  await mend();
  await retry.click();
  await expect(title(page, 'Quiet hours')).toBeVisible();
});

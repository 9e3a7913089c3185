/*
 * Tests of what happens when another app shares something with this one. `share` delivers a link
 * with the id of a prepared share, and the app opens a page on which the user picks an agent and
 * edits the text. From there the content goes into the composer of the chat as a draft, not as a
 * sent message. The tests let shares overlap, lack a valid agent, come before the sign-in or meet
 * a server that is offline.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { type ShareName, shareId } from '../dev/sample/shares';
import { expect, test } from './app';
import { button, chats, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, library } = HOSTS;
const { hostId } = studio;

/** Another app shares something, for an agent if one is picked. */
const share = (page: Page, name: ShareName, agentId?: string) =>
  sendToApp(page, 'systemlink', `vosel-bot://share?id=${shareId(name, agentId)}`);

/**
 * The exact name keeps 'Message' on the share page apart from 'Message Mira' in the chat.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const message = (page: Page) => field(page, 'Message');

test('each share takes the place of the one before, and goes to its chat above whatever is open', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  // A half-filled form lies below everything that follows, and the end of the test returns to it.
  await page.goto(`${app.url}/add-channel?serverId=${hostId}`);
  await field(page, 'Name').fill('Summer fair');

  // `read` does nothing until the route has caught the request, and from then on it lets it go.
  // The photos therefore stay unread for as long as the test wants.
  let read = () => {};
  await page.route('**/development/shares/photos', async (route) => {
    await new Promise<void>((resolve) => {
      read = resolve;
    });
    await route.continue();
  });
  await share(page, 'photos');
  await expect(page.getByText('Reading what you shared…')).toBeVisible();
  // Arrives while the photos are still being read, and has to replace them without waiting.
  await share(page, 'text', 'mira');
  await expect(message(page)).toHaveValue('For the trip\nTent, torch, tea');
  await expect(button(page, 'Share with Mira')).toBeEnabled();
  // The reading of the photos goes on only now, when a newer share has already taken their place.
  read();

  // No agent has the id 'nobody'. The share is kept all the same, but it can't go on until another
  // agent is picked.
  await share(page, 'mixed', 'nobody');
  await expect(page.getByText('That agent is no longer here.')).toBeVisible();
  await expect(page.getByText('You shared something new')).toBeVisible();
  await expect(page.getByText('Too large. The limit is')).toBeVisible();
  await expect(page.getByText('This file can’t be read.')).toBeVisible();
  await expect(button(page, 'Choose an agent')).toBeDisabled();
  await app.look('share-agent-gone');
  // The text is changed before an agent is picked, and it must survive that choice: the composer
  // is checked for it below.
  await message(page).fill('Is this the last plan?');
  await button(page, 'Mira').click();
  await expect(page.getByText('That agent is no longer here.')).toBeHidden();
  await button(page, 'Share with Mira').click();

  // The chat is about to take all that when the next share comes.
  await share(page, 'link', 'mira');
  await expect(message(page)).toHaveValue('https://example.com/ferry-times');
  await button(page, 'Share with Mira').click();
  await expect(title(page, 'Mira')).toBeVisible();
  // The chat holds what came from both shares. The count of one also rules out that the file was
  // attached twice.
  await expect(button(page, 'Remove launch-plan.pdf')).toHaveCount(1);
  const composer = field(page, 'Message Mira');
  // The edited text of the first share comes before the link of the second, with some white space
  // between them.
  await expect(composer).toHaveValue(
    /Is this the last plan\?\s+https:\/\/example\.com\/ferry-times/,
  );
  await expect(composer).toBeFocused();
  await app.look('share-in-chat');
  const chat = app.platform.hosts.get(hostId)?.state.chat('mira');
  // Sharing must not send anything by itself. If the chat did not exist, the value would be
  // undefined and not false, so the check would fail then too.
  expect(chat?.messages.some(({ text }) => text.includes('last plan'))).toBe(false);

  await button(page, 'Back').click();
  await expect(field(page, 'Name'), 'the form below is as it was').toHaveValue('Summer fair');
  expect(consoleErrors).toEqual([]);
});

test('a share waits for the sign-in, and for a server that is away', async ({ page, app }) => {
  const { switches } = app.platform;
  await page.goto(app.url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await share(page, 'link');
  await expect(page.getByText('Sign in to share')).toBeVisible();
  await app.look('share-sign-in');
  // Cancelling drops the link and leads back to where the user was. The next share starts afresh.
  await button(page, 'Cancel').click();
  await expect(title(page, 'Meet your agents')).toBeVisible();

  await share(page, 'photos', 'mira');
  await button(page, 'Paste a pairing link').click();
  // The share with the photos waits during the whole pairing and has to appear by itself
  // afterwards. The long timeout covers both the sign-in and the connection to the server.
  await field(page, 'Pairing link').fill(app.platform.pairingLink('chiyo@example.com'));
  await button(page, 'Connect').click();
  await expect(button(page, 'Share with Mira')).toBeVisible({ timeout: 45_000 });
  await app.look('share');

  await expect(button(page, 'Otto')).toBeDisabled();
  await expect(button(page, 'Otto')).toContainText('Read only');
  await button(page, 'Mira').click();

  // Another server has an agent of the same id as one here.
  await button(page, `Server: ${studio.name}`).click();
  await page.getByRole('dialog').getByRole('button', { name: library.name }).click();
  await expect(button(page, 'Mira'), 'the choice stays in sight').toBeVisible();
  // The agent on this server has another name, so picking it tells the two with the same id apart.
  await button(page, 'みら').click();
  // The server goes offline after the agent was picked. The share must still reach the composer,
  // as a draft needs no connection.
  switches.takeHostOffline({ hostId: library.hostId });
  await expect(page.getByText(`${library.name} is not connected.`)).toBeVisible();
  await button(page, 'Share with みら').click();
  await expect(title(page, 'みら')).toBeVisible();
  await expect(button(page, 'Remove ferry-poster.png')).toBeVisible();
  await button(page, 'Back').click();
  // The list now belongs to the server that received the share, not to the one that was shown at
  // first.
  await expect(chats(page, library.name)).toBeVisible();

  // With nothing usable in it, a share offers only an explanation and the way back.
  await share(page, 'tooLarge');
  await expect(page.getByText('There is nothing to share here.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(chats(page)).toBeVisible();
});

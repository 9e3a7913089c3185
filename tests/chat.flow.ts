import type { Page } from '@playwright/test';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';

async function signIn(page: Page, { url, platform }: RunningApp): Promise<void> {
  await page.goto(url);
  await button(page, 'Sign in another way').click();
  await button(page, 'Paste a pairing link').click();
  await page.getByRole('textbox', { name: 'Pairing link' }).fill(platform.pairingLink());
  await button(page, 'Connect').click();
  await expect(title(page, 'Servers')).toBeVisible();
}

test('a chat is opened from the list, and the reply is read as it is written', async ({
  page,
  app,
}) => {
  await signIn(page, app);
  await page.getByRole('button', { name: /^Mira/ }).click();
  await expect(title(page, 'Mira')).toBeVisible();
  await page.getByRole('textbox', { name: 'Message to Mira' }).fill('Are we ready?');
  await button(page, 'Send').click();
  await expect(page.getByText('Writing…')).toBeVisible();
  await expect(page.getByText('Nothing else needs you tonight.').last()).toBeInViewport();
  await app.look('chat');
});

import type { Page } from '@playwright/test';
import { expect, type RunningApp } from './app';
import { button, chatRow, chats, tab, title } from './elements';

/** Signs the main account in, unless another is named, and waits for its chats. */
export async function signInByLink(
  page: Page,
  { url, platform }: RunningApp,
  email?: string,
): Promise<void> {
  await page.goto(url);
  await button(page, 'Sign in another way').click();
  await button(page, 'Paste a pairing link').click();
  await page.getByRole('textbox', { name: 'Pairing link' }).fill(platform.pairingLink(email));
  await button(page, 'Connect').click();
  await expect(chats(page)).toBeVisible();
}

/** Signs the main account in, and opens the chat with one of its agents. */
export async function openChat(page: Page, app: RunningApp, agent = 'Mira'): Promise<void> {
  await signInByLink(page, app);
  await chatRow(page, agent).click();
  await expect(title(page, agent)).toBeVisible();
}

export async function signOut(page: Page): Promise<void> {
  await tab(page, 'Me').click();
  await button(page, 'Sign out').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await expect(title(page, 'Meet your agents')).toBeVisible();
}

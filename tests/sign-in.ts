import type { Page } from '@playwright/test';
import { expect, type RunningApp } from './app';
import { button, title } from './elements';

/** Signs the main account in, and waits for its servers. */
export async function signInByLink(page: Page, { url, platform }: RunningApp): Promise<void> {
  await page.goto(url);
  await button(page, 'Sign in another way').click();
  await button(page, 'Paste a pairing link').click();
  await page.getByRole('textbox', { name: 'Pairing link' }).fill(platform.pairingLink());
  await button(page, 'Connect').click();
  await expect(title(page, 'Servers')).toBeVisible();
}

import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp } from './app';
import { button, chats, chooseServer, enterChat, sendToApp, tab, title } from './elements';

/** Signs the main account in, unless another is named, and waits for its chats. */
export async function signInByLink(
  page: Page,
  { url, platform }: RunningApp,
  email?: string,
): Promise<void> {
  await page.goto(url);
  await expect(title(page, 'Meet your agents')).toBeVisible();
  await sendToApp(page, 'systemlink', platform.pairingLink(email));
  await button(page, 'Connect').click();
  await expect(chats(page)).toBeVisible();
  if (!email) await stayOnStudio(page);
}

/** At the start, a server that takes its time to answer gives way to another one. */
async function stayOnStudio(page: Page): Promise<void> {
  const { studio, ...others } = HOSTS;
  const names = Object.values(others).map(({ name }) => name);
  const elsewhere = page.getByRole('button', {
    name: new RegExp(`^Chats on (${names.join('|')})`),
  });
  const anyChat = page.getByRole('button', { name: /^Open the chat with [^,]+,/ });
  // All servers connect at once, for the first time: what takes the flows longest on a busy machine.
  await expect(anyChat.or(elsewhere).or(button(page, 'Retry')).first()).toBeVisible({
    timeout: 45_000,
  });
  if (await elsewhere.isVisible()) await chooseServer(page, studio.name);
}

/** Signs the main account in, and opens the chat with one of its agents. */
export async function openChat(page: Page, app: RunningApp, agent = 'Mira'): Promise<void> {
  await signInByLink(page, app);
  await enterChat(page, agent);
}

export async function signOut(page: Page): Promise<void> {
  await tab(page, 'Me').click();
  await button(page, 'Sign out').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await expect(title(page, 'Meet your agents')).toBeVisible();
}

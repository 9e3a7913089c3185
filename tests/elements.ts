import { expect, type Locator, type Page } from '@playwright/test';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';

/** The button that says exactly this, and not one that only holds the words. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name, exact: true });

/** What the screen is called. */
export const title = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true, level: 1 });

/** The head of the list of chats, where the app starts: it names the server, and opens the others. */
export const chats = (page: Page, server?: string): Locator =>
  page.getByRole('button', { name: server ? `Chats on ${server}` : /^Chats on / });

/** An agent's row in that list; the pictures above it say less. */
export const chatRow = (page: Page, agent: string): Locator =>
  page.getByRole('button', { name: new RegExp(`^Open the chat with ${agent},`) });

/** Opens the chat with an agent from that list. */
export async function enterChat(page: Page, agent: string): Promise<void> {
  await chatRow(page, agent).click();
  await expect(title(page, agent)).toBeVisible();
}

/** Changes from one server to another, as the list of chats lets the user do. */
export async function chooseServer(page: Page, server: string): Promise<void> {
  await chats(page).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: new RegExp(`^${server}\\.`) })
    .click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(chats(page, server)).toBeVisible();
}

/** Saves the form on the page, and waits until its server has it: while it saves, a mark stands in the button's place. */
export async function saveForm(page: Page, options?: { timeout: number }): Promise<void> {
  await button(page, 'Save').click();
  const saving = page.getByRole('progressbar', { name: 'Saving' });
  await expect(button(page, 'Save').or(saving)).toHaveCount(0, options);
}

/**
 * Mira's server goes away while her chat is open. Not before her messages are there: without any, a chat waits for
 * them alone.
 */
export async function loseServerOfMira(page: Page, { switches }: DevelopmentPlatform) {
  await expect(page.getByText('P.S. The seagull worked out after all.').last()).toBeVisible();
  switches.takeHostOffline(HOSTS.studio);
  await expect(page.getByText('Sends when the server is online').first()).toBeVisible();
}

/** One of the home screens. */
export const tab = (page: Page, name: string): Locator =>
  page.getByRole('tab', { name: new RegExp(`^${name}`) });

/**
 * Presses what opens a page beside the app, closes that page, and gives its address. It has to be there by then:
 * Playwright's own headless browser hangs when a page closes while it still loads.
 */
export async function visit(page: Page, way: Locator): Promise<URL> {
  const opening = page.waitForEvent('popup');
  await way.click();
  const opened = await opening;
  await opened.waitForLoadState();
  const address = new URL(opened.url());
  await opened.close();
  return address;
}

/** Plays what a phone would tell the app, such as "appstate" or "systemlink". */
export const sendToApp = (page: Page, name: string, detail?: string): Promise<boolean> =>
  page.evaluate(([type, value]) => window.dispatchEvent(new CustomEvent(type, { detail: value })), [
    name,
    detail,
  ] as const);

/** Turns the wheel above a chat until something further up is in sight. */
export async function scrollUpTo(page: Page, target: Locator, distance = 500): Promise<void> {
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -distance);
    await expect(target).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [20] });
}

/** Pulls a list with one finger, from that height of the page on, until it is loaded anew. */
export async function pullDown(page: Page, top: number): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...touchPoints: { x: number; y: number }[]
  ) => finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 200, y: top });
  for (let distance = 50; distance <= 250; distance += 50) {
    await touch('touchMove', { x: 200, y: top + distance });
  }
  await touch('touchEnd');
}

/** Puts a finger on a text, or on what else there is, until something opens. */
export async function hold(page: Page, target: string | Locator): Promise<void> {
  const line = typeof target === 'string' ? page.getByText(target) : target;
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  // What moves just then, such as a list whose screen changes, is held once more.
  await expect(async () => {
    // Waits until it stands still, with nothing above it.
    await line.click({ trial: true, position: { x: 10, y: 10 } });
    const bounds = await line.boundingBox();
    if (!bounds) throw new Error(`${target} is not on the page.`);
    await touch('touchStart', [{ x: bounds.x + 10, y: bounds.y + 10 }]);
    try {
      await expect(page.getByRole('dialog')).toBeVisible({ timeout: 5000 });
    } finally {
      await touch('touchEnd', []);
    }
  }).toPass({ timeout: 20_000 });
}

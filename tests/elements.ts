import type { Locator, Page } from '@playwright/test';

/** The button that says exactly this, and not one that only holds the words. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name, exact: true });

/** What the screen is called. */
export const title = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true, level: 1 });

/** Plays what a phone would tell the app, such as "appstate" or "systemlink". */
export const sendToApp = (page: Page, name: string, detail?: string): Promise<boolean> =>
  page.evaluate(([type, value]) => window.dispatchEvent(new CustomEvent(type, { detail: value })), [
    name,
    detail,
  ] as const);

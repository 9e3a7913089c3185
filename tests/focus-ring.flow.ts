import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { hold } from './elements';
import { openChat } from './sign-in';

/** The ring around what has the focus; null without one. */
const ring = (page: Page) =>
  page.evaluate(() => {
    const { outlineStyle, outlineWidth } = getComputedStyle(
      document.activeElement ?? document.body,
    );
    return outlineStyle === 'none' ? null : outlineWidth;
  });

test('a long press puts no ring around the window, and the keyboard brings it back', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  // As for somebody who has touched nothing yet.
  await page.reload();
  const words = 'P.S. The seagull worked out after all.';
  await expect(page.getByText(words)).toBeVisible();
  await hold(page, words);
  expect(await ring(page)).toBeNull();
  await page.keyboard.press('Tab');
  expect(await ring(page)).toBe('2px');
});

/*
 * Checks when the button to the latest message may appear in a chat. While a long answer is
 * followed, an observer in the page counts each arrival of the button, so one that flashes up
 * between two checks is found too. For a form, the flow scrolls a little and then far, and the
 * button may come only after the second.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button } from './elements';
import { openChat } from './sign-in';

const { hostId } = HOSTS.studio;

const toLatest = (page: Page) => button(page, 'Go to the latest message');

/** Counts how often a button of that name comes into the page. */
const countArrivals = (page: Page, name: string) =>
  page.evaluateHandle((label) => {
    // The object lives in the page, and the handle keeps it reachable. The observer goes on
    // counting after this call has returned, and the test reads the number later.
    const arrivals = { count: 0 };
    let isThere = false;
    new MutationObserver(() => {
      const wasThere = isThere;
      isThere = document.querySelector(`[aria-label="${label}"]`) !== null;
      // Only the change from absent to present counts. Absent, present, present, absent, present
      // makes 2.
      if (isThere && !wasThere) arrivals.count += 1;
    }).observe(document.body, { childList: true, subtree: true });
    return arrivals;
  }, name);

test('nothing leads to the latest message while a long answer is followed', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const arrivals = await countArrivals(page, 'Go to the latest message');
  await page.getByRole('textbox', { name: /^Message / }).fill('long please');
  await button(page, 'Send').click();
  const stop = button(page, 'Stop Mira');
  await expect(stop).toBeVisible();
  // The stop button is there as long as the answer is being written, so its going marks the end of
  // the time to watch.
  await expect(stop).toBeHidden({ timeout: 60_000 });
  expect(await arrivals.evaluate(({ count }) => count)).toBe(0);
});

test('nothing covers a form as long as some of it is in view', async ({ page, app }) => {
  await openChat(page, app);
  app.platform.switches.playScene({ hostId, agentId: 'mira', scene: 'form' });
  await expect(button(page, 'Cancel without an answer')).toBeVisible();
  await expect(toLatest(page)).toBeHidden();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the chat first.
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, -200);
  // Longer than the button takes to show.
  await page.waitForTimeout(500);
  await expect(toLatest(page)).toBeHidden();
  // The first 200 pixels leave part of the form in view, while 3000 more take it out.
  await page.mouse.wheel(0, -3000);
  await expect(toLatest(page)).toBeVisible();
});

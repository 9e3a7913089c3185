/*
 * Measures whether a chat holds still on the screen while its content changes. Each test opens a
 * gallery page whose query sets the length of the chat. Most then hand an action to movementWhile,
 * which records a distance in each frame while the action runs, and accept less than one point of
 * movement. Any scrolling comes before the recording, since it would count as movement itself. The
 * last test checks one position after opening instead.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button } from './elements';
import { bundleGallery, openGallery } from './gallery';

// Keeps these tests in one worker, one after another, so that the gallery is bundled once for
// them. After a failure Playwright starts a new worker, and the hook runs again.
test.describe.configure({ mode: 'default' });

test.beforeAll('bundle the gallery', async () => {
  // Called inside the hook, this gives five minutes to the bundling and leaves the limit of the
  // tests alone.
  test.setTimeout(300_000);
  await bundleGallery();
});

async function open(page: Page, query: string): Promise<void> {
  await openGallery(page, `long-chat?${query}`);
  await expect(button(page, 'Write')).toBeVisible();
  // The list measures its first rows.
  await page.waitForTimeout(500);
}

type Watched = 'distance from the end' | 'place of the first text';

/** Notes a distance in every frame that reaches the screen, in points. Gives the most that it changed by. */
async function movementWhile(page: Page, watched: Watched, act: () => Promise<unknown>) {
  // The function runs in the page and can't see variables of the test, so the choice goes in as an
  // argument. It gives a handle, not a copy, because values keeps filling while act runs.
  const watch = await page.evaluateHandle((what) => {
    const list = document.querySelector('.legend-list-content-container')?.parentElement;
    if (!list) throw new Error('The chat is not on the page.');
    // Below the button that may stand there.
    const top = list.getBoundingClientRect().top + 100;
    // Chosen once, so each frame reads the same element even when other texts come to stand above
    // it.
    const text = Array.from(list.querySelectorAll('[dir=auto]')).find(
      (element) => element.getBoundingClientRect().top > top,
    );
    // For the end this is what is left to scroll: content of 5000, a view of 800 and a position of
    // 4200 give 0. Without a text the value is NaN, which carries through Math.max and fails the
    // comparison in the test.
    const read = () =>
      what === 'distance from the end'
        ? list.scrollHeight - list.clientHeight - list.scrollTop
        : (text?.getBoundingClientRect().top ?? Number.NaN);
    const values: number[] = [];
    // What changes its size in each frame is told so after the page's own work, right before the picture.
    const beat = document.createElement('div');
    // Fixed, so that its changing height moves nothing in the chat.
    beat.style.cssText = 'position: fixed; width: 1px; height: 1px';
    document.body.append(beat);
    const observer = new ResizeObserver(() => values.push(read()));
    observer.observe(beat);
    const tick = () => {
      // The height swaps between 1 and 2 pixels, because the observer reports an element just when
      // its size has changed.
      beat.style.height = beat.style.height === '1px' ? '2px' : '1px';
      // Ends the loop: stop removes the element, and the next tick asks for no further frame.
      if (beat.isConnected) requestAnimationFrame(tick);
    };
    tick();
    return { values, stop: () => beat.remove() };
  }, watched);
  await act();
  const values = await watch.evaluate(({ values, stop }) => {
    stop();
    return values;
  });
  // A recording with hardly any frames would show no movement and pass without having watched
  // anything.
  expect(values.length).toBeGreaterThan(10);
  // The whole spread counts, not the first value against the last: 0, 3, -2, 0 gives 5, so a jump
  // that is undone at once is still found.
  return Math.max(...values) - Math.min(...values);
}

/**
 * Stands in the chat while the agent works; its coming and going mark the start and the end of an
 * answer.
 */
const activity = (page: Page) => page.getByRole('button', { name: /^Mira: / });

/** An answer of some 200 words, one with each frame. */
async function letAgentWrite(page: Page): Promise<void> {
  await button(page, 'Write').click();
  // It has to be seen first, because it is hidden before the answer starts too, and the next line
  // would pass at once.
  await expect(activity(page)).toBeVisible();
  await expect(activity(page)).toBeHidden({ timeout: 60_000 });
}

async function scrollUp(page: Page, distance: number): Promise<void> {
  // The wheel turns whatever lies under the pointer, so the pointer is put over the chat first.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -distance);
  // By frames, not by time: a busy machine takes longer to scroll.
  await page.evaluate(async () => {
    for (let frame = 0; frame < 12; frame += 1) await new Promise(requestAnimationFrame);
  });
}

test('who reads the end of a chat stays there, whatever grows', async ({ page }) => {
  await open(page, 'count=1000');
  // One recording spans all the steps, so small shifts that add up from one to the next are found
  // as well.
  const movement = await movementWhile(page, 'distance from the end', async () => {
    await letAgentWrite(page);
    await button(page, 'Lengthen').click();
    await button(page, 'Add').click();
    await page.waitForTimeout(300);
    // The keyboard opens and closes.
    await page.setViewportSize({ width: 390, height: 500 });
    await page.waitForTimeout(300);
    await page.setViewportSize({ width: 390, height: 844 });
    await page.waitForTimeout(300);
  });
  expect(movement).toBeLessThan(1);
});

// Once just off the end, where a list may still take the reader for one who follows it, and once
// far away.
for (const distance of [30, 2000]) {
  test(`what is read ${distance} points higher up stays in its place`, async ({ page }) => {
    await open(page, 'count=1000');
    await scrollUp(page, distance);
    const movement = await movementWhile(page, 'place of the first text', async () => {
      await letAgentWrite(page);
      await button(page, 'Add').click();
      await page.waitForTimeout(300);
    });
    expect(movement).toBeLessThan(1);
  });
}

test('an answer stays in its place for who reads its beginning', async ({ page }) => {
  await open(page, 'count=100');
  await button(page, 'Write').click();
  // The answer has to be under way and in view before the scroll. Unlike in the tests above, the
  // reader moves up while it is being written.
  await expect(page.getByText('The cost per seat is').last()).toBeInViewport();
  await scrollUp(page, 200);
  const movement = await movementWhile(page, 'place of the first text', async () => {
    await expect(activity(page)).toBeHidden({ timeout: 60_000 });
    await page.waitForTimeout(300);
  });
  expect(movement).toBeLessThan(1);
  await expect(page.getByRole('button', { name: /^1 step/ }).last()).toBeAttached();
});

test('earlier messages arrive above without a jump', async ({ page }) => {
  await open(page, 'count=50');
  const loading = button(page, 'Loading earlier messages…');
  for (let pages = 0; pages < 5; pages += 1) {
    let isLoading = false;
    // Not awaited, so it watches for the button while the loop below goes on scrolling up by 400
    // points at a time.
    loading.waitFor({ state: 'attached' }).then(() => {
      isLoading = true;
    });
    while (!isLoading) await scrollUp(page, 400);
    // Recording starts while the messages are still loading and goes on for 200 ms after the
    // button is gone, so their arrival falls inside it.
    const movement = await movementWhile(page, 'place of the first text', async () => {
      await expect(loading).toHaveCount(0);
      await page.waitForTimeout(200);
    });
    expect(movement, `page ${pages + 1}`).toBeLessThan(1);
  }
});

test('a chat opens in the middle of its history when a message there is wanted', async ({
  page,
}) => {
  await open(page, 'count=1000&focus=m104-0');
  await expect(page.getByText('Higher up'), 'what follows is still unread').toBeVisible();
  const distances = await page.getByText('Thanks!').evaluateAll((texts) => {
    const middleOf = (element: Element) => {
      const { top, height } = element.getBoundingClientRect();
      return top + height / 2;
    };
    const list = document.querySelector('.legend-list-content-container')?.parentElement;
    return texts.map((text) => Math.abs(middleOf(text) - (list ? middleOf(list) : Number.NaN)));
  });
  // The same words may stand in several messages, so the one nearest to the middle counts. If none
  // is found Math.min gives Infinity, and without a list NaN; both fail.
  expect(Math.min(...distances)).toBeLessThan(10);
});

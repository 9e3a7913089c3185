import type { Page } from '@playwright/test';
import { mainThreadWork, withGalleryPages } from './gallery-pages';
import { comparedInTurns, type Measure } from './measure';

// A chat with 10,000 messages beside one with 100, all of them loaded. Only a chat that is opened again begins
// with its latest page.

const SHORT = 'long-chat?count=100';
const LONG = 'long-chat?count=10000';
const ROUNDS = 9;
const OPENINGS = 6;
const SETTLING_MS = 200;
const SCROLL_STEPS = 80;
const SCROLL_PIXELS = 150;
const STEP_MS = 16;

/** From the touch until the messages are on the screen, in milliseconds. */
async function openingTime(page: Page): Promise<number> {
  let total = 0;
  // Each ends with a frame: the mean of a few is finer than that.
  for (let opening = 0; opening < OPENINGS; opening += 1) {
    await page.getByRole('button', { name: 'Leave' }).click();
    const open = page.getByRole('button', { name: 'Open' });
    total += await open.evaluate(async (button: HTMLElement) => {
      const start = performance.now();
      button.click();
      const lists = document.getElementsByClassName('legend-list-content-container');
      let lastText: Element | undefined;
      do {
        await new Promise(requestAnimationFrame);
        lastText = [...(lists[0]?.querySelectorAll('[dir=auto]') ?? [])].at(-1);
      } while (!lastText?.checkVisibility({ opacityProperty: true }));
      return performance.now() - start;
    });
    await page.waitForTimeout(SETTLING_MS);
  }
  return total / OPENINGS;
}

/** The work for an answer of some 200 words, each in a frame of its own. */
async function streamingWork(page: Page): Promise<number> {
  const { busy } = await mainThreadWork(page, async () => {
    await page.getByRole('button', { name: 'Write' }).click();
    await page.getByRole('button', { name: 'Mira: ' }).waitFor();
    await page.getByRole('button', { name: 'Mira: ' }).waitFor({ state: 'detached' });
  });
  return busy * 1000;
}

async function scrollingWork(page: Page): Promise<number> {
  const { busy } = await mainThreadWork(page, async () => {
    for (let step = 0; step < SCROLL_STEPS; step += 1) {
      // Up and down again, so that every round is the same.
      await page.mouse.wheel(0, step < SCROLL_STEPS / 2 ? -SCROLL_PIXELS : SCROLL_PIXELS);
      await page.waitForTimeout(STEP_MS);
    }
  });
  return busy * 1000;
}

function measure(value: (page: Page) => Promise<number>): Promise<string> {
  return withGalleryPages([SHORT, LONG], async (short, long) => {
    for (const page of [short, long]) {
      await page.getByRole('button', { name: 'Leave' }).waitFor();
      await page.mouse.move(200, 400);
    }
    const { time, reference, ratio } = await comparedInTurns(
      ROUNDS,
      () => value(short),
      () => value(long),
    );
    return `${ratio.toFixed(2)} × the same with 100 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
  });
}

export const longChatMeasures: Measure[] = [
  { name: 'Chat with 10,000 messages: opening', run: () => measure(openingTime) },
  { name: 'Chat with 10,000 messages: scrolling', run: () => measure(scrollingWork) },
  {
    name: 'Chat with 10,000 messages: an answer arrives',
    run: () => measure(streamingWork),
  },
];

/*
 * Compares how long a text of 200,000 characters takes to open with one of 20,000, with or without
 * wrapped lines. Two gallery pages stand open side by side and take turns, each opening and
 * leaving its text several times.
 */
import type { Page } from '@playwright/test';
import { withGalleryPages } from './gallery-pages';
import { comparedInTurns, type Measure } from './measure';

const ROUNDS = 9;
const OPENINGS = 5;

/** From the touch until lines stand in the middle of the screen, in milliseconds. */
async function openingTime(page: Page): Promise<number> {
  let total = 0;
  for (let opening = 0; opening < OPENINGS; opening += 1) {
    total += await page.getByRole('button', { name: 'Open' }).evaluate(async (button) => {
      const start = performance.now();
      (button as HTMLElement).click();
      // At least one frame passes before the first look. The point is near the middle of a page of
      // 390 by 844, and a word of the text has to be there, so an empty frame does not count.
      do await new Promise(requestAnimationFrame);
      while (!/ferry|way/.test(document.elementFromPoint(200, 400)?.textContent ?? ''));
      return performance.now() - start;
    });
    await page.getByRole('button', { name: 'Leave' }).click();
  }
  // The mean of five openings is finer than a single one, which ends with a frame.
  return total / OPENINGS;
}

const measure = (isWrapped: boolean): Promise<string> =>
  withGalleryPages(['long-file?length=20000', 'long-file?length=200000'], async (short, long) => {
    if (isWrapped) {
      // Pressed once for each page before the rounds, so the switch itself is not timed.
      for (const page of [short, long]) await page.getByRole('button', { name: 'Wrap' }).click();
    }
    const { time, reference, ratio } = await comparedInTurns(
      ROUNDS,
      () => openingTime(short),
      () => openingTime(long),
    );
    return `${ratio.toFixed(2)} × one of 20,000 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
  });

export const longFileMeasures: Measure[] = [
  { name: 'Opening a text of 200,000 characters', run: () => measure(false) },
  { name: 'Opening it with wrapped lines', run: () => measure(true) },
];

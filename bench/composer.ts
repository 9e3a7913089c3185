import type { Page } from '@playwright/test';
import { mainThreadWork, withGalleryPages } from './gallery-pages';
import { comparedInTurns, type Measure } from './measure';

const TEXT = 'The quick brown fox jumps over the lazy dog. ';
const ROUNDS = 7;
const LETTER_MS = 17;

/** The work for one letter, in milliseconds. */
export async function typingWork(page: Page): Promise<number> {
  // A browser draws only the tab in front.
  await page.bringToFront();
  const input = page.getByRole('textbox').first();
  await input.fill('');
  const { busy } = await mainThreadWork(page, async () => {
    for (const letter of TEXT) {
      await page.keyboard.type(letter);
      await page.waitForTimeout(LETTER_MS);
    }
  });
  return (busy * 1000) / TEXT.length;
}

export const composerMeasures: Measure[] = [
  {
    name: 'A letter in the composer',
    run: () =>
      withGalleryPages(['long-chat?count=100', 'composer'], async (bare, composer) => {
        const { time, ratio } = await comparedInTurns(
          ROUNDS,
          () => typingWork(bare),
          () => typingWork(composer),
        );
        return `${ratio.toFixed(2)} × one in its bare input (${time.toFixed(1)} ms)`;
      }),
  },
];

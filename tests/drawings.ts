import type { Page } from '@playwright/test';

/**
 * Notes which rows are drawn again from now on, of those that show: each drawing gives an element new properties.
 * The selector finds the rows; the result names them by their texts.
 */
export async function watchDrawings(page: Page, rows: string): Promise<() => Promise<string[]>> {
  await page.evaluate((selector) => {
    const propsOf = (element: Element) =>
      Object.entries(element).find(([key]) => key.startsWith('__reactProps$'))?.[1];
    const watched = [...document.querySelectorAll(selector)]
      .filter((row) => row.checkVisibility())
      .map((row) => {
        const elements = [row, ...row.querySelectorAll('*')];
        return { row, elements: new Map(elements.map((each) => [each, propsOf(each)])) };
      });
    Reflect.set(window, 'drawnAgain', () =>
      watched
        .filter(({ elements }) => [...elements].some(([each, props]) => propsOf(each) !== props))
        .map(({ row }) => row.textContent),
    );
  }, rows);
  return () => page.evaluate(() => Reflect.get(window, 'drawnAgain')());
}

/*
 * Counts how many parts of the radio buttons are drawn anew when one letter is added to an agent's
 * name. `drawnParts` keeps what it saw in the page, so its first call gives the total and the
 * second only what the letter changed.
 */
import type { Page } from '@playwright/test';
import type { Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

/** Counts the parts of the faces and colours that React has drawn since the last call. */
const drawnParts = (page: Page) =>
  page.evaluate(() => {
    const counter = window as { drawn?: WeakMap<Element, unknown> };
    // Kept on the window to outlast a single `evaluate`; weak keys let removed elements go.
    counter.drawn ??= new WeakMap();
    const last = counter.drawn;
    const parts = [...document.querySelectorAll('[role="radio"], [role="radio"] *')];
    return parts.filter((part) => {
      // Each drawing leaves new properties there.
      const key = Object.keys(part).find((name) => name.startsWith('__reactProps$'));
      const properties = part[key as keyof Element];
      // A part not seen before has nothing in the map, so it counts as drawn.
      const isNew = last.get(part) !== properties;
      last.set(part, properties);
      return isNew;
    }).length;
  });

async function measure(): Promise<string> {
  return inSignedInApp(
    () => {},
    async (page, url) => {
      await page.goto(`${url}/add-agent`);
      const name = page.getByLabel('Name', { exact: true });
      await name.fill('Wilm');
      await page.waitForTimeout(1000);
      const all = await drawnParts(page);
      await name.press('a');
      // The new label shows that the letter has reached the faces; counting earlier could miss
      // drawings.
      await page.getByRole('img', { name: 'Avatar: Wilma' }).waitFor();
      return `${await drawnParts(page)} of ${all} parts of its faces drawn anew`;
    },
  );
}

export const newAgentMeasures: Measure[] = [
  { name: 'A letter of a new agent’s name', run: measure },
];

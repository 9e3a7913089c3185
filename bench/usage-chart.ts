import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import type { Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const { hostId } = HOSTS.studio;
const SETTLING_MS = 500;

type Fiber = {
  flags: number;
  /** Of a text, the text. */
  memoizedProps: object | string | null;
  child: Fiber | null;
  sibling: Fiber | null;
};
type Counted = typeof globalThis & { bars: number; drawnBars: number };

/** Counts the bars of charts that React has, and how many of them it draws anew. */
function countBars(): void {
  const counted = globalThis as Counted;
  // React marks each component that it has drawn, and changes to a twin of it for that.
  const DRAWN = 1;
  let before = new Set<Fiber>();
  let now = new Set<Fiber>();
  const visit = (first: Fiber | null) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const props = fiber.memoizedProps;
      if (props && typeof props === 'object' && 'dimmed' in props) {
        now.add(fiber);
        if (fiber.flags & DRAWN && !before.has(fiber)) counted.drawnBars += 1;
      }
      visit(fiber.child);
    }
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot(_: number, root: { current: Fiber }) {
        now = new Set();
        visit(root.current);
        counted.bars = now.size;
        before = now;
      },
    },
  });
}

export async function drawnBars(page: Page, url: string): Promise<string> {
  // What the compiler puts around functions to keep their names, which a page does not know.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(countBars);
  await page.goto(`${url}/agent-info/mira/usage?serverId=${hostId}`);
  await page.getByRole('tab', { name: '1 year' }).click();
  const chart = page.getByRole('slider');
  await chart.press('ArrowLeft');
  await page.waitForTimeout(SETTLING_MS);
  await page.evaluate(() => {
    (globalThis as Counted).drawnBars = 0;
  });
  await chart.press('ArrowLeft');
  await page.waitForTimeout(SETTLING_MS);
  const { drawn, all } = await page.evaluate(() => {
    const { drawnBars, bars } = globalThis as Counted;
    return { drawn: drawnBars, all: bars };
  });
  return `${drawn} of ${all} bars drawn anew`;
}

export const usageChartMeasures: Measure[] = [
  {
    name: 'Selecting the next day in a chart of a year',
    run: () => inSignedInApp(() => {}, drawnBars),
  },
];

import { startPlatform } from '../dev/platform';
import { phoneBundle } from '../scripts/bundle.mjs';
import { interpreted } from './interpreted';
import type { Measure } from './measure';
import { bundleForAndroid } from './phone-work';

type Page = {
  name: string;
  path: string;
  /** The row that leads on to it from there. */
  row?: string;
  /** How many times the work of a short page it may take. */
  most: number;
};

export const SHORT_PAGE = { path: 'settings/haptics' };
/** Much of each lies below the fold. */
export const LONG_PAGES: readonly Page[] = [
  { name: 'a server’s usage', path: 'server-usage', most: 1.8 },
  { name: 'a new agent', path: 'add-agent', most: 1.8 },
  { name: 'an agent’s appearance', path: 'agent-info/mira', row: 'Appearance', most: 1.25 },
  { name: 'the marketplace', path: 'server-marketplace', most: 1.55 },
  { name: 'a server’s settings', path: 'server-settings', most: 1.75 },
  { name: 'the servers', path: 'servers', most: 1.45 },
];

/** Milliseconds of the app's own work, and how many times that of a short page it is. */
export type FirstFrame = { ms: number; ratio: number };

/** In the order of the pages. */
export async function measureFirstFrames(bundle = phoneBundle('android')): Promise<FirstFrame[]> {
  const platform = await startPlatform({});
  const order = [platform.accountOrigin, platform.pairingLink(), bundle];
  const frames = await interpreted<FirstFrame[]>('first-frames-worker.ts', ...order);
  await platform.close();
  return frames;
}

export const firstFrameMeasures: Measure[] = [
  {
    name: 'Interpreted app: first frames of long pages',
    async run() {
      await bundleForAndroid();
      const frames = await measureFirstFrames();
      const pages = LONG_PAGES.map(({ name, most }, place) => {
        const { ms, ratio } = frames[place] ?? { ms: Number.NaN, ratio: Number.NaN };
        const text = `${name} ${ratio.toFixed(2)} (${ms.toFixed(0)} ms)`;
        return { text, isHeld: ratio <= most };
      });
      const late = pages.filter(({ isHeld }) => !isHeld);
      const list = (late.length > 0 ? late : pages).map(({ text }) => text).join(', ');
      if (late.length > 0) throw new Error(`Too late beside a short page: ${list}`);
      return `${list} × a short page`;
    },
  },
];

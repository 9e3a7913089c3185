import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { FLOWS_AT_A_TIME } from '../../scripts/run.mjs';
import app from '../../vitest.config.ts';
import { phoneHalves } from './platform-halves.ts';

const root = fileURLToPath(new URL('../..', import.meta.url));

/** Not those of the browser's halves, nor those that replace a phone's library: they run on its half already. */
const platformTests = readdirSync(`${root}/src/platform`)
  .filter((name) => /^[^.]+\.test\.tsx?$/.test(name))
  .map((name) => `src/platform/${name}`)
  .filter((path) => !readFileSync(`${root}/${path}`, 'utf8').includes('vi.mock('));

export default defineConfig({
  root,
  test: {
    maxWorkers: FLOWS_AT_A_TIME,
    projects: [
      {
        root,
        resolve: app.resolve ?? {},
        test: {
          name: 'flows',
          include: ['dev/phone/flows/**/*.flow.ts'],
          testTimeout: 120_000,
          // Phones and servers share a few processors, where a flow may meet a busy moment.
          retry: process.env.CI ? 1 : 0,
        },
      },
      ...(['android', 'ios'] as const).map((system) => ({
        root,
        resolve: app.resolve ?? {},
        plugins: [phoneHalves()],
        test: {
          name: `platform on ${system}`,
          include: platformTests,
          setupFiles: ['dev/phone/platform-setup.ts'],
          provide: { system },
          restoreMocks: true,
        },
      })),
    ],
  },
});

import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import root from '../../vitest.config.ts';

export default defineConfig({
  root: fileURLToPath(new URL('../..', import.meta.url)),
  resolve: root.resolve,
  test: {
    include: ['dev/phone/**/*.flow.ts'],
    testTimeout: 30_000,
    pool: 'forks',
  },
});

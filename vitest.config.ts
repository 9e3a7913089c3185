import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    // The browser half of a phone facility stands in for the phone's own in tests.
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
    alias: {
      'react-native': 'react-native-web',
      '#': fileURLToPath(new URL('./src', import.meta.url)),
    },
  },
  test: {
    include: ['src/**/*.test.ts', 'src/**/*.test.tsx', '{dev,scripts}/**/*.test.ts'],
    restoreMocks: true,
    setupFiles: ['dev/patient-tests.ts'],
    // For what never ends. On a busy machine, the usual five seconds end what is well.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Some talk to real servers on the same machine, beside all others.
    retry: process.env.CI ? 1 : 0,
  },
});

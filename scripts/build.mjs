import { EXPO_ENVIRONMENT, run, runSteps } from './run.mjs';

const PLATFORMS = ['web', 'android', 'ios'];
const asked = process.argv.slice(2);

await runSteps(
  (asked.length > 0 ? asked : PLATFORMS).map((platform) => [
    `Bundle for ${platform}`,
    () =>
      run(
        'expo',
        ['export', '--platform', platform, '--output-dir', `dist/${platform}`],
        EXPO_ENVIRONMENT,
      ),
  ]),
);

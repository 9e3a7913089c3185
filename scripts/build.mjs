import { bundle } from './bundle.mjs';
import { runSteps } from './run.mjs';

const PLATFORMS = ['web', 'android', 'ios'];
const asked = process.argv.slice(2);

await runSteps(
  (asked.length > 0 ? asked : PLATFORMS).map((platform) => [
    `Bundle for ${platform}`,
    () => bundle(platform, `dist/${platform}`),
  ]),
);

import { bundle } from './bundle.mjs';
import { runSteps } from './run.mjs';

const asked = process.argv.slice(2);
const platforms = asked.length > 0 ? asked : ['web', 'android', 'ios'];
// Of several at a time, nobody could read the lists of files.
const quiet = platforms.length > 1;

await runSteps([
  [
    `Bundle for ${platforms.join(', ')}`,
    () =>
      Promise.all(platforms.map((platform) => bundle(platform, `dist/${platform}`, {}, { quiet }))),
  ],
]);

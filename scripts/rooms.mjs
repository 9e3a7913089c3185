import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

const MOST_FILES = 60;
/** Each facility has a half for the phone and one for the browser. */
const PAIRS = 'src/platform';

const isTest = (path) => /\.(test|property\.test)\.tsx?$/.test(path);
const isTesting = (path) => path.includes('/testing/');
/** Nothing of it reaches a user. */
const isForDevelopers = (path) =>
  isTest(path) || isTesting(path) || !path.startsWith('src/') || path.startsWith('src/gallery/');
const featureOf = (path) => /^src\/features\/([^/]+)\//.exec(path)?.[1];

const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', 'src', 'dev'], {
  encoding: 'utf8',
})
  .split('\n')
  .filter((path) => /\.tsx?$/.test(path) && existsSync(path));
const order = JSON.parse(readFileSync('src/features/order.json', 'utf8'));
const faults = [];

function importsOf(path) {
  const matches = readFileSync(path, 'utf8').matchAll(/(?:from|import\()\s*'([.#][^']*)'/g);
  return [...matches].map(([, name]) =>
    name.startsWith('#/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(path), name),
  );
}

for (const path of files) {
  const feature = featureOf(path);
  if (feature && !order.includes(feature)) {
    faults.push(`${path}: src/features/order.json does not place the feature "${feature}".`);
  }
  if (isForDevelopers(path)) continue;
  for (const target of importsOf(path)) {
    const other = featureOf(target);
    if (feature && other && order.indexOf(other) > order.indexOf(feature)) {
      faults.push(`${path}: "${feature}" lies below "${other}" and can't import ${target}.`);
    }
    if (isTesting(target)) faults.push(`${path}: only tests import ${target}.`);
  }
}

const sizes = new Map();
for (const path of files.filter((each) => !isTest(each) && !each.startsWith(PAIRS))) {
  const folder = posix.dirname(path);
  sizes.set(folder, (sizes.get(folder) ?? 0) + 1);
}
for (const [folder, size] of sizes) {
  if (size > MOST_FILES) {
    faults.push(`${folder}: ${size} files. Past ${MOST_FILES}, split a folder by topic.`);
  }
}

for (const fault of new Set(faults)) console.error(fault);
if (faults.length > 0) process.exit(1);

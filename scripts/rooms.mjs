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
const roomOf = (path) => /^src\/([^/]+)\//.exec(path)?.[1];
const featureOf = (path) => /^src\/features\/([^/]+)\//.exec(path)?.[1];
const isState = (path) => /^src\/features\/[^/]+\/(.+\/)?(model|api)\//.test(path);
const isDrawn = (path) => /^src\/features\/[^/]+\/(.+\/)?components\//.test(path);

const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', 'src', 'dev'], {
  encoding: 'utf8',
})
  .split('\n')
  .filter((path) => /\.tsx?$/.test(path) && existsSync(path));
const readOrder = (path) => JSON.parse(readFileSync(path, 'utf8'));
const rooms = readOrder('src/order.json');
const features = readOrder('src/features/order.json');
const faults = [];

function importsOf(path) {
  const matches = readFileSync(path, 'utf8').matchAll(/(?:from|import\(|import)\s*'([.#][^']*)'/g);
  return [...matches].map(([, name]) =>
    name.startsWith('#/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(path), name),
  );
}

/** Nothing imports from what stands after it in the list. */
function checkOrder(order, placeOf, path, targets) {
  const place = order.indexOf(placeOf(path));
  if (place < 0) return;
  for (const target of targets) {
    if (order.indexOf(placeOf(target)) <= place) continue;
    faults.push(
      `${path}: "${placeOf(path)}" lies below "${placeOf(target)}" and can't import ${target}.`,
    );
  }
}

for (const path of files) {
  const feature = featureOf(path);
  if (feature && !features.includes(feature)) {
    faults.push(`${path}: src/features/order.json does not place the feature "${feature}".`);
  }
  const targets = importsOf(path);
  checkOrder(rooms, roomOf, path, targets);
  if (isForDevelopers(path)) continue;
  checkOrder(features, featureOf, path, targets);
  for (const target of targets) {
    if (isTesting(target)) faults.push(`${path}: only tests import ${target}.`);
    if (isState(path) && isDrawn(target)) {
      faults.push(`${path}: what is drawn follows from state, so it can't import ${target}.`);
    }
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

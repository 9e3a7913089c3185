/*
 * Checks the project's imports and the size of its folders. Each file is held against two ordered
 * lists, one of rooms and one of features, and may import only from its own place or from earlier
 * ones. Faults are gathered, so one run reports them all.
 */
import { readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { importsOf, report, sourceFiles } from './sources.mjs';

const MOST_FILES = 60;
/** Each facility has a half for the phone and one for the browser. */
const PAIRS = 'src/platform';

const isTest = (path) => /\.test\.tsx?$/.test(path);
const isTesting = (path) => /^dev\/|\/testing\//.test(path);
/** Nothing of it reaches a user. */
const isForDevelopers = (path) =>
  isTest(path) || isTesting(path) || path.startsWith('src/gallery/');
const isState = (path) => /^src\/features\/[^/]+\/(.+\/)?(model|api)\//.test(path);
const isDrawn = (path) => /^src\/features\/[^/]+\/(.+\/)?components\//.test(path);

/** Nothing imports from what stands after it in its list. */
const ORDERS = [
  { list: 'src/order.json', folder: /^src\/([^/]+)\// },
  { list: 'src/features/order.json', folder: /^src\/features\/([^/]+)\// },
].map(({ list, folder }) => ({
  list,
  order: JSON.parse(readFileSync(list, 'utf8')),
  // Undefined for a path outside such a folder; src/entry.ts has no room.
  nameOf: (path) => folder.exec(path)?.[1],
}));

const faults = [];

for (const path of sourceFiles) {
  const targets = importsOf(path);
  for (const { list, order, nameOf } of ORDERS) {
    const name = nameOf(path);
    if (!name) continue;
    if (!order.includes(name)) faults.push(`${path}: ${list} does not place "${name}".`);
    for (const target of targets) {
      // A target without a place has index -1 and passes here. A file without one makes every
      // placed target a fault as well.
      if (order.indexOf(nameOf(target)) <= order.indexOf(name)) continue;
      faults.push(`${path}: "${name}" lies below "${nameOf(target)}" and can't import ${target}.`);
    }
  }
  // Tests, testing helpers and the gallery keep to the order above, but are free of the rules
  // below.
  if (isForDevelopers(path)) continue;
  for (const target of targets) {
    if (isTesting(target)) faults.push(`${path}: only tests import ${target}.`);
    if (isState(path) && isDrawn(target)) {
      faults.push(`${path}: what is drawn follows from state, so it can't import ${target}.`);
    }
  }
}

const sizes = new Map();
// Counts only files directly in a folder, not those in its subfolders.
for (const path of sourceFiles.filter((each) => !isTest(each) && !each.startsWith(PAIRS))) {
  const folder = posix.dirname(path);
  sizes.set(folder, (sizes.get(folder) ?? 0) + 1);
}
for (const [folder, size] of sizes) {
  if (size > MOST_FILES) {
    faults.push(`${folder}: ${size} files. Past ${MOST_FILES}, split a folder by topic.`);
  }
}

report(faults);

import { readFileSync } from 'node:fs';
import { importsOf, report, sourceFiles } from './sources.mjs';

/** What the app itself never runs: records and protocol versions that only servers and other apps use. */
const LIST = 'src/unused.json';

const isOfTheApp = (path) =>
  path.startsWith('src/') && !/\.test\.tsx?$|\.d\.ts$|\/testing\/|^src\/gallery\//.test(path);
/** The app's start, its screens, and the pages that are bundled apart. */
const isEntry = (path) => /^src\/(entry\.ts|routes\/|hidden-pages\/)/.test(path);
/** One import reaches both halves of a facility, the phone's and the browser's. */
const moduleOf = (path) => path.replace(/(\/index)?(\.web)?(\.tsx?)?$/, '');

const files = sourceFiles.filter(isOfTheApp);
const imports = new Map();
for (const path of files) {
  const module = moduleOf(path);
  imports.set(module, [...(imports.get(module) ?? []), ...importsOf(path).map(moduleOf)]);
}

const used = new Set(files.filter(isEntry).map(moduleOf));
// The loop goes on through what it adds.
for (const module of used) {
  for (const target of imports.get(module) ?? []) used.add(target);
}

const unused = files.filter((path) => !used.has(moduleOf(path)));
const listed = JSON.parse(readFileSync(LIST, 'utf8'));
report([
  ...unused
    .filter((path) => !listed.includes(path))
    .map((path) => `${path}: the app never loads it. Use it, remove it, or add it to ${LIST}.`),
  ...listed
    .filter((path) => !unused.includes(path))
    .map((path) => `${path}: the app loads it, or it is gone. Take it out of ${LIST}.`),
]);

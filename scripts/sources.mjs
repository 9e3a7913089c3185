import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/** All code of the app and of the development platform, files that are new to Git included. */
export const sourceFiles = execFileSync(
  'git',
  ['ls-files', '-co', '--exclude-standard', 'src', 'dev'],
  { encoding: 'utf8' },
)
  .split('\n')
  .filter((path) => /\.tsx?$/.test(path) && existsSync(path));

/** `vi.` stands for all that a test replaces or loads by its path. */
const IMPORTS = /\b(?:from|import|import\(|require\(|vi\.\w+\()\s*'([.#][^']*)'/g;

/** The project's own files that one imports, as they are named there: without an ending. */
export function importsOf(path) {
  return [...readFileSync(path, 'utf8').matchAll(IMPORTS)].map(([, name]) =>
    name.startsWith('#/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(path), name),
  );
}

/** Ends the process non-zero if there are any. */
export function report(faults) {
  for (const fault of new Set(faults)) console.error(fault);
  if (faults.length > 0) process.exit(1);
}

/*
 * Runs the import checks as a developer would, each time on a small project made for the purpose
 * in a temporary folder. Every test describes files by path and text, and compares the lines that
 * a check prints to its error output. The order of rooms comes from the real project, so these
 * tests follow its changes.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { expect, test } from 'vitest';

const rooms: string[] = JSON.parse(readFileSync('src/order.json', 'utf8'));
/**
 * Only the order of features is made up: auth lies below chat.
 */
const orders = {
  'src/order.json': JSON.stringify(rooms),
  'src/features/order.json': '["auth", "chat"]',
};

/** What a check says of a project with these files. */
function faultsOf(check: string, files: Record<string, string>): string[] {
  // The checks ask Git for their files, so the folder has to be a repository. They also list
  // untracked files, so nothing needs to be added or committed.
  const project = mkdtempSync(join(tmpdir(), 'project-'));
  execFileSync('git', ['init', '--quiet', project]);
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(join(project, dirname(path)), { recursive: true });
    writeFileSync(join(project, path), text);
  }
  // The script's path is made absolute because it runs inside the project, where its relative
  // paths must find the files written above.
  const run = spawnSync('node', [resolve('scripts', check)], { cwd: project, encoding: 'utf8' });
  // Removed before anything is expected, so a failed expectation leaves no folder behind.
  rmSync(project, { recursive: true });
  const faults = run.stderr.split('\n').filter(Boolean);
  // Faults and exit code have to agree: 1 with any line, 0 with none.
  expect(run.status).toBe(faults.length > 0 ? 1 : 0);
  return faults;
}

test('no room imports from one above it', () => {
  // Each room is paired with all that stand after it: a, b, c give a–b, a–c and b–c.
  const pairs = rooms.flatMap((low, place) =>
    rooms.slice(place + 1).map((high) => ({ low, high })),
  );
  // Both directions are written, but only the import from low to high may be reported.
  const files = pairs.flatMap(({ low, high }) => [
    [`src/${low}/${high}.ts`, `import '#/${high}/part';`],
    [`src/${high}/${low}.ts`, `import '#/${low}/part';`],
  ]);
  expect(faultsOf('rooms.mjs', { ...orders, ...Object.fromEntries(files) }).sort()).toEqual(
    pairs
      .map(
        ({ low, high }) =>
          `src/${low}/${high}.ts: "${low}" lies below "${high}" and can't import src/${high}/part.`,
      )
      .sort(),
  );
});

test.each([
  "import { part } from 'PART';",
  "import type { Part } from 'PART';",
  "import 'PART';",
  "export * from 'PART';",
  "const part = await import('PART');",
  "const part = await import(\n  'PART'\n);",
  "type Part = import('PART').Part;",
  "const part = require('PART');",
  "vi.mock('PART', () => ({}));",
  "vi.doMock('PART');",
])('%s is an import', (form) => {
  // Five of these files break a rule, by alias or by relative path. The last doesn't: components
  // may import a model, and chat lies above auth.
  const faults = faultsOf('rooms.mjs', {
    ...orders,
    'src/base/up.ts': form.replace('PART', '#/shared/part'),
    'src/base/up-by-folders.ts': form.replace('PART', '../shared/part'),
    'src/features/auth/api/later-feature.ts': form.replace('PART', '../../chat/model/part'),
    'src/features/chat/api/drawn.ts': form.replace('PART', '../components/part'),
    'src/features/chat/model/drawn.ts': form.replace('PART', '#/features/chat/components/part'),
    'src/features/chat/components/down.ts': form.replace('PART', '#/features/auth/model/part'),
  });
  // The paths come in Git's order, where "-" sorts before ".".
  expect(faults.map((fault) => fault.split(':')[0])).toEqual([
    'src/base/up-by-folders.ts',
    'src/base/up.ts',
    'src/features/auth/api/later-feature.ts',
    'src/features/chat/api/drawn.ts',
    'src/features/chat/model/drawn.ts',
  ]);
});

// The entry reaches used.ts through the browser's half of the facility. An import from known.ts,
// which nothing loads, or from a test doesn't save forgotten.ts. The faults name one file missing
// from the list, then two that no longer belong there: one is loaded, one doesn't exist.
test('the list of unused files is neither too short nor too long', () => {
  const faults = faultsOf('unused.mjs', {
    'src/unused.json': '["src/base/known.ts", "src/base/used.ts", "src/base/gone.ts"]',
    'src/entry.ts': "import '#/platform/facility';",
    'src/platform/facility.ts': '',
    'src/platform/facility.web.ts': "import '../base/used';",
    'src/base/used.ts': '',
    'src/base/known.ts': "import './forgotten';",
    'src/base/forgotten.ts': '',
    'src/base/forgotten.test.ts': "import './forgotten';",
  });
  expect(faults.map((fault) => fault.split(':')[0])).toEqual([
    'src/base/forgotten.ts',
    'src/base/used.ts',
    'src/base/gone.ts',
  ]);
});

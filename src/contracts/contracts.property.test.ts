/// <reference types="vite/client" />
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { ownTime } from '../../dev/own-time';
import { grownSample, type Path, withMember } from './testing/grown-sample';

/**
 * The modules are loaded twice: here as exports to run, and below as text in which to find the
 * exports that take an unknown value. A new file in these folders is therefore covered without
 * being listed. `eager` is needed because `checks` is built while this module loads.
 */
const modules = import.meta.glob<Record<string, unknown>>(['./**/*.ts', '!./**/*.test.ts'], {
  eager: true,
});
const sources = import.meta.glob<string>(['./**/*.ts', '!./**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

/** Only a check of an unknown value must stand anything; others get values that are checked already. */
const TAKES_UNKNOWN =
  /^export (?:function (\w+)(?:<.*>)?\(\s*\w+: unknown,?\s*\)|const (\w+)(?:: [^=]+)? =(?!\s*\((?!\w+: unknown\b)))/gm;
/**
 * An error of these names counts as a check that stumbled over the value, not as a refusal.
 */
const ENGINE_ERROR = /^(Type|Range|Reference|URI|Syntax)Error$/;
/** Stands in hostile texts, so that an error that repeats its input is found out. */
const MARK = 'hostile';
const SLOW_MS = 2000;

type Check = { name: string; accepts: (value: unknown) => boolean; words: string[] };

/** The words of a file and of those it imports: some are the ones that its checks wait for. */
function wordsOf(path: string): string[] {
  const literals = (file: string) =>
    [...(sources[file] ?? '').matchAll(/'([^'\n]+)'/g)].map(([, word = '']) => word);
  // Turns an import into a key of `sources`: '../values/input-limits' in './channels/channels.ts'
  // becomes './values/input-limits.ts'. The host is there only because `URL` needs a base. Imports
  // of imported files are not followed.
  const imported = literals(path)
    .filter((word) => word.startsWith('.'))
    .map((word) => `.${new URL(`${word}.ts`, `http://a/${path}`).pathname}`);
  return [...new Set([path, ...imported].flatMap(literals))];
}

/**
 * A guard may not throw at all, so nothing is caught here and an exception reaches the test.
 */
function guardCheck(run: (value: unknown) => unknown, value: unknown): boolean {
  const answer = run(value);
  if (typeof answer !== 'boolean') throw new Error(`A guard answered ${typeof answer}.`);
  return answer;
}

function decoderCheck(run: (value: unknown) => unknown, value: unknown): boolean {
  try {
    // Null and undefined count as refusals, since a function such as `normalizeChannelDraft`
    // answers that way and does not throw. Results such as 0 or an empty text count as accepted.
    return (run(value) ?? null) !== null;
  } catch (error) {
    const isFixed = error instanceof Error && !error.message.includes(MARK);
    if (!isFixed || ENGINE_ERROR.test(error.name)) throw error;
    return false;
  }
}

const checks = Object.entries(sources).flatMap(([path, source]) => {
  const words = wordsOf(path);
  return [...source.matchAll(TAKES_UNKNOWN)].flatMap(([, declared, assigned]): Check[] => {
    const name = declared ?? assigned ?? '';
    const run = modules[path]?.[name];
    // The pattern also matches constants that are no functions, such as lists of states.
    if (typeof run !== 'function') return [];
    const call = (value: unknown) => run(value);
    // The prefix decides the contract: `is` and `are` must answer with a boolean, while `decode`,
    // `parse` and `normalize` may throw. Other names are not tested.
    if (/^(is|are)[A-Z]/.test(name)) {
      return [{ name, words, accepts: (value) => guardCheck(call, value) }];
    }
    return /^(decode|parse|normalize)[A-Z]/.test(name)
      ? [{ name, words, accepts: (value) => decoderCheck(call, value) }]
      : [];
  });
});

/**
 * Lists the value itself first and then everything inside it: `{ a: { b: 1 } }` gives [], ['a']
 * and ['a', 'b'].
 */
function pathsOf(value: unknown, path: Path = []): Path[] {
  if (typeof value !== 'object' || value === null) return [path];
  return [
    path,
    ...Object.entries(value).flatMap(([key, member]) => pathsOf(member, [...path, key])),
  ];
}

function nested(depth: number, wrap: (inner: unknown) => object): object {
  // Built from the inside out in a loop, so that the depth of the value costs no stack here.
  let value = wrap(MARK);
  for (let level = 1; level < depth; level++) value = wrap(value);
  // The report of a failure would run out of stack on it, and hide which check failed.
  return Object.defineProperty(value, fc.toStringMethod, { value: () => `${depth} levels` });
}

/**
 * Parsed from JSON because `__proto__` in an object literal would set the prototype, while
 * `JSON.parse` makes it a member of its own.
 */
const hostileKeys = JSON.parse(
  `{"__proto__":{"id":"${MARK}"},"constructor":1,"toString":1,"valueOf":1,"hasOwnProperty":1,"toJSON":1}`,
);
const hostileValue = fc.oneof(
  fc.constantFrom<unknown>(
    undefined,
    null,
    Number.NaN,
    Number.POSITIVE_INFINITY,
    -1,
    1.5,
    2 ** 53,
    '',
    '\ud800',
    '..',
    '__proto__',
    'constructor',
    [],
    {},
    hostileKeys,
    [hostileKeys],
    Array(100_000).fill(null),
    nested(20_000, (inner) => [inner]),
    nested(20_000, (inner) => ({ a: inner })),
    MARK + 'a'.repeat(100_000),
    `${' '.repeat(100_000)}${MARK}`,
    `https://${'a.'.repeat(50_000)}${MARK}`,
    `${'1'.repeat(100_000)}${MARK}`,
    `${'a:'.repeat(50_000)}\n`,
  ),
  fc.string().map((text) => MARK + text),
  fc.anything({ key: fc.constantFrom('id', 'type', 'kind', '__proto__', 'constructor', 'length') }),
);

test('whatever comes in, guards answer and decoders fail with a text of their own', async () => {
  const samples = checks.map((check) => {
    const sample = grownSample(check.accepts, check.words);
    return { ...check, sample, paths: pathsOf(sample) };
  });
  // Guards against a hollow test: in a sample that its check refuses anyway, a hostile member deep
  // inside might never be looked at.
  const valid = samples.filter(({ accepts, sample }) => accepts(sample));
  expect(valid.length).toBeGreaterThan(300);

  await fc.assert(
    fc.property(hostileValue, fc.nat(), (hostile, at) => {
      for (const { name, accepts, sample, paths } of samples) {
        // One draw picks a place in samples of any size: 7 with three paths gives the second one.
        const path = paths[at % paths.length] ?? [];
        const started = ownTime();
        try {
          // The answers are ignored, as only an exception or a long run counts. The value is tried
          // bare first and then inside the sample.
          accepts(hostile);
          accepts(withMember(sample, path, hostile));
        } catch (error) {
          throw new Error(`${name} at ${path.join('.')}`, { cause: error });
        }
        if (ownTime() - started > SLOW_MS) throw new Error(`${name} is slow.`);
      }
    }),
    { numRuns: 200 },
  );
}, 60_000);

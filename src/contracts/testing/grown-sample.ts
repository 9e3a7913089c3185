// For tests: finds a value that a guard or decoder accepts. It watches which members are read before
// the value is refused, and puts other values there until the check gets further.

export type Path = readonly string[];
type Accepts = (value: unknown) => boolean;
type Attempt = { value: unknown; accepted: boolean; read: Path[] };

const COMMON_VALUES = [
  [{}],
  {},
  'a',
  1,
  true,
  null,
  '2026-03-01T08:00:00.000Z',
  '2026-03-01',
  '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44',
  'https://example.com',
  'a'.repeat(32),
  'a'.repeat(64),
  '/a',
  [],
  0,
  false,
];
const MAX_STEPS = 100;

/** A copy in which the member at the path is another one. */
export function withMember(value: unknown, [key, ...rest]: Path, member: unknown): unknown {
  if (key === undefined) return member;
  const copy = Array.isArray(value) ? [...value] : { ...Object(value) };
  return Object.defineProperty(copy, key, {
    value: withMember(copy[key], rest, member),
    configurable: true,
    enumerable: true,
    writable: true,
  });
}

function watched(value: unknown, report: (path: Path) => void, path: Path = []): unknown {
  if (typeof value !== 'object' || value === null) return value;
  return new Proxy(value, {
    get(target, key) {
      const member: unknown = Reflect.get(target, key);
      const isMember = typeof key === 'string' && typeof member !== 'function';
      if (!isMember || (Array.isArray(target) && key === 'length')) return member;
      report([...path, key]);
      return watched(member, report, [...path, key]);
    },
  });
}

function attempt(accepts: Accepts, value: unknown): Attempt {
  const read = new Map<string, Path>();
  const report = (path: Path) => {
    // Deleted first, so that the latest read comes last.
    read.delete(path.join());
    read.set(path.join(), path);
  };
  let accepted = false;
  try {
    accepted = accepts(watched(value, report));
  } catch {
    // Whether a check may throw is for the tests that use the sample.
  }
  return { value, accepted, read: [...read.values()] };
}

/** Puts other values at the last member read until the whole passes or none gets further. */
function improve(accepts: Accepts, candidates: readonly unknown[], start: unknown): Attempt {
  let best = attempt(accepts, start);
  for (let step = 0; step < MAX_STEPS && !best.accepted; step++) {
    const { value, read } = best;
    let next: Attempt | undefined;
    for (const candidate of candidates) {
      next = attempt(accepts, withMember(value, read.at(-1) ?? [], candidate));
      if (next.accepted || next.read.length > read.length) break;
      next = undefined;
    }
    if (next === undefined) break;
    best = next;
  }
  return best;
}

/** The fullest value found, or the one that got furthest when none passes. */
export function grownSample(accepts: Accepts, words: readonly string[]): unknown {
  const candidates = [...COMMON_VALUES, ...words];
  let best = improve(accepts, candidates, {});
  const tried = new Set<string>();
  while (best.accepted && tried.size < MAX_STEPS) {
    const memberAt = (path: Path) =>
      path.reduce<unknown>((member, key) => Object(member)[key], best.value);
    const absent = best.read.find(
      (path) => !tried.has(path.join()) && memberAt(path) === undefined,
    );
    if (absent === undefined) break;
    tried.add(absent.join());
    const fuller = improve(accepts, candidates, withMember(best.value, absent, Symbol('refused')));
    if (fuller.accepted) best = fuller;
  }
  return best.value;
}

const isSame = (before: readonly unknown[], now: readonly unknown[]): boolean =>
  before.length === now.length && before.every((value, place) => value === now[place]);

const NOTHING_ELSE: readonly unknown[] = [];

/**
 * Memoizes by object: what is made of one stays the same for as long as the object lives. Like `useMemo`, it is
 * made again when one of the other inputs has changed.
 */
export function madeOnce<Made>() {
  const known = new WeakMap<object, { made: Made; inputs: readonly unknown[] }>();
  return (source: object, make: () => Made, inputs = NOTHING_ELSE): Made => {
    const before = known.get(source);
    if (before && isSame(before.inputs, inputs)) return before.made;
    const made = make();
    known.set(source, { made, inputs });
    return made;
  };
}

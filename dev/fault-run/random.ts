import { seededRandom } from '#/shared/lib/seeded-random';
/** Gives the same numbers for the same seed. */
export type Random = {
  /** A whole number from `from` to `to`, both included. */
  integer(from: number, to: number): number;
  pick<Value>(values: readonly Value[]): Value;
  bytes(count: number): Uint8Array;
};

export function createRandom(seed: number): Random {
  const next = seededRandom(String(seed));
  const integer = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  return {
    integer,
    pick: (values) => values[integer(0, values.length - 1)] as (typeof values)[number],
    bytes: (count) => Uint8Array.from({ length: count }, () => integer(0, 255)),
  };
}

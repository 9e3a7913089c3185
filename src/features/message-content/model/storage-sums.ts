type Sized = { bytes: number };

export const sumOfBytes = (entries: readonly Sized[]): number =>
  entries.reduce((sum, { bytes }) => sum + bytes, 0);

/** The largest first; those of one size stay in their order. */
export const largestFirst = <Entry extends Sized>(entries: readonly Entry[]): Entry[] =>
  [...entries].sort((one, other) => other.bytes - one.bytes);

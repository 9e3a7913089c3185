import { SHARE_MAX_AGE_MS } from './share-rules';

export type StoredCopy = {
  name: string;
  /** In milliseconds since 1970; null where the phone does not tell it. */
  modifiedAt: number | null;
};

type Rules = { now: number; keep: ReadonlySet<string>; maxAgeMs?: number };

/** The names of copies that nobody can need any more. */
export const sharesToDelete = (
  copies: readonly StoredCopy[],
  { now, keep, maxAgeMs = SHARE_MAX_AGE_MS }: Rules,
): string[] =>
  copies
    .filter(({ name }) => !keep.has(name))
    .filter(({ modifiedAt }) => modifiedAt === null || now - modifiedAt >= maxAgeMs)
    .map(({ name }) => name);

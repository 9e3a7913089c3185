export type RecentCache<Value> = {
  /** Also protects the entry: those that were not asked for the longest go first. */
  get(key: string): Value | undefined;
  set(key: string, value: Value): void;
};

const clearers: (() => void)[] = [];

/** Keeps the values of the latest keys, until the account signs out. */
export function createRecentCache<Value>(size: number): RecentCache<Value> {
  const entries = new Map<string, Value>();
  clearers.push(() => entries.clear());
  return {
    get(key) {
      const value = entries.get(key);
      if (value === undefined) return undefined;
      entries.delete(key);
      entries.set(key, value);
      return value;
    },
    set(key, value) {
      entries.delete(key);
      const [oldest] = entries.keys();
      if (oldest !== undefined && entries.size >= size) entries.delete(oldest);
      entries.set(key, value);
    },
  };
}

export function clearRecentCaches(): void {
  for (const clear of clearers) clear();
}

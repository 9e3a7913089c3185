export type RecentCache<Value, Key = string> = {
  /** Also protects the entry: those that were not asked for the longest go first. */
  get(key: Key): Value | undefined;
  set(key: Key, value: Value): void;
};

const clearers: (() => void)[] = [];

/** An LRU cache: keeps the values of the latest keys, until the account signs out. */
export function createRecentCache<Value, Key = string>(size: number): RecentCache<Value, Key> {
  const entries = new Map<Key, Value>();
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

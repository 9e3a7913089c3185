/** Gives the map itself when it has the entry already, so that nobody takes it for changed. */
export function withEntry<Key, Value>(
  map: ReadonlyMap<Key, Value>,
  key: Key,
  value: Value,
): ReadonlyMap<Key, Value> {
  return map.has(key) && Object.is(map.get(key), value) ? map : new Map(map).set(key, value);
}

/** Gives the map itself when it has none of the keys. */
export function withoutEntries<Key, Value>(
  map: ReadonlyMap<Key, Value>,
  keys: Iterable<Key>,
): ReadonlyMap<Key, Value> {
  const rest = new Map(map);
  for (const key of keys) rest.delete(key);
  return rest.size === map.size ? map : rest;
}

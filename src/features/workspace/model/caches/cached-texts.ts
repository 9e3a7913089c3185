import { tryCacheDatabase } from './cache-database';

/** Null when there is none, or none can be read. */
export function readCachedText(key: string): string | null {
  const row = tryCacheDatabase((database) =>
    database.first<{ value: string }>('SELECT value FROM kv WHERE key = ?', [key]),
  );
  return row?.value ?? null;
}

/** Whether the text was written. */
export function writeCachedText(key: string, text: string): boolean {
  const written = tryCacheDatabase((database) => {
    database.run('INSERT OR REPLACE INTO kv (key, value) VALUES (?, ?)', [key, text]);
    return true;
  });
  return written ?? false;
}

/** They don't come back, should the app end now. */
export function deleteCachedTexts(keyPrefix: string): void {
  tryCacheDatabase((database) => {
    database.run('DELETE FROM kv WHERE substr(key, 1, length(?1)) = ?1', [keyPrefix]);
    database.save();
  });
}

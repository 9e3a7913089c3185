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
  return change('INSERT OR REPLACE INTO kv (key, value) VALUES (?, ?)', [key, text]);
}

/** Whether none is left. They don't come back, should the app end now. */
export function deleteCachedTexts(keyPrefix: string): boolean {
  const isDone = change('DELETE FROM kv WHERE substr(key, 1, length(?1)) = ?1', [keyPrefix]);
  saveCachedTexts();
  return isDone;
}

/** Brings them to the disk now. Only a browser would otherwise take its time. */
export function saveCachedTexts(): void {
  tryCacheDatabase((database) => database.save());
}

function change(statement: string, values: readonly string[]): boolean {
  const changed = tryCacheDatabase((database) => {
    database.run(statement, values);
    return true;
  });
  return changed ?? false;
}

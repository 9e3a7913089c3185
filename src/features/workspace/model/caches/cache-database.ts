import { bytesToHex } from '@noble/hashes/utils.js';
import { supportLog, supportLogValue } from '#/base/support-log';
import { type Database, databases } from '#/platform/database';
import { random } from '#/platform/random';
import { secureStore } from '#/platform/secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from '#/platform/storage-keys';

// What servers have sent, for screens to show before the servers answer, and what the user has begun to write.
// Nobody depends on it: a database that can't be used is thrown away and made anew.

export const CACHE_DATABASE = 'vosel-bot-cache.db';

/** Each brings the database from the version that is its place in the list to the next. */
export const MIGRATIONS = [
  `CREATE TABLE messages (
    server_id TEXT NOT NULL,
    agent_id TEXT NOT NULL,
    thread_id TEXT NOT NULL DEFAULT '',
    message_id TEXT NOT NULL,
    created_at TEXT NOT NULL,
    revision INTEGER NOT NULL,
    json TEXT NOT NULL,
    PRIMARY KEY (server_id, agent_id, thread_id, message_id)
  ) WITHOUT ROWID;
  CREATE INDEX messages_by_time ON messages (server_id, agent_id, thread_id, created_at);
  CREATE TABLE conversation_meta (
    server_id TEXT NOT NULL,
    agent_id TEXT NOT NULL,
    thread_id TEXT NOT NULL DEFAULT '',
    revision INTEGER NOT NULL,
    updated_at INTEGER NOT NULL,
    json TEXT NOT NULL,
    PRIMARY KEY (server_id, agent_id, thread_id)
  ) WITHOUT ROWID;
  CREATE TABLE kv (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL) WITHOUT ROWID;`,
];

const KEY_PATTERN = /^[0-9a-f]{64}$/;

/** No workspace uses it; or it is open; or it can't be had before the app's next start. */
let state: 'shut' | 'closed' | 'unavailable' | Database = 'shut';

function storedKey(): string | null {
  const key = secureStore.getItem(STORAGE_KEYS.cacheKey, AFTER_FIRST_UNLOCK_KEYCHAIN);
  return key !== null && KEY_PATTERN.test(key) ? key : null;
}

function storeNewKey(): string {
  const key = bytesToHex(random.bytes(32));
  secureStore.setItem(STORAGE_KEYS.cacheKey, key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  return key;
}

/** The version that the database then has. One of a later build of the app is used as it is. */
export function migrate(database: Database): number {
  const found = database.first<{ user_version: number }>('PRAGMA user_version;')?.user_version ?? 0;
  for (const [version, statements] of MIGRATIONS.entries()) {
    if (version < found) continue;
    database.transaction(() => {
      database.execute(statements);
      database.execute(`PRAGMA user_version = ${version + 1};`);
    });
  }
  return Math.max(found, MIGRATIONS.length);
}

function openWith(key: string): Database {
  const database = databases.open(CACHE_DATABASE, key);
  try {
    database.first('SELECT count(*) FROM sqlite_master;');
    migrate(database);
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

const isLocked = (error: unknown) => /database is locked/.test(String(error));
const isDamaged = (error: unknown) => /malformed|not a database/.test(String(error));

function open(): typeof state {
  let failure: unknown;
  try {
    return openWith(storedKey() ?? storeNewKey());
  } catch (error) {
    // Somebody else is at it for a moment; the next call may open it.
    if (isLocked(error)) return 'closed';
    failure = error;
  }
  let key: string;
  try {
    key = storeNewKey();
  } catch {
    // A phone not yet unlocked since its start gives out no keys, and the old one may still fit.
    return 'closed';
  }
  supportLog.add('warn', 'app', `The cache begins anew: ${supportLogValue(failure)}`);
  try {
    databases.delete(CACHE_DATABASE);
    return openWith(key);
  } catch (error) {
    supportLog.add('error', 'app', `There is no cache: ${supportLogValue(error)}`);
    return 'unavailable';
  }
}

/** Null when it can't be had: the caches then hold nothing. */
export function cacheDatabase(): Database | null {
  if (state === 'closed' && databases.loading === null) state = open();
  return typeof state === 'string' ? null : state;
}

/** What `work` gives; null without a database, or when it fails: no cache may trouble its callers. */
export function tryCacheDatabase<Result>(work: (database: Database) => Result): Result | null {
  const database = cacheDatabase();
  if (database === null) return null;
  try {
    return work(database);
  } catch (error) {
    // It would open at every start, and fail again at the same place.
    if (isDamaged(error)) deleteCacheDatabase();
    return null;
  }
}

/** The next use makes a new one, under a new key. */
export function deleteCacheDatabase(): void {
  const last = state;
  state = 'closed';
  const steps = [
    () => typeof last !== 'string' && last.close(),
    () => databases.delete(CACHE_DATABASE),
    // Without its key, nobody can read what may be left.
    () => secureStore.deleteItem(STORAGE_KEYS.cacheKey, AFTER_FIRST_UNLOCK_KEYCHAIN),
  ];
  for (const step of steps) {
    try {
      step();
    } catch {
      // The other steps are enough to make it unreadable, or to replace it.
    }
  }
}

/** For the time without a workspace: whatever still comes belongs to an account that has gone. */
export function shutCacheDatabase(): void {
  deleteCacheDatabase();
  state = 'shut';
}

/** Whether it was shut until now. */
export function admitCacheDatabase(): boolean {
  if (state !== 'shut') return false;
  state = 'closed';
  return true;
}

/*
 * Runs the cache database through app restarts on a real SQLite file in a temporary folder, with
 * the platform's database and secure store mocked. `phone` lives outside the modules that
 * `startApp` reloads, so the file, the stored key and the lock survive a restart while the
 * module's own state does not. The setup leaves a closed database with the single row `kept`; a
 * test then damages, locks or replaces something, starts the app again and looks at which rows
 * `keys` finds. Null from `keys` means that there was no database or the query failed, an empty
 * list that a new one was made.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Database, Databases } from '#/platform/database';

/** What outlives the app: its secure store, and database files that open with their own key only. */
const phone = vi.hoisted(() => ({
  folder: '',
  entries: new Map<string, string>(),
  fileKey: '',
  isLocked: false,
  opened: 0,
}));

const file = () => join(phone.folder, 'cache.db');

/**
 * SQLite in Node has no keys of its own, so the first opening of an empty file notes its key, and
 * a later one with another key fails as an encrypted file would.
 */
function openFile(_name: string, key: string): Database {
  phone.opened += 1;
  const database = new DatabaseSync(file());
  // SQLite touches the file only at the first query, so a damaged or exclusively locked file
  // already throws here.
  const isNew = database.prepare('SELECT * FROM sqlite_master').all().length === 0;
  if (isNew) phone.fileKey = key;
  else if (phone.fileKey !== key) throw new Error('Error code 26: file is not a database');
  return {
    execute: (statements) => database.exec(statements),
    run: (statement, values) => void database.prepare(statement).run(...values),
    first: <Row>(query: string, values: readonly (string | number | null)[] = []) =>
      (database.prepare(query).get(...values) as Row | undefined) ?? null,
    all: <Row>(query: string, values: readonly (string | number | null)[] = []) =>
      database.prepare(query).all(...values) as Row[],
    transaction(work) {
      database.exec('BEGIN');
      try {
        work();
        database.exec('COMMIT');
      } catch (error) {
        database.exec('ROLLBACK');
        throw error;
      }
    },
    save() {},
    close: () => database.close(),
  };
}

vi.mock('#/platform/database', () => ({
  databases: {
    loading: null,
    open: openFile,
    delete: () => rmSync(file(), { force: true }),
  } satisfies Databases,
}));
vi.mock('#/platform/secure-store', () => {
  const unlocked = <Result>(result: () => Result): Result => {
    if (phone.isLocked) throw new Error('The phone is locked.');
    return result();
  };
  return {
    secureStore: {
      getItem: (key: string) => unlocked(() => phone.entries.get(key) ?? null),
      setItem: (key: string, text: string) => unlocked(() => phone.entries.set(key, text)),
      deleteItem: (key: string) => unlocked(() => phone.entries.delete(key)),
    },
  };
});

/**
 * Reloading the module puts its state back to `shut`, so without admitting it each call would give
 * null.
 */
async function startApp() {
  vi.resetModules();
  const app = await import('./cache-database');
  app.admitCacheDatabase();
  const rows = () =>
    app.tryCacheDatabase((database) => database.all<{ key: string }>('SELECT key FROM kv'));
  const add = (key: string) =>
    app.tryCacheDatabase((database) => database.run('INSERT INTO kv VALUES (?, ?)', [key, '']));
  return { ...app, add, keys: () => rows()?.map(({ key }) => key) ?? null };
}

const KEY = 'vosel-bot.mobile.cache-key.v1';

beforeEach(async () => {
  phone.folder = mkdtempSync(join(tmpdir(), 'cache-'));
  phone.isLocked = false;
  phone.entries.clear();
  const app = await startApp();
  app.add('kept');
  app.cacheDatabase()?.close();
  // The setup has opened the file too; a test counts its own openings only.
  phone.opened = 0;
});
afterEach(() => rmSync(phone.folder, { recursive: true }));

test('the next start finds what was written, under the same key', async () => {
  const { keys } = await startApp();
  expect(keys()).toEqual(['kept']);
  expect(phone.entries.get(KEY)).toBe(phone.fileKey);
});

// The foreign database opens with the right key but has version 0, so the migration runs and fails
// at its existing `messages` table. Each of the four cases ends in a new file under a new key,
// even where the old key was intact.
test.each([
  ['a damaged file', () => writeFileSync(file(), 'x'.repeat(5000))],
  ['a lost key', () => phone.entries.clear()],
  ['a key that is none', () => phone.entries.set(KEY, `"; DROP TABLE kv; --`)],
  [
    'a foreign database',
    () => {
      rmSync(file());
      new DatabaseSync(file()).exec('CREATE TABLE messages (text)');
    },
  ],
])('%s costs no more than what was cached', async (_, damage) => {
  const before = phone.fileKey;
  damage();
  const { add, keys } = await startApp();
  expect(keys()).toEqual([]);
  add('new');
  expect(keys()).toEqual(['new']);
  expect(phone.fileKey).toMatch(/^[0-9a-f]{64}$/);
  expect(phone.fileKey).not.toBe(before);
});

test('damage that shows only later is repaired with a new database', async () => {
  const content = readFileSync(file());
  // The first page, which tells what tables there are, stays whole.
  writeFileSync(file(), content.fill(0xff, 4096));
  // Opening succeeds, since the table list and the version are in the first 4096 bytes. Reading
  // `kv` then fails as malformed, which deletes the file and gives null; the next call makes a new
  // one.
  const { add, keys } = await startApp();
  expect(keys()).toBeNull();
  add('new');
  expect(keys()).toEqual(['new']);
});

test('a phone that gives out no keys yet keeps its cache for later', async () => {
  phone.isLocked = true;
  const { keys } = await startApp();
  // Neither reading the old key nor storing a new one works, so `open` gives up before it deletes
  // anything and stays ready for another try.
  expect(keys()).toBeNull();
  phone.isLocked = false;
  expect(keys()).toEqual(['kept']);
});

test('a database that somebody else is writing to is kept for later', async () => {
  const other = new DatabaseSync(file());
  other.exec('BEGIN EXCLUSIVE');
  const { keys } = await startApp();
  expect(keys()).toBeNull();
  other.exec('ROLLBACK');
  other.close();
  expect(keys()).toEqual(['kept']);
});

test('a full disk costs what does not fit, and nothing else', async () => {
  const { add, cacheDatabase, keys } = await startApp();
  // SQLite does not go below the pages already in use, so `kept` stays readable but 100,000
  // characters find no room. A full disk doesn't count as damage, and the database stays open.
  cacheDatabase()?.execute('PRAGMA max_page_count = 1');
  expect(add('x'.repeat(100_000))).toBeNull();
  expect(keys()).toEqual(['kept']);
  cacheDatabase()?.execute('PRAGMA max_page_count = 1000');
  add('new');
  expect(keys()).toEqual(['kept', 'new']);
});

test('where no database can be made, nothing is tried twice', async () => {
  phone.folder = join(phone.folder, 'missing');
  const { cacheDatabase } = await startApp();
  expect([cacheDatabase(), cacheDatabase()]).toEqual([null, null]);
  // One opening with the stored key and one after the deletion; the second call of `cacheDatabase`
  // finds the state `unavailable` and adds none.
  expect(phone.opened).toBe(2);
  // Back to the folder that exists, since the removal after the test would throw for a missing
  // one.
  phone.folder = join(phone.folder, '..');
});

test('a database of a later version of the app is used as it is', async () => {
  const later = new DatabaseSync(file());
  later.exec('PRAGMA user_version = 7');
  later.close();
  const { cacheDatabase, migrate, keys } = await startApp();
  const database = cacheDatabase();
  // Version 7 is beyond the list of migrations, so all are skipped and the higher number is given
  // back.
  expect(database && migrate(database)).toBe(7);
  expect(keys()).toEqual(['kept']);
});

test('once shut, it is gone with its key, and stays so until it is admitted again', async () => {
  const { shutCacheDatabase, admitCacheDatabase, cacheDatabase, keys } = await startApp();
  expect(keys()).toEqual(['kept']);
  shutCacheDatabase();
  expect(cacheDatabase()).toBeNull();
  expect(phone.entries.size).toBe(0);
  admitCacheDatabase();
  expect(keys()).toEqual([]);
});

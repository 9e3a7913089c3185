import { concatBytes, equalBytes } from '@noble/curves/utils.js';
import type { Database as MemoryDatabase, SqlJsStatic } from 'sql.js';
import { appState } from './app-state';
import type { Database, Databases, DatabaseValue } from './database';
import { fileAddress, folderAddress } from './file-addresses';
import { files } from './files';
import { claimSoleUse } from './sole-use';

/** Each save copies the whole database: changes in quick succession share one, while they are still few. */
const SAVE_DELAY_MS = 1000;
/**
 * Only the parts that have changed are written. What is saved next, such as a message just sent, waits behind them,
 * and is lost if the page ends before its turn.
 */
const PART_BYTES = 16 * 1024;

const folder = folderAddress(files.documents, 'databases');
/** Two tabs would mix their parts: a later one saves all of a database as its first part, and no other. */
const soleUse = claimSoleUse(folder);
let sql: SqlJsStatic | null = null;
// Where it can't be loaded, opening fails.
let loading: Promise<void> | null = load()
  .catch(() => {})
  .finally(() => {
    loading = null;
  });

/** A page compiles the engine while it arrives. Elsewhere, as in tests, the library finds its own file. */
async function loadEngine(): Promise<SqlJsStatic> {
  const { default: initSqlJs } = await import('sql.js');
  if (typeof document === 'undefined') return initSqlJs();
  const { Asset } = await import('expo-asset');
  const file = Asset.fromModule(require('sql.js/dist/sql-wasm-browser.wasm'));
  return initSqlJs({ locateFile: () => file.uri });
}

async function load(): Promise<void> {
  [sql] = await Promise.all([loadEngine(), files.ready]);
}

/** Saves the database some time after a change, and at once when the user leaves the page. */
function createSaving(save: () => void) {
  let isDue = false;
  const saveNow = () => {
    if (isDue) save();
    isDue = false;
  };
  const stopListening = appState.subscribe((state) => {
    if (state === 'background') saveNow();
  });
  return {
    changed(): void {
      // After the current transaction. A page that is being left gets no other turn.
      if (appState.current() === 'background') queueMicrotask(saveNow);
      else if (!isDue) setTimeout(saveNow, SAVE_DELAY_MS);
      isDue = true;
    },
    saveNow,
    end(): void {
      saveNow();
      stopListening();
    },
  };
}

function rowsOf<Row>(
  database: MemoryDatabase,
  query: string,
  values: readonly DatabaseValue[],
): Row[] {
  const statement = database.prepare(query, [...values]);
  const rows: Row[] = [];
  try {
    while (statement.step()) rows.push(statement.getAsObject() as Row);
  } finally {
    statement.free();
  }
  return rows;
}

/** The first one has the name of the database. */
function savedParts(file: string): string[] {
  const parts: string[] = [];
  for (let part = file; files.exists(part); part = `${file}.${parts.length}`) parts.push(part);
  return parts;
}

function readSaved(file: string): Uint8Array {
  const parts = savedParts(file).map(files.readBytes);
  // Another tab has saved all of it there, or an earlier version of the app.
  const whole = parts[0] && parts[0].length > PART_BYTES ? parts[0] : null;
  return whole ?? concatBytes(...parts);
}

function writeChanges(file: string, before: Uint8Array, now: Uint8Array): void {
  const partOf = (bytes: Uint8Array, at: number) => bytes.subarray(at, at + PART_BYTES);
  for (let at = 0; at < Math.max(before.length, now.length); at += PART_BYTES) {
    const address = at === 0 ? file : `${file}.${at / PART_BYTES}`;
    const part = partOf(now, at);
    if (part.length === 0) files.delete(address);
    else if (!equalBytes(partOf(before, at), part)) files.writeBytes(address, part);
  }
}

function openFile(file: string): Database {
  if (!sql) throw new Error('The database could not be loaded.');
  const database = new sql.Database(readSaved(file));
  /** What the parts say; null while another tab may write them. */
  let saved: Uint8Array | null = null;
  let isOpen = true;
  const saving = createSaving(() => {
    const latest = database.export();
    if (saved === null) return files.writeBytes(file, latest);
    writeChanges(file, saved, latest);
    saved = latest;
    // A disk without room has taken none of the parts: the next save writes all of them.
    files.saved().catch(() => {
      saved = new Uint8Array();
    });
  });
  void soleUse.then((isSole) => {
    if (!isSole || !isOpen) return;
    saved = new Uint8Array();
    // All of them, before the user has written anything that would have to wait.
    saving.changed();
    saving.saveNow();
  });
  return {
    execute(statements) {
      database.exec(statements);
      saving.changed();
    },
    run(statement, values) {
      database.run(statement, [...values]);
      saving.changed();
    },
    first: <Row>(query: string, values: readonly DatabaseValue[] = []) =>
      rowsOf<Row>(database, query, values)[0] ?? null,
    all: (query, values = []) => rowsOf(database, query, values),
    transaction(work) {
      database.exec('BEGIN;');
      try {
        work();
        database.exec('COMMIT;');
      } catch (error) {
        database.exec('ROLLBACK;');
        throw error;
      }
    },
    save: saving.saveNow,
    close() {
      isOpen = false;
      saving.end();
      database.close();
    },
  };
}

/** Lives in memory and is saved as one file. In a browser nothing is encrypted. */
export const databases: Databases = {
  get loading() {
    return loading;
  },
  open(name) {
    files.createFolder(folder);
    return openFile(fileAddress(folder, name));
  },
  delete(name) {
    for (const part of savedParts(fileAddress(folder, name))) files.delete(part);
  },
};

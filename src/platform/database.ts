import {
  defaultDatabaseDirectory,
  openDatabaseSync,
  type SQLiteDatabase,
  type SQLiteOpenOptions,
} from 'expo-sqlite';
import { fileAddress } from './file-addresses';
import { files } from './files';

export type DatabaseValue = string | number | null;

/** Every call is done when it returns, and fails with the database's own error. */
export type Database = {
  /** Runs statements without values, one after another. */
  execute(statements: string): void;
  run(statement: string, values: readonly DatabaseValue[]): void;
  first<Row>(query: string, values?: readonly DatabaseValue[]): Row | null;
  all<Row>(query: string, values?: readonly DatabaseValue[]): Row[];
  /** Takes back all that `work` has changed when it fails. */
  transaction(work: () => void): void;
  /** Brings what has changed to the disk now. A browser does it a little later by itself, a phone at once. */
  save(): void;
  close(): void;
};

export type Databases = {
  /** In a browser, until the first database can be opened; null on phones. */
  readonly loading: Promise<void> | null;
  /**
   * Opens a database, or makes it. On phones its file is encrypted with the key, 32 bytes in
   * hexadecimal digits, and opening fails when the key doesn't fit.
   */
  open(name: string, key: string): Database;
  /** Deletes a closed database. Nothing happens when there is none. */
  delete(name: string): void;
};

/** One shared with others, such as developer tools, could outlive its file. */
const OPTIONS: SQLiteOpenOptions = { useNewConnection: true };

/** SQLite keeps what it has not yet brought into the database beside it. */
const FILE_ENDINGS = ['', '-wal', '-shm', '-journal'];

function unlock(database: SQLiteDatabase, key: string): void {
  // Before anything else: the first access decides how the file is read and written.
  database.execSync(`PRAGMA key = "x'${key}'";`);
  // A build without encryption takes the key as well, and then writes in clear.
  if (database.getFirstSync('PRAGMA cipher_version;') === null) {
    throw new Error('This build can not encrypt databases.');
  }
  database.execSync(
    'PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON;',
  );
}

export const databases: Databases = {
  loading: null,
  open(name, key) {
    const database = openDatabaseSync(name, OPTIONS);
    try {
      unlock(database, key);
    } catch (error) {
      database.closeSync();
      throw error;
    }
    return {
      execute: (statements) => database.execSync(statements),
      run: (statement, values) => void database.runSync(statement, [...values]),
      first: (query, values = []) => database.getFirstSync(query, [...values]),
      all: (query, values = []) => database.getAllSync(query, [...values]),
      transaction: (work) => database.withTransactionSync(work),
      save() {},
      close: () => database.closeSync(),
    };
  },
  delete(name) {
    const folder = `file://${defaultDatabaseDirectory}`;
    for (const ending of FILE_ENDINGS) files.delete(fileAddress(folder, name + ending));
  },
};

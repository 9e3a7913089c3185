import { existsSync, mkdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { dirname } from 'node:path';
import { backup, DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import type { PlayModule } from '../native-side';

type Values = Record<string, SQLInputValue>;
type Row = SQLInputValue[];

const MEMORY = ':memory:';

/** Only a build with SQLCipher encrypts. Another one ignores the key, and says nothing of it. */
const hasCipher = () => /"useSQLCipher":\s*true/.test(readFileSync('app.json', 'utf8'));

const pathOf = (path: string) =>
  path.startsWith('file:') ? decodeURI(new URL(path).pathname) : path;

export const sqlite: PlayModule = ({ memory, emit }) => {
  const open = new Set<NativeDatabase>();

  class NativeDatabase {
    readonly path: string;
    readonly #database: DatabaseSync;
    readonly #tellsChanges: boolean;
    #isLocked: boolean;
    isClosed = false;

    constructor(path: string, options: { enableChangeListener?: boolean }) {
      this.path = path === MEMORY ? path : pathOf(path);
      this.#tellsChanges = options.enableChangeListener ?? false;
      // A key remembered from an earlier opening means the file counts as encrypted, so it stays
      // locked until #unlock sees the same key again.
      this.#isLocked = memory.databaseKeys.has(this.path);
      // SQLite creates a missing file but not the folders above it.
      if (this.path !== MEMORY) mkdirSync(dirname(this.path), { recursive: true });
      this.#database = new DatabaseSync(this.path);
      open.add(this);
    }

    /** The database, unless it is encrypted and the key was not the right one. */
    get database(): DatabaseSync {
      if (this.isClosed) throw new Error('Access to closed resource');
      if (this.#isLocked) throw new Error('Error code 26: file is not a database');
      return this.#database;
    }

    /** Whether the statement was for SQLCipher alone. */
    #unlock(source: string): boolean {
      const [, key] = /^\s*PRAGMA\s+key\s*=\s*(.+?)\s*;?\s*$/i.exec(source) ?? [];
      if (key === undefined || !hasCipher()) return false;
      // As long as the file has no content, the first key given becomes its key. A file with
      // content is only compared, so a wrong key, or any key where none was remembered, locks it.
      // That does not throw here; the next use of the database getter does.
      const isNew = this.path === MEMORY || statSync(this.path).size === 0;
      if (isNew) memory.databaseKeys.set(this.path, key);
      this.#isLocked = memory.databaseKeys.get(this.path) !== key;
      return true;
    }

    initSync(): void {}
    execSync(source: string): void {
      const [first = '', ...rest] = source.split(/(?<=;)/);
      const isKey = this.#unlock(first);
      const left = isKey ? rest.join('') : source;
      if (left.trim() !== '') this.database.exec(left);
    }
    isInTransactionSync(): boolean {
      return this.database.isTransaction;
    }
    /**
     * Closes the raw connection, not the one from the getter, which would throw for a locked
     * database and by now for this one too, as isClosed is already set.
     */
    closeSync(): void {
      this.isClosed = true;
      open.delete(this);
      this.#database.close();
    }
    prepareSync(statement: NativeStatement, source: string): void {
      if (/^\s*PRAGMA\s+cipher_version\s*;?\s*$/i.test(source) && hasCipher()) {
        // Prepared on the raw connection, since the getter would refuse while the database is
        // locked. Running it still goes through the getter in runSync.
        statement.prepare(this.#database, "SELECT '4.10.0 community' AS cipher_version");
      } else if (this.#unlock(source)) {
        // The key has taken effect by now, at prepare and not at run. Plain SQLite has nothing to
        // run for it, so a harmless query with one row takes its place.
        statement.prepare(this.#database, "SELECT 'ok' AS ok");
      } else {
        statement.prepare(this.database, source);
      }
    }

    tellChange(): void {
      if (!this.#tellsChanges) return;
      emit('ExpoSQLite', 'onDatabaseChange', {
        databaseName: 'main',
        databaseFilePath: this.path,
        tableName: '',
        rowId: 0,
        typeId: 'update',
      });
    }

    async initAsync(): Promise<void> {}
    async execAsync(source: string): Promise<void> {
      this.execSync(source);
    }
    async isInTransactionAsync(): Promise<boolean> {
      return this.isInTransactionSync();
    }
    async closeAsync(): Promise<void> {
      this.closeSync();
    }
    async prepareAsync(statement: NativeStatement, source: string): Promise<void> {
      this.prepareSync(statement, source);
    }
  }

  class NativeStatement {
    #statement: StatementSync | undefined;
    #columns: string[] = [];
    #rows: Iterator<unknown> | undefined;

    get #prepared(): StatementSync {
      if (!this.#statement) throw new Error('Access to closed resource');
      return this.#statement;
    }

    prepare(database: DatabaseSync, source: string): void {
      this.#statement = database.prepare(source);
      // Rows come as arrays in column order, so two columns of the same name both survive, where
      // an object would keep one.
      this.#statement.setReturnArrays(true);
      // Lets a caller bind an object with names that the statement does not use, which would throw
      // otherwise.
      this.#statement.setAllowUnknownNamedParameters(true);
      this.#columns = this.#statement.columns().map(({ name }) => name);
    }

    runSync(owner: NativeDatabase, values: Values, bytes: Values, isList: boolean): object {
      // Read first, so that a closed or locked owner throws before anything is bound or run.
      const { database } = owner;
      const all: Values = { ...values };
      for (const [key, value] of Object.entries(bytes)) all[key] = new Uint8Array(value as never);
      // Blobs arrive apart from the other values, so both are merged and put in order by position:
      // values 0 and 2 with blob 1 bind as 0, 1, 2. For named parameters this order goes unused.
      const inOrder = Object.keys(all)
        .sort((a, b) => Number(a) - Number(b))
        .map((key) => all[key] as SQLInputValue);
      // Forgets the rows of an earlier run, which stepSync would otherwise go on reading after a
      // statement without columns.
      this.#rows = undefined;
      let firstRowValues: Row = [];
      // A statement without columns gives no rows, so it is run to its end and reported as a
      // change.
      if (this.#columns.length === 0) {
        if (isList) this.#prepared.run(...inOrder);
        else this.#prepared.run(all);
        owner.tellChange();
      } else {
        this.#rows = isList ? this.#prepared.iterate(...inOrder) : this.#prepared.iterate(all);
        // The first row goes back with the result, so stepSync and getAllSync carry on from the
        // second. Without any row, this is an empty list.
        firstRowValues = this.stepSync() ?? [];
      }
      // Both counts belong to the connection, so they must be asked on the owner's one and after
      // the run. This query changes neither of them.
      const counts = database
        .prepare('SELECT last_insert_rowid() AS id, changes() AS changes')
        .get();
      return { lastInsertRowId: counts?.id, changes: counts?.changes, firstRowValues };
    }
    stepSync(): Row | null {
      const next = this.#rows?.next();
      return next && !next.done ? (next.value as Row) : null;
    }
    getAllSync(): Row[] {
      const rows: Row[] = [];
      for (let row = this.stepSync(); row; row = this.stepSync()) rows.push(row);
      return rows;
    }
    resetSync(): void {
      // Ends a half-read iterator. Until the next run, stepSync then gives null.
      this.#rows?.return?.();
      this.#rows = undefined;
    }
    getColumnNamesSync(): string[] {
      return this.#columns;
    }
    finalizeSync(): void {
      this.resetSync();
      this.#statement = undefined;
    }

    async runAsync(...args: [NativeDatabase, Values, Values, boolean]): Promise<object> {
      return this.runSync(...args);
    }
    async stepAsync(): Promise<Row | null> {
      return this.stepSync();
    }
    async getAllAsync(): Promise<Row[]> {
      return this.getAllSync();
    }
    async resetAsync(): Promise<void> {
      this.resetSync();
    }
    async getColumnNamesAsync(): Promise<string[]> {
      return this.getColumnNamesSync();
    }
    async finalizeAsync(): Promise<void> {
      this.finalizeSync();
    }
  }

  function deleteDatabaseSync(uri: string): void {
    const path = pathOf(uri);
    // Checked before the file is touched; one open connection to the path is enough to refuse.
    if ([...open].some((database) => database.path === path)) {
      throw new Error('Unable to delete the database: it is still open');
    }
    if (!existsSync(path)) throw new Error(`Database '${path}' not found`);
    rmSync(path);
    // With the key left behind, a new database at this path would start locked.
    memory.databaseKeys.delete(path);
  }

  return {
    defaultDatabaseDirectory: pathOf(`${memory.address('documents')}SQLite`),
    bundledExtensions: {},
    deleteDatabaseSync,
    deleteDatabaseAsync: async (path: string) => deleteDatabaseSync(path),
    ensureDatabasePathExistsSync: (path: string) =>
      void mkdirSync(dirname(pathOf(path)), { recursive: true }),
    ensureDatabasePathExistsAsync: async (path: string) =>
      void mkdirSync(dirname(pathOf(path)), { recursive: true }),
    // The copy is written to the target's path, not through its open connection. A locked or
    // closed source throws in its getter.
    backupDatabaseAsync: async (to: NativeDatabase, _: string, from: NativeDatabase) =>
      void (await backup(from.database, to.path)),
    NativeDatabase,
    NativeStatement,
    /** The phone ends the app with its databases open. */
    end: () => {
      for (const database of [...open]) database.closeSync();
    },
  };
};

/*
 * Checks that data outlives the connection that wrote it and that a failed transaction is undone.
 * Steps run inside a helper that opens the database, hands it over and closes it even after an
 * error, so what a later step reads comes from storage. The table is made anew before each test.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { type Database, databases } from './database';

const NAME = 'test.db';
const KEY = '0123456789abcdef'.repeat(4);

function withDatabase<Result>(work: (database: Database) => Result): Result {
  const database = databases.open(NAME, KEY);
  try {
    return work(database);
  } finally {
    database.close();
  }
}

const rows = () =>
  withDatabase((database) => database.all<{ text: string }>('SELECT text FROM notes ORDER BY id'));

beforeAll(async () => {
  await databases.loading;
});
beforeEach(() => {
  databases.delete(NAME);
  withDatabase((database) => database.execute('CREATE TABLE notes (id INTEGER, text TEXT);'));
});

test('what was written is there when the database is opened again, until it is deleted', () => {
  withDatabase((database) => {
    // `?1` takes the first value again: the rows are (1, '名 👍') and (2, '1'). The column type
    // turns the text '1' into the number 1.
    database.run('INSERT INTO notes VALUES (?, ?), (2, ?1)', ['1', '名 👍']);
    expect(database.first('SELECT * FROM notes WHERE id = ?', [1])).toEqual({
      id: 1,
      text: '名 👍',
    });
    expect(database.first('SELECT * FROM notes WHERE id = ?', [3])).toBeNull();
  });
  expect(rows()).toEqual([{ text: '名 👍' }, { text: '1' }]);
  databases.delete(NAME);
  databases.delete(NAME);
  // Opening makes an empty database, so it is the query that fails, for want of the table.
  expect(rows).toThrow('no such table');
});

test('a transaction that fails leaves nothing behind, and the next one works', () => {
  withDatabase((database) => {
    const add = (text: string) => database.run('INSERT INTO notes VALUES (1, ?)', [text]);
    const failing = () =>
      database.transaction(() => {
        add('lost');
        throw new Error('stopped');
      });
    // The error has to reach the caller, and the transaction has to be over, or the next one could
    // not begin.
    expect(failing).toThrow('stopped');
    database.transaction(() => add('kept'));
  });
  expect(rows()).toEqual([{ text: 'kept' }]);
});

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Database, databases } from './database';
import { fileAddress, folderAddress } from './file-addresses';
import { files } from './files';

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
    expect(failing).toThrow('stopped');
    database.transaction(() => add('kept'));
  });
  expect(rows()).toEqual([{ text: 'kept' }]);
});

test('a browser writes little of a large database when a text in it goes', () => {
  const notes = Array.from({ length: 300 }, (_, id) => `${id} `.repeat(500));
  const expected = notes.slice(1).map((text) => ({ text }));
  withDatabase((database) => {
    for (const [id, text] of notes.entries())
      database.run('INSERT INTO notes VALUES (?, ?)', [id, text]);
    database.save();
    const writing = vi.spyOn(files, 'writeBytes');
    database.run('DELETE FROM notes WHERE id = ?', [0]);
    database.save();
    const written = writing.mock.calls.reduce((sum, [, { length }]) => sum + length, 0);
    expect(written).toBeGreaterThan(0);
    expect(written).toBeLessThan(100_000);
  });
  expect(rows()).toEqual(expected);
  withDatabase((database) => database.execute('DELETE FROM notes WHERE id < 290; VACUUM;'));
  expect(rows()).toEqual(expected.slice(-10));
});

test('a browser reads a database that was saved as one file, and goes on with it', () => {
  const note = 'seagull '.repeat(10_000);
  withDatabase((database) => database.run('INSERT INTO notes VALUES (1, ?)', [note]));
  const folder = folderAddress(files.documents, 'databases');
  const parts = files.list(folder).filter(({ name }) => name.startsWith(NAME));
  parts.sort((one, other) => Number(one.name.slice(8)) - Number(other.name.slice(8)));
  const bytes = parts.map(({ address }) => files.readBytes(address));
  databases.delete(NAME);
  expect(files.list(folder).filter(({ name }) => name.startsWith(NAME))).toEqual([]);
  files.writeBytes(fileAddress(folder, NAME), new Uint8Array(Buffer.concat(bytes)));
  withDatabase((database) => database.run('INSERT INTO notes VALUES (2, ?)', ['mine']));
  expect(rows()).toEqual([{ text: note }, { text: 'mine' }]);
});

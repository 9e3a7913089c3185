/*
 * Tests how the browser's database is cut into parts and saved, with several tabs played in one
 * process. A tab is a fresh copy of the database module with its own memory, while the file store
 * is shared, so tabs meet only there. Reading back goes through a separate opening, which sees
 * what has been saved and not what a tab still holds.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Database, databases } from './database';
import { folderAddress } from './file-addresses';
import { files } from './files';

const NAME = 'test.db';
const KEY = '0123456789abcdef'.repeat(4);

/** What the next start of the app would find. */
function rows(): { text: string }[] {
  // Opened and closed in one turn, before the answer about sole use can arrive, so reading saves
  // nothing itself.
  const database = databases.open(NAME, KEY);
  try {
    return database.all('SELECT text FROM notes ORDER BY id');
  } finally {
    database.close();
  }
}

/** The app in a tab of its own, with the files of all. The first one has the databases for itself. */
async function openTab(isFirst: boolean): Promise<Database> {
  // The order matters: modules are forgotten first, then replaced, and the import after that picks
  // up the replacements.
  vi.resetModules();
  vi.doMock('./files', () => ({ files }));
  vi.doMock('./sole-use', () => ({ claimSoleUse: async () => isFirst }));
  const tab = await import('./database');
  await tab.databases.loading;
  const database = tab.databases.open(NAME, KEY);
  // Lets the answer about sole use come in, upon which a first tab saves its parts once. Without
  // this turn it would still save as one whole file.
  await null;
  return database;
}

beforeEach(async () => {
  await databases.loading;
  databases.delete(NAME);
  const database = databases.open(NAME, KEY);
  database.execute('CREATE TABLE notes (id INTEGER, text TEXT);');
  database.close();
});

test('a browser writes little of a large database when a text in it goes', async () => {
  const notes = Array.from({ length: 300 }, (_, id) => `${id} `.repeat(500));
  const expected = notes.slice(1).map((text) => ({ text }));
  const database = await openTab(true);
  for (const [id, text] of notes.entries()) {
    database.run('INSERT INTO notes VALUES (?, ?)', [id, text]);
  }
  // Brings the saved state up to date, so that what is counted below comes from the deletion
  // alone.
  database.save();
  const writing = vi.spyOn(files, 'writeBytes');
  database.run('DELETE FROM notes WHERE id = ?', [0]);
  database.save();
  const written = writing.mock.calls.reduce((sum, [, { length }]) => sum + length, 0);
  expect(written).toBeGreaterThan(0);
  // The texts come to 545,000 characters, while this limit has room for six whole parts of 16,384
  // bytes.
  expect(written).toBeLessThan(100_000);
  expect(rows()).toEqual(expected);
  // The database shrinks, so parts beyond its new end have to go: reading joins whatever parts it
  // finds in sequence.
  database.execute('DELETE FROM notes WHERE id < 290; VACUUM;');
  database.close();
  expect(rows()).toEqual(expected.slice(-10));
});

test('a browser whose disk had no room for a change writes it with the next one', async () => {
  const database = await openTab(true);
  const add = (text: string) => {
    database.run('INSERT INTO notes VALUES (1, ?)', [text.repeat(20_000)]);
    database.save();
  };
  add('one');
  const folder = folderAddress(files.documents, 'databases');
  const before = files
    .list(folder)
    .map(({ address }) => [address, files.readBytes(address)] as const);
  vi.spyOn(files, 'saved').mockRejectedValueOnce(new Error('QuotaExceededError'));
  add('two');
  // The failure arrives as a rejected promise; its handler has to run before the next save, as it
  // marks the parts as unwritten.
  await new Promise(setImmediate);
  // Puts the folder back to how it was before 'two', like a disk that took nothing. Comparing with
  // the state after 'two' would now leave gaps.
  for (const { address } of files.list(folder)) files.delete(address);
  for (const [address, bytes] of before) files.writeBytes(address, bytes);
  add('six');
  database.close();
  expect(rows().map(({ text }) => text.slice(0, 3))).toEqual(['one', 'two', 'six']);
});

test('whichever tab of a browser saves last, its database is there as a whole', async () => {
  const add = (database: Database, text: string) => {
    database.run('INSERT INTO notes VALUES (1, ?)', [text.repeat(20_000)]);
    database.save();
    return rows().map((row) => row.text.slice(0, 3));
  };
  const first = await openTab(true);
  expect(add(first, 'one')).toEqual(['one']);
  const second = await openTab(false);
  expect(add(first, 'two')).toEqual(['one', 'two']);
  // The second tab read the file when it held 'one' alone, so its save replaces 'two'. With 60,000
  // characters to a text, its single file is longer than a part, which is how reading knows it as
  // a whole.
  expect(add(second, 'ten')).toEqual(['one', 'ten']);
  expect(add(first, 'six')).toEqual(['one', 'two', 'six']);
  expect(add(second, 'new')).toEqual(['one', 'ten', 'new']);
  second.close();
  first.close();
});

import { bytesToBase64 } from '#/contracts/values/base64';
import { folderAddress } from './file-addresses';
import type { Files } from './files';
import { createMemoryFiles, pathOf, type StoredEntry } from './memory-files';
import { isDrawing, viewType } from './view-type';

const DATABASE = 'files';
const ENTRIES = 'entries';
const DOCUMENTS = 'file:///documents/';
const CACHE = 'file:///cache/';
const SHARED = 'file:///shared/';

/** Paths whose entries are not saved yet. */
const unsaved = new Set<string>();
let database: IDBDatabase | null = null;
/** Settles with the last save. */
let saving = Promise.resolve();
/** Paths deleted before the files of earlier visits were there. */
const deletedEarly: string[] = [];

/** A page can't show a file by its own address. Each gets one that it can, until the file changes. */
const views = new Map<string, string>();

const memory = createMemoryFiles((path) => {
  const view = views.get(path);
  if (view) URL.revokeObjectURL(view);
  views.delete(path);
  // The changes of one turn are saved together.
  if (unsaved.size === 0) queueMicrotask(save);
  unsaved.add(path);
});

function save(): void {
  if (!database) return;
  const transaction = database.transaction(ENTRIES, 'readwrite');
  saving = new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  // Few have to know.
  saving.catch(() => {});
  const entries = transaction.objectStore(ENTRIES);
  for (const path of unsaved) {
    const entry = memory.stored(path);
    if (entry) entries.put(entry, path);
    else entries.delete(path);
  }
  unsaved.clear();
  // Without this a page that is left right now would take the changes with it.
  transaction.commit();
}

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(ENTRIES);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function savedEntries(from: IDBDatabase): Promise<[string, StoredEntry][]> {
  return new Promise((resolve, reject) => {
    const transaction = from.transaction(ENTRIES);
    const entries = transaction.objectStore(ENTRIES);
    // All at once: one after another, many files hold the start up. Both come in the order of the keys.
    const keys = entries.getAllKeys();
    const values: IDBRequest<StoredEntry[]> = entries.getAll();
    transaction.oncomplete = () =>
      resolve(values.result.map((entry, index) => [String(keys.result[index]), entry]));
    transaction.onabort = () => reject(transaction.error);
  });
}

async function restoreSaved(): Promise<void> {
  const opened = await openDatabase();
  for (const [path, entry] of await savedEntries(opened)) {
    const isDeleted = deletedEarly.some((each) => `${path}/`.startsWith(`${each}/`));
    if (isDeleted) unsaved.add(path);
    else if (!unsaved.has(path)) memory.restore(path, entry);
  }
  database = opened;
  save();
}

for (const folder of [DOCUMENTS, CACHE, SHARED]) memory.createFolder(folder);

function addressOfView(bytes: Uint8Array<ArrayBuffer>, mimeType?: string): string {
  if (isDrawing(mimeType)) return `data:${mimeType};base64,${bytesToBase64(bytes)}`;
  return URL.createObjectURL(new Blob([bytes], { type: viewType(mimeType) }));
}

function viewAddress(file: string, mimeType?: string): string {
  // A picture that is missing shows as one that can't be loaded, as on a phone.
  if (!file.startsWith('file:') || !memory.exists(file)) return file;
  const path = pathOf(file);
  const known = views.get(path);
  if (known) return known;
  const view = addressOfView(memory.readBytes(file), mimeType);
  views.set(path, view);
  return view;
}

export const files: Files = {
  ...memory,
  // Where the browser keeps no database, as in a private window, the files last as long as the page.
  ready: typeof indexedDB === 'undefined' ? Promise.resolve() : restoreSaved().catch(() => {}),
  documents: DOCUMENTS,
  cache: CACHE,
  sharedFolder(groupId) {
    const folder = folderAddress(SHARED, groupId);
    memory.createFolder(folder);
    return folder;
  },
  async readTextAsync(file) {
    if (file.startsWith('file:')) return memory.readTextAsync(file);
    return (await fetch(file)).text();
  },
  async copyAsync(from, to) {
    if (from.startsWith('file:')) return memory.copyAsync(from, to);
    // What a browser lets the user pick has an address of the page's own.
    const picked = await fetch(from);
    memory.writeBytes(to, new Uint8Array(await picked.arrayBuffer()));
  },
  delete(address) {
    if (address.startsWith('blob:')) return URL.revokeObjectURL(address);
    if (!database) deletedEarly.push(pathOf(address));
    memory.delete(address);
  },
  async saved() {
    // The changes of this turn are on their way only after it.
    await null;
    await saving;
  },
  viewAddress,
};

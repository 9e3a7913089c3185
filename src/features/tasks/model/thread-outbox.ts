import { createStore, type StoreApi } from 'zustand/vanilla';
import { parseJson } from '#/contracts/values/parse-json';
import { listOf, recordGuard } from '#/contracts/values/record-guard';
import { isFiniteNumber, isString } from '#/contracts/values/value-guards';

import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { isDimensions, isSize } from '#/features/outbox/model/persisted-outbox';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files as phoneFiles } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { createJsonFile } from '#/shared/lib/json-file';

/** A message to a thread, until its server is known to have it. */
export type ThreadMessage = {
  clientMessageId: string;
  /** As the user wrote it. */
  text: string;
  files: readonly LocalAttachment[];
  /** How often the user had said that in the thread before. */
  timesSaid: number;
  /** Else it could not be sent. The server may have it all the same. */
  isOnItsWay: boolean;
};

export type ThreadMessages = StoreApi<readonly ThreadMessage[]>;

// They outlive the thread's screen and the app: whoever comes back finds what was not sent.

const threads = new Map<string, ThreadMessages>();
let loading: Promise<void> | undefined;
let isSavePlanned = false;
/** Not while nobody knows what was saved earlier. In a second tab of the browser, that is for good. */
let canSave = false;

function whenLoaded(): Promise<void> {
  // What can't be read stays where it is, and these last as long as the app runs.
  loading ??= load().catch(() => {});
  return loading;
}

type ThreadPlace = readonly [
  apiUrl: string | undefined,
  userId: string | undefined,
  serverId: string,
  agentId: string,
  taskId: string,
];

export function threadMessages(...place: ThreadPlace): ThreadMessages {
  void whenLoaded();
  return messagesOf(JSON.stringify(place));
}

/** `thread` is its place as a JSON text. */
function messagesOf(thread: string): ThreadMessages {
  const known = threads.get(thread);
  if (known) return known;
  const messages = createStore<readonly ThreadMessage[]>(() => []);
  messages.subscribe((now, before) => {
    const known = new Set(before.map(({ clientMessageId }) => clientMessageId));
    for (const message of now) {
      const isNew = message.isOnItsWay && !known.has(message.clientMessageId);
      // Without room for copies, the text comes back alone.
      if (isNew && message.files.length > 0) copyFiles(message).catch(() => {});
    }
    planSave();
  });
  threads.set(thread, messages);
  return messages;
}

/** For a server that the user has left. */
export async function forgetThreadMessages(userId: string, serverId: string): Promise<void> {
  await whenLoaded();
  for (const [thread, messages] of threads) {
    const place = parseJson(thread);
    const isLeft = Array.isArray(place) && place[1] === userId && place[2] === serverId;
    if (isLeft) messages.setState([], true);
  }
}

const folder = folderAddress(phoneFiles.documents, 'threads');
const list = createJsonFile(folder, 'unsent');

type SavedMessage = Omit<ThreadMessage, 'isOnItsWay' | 'files'> & { files: LocalAttachment[] };
type SavedThread = { thread: string; messages: SavedMessage[] };

const isFile = recordGuard<LocalAttachment>(
  {
    id: isString,
    name: isString,
    mimeType: isString,
    size: isSize,
    uri: isString,
    sha256: isString,
  },
  { dimensions: isDimensions },
);
const isMessage = recordGuard<SavedMessage>({
  clientMessageId: isString,
  text: isString,
  files: listOf(isFile),
  timesSaid: isFiniteNumber,
});
const isSaved = listOf(recordGuard<SavedThread>({ thread: isString, messages: listOf(isMessage) }));

/** What composers hold is gone when the app ends: a message has its files copied. */
const copyOf = (clientMessageId: string, { sha256, id }: LocalAttachment) =>
  fileAddress(folder, clientMessageId, sha256 || id);

async function copyFiles({ clientMessageId, files }: ThreadMessage): Promise<void> {
  phoneFiles.createFolder(folderAddress(folder, clientMessageId));
  for (const file of files) {
    const copy = copyOf(clientMessageId, file);
    if (!phoneFiles.exists(copy)) await phoneFiles.copyAsync(file.uri, copy);
  }
}

function deleteUnneededCopies(): void {
  const messages = [...threads.values()].flatMap((thread) => thread.getState());
  for (const { name, address, isFolder } of phoneFiles.list(folder)) {
    const isNeeded = messages.some(
      ({ clientMessageId, files }) =>
        clientMessageId === name || files.some(({ uri }) => uri.startsWith(address)),
    );
    if (isFolder && !isNeeded) deleteQuietly(address);
  }
}

/** What changes at once is saved together, and not before it is known what was saved earlier. */
function planSave(): void {
  if (isSavePlanned) return;
  isSavePlanned = true;
  void whenLoaded().then(save);
}

async function save(): Promise<void> {
  isSavePlanned = false;
  if (!canSave) return;
  const saved = [...threads].map(([thread, messages]) => ({
    thread,
    messages: messages.getState(),
  }));
  try {
    await list.save(saved.filter(({ messages }) => messages.length > 0));
    deleteUnneededCopies();
  } catch {
    // On a broken disk they stay for as long as the app runs.
  }
}

async function load(): Promise<void> {
  const saved = await list.load((value) =>
    isSaved(value) ? { threads: value, dropped: false } : { threads: [], dropped: true },
  );
  canSave = true;
  for (const { thread, messages } of saved?.threads ?? []) {
    const left = messages.map((message) => ({
      ...message,
      files: message.files
        .map((file) => ({ ...file, uri: copyOf(message.clientMessageId, file) }))
        // The app may have ended while it copied them.
        .filter(({ uri, size }) => phoneFiles.size(uri) === size),
      isOnItsWay: false,
    }));
    messagesOf(thread).setState((added) => [...left, ...added], true);
  }
}

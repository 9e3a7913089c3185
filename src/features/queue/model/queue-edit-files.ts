import { textMatching } from '#/contracts/values/record-guard';
import type { ComposerAttachment } from '#/features/composer/model/composer-types';
import { storedExtension } from '#/features/files/model/file-names';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import type { StoredQueueAttachment } from './queue-types';

// New files of a queued message's edit. They have to outlast the app, which a composer's need not.

/** Names a folder too. */
export const isQueueEditId = textMatching(/^[a-zA-Z0-9_-]+$/);

const allEdits = () => folderAddress(files.documents, 'queue-edit-attachments');

function folderOf(editId: string): string {
  if (!isQueueEditId(editId)) throw new Error('Invalid queue edit identity.');
  return folderAddress(allEdits(), editId);
}

async function writeQueueAttachment(
  editId: string,
  { id, name, mimeType, size, sha256, uri }: ComposerAttachment,
): Promise<StoredQueueAttachment> {
  const folder = folderOf(editId);
  files.createFolder(folder);
  const fileName = `${random.uuid()}.${storedExtension(name)}`;
  const target = fileAddress(folder, fileName);
  try {
    await files.copyAsync(uri, target);
  } catch (error) {
    deleteQuietly(target);
    throw error;
  }
  return { id, name, mimeType, size, ...(sha256 && { sha256 }), fileName };
}

function removeQueueAttachment(editId: string, { fileName }: StoredQueueAttachment): void {
  deleteQuietly(fileAddress(folderOf(editId), fileName));
}

/** Copies the new ones among the files of an edit. Once `keep` has the list, those that are not in it go. */
export async function storeQueueAttachments(
  editId: string,
  before: readonly StoredQueueAttachment[],
  items: readonly ComposerAttachment[],
  keep: (files: readonly StoredQueueAttachment[]) => void,
): Promise<void> {
  const stored = new Map(before.map((file) => [file.id, file]));
  const copies: StoredQueueAttachment[] = [];
  try {
    for (const item of items) {
      if (!stored.has(item.id)) copies.push(await writeQueueAttachment(editId, item));
    }
    for (const copy of copies) stored.set(copy.id, copy);
    keep(items.flatMap(({ id }) => stored.get(id) ?? []));
  } catch (error) {
    for (const copy of copies) removeQueueAttachment(editId, copy);
    throw error;
  }
  const kept = new Set(items.map(({ id }) => id));
  for (const file of before) if (!kept.has(file.id)) removeQueueAttachment(editId, file);
}

export function removeQueueAttachments(editId: string): void {
  deleteQuietly(folderOf(editId));
}

/** For sign-out. */
export function deleteQueueEditFiles(): void {
  files.delete(allEdits());
}

/** The same ids as before, so that whoever shows the files knows which of them are stored. */
export function restoredQueueAttachments(
  editId: string,
  stored: readonly StoredQueueAttachment[],
): ComposerAttachment[] {
  return stored.map(({ fileName, sha256 = '', ...file }) => ({
    ...file,
    uri: fileAddress(folderOf(editId), fileName),
    sha256,
  }));
}

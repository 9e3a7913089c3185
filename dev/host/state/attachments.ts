/*
 * Resolves file ids to stored files and to the summaries that messages carry. Uploads are kept in
 * a private map under a fresh id, while sample files are found through their own list of ids. Both
 * go through one lookup, so callers need not know which sort an id belongs to.
 */
import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { filePreviewKindForFile } from '#/contracts/conversation/file-previews';
import type { StoredFile } from '../connection/incoming-files';
import { Refusal } from '../refusal';
import { SAMPLE_FILES, sampleFile } from '../sample/files';

const PREVIEWS = new Map([
  ['image', 'image'],
  ['pdf', 'pdf'],
  ['text', 'text'],
  ['markdown', 'text'],
] as const);

export function attachmentOf(id: string, { name, size, mimeType }: StoredFile): AttachmentSummary {
  // The cast only satisfies the key type of the map: a kind without an entry may still arrive and
  // becomes 'none'.
  const preview = filePreviewKindForFile(name, mimeType) as 'image' | 'pdf' | 'text' | 'markdown';
  return {
    id,
    name,
    size,
    kind: mimeType.startsWith('image/') ? 'image' : 'file',
    mimeType,
    previewKind: PREVIEWS.get(preview) ?? 'none',
    previewUrl: null,
  };
}

/** The files of all messages: those of the sample, and what phones have uploaded. */
export class Attachments {
  readonly #uploaded = new Map<string, StoredFile>();

  add(file: StoredFile): AttachmentSummary {
    const id = randomUUID();
    this.#uploaded.set(id, file);
    return attachmentOf(id, file);
  }

  file(id: string): StoredFile {
    const file = this.#uploaded.get(id) ?? (SAMPLE_FILES.includes(id) ? sampleFile(id) : null);
    if (!file) throw new Refusal(404, 'The file is no longer there.');
    return file;
  }

  summaries(ids: readonly string[]): AttachmentSummary[] {
    return ids.map((id) => attachmentOf(id, this.file(id)));
  }

  discard(id: string): void {
    const file = this.#uploaded.get(id);
    // Sample ids end here too, so only uploads are ever removed from disk.
    if (!file) return;
    this.#uploaded.delete(id);
    rmSync(file.path, { force: true });
  }
}

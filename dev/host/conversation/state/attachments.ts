import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { filePreviewKindForFile } from '#/contracts/conversation/file-previews';
import type { StoredFile } from '../../connection/incoming-files';
import { existing } from '../../refusal';
import { SAMPLE_FILES, sampleFile } from '../../sample/files';
import { isMadeFile, makeFile } from '../../sample/made-files';

const PREVIEWS = new Map([
  ['image', 'image'],
  ['pdf', 'pdf'],
  ['text', 'text'],
  ['markdown', 'text'],
] as const);

export function attachmentOf(
  id: string,
  { name, size, mimeType }: Omit<StoredFile, 'path'>,
): AttachmentSummary {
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
  constructor(private readonly folder: () => string) {}

  readonly #uploaded = new Map<string, StoredFile>();
  /** Those that belong to a message. */
  readonly #attached = new Set<string>();
  /** Messages still name them. */
  readonly #deleted = new Set<string>();

  add(file: StoredFile): AttachmentSummary {
    const id = randomUUID();
    this.#uploaded.set(id, file);
    return attachmentOf(id, file);
  }

  file(id: string): StoredFile {
    return existing(this.find(id), 'The file is no longer there.');
  }

  find(id: string): StoredFile | null {
    if (this.isDeleted(id)) return null;
    return this.#uploaded.get(id) ?? this.#sampleFile(id);
  }

  #sampleFile(id: string): StoredFile | null {
    if (isMadeFile(id)) return makeFile(id, this.folder());
    return SAMPLE_FILES.includes(id) ? sampleFile(id) : null;
  }

  isDeleted(id: string): boolean {
    return this.#deleted.has(id);
  }

  /** For good, also where a message has it. */
  delete(id: string): void {
    this.file(id);
    this.#deleted.add(id);
  }

  /** For a message that is being written: no phone can discard its files any more. */
  attach(ids: readonly string[]): AttachmentSummary[] {
    const summaries = ids.map((id) => attachmentOf(id, this.file(id)));
    for (const id of ids) this.#attached.add(id);
    return summaries;
  }

  /** Forgets a file that a phone has uploaded, and then didn't send. */
  discard(id: string): void {
    const file = this.#uploaded.get(id);
    if (!file || this.#attached.has(id)) return;
    this.#uploaded.delete(id);
    rmSync(file.path, { force: true });
  }
}

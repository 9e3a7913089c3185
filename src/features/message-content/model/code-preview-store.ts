import type { CodePreviewEntry } from './content-types';

/** The most text that a preview shows, in characters. */
export const PREVIEW_TEXT_LIMIT = 200_000;

const MOST_ENTRIES = 20;

const entries = new Map<string, CodePreviewEntry>();
let lastId = 0;

/** Keeps what the preview screen is to show, and gives the id to open it by. */
export function storeCodePreview(entry: CodePreviewEntry): string {
  lastId += 1;
  const id = String(lastId);
  const [oldest] = entries.keys();
  if (oldest !== undefined && entries.size >= MOST_ENTRIES) entries.delete(oldest);
  entries.set(id, entry);
  return id;
}

export function codePreview(id: string | undefined): CodePreviewEntry | undefined {
  return id === undefined ? undefined : entries.get(id);
}

export function forgetCodePreviews(): void {
  entries.clear();
}

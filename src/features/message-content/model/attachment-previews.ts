import {
  attachmentFileExtension,
  attachmentMimeTypeForName,
} from '#/contracts/conversation/attachment-file-types';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import {
  type FilePreviewKind,
  filePreviewKindForFile,
} from '#/contracts/conversation/file-previews';
import { files } from '#/platform/files';
import { isChatVisualMimeType } from './chat-visual';
import { PREVIEW_TEXT_LIMIT } from './code-preview-store';
import type { CodePreviewEntry } from './content-types';

/** What opens within the app. All else is handed to other apps. */
export type AttachmentPreviewKind = 'html' | 'markdown' | 'text' | 'pdf' | 'spreadsheet';

const PREVIEWS: Partial<Record<FilePreviewKind, AttachmentPreviewKind>> = {
  markdown: 'markdown',
  text: 'text',
  pdf: 'pdf',
  spreadsheet: 'spreadsheet',
};

export function attachmentPreviewKind({
  name,
  mimeType,
}: Pick<AttachmentSummary, 'name' | 'mimeType'>): AttachmentPreviewKind | undefined {
  if (isChatVisualMimeType(mimeType)) return 'html';
  return PREVIEWS[filePreviewKindForFile(name, mimeType || attachmentMimeTypeForName(name))];
}

/** For the colours of the code: the extension, or the whole name of a "Dockerfile". */
export function attachmentCodeLanguage(name: string): string {
  return attachmentFileExtension(name) ?? name.replace(/^.*[/\\]/s, '').toLowerCase();
}

/** An iPhone refuses a text that is not in UTF-8, as Excel writes tables. Most of it can be read all the same. */
export const readAttachmentText = (uri: string): Promise<string> =>
  files.readTextAsync(uri).catch(() => new TextDecoder().decode(files.readBytes(uri)));

/** Reads what the preview screen shows of a file on the phone. */
export async function readAttachmentPreview(
  kind: AttachmentPreviewKind,
  file: NonNullable<CodePreviewEntry['file']>,
): Promise<CodePreviewEntry> {
  if (kind === 'pdf' || kind === 'spreadsheet') return { kind, source: '', file };
  const text = await readAttachmentText(file.uri);
  if (kind === 'html') return { kind, source: text, language: 'html', file };
  return {
    kind,
    source: text.slice(0, PREVIEW_TEXT_LIMIT),
    language: kind === 'markdown' ? 'markdown' : attachmentCodeLanguage(file.name),
    truncated: text.length > PREVIEW_TEXT_LIMIT,
    file,
  };
}

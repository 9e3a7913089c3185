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

/** As many as a phone's engine takes as arguments. */
const SIGNS_AT_ONCE = 4096;

/** The phones' own decoder knows UTF-8 alone. */
function decodeUtf16(bytes: Uint8Array<ArrayBuffer>): string {
  const signs = new Uint16Array(bytes.slice(0, bytes.length - (bytes.length % 2)).buffer);
  let text = '';
  for (let start = 0; start < signs.length; start += SIGNS_AT_ONCE) {
    text += Reflect.apply(String.fromCharCode, null, signs.subarray(start, start + SIGNS_AT_ONCE));
  }
  return text;
}

/**
 * Windows writes some texts in UTF-16, which their first two bytes tell, and Excel its tables in a code of their own.
 * An iPhone refuses both, an Android phone reads nonsense. Most of such a table can be read all the same.
 */
export async function readAttachmentText(uri: string): Promise<string> {
  const text = await files.readTextAsync(uri).catch(() => null);
  if (text !== null && !text.startsWith('\ufffd')) return text;
  const bytes = files.readBytes(uri);
  const isUtf16 = bytes[0] === 0xff && bytes[1] === 0xfe;
  return isUtf16 ? decodeUtf16(bytes.subarray(2)) : new TextDecoder().decode(bytes);
}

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

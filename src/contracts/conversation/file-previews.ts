/*
 * Picks the way to preview a file from its name and MIME type, and checks whether a value is a
 * preview kind or the address of a preview page.
 */
import { anyOf, textMatching } from '../values/record-guard';
import { isXlsxMimeType, playableMediaKind } from './attachment-file-types';

/** The ways in which the preview screen shows a file. */
export const FILE_PREVIEW_KINDS = [
  'markdown',
  'text',
  'image',
  'pdf',
  'audio',
  'video',
  'spreadsheet',
  'none',
] as const;
export type FilePreviewKind = (typeof FILE_PREVIEW_KINDS)[number];

/**
 * Anchored at both ends and in lower case only, so an address with a query or a further path after
 * the id does not match.
 */
const previewPagePattern =
  /^vosel-bot-visual:\/\/preview\/[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/;

export const isFilePreviewKind = anyOf(FILE_PREVIEW_KINDS);

export const isFilePreviewPageUrl = textMatching(previewPagePattern);

export function filePreviewKindForFile(fileName: string, mimeType: string): FilePreviewKind {
  // The name is tested before the MIME type: notes.MD sent as text/plain is markdown here and
  // would otherwise come out as text.
  if (/\.(?:md|markdown)$/i.test(fileName)) return 'markdown';
  if (mimeType.startsWith('image/')) return 'image';
  if (mimeType === 'application/pdf') return 'pdf';
  if (isXlsxMimeType(mimeType)) return 'spreadsheet';
  const media = playableMediaKind(mimeType);
  if (media !== null) return media;
  const isText =
    mimeType.startsWith('text/') ||
    mimeType === 'application/json' ||
    mimeType === 'message/rfc822';
  return isText ? 'text' : 'none';
}

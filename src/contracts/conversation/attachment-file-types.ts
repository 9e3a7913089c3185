/*
 * Decides from a file's name alone whether it can be attached, whether a given host takes it,
 * whether it can be opened and which MIME type it gets. A name is first cut to its last path
 * segment, trimmed and put in lower case, then looked up in the lists and maps. Their entries must
 * therefore be in lower case and without a dot. No file is read, and the tables are fixed once the
 * module has loaded.
 */
import { isOneOf } from '../values/value-guards';

export const IMAGE_ATTACHMENT_EXTENSIONS = ['png', 'jpg', 'jpeg', 'gif', 'webp', 'avif'] as const;
export const MEDIA_ATTACHMENT_EXTENSIONS = ['mp3', 'mov'] as const;
export const ARCHIVE_ATTACHMENT_EXTENSIONS = ['zip'] as const;
export const MP4_ATTACHMENT_EXTENSIONS = ['mp4'] as const;
export const WEBM_ATTACHMENT_EXTENSIONS = ['webm'] as const;

/** Documents, texts, data and sources: what an agent reads as context. */
export const CONTEXT_ATTACHMENT_EXTENSIONS: readonly string[] = (
  'pdf doc docx odt rtf xls xlsx ods ppt pptx odp txt md markdown csv json jsonl log xml yaml yml ' +
  'bash c cc conf cpp cs css cts env eml fish go gradle h hpp htm html ini ipynb java js jsx kt kts ' +
  'lock mjs mts php properties ps1 py rb rs scala sh sql svelte swift toml ts tsx tex vue zsh'
).split(' ');

export const ATTACHMENT_FILE_EXTENSIONS: readonly string[] = [
  ...IMAGE_ATTACHMENT_EXTENSIONS,
  ...MEDIA_ATTACHMENT_EXTENSIONS,
  ...ARCHIVE_ATTACHMENT_EXTENSIONS,
  ...MP4_ATTACHMENT_EXTENSIONS,
  ...WEBM_ATTACHMENT_EXTENSIONS,
  ...CONTEXT_ATTACHMENT_EXTENSIONS,
];

/**
 * Narrower than what can be attached: ZIP, the older doc, xls and ppt, JSON and source files are
 * left out. The last row is kept by hand, so a new context extension doesn't become openable by
 * itself.
 */
export const OPENABLE_ATTACHMENT_EXTENSIONS: readonly string[] = [
  ...IMAGE_ATTACHMENT_EXTENSIONS,
  ...MEDIA_ATTACHMENT_EXTENSIONS,
  ...MP4_ATTACHMENT_EXTENSIONS,
  ...WEBM_ATTACHMENT_EXTENSIONS,
  ...'pdf docx odt rtf xlsx ods pptx odp eml txt md markdown csv log'.split(' '),
];

/** The accept list of a file picker. */
export const ATTACHMENT_FILE_ACCEPT = ATTACHMENT_FILE_EXTENSIONS.map(
  (extension) => `.${extension}`,
).join(',');

/**
 * Written by hand, not derived from the lists, so a change to them has to be repeated here. It
 * must read well after "Attach" in the error below.
 */
export const SUPPORTED_ATTACHMENT_DESCRIPTION =
  'images, MP3 audio, MOV, MP4 or WebM video, ZIP archives, PDF, Office documents, EML, text, Markdown, data, or source files';

export const XLSX_MIME_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** The optional file types that a host accepts. */
export type AttachmentSupport = {
  eml: boolean;
  media: boolean;
  zip: boolean;
  mp4: boolean;
  /**
   * May be left out; an absent member counts as a refusal.
   */
  webm?: boolean;
};

/** Attachable although they have no extension. */
const SPECIAL_FILE_NAMES = ['dockerfile', 'makefile', 'procfile'] as const;

/**
 * The extensions that need a host's consent, each with the member that grants it. An extension
 * without an entry is taken to be accepted by every host, so a new optional type must be added
 * here as well as to the lists.
 */
const supportByExtension = new Map<string, keyof AttachmentSupport>([
  ['eml', 'eml'],
  ...MEDIA_ATTACHMENT_EXTENSIONS.map((extension) => [extension, 'media'] as const),
  ...ARCHIVE_ATTACHMENT_EXTENSIONS.map((extension) => [extension, 'zip'] as const),
  ...MP4_ATTACHMENT_EXTENSIONS.map((extension) => [extension, 'mp4'] as const),
  ...WEBM_ATTACHMENT_EXTENSIONS.map((extension) => [extension, 'webm'] as const),
]);

/**
 * Attachable types without an entry, such as "ts" or "html", fall back to plain text. An entry
 * doesn't make a type attachable: "svg" has one but is in no attachment list.
 */
const mimeTypeByExtension = new Map([
  ['png', 'image/png'],
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['gif', 'image/gif'],
  ['webp', 'image/webp'],
  ['avif', 'image/avif'],
  ['mp3', 'audio/mpeg'],
  ['mov', 'video/quicktime'],
  ['mp4', 'video/mp4'],
  ['webm', 'video/webm'],
  ['zip', 'application/zip'],
  ['pdf', 'application/pdf'],
  ['svg', 'image/svg+xml'],
  ['eml', 'message/rfc822'],
  ['doc', 'application/msword'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['odt', 'application/vnd.oasis.opendocument.text'],
  ['rtf', 'application/rtf'],
  ['xls', 'application/vnd.ms-excel'],
  ['xlsx', XLSX_MIME_TYPE],
  ['ods', 'application/vnd.oasis.opendocument.spreadsheet'],
  ['ppt', 'application/vnd.ms-powerpoint'],
  ['pptx', 'application/vnd.openxmlformats-officedocument.presentationml.presentation'],
  ['odp', 'application/vnd.oasis.opendocument.presentation'],
  ['md', 'text/markdown'],
  ['markdown', 'text/markdown'],
  ['json', 'application/json'],
  ['jsonl', 'application/json'],
  ['ipynb', 'application/json'],
]);

function baseName(fileName: string): string {
  // Both separators count on every platform. When neither occurs the result is -1, and the slice
  // then starts at 0 and keeps the whole name.
  const lastSeparator = Math.max(fileName.lastIndexOf('/'), fileName.lastIndexOf('\\'));
  return fileName
    .slice(lastSeparator + 1)
    .trim()
    .toLowerCase();
}

/** Lower case and without the dot; null for "makefile" and "notes.". */
export function attachmentFileExtension(fileName: string): string | null {
  const name = baseName(fileName);
  // Without a dot the slice returns the whole name, which the next line takes as having no
  // extension. "a.tar.gz" gives "gz", and ".env" gives "env".
  const extension = name.slice(name.lastIndexOf('.') + 1);
  return extension === '' || extension === name ? null : extension;
}

export function isSupportedAttachmentName(fileName: string): boolean {
  return (
    isOneOf(SPECIAL_FILE_NAMES, baseName(fileName)) ||
    isOneOf(ATTACHMENT_FILE_EXTENSIONS, attachmentFileExtension(fileName))
  );
}

export function isSupportedAttachmentNameFor(
  fileName: string,
  support: AttachmentSupport,
): boolean {
  // The first check can't be dropped: an unknown extension such as "heic" has no entry in the map
  // and would pass the second.
  return (
    isSupportedAttachmentName(fileName) &&
    hostAcceptsExtension(attachmentFileExtension(fileName), support)
  );
}

export function supportedAttachmentExtensions(support: AttachmentSupport): string[] {
  return ATTACHMENT_FILE_EXTENSIONS.filter((extension) => hostAcceptsExtension(extension, support));
}

function hostAcceptsExtension(extension: string | null, support: AttachmentSupport): boolean {
  const needed = supportByExtension.get(extension ?? '');
  // The comparison with true turns an absent `webm` into false, so the result is always a boolean.
  return needed === undefined || support[needed] === true;
}

export function isOpenableAttachmentName(fileName: string): boolean {
  return isOneOf(OPENABLE_ATTACHMENT_EXTENSIONS, attachmentFileExtension(fileName));
}

export function assertSupportedAttachmentName(fileName: string): void {
  if (!isSupportedAttachmentName(fileName)) {
    throw new Error(
      `${fileName} is not supported. Attach ${SUPPORTED_ATTACHMENT_DESCRIPTION}. For other audio or video formats, export as MP3, MOV, or MP4, or attach a text transcript.`,
    );
  }
}

export function attachmentMimeTypeForName(fileName: string): string {
  // The map is asked first, so "logo.svg" gets its image type although it can't be attached. Of
  // the names it doesn't know, supported ones such as "Makefile" become plain text and the others
  // generic binary data.
  return (
    mimeTypeByExtension.get(attachmentFileExtension(fileName) ?? '') ??
    (isSupportedAttachmentName(fileName) ? 'text/plain' : 'application/octet-stream')
  );
}

export function playableMediaKind(mimeType: string): 'audio' | 'video' | null {
  if (mimeType.startsWith('audio/')) return 'audio';
  return mimeType.startsWith('video/') ? 'video' : null;
}

export function isXlsxMimeType(mimeType: string): boolean {
  return mimeType === XLSX_MIME_TYPE;
}

import { textStart } from '#/base/graphemes';
import { parseHttpAddress } from '#/contracts/values/web-address';

const MIB = 1024 * 1024;

export const SHARE_FILE_MAX_BYTES = 100 * MIB;
/** All files of one share together. */
export const SHARE_SET_MAX_BYTES = 250 * MIB;
export const SHARE_NAME_MAX_LENGTH = 120;
/** Copies of what was shared that are older than this are deleted. */
export const SHARE_MAX_AGE_MS = 24 * 60 * 60 * 1000;
export const UNKNOWN_MIME = 'application/octet-stream';

const FALLBACK_NAME = 'shared-file';
const MAX_EXTENSION_LENGTH = 16;
const SHORTCUT_PREFIX = 'share-agent:';
const SHORTCUT_AGENT_LENGTH = 200;

/** Where two extensions have one type, the first is the one that a file of that type gets. */
const MIME_TYPES = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['gif', 'image/gif'],
  ['webp', 'image/webp'],
  ['heic', 'image/heic'],
  ['heif', 'image/heif'],
  ['avif', 'image/avif'],
  ['bmp', 'image/bmp'],
  ['svg', 'image/svg+xml'],
  ['mp4', 'video/mp4'],
  ['m4v', 'video/x-m4v'],
  ['mov', 'video/quicktime'],
  ['webm', 'video/webm'],
  ['3gp', 'video/3gpp'],
  ['mkv', 'video/x-matroska'],
  ['mp3', 'audio/mpeg'],
  ['m4a', 'audio/mp4'],
  ['aac', 'audio/aac'],
  ['wav', 'audio/wav'],
  ['ogg', 'audio/ogg'],
  ['opus', 'audio/opus'],
  ['flac', 'audio/flac'],
  ['amr', 'audio/amr'],
  ['pdf', 'application/pdf'],
  ['txt', 'text/plain'],
  ['md', 'text/markdown'],
  ['csv', 'text/csv'],
  ['tsv', 'text/tab-separated-values'],
  ['json', 'application/json'],
  ['xml', 'application/xml'],
  ['html', 'text/html'],
  ['htm', 'text/html'],
  ['rtf', 'application/rtf'],
  ['zip', 'application/zip'],
  ['doc', 'application/msword'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['xls', 'application/vnd.ms-excel'],
  ['xlsx', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'],
  ['ppt', 'application/vnd.ms-powerpoint'],
  ['pptx', 'application/vnd.openxmlformats-officedocument.presentationml.presentation'],
  ['odt', 'application/vnd.oasis.opendocument.text'],
  ['ods', 'application/vnd.oasis.opendocument.spreadsheet'],
  ['epub', 'application/epub+zip'],
]);

/** Without parameters, in small letters; null for a pattern such as "image/*" and for no type at all. */
export function concreteMime(value: string | null): string | null {
  const [type = ''] = (value ?? '').split(';', 1);
  const mime = type.trim().toLowerCase();
  return mime.includes('/') && !mime.endsWith('/*') && !mime.startsWith('*') ? mime : null;
}

export function mimeForName(name: string): string | null {
  const dot = name.lastIndexOf('.');
  return (dot >= 0 && MIME_TYPES.get(name.slice(dot + 1).toLowerCase())) || null;
}

/** Without the dot. */
export function extensionForMime(value: string | null): string | null {
  const mime = concreteMime(value);
  for (const [extension, type] of MIME_TYPES) if (type === mime) return extension;
  return null;
}

/** The type that the other app told, or else what was guessed, or else what the name says. */
export function inferMime(declared: string | null, guessed: string | null, name: string): string {
  return concreteMime(declared) ?? concreteMime(guessed) ?? mimeForName(name) ?? UNKNOWN_MIME;
}

function withoutOuterDots(text: string): string {
  let start = 0;
  let end = text.length;
  while (text[start] === '.') start += 1;
  while (end > start && text[end - 1] === '.') end -= 1;
  return text.slice(start, end);
}

/** The extension begins with its last dot; a dot in front begins a hidden file, not an extension. */
function splitName(name: string): [base: string, extension: string] {
  const dot = name.lastIndexOf('.');
  return dot > 0 ? [name.slice(0, dot), name.slice(dot)] : [name, ''];
}

/** A name that any phone can store, made of what another app calls the file. */
export function sanitizeShareName(raw: string | null, mime: string | null = null): string {
  const path = raw ?? '';
  const last = path.slice(Math.max(path.lastIndexOf('/'), path.lastIndexOf('\\')) + 1);
  const cleaned = last.replace(/[\0-\x1f\x7f<>:"|?*]/g, '').trim();
  const stem = withoutOuterDots(cleaned).trim() || FALLBACK_NAME;
  const added = stem.includes('.') ? null : extensionForMime(mime);
  const name = added ? `${stem}.${added}` : stem;
  if (name.length <= SHARE_NAME_MAX_LENGTH) return name;
  const [, extension] = splitName(name);
  const kept = extension.length <= MAX_EXTENSION_LENGTH ? extension : '';
  const rest = name.slice(0, name.length - kept.length);
  const start = textStart(rest, SHARE_NAME_MAX_LENGTH - kept.length);
  return start.replace(/[. ]+$/, '') + kept;
}

/** Phones hold names for the same that differ in their capitals, or in how an accent is written. */
const comparable = (name: string): string => name.normalize('NFC').toLowerCase();

/** The name with a number, such as "photo (2).jpg", where another file has it already. */
export function uniqueShareName(name: string, taken: Iterable<string>): string {
  const names = new Set(Array.from(taken, comparable));
  const [base, extension] = splitName(name);
  let unique = name;
  for (let number = 2; names.has(comparable(unique)); number += 1) {
    const end = ` (${number})${extension}`;
    unique = textStart(base, SHARE_NAME_MAX_LENGTH - end.length) + end;
  }
  return unique;
}

export type ShareCaps = { file: number; set: number };

/** Once the files together are too large, all that follow are. A size may be unknown. */
export function applyShareCaps(
  sizes: readonly (number | null)[],
  caps: ShareCaps = { file: SHARE_FILE_MAX_BYTES, set: SHARE_SET_MAX_BYTES },
): ('ok' | 'too-large')[] {
  let total = 0;
  let isFull = false;
  return sizes.map((size) => {
    if (size !== null && size > caps.file) return 'too-large';
    isFull ||= total + (size ?? 0) > caps.set;
    if (isFull) return 'too-large';
    total += size ?? 0;
    return 'ok';
  });
}

export function sharedTextKind(text: string): 'link' | 'text' {
  const trimmed = text.trim();
  return !/\s/.test(trimmed) && parseHttpAddress(trimmed) ? 'link' : 'text';
}

/**
 * Subject and text as one message. Apps like to say the same line in both, or twice: each is kept once. What comes
 * back later belongs to the text, such as a refrain or the brackets of code.
 */
export function shareMessageText(text: string, subject: string | null): string {
  const title = (subject ?? '').trim();
  let last = '';
  const lines = text.split(/\r?\n/).flatMap((line) => {
    const content = line.trimEnd();
    if (content === '') return [content];
    if (content === last || content.trim() === title) return [];
    last = content;
    return [content];
  });
  return [title, ...lines].join('\n').trim();
}

/** The agent that the user picked in the phone's own share sheet. */
export function shortcutAgentId(shortcutId: string | null): string | null {
  if (!shortcutId?.startsWith(SHORTCUT_PREFIX)) return null;
  const agentId = shortcutId.slice(SHORTCUT_PREFIX.length);
  return agentId.length >= 1 && agentId.length <= SHORTCUT_AGENT_LENGTH ? agentId : null;
}

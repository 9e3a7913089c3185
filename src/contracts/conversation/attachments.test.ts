/*
 * Checks the attachment contracts together with the neighbouring ones for file previews and
 * workspace directories. Tables of names cover extension, support, MIME type and preview kind. The
 * remaining tests start from one valid value and change a member at a time, so that a refusal can
 * be traced to that change.
 */
import { expect, test } from 'vitest';
import { isWorkspaceDirectory } from '../agents/workspace-directory';
import { fieldPresence } from '../testing/field-presence';
import {
  ATTACHMENT_FILE_EXTENSIONS,
  assertSupportedAttachmentName,
  attachmentFileExtension,
  attachmentMimeTypeForName,
  isSupportedAttachmentName,
  isSupportedAttachmentNameFor,
  supportedAttachmentExtensions,
} from './attachment-file-types';
import {
  canPreviewAttachment,
  decodeAttachmentUploadProgress,
  isAttachmentSummary,
} from './attachments';
import { filePreviewKindForFile, isFilePreviewPageUrl } from './file-previews';

// The rows cover a trailing space, a Windows path, a leading dot, a trailing dot and a name
// without an extension. "a.constructor" would go wrong if the types were looked up in a plain
// object, which inherits a member of that name.
test.each([
  ['Docs/Report.PDF ', 'pdf', true, 'application/pdf'],
  ['C:\\docs\\a.Tar.GZ', 'gz', false, 'application/octet-stream'],
  ['.env', 'env', true, 'text/plain'],
  ['notes.', null, false, 'application/octet-stream'],
  ['src/Procfile', null, true, 'text/plain'],
  ['logo.svg', 'svg', false, 'image/svg+xml'],
  ['notebook.ipynb', 'ipynb', true, 'application/json'],
  ['a.constructor', 'constructor', false, 'application/octet-stream'],
])('%s', (name, extension, supported, mimeType) => {
  expect(attachmentFileExtension(name)).toBe(extension);
  expect(isSupportedAttachmentName(name)).toBe(supported);
  expect(attachmentMimeTypeForName(name)).toBe(mimeType);
});

test('a host without WebM takes everything else', () => {
  // `webm` is left out rather than false, as a host that doesn't know the member would send it.
  const support = { eml: true, media: true, zip: true, mp4: true };
  // 65 context extensions and 11 others. Both counts have to be adjusted when an extension is
  // added; only "webm" separates the two.
  expect(ATTACHMENT_FILE_EXTENSIONS).toHaveLength(76);
  expect(supportedAttachmentExtensions(support)).toHaveLength(75);
  const accepted = ['clip.webm', 'clip.mp4', 'Makefile', 'photo.heic'].filter((name) =>
    isSupportedAttachmentNameFor(name, support),
  );
  expect(accepted).toEqual(['clip.mp4', 'Makefile']);
});

test('a refused file is named as it was given', () => {
  expect(() => assertSupportedAttachmentName('Photo.HEIC')).toThrow(
    /^Photo\.HEIC is not supported\. Attach images, .* or source files\. For other audio or video/,
  );
});

// Name and type both matter: "README.MD" is Markdown despite its plain text type, while "a" has no
// extension and is a spreadsheet by its type alone.
test.each([
  ['README.MD', 'text/plain', 'markdown'],
  ['a.eml', 'message/rfc822', 'text'],
  ['a', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet', 'spreadsheet'],
  ['a.mov', 'video/quicktime', 'video'],
  ['a.zip', 'application/zip', 'none'],
])('%s of type %s is shown as %s', (name, mimeType, kind) => {
  expect(filePreviewKindForFile(name, mimeType)).toBe(kind);
});

const attachment = {
  id: 'f1',
  name: 'clip.mp4',
  size: 0,
  kind: 'file',
  mimeType: 'video/mp4',
  previewKind: 'none',
  previewUrl: null,
} as const;

test('an attachment needs all its members', () => {
  expect(fieldPresence(isAttachmentSummary, attachment)).toEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['previewUrl'],
  });
  expect(isAttachmentSummary({ ...attachment, size: -1 })).toBe(false);
  expect(isAttachmentSummary({ ...attachment, kind: 'video' })).toBe(false);
  // The preview kind is "none", so the video type alone makes this true; a ZIP archive has
  // neither.
  expect(canPreviewAttachment(attachment)).toBe(true);
  expect(canPreviewAttachment({ ...attachment, mimeType: 'application/zip' })).toBe(false);
});

test('an upload never sends more than there is', () => {
  const progress = {
    requestId: 'r1',
    serverId: 's1',
    fileName: 'clip.mp4',
    fileIndex: 1,
    fileCount: 2,
    sentBytes: 10,
    totalBytes: 10,
  };
  // Returns a function, so that `toThrow` can make the call itself. The extra `speed` shows that
  // unknown members don't reach the result.
  const decode = (change: object) => () =>
    decodeAttachmentUploadProgress({ ...progress, speed: 1, ...change });
  // False is dropped rather than copied: the strict comparison would fail even on a member holding
  // undefined.
  expect(decode({ olderServer: false })()).toStrictEqual(progress);
  expect(decode({ olderServer: true })()).toStrictEqual({ ...progress, olderServer: true });
  // In turn: file 3 of 2, 11 of 10 bytes, null in place of a boolean, and more files than one
  // request may have.
  for (const change of [
    { fileIndex: 3 },
    { sentBytes: 11 },
    { olderServer: null },
    { fileCount: 11 },
  ]) {
    expect(decode(change)).toThrow(new Error('Invalid attachment upload progress.'));
  }
});

test('a workspace directory lists 500 entries', () => {
  const entry = { name: 'a', path: '/a', kind: 'file', size: 1, modifiedAt: 1 };
  const accepts = (entries: unknown[]) =>
    isWorkspaceDirectory({
      name: '',
      path: '/',
      root: '/',
      parentPath: null,
      entries,
      truncated: false,
    });
  // The same entry 500 times is fine, so duplicates aren't refused; one more exceeds the limit.
  expect(accepts(Array(500).fill(entry))).toBe(true);
  expect(accepts(Array(501).fill(entry))).toBe(false);
  expect(accepts([{ ...entry, kind: 'symlink' }])).toBe(false);
});

test('a preview page has an id in lower case', () => {
  const id = '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44';
  expect(isFilePreviewPageUrl(`vosel-bot-visual://preview/${id}`)).toBe(true);
  expect(isFilePreviewPageUrl(`vosel-bot-visual://preview/${id.toUpperCase()}`)).toBe(false);
  expect(isFilePreviewPageUrl(`vosel-bot-visual://preview/${id}/..`)).toBe(false);
});

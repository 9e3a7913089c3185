/*
 * Checks which preview a file opens in, which language colours it and how its text is read. The
 * reading tests put a file into the cache and compare the `source` that comes back. Where a phone
 * refuses to decode, a spy rejects one read, which leads to the fallback that decodes the bytes.
 */
import { expect, test, vi } from 'vitest';
import { XLSX_MIME_TYPE } from '#/contracts/conversation/attachment-file-types';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import {
  attachmentCodeLanguage,
  attachmentPreviewKind,
  readAttachmentPreview,
} from './attachment-previews';

// A telling extension outranks the type: `notes.txt` stays text although its type says markdown. A
// name without one leaves the choice to the type.
test.each([
  ['page', 'TEXT/HTML; charset=utf-8', 'html'],
  ['notes.MD', 'application/octet-stream', 'markdown'],
  ['notes.txt', 'text/markdown', 'text'],
  ['data.json', '', 'text'],
  ['photo.png', '', undefined],
  ['plan', 'application/pdf', 'pdf'],
  ['budget', XLSX_MIME_TYPE, 'spreadsheet'],
  ['budget', 'application/vnd.ms-excel', undefined],
  ['song', 'audio/mpeg', undefined],
])('%s of type "%s" opens as %s', (name, mimeType, kind) => {
  expect(attachmentPreviewKind({ name, mimeType })).toBe(kind);
});

test.each([
  ['main.PY', 'py'],
  ['build/Dockerfile', 'dockerfile'],
])('%s has the colours of %s', (name, language) => {
  expect(attachmentCodeLanguage(name)).toBe(language);
});

// The limit itself still fits. Both sources are 200,000 long, so `truncated` alone tells that
// something is missing.
test.each([
  [200_000, false],
  [200_001, true],
])('a text of %i characters is cut: %s', async (length, truncated) => {
  const uri = fileAddress(files.cache, 'long.txt');
  files.writeText(uri, 'x'.repeat(length));
  const file = { uri, name: 'long.txt', mimeType: 'text/plain' };
  const entry = await readAttachmentPreview('text', file);
  expect(entry).toMatchObject({ language: 'txt', truncated, file });
  expect(entry.source).toHaveLength(200_000);
});

test('a text that the phone can not decode still opens', async () => {
  const uri = fileAddress(files.cache, 'sums.csv');
  // One byte for each character: ü becomes 0xfc and ß 0xdf, neither of which is valid UTF-8 here,
  // so each turns into one replacement character and the rest survives.
  files.writeBytes(uri, new Uint8Array([...'Grüße;7'].map((sign) => sign.charCodeAt(0))));
  vi.spyOn(files, 'readTextAsync').mockRejectedValueOnce(new Error('Unknown encoding.'));
  const file = { uri, name: 'sums.csv', mimeType: 'text/csv' };
  expect((await readAttachmentPreview('text', file)).source).toBe('Gr\ufffd\ufffde;7');
});

test.each([
  ['an Android phone', false],
  ['an iPhone', true],
])('a text as Windows writes it opens on %s', async (_, isRefused) => {
  const uri = fileAddress(files.cache, 'report.txt');
  // Ten UTF-16 units a line make 10,000, so the decoder needs three rounds of at most 4096 and has
  // to join them without a gap.
  const text = 'Grüße 👋\r\n'.repeat(1000);
  files.writeBytes(uri, new Uint8Array(Buffer.from(`\ufeff${text}`, 'utf16le')));
  if (isRefused) vi.spyOn(files, 'readTextAsync').mockRejectedValueOnce(new Error('Unknown'));
  const file = { uri, name: 'report.txt', mimeType: 'text/plain' };
  expect((await readAttachmentPreview('text', file)).source).toBe(text);
});

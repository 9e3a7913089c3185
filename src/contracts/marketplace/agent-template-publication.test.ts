/*
 * Checks how a host's preview and publication are decoded, and how avatar and card pictures are
 * recognised by their bytes. One valid preview serves as the base, and each failing case changes a
 * few members of it. The picture tests use short byte arrays with just the marks that the checks
 * read, not whole images.
 */
import { expect, test } from 'vitest';
import { isValidAvatarImage } from '../agents/avatar-images';
import { bytesToBase64 } from '../values/base64';
import {
  decodeHostAgentTemplatePreview,
  decodeHostAgentTemplatePublication,
  isAgentTemplateCardPng,
} from './agent-template-publication';

/**
 * The eight bytes that open every PNG file. The avatar check is content with them alone.
 */
const png = new Uint8Array([137, 80, 78, 71, 13, 10, 26, 10]);
/**
 * "RIFF", four bytes for the size, "WEBP" and the first chunk's name: 16 bytes in all.
 */
const webp = new TextEncoder().encode('RIFF\0\0\0\0WEBPVP8 ');
/**
 * 22 characters, covering each kind that the id may hold.
 */
const templateId = 'aZ09_-aZ09_-aZ09_-aZ09';
const publication = {
  templateId,
  shareUrl: `http://localhost:3000/agents/${templateId}`,
  publishedAt: '2026-03-02T08:00:00.000Z',
};
const preview = {
  agentId: 'agent-1',
  name: 'Ada',
  title: '',
  description: 'Keeps the books.',
  avatarSeed: 'ada',
  avatarHue: null,
  skills: [],
  routines: [],
  updatedAt: null,
  skillsError: 'One skill is too long.',
  avatarImage: { mimeType: 'image/png', data: bytesToBase64(png) },
  publication,
};

// The added `x` must vanish, and the strict comparison would also notice a member that is present
// but undefined.
test('the preview of a publication brings the avatar as bytes', () => {
  expect(decodeHostAgentTemplatePreview({ ...preview, x: 1 })).toStrictEqual({
    ...preview,
    avatarUrl: null,
    avatarImage: { mimeType: 'image/png', bytes: png },
  });
  const bare = { ...preview, avatarImage: null, publication: null };
  expect(decodeHostAgentTemplatePreview(bare)).toStrictEqual({ ...bare, avatarUrl: null });
});

// The first two rows have two faults each and so fix the order of the checks: plain fields come
// before the avatar, and the avatar before the publication.
test.each([
  ['preview', { skillsError: undefined, avatarImage: 1 }],
  ['avatar', { avatarImage: undefined, publication: undefined }],
  ['avatar', { avatarImage: { mimeType: 'image/gif', data: bytesToBase64(png) } }],
  ['avatar', { avatarImage: { mimeType: 'image/png', data: 'no base64!' } }],
  ['publication', { publication: undefined }],
  ['link', { publication: { ...publication, shareUrl: 'https://evil.test/agents/1' } }],
])('the host returned an invalid agent %s', (what, change) => {
  expect(() => decodeHostAgentTemplatePreview({ ...preview, ...change })).toThrow(
    `The host returned an invalid agent ${what}.`,
  );
});

// Path, query and fragment differ from the expected link, yet the result is the link built from
// the template id.
test('of the link of a host only the origin counts', () => {
  const shareUrl = 'http://localhost:3000/join?code=1#x';
  expect(decodeHostAgentTemplatePublication({ ...publication, shareUrl })).toEqual(publication);
});

test('a picture must be what its type says', () => {
  expect(isValidAvatarImage('image/png', png)).toBe(true);
  expect(isValidAvatarImage('image/png', new Uint8Array())).toBe(false);
  expect(isValidAvatarImage('image/jpeg', png)).toBe(false);
  expect(isValidAvatarImage('image/webp', webp)).toBe(true);
  // Eleven bytes end just before the "P" of "WEBP".
  expect(isValidAvatarImage('image/webp', webp.slice(0, 11))).toBe(false);
  // One byte more than 512 × 1024 = 524,288, the largest size that passes.
  const large = new Uint8Array(524_289);
  large.set(png);
  expect(isValidAvatarImage('image/png', large)).toBe(false);
  // The length is allowed now, but the first byte of the signature is gone.
  expect(isValidAvatarImage('image/png', large.subarray(1))).toBe(false);
  expect(isValidAvatarImage('image/png', large.subarray(0, -1))).toBe(true);
});

test('a card is a PNG of 1200 by 630 pixels', () => {
  const card = (width: number, height: number) => {
    // A part of a larger buffer, as files are read.
    const bytes = new Uint8Array(40).subarray(8, 32);
    bytes.set(png);
    // The chunk's name follows the 8 bytes of the signature and 4 bytes of chunk length.
    bytes.set(new TextEncoder().encode('IHDR'), 12);
    // Without `byteOffset` the sizes would be written 8 bytes too early, at the start of the
    // larger buffer.
    const header = new DataView(bytes.buffer, bytes.byteOffset);
    header.setUint32(16, width);
    header.setUint32(20, height);
    return bytes;
  };
  expect(isAgentTemplateCardPng(card(1200, 630))).toBe(true);
  expect(isAgentTemplateCardPng(card(1201, 630))).toBe(false);
  // One byte short of the 24 that hold the width and height.
  expect(isAgentTemplateCardPng(card(1200, 630).subarray(0, 23))).toBe(false);
});

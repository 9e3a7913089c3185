/*
 * Decides whether image bytes match their declared avatar type and picks the file extension for
 * that type. The validity check tests the size first, then compares leading bytes through two
 * small helpers, one for numbers and one for letters.
 */
import { AVATAR_IMAGE_LIMITS } from '../values/input-limits';
import { anyOf } from '../values/record-guard';

export const AVATAR_MIME_TYPES = ['image/png', 'image/jpeg', 'image/webp'] as const;
export type AvatarMimeType = (typeof AVATAR_MIME_TYPES)[number];

const PNG_SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10];
const JPEG_SIGNATURE = [255, 216, 255];

export const isAvatarMimeType = anyOf(AVATAR_MIME_TYPES);

function hasBytesAt(bytes: Uint8Array, offset: number, expected: readonly number[]): boolean {
  // Reading past the end of the array gives undefined, which equals no byte, so input that is too
  // short yields false without a length check.
  return expected.every((byte, index) => bytes[offset + index] === byte);
}

export function hasLettersAt(bytes: Uint8Array, offset: number, letters: string): boolean {
  return hasBytesAt(
    bytes,
    offset,
    Array.from(letters, (letter) => letter.charCodeAt(0)),
  );
}

export function isPng(bytes: Uint8Array): boolean {
  return hasBytesAt(bytes, 0, PNG_SIGNATURE);
}

/** Whether the bytes begin as the type says, and are few enough to be stored. */
export function isValidAvatarImage(mimeType: string, bytes: Uint8Array): boolean {
  // An image of exactly the stored limit still passes.
  if (bytes.length > AVATAR_IMAGE_LIMITS.storedBytes) return false;
  switch (mimeType) {
    case 'image/png':
      return isPng(bytes);
    case 'image/jpeg':
      return hasBytesAt(bytes, 0, JPEG_SIGNATURE);
    case 'image/webp':
      // The four bytes between the two markers hold the RIFF chunk size, which varies per file, so
      // they are skipped.
      return hasLettersAt(bytes, 0, 'RIFF') && hasLettersAt(bytes, 8, 'WEBP');
    default:
      return false;
  }
}

export function avatarFileExtension(mimeType: AvatarMimeType): 'png' | 'jpg' | 'webp' {
  if (mimeType === 'image/png') return 'png';
  // WebP is what remains once the other two are ruled out; a type added to AVATAR_MIME_TYPES would
  // also get webp until it has its own branch.
  return mimeType === 'image/jpeg' ? 'jpg' : 'webp';
}

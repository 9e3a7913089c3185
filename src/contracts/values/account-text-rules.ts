// What the account service accepts, so that app and service agree on every text.

const EMAIL_LIMIT = 254;
export const PROFILE_NAME_LIMIT = 80;

/** Without the signs that are easily taken for one another. */
export const ONE_TIME_CODE_ALPHABET = '23456789ABCDEFGHJKMNPQRSTUVWXYZ';
export const ONE_TIME_CODE_LENGTH = 8;

const EMAIL = /^[^\s@\p{C}]+@[^\s@.\p{C}]+(\.[^\s@.\p{C}]+)+$/u;
const CODE = new RegExp(`^[${ONE_TIME_CODE_ALPHABET}]{${ONE_TIME_CODE_LENGTH}}$`);

/** The address as the account service knows it; null for a text that is none. */
export function normalizeEmailAddress(text: string): string | null {
  // Small letters first: some have a composed form that their capitals lack.
  const address = text.trim().toLowerCase().normalize('NFC');
  return address.length <= EMAIL_LIMIT && EMAIL.test(address) ? address : null;
}

/** A code may be typed in groups and in small letters. */
export function normalizeOneTimeCode(text: string): string | null {
  const code = text.replace(/[\s-]+/g, '').toUpperCase();
  return CODE.test(code) ? code : null;
}

/** Not all of \p{C}: a phone's engine doesn't know the newest emoji, and counts them as unassigned. */
const HIDDEN_SIGN = /[\p{Cc}\p{Cf}\p{Co}\p{Cs}]/u;

/** Joiners are part of emoji and of several scripts, and a region's flag, as that of Wales, ends in tags. */
const JOINERS_AND_FLAGS = /[\u200c\u200d]|\u{1f3f4}[\u{e0061}-\u{e007a}]{3,6}\u{e007f}/gu;

/** "unsafe": it holds signs that can't be seen, and could pass for another name. */
export type ProfileNameError = '' | 'unsafe' | 'length';

export function validateProfileName(text: string): { name: string; error: ProfileNameError } {
  const name = text.normalize('NFC').replace(/\s+/g, ' ').trim();
  if (HIDDEN_SIGN.test(name.replace(JOINERS_AND_FLAGS, ''))) return { name, error: 'unsafe' };
  const length = Array.from(name).length;
  return { name, error: length >= 1 && length <= PROFILE_NAME_LIMIT ? '' : 'length' };
}

/** Letters and digits of any script, joined by hyphens. */
export function slugifyTeamServerName(name: string): string {
  return name
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]+/g, '')
    .normalize('NFC')
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, '-')
    .replace(/^-|-$/g, '');
}

/*
 * Decides whether a text typed into a form field is a valid value of its kind, and splits a tags
 * text into tags. `contactValueFits` trims before it picks a check, whereas the email, phone and
 * web address checks judge the text exactly as given.
 */
import { isDateText } from '../values/date-time-text';
import { areDistinct } from '../values/record-guard';
import { integerInRange } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';
import { UI_BLOCK_LIMITS } from './ui-block-limits';

/** What a number field accepts. */
export type UiNumberRange = { min?: number; max?: number; integer?: boolean };

/** A tags value holds one tag on each line. */
export function uiFormTags(text: string): string[] {
  return text
    .split('\n')
    .map((tag) => tag.trim())
    .filter((tag) => tag !== '');
}

export function isUiNumber({ min, max, integer }: UiNumberRange, text: string): boolean {
  // The pattern must come first, because `Number` alone would read '' as 0 and '1e3' as 1000.
  if (!/^-?\d+(?:\.\d+)?$/.test(text.trim())) return false;
  const value = Number(text);
  // 400 nines pass the pattern but become Infinity, hence the finite check.
  return (
    Number.isFinite(value) &&
    !(integer && !Number.isInteger(value)) &&
    value >= (min ?? Number.NEGATIVE_INFINITY) &&
    value <= (max ?? Number.POSITIVE_INFINITY)
  );
}

export function isUiEmail(text: string): boolean {
  return text.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
}

export function isUiPhone(text: string): boolean {
  // Only digits count towards the length: '+41 (0)44 123-45-67' has 12.
  return /^\+?[0-9][0-9 ()-]*$/.test(text) && integerInRange(text.replace(/\D/g, '').length, 7, 15);
}

/** A web address as people write it: with its scheme, or the bare host with an optional path. */
export function isUiUrl(text: string): boolean {
  if (/^https?:\/\//i.test(text)) return parseWebAddress(text)?.hostname.includes('.') === true;
  if (/^[A-Za-z][A-Za-z0-9+.-]*:/.test(text)) return false;
  return /^[A-Za-z0-9-]+(?:\.[A-Za-z0-9-]+)+(?::\d+)?(?:[/?#]\S*)?$/.test(text);
}

export function contactValueFits(kind: 'email' | 'phone' | 'url', text: string): boolean {
  const fits = { email: isUiEmail, phone: isUiPhone, url: isUiUrl }[kind];
  return fits(text.trim());
}

export const isUiDate = isDateText;

export function tagsFit({ max }: { max?: number }, text: string): boolean {
  const tags = uiFormTags(text);
  // 'a' and ' A ' are one tag twice after trimming and lowering.
  return (
    tags.length <= (max ?? UI_BLOCK_LIMITS.formTags) &&
    tags.every((tag) => tag.length <= UI_BLOCK_LIMITS.label) &&
    areDistinct(tags.map((tag) => tag.toLowerCase()))
  );
}

import type { Guard } from './decoder-helpers';
import { isBoundedString } from './value-guards';

/** A text that holds more than blanks. The limit counts the blanks at its ends too. */
export function isFilledText(value: unknown, max: number): value is string {
  return isBoundedString(value, max) && value.trim() !== '';
}

export function filledTextUpTo(max: number): Guard<string> {
  return (value): value is string => isFilledText(value, max);
}

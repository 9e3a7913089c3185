import { isBoolean, isIdentifier, isString } from '../../values/value-guards';
import {
  anything,
  type Check,
  list,
  type Members,
  optional,
  orNull,
  type Rule,
} from '../v1/record-shapes';

/**
 * A newer, optional member. One that this client can't read is left out: it must not make the record
 * around it unreadable, and a refused event costs the connection.
 */
export function whereReadable(member: Check | Rule): Rule {
  const { accepts, cut }: Rule = typeof member === 'function' ? { accepts: member } : member;
  return {
    accepts: anything,
    cut: (value) => {
      const known = cut === undefined ? value : cut(value);
      return accepts(known) ? known : undefined;
    },
  };
}

/** Members that only need to stay: the guard of the whole record tests them. */
export function kept(...names: string[]): Members {
  return Object.fromEntries(names.map((name) => [name, anything]));
}

export const nullableText = orNull(isString);
export const nullableId = orNull(isIdentifier);
export const optionalText = optional(nullableText);
export const texts = list(isString);
export const flag = whereReadable(isBoolean);

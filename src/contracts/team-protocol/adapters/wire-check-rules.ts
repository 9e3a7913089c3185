import { isBoolean, isIdentifier, isString } from '../../values/value-guards';
import { anything, type Check, list, optional, orNull, type Rule } from '../v1/record-shapes';
import type { WireKey } from './wire-agent-keys';

/** Of a union, the members of all its records. */
type MemberOf<Item> = Item extends unknown ? keyof Item : never;

/**
 * Ties a table to the record that it describes in the words of the wire: each member has its rule.
 * `LeftOut` names those that this table does not carry.
 */
export type RulesOf<Item, LeftOut extends MemberOf<Item> = never> = Record<
  WireKey<Exclude<MemberOf<Item>, LeftOut>>,
  Check | Rule
>;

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
export function kept<Name extends string>(...names: Name[]): Record<Name, Check> {
  return Object.fromEntries(names.map((name) => [name, anything])) as Record<Name, Check>;
}

export const nullableText = orNull(isString);
export const nullableId = orNull(isIdentifier);
export const optionalText = optional(nullableText);
export const texts = list(isString);
export const flag = whereReadable(isBoolean);

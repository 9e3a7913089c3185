import type { Guard } from './value-guards';
import {
  integerInRange,
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
  isNumber,
  isOneOf,
  isString,
} from './value-guards';

type OptionalKeys<Item> = {
  [Key in keyof Item]-?: Pick<Item, Key> extends Required<Pick<Item, Key>> ? never : Key;
}[keyof Item];

type RequiredMembers<Item> = {
  [Key in Exclude<keyof Item, OptionalKeys<Item>>]: Guard<Item[Key]>;
};
type OptionalMembers<Item> = {
  [Key in OptionalKeys<Item>]-?: Guard<Exclude<Item[Key], undefined>>;
};

/** Knows the members that its tables name. */
export type RecordGuard<Item> = Guard<Item> & { readonly keys: readonly (keyof Item & string)[] };

/**
 * The guard of a record type: a guard for each member that must be there, then for each that may be
 * absent. The compiler compares both tables with the type. Unknown keys pass.
 */
export function recordGuard<Item extends object>(
  required: RequiredMembers<Item>,
  ...optional: [OptionalKeys<Item>] extends [never] ? [] : [OptionalMembers<Item>]
): RecordGuard<Item> {
  const requiredKeys = Object.keys(required);
  const keys = [...requiredKeys, ...Object.keys(optional[0] ?? {})];
  const guards: Guard<unknown>[] = [
    ...Object.values<Guard<unknown>>(required),
    ...Object.values<Guard<unknown>>(optional[0] ?? {}),
  ];
  const guard: Guard<Item> = (value): value is Item => {
    if (!isDynamicRecord(value)) return false;
    for (let index = 0; index < keys.length; index++) {
      const member = value[keys[index] as string];
      if (member === undefined && index >= requiredKeys.length) continue;
      if (!guards[index]?.(member)) return false;
    }
    return true;
  };
  return Object.assign(guard, { keys: keys as (keyof Item & string)[] });
}

export function nullableOf<Value>(guard: Guard<Value>): Guard<Value | null> {
  return (value): value is Value | null => value === null || guard(value);
}

/** The length is tested before the entries. */
export function listOf<Item>(guard: Guard<Item>, max = Number.POSITIVE_INFINITY): Guard<Item[]> {
  return (value): value is Item[] =>
    Array.isArray(value) && value.length <= max && value.every((item) => guard(item));
}

/** A list of which no entry stands twice. */
export function distinctListOf<Item>(guard: Guard<Item>, max: number, min = 0): Guard<Item[]> {
  const isList = listOf(guard, max);
  return (value): value is Item[] => isList(value) && value.length >= min && areDistinct(value);
}

/** A record used as a map: keys of one kind, values of one kind. */
export function mapOf<Value>(
  isKey: Guard<string>,
  isValue: Guard<Value>,
  max = Number.POSITIVE_INFINITY,
): Guard<Record<string, Value>> {
  return (value): value is Record<string, Value> => {
    if (!isDynamicRecord(value)) return false;
    const keys = Object.keys(value);
    return keys.length <= max && keys.every((key) => isKey(key) && isValue(value[key]));
  };
}

export function anyOf<Member extends string | number>(list: readonly Member[]): Guard<Member> {
  return (value): value is Member => isOneOf(list, value);
}

/** For marks that are sent only when they hold. */
export function isTrue(value: unknown): value is true {
  return value === true;
}

/** A text of at most `max` characters; the empty text passes. */
export function textUpTo(max: number): Guard<string> {
  return (value): value is string => isBoundedString(value, max);
}

export function nonEmptyTextUpTo(max: number): Guard<string> {
  return (value): value is string => isBoundedString(value, max) && value.length > 0;
}

export function textMatching(pattern: RegExp): Guard<string> {
  return (value): value is string => isString(value) && pattern.test(value);
}

/** A text that holds more than blanks. The limit counts the blanks at its ends too. */
export function isFilledText(value: unknown, max: number): value is string {
  return isBoundedString(value, max) && value.trim() !== '';
}

export function filledTextUpTo(max: number): Guard<string> {
  return (value): value is string => isFilledText(value, max);
}

export function integerFrom(min: number, max = Number.MAX_SAFE_INTEGER): Guard<number> {
  return (value): value is number => integerInRange(value, min, max);
}

/** Both bounds are inclusive. */
export function numberFrom(min: number, max: number): Guard<number> {
  return (value): value is number => isNumber(value) && value >= min && value <= max;
}

/** For members that another decoder checks, or nobody here reads. */
export function isAnything(_value: unknown): _value is unknown {
  return true;
}

export const isNullableIdentifier = nullableOf(isIdentifier);

export function areDistinct(values: readonly unknown[]): boolean {
  return new Set(values).size === values.length;
}

/** A new record of those of the named members that the value has. */
export function copyMembers<Item extends object, Key extends keyof Item>(
  item: Item,
  keys: readonly Key[],
): Pick<Item, Key> {
  const copy = {} as Pick<Item, Key>;
  for (const key of keys) {
    if (item[key] !== undefined) copy[key] = item[key];
  }
  return copy;
}

/** Gives a new record that holds only the members that the guard names, or null. */
export function copyParser<Item extends object>(
  guard: RecordGuard<Item>,
): (value: unknown) => Item | null {
  return (value) => (guard(value) ? (copyMembers(value, guard.keys) as Item) : null);
}

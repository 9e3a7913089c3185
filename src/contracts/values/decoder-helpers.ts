import type { ValueCodec } from './codec-kit';
import { copyMembers, type RecordGuard } from './record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isNumber,
  isString,
} from './runtime-values';
import type { Guard } from './value-guards';

/** Gives the typed value, or throws an error with a fixed English text. */
export type Decoder<Value> = (value: unknown) => Value;

/** How much of a conversation lies before the page that carries it. */
export type HistoryExtent = { olderCount?: number; oldestAt?: string };

function invalid(what: string): Error {
  return new Error(`Invalid ${what}.`);
}

export function decodeRecord(value: unknown, what: string): DynamicRecord {
  if (!isDynamicRecord(value)) throw invalid(what);
  return value;
}

function requiredField<Value>(record: DynamicRecord, key: string, guard: Guard<Value>): Value {
  const value = record[key];
  if (!guard(value)) throw invalid(key);
  return value;
}

function nullableField<Value>(
  record: DynamicRecord,
  key: string,
  guard: Guard<Value>,
): Value | null {
  const value = record[key];
  if (value !== null && !guard(value)) throw invalid(key);
  return value;
}

export function requiredString(record: DynamicRecord, key: string): string {
  return requiredField(record, key, isString);
}

export function requiredNumber(record: DynamicRecord, key: string): number {
  return requiredField(record, key, isNumber);
}

export function requiredBoolean(record: DynamicRecord, key: string): boolean {
  return requiredField(record, key, isBoolean);
}

export function nullableString(record: DynamicRecord, key: string): string | null {
  return nullableField(record, key, isString);
}

export function nullableNumber(record: DynamicRecord, key: string): number | null {
  return nullableField(record, key, isNumber);
}

export function nullableBoolean(record: DynamicRecord, key: string): boolean | null {
  return nullableField(record, key, isBoolean);
}

/** The result holds only the members that the record has, ready to be merged into a page. */
export function optionalHistoryExtent(record: DynamicRecord): HistoryExtent {
  const { olderCount, oldestAt } = record;
  const extent: HistoryExtent = {};
  if (olderCount !== undefined) {
    if (!isNumber(olderCount) || !Number.isSafeInteger(olderCount) || olderCount < 0) {
      throw invalid('olderCount');
    }
    extent.olderCount = olderCount;
  }
  if (oldestAt !== undefined) {
    if (!isString(oldestAt)) throw invalid('oldestAt');
    extent.oldestAt = oldestAt;
  }
  return extent;
}

/** An error of the item decoder passes through with its own text. */
export function decodeList<Item>(
  value: unknown,
  what: string,
  decodeItem: (record: DynamicRecord) => Item,
): Item[] {
  if (!Array.isArray(value)) throw invalid(what);
  return value.map((item) => decodeItem(decodeRecord(item, what)));
}

/** The decoder gives back the very value it was given, unknown keys included. */
export function guardedDecoder<Value>(guard: Guard<Value>, what: string): Decoder<Value> {
  return (value) => {
    if (!guard(value)) throw invalid(what);
    return value;
  };
}

export function guardedListDecoder<Item>(guard: Guard<Item>, what: string): Decoder<Item[]> {
  return (value) => {
    if (!Array.isArray(value) || !value.every((item) => guard(item))) throw invalid(what);
    return value;
  };
}

/** For answers without content. The message is thrown exactly as given. */
export function emptyDecoder(message: string): Decoder<void> {
  return (value) => {
    if (value !== null && value !== undefined) throw new Error(message);
  };
}

/** For answers that nobody reads. */
export function ignoreResponse(_value: unknown): void {}

/** Null passes; anything else is decoded. */
export function nullable<Value>(decode: ValueCodec<Value>): ValueCodec<Value | null> {
  return (value, name) => (value === null ? null : decode(value, name));
}

/** Null and an absent value both give null. */
export function orNothing<Value>(decode: ValueCodec<Value>): ValueCodec<Value | null> {
  return (value, name) => (value === undefined || value === null ? null : decode(value, name));
}

/** The length is tested first. An error of the item decoder passes through with its own text. */
export function listDecoder<Item>(
  decodeItem: Decoder<Item>,
  message: string,
  max = Number.POSITIVE_INFINITY,
): Decoder<Item[]> {
  return (value) => {
    if (!Array.isArray(value) || value.length > max) throw new Error(message);
    return value.map((item) => decodeItem(item));
  };
}

/** Gives a new record that holds only the members that the guard names, or throws the message. */
export function copyDecoder<Item extends object>(
  guard: RecordGuard<Item>,
  message: string,
): Decoder<Item> {
  return (value) => {
    if (!guard(value)) throw new Error(message);
    return copyMembers(value, guard.keys) as Item;
  };
}

/** Refuses a record with any other key too. */
export function exactCopyDecoder<Item extends object>(
  guard: RecordGuard<Item>,
  message: string,
): Decoder<Item> {
  const keys: readonly string[] = guard.keys;
  return (value) => {
    if (!guard(value) || !Object.keys(value).every((key) => keys.includes(key))) {
      throw new Error(message);
    }
    return copyMembers(value, guard.keys) as Item;
  };
}

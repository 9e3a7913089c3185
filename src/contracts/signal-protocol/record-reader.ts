import { type Decoder, listDecoder } from '../values/decoder-helpers';
import { type Guard, isDynamicRecord } from '../values/value-guards';

type Fields<Item> = { readonly [Key in keyof Item]-?: Decoder<Item[Key]> };

/** Decoders that build clean copies of nested records, and all fail with one text. */
export function createRecordReader(failure: string) {
  const field =
    <Value>(guard: Guard<Value>): Decoder<Value> =>
    (value) => {
      if (!guard(value)) throw new Error(failure);
      return value;
    };

  /** Members that decode to undefined are left out; the others stand in the order of the table. */
  const record =
    <Item extends object>(fields: Fields<Item>): Decoder<Item> =>
    (value) => {
      if (!isDynamicRecord(value)) throw new Error(failure);
      const item: Partial<Item> = {};
      for (const key in fields) {
        const member = fields[key](value[key]);
        if (member !== undefined) item[key] = member;
      }
      return item as Item;
    };

  const list = <Item>(decodeItem: Decoder<Item>, max?: number) =>
    listDecoder(decodeItem, failure, max);

  return { field, record, list };
}

/** The member may be missing. */
export function optional<Value>(decode: Decoder<Value>): Decoder<Value | undefined> {
  return (value) => (value === undefined ? undefined : decode(value));
}

/** A missing member counts as the given value. */
export function withDefault<Value>(decode: Decoder<Value>, missing: () => Value): Decoder<Value> {
  return (value) => (value === undefined ? missing() : decode(value));
}

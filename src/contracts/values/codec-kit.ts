import { anyOf, integerFrom, textUpTo } from './record-guard';
import { type Guard, isBoolean, isDynamicRecord, isIdentifier, isString } from './value-guards';

/**
 * Gives a clean copy of the value, or throws. It serves both directions of the wire. `name` is that of
 * the member that holds the value.
 */
export type ValueCodec<Value> = (value: unknown, name?: string) => Value;

/** The codec of each member. */
export type CodecTable<Item> = { readonly [Name in keyof Item]: ValueCodec<Item[Name]> };

/**
 * Ties a table to the record that it carries: each member has its codec. `LeftOut` names those that
 * stand in a second table, or that the route does not carry.
 */
export type CodecsOf<Item, LeftOut extends keyof Item = never> = Record<
  Exclude<keyof Item, LeftOut>,
  ValueCodec<unknown>
>;

/** The same for a union: each `kind` has its table. */
export type VariantsOf<Item extends { kind: string }> = {
  [Kind in Item['kind']]: CodecsOf<Extract<Item, { kind: Kind }>, 'kind'>;
};

// For features that name no limit of their own.
const TEXT_LENGTH = 10_000;

/**
 * The codecs that all tables of the wire are made of. They refuse in the words of `failure`, which gets
 * what was expected, such as "text", and the name of the member.
 */
export function codecKit(failure: (what: string, name?: string) => Error) {
  function guarded<Value>(guard: Guard<Value>, what = 'value'): ValueCodec<Value> {
    return (value, name) => {
      if (!guard(value)) throw failure(what, name);
      return value;
    };
  }

  /** What the codec gives must pass a further test. */
  function refined<Value>(
    codec: ValueCodec<Value>,
    passes: (value: Value) => boolean,
    what = 'value',
  ): ValueCodec<Value> {
    return (value, name) => {
      const decoded = codec(value, name);
      if (!passes(decoded)) throw failure(what, name);
      return decoded;
    };
  }

  /** A record of the named members, the second table's only where present. Others are left out. */
  function fields<Required extends object, Optional extends object = Record<never, never>>(
    required: CodecTable<Required>,
    optional?: CodecTable<Optional>,
  ): ValueCodec<NoInfer<Required & Partial<Optional>>> {
    const requiredCodecs = Object.entries<ValueCodec<unknown>>(required);
    const optionalCodecs = Object.entries<ValueCodec<unknown>>(optional ?? {});
    return (value, name) => {
      if (!isDynamicRecord(value)) throw failure('record', name);
      const copy: Record<string, unknown> = {};
      for (const [key, codec] of requiredCodecs) copy[key] = codec(value[key], key);
      for (const [key, codec] of optionalCodecs) {
        if (value[key] !== undefined) copy[key] = codec(value[key], key);
      }
      return copy as Required & Partial<Optional>;
    };
  }

  /** An entry that fails throws its own error. */
  function list<Item>(item: ValueCodec<Item>, max = Number.POSITIVE_INFINITY): ValueCodec<Item[]> {
    return (value, name) => {
      if (!Array.isArray(value) || value.length > max) throw failure('list', name);
      return value.map((entry: unknown) => item(entry));
    };
  }

  /** A record that the codec under the name of its `kind` decodes; `tag` is that member's name. */
  function variant<Variants extends object>(
    codecs: CodecTable<Variants>,
    tag = 'kind',
  ): ValueCodec<Variants[keyof Variants]> {
    const byTag = new Map(Object.entries<ValueCodec<Variants[keyof Variants]>>(codecs));
    return (value, name) => {
      const kind = isDynamicRecord(value) ? value[tag] : undefined;
      const codec = isString(kind) ? byTag.get(kind) : undefined;
      if (codec === undefined) throw failure(tag, name);
      return codec(value, name);
    };
  }

  return {
    guarded,
    refined,
    fields,
    list,
    variant,
    identifier: guarded(isIdentifier, 'identifier'),
    /** A whole number from 0. */
    count: guarded(integerFrom(0), 'count'),
    boolean: guarded(isBoolean, 'flag'),
    /** A text of at most `max` characters; the empty text passes. */
    string: (max = TEXT_LENGTH) => guarded(textUpTo(max), 'text'),
    oneOf: <Member extends string | number>(...members: readonly Member[]) =>
      guarded(anyOf(members), 'choice'),
  };
}

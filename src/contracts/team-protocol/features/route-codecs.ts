import { type Decoder, guardedDecoder, listDecoder } from '../../values/decoder-helpers';
import { anyOf, integerFrom, textUpTo } from '../../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier, isString } from '../../values/value-guards';

export { nullableDecoder as nullable } from '../../values/decoder-helpers';

/** Gives a clean copy of the value, or throws. It serves both directions of the wire. */
export type ValueCodec<Value> = Decoder<Value>;

/** What one route sends and what it gets back. */
export type RouteCodec = {
  request(body: unknown): unknown;
  response(status: number, body: unknown): unknown;
};

/** The codecs of a feature by the path of the route. */
export type RouteCodecs = ReadonlyMap<string, RouteCodec>;

type Members = Readonly<Record<string, ValueCodec<unknown>>>;
type Decoded<Codecs extends Members> = {
  [Name in keyof Codecs]: Codecs[Name] extends ValueCodec<infer Value> ? Value : never;
};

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

const ERROR_TEXT_LENGTH = 100_000;
// For features that name no limit of their own.
const TEXT_LENGTH = 10_000;
const LIST_LENGTH = 1000;

export const identifier = guardedDecoder(isIdentifier, 'identifier');
/** A whole number from 0. */
export const count = guardedDecoder(integerFrom(0), 'count');
export const boolean = guardedDecoder(isBoolean, 'flag');

/** A text of at most `max` characters; the empty text passes. */
export function string(max = TEXT_LENGTH): ValueCodec<string> {
  return guardedDecoder(textUpTo(max), 'text');
}

export function oneOf<Member extends string>(...members: readonly Member[]): ValueCodec<Member> {
  return guardedDecoder(anyOf(members), 'choice');
}

export function list<Item>(item: ValueCodec<Item>, max = LIST_LENGTH): ValueCodec<Item[]> {
  return listDecoder(item, 'Invalid list.', max);
}

/** A record of the named members, the second table's only where present. Others are left out. */
export function fields<
  Required extends Members,
  Optional extends Members = Readonly<Record<never, never>>,
>(
  required: Required,
  optional?: Optional,
): ValueCodec<Decoded<Required> & Partial<Decoded<Optional>>> {
  const requiredCodecs = Object.entries(required);
  const optionalCodecs = Object.entries(optional ?? {});
  return (value) => {
    if (!isDynamicRecord(value)) throw new Error('Invalid record.');
    const copy: Record<string, unknown> = {};
    for (const [name, codec] of requiredCodecs) copy[name] = codec(value[name]);
    for (const [name, codec] of optionalCodecs) {
      if (value[name] !== undefined) copy[name] = codec(value[name]);
    }
    return copy as Decoded<Required> & Partial<Decoded<Optional>>;
  };
}

/** For a request that is refused for any other member; `fields` would leave it out and send the rest. */
export function strictFields<
  Required extends Members,
  Optional extends Members = Readonly<Record<never, never>>,
>(
  message: string,
  required: Required,
  optional?: Optional,
): ValueCodec<Decoded<Required> & Partial<Decoded<Optional>>> {
  const names = new Set([...Object.keys(required), ...Object.keys(optional ?? {})]);
  const decode = fields(required, optional);
  return (value) => {
    if (!isDynamicRecord(value) || !Object.keys(value).every((name) => names.has(name))) {
      throw new Error(message);
    }
    return decode(value);
  };
}

/** A record that the codec under the name of its `kind` decodes. */
export function variant<Codecs extends Members>(
  codecs: Codecs,
): ValueCodec<Decoded<Codecs>[keyof Codecs]> {
  const byKind = new Map(Object.entries(codecs));
  return (value) => {
    const kind = isDynamicRecord(value) ? value.kind : undefined;
    const codec = isString(kind) ? byKind.get(kind) : undefined;
    if (codec === undefined) throw new Error('Invalid kind.');
    return codec(value) as Decoded<Codecs>[keyof Codecs];
  };
}

/** The body of a request or answer that says nothing. */
export const empty = fields({});

const decodeError = fields({ error: string(ERROR_TEXT_LENGTH) });

export function adminRoute(
  request: ValueCodec<unknown>,
  response: ValueCodec<unknown>,
): RouteCodec {
  return {
    request,
    response: (status, body) => (status >= 400 ? decodeError(body) : response(body)),
  };
}

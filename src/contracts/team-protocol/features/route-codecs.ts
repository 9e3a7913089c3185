import { type CodecTable, codecKit, type ValueCodec } from '../../values/codec-kit';
import { isDynamicRecord } from '../../values/value-guards';

export type { CodecsOf, ValueCodec, VariantsOf } from '../../values/codec-kit';
export { nullable } from '../../values/decoder-helpers';

export const {
  boolean,
  count,
  fields,
  guarded,
  identifier,
  list,
  oneOf,
  refined,
  string,
  variant,
} = codecKit((what) => new Error(`Invalid ${what}.`));

/** What one route sends and what it gets back. */
export type RouteCodec = {
  request(body: unknown): unknown;
  response(status: number, body: unknown): unknown;
};

/** The codecs of a feature by the path of the route. */
export type RouteCodecs = ReadonlyMap<string, RouteCodec>;

const ERROR_TEXT_LENGTH = 100_000;

/** For a request that is refused for any other member; `fields` would leave it out and send the rest. */
export function strictFields<
  Required extends object,
  Optional extends object = Record<never, never>,
>(
  message: string,
  required: CodecTable<Required>,
  optional?: CodecTable<Optional>,
): ValueCodec<Required & Partial<Optional>> {
  const names = new Set([...Object.keys(required), ...Object.keys(optional ?? {})]);
  const decode = fields(required, optional);
  return (value) => {
    if (!isDynamicRecord(value) || !Object.keys(value).every((name) => names.has(name))) {
      throw new Error(message);
    }
    return decode(value);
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

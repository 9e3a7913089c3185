import { guardedDecoder, listDecoder } from '../../values/decoder-helpers';
import { textUpTo } from '../../values/record-guard';
import { requestPath } from '../../values/request-path';
import { isBoolean, isDynamicRecord, isIdentifier } from '../../values/value-guards';
import { fields, type ValueCodec } from './route-codecs';

// Channels, MCP servers and storage each have a family of routes. Their codecs work like those of the
// other features, but each failure names the family: "Invalid channel text."

/** The codecs that all families have. */
export function familyCodecs(family: string) {
  const invalidRecord = `Invalid ${family} record.`;

  const record: typeof fields = (required, optional) => {
    const decode = fields(required, optional);
    return (value) => {
      if (!isDynamicRecord(value)) throw new Error(invalidRecord);
      return decode(value);
    };
  };

  return {
    record,
    identifier: guardedDecoder(isIdentifier, `${family} identifier`),
    flag: guardedDecoder(isBoolean, `${family} flag`),
    text: (max: number) => guardedDecoder(textUpTo(max), `${family} text`),
    list: <Item>(item: ValueCodec<Item>, max?: number) =>
      listDecoder(item, `Invalid ${family} list.`, max),
  };
}

/** What a route sends and what it gets back. */
export type FamilyRoute = readonly [request: ValueCodec<unknown>, answer: ValueCodec<unknown>];

export function routeFamily(family: string, routes: ReadonlyMap<string, FamilyRoute>) {
  const { record, text } = familyCodecs(family);
  const decodeError = record({ error: text(100_000) });

  const routeOf = (path: string): FamilyRoute => {
    const route = routes.get(requestPath(path));
    if (route === undefined) throw new Error(`Unknown ${family} route.`);
    return route;
  };

  return {
    isRoute: (path: string) => routes.has(requestPath(path)),
    request: (path: string, body: unknown) => routeOf(path)[0](body),
    response: (path: string, status: number, body: unknown) =>
      status >= 400 ? decodeError(body) : routeOf(path)[1](body),
  };
}

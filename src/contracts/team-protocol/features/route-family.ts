import { codecKit, type ValueCodec } from '../../values/codec-kit';
import { requestPath } from '../../values/request-path';

// Channels, MCP servers and storage each have a family of routes. Their codecs work like those of the
// other features, but each failure names the family: "Invalid channel text."

/** The codecs of a family. `words` are its own for what was expected. */
export function familyCodecs(family: string, words: Readonly<Record<string, string>> = {}) {
  return codecKit((what) => new Error(`Invalid ${family} ${words[what] ?? what}.`));
}

/** What a route sends and what it gets back. */
export type FamilyRoute = readonly [request: ValueCodec<unknown>, answer: ValueCodec<unknown>];

export function routeFamily(family: string, routes: ReadonlyMap<string, FamilyRoute>) {
  const { fields, string } = familyCodecs(family);
  const decodeError = fields({ error: string(100_000) });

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

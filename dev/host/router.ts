import type { Feature, Handler } from './feature';
import { Refusal } from './refusal';

export type FoundRoute = { handle: Handler; ids: Record<string, string> };

/** Finds who answers a request. */
export class Router {
  readonly #routes: { pattern: RegExp; handle: Handler }[];

  constructor(
    features: readonly Feature[],
    /** What the host says it can do. */
    readonly capabilities: readonly string[],
  ) {
    this.#routes = features
      .flatMap(({ routes }) => Object.entries(routes))
      .map(([route, handle]) => ({
        pattern: new RegExp(`^${route.replaceAll(/:(\w+)/g, '(?<$1>[^/]+)')}$`),
        handle,
      }));
  }

  find(method: string, pathname: string): FoundRoute {
    const call = `${method} ${pathname}`;
    for (const { pattern, handle } of this.#routes) {
      const match = pattern.exec(call);
      if (!match) continue;
      const ids = Object.entries(match.groups ?? {}).map(([name, id]) => [
        name,
        decodeURIComponent(id),
      ]);
      return { handle, ids: Object.fromEntries(ids) };
    }
    throw new Refusal(404, 'The host has no such route.');
  }
}

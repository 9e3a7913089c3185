import type { StoredFile } from './connection/incoming-files';
import type { PhoneMember } from './connection/phone-peer';
import type { DevelopmentHost } from './host';

/** An answer with an error status; the phone reads the message. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** A file as the answer: it follows on a channel of its own. */
export class FileAnswer {
  constructor(readonly file: StoredFile) {}
}

type Ids = { agentId: string; id: string };

export type Call<Body = unknown> = {
  host: DevelopmentHost;
  member: PhoneMember;
  /** Those that the route's path names. */
  ids: Ids;
  query: URLSearchParams;
  /** In the app's current shape, already checked. */
  body: Body;
  upload: StoredFile | null;
};

/** Gives the answer's body, a `FileAnswer`, or nothing where the phone expects nothing. */
type Handler = { handle(call: Call): unknown }['handle'];

export type Feature = {
  /** What a host says it can do when it answers these routes. */
  capabilities?: readonly string[];
  /** Every host answers them, whatever it says of itself. */
  isCore?: true;
  /** By method and path, such as "POST /v1/agents/:agentId/interrupt". */
  routes: Readonly<Record<string, Handler>>;
};

export type FoundRoute = { handle: Handler; ids: Ids };

export class Router {
  readonly #routes: { pattern: RegExp; handle: Handler }[];

  constructor(features: readonly Feature[]) {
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

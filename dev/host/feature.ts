import type { Caller } from './caller';
import type { StoredFile } from './connection/incoming-files';
import type { HostState } from './host-state';

export type Call<Body = unknown, Name extends string = 'agentId'> = {
  state: HostState;
  member: Caller;
  /** What the host says it can do. */
  capabilities: readonly string[];
  /** Those that the route's path names. */
  ids: Readonly<Record<Name, string>>;
  query: URLSearchParams;
  /** In the app's current shape, already checked. */
  body: Body;
  upload: StoredFile | null;
};

/** A file as the answer: it follows on a channel of its own. */
export class FileAnswer {
  constructor(readonly file: StoredFile) {}
}

/** The answer to a call that makes something, for the phones that ask whether it did. */
export class Created {
  constructor(readonly body: unknown) {}
}

/** Gives the answer's body, one of the above, or nothing where the phone expects nothing. */
export type Handler<Name extends string = never> = {
  handle(call: Call<unknown, Name>): unknown;
}['handle'];

type NamesIn<Path extends string> = Path extends `${infer Part}/${infer Rest}`
  ? NamesIn<Part> | NamesIn<Rest>
  : Path extends `:${infer Name}`
    ? Name
    : never;

type About = {
  /** What a host says it can do when it answers these routes. */
  capabilities?: readonly string[];
  /** Every host answers them, whatever it says of itself. */
  isCore?: true;
  /** Only the newest hosts answer them. */
  isNew?: true;
};

export type Feature = About & { routes: Readonly<Record<string, Handler>> };

type Description<Path extends string> = About & {
  /** By method and path, such as "POST /v1/agents/:agentId/interrupt". */
  routes?: { readonly [Route in Path]: Handler<NamesIn<Route>> };
  /** By the path alone, as the tables of the optional features have them. */
  posts?: Readonly<Record<string, Handler>>;
};

/**
 * A handler that names the type of its body also names its ids, unless the only one is the agent's:
 * `Call<Change, 'routineId'>`.
 */
export function feature<Path extends string = never>({
  routes,
  posts = {},
  ...about
}: Description<Path>): Feature {
  const postRoutes = Object.entries(posts).map(([path, handle]) => [`POST ${path}`, handle]);
  return { ...about, routes: { ...routes, ...Object.fromEntries(postRoutes) } };
}

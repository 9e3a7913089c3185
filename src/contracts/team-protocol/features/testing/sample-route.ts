/** What a phone may send on a route, and what a host may answer. */
export type RouteExample = readonly [route: string, request: unknown, answer: unknown];

import { teamSideRouteCodec } from '#/contracts/team-protocol/adapters/optional-routes';
import { ROUTE_EXAMPLES } from '#/contracts/team-protocol/features/testing/sample-routes';
import type { TeamApiFunction } from '../request-types';

/**
 * For tests: a host that answers each route with its example, or with what it is given for the route.
 * Requests and answers pass the codec of their route, as on the wire.
 */
export function scriptedHost(answers: Readonly<Record<string, unknown>> = {}) {
  const sent: unknown[][] = [];
  const api: TeamApiFunction = async (method, route, decode, body, upload) => {
    const codec = teamSideRouteCodec(route);
    const request = codec && body !== undefined ? codec.request(route, body) : body;
    sent.push([method, route, request, upload].filter((part) => part !== undefined));
    const answer = Object.hasOwn(answers, route)
      ? answers[route]
      : ROUTE_EXAMPLES.find(([path]) => path === route)?.[2];
    return decode(codec === null ? answer : codec.response(route, 200, answer));
  };
  return { api, sent };
}

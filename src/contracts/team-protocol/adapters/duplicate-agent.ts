/*
 * Adds the route that duplicates an agent to a version's HTTP checks. Calls to other routes go to
 * the given checks unchanged, while the answer to a duplication is split and its parts are checked
 * as answers of routes that those checks already handle.
 */
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isUuidV4 } from '../../values/uuid';
import { duplicateRoute } from './v3-shared-routes';

/** What a version checks of all its other calls; each throws when it refuses. */
export type HttpChecks = {
  request(method: string, path: string, body: unknown): DynamicRecord;
  response(method: string, path: string, status: number, body: unknown): unknown;
};

/** The same checks, and those of duplicating an agent, which came after version 2. */
export function withDuplicateRoute(version: number, checks: HttpChecks): HttpChecks {
  const refuse = (what: string) =>
    new Error(`Invalid Team protocol v${version} duplicate-agent ${what}.`);
  return {
    request: (method, path, body) => {
      if (!duplicateRoute(method, path)) return checks.request(method, path, body);
      // Exactly one key is allowed: a body with an extra member is refused, not trimmed.
      if (!isDynamicRecord(body) || Object.keys(body).length !== 1 || !isUuidV4(body.operationId)) {
        throw refuse('request');
      }
      return { operationId: body.operationId };
    },

    response: (method, path, status, body) => {
      if (!duplicateRoute(method, path)) return checks.response(method, path, status, body);
      const agentPath = requestPath(path).replace(/\/duplicate$/, '');
      // Any status but 201 is checked as the answer to a PATCH of the agent itself, so a path
      // ending in '/a/duplicate' is checked as one ending in '/a'.
      if (status !== 201) return checks.response('PATCH', agentPath, status, body);
      if (!isDynamicRecord(body) || body.bot === undefined || body.layout === undefined) {
        throw refuse('response');
      }
      return {
        bot: checks.response('PATCH', agentPath, 200, body.bot),
        layout: checks.response('GET', '/v1/sidebar-layout', 200, body.layout),
      };
    },
  };
}

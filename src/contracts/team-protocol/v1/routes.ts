/*
 * Holds the table of version 1's HTTP calls and finds the route key that a method and path belong
 * to. When the module loads, the table is turned into a map from method and path to key. A lookup
 * tries the path as it stands, then once more with its ids replaced by "*". The table also tells
 * what form each answer has, which the response decoder reads by route key.
 */
import { anyOf } from '../../values/record-guard';
import { requestPath } from '../../values/request-path';

export const TEAM_PROTOCOL_V1 = 1;
export const TEAM_PROTOCOL_VERSION_HEADER = 'Tandrel-Protocol-Version';
export const TEAM_APP_VERSION_HEADER = 'Tandrel-App-Version';
export const TEAM_CAPABILITIES_HEADER = 'Tandrel-Capabilities';
export const TEAM_PROTOCOL_V1_WEBSOCKET = 'tandrel-team-v1';

export const TEAM_PROTOCOL_V1_CAPABILITIES = [
  'agent-runtime-snapshots',
  'browser-control',
  'conversation-pagination',
  'direct-messages',
  'hosted-site-event-markers',
  'remote-desktop',
  'routine-event-markers',
  'routine-run-event-markers',
  'sidebar-layout',
] as const;

export const isTeamProtocolV1Capability = anyOf(TEAM_PROTOCOL_V1_CAPABILITIES);

/**
 * What a call promises about its bodies, and the paths it can be reached by.
 */
type Route = {
  /** "none" when the call carries no JSON body. */
  request: 'none' | 'object';
  /**
   * The decoder refuses a body of another form before it projects anything; null passes only as a
   * "nullable-object".
   */
  response: 'object' | 'nullable-object' | 'array';
  /** A "*" stands for one segment, the id of a member, a conversation, an agent and so on. */
  paths: readonly string[];
};

/**
 * Takes the paths as rest arguments because a call may have more than one: a GET of a direct
 * conversation is also answered under its "/read" path.
 */
const call = (
  request: Route['request'],
  response: Route['response'],
  ...paths: string[]
): Route => ({ request, response, paths });

/** Every call by its route key: the method and a short name. */
export const TEAM_PROTOCOL_V1_HTTP_ROUTES = {
  'GET compatibility': call('none', 'object', '/v1/compatibility'),
  'GET identity': call('none', 'nullable-object', '/v1/identity'),
  'POST invitation-preview': call('object', 'object', '/v1/invitations/preview'),
  'POST join': call('object', 'object', '/v1/join'),
  'POST join-account': call('object', 'object', '/v1/join/account'),
  'POST auth-login': call('object', 'object', '/v1/auth/login'),
  'POST auth-account': call('object', 'object', '/v1/auth/account'),
  'POST auth-password': call('object', 'object', '/v1/auth/password'),
  'GET me': call('none', 'object', '/v1/me'),
  'GET team-presence': call('none', 'object', '/v1/team/presence'),
  'GET remote-capabilities': call('none', 'object', '/v1/remote-screen/capabilities'),
  'POST remote-session': call('object', 'object', '/v1/remote-screen/sessions'),
  'PUT remote-display': call('object', 'object', '/v1/remote-screen/display'),
  'GET direct-threads': call('none', 'array', '/v1/direct/threads'),
  'GET message-search': call('none', 'object', '/v1/messages/search'),
  'POST direct-message': call('object', 'object', '/v1/direct/messages'),
  'GET browser-tabs': call('none', 'array', '/v1/browser/tabs'),
  'GET browser-control': call('none', 'object', '/v1/browser/control'),
  'POST browser-open': call('object', 'object', '/v1/browser/open'),
  'POST browser-activate': call('object', 'object', '/v1/browser/activate'),
  'POST browser-navigate': call('object', 'object', '/v1/browser/navigate'),
  'POST browser-reload': call('object', 'object', '/v1/browser/reload'),
  'POST browser-close': call('object', 'object', '/v1/browser/close'),
  'POST browser-preview': call('object', 'object', '/v1/browser/preview'),
  'POST browser-visible': call('object', 'object', '/v1/browser/visible'),
  'POST attachment-upload': call('none', 'object', '/v1/attachments'),
  'GET team-members': call('none', 'array', '/v1/team/members'),
  'POST team-invites': call('object', 'object', '/v1/team/invites'),
  'GET team-invites': call('none', 'array', '/v1/team/invites'),
  'GET team-sessions': call('none', 'array', '/v1/team/sessions'),
  'GET agent-status': call('none', 'object', '/v1/agents/status'),
  'GET sidebar-layout': call('none', 'object', '/v1/sidebar-layout'),
  'POST sidebar-action': call('object', 'object', '/v1/sidebar-layout/actions'),
  'GET agent-usage': call('none', 'object', '/v1/agents/usage'),
  'GET agent-models': call('none', 'array', '/v1/agents/models'),
  'GET agents': call('none', 'array', '/v1/agents'),
  'POST agents': call('object', 'object', '/v1/agents'),
  'GET conversation-reads': call('none', 'object', '/v1/agents/conversation-reads'),
  'POST prompt-response': call('object', 'object', '/v1/prompts/respond'),
  'POST approval-response': call('object', 'object', '/v1/approvals/respond'),
  'POST browser-takeover-response': call('object', 'object', '/v1/browser-takeovers/respond'),
  'PATCH team-member': call('object', 'object', '/v1/team/members/*'),
  'GET direct-conversation': call(
    'none',
    'object',
    '/v1/direct/conversations/*',
    '/v1/direct/conversations/*/read',
  ),
  'GET direct-conversation-page': call('none', 'object', '/v1/direct/conversations/*/page'),
  'POST direct-conversation-read': call('object', 'object', '/v1/direct/conversations/*/read'),
  'PATCH agent': call('object', 'object', '/v1/agents/*', '/v1/agents/*/'),
  'GET memories': call('none', 'array', '/v1/agents/*/memories'),
  'POST memories': call('object', 'object', '/v1/agents/*/memories'),
  'PATCH memory': call('object', 'object', '/v1/agents/*/memories/*'),
  'GET routines': call('none', 'array', '/v1/agents/*/routines'),
  'POST routines': call('object', 'object', '/v1/agents/*/routines'),
  'PATCH routine': call('object', 'object', '/v1/agents/*/routines/*'),
  'POST routine-test': call('none', 'object', '/v1/agents/*/routines/*/test'),
  'GET routine-runs': call('none', 'array', '/v1/agents/*/routines/*/runs'),
  'PUT agent-avatar': call('none', 'object', '/v1/agents/*/avatar'),
  'DELETE agent-avatar': call('none', 'object', '/v1/agents/*/avatar'),
  'GET conversation': call('none', 'object', '/v1/agents/*/conversation'),
  'GET conversation-page': call('none', 'object', '/v1/agents/*/conversation-page'),
  'POST conversation-read': call('object', 'object', '/v1/agents/*/conversation/read'),
  'POST messages': call('object', 'object', '/v1/agents/*/messages'),
  'GET queue': call('none', 'object', '/v1/agents/*/queue'),
  'POST failure-acknowledge': call('object', 'object', '/v1/agents/*/failures/acknowledge'),
  'POST reaction': call('object', 'object', '/v1/agents/*/reactions'),
  'POST queue-cancel': call('object', 'object', '/v1/agents/*/queue/cancel'),
  'POST queue-steer': call('object', 'object', '/v1/agents/*/queue/steer'),
  'POST queue-update': call('object', 'object', '/v1/agents/*/queue/update'),
  'POST queue-reorder': call('object', 'object', '/v1/agents/*/queue/reorder'),
  'POST interrupt': call('object', 'object', '/v1/agents/*/interrupt'),
} as const satisfies Record<string, Route>;

/**
 * Derived from the table, so a new entry extends the type by itself. This works because the table
 * is checked with "satisfies"; an annotation as Record<string, Route> would widen the keys to
 * string.
 */
export type TeamProtocolV1RouteKey = keyof typeof TEAM_PROTOCOL_V1_HTTP_ROUTES;

const KEYS_BY_CALL = new Map<string, TeamProtocolV1RouteKey>();
for (const key of Object.keys(TEAM_PROTOCOL_V1_HTTP_ROUTES) as TeamProtocolV1RouteKey[]) {
  // The method is the text before the first space, "PATCH" in "PATCH agent". Each route key
  // therefore needs that space: without one, indexOf gives -1 and slice would cut off the last
  // letter instead.
  const method = key.slice(0, key.indexOf(' '));
  for (const path of TEAM_PROTOCOL_V1_HTTP_ROUTES[key].paths) {
    // A second entry with the same method and path would silently replace the first, so each pair
    // may stand in the table only once.
    KEYS_BY_CALL.set(`${method} ${path}`, key);
  }
}

/**
 * Matches the first id after one of the three collections that have ids. The id must have at least
 * one character, so "/v1/agents//memories" stays as it is and finds no call. A collection that
 * gets calls with ids has to be added here as well as to the table.
 */
const FIRST_ID = /^(\/v1\/(?:agents|team\/members|direct\/conversations)\/)[^/]+/;
/**
 * Expects the agent's id to be a star already, so it must be applied after FIRST_ID.
 */
const SECOND_ID = /^(\/v1\/agents\/\*\/(?:memories|routines)\/)[^/]+/;

/** The route key of a call, or null when version 1 has no such call. Query and fragment play no part. */
export function teamProtocolV1HttpRoute(
  method: string,
  path: string,
): TeamProtocolV1RouteKey | null {
  // The table is compared with the bare path. A trailing slash is still there, which is why
  // "/v1/me/" finds nothing.
  const pathname = requestPath(path);
  // A fixed path wins: "/v1/agents/status" names no agent, except where only an agent's call exists.
  const fixed = KEYS_BY_CALL.get(`${method} ${pathname}`);
  // GET "/v1/agents/status" ends here as "GET agent-status". PATCH has no such fixed entry, so it
  // goes on, and "status" is then taken for the id of an agent.
  if (fixed !== undefined) return fixed;
  const pattern = pathname.replace(FIRST_ID, '$1*').replace(SECOND_ID, '$1*');
  // Callers compare with null, so the undefined of a failed lookup is turned into it.
  return KEYS_BY_CALL.get(`${method} ${pattern}`) ?? null;
}

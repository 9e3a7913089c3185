/*
 * Defines the MCP server routes and the codec for a server's configuration, which sign-in uses
 * too. Unlike the admin routes, these go through `routeFamily`, which yields one check for paths
 * and one function each for requests and answers. The codecs come from `familyCodecs` for the same
 * reason, not from the route codecs.
 */
import { MCP_TRANSPORTS, type McpServerConfig } from '../../../providers/mcp-servers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { integerFrom, textUpTo } from '../../../values/record-guard';
import { type CodecsOf, nullable } from '../route-codecs';
import { type FamilyRoute, familyCodecs, routeFamily } from '../route-family';

export const MCP_ROUTES = {
  list: '/v1/mcp-servers',
  save: '/v1/mcp-servers/save',
  remove: '/v1/mcp-servers/delete',
  toggle: '/v1/mcp-servers/toggle',
  test: '/v1/mcp-servers/test',
} as const;

const { boolean, fields, guarded, identifier, list, oneOf, string } = familyCodecs('MCP', {
  choice: 'state',
});

/**
 * Limits names of environment variables, passed-through names and, through `keyValue`, header
 * names as well.
 */
const name = string(INPUT_LIMITS.mcpEnvName);
const keyValue = fields({ key: name, value: string(INPUT_LIMITS.mcpEnvValue) });

export const mcpServerConfig = fields({
  /** Empty for a new server. */
  id: guarded(textUpTo(INPUT_LIMITS.identifier), 'identifier'),
  name: string(INPUT_LIMITS.mcpServerName),
  transport: oneOf(...MCP_TRANSPORTS),
  enabled: boolean,
  command: string(INPUT_LIMITS.mcpCommand),
  args: list(string(INPUT_LIMITS.mcpArgValue), INPUT_LIMITS.mcpArgs),
  env: list(keyValue, INPUT_LIMITS.mcpEnvVariables),
  envPassthrough: list(name, INPUT_LIMITS.mcpEnvVariables),
  workingDirectory: string(INPUT_LIMITS.path),
  url: string(INPUT_LIMITS.mcpUrl),
  headers: list(keyValue, INPUT_LIMITS.mcpHeaders),
} satisfies CodecsOf<McpServerConfig>);

/** Every change is answered with the whole list after it. */
const servers = list(mcpServerConfig, INPUT_LIMITS.mcpServers);

/**
 * The count must be a whole number from 0 to the limit. `error` is always present, and null when
 * there is no text.
 */
const testResult = fields({
  toolCount: guarded(integerFrom(0, INPUT_LIMITS.mcpToolCount), 'tool count'),
  error: nullable(string(INPUT_LIMITS.mcpErrorText)),
});

/**
 * The list route ignores whatever body it gets and yields an empty request. Save and test take a
 * whole configuration, so a test can describe a server that is not in the list, while remove and
 * toggle need just the id. Only the test answers with something other than the list.
 */
export const {
  isRoute: isMcpRoute,
  request: mcpRequest,
  response: mcpResponse,
} = routeFamily(
  'MCP',
  new Map<string, FamilyRoute>([
    [MCP_ROUTES.list, [() => ({}), servers]],
    [MCP_ROUTES.save, [fields({ config: mcpServerConfig }), servers]],
    [MCP_ROUTES.remove, [fields({ mcpServerId: identifier }), servers]],
    [MCP_ROUTES.toggle, [fields({ mcpServerId: identifier, enabled: boolean }), servers]],
    [MCP_ROUTES.test, [fields({ config: mcpServerConfig }), testResult]],
  ]),
);

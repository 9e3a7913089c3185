import { MCP_TRANSPORTS, type McpServerConfig } from '../../../providers/mcp-servers';
import { guardedDecoder } from '../../../values/decoder-helpers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { anyOf, integerFrom, textUpTo } from '../../../values/record-guard';
import { type CodecsOf, nullable } from '../route-codecs';
import { type FamilyRoute, familyCodecs, routeFamily } from '../route-family';

export const MCP_ROUTES = {
  list: '/v1/mcp-servers',
  save: '/v1/mcp-servers/save',
  remove: '/v1/mcp-servers/delete',
  toggle: '/v1/mcp-servers/toggle',
  test: '/v1/mcp-servers/test',
} as const;

const { record, identifier, flag, text, list } = familyCodecs('MCP');

const name = text(INPUT_LIMITS.mcpEnvName);
const keyValue = record({ key: name, value: text(INPUT_LIMITS.mcpEnvValue) });

export const mcpServerConfig = record({
  /** Empty for a new server. */
  id: guardedDecoder(textUpTo(INPUT_LIMITS.identifier), 'MCP identifier'),
  name: text(INPUT_LIMITS.mcpServerName),
  transport: guardedDecoder(anyOf(MCP_TRANSPORTS), 'MCP state'),
  enabled: flag,
  command: text(INPUT_LIMITS.mcpCommand),
  args: list(text(INPUT_LIMITS.mcpArgValue), INPUT_LIMITS.mcpArgs),
  env: list(keyValue, INPUT_LIMITS.mcpEnvVariables),
  envPassthrough: list(name, INPUT_LIMITS.mcpEnvVariables),
  workingDirectory: text(INPUT_LIMITS.path),
  url: text(INPUT_LIMITS.mcpUrl),
  headers: list(keyValue, INPUT_LIMITS.mcpHeaders),
} satisfies CodecsOf<McpServerConfig>);

/** Every change is answered with the whole list after it. */
const servers = list(mcpServerConfig, INPUT_LIMITS.mcpServers);

const testResult = record({
  toolCount: guardedDecoder(integerFrom(0, INPUT_LIMITS.mcpToolCount), 'MCP tool count'),
  error: nullable(text(INPUT_LIMITS.mcpErrorText)),
});

export const {
  isRoute: isMcpRoute,
  request: mcpRequest,
  response: mcpResponse,
} = routeFamily(
  'MCP',
  new Map<string, FamilyRoute>([
    [MCP_ROUTES.list, [() => ({}), servers]],
    [MCP_ROUTES.save, [record({ config: mcpServerConfig }), servers]],
    [MCP_ROUTES.remove, [record({ mcpServerId: identifier }), servers]],
    [MCP_ROUTES.toggle, [record({ mcpServerId: identifier, enabled: flag }), servers]],
    [MCP_ROUTES.test, [record({ config: mcpServerConfig }), testResult]],
  ]),
);

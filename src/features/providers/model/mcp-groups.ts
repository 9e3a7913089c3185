import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import type { PluginProgram, PluginServer } from './plugin-types';

// The apps of a group share one program on a server. Its last argument lists the services that it offers,
// joined by commas; what stands before is the same for all apps of the group.

type GroupProgram = PluginProgram & Required<Pick<PluginProgram, 'group'>>;

const isInGroup = (server: PluginServer): server is GroupProgram =>
  server.transport === 'stdio' && server.group !== undefined;

const withServices = (
  config: McpServerConfig,
  server: GroupProgram,
  services: readonly string[],
): McpServerConfig => ({ ...config, args: [...server.args, services.join(',')] });

/** The services that a saved MCP server offers; null when it is not the program of the app's group. */
export function mcpGroupServices(config: McpServerConfig, server: PluginServer): string[] | null {
  if (!isInGroup(server)) return null;
  const { name, transport, command, args } = config;
  const isProgram =
    name === server.name &&
    transport === 'stdio' &&
    command === server.command &&
    args.length === server.args.length + 1 &&
    server.args.every((argument, place) => args[place] === argument);
  if (!isProgram) return null;
  const services = (args.at(-1) ?? '').split(',').map((service) => service.trim());
  return services.filter((service) => service !== '');
}

/** The saved MCP server that all apps of the group share. */
export function mcpGroupRow(
  saved: readonly McpServerConfig[],
  server: PluginServer,
): McpServerConfig | null {
  return saved.find((config) => mcpGroupServices(config, server) !== null) ?? null;
}

/** Adds the app's service to the group's MCP server. An app without a group leaves it as it is. */
export function addMcpGroupService(config: McpServerConfig, server: PluginServer): McpServerConfig {
  if (!isInGroup(server)) return config;
  const services = mcpGroupServices(config, server) ?? [];
  const { service } = server.group;
  return services.includes(service) ? config : withServices(config, server, [...services, service]);
}

/** Null when the program has nothing left to offer: then the whole MCP server can go. */
export function removeMcpGroupService(
  row: McpServerConfig,
  server: PluginServer,
): McpServerConfig | null {
  if (!isInGroup(server)) return row;
  const services = mcpGroupServices(row, server) ?? [];
  const others = services.filter((service) => service !== server.group.service);
  return others.length === 0 ? null : withServices(row, server, others);
}

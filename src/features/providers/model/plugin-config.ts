import type { McpKeyValue, McpServerConfig } from '#/contracts/providers/mcp-servers';
import { parseWebAddress } from '#/contracts/values/web-address';
import {
  addMcpGroupService,
  mcpGroupRow,
  mcpGroupServices,
  removeMcpGroupService,
} from './mcp-groups';
import { MOBILE_PLUGINS } from './mobile-plugins';
import type {
  McpFlow,
  McpFlowField,
  McpKeyFlow,
  McpLinkFlow,
  MobilePlugin,
  PluginApp,
} from './plugin-types';

/**
 * How the phone connects an app. It can't when that is "local" or "computer", which take somebody at
 * the server's computer, or "relayUnsupported", where the server is too old to pass a sign-in on.
 */
export type PluginConnectMethod =
  | { kind: 'none' | 'local' | 'computer' | 'relayUnsupported' }
  | { kind: 'link'; flow: McpLinkFlow }
  | { kind: 'key'; flow: McpKeyFlow };

/** What the user has typed, by the id of the field. */
export type FlowValues = Readonly<Record<string, string>>;

export function pluginConnectMethod(app: PluginApp, relayAllowed: boolean): PluginConnectMethod {
  const flow = app.server.auth?.[0];
  switch (flow?.kind) {
    case undefined:
      return { kind: 'none' };
    case 'local':
      return { kind: 'local' };
    case 'google':
      return { kind: 'computer' };
    case 'link':
      return relayAllowed ? { kind: 'link', flow } : { kind: 'relayUnsupported' };
    case 'key':
      return { kind: 'key', flow };
  }
}

/**
 * The MCP server to test or save for an app. Where an app of the same group is connected already, that is the one
 * they share, with one more service: `saved` has to be the list as it is now.
 */
export function pluginAppConfig(
  { server }: PluginApp,
  saved: readonly McpServerConfig[],
): McpServerConfig {
  const isProgram = server.transport === 'stdio';
  const config = mcpGroupRow(saved, server) ?? {
    id: '',
    name: server.name,
    transport: server.transport,
    enabled: true,
    command: isProgram ? server.command : '',
    args: isProgram ? [...server.args] : [],
    env: [],
    envPassthrough: [],
    workingDirectory: '',
    url: isProgram ? '' : server.url,
    headers: [],
  };
  return addMcpGroupService(config, server);
}

export function mcpFlowFields(flow: McpFlow): readonly McpFlowField[] {
  return flow.kind === 'key' ? flow.fields : [];
}

const typedValue = (values: FlowValues, { id }: McpFlowField): string => values[id] ?? '';

export function mcpFlowComplete(flow: McpFlow, values: FlowValues): boolean {
  return mcpFlowFields(flow).every(
    (field) => field.optional === true || typedValue(values, field).trim() !== '',
  );
}

/** Whether an address leads to the app itself: the user's keys go where it points. */
export function isListingUrl(address: string, appAddress: string): boolean {
  const url = parseWebAddress(address);
  const app = parseWebAddress(appAddress);
  if (url?.protocol !== 'https:' || !app) return false;
  return url.hostname === app.hostname || url.hostname.endsWith(`.${app.hostname}`);
}

/** The first field with an address that does not lead to the app. */
export function pluginKeyLinkError(
  config: McpServerConfig,
  flow: McpFlow,
  values: FlowValues,
): McpFlowField | null {
  const isWrong = (field: McpFlowField) => {
    const address = typedValue(values, field).trim();
    return field.url === true && address !== '' && !isListingUrl(address, config.url);
  };
  return mcpFlowFields(flow).find(isWrong) ?? null;
}

/** The configuration with what the user has typed. */
export function applyMcpFlow(
  config: McpServerConfig,
  flow: McpFlow,
  values: FlowValues,
): McpServerConfig {
  const fields = mcpFlowFields(flow);
  const isProgram = config.transport === 'stdio';
  const entries = fields.flatMap((field): McpKeyValue[] => {
    const key = isProgram ? field.env : field.header;
    const value = typedValue(values, field);
    if (field.url === true || !key || value === '') return [];
    return [{ key, value: `${field.prefix ?? ''}${value}` }];
  });
  const withEntries = (earlier: readonly McpKeyValue[]) => [
    ...earlier.filter(({ key }) => !entries.some((entry) => entry.key === key)),
    ...entries,
  ];
  if (isProgram) return { ...config, env: withEntries(config.env) };
  const addresses = fields
    .filter((field) => field.url === true)
    .map((field) => typedValue(values, field).trim());
  return {
    ...config,
    url: addresses.find((address) => address !== '') ?? config.url,
    headers: withEntries(config.headers),
  };
}

/** Whether a saved MCP server is the app's. */
export function isPluginAppConfig(config: McpServerConfig, { server }: PluginApp): boolean {
  if (config.name !== server.name || config.transport !== server.transport) return false;
  if (server.transport === 'http') {
    const hasOwnAddress = server.auth?.some((flow) =>
      mcpFlowFields(flow).some((field) => field.url === true),
    );
    return hasOwnAddress ? isListingUrl(config.url, server.url) : config.url === server.url;
  }
  if (server.group) {
    return mcpGroupServices(config, server)?.includes(server.group.service) === true;
  }
  return (
    config.command === server.command &&
    config.args.length === server.args.length &&
    server.args.every((argument, place) => config.args[place] === argument)
  );
}

/** The id of the saved MCP server of an app; null while it is not connected. */
export function pluginServerId(
  { apps: [app] }: MobilePlugin,
  saved: readonly McpServerConfig[],
): string | null {
  return (app && saved.find((config) => isPluginAppConfig(config, app))?.id) || null;
}

/** It is connected, and somebody has switched it off since. */
export function isPluginOff(plugin: MobilePlugin, saved: readonly McpServerConfig[]): boolean {
  const id = pluginServerId(plugin, saved);
  return saved.some((config) => config.id === id && !config.enabled);
}

export function pluginInstalled(
  { apps }: MobilePlugin,
  saved: readonly McpServerConfig[],
): boolean {
  return apps.every((app) => saved.some((config) => isPluginAppConfig(config, app)));
}

/** The MCP server that an app shares with others, and what to save in its place. */
export type GroupDisconnect = {
  row: McpServerConfig;
  /** Null when no other app is left: then the server is removed. */
  next: McpServerConfig | null;
};

/** Null where the app shares none: its own one is removed on the page of MCP servers. */
export function pluginGroupDisconnect(
  { apps: [app] }: MobilePlugin,
  saved: readonly McpServerConfig[],
): GroupDisconnect | null {
  const row = app && mcpGroupRow(saved, app.server);
  if (!row || !isPluginAppConfig(row, app)) return null;
  return { row, next: removeMcpGroupService(row, app.server) };
}

/** The names of the apps that a saved MCP server is there for; null when it is none of theirs. */
export function mcpServerDisplayName(config: McpServerConfig): string | null {
  const apps = MOBILE_PLUGINS.flatMap((plugin) => plugin.apps);
  const names = apps.filter((app) => isPluginAppConfig(config, app)).map(({ name }) => name);
  return names.length === 0 ? null : names.join(', ');
}

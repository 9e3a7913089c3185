import { guardedDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isOneOf } from '../values/value-guards';
import { parseHttpAddress } from '../values/web-address';

/** A host that advertises it lets an administrator manage its MCP servers. */
export const MCP_SERVERS_CAPABILITY = 'mcp-servers-v1';

/** "stdio" is a program that the host starts, "http" a server that it reaches by address. */
export const MCP_TRANSPORTS = ['stdio', 'http'] as const;
export type McpTransport = (typeof MCP_TRANSPORTS)[number];

/** The host's own servers have these names; no configured server may take them. */
export const RESERVED_MCP_SERVER_NAMES = ['vosel-bot', 'vosel-bot_browser'] as const;

export const COMPUTER_USE_MCP_SERVER_NAME = 'computer_use';
export const COMPUTER_USE_MCP_SERVER_ID = 'vosel-bot-computer-use';

export const GITHUB_CONNECTOR_MCP_SERVER_NAME = 'github';
export const GITHUB_CONNECTOR_MCP_SERVER_ID = 'vosel-bot-github';
export const GITHUB_CONNECTOR_MCP_SERVER_URL = 'https://api.githubcopilot.com/mcp/';

export type McpKeyValue = { key: string; value: string };

/** The fields of the other transport are empty. */
export type McpServerConfig = {
  /** Empty for a new server: the host assigns one. */
  id: string;
  name: string;
  transport: McpTransport;
  enabled: boolean;
  command: string;
  args: string[];
  env: McpKeyValue[];
  /** Names of the host's own environment variables that the server gets too. */
  envPassthrough: string[];
  workingDirectory: string;
  url: string;
  headers: McpKeyValue[];
};

/** The outcome of trying a server: the tools it offers, or why it failed. */
export type McpTestResult = { toolCount: number; error: string | null };

export type McpConfigErrors = Partial<Record<'name' | 'command' | 'url', string>>;

const isEnvName = textUpTo(INPUT_LIMITS.mcpEnvName);

export const isMcpKeyValue = recordGuard<McpKeyValue>({
  key: isEnvName,
  value: textUpTo(INPUT_LIMITS.mcpEnvValue),
});

const isMcpHeader = recordGuard<McpKeyValue>({
  key: isEnvName,
  value: textUpTo(INPUT_LIMITS.mcpHeaderValue),
});

export const isMcpServerConfig = recordGuard<McpServerConfig>({
  id: textUpTo(INPUT_LIMITS.identifier),
  name: textUpTo(INPUT_LIMITS.mcpServerName),
  transport: anyOf(MCP_TRANSPORTS),
  enabled: isBoolean,
  command: textUpTo(INPUT_LIMITS.mcpCommand),
  args: listOf(textUpTo(INPUT_LIMITS.mcpArgValue), INPUT_LIMITS.mcpArgs),
  env: listOf(isMcpKeyValue, INPUT_LIMITS.mcpEnvVariables),
  envPassthrough: listOf(isEnvName, INPUT_LIMITS.mcpEnvVariables),
  workingDirectory: textUpTo(INPUT_LIMITS.path),
  url: textUpTo(INPUT_LIMITS.mcpUrl),
  headers: listOf(isMcpHeader, INPUT_LIMITS.mcpHeaders),
});

export const isMcpTestResult = recordGuard<McpTestResult>({
  toolCount: integerFrom(0, INPUT_LIMITS.mcpToolCount),
  error: nullableOf(textUpTo(INPUT_LIMITS.mcpErrorText)),
});

const RESPONSE = 'MCP server response';

export const decodeMcpServerConfigs = guardedDecoder(
  listOf(isMcpServerConfig, INPUT_LIMITS.mcpServers),
  RESPONSE,
);

export const decodeMcpTestResult = guardedDecoder(isMcpTestResult, RESPONSE);

export function createMcpServerId(): string {
  return `mcp-${crypto.randomUUID()}`;
}

function withTrimmedKeys(entries: readonly McpKeyValue[]): McpKeyValue[] {
  return entries
    .map((entry) => ({ ...entry, key: entry.key.trim() }))
    .filter((entry) => entry.key !== '');
}

/** The configuration as it is saved: tidied, and empty where the other transport has its fields. */
export function normalizeMcpConfig(config: McpServerConfig): McpServerConfig {
  const name = config.name.trim();
  if (config.transport === 'http') {
    return {
      ...config,
      name,
      command: '',
      args: [],
      env: [],
      envPassthrough: [],
      workingDirectory: '',
      url: config.url.trim(),
      headers: withTrimmedKeys(config.headers),
    };
  }
  return {
    ...config,
    name,
    command: config.command.trim(),
    args: config.args.filter((argument) => argument.trim() !== ''),
    env: withTrimmedKeys(config.env),
    envPassthrough: config.envPassthrough
      .map((variable) => variable.trim())
      .filter((variable) => variable !== ''),
    workingDirectory: config.workingDirectory.trim(),
    url: '',
    headers: [],
  };
}

export function isReservedMcpServerName(name: string): boolean {
  return isOneOf(RESERVED_MCP_SERVER_NAMES, name.trim().toLowerCase());
}

function nameError(name: string): string | undefined {
  if (name === '') return 'Enter a name for this MCP server.';
  if (name.length > INPUT_LIMITS.mcpServerName) {
    return `Use ${INPUT_LIMITS.mcpServerName} characters or fewer for the name.`;
  }
  return isReservedMcpServerName(name) || name.toLowerCase() === COMPUTER_USE_MCP_SERVER_NAME
    ? `Dovik already uses the name ${name}.`
    : undefined;
}

function isServerAddress(text: string): boolean {
  const address = text.trim();
  return address.length <= INPUT_LIMITS.mcpUrl && parseHttpAddress(address) !== null;
}

/** A message for each field that has a problem; empty when the configuration can be saved. */
export function mcpConfigErrors(config: McpServerConfig): McpConfigErrors {
  const errors: McpConfigErrors = {};
  const name = nameError(config.name.trim());
  if (name !== undefined) errors.name = name;
  if (config.transport === 'stdio') {
    if (config.command.trim() === '') {
      errors.command = 'Enter the command that launches this server.';
    }
  } else if (!isServerAddress(config.url)) {
    errors.url = 'Enter an http or https address.';
  }
  return errors;
}

export function mcpConfigIsValid(config: McpServerConfig): boolean {
  return Object.keys(mcpConfigErrors(config)).length === 0;
}

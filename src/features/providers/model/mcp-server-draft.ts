import {
  type McpServerConfig,
  mcpConfigErrors,
  normalizeMcpConfig,
} from '#/contracts/providers/mcp-servers';
import { matchingSourceKeys } from '#/source-texts/source-text';

/** What a form holds of an MCP server: also the fields of the other kind, so that a change of mind loses nothing. */
export type McpServerDraft = Omit<McpServerConfig, 'id' | 'enabled'>;

const EMPTY: McpServerConfig = {
  id: '',
  name: '',
  transport: 'stdio',
  enabled: true,
  command: '',
  args: [],
  env: [],
  envPassthrough: [],
  workingDirectory: '',
  url: '',
  headers: [],
};

export function mcpServerDraft(saved: McpServerConfig = EMPTY): McpServerDraft {
  const { id, enabled, ...draft } = saved;
  return draft;
}

/** What is tested and saved. The id of a new server is empty. */
export const mcpServerConfig = (
  draft: McpServerDraft,
  id: string,
  enabled: boolean,
): McpServerConfig => normalizeMcpConfig({ ...EMPTY, ...draft, id, enabled });

/** The fields in which something is missing or wrong. */
export function mcpServerDraftErrors(config: McpServerConfig) {
  const { name, command, url } = mcpConfigErrors(config);
  return { name: name !== undefined, command: command !== undefined, url: url !== undefined };
}

/** Two drafts that give the same text are saved as the same: here, a blank can matter. */
export const comparedMcpDraft = (draft: McpServerDraft): string =>
  JSON.stringify(mcpServerConfig(draft, '', true));

/**
 * The changes that the user has made to a record, in the one that is there now: a server takes only whole ones,
 * and somebody else may have changed the rest.
 */
export function mcpConfigWithChanges(
  current: McpServerConfig,
  known: McpServerConfig,
  edited: McpServerConfig,
): McpServerConfig {
  const before = normalizeMcpConfig(known);
  const changes = Object.entries(edited).filter(
    ([field, value]) =>
      JSON.stringify(value) !== JSON.stringify(before[field as keyof McpServerConfig]),
  );
  return normalizeMcpConfig({ ...current, ...Object.fromEntries(changes) });
}

/** In a word or two, how the server reaches it. */
export const mcpServerDetail = ({ transport, command, args, url }: McpServerConfig): string =>
  transport === 'http' ? url : [command, ...args].join(' ');

const SIGN_IN_MESSAGES: readonly (string | undefined)[] = [
  'error.backend.mcpSignInRequired',
  'error.backend.mcpSignInOnHost',
  'error.backend.mcpSignInTimedOut',
  'error.mcp.signInOnHost',
];

/** Whether a test failed only for want of a sign-in. */
export const wantsMcpSignIn = (error: string): boolean =>
  SIGN_IN_MESSAGES.includes(matchingSourceKeys(error)[0]);

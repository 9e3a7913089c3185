/*
 * Sends the requests that manage the MCP servers of a host and the sign-ins to them. Listing,
 * saving, removing and switching a server share a decoder, so each of them returns the list of
 * configurations as the host now reports it. Requests that concern a saved server send its id,
 * while saving, testing and starting a sign-in send the whole configuration through configBody.
 */
import {
  decodeMcpServerConfigs,
  decodeMcpTestResult,
  type McpKeyValue,
  type McpServerConfig,
} from '#/contracts/providers/mcp-servers';
import { decodeMcpSignInStates, decodeSignInRelayFlow } from '#/contracts/providers/sign-in-relay';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { MCP_SIGN_IN_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-sign-in-v1';
import { SIGN_IN_RELAY_ROUTES } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { adminRequest } from './admin-request';

type ServerId = { mcpServerId: string };

/**
 * Keeps key and value alone: { key: 'A', value: '1', row: 7 } becomes { key: 'A', value: '1' }.
 * Order and duplicates stay as they are.
 */
const pairs = (entries: readonly McpKeyValue[]) =>
  entries.map(({ key, value }) => ({ key, value }));

/** Forms keep more in their entries than a host is to get. */
function configBody({ config }: { config: McpServerConfig }) {
  // The spread has to come first, so that the cleaned lists replace those of the form. Other
  // fields of the config pass through unchanged, including extra ones.
  return {
    config: {
      ...config,
      args: [...config.args],
      env: pairs(config.env),
      envPassthrough: [...config.envPassthrough],
      headers: pairs(config.headers),
    },
  };
}

const aboutServer = ({ mcpServerId }: ServerId) => ({ mcpServerId });

export const listMcpServers = adminRequest(
  'listMcpServers',
  MCP_ROUTES.list,
  decodeMcpServerConfigs,
);
export const saveMcpServer = adminRequest(
  'saveMcpServer',
  MCP_ROUTES.save,
  decodeMcpServerConfigs,
  configBody,
);
export const removeMcpServer = adminRequest(
  'removeMcpServer',
  MCP_ROUTES.remove,
  decodeMcpServerConfigs,
  aboutServer,
);
export const setMcpServerEnabled = adminRequest(
  'setMcpServerEnabled',
  MCP_ROUTES.toggle,
  decodeMcpServerConfigs,
  ({ mcpServerId, enabled }: ServerId & { enabled: boolean }) => ({ mcpServerId, enabled }),
);
/**
 * Takes a full configuration, not an id, so the values in a form can be tried before they are
 * saved.
 */
export const testMcpServer = adminRequest(
  'testMcpServer',
  MCP_ROUTES.test,
  decodeMcpTestResult,
  configBody,
);

export const listMcpSignIns = adminRequest(
  'listMcpSignIns',
  MCP_SIGN_IN_ROUTES.list,
  decodeMcpSignInStates,
);
/**
 * Returns the sign-in states in the same shape as listMcpSignIns.
 */
export const signOutMcpServer = adminRequest(
  'signOutMcpServer',
  MCP_SIGN_IN_ROUTES.signOut,
  decodeMcpSignInStates,
  aboutServer,
);
/** Signs in within a browser of the host. */
export const startMcpSignIn = adminRequest(
  'startMcpSignIn',
  MCP_SIGN_IN_ROUTES.start,
  ignoreResponse,
  configBody,
);
/** Signs in within a browser of the phone. */
export const startMcpSignInRelay = adminRequest(
  'startMcpSignInRelay',
  SIGN_IN_RELAY_ROUTES.mcpStart,
  decodeSignInRelayFlow,
  configBody,
);
/**
 * Takes the id of a flow and ignores the answer. The provider requests have a variant on the same
 * route that reads the agent status afterwards.
 */
export const cancelSignInRelay = adminRequest(
  'cancelSignInRelay',
  SIGN_IN_RELAY_ROUTES.cancel,
  ignoreResponse,
  (flowId: string) => ({ flowId }),
);

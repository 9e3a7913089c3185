/*
 * Portuguese text for an MCP sign-in that has to be finished on the server's own computer.
 */
import type { Catalog } from '../catalog';

/**
 * Takes no value, so it names neither the MCP server nor the computer.
 */
export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Conclua este login no próprio computador do servidor.',
};

/*
 * Tells the user in Italian to finish an MCP sign-in on the server's computer.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Completa questo accesso sul computer del server.',
};

/*
 * French wording for an MCP sign-in that has to be finished on the server's computer.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Terminez cette connexion sur l’ordinateur du serveur.',
};

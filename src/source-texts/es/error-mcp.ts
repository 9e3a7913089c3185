/*
 * Spanish text for an MCP sign-in.
 */
import type { Catalog } from '../catalog';

/**
 * It sends the user to the server's machine.
 */
export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Termina este inicio de sesión en el equipo del servidor.',
};

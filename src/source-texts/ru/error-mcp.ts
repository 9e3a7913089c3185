/*
 * Supplies the Russian text that sends the user to the server's own computer to finish an MCP
 * sign-in.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Завершите этот вход на компьютере самого сервера.',
};

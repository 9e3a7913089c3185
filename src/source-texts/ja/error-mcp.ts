/*
 * A single Japanese text telling the user to finish an MCP sign-in on the server's own computer.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': 'このログインは、サーバーのパソコンで完了してください。',
};

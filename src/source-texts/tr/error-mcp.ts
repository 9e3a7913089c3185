/*
 * Holds the Turkish wording for the error about signing in to MCP.
 */
import type { Catalog } from '../catalog';

/**
 * Sends the user to the server's own computer to finish signing in.
 */
export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Oturum açmayı sunucunun kendi bilgisayarında tamamlayın.',
};

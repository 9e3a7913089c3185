/*
 * German error text for a sign-in to be completed on the server's computer.
 */
import type { Catalog } from '../catalog';

/**
 * This key differs from error.backend.mcpSignInOnHost, so merging the catalogs keeps both texts.
 */
export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Schließe diese Anmeldung direkt am Computer des Servers ab.',
};

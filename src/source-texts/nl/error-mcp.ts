/*
 * Holds one Dutch text sending the user to the server's own computer to finish signing in.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Rond het inloggen af op de computer van de server zelf.',
};

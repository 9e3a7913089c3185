/*
 * A single Polish text that sends the user to the server's computer to finish signing in.
 */
import type { Catalog } from '../catalog';

/**
 * It says "finish", so it fits a sign-in that has already been started.
 */
export const messages: Catalog = {
  'error.mcp.signInOnHost': 'Dokończ to logowanie na komputerze, na którym działa serwer.',
};

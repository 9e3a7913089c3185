/*
 * Defines the one English text that sends the user to the server's own computer to finish an MCP
 * sign-in.
 */
import { defineMessages } from '../translate';

/**
 * The text is in double quotes because it contains an apostrophe. The backend messages hold a
 * similar sentence under error.backend.mcpSignInOnHost; the two are separate entries, so rewording
 * one leaves the other unchanged.
 */
export const messages = defineMessages('error.mcp', {
  'error.mcp.signInOnHost': "Finish this sign-in on the server's own computer.",
});

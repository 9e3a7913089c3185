export const CLAUDE_API_KEY_CAPABILITY = 'claude-api-key-v1';

/** The account under which a host lists its API key among the accounts of the provider "claude". */
export const CLAUDE_API_KEY_ACCOUNT_ID = 'a0000000000000001';

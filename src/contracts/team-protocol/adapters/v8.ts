/** Agents may run on providers that this client does not know. */
export const TEAM_OPEN_PROVIDERS_CAPABILITY = 'open-providers';

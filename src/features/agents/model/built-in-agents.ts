/** Agents that come with a host, and that nobody can delete or hide. No host has any so far. */
const BUILT_IN_AGENT_IDS: ReadonlySet<string> = new Set();

export const isBuiltInAgentId = (agentId: string): boolean => BUILT_IN_AGENT_IDS.has(agentId);

/** Agents that come with every server, and that nobody can delete or hide. */
const BUILT_IN_AGENT_IDS: ReadonlySet<string> = new Set(['mailbox']);

export const isBuiltInAgentId = (agentId: string): boolean => BUILT_IN_AGENT_IDS.has(agentId);

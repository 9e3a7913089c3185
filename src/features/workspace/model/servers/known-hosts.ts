/** What a workspace remembers of servers and never shows. */
export type KnownHosts = ReturnType<typeof createKnownHosts>;

export function createKnownHosts() {
  /** Servers that have gone: what still comes of them is for nobody. */
  const removedServers = new Set<string>();
  /** By server, every agent that it has ever named. */
  const knownAgentIds = new Map<string, Set<string>>();
  const memberPresenceKeys = new Map<string, string>();

  return {
    isRemoved: (serverId: string) => removedServers.has(serverId),
    addAgent(serverId: string, agentId: string): void {
      const ids = knownAgentIds.get(serverId) ?? new Set();
      knownAgentIds.set(serverId, ids.add(agentId));
    },
    /** Gives whether the server's members were others before. */
    changeMembers(serverId: string, key: string): boolean {
      if (memberPresenceKeys.get(serverId) === key) return false;
      memberPresenceKeys.set(serverId, key);
      return true;
    },
    /** Gives the agents that the server had. */
    remove(serverId: string): ReadonlySet<string> {
      const ids = knownAgentIds.get(serverId) ?? new Set();
      removedServers.add(serverId);
      knownAgentIds.delete(serverId);
      memberPresenceKeys.delete(serverId);
      return ids;
    },
    admit(serverId: string): void {
      removedServers.delete(serverId);
    },
  };
}

/** What a workspace remembers of hosts and never shows. */
export type KnownHosts = ReturnType<typeof createKnownHosts>;

export function createKnownHosts() {
  /** Hosts that have gone: what still comes of them is for nobody. */
  const removed = new Set<string>();
  /** By host, every agent that it has ever named. */
  const agents = new Map<string, Set<string>>();
  const members = new Map<string, string>();

  return {
    isRemoved: (serverId: string) => removed.has(serverId),
    addAgent(serverId: string, agentId: string): void {
      const ids = agents.get(serverId) ?? new Set();
      agents.set(serverId, ids.add(agentId));
    },
    /** Gives whether the host's members were others before. */
    changeMembers(serverId: string, key: string): boolean {
      if (members.get(serverId) === key) return false;
      members.set(serverId, key);
      return true;
    },
    /** Gives the agents that the host had. */
    remove(serverId: string): ReadonlySet<string> {
      const ids = agents.get(serverId) ?? new Set();
      removed.add(serverId);
      agents.delete(serverId);
      members.delete(serverId);
      return ids;
    },
    admit(serverId: string): void {
      removed.delete(serverId);
    },
  };
}

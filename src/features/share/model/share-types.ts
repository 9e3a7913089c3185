/** The agent that shared things go to. */
export type ShareTarget = {
  serverId: string;
  agentId: string;
};

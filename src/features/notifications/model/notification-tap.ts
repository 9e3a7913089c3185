/** What a tapped notification says about where it came from. */
export type NotificationTap = {
  agentId: string;
  serverId: string | null;
  threadId: string | null;
};

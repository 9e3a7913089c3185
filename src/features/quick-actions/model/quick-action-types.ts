/** An agent that the user opened lately. */
export type RecentAgent = {
  serverId: string;
  agentId: string;
  /** The agent's name when the app last saw it. */
  name: string;
};

/** What a tapped quick action asks the app to open. */
export type QuickActionRequest =
  | {
      type: 'chat';
      agentId: string;
      /** The agent's server, where it is known: two servers may have an agent of the same id. */
      serverId?: string;
    }
  | { type: 'routines'; serverId: string }
  | { type: 'search' };

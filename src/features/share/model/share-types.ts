/** The agent that shared things go to. */
export type ShareTarget = {
  serverId: string;
  agentId: string;
};

export type ShareItem = {
  /** Only a "ready" one can be handed to a chat. */
  state: 'ready' | 'too-large' | 'unreadable';
  /** The app's own copy; null unless it is ready. */
  uri: string | null;
  name: string;
  mimeType: string;
  /** In bytes; null where the phone does not tell it. */
  size: number | null;
};

/** What another app has shared, as read from the phone. */
export type InboxShare = {
  id: string;
  text: string;
  /** In the order in which they came. */
  items: readonly ShareItem[];
  /** The agent that was picked in the phone's share sheet. */
  suggestedAgentId: string | null;
  /** Null where the phone tells the agent alone, whose id may exist on several servers. */
  suggestedServerId: string | null;
  /** Deletes the stored copies. It never fails: what stays is swept later. */
  discard(): Promise<void>;
};

export type { QuickActionItem } from '#/native/quick-actions';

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
      /** The agent's host, where it is known: two hosts may have an agent of the same id. */
      serverId?: string;
    }
  | { type: 'routines'; serverId: string }
  | { type: 'search' };

/** The agent that shared things go to. */
export type ShareTarget = {
  serverId: string;
  agentId: string;
};

/** What a tapped notification says about where it came from. */
export type NotificationTap = {
  agentId: string;
  serverId: string | null;
  threadId: string | null;
};

/** What the account service lets this version of the app offer. */
export type MobileFeatureFlags = {
  /** Hosts that the account service runs for the user. */
  cloudServers: boolean;
  /** An agent's live browser. */
  browser: boolean;
};

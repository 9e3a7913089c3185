import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { AgentStatus } from '#/contracts/agents/agent-status';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { Channel, ChannelTask } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import type { AgentModelOption } from '#/contracts/providers/agent-models';
import type { HOSTS } from '../../sample/hosts';
import type { Step } from './script';

export type HostName = keyof typeof HOSTS;

/** A host of today, one that has not been updated for a while, and one that answers the core alone. */
export const HOST_AGES = ['new', 'older', 'oldest'] as const;
export type HostAge = (typeof HOST_AGES)[number];

/** What a host holds when it starts. */
export type HostContent = {
  name: HostName;
  age: HostAge;
  status: AgentStatus;
  models: AgentModelOption[];
  agents: AgentContent[];
  /** By the name of the section, which agents it holds. */
  sections?: Record<string, string[]>;
  channels?: ChannelContent[];
  tabs?: BrowserTabContent[];
};

type OfTurn = { agentId: string; threadId: string; turnId: string };

export type AgentContent = {
  agent: AgentSummary;
  /** A file beside the other sample files. */
  photo?: string;
  /** The oldest first. */
  messages: ConversationMessage[];
  /** How many there are in all; a made-up log comes before those that are written here. */
  messageCount?: number;
  /** How many of the latest messages are new. */
  unread?: number;
  deliveries?: QueueDelivery[];
  /** What the agent answers, one after the other and then from the beginning. */
  replies: readonly string[];
  skills?: InstalledSkill[];
  /** Whether its latest turn went wrong, and nobody has seen it yet. */
  failed?: true;
  /** What it waits for, since its latest message. */
  approval?: Omit<AgentApproval, keyof OfTurn>;
  takeover?: Omit<BrowserTakeoverRequest, keyof OfTurn>;
};

export type ChannelContent = Pick<Channel, 'id' | 'name' | 'title' | 'instructions'> & {
  members: string[];
  lead: string | null;
  isArchived?: true;
  chat: readonly Step[];
  /** How many of the latest lines are new. */
  unread?: number;
  /** The ids of lines that no longer count. */
  superseded?: string[];
  tasks?: ChannelTaskContent[];
};

type ChannelTaskContent = Pick<ChannelTask, 'ownerAgentId' | 'state'> &
  Partial<ChannelTask> & {
    /** Which line asked for it, and which lines came of it: their places from 1, or their ids. */
    request: number | string;
    answers?: (number | string)[];
    /** What a running task waits for, since its latest line. */
    approvals?: Omit<AgentApproval, keyof OfTurn>[];
    takeover?: Omit<BrowserTakeoverRequest, keyof OfTurn>;
  };

export type BrowserTabContent = {
  id: string;
  url: string;
  ownerAgentId: string | null;
  ownerThreadId?: string | null;
};

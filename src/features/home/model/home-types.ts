import type { RoutineCalendarStatus } from '#/contracts/automation/routines';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

// Types alone: what the home tabs, and the rules and hooks below them, hand each other.

/** An entry of the list of chats, which is about one server. */
export type HomeChat =
  | { kind: 'agent'; id: string; agent: WorkspaceAgent }
  | { kind: 'channel'; id: string; channel: ChannelSummary; serverId: string };

export type RoutineRowState = RoutineCalendarStatus | 'paused';

export type TaskRowState = 'running' | 'queued' | 'new' | 'completed' | 'failed' | 'interrupted';

type TodayRowBase = {
  /** That of the run or of the task. */
  id: string;
  title: string;
  /** The name of the agent or channel; empty when it is in no list. */
  owner: string;
  /** In milliseconds since 1970. */
  at: number;
};

export type TodayRoutineRow = TodayRowBase & { kind: 'routine'; state: RoutineRowState };

export type TodayTaskRow = TodayRowBase & {
  kind: 'task';
  agentId: string;
  state: TaskRowState;
  /** It has ended, and the user has not read how. */
  due: boolean;
};

export type TodayRow = TodayRoutineRow | TodayTaskRow;

export type AttentionKind = 'question' | 'approval' | 'takeover' | 'failed' | 'completed';

/** Something that an agent needs or tells. */
export type AttentionItem = {
  /** Unlike any other on its server, for as long as it stands. */
  id: string;
  kind: AttentionKind;
  agentId: string;
  threadId?: string;
  taskId?: string;
  title?: string;
};

/** What costs a server some work to answer. */
export type TabRead = 'tasks' | 'calendar';

/** What each tab of a screen needs of that. */
export type TabReads<Tab extends string = string> = Readonly<Record<Tab, readonly TabRead[]>>;

import type { ReactNode } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { TaskThreadModel } from '../model/task-thread-types';
import { AgentChat } from './agent-chat';
import { TaskChat } from './task-chat';

export type ChatThreadViewProps = {
  agent: WorkspaceAgent;
  header: ReactNode;
  /** A message to bring into view. */
  focusMessageId?: string | null;
  /** A thread beside the agent's main conversation. */
  task?: TaskThreadModel;
  /** Stands below the messages of such a thread. */
  notes?: ReactNode;
};

/** What stands below the header of a screen about one agent. */
export function ChatThreadView({
  agent,
  header,
  focusMessageId,
  task,
  notes,
}: ChatThreadViewProps) {
  if (task) return <TaskChat agent={agent} header={header} task={task} notes={notes} />;
  return <AgentChat agent={agent} header={header} focusMessageId={focusMessageId} />;
}

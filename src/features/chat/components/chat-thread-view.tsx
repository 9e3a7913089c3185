import type { ReactNode } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { AgentChat } from './agent-chat';

export type ChatThreadViewProps = {
  agent: WorkspaceAgent;
  header: ReactNode;
  /** A message to bring into view. */
  focusMessageId?: string | null;
};

/** What stands below the header of a screen about one agent. */
export function ChatThreadView({ agent, header, focusMessageId }: ChatThreadViewProps) {
  return <AgentChat agent={agent} header={header} focusMessageId={focusMessageId} />;
}

/*
 * Draws one link row whose number comes from the length of the agent's list of open tasks.
 */
import type { ReactNode } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { useOpenAgentTasks } from '../model/use-open-agent-tasks';

/** Leads to the threads of an agent, and says how many are open. */
export function AgentTasksRow({ agent, leading }: { agent: WorkspaceAgent; leading?: ReactNode }) {
  const { t, format } = useText();
  const { id: agentId, serverId } = agent;
  const { length: count } = useOpenAgentTasks(serverId, agentId);
  // A count of zero shows no number at all rather than a 0. The link carries both ids, so the page
  // can narrow its list to this agent.
  return (
    <LinkRow
      title={t('mobile.app.route.threads')}
      leading={leading}
      meta={count > 0 ? format.number(count) : undefined}
      href={{ pathname: '/server-tasks', params: { serverId, agentId } }}
    />
  );
}

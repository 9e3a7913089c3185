/*
 * Draws one link row that sums up an agent's folder access in its subtitle and opens that agent's
 * folders page. Two reads feed the subtitle: wide access wins and gives a fixed text, otherwise
 * the folder list is counted once it has arrived.
 */
import type { ReactNode } from 'react';
import type { AgentFolderEntry } from '#/contracts/agents/agent-folders';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { useAgentAccess, useAgentFolders } from '../model/use-agent-folders';
import { agentPageHref } from '../model/use-agent-page';

type Props = { agent: WorkspaceAgent; available: boolean; leading?: ReactNode };

/** Sums up which folders the agent may use, and leads to them. */
export function AgentFoldersRow({ agent, available, leading }: Props) {
  const { t } = useText();
  const address = { agentId: agent.id, serverId: agent.serverId, available };
  const { data, isLoading } = useAgentFolders(address).query;
  const { wide } = useAgentAccess(address, agent.provider);
  return (
    <LinkRow
      title={t('mobile.agent.folders.title')}
      subtitle={wide ? t('mobile.agent.folders.valueAll') : data && countOfFolders(data.folders, t)}
      isPending={isLoading}
      leading={leading}
      href={agentPageHref(agent, 'folders')}
    />
  );
}

/**
 * An empty list gives the "none" text alone. Three folders of which one has `found` false give the
 * count text for 3, then the missing text for 1, joined by a dot: a missing folder still counts in
 * the total.
 */
function countOfFolders(folders: readonly AgentFolderEntry[], t: TextBundle['t']): string {
  const missing = folders.filter(({ found }) => !found).length;
  return [
    folders.length > 0
      ? t('mobile.agent.folders.valueCount', { count: folders.length })
      : t('mobile.agent.folders.valueNone'),
    ...(missing > 0 ? [t('mobile.agent.folders.valueMissing', { count: missing })] : []),
  ].join(' · ');
}

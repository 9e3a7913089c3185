import type { ReactNode } from 'react';
import { SettingsPage, type SettingsPageProps } from '#/features/pages/components/settings-page';
import type { DataState, PageTexts } from '#/features/pages/model/page-state';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type AgentPage, useAgentPage } from '../model/use-agent-page';

type Context = AgentPage & { agent: WorkspaceAgent };

/** Itself, or made from the agent once that is known. */
type FromAgent<Part> = Part | ((page: Context) => Part);

export type AgentPageScreenProps = Omit<
  SettingsPageProps,
  'obstacle' | 'right' | 'footer' | 'keepsContent' | 'children'
> & {
  /** Of what the page itself reads, from `readState`. */
  data?: DataState;
  /** The user's role and the server's age permit what the page does. */
  allowed?: boolean;
  /** It changes the agent, or what belongs to it: not for members who may only see it. */
  changesAgent?: boolean;
  right?: FromAgent<ReactNode>;
  footer?: FromAgent<ReactNode>;
  children: FromAgent<ReactNode>;
};

const TEXTS: PageTexts = {
  away: 'mobile.agent.edit.unavailable',
  stale: 'mobile.agent.edit.unavailable',
  gone: 'mobile.agent.edit.gone',
};
const VIEW_ONLY = { refused: 'mobile.agent.edit.viewOnly' } as const satisfies PageTexts;

/**
 * The frame of every page of one agent. It keeps showing the agent that it knew last.
 *
 * ```tsx
 * export function AgentMemoriesScreen() {
 *   const { t } = useText();
 *   const { agentId } = useAgentPageParams();
 *   const { serverId, available } = useAgentPage();
 *   const memories = useAgentMemories({ id: agentId, serverId }, available);
 *   return (
 *     <AgentPageScreen
 *       title={t('mobile.agent.info.memories.title')}
 *       data={readState(memories)}
 *       texts={{ failed: 'mobile.agent.info.memories.failed' }}
 *       onRefresh={memories.refetch}
 *     >
 *       {({ agent }) => memories.data && <MemoryList agent={agent} memories={memories.data} />}
 *     </AgentPageScreen>
 *   );
 * }
 * ```
 *
 * A form goes to `form`, as on every `SettingsPage`; `available` tells it whether it can be saved.
 */
export function AgentPageScreen({
  data = 'ready',
  allowed = true,
  changesAgent = false,
  texts,
  right,
  footer,
  children,
  ...frame
}: AgentPageScreenProps) {
  const { agent, ...page } = useAgentPage();
  const isRefused = useAgentViewOnly(page.serverId, agent?.id ?? '') && changesAgent;
  // Of something that is gone or has yet to come, the page can't say more than that.
  const obstacle = page.obstacle ?? (isRefused && data === 'ready' ? 'refused' : null);
  const known = { ...page, obstacle, available: obstacle === null };
  const from = <Part,>(part: FromAgent<Part>, without: Part): Part => {
    if (!agent) return without;
    return typeof part === 'function'
      ? (part as (page: Context) => Part)({ ...known, agent })
      : part;
  };
  const ownObstacle = allowed ? data : 'refused';
  const isGone = obstacle === 'gone' && { gone: TEXTS.gone };
  return (
    <SettingsPage
      {...frame}
      obstacle={obstacle ?? (ownObstacle === 'ready' ? null : ownObstacle)}
      texts={{ ...TEXTS, ...texts, ...isGone, ...(isRefused && VIEW_ONLY) }}
      keepsContent={obstacle !== null}
      right={!isRefused && from(right, null)}
      footer={from(footer, null)}
    >
      {from(children, null)}
    </SettingsPage>
  );
}

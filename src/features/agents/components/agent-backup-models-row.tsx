/*
 * Links to an agent's backup models, with a subtitle drawn from the 'backup-models' host record.
 */
import type { ReactNode } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { useAgentHostRecord } from '../model/use-agent-host-record';
import { agentPageHref } from '../model/use-agent-page';

/** Leads to the backup models of an agent, and says how it switches to them. */
export function AgentBackupModelsRow({
  agent,
  available,
  leading,
}: {
  agent: WorkspaceAgent;
  available: boolean;
  leading?: ReactNode;
}) {
  const { t } = useText();
  const { id: agentId, serverId } = agent;
  const { value, state } = useAgentHostRecord({ agentId, serverId, available }, 'backup-models');
  const subtitle = () => {
    if (!value) return undefined;
    // An agent without stored backup models counts as one that asks and has an empty order.
    const { automatic = false, order = [] } = value.backupModels ?? {};
    const mode = t(
      automatic ? 'mobile.agent.backupModels.valueAutomatic' : 'mobile.agent.backupModels.valueAsk',
    );
    // With automatic on and two models in the order, the subtitle joins the automatic text with
    // the count 2. With an empty order the mode stands alone, so a count of zero is not shown.
    return order.length > 0
      ? t('mobile.agent.backupModels.valueCount', { mode, count: order.length })
      : mode;
  };
  return (
    <LinkRow
      title={t('mobile.agent.backupModels.title')}
      subtitle={subtitle()}
      isPending={state === 'loading'}
      leading={leading}
      href={agentPageHref(agent, 'backup-models')}
    />
  );
}

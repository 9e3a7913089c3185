import type { AgentBackupModels } from '#/contracts/agents/agent-summary';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { isSame } from '#/shared/lib/form-rules';
import {
  addableModels,
  type BackupModelOption,
  backupModelOption,
  modelName,
  ownModelOf,
} from './backup-model-options';
import { type AgentAddress, useAgentHostRecord } from './use-agent-host-record';
import { useAgentModels } from './use-agent-models';
import { useProviderAccountName, useProviderAccounts } from './use-provider-accounts';

export type BackupModelEditor = AgentBackupModels & {
  /** What the agent runs on by itself. */
  ownModel: string;
  entries: BackupModelOption[];
  addable: BackupModelOption[];
  /** Changes what the server has by now, which keeps it as a whole. True once it has the change. */
  save(edit: (latest: AgentBackupModels) => Partial<AgentBackupModels>): Promise<boolean>;
};

/** To ask before nothing is the same as no setting. */
const NOTHING: AgentBackupModels = { automatic: false, order: [] };

/** What an agent switches to at a usage limit. The editor is null until the server has told it. */
export function useBackupModelEditor(address: AgentAddress, agent: WorkspaceAgent | undefined) {
  const { agentId, serverId, available } = address;
  const { canManageAgentBackupModels: canManage } = useServerChecks(
    serverId,
    'canManageAgentBackupModels',
  );
  const { t } = useText();
  const accountName = useProviderAccountName();
  const record = useAgentHostRecord(address, 'backup-models');
  const models = useAgentModels(serverId, available && canManage);
  const { accounts, isAwaited } = useProviderAccounts(
    { id: agentId, serverId },
    available && canManage,
  );

  const editorOf = (): BackupModelEditor | null => {
    if (!agent || !record.value) return null;
    const { backupModels, usageLimitReturn } = record.value;
    const { automatic, order } = backupModels ?? NOTHING;
    const offered = { models: models.data, accounts };
    const names = { t, accountName };
    const own = ownModelOf(agent, usageLimitReturn, accounts);
    return {
      automatic,
      order,
      ownModel: own ? modelName(own, offered) : (agent.model ?? ''),
      entries: order.map((choice) => backupModelOption(choice, offered, names)),
      addable: addableModels(own ? [own, ...order] : order, offered, names),
      save: (edit) =>
        record.set((latest) => {
          const held = latest.backupModels ?? NOTHING;
          const next = { ...held, ...edit(held) };
          return { backupModels: isSame(next, NOTHING) ? null : next };
        }),
    };
  };
  return {
    canManage,
    record,
    models,
    // The accounts are part of the names, and must not come late.
    state: isAwaited ? ('loading' as const) : record.state,
    editor: isAwaited ? null : editorOf(),
  };
}

/*
 * Gives the backup model pages their common frame: it loads the record and the models, works out
 * who may manage them, and passes the results to the page through a render function. That function
 * runs once there is an editor and, for a page that needs the models, once their data has arrived
 * too.
 */
import type { ReactNode } from 'react';
import { adminRefusal, readState, stateOfAll } from '#/features/pages/model/page-state';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { type BackupModelEditor, useBackupModelEditor } from '../model/use-backup-model-editor';
import { AgentPageScreen } from './agent-page-screen';

type Content = {
  agent: WorkspaceAgent;
  editor: BackupModelEditor;
  /**
   * The whole query, not just its data, so that a page can show a failed load and fetch again.
   */
  models: ReturnType<typeof useBackupModelEditor>['models'];
  available: boolean;
  /** Something can be changed now. */
  enabled: boolean;
};

/** The frame of the two pages about the backup models of an agent. */
export function AgentBackupModelsPage({
  title,
  needsModels = false,
  children,
}: {
  title: MobileKey;
  /** There is nothing to show without what the server offers. */
  needsModels?: boolean;
  children: (content: Content) => ReactNode;
}) {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { agent: known, serverId, host, available } = useAgentPage();
  // The agent known so far is passed in as well, and may still be missing while the page loads.
  const { canManage, record, models, state, editor } = useBackupModelEditor(
    { agentId, serverId, available },
    known,
  );
  // Stricter than available: a save in progress turns the controls off although the server can be
  // reached.
  const enabled = available && !record.isBusy;
  return (
    <AgentPageScreen
      title={t(title)}
      allowed={canManage}
      data={needsModels ? stateOfAll([state, readState(models)]) : state}
      texts={{
        refused: adminRefusal(host?.role, 'mobile.agent.host.unsupported'),
        failed: 'mobile.agent.backupModels.readFailed',
      }}
      form={record}
      onRefresh={() => Promise.all([record.retry(), models.refetch()])}
    >
      {({ agent }) =>
        editor &&
        (models.data || !needsModels) &&
        children({ agent, editor, models, available, enabled })
      }
    </AgentPageScreen>
  );
}

import { useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

export type WorkflowCommands = {
  togglePin(workflowId: string): void;
  /** Gives the id of the new run, or null when it did not start. Never fails. */
  run(workflowId: string): Promise<string | null>;
  edit(workflowId: string): void;
  create(): void;
  open(workflowId: string): void;
  openRuns(workflowId: string): void;
  /** Without a run, the newest one. */
  openRun(workflowId: string, runId?: string): void;
};

/** What the user can do with the workflows of a host. */
export function useWorkflowCommands(serverId: string): WorkflowCommands {
  const { toggleWorkflowPin, startWorkflowRun } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();

  const openEditor = (workflow: { workflowId?: string }) => {
    haptics.impact('soft');
    router.push({ pathname: '/workflow-editor', params: { serverId, ...workflow } });
  };
  return {
    togglePin(workflowId) {
      haptics.selection();
      toggleWorkflowPin(workflowId, serverId);
    },
    async run(workflowId) {
      haptics.impact();
      try {
        const { run } = await startWorkflowRun(workflowId, serverId);
        for (const queryKey of [
          queryKeys.workflowList(scope, serverId),
          queryKeys.workflow(scope, serverId, workflowId),
        ]) {
          void queryClient.invalidateQueries({ queryKey });
        }
        return run.id;
      } catch (error) {
        const { t, errorMessage } = currentText();
        haptics.notification('error');
        showFailureAlert(
          error,
          'other',
          t('mobile.workflow.alert.runFailedTitle'),
          errorMessage(error, t('mobile.workflow.alert.runFailedBody')),
        );
        return null;
      }
    },
    edit: (workflowId) => openEditor({ workflowId }),
    create: () => openEditor({}),
    open: (workflowId) =>
      router.push({ pathname: '/server-workflows/workflow', params: { serverId, workflowId } }),
    openRuns: (workflowId) =>
      router.push({ pathname: '/server-workflows/runs', params: { serverId, workflowId } }),
    openRun: (workflowId, runId) =>
      router.push({
        pathname: '/server-workflows/run',
        params: { serverId, workflowId, ...(runId && { runId }) },
      }),
  };
}

import { useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';

export type WorkflowCommands = {
  togglePin(workflowId: string): void;
  /** Gives the id of the new run, or null when none did start, as while another is starting. Never fails. */
  run(workflowId: string): Promise<string | null>;
  isStarting(workflowId: string): boolean;
  edit(workflowId: string): void;
  create(): void;
  open(workflowId: string): void;
  openRuns(workflowId: string): void;
  /** Without a run, the newest one. */
  openRun(workflowId: string, runId?: string): void;
};

/** What the user can do with the workflows of a server. */
export function useWorkflowCommands(serverId: string): WorkflowCommands {
  const { toggleWorkflowPin, startWorkflowRun } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const change = useChange();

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
      let runId: string | null = null;
      const start = async () => {
        try {
          runId = (await startWorkflowRun(workflowId, serverId)).run.id;
        } finally {
          // Also after a failure: when only the answer got lost, the run is there to be seen.
          for (const queryKey of [
            queryKeys.workflowList(scope, serverId),
            queryKeys.workflow(scope, serverId, workflowId),
          ]) {
            void queryClient.invalidateQueries({ queryKey });
          }
        }
      };
      await change.run(start, {
        about: workflowId,
        alert: 'mobile.workflow.alert.runFailedTitle',
        failed: 'mobile.workflow.alert.runFailedBody',
        isFelt: (end) => end === 'error',
      });
      return runId;
    },
    isStarting: change.isBusyWith,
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

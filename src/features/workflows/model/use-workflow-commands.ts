/*
 * Gathers what a screen can do with the workflows of one server: pin, start and open them.
 * Starting is handed to `useStartRun`, so its promise still gives the id of the new run or null.
 * The rest toggles the pin or pushes a route, with `serverId` among the params of each.
 */
import { router } from 'expo-router';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { haptics } from '#/shared/lib/haptics';
import { type StartRun, useStartRun } from './use-start-run';

export type WorkflowCommands = {
  togglePin(workflowId: string): void;
  run: StartRun['start'];
  isStarting: StartRun['isStarting'];
  edit(workflowId: string): void;
  create(): void;
  open(workflowId: string): void;
  openRuns(workflowId: string): void;
  /** Without a run, the newest one. */
  openRun(workflowId: string, runId?: string): void;
};

/** What the user can do with the workflows of a server. */
export function useWorkflowCommands(serverId: string): WorkflowCommands {
  const { toggleWorkflowPin } = useMobileWorkspaceActions();
  const { start, isStarting } = useStartRun(serverId);

  // Editing and creating share one route. Creating passes an empty object, so the params hold no
  // `workflowId` at all.
  const openEditor = (workflow: { workflowId?: string }) => {
    haptics.impact('soft');
    router.push({ pathname: '/workflow-editor', params: { serverId, ...workflow } });
  };
  return {
    togglePin(workflowId) {
      haptics.selection();
      toggleWorkflowPin(workflowId, serverId);
    },
    run(workflowId) {
      haptics.impact();
      return start(workflowId);
    },
    isStarting,
    edit: (workflowId) => openEditor({ workflowId }),
    create: () => openEditor({}),
    open: (workflowId) =>
      router.push({ pathname: '/server-workflows/workflow', params: { serverId, workflowId } }),
    openRuns: (workflowId) =>
      router.push({ pathname: '/server-workflows/runs', params: { serverId, workflowId } }),
    // An absent or empty `runId` spreads nothing, so the key is left out of the params rather than
    // set to undefined.
    openRun: (workflowId, runId) =>
      router.push({
        pathname: '/server-workflows/run',
        params: { serverId, workflowId, ...(runId && { runId }) },
      }),
  };
}

import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { useWorkflowList } from './use-workflow-list';

const NO_PINS: readonly string[] = [];

/** In the order in which they were pinned. */
export const usePinnedWorkflowIds = (serverId: string): readonly string[] =>
  useMobileWorkspaceSelector(({ pinnedWorkflowIds }) => pinnedWorkflowIds.get(serverId) ?? NO_PINS);

export type PinnedWorkflowsSummary = {
  /** The server has workflows. */
  supported: boolean;
  /** How many of all its workflows wait for the user, or else run; null for none. */
  value: string | null;
  needsYou: boolean;
  /** In the order in which they were pinned. */
  pinned: WorkflowSummary[];
};

export function usePinnedWorkflows(serverId: string, enabled = true): PinnedWorkflowsSummary {
  const { t } = useText();
  const { list, supported } = useWorkflowList(serverId, enabled);
  const pinnedIds = usePinnedWorkflowIds(serverId);
  const workflows = list.data ?? [];

  const countOf = (status: 'approval' | 'running') =>
    workflows.filter(({ lastRun }) => lastRun?.status === status).length;
  const waiting = countOf('approval');
  const running = countOf('running');
  return {
    supported,
    value:
      (waiting > 0 && t('mobile.workflow.drawer.needYou', { count: waiting })) ||
      (running > 0 && t('mobile.workflow.drawer.running', { count: running })) ||
      null,
    needsYou: waiting > 0,
    pinned: pinnedIds
      .map((pinnedId) => workflows.find(({ id }) => id === pinnedId))
      .filter((workflow) => workflow !== undefined),
  };
}

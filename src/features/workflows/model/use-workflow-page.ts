import { useLocalSearchParams } from 'expo-router';
import type { PageTexts } from '#/features/pages/model/page-state';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { firstOf } from '#/shared/lib/route-parameter';

/** What all pages about workflows say when there is nothing to show. */
export const WORKFLOW_PAGE_TEXTS = {
  away: 'mobile.workflow.offline',
  refused: 'mobile.workflow.unsupported',
  gone: 'mobile.workflow.detail.gone',
} as const satisfies PageTexts;

/** What the address of a page about a workflow names. */
export function useWorkflowPage() {
  const params = useLocalSearchParams<{ workflowId?: string; runId?: string }>();
  return {
    ...useSettingsServer(),
    workflowId: firstOf(params.workflowId) ?? '',
    runId: firstOf(params.runId),
  };
}

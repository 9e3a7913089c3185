import { useLocalSearchParams } from 'expo-router';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { firstOf } from '#/shared/lib/route-parameter';

/** What the address of a page about a workflow names. */
export function useWorkflowPage() {
  const params = useLocalSearchParams<{ workflowId?: string; runId?: string }>();
  return {
    ...useSettingsServer(),
    workflowId: firstOf(params.workflowId) ?? '',
    runId: firstOf(params.runId),
  };
}

import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { useChange } from '#/shared/lib/use-change';

/** Deletes the workflow of a page, and leaves the page. */
export function useDeleteWorkflow(serverId: string, workflowId: string) {
  const { t } = useText();
  const { deleteWorkflow, listWorkflows } = useMobileWorkspaceActions();
  const { run, isBusy } = useChange();
  const page = useNavigation();
  const [isDeleted, setDeleted] = useState(false);

  return {
    async ask(name: string): Promise<void> {
      const question = {
        title: t('mobile.workflow.delete.title', { name }),
        body: t('mobile.workflow.delete.body'),
        yes: t('mobile.workflow.delete.confirm'),
      };
      if (!(await askFirst(question))) return;
      const hasWorked = await run(() => deleteWorkflow(workflowId, serverId), {
        alert: 'mobile.workflow.delete.failed',
        failed: 'mobile.workflow.alert.tryAgain',
        isFelt: () => false,
        isGone: async () => !(await listWorkflows(serverId)).some(({ id }) => id === workflowId),
      });
      // Whoever has gone on meanwhile is not taken from where they are.
      if (!hasWorked || !page.isFocused()) return;
      setDeleted(true);
      goBack();
    },
    isBusy,
    /** The page would else say, as it leaves, that its workflow is gone. */
    isGoing: isBusy || isDeleted,
  };
}

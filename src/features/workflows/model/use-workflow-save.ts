/*
 * Saves the draft in the editor and settles what can come of it. `save` sends the draft through
 * `workflowSaving`; on a conflict it hands over to `settle`, which may call `save` again with the
 * server's revision. Both give the workflow's id only once it is saved.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { askWhich } from '#/shared/lib/ask-first';
import { requestFate } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { draftFrom, type WorkflowDraft, withSaveInDoubt } from './workflow-draft';
import { useWorkflowDraft } from './workflow-draft-store';
import { type SaveMemory, workflowSaving } from './workflow-saving';

/** Saves the workflow that is being edited. */
export function useWorkflowSave(serverId: string) {
  const { t } = useText();
  const requests = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const queryKey = queryKeys.serverWorkflows(useQueryScope(), serverId);
  const { run, isBusy, error } = useChange();
  // One object for as long as the component is mounted, handed to each try, so that a later one
  // gets the same memory as those before.
  const memory = useRef<SaveMemory>({});

  /** Gives the id of the workflow once its server has it; else null. */
  const save = async (
    draft: WorkflowDraft,
    baseRevision = draft.baseRevision,
  ): Promise<string | null> => {
    const { start, graphSaved } = useWorkflowDraft.getState();
    // After a late answer, the user may have gone on typing.
    const latest = () => {
      // Compared by identity: once the store holds another graph object, the result of this save
      // no longer touches the draft.
      const now = useWorkflowDraft.getState().draft;
      return now?.graph === draft.graph ? now : null;
    };
    const { send, hasHappened, end } = workflowSaving(requests, {
      draft,
      baseRevision,
      memory: memory.current,
      onGraphSaved(revision) {
        if (latest()) graphSaved(revision);
      },
    });
    let isInDoubt = false;
    const sendNow = async () => {
      // The outcome counts as open from the moment of sending. Only an error whose fate is known
      // takes that back.
      isInDoubt = true;
      try {
        await send();
      } catch (error) {
        isInDoubt = requestFate(error) === 'unknown';
        throw error;
      }
    };
    const isSaved = await run(sendNow, {
      failed: 'mobile.workflow.editor.saveFailed',
      hasHappened,
      isGranted: () => !end.conflict,
    });
    // Looked at before `isSaved`, as a conflict is for the user to settle and not a save in doubt.
    if (end.conflict) return settle(draft, end.conflict);
    if (!isSaved || !end.savedId) {
      const failed = isInDoubt && latest();
      if (failed) start(withSaveInDoubt(failed));
      return null;
    }
    void queryClient.invalidateQueries({ queryKey });
    return end.savedId;
  };

  const settle = async (draft: WorkflowDraft, conflict: WorkflowDetail): Promise<string | null> => {
    const way = await askWhich({
      title: t('mobile.workflow.conflict.title'),
      body: t('mobile.workflow.conflict.body'),
      ways: [
        { text: t('mobile.workflow.conflict.keepMine'), way: 'mine', isHarmless: true },
        { text: t('mobile.workflow.conflict.loadSaved'), way: 'saved' },
      ],
    });
    // The draft is sent again on top of the server's revision: begun at 3 and met by 5, it is now
    // saved with 5 as its base. A further conflict asks anew.
    if (way === 'mine') return save(draft, conflict.revision);
    if (way === 'saved') {
      // A new one stays the draft of its editor, also where its server has it by now.
      const { workflowId } = draft;
      useWorkflowDraft.getState().start({ ...draftFrom(serverId, conflict), workflowId });
    }
    // Nothing was saved, whether the server's version was loaded or the question was left without
    // a choice.
    return null;
  };

  return { save, isBusy, error };
}

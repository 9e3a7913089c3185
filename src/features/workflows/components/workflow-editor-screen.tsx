/*
 * Loads a workflow, or begins a new one, and lets the user edit it as a draft that lives in a
 * store shared with the step pages. The draft feeds the problem check, which decides whether it
 * can be saved, and the page shows the first problem with a way to its step. After a successful
 * save the editor leaves through the discard guard and, for a new workflow, opens what was made.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { openPage } from '#/shared/lib/open-page';
import { firstOf } from '#/shared/lib/route-parameter';
import { useDiscardGuard } from '#/shared/lib/use-discard-guard';
import { Field } from '#/ui/blocks/field';
import { List, Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Fieldset, useDisabled } from '#/ui/primitives/fieldset';
import type { DraftProblems } from '../model/draft-problems';
import { useDraftProblems } from '../model/use-draft-problems';
import { useEditedDraft } from '../model/use-edited-draft';
import { useWorkflowCommands } from '../model/use-workflow-commands';
import { useWorkflowDetail } from '../model/use-workflow-detail';
import { WORKFLOW_PAGE_TEXTS } from '../model/use-workflow-page';
import { useWorkflowSave } from '../model/use-workflow-save';
import type { WorkflowDraft } from '../model/workflow-draft';
import { useWorkflowDraft } from '../model/workflow-draft-store';
import { stepHref } from './editor-step-row';
import { WorkflowEditorSteps } from './workflow-editor-steps';

/** Where a workflow is made and changed, as a list of steps. */
export function WorkflowEditorScreen() {
  const { serverId } = useSettingsServer();
  const { workflowId } = useLocalSearchParams<{ workflowId?: string }>();
  // Null when the route names no workflow, which WorkflowEditor takes as a new one.
  const id = firstOf(workflowId);
  // What was typed for one workflow never reaches another.
  return <WorkflowEditor key={`${serverId} ${id}`} serverId={serverId} workflowId={id} />;
}

type Props = {
  serverId: string;
  /** Null for a new one. */
  workflowId: string | null;
};

function WorkflowEditor({ serverId, workflowId }: Props) {
  const { t } = useText();
  const isNew = workflowId === null;
  // Hooks can't be skipped, so a new workflow asks for the detail with an empty id. Its state is
  // then left out of the obstacle below.
  const { detail, state, isFetching, refetch } = useWorkflowDetail(serverId, workflowId ?? '');
  // An old one would only lead to a conflict.
  const latest = isFetching ? undefined : detail;
  const { draft, isChanged } = useEditedDraft({ serverId, workflowId, detail: latest });
  // The detail can be ready before the draft is made from it, as during a refetch. This gap counts
  // as loading, so the page doesn't pass for ready with nothing to edit.
  const isComing = state === 'ready' && !draft;
  const { canUseWorkflows: allowed } = useServerChecks(serverId, 'canUseWorkflows');
  const data = isComing ? 'loading' : state;
  const obstacle = useObstacle(serverId, { allowed, data: isNew ? 'ready' : data });

  const { open } = useWorkflowCommands(serverId);
  // Takes over from saving.isBusy when the save has ended, so the form stays busy until the page
  // is gone.
  const [isLeaving, setLeaving] = useState(false);
  const saving = useWorkflowSave(serverId);
  const isBusy = saving.isBusy || isLeaving;
  const guard = useDiscardGuard(isChanged, isBusy);
  // Without problems, first is undefined rather than null, and the strict comparison in canSave
  // keeps saving off. A new draft that nobody has touched shows its first problem only if that
  // belongs to a node, so an empty form doesn't open with a complaint about itself.
  const problems = useDraftProblems(draft);
  // Without a draft or a saved id it ends here and the editor stays open with what was typed.
  const save = async () => {
    const savedId = draft && (await saving.save(draft));
    if (!savedId) return;
    setLeaving(true);
    // Going back comes first, so that the page of the new workflow takes the editor's place and
    // its back button doesn't lead into the editor. A changed workflow needs only the way back.
    guard.leave(() => {
      goBack();
      if (isNew) open(savedId);
    });
  };

  return (
    <SettingsPage
      title={t(`mobile.workflow.editor.${isNew ? 'newTitle' : 'title'}`)}
      saveLabel={t(`mobile.workflow.editor.${isNew ? 'create' : 'save'}`)}
      obstacle={obstacle}
      texts={{ ...WORKFLOW_PAGE_TEXTS, failed: 'mobile.workflow.detail.loadFailed' }}
      onRetry={refetch}
      form={{
        isKnown: draft !== null,
        isChanged: isChanged || isNew,
        canSave: problems?.first === null,
        isBusy,
        // A late answer may have told that it is saved after all.
        error: isChanged ? saving.error : null,
        save,
      }}
    >
      {draft && problems && (
        <>
          <Fieldset disabled={draft.mode === 'read-only'}>
            <Field
              label={t('mobile.workflow.editor.name')}
              value={draft.title}
              maxLength={INPUT_LIMITS.workflowTitle}
              autoFocus={isNew}
              onChangeText={useWorkflowDraft.getState().setTitle}
            />
          </Fieldset>
          {(isChanged || problems.first?.nodeId) && (
            <ProblemRow draft={draft} problems={problems} />
          )}
          <WorkflowEditorSteps draft={draft} problems={problems.steps} />
        </>
      )}
    </SettingsPage>
  );
}

/** What has to be put right first, and the way to it. */
function ProblemRow({ draft, problems }: { draft: WorkflowDraft; problems: DraftProblems }) {
  const { t } = useText();
  const isOff = useDisabled();
  const { first, steps } = problems;
  if (!first) return null;
  // A problem that belongs to no node finds nothing here. The row then only tells of it, with
  // neither a chevron nor a press.
  const node = draft.graph.nodes.find(({ id }) => id === first.nodeId);
  return (
    <List>
      <Row
        title={first.text}
        subtitle={
          steps.size > 1 ? t('mobile.workflow.problem.more', { count: steps.size - 1 }) : undefined
        }
        wrap
        leading={<IconTile glyph={GLYPHS.xmarkCircle} tone="bad" />}
        chevron={node !== undefined}
        disabled={isOff}
        onPress={node && (() => openPage(stepHref(node)))}
      />
    </List>
  );
}

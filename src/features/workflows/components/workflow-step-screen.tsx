/*
 * Shows one node of the draft in the store, found by the id in the route: its problem, its fields
 * and, in outline mode, the actions on it. The page follows the store, so a change to the draft
 * shows here at once. Deletion takes the node away while the page still needs it, so a copy is put
 * in local state first and stands in from then on.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { firstOf } from '#/shared/lib/route-parameter';
import { Note } from '#/ui/blocks/cards';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { Fieldset } from '#/ui/primitives/fieldset';
import { useDraftProblems } from '../model/use-draft-problems';
import { STEP_ACTIONS, stepActions, useStepChange } from '../model/use-step-actions';
import type { WorkflowDraft } from '../model/workflow-draft';
import { useWorkflowDraft } from '../model/workflow-draft-store';
import { kindLabel } from '../model/workflow-labels';
import type { WorkflowOutline } from '../model/workflow-outline';
import { WorkflowStepFields } from './workflow-step-fields';

/** One step of the workflow that is being edited. All changes are in the draft at once. */
export function WorkflowStepScreen() {
  const { t } = useText();
  const nodeId = firstOf(useLocalSearchParams<{ nodeId?: string }>().nodeId);
  const draft = useWorkflowDraft((state) => state.draft);
  const node = draft?.graph.nodes.find(({ id }) => id === nodeId);
  // Stays to be seen while the screen goes with it.
  const [deleted, setDeleted] = useState<Shown | null>(null);
  // The live node wins over the copy, so if a deletion fails, the page goes on showing the real
  // one. Only with neither is the step reported as gone.
  const shown = draft && node ? { draft, node } : deleted;
  if (!shown) {
    return (
      <SettingsPage
        title={t('mobile.workflow.editor.step')}
        obstacle="gone"
        texts={{ gone: 'mobile.workflow.step.gone' }}
      />
    );
  }
  const { serverId, mode, outline } = shown.draft;
  return (
    <SettingsPage title={kindLabel(shown.node.kind, t)} hasFields>
      <Problem {...shown} />
      <Fieldset disabled={mode === 'read-only'}>
        <WorkflowStepFields node={shown.node} serverId={serverId} />
      </Fieldset>
      {outline && mode === 'outline' && (
        <StepActions outline={outline} node={shown.node} onDelete={() => setDeleted(shown)} />
      )}
    </SettingsPage>
  );
}

type Shown = { draft: WorkflowDraft; node: WorkflowNode };

function Problem({ draft, node }: Shown) {
  // Problems are worked out for the whole draft; this picks the one of this node, if there is one.
  const problem = useDraftProblems(draft)?.steps.get(node.id);
  return problem ? <Note tone="bad">{problem}</Note> : null;
}

type ActionsProps = {
  outline: WorkflowOutline;
  node: WorkflowNode;
  /** Before the step may go. */
  onDelete: () => void;
};

/** What else can be done with the step. After most of it, it's no longer the one to look at. */
function StepActions({ outline, node, onDelete }: ActionsProps) {
  const { t } = useText();
  const change = useStepChange();
  return (
    <ToolsSection>
      {stepActions(outline, node).map((action) => {
        // Adding a step has no row on this page. The others keep the order that stepActions gives.
        if (action === 'addAfter') return null;
        const { label, glyph } = STEP_ACTIONS[action];
        const run = async () => {
          // Must come before the await: once the node has left the draft there is nothing to fall
          // back on, and the page would turn to "gone" while it closes.
          if (action === 'delete') onDelete();
          const isDone = await change(action, node);
          // A moved step is still the one on the page, so the page stays, as it does when the
          // change wasn't made.
          if (isDone && action !== 'moveUp' && action !== 'moveDown') goBack();
        };
        return action === 'delete' ? (
          <DestructiveRow key={action} title={t(label)} onPress={run} />
        ) : (
          <Row key={action} title={t(label)} leading={<IconTile glyph={glyph} />} onPress={run} />
        );
      })}
    </ToolsSection>
  );
}

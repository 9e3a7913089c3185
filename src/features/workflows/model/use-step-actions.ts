/*
 * Decides which actions a step of the draft offers, and carries them out on the draft store.
 * `stepActions` goes by the list of the outline in which the step stands, while `useStepChange`
 * gives a function that runs one chosen action. "addAfter" is offered but not carried out here, so
 * the caller has to handle it.
 */
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useWorkflowDraft } from './workflow-draft-store';
import { canMove, outlineListOf, type WorkflowOutline } from './workflow-outline';

export type StepAction = 'moveUp' | 'moveDown' | 'duplicate' | 'addAfter' | 'connect' | 'delete';

/**
 * Being a `Record` over `StepAction`, this fails to compile when an action is added without its
 * label and glyph.
 */
export const STEP_ACTIONS: Record<StepAction, { label: MobileKey; glyph: IconGlyph }> = {
  moveUp: { label: 'mobile.workflow.editor.moveUp', glyph: GLYPHS.arrowUpward },
  moveDown: { label: 'mobile.workflow.editor.moveDown', glyph: GLYPHS.arrowDownward },
  duplicate: { label: 'mobile.workflow.editor.duplicate', glyph: GLYPHS.copy },
  addAfter: { label: 'mobile.workflow.editor.addAfter', glyph: GLYPHS.plus },
  connect: { label: 'mobile.workflow.editor.connect', glyph: GLYPHS.plus },
  delete: { label: 'mobile.workflow.editor.delete', glyph: GLYPHS.trash3 },
};

/** What can be done with a step where it stands. The condition stands in no list, and can only go. */
export function stepActions(outline: WorkflowOutline, { id, kind }: WorkflowNode): StepAction[] {
  const list = outlineListOf(outline, id);
  if (list === null) return ['delete'];
  if (list === 'loose') return kind === 'condition' ? ['delete'] : ['connect', 'delete'];
  // A step that can move neither way keeps the last three, in this order.
  return [
    ...(canMove(outline, id, -1) ? ['moveUp' as const] : []),
    ...(canMove(outline, id, 1) ? ['moveDown' as const] : []),
    'duplicate',
    'addAfter',
    'delete',
  ];
}

/** Does with a step of the draft what can be done at once. Gives false after a change of mind. */
export function useStepChange() {
  const { t } = useText();

  const mayDelete = async (outline: WorkflowOutline): Promise<boolean> => {
    // Counts the steps on both paths: two under yes and one under no give 3. With empty paths, the
    // plain text is used.
    const count = outline.yes.length + outline.no.length;
    return askFirst({
      title: t('mobile.workflow.editor.deleteConditionTitle'),
      body:
        count > 0
          ? t('mobile.workflow.editor.deleteConditionPaths', { count })
          : t('mobile.workflow.editor.deleteConditionBody'),
      yes: t('mobile.workflow.editor.delete'),
    });
  };

  return async (action: Exclude<StepAction, 'addAfter'>, node: WorkflowNode): Promise<boolean> => {
    // Read at the time of the call, without subscribing, so that the hook doesn't draw its
    // component again with each change of the draft.
    const { draft, move, duplicate, connect, remove } = useWorkflowDraft.getState();
    if (!draft?.outline) return false;
    // Only deleting a condition asks first; a no leaves the draft as it is and gives false.
    // Deleting another step, or connecting one, is just felt.
    if (action === 'delete' && node.kind === 'condition') {
      if (!(await mayDelete(draft.outline))) return false;
    } else if (action === 'delete' || action === 'connect') haptics.selection();
    if (action === 'moveUp') move(node.id, -1);
    if (action === 'moveDown') move(node.id, 1);
    if (action === 'duplicate') duplicate(node.id);
    if (action === 'connect') connect(node.id);
    if (action === 'delete') remove(node.id);
    return true;
  };
}

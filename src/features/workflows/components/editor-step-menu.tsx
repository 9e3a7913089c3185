/*
 * Turns the choices that stepActions gives for the menu's target into an action sheet. A choice of
 * addAfter goes to the page for adding a step, with the place for the new one in its route
 * parameters. The other choices are handed to the function from useStepChange together with the
 * node.
 */
import { useState } from 'react';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import type { RowMenu } from '#/shared/lib/use-row-menu';
import { ActionSheet } from '#/ui/blocks/sheet';
import {
  STEP_ACTIONS,
  type StepAction,
  stepActions,
  useStepChange,
} from '../model/use-step-actions';
import { type ServerAgents, stepLabel } from '../model/workflow-labels';
import { outlineListOf, type WorkflowOutline } from '../model/workflow-outline';

type Props = {
  menu: RowMenu<WorkflowNode>;
  outline: WorkflowOutline;
  agents: ServerAgents;
};

/** What can be done with a step without opening it. */
export function EditorStepMenu({ menu, outline, agents }: Props) {
  const { t } = useText();
  const change = useStepChange();
  const node = menu.target;
  // What is chosen changes the outline: the menu slides out with what it has offered.
  const [offered, setOffered] = useState(outline);
  // Setting state while rendering makes React run this component again at once. The second pass
  // finds both outlines identical, so it ends there.
  if (menu.isOpen && offered !== outline) setOffered(outline);
  const addAfter = (nodeId: string) => {
    const list = outlineListOf(outline, nodeId);
    if (list === null || list === 'loose') return;
    // For the second step of a list indexOf gives 1, so the page gets index 2, the place right
    // behind it.
    const index = outline[list].indexOf(nodeId) + 1;
    openPage({ pathname: '/workflow-editor/add', params: { list, index } });
  };
  return (
    <ActionSheet
      visible={menu.isOpen}
      title={node ? stepLabel(node, agents, t) : undefined}
      actions={
        node
          ? stepActions(menu.isOpen ? outline : offered, node).map((action) => {
              const { label, glyph } = STEP_ACTIONS[action];
              return { key: action, label: t(label), glyph, destructive: action === 'delete' };
            })
          : []
      }
      onClose={menu.close}
      onSelect={(key) => {
        const action = key as StepAction;
        if (!node) return;
        if (action === 'addAfter') addAfter(node.id);
        else void change(action, node);
      }}
    />
  );
}

/*
 * Draws one node of the edited workflow as a row and decides where a press on it leads: stepHref
 * sends a trigger to its own page and other kinds to the step page. The row with a menu gets a
 * button for it, and a long press opens the same menu. Without a menu, a row that opens shows a
 * chevron instead.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Icon } from '#/ui/primitives/icon';
import { SIZES } from '#/ui/tokens';
import { type ServerAgents, stepLabel, stepText, triggerType } from '../model/workflow-labels';
import { WorkflowKindTile } from './workflow-kind-tile';

/** Where a step is edited. */
export const stepHref = ({ id: nodeId, kind }: WorkflowNode): Href => ({
  pathname: kind === 'trigger' ? '/workflow-editor/trigger' : '/workflow-editor/step',
  params: { nodeId },
});

type Props = {
  node: WorkflowNode;
  agents: ServerAgents;
  /** Its fields can be changed here. */
  editable: boolean;
  problem?: string;
  /** For a step that can go or move: opens what can be done with it. */
  onMenu?: (node: WorkflowNode) => void;
};

const SHOWN_LINES = 2;

/** One step of a workflow that is being edited. */
export const EditorStepRow = memo(function EditorStepRow({
  node,
  agents,
  editable,
  problem,
  onMenu,
}: Props) {
  const text = useText();
  const { t } = text;
  const isOff = useDisabled();
  const label = stepLabel(node, agents, t);
  // A trigger opens its page even when its fields can't be changed here. Other steps that aren't
  // editable get no press and no chevron, and their summary is replaced by a fixed text.
  const opens = editable || node.kind === 'trigger';
  const summary = opens ? stepText(node, text) : t('mobile.workflow.step.computerOnly');
  // Stays undefined without onMenu, which takes away the long press and lets the trailing place
  // fall back to the chevron.
  const openMenu =
    onMenu &&
    (() => {
      haptics.longPress();
      onMenu(node);
    });
  return (
    <ControlRow
      title={label}
      subtitle={summary}
      subtitleLines={SHOWN_LINES}
      error={problem}
      leading={<WorkflowKindTile kind={node.kind} trigger={triggerType(node)} />}
      trailing={
        openMenu ? (
          <IconButton
            variant="plain"
            glyph={GLYPHS.dotsThree}
            label={t('mobile.workflow.editor.stepMenu', { step: label })}
            disabled={isOff}
            onPress={openMenu}
          />
        ) : (
          opens && <Icon glyph={GLYPHS.chevronRight} tone="text3" size={SIZES.iconSmall} />
        )
      }
      accessibilityLabel={`${label}, ${problem ?? summary}`}
      disabled={isOff}
      onPress={opens ? () => openPage(stepHref(node)) : undefined}
      onLongPress={openMenu}
    />
  );
});

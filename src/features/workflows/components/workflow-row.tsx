/*
 * Renders a workflow as a pressable list row with its title, a line about its last run and a
 * bookmark when it is pinned. A press and a long press both hand the workflow's id to the parent,
 * so the row itself neither navigates nor changes anything.
 */
import { memo } from 'react';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { useTightRows } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { runStatusTone } from '../model/run-status-tone';
import { lastRunText } from '../model/run-texts';

type Props = {
  workflow: WorkflowSummary;
  pinned: boolean;
  /**
   * Both callbacks take the id, so a parent can pass the same functions to all its rows; memo can
   * then skip the rows whose props are unchanged.
   */
  onOpen: (workflowId: string) => void;
  /** The user has held the row. */
  onActions: (workflowId: string) => void;
};

/** A workflow in the list of its server. */
export const WorkflowRow = memo(function WorkflowRow({
  workflow,
  pinned,
  onOpen,
  onActions,
}: Props) {
  const text = useText();
  const { id, title, lastRun } = workflow;
  // Built once because it is used twice: as the subtitle and in the accessibility label.
  const lastRunLine = lastRunText(workflow, text);
  // When tight, the title may wrap and the subtitle loses its limit of one line.
  const isTight = useTightRows();
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.hierarchy} />}
      title={title}
      subtitle={
        <Text
          variant="caption"
          tone={runStatusTone(lastRun?.status)}
          numberOfLines={isTight ? undefined : 1}
        >
          {lastRunLine}
        </Text>
      }
      wrap={isTight}
      trailing={pinned && <Icon glyph={GLYPHS.bookmark} tone="text3" size={SIZES.iconSmall} />}
      chevron
      accessibilityLabel={`${title}, ${lastRunLine}`}
      accessibilityHint={text.t('mobile.workflow.list.rowHint')}
      onPress={() => onOpen(id)}
      onLongPress={() => onActions(id)}
    />
  );
});

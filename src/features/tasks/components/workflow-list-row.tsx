/*
 * Draws one workflow as a row with its title, its number of steps and its last run, and reports
 * its id when pressed.
 */
import { memo } from 'react';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { lastRunText } from '#/features/workflows/model/run-texts';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';

type Props = { workflow: WorkflowSummary; onOpen: (workflowId: string) => void };

/** A workflow in a list. */
export const WorkflowListRow = memo(function WorkflowListRow({ workflow, onOpen }: Props) {
  // The whole bundle is kept, not just `t`, because `lastRunText` takes it.
  const text = useText();
  const { t } = text;
  const { id, title, steps } = workflow;
  const subtitle = t('mobile.home.tasks.workflowDetail', {
    steps: t('mobile.workflow.detail.steps', { count: steps }),
    lastRun: lastRunText(workflow, text),
  });
  // `memo` can skip a redraw only while the caller passes the same `workflow` and `onOpen`.
  // `useLargeText` is a hook and must run on each render, so it stands left of `||`; the 2 applies
  // when it gives nothing truthy.
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.nodes} />}
      title={title}
      subtitle={subtitle}
      wrap={useLargeText() || 2}
      chevron
      accessibilityLabel={`${title}, ${subtitle}`}
      accessibilityHint={t('mobile.workflow.list.rowHint')}
      onPress={() => onOpen(id)}
    />
  );
});

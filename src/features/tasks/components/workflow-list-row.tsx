import { memo } from 'react';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { RUN_STATUS_LABEL } from '#/features/workflows/model/workflow-labels';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import { useText } from '#/i18n/text-bundle';
import { IconTile, Row } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';

type Props = { workflow: WorkflowSummary; onOpen: (workflowId: string) => void };

/** A workflow in a list. */
export const WorkflowListRow = memo(function WorkflowListRow({ workflow, onOpen }: Props) {
  const { t, format } = useText();
  const { id, title, steps, lastRun } = workflow;
  const subtitle = t('mobile.home.tasks.workflowDetail', {
    steps: t('mobile.workflow.detail.steps', { count: steps }),
    lastRun: lastRun
      ? t('mobile.workflow.list.lastRun', {
          status: t(RUN_STATUS_LABEL[lastRun.status]),
          time: formatUpdatedAt(lastRun.at, format),
        })
      : t('mobile.workflow.list.neverRun'),
  });
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.nodes} />}
      title={title}
      subtitle={subtitle}
      wrap={useLargeText()}
      chevron
      accessibilityLabel={`${title}, ${subtitle}`}
      accessibilityHint={t('mobile.workflow.list.rowHint')}
      onPress={() => onOpen(id)}
    />
  );
});

/*
 * Renders a workflow run as a list row: its number as the title, a status line in the tone of that
 * status, and the run's error below it if there is one. A press passes the run's id to the parent.
 */
import { memo } from 'react';
import type { WorkflowRunDetail } from '#/contracts/automation/workflow-runs';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { useTightRows } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { runStatusTone } from '../model/run-status-tone';
import { runText } from '../model/run-texts';

type Props = { detail: WorkflowRunDetail; onOpen: (runId: string) => void };

/** One run in a list. */
export const WorkflowRunRow = memo(function WorkflowRunRow({ detail: { run }, onOpen }: Props) {
  const text = useText();
  const title = text.t('mobile.workflow.run.title', { number: run.number });
  // Read out together with the title as the row's label. The error below is cut at two lines,
  // while this line is cut at one unless rows are tight.
  const meta = runText(run, text);
  return (
    <Row
      title={title}
      subtitle={
        <>
          <Text
            variant="caption"
            tone={runStatusTone(run.status)}
            numberOfLines={useTightRows() ? undefined : 1}
          >
            {meta}
          </Text>
          {run.error && (
            <Text variant="caption" tone="bad" numberOfLines={2}>
              {text.sourceText(run.error)}
            </Text>
          )}
        </>
      }
      chevron
      accessibilityLabel={`${title}, ${meta}`}
      onPress={() => onOpen(run.id)}
    />
  );
});

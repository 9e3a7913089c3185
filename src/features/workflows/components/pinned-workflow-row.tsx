/*
 * Shows one workflow with the state of its last run and picks the trailing control from it. The
 * choice goes in a fixed order: a start under way, a run that goes on, a run that waits for
 * approval, and otherwise the play button. The row itself can be pressed too, and leads to the
 * workflow or to the waiting run.
 */
import { memo } from 'react';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { runStatusTone } from '../model/run-status-tone';
import { lastRunText } from '../model/run-texts';
import { useWorkflowCommands } from '../model/use-workflow-commands';

type Props = { serverId: string; workflow: WorkflowSummary };

/** Among the tools of a server: starts the workflow, or leads to the run that goes on or waits. */
export const PinnedWorkflowRow = memo(function PinnedWorkflowRow({ serverId, workflow }: Props) {
  const text = useText();
  const { t } = text;
  const { open, openRun, run, isStarting } = useWorkflowCommands(serverId);
  const { id, title, lastRun } = workflow;
  const starts = isStarting(id);
  const waits = lastRun?.status === 'approval';
  // A run that is stopping still counts as going on, so the play button stays away until its
  // status changes.
  const runs = lastRun?.status === 'running' || lastRun?.status === 'stopping';
  const subtitle = waits ? t('mobile.workflow.drawer.review') : lastRunText(workflow, text);

  // Returns a press handler rather than opening at once. Both open and openRun are called with the
  // id of the workflow, not with that of a run.
  const openPage = (page: (workflowId: string) => void) => () => {
    haptics.impact('soft');
    page(id);
  };
  // The start comes first because lastRun may still describe an earlier run, whose status would
  // otherwise bring back a button.
  const action = () => {
    if (starts) return <Spinning label={t('mobile.workflow.detail.starting')} />;
    if (runs) {
      return (
        <IconButton
          glyph={GLYPHS.spinner3}
          label={t('mobile.workflow.drawer.showRun', { name: title })}
          onPress={openPage(openRun)}
        />
      );
    }
    if (waits) {
      return (
        <IconButton
          glyph={GLYPHS.shieldCheck}
          tone="warn"
          label={t('mobile.workflow.drawer.reviewNamed', { name: title })}
          onPress={openPage(openRun)}
        />
      );
    }
    return (
      <IconButton
        glyph={GLYPHS.play}
        label={t('mobile.workflow.drawer.runNamed', { name: title })}
        onPress={() => run(id)}
      />
    );
  };
  return (
    <ControlRow
      leading={<IconTile glyph={GLYPHS.hierarchy} tone={waits ? 'warn' : 'default'} />}
      title={title}
      subtitle={subtitle}
      subtitleTone={starts ? 'accentText' : runStatusTone(lastRun?.status)}
      accessibilityLabel={`${title}, ${subtitle}`}
      trailing={action()}
      onPress={openPage(waits ? openRun : open)}
    />
  );
});

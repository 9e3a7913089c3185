/*
 * Lists the workflows of a server and offers to open, pin, run, edit or create one. The screen
 * loads the list and decides what stands in its way; the sections below it split the rows and
 * share one action sheet. A long press on a row picks the workflow for that sheet, and the key of
 * the chosen action is also the name of the command that gets the workflow's id.
 */
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useRowMenu } from '#/shared/lib/use-row-menu';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ActionSheet } from '#/ui/blocks/sheet';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { usePinnedWorkflowIds } from '../model/use-pinned-workflows';
import { useWorkflowCommands, type WorkflowCommands } from '../model/use-workflow-commands';
import { useWorkflowList } from '../model/use-workflow-list';
import { WORKFLOW_PAGE_TEXTS } from '../model/use-workflow-page';
import { isActiveRun } from '../model/workflow-labels';
import { WorkflowRow } from './workflow-row';

/** All workflows of a server, first those that run or wait. */
export function WorkflowsScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { list, supported } = useWorkflowList(serverId);
  const obstacle = useObstacle(serverId, { allowed: supported, data: readState(list) });
  const commands = useWorkflowCommands(serverId);
  // Both ways to create a workflow, the plus button and the action of the empty state, hang on
  // this one flag.
  const canCreate = canChange(obstacle);
  return (
    <SettingsPage
      title={t('mobile.app.route.workflows')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{ ...WORKFLOW_PAGE_TEXTS, failed: 'mobile.workflow.list.loadFailed' }}
      onRefresh={list.refetch}
      right={
        canCreate && (
          <IconButton
            glyph={GLYPHS.plus}
            label={t('mobile.workflow.list.new')}
            onPress={commands.create}
          />
        )
      }
    >
      {list.data?.length === 0 && (
        <EmptyState
          glyph={GLYPHS.hierarchy}
          title={t('mobile.workflow.list.empty')}
          action={t('mobile.workflow.list.new')}
          onAction={canCreate ? commands.create : undefined}
        />
      )}
      {list.data && list.data.length > 0 && (
        <WorkflowSections serverId={serverId} workflows={list.data} commands={commands} />
      )}
    </SettingsPage>
  );
}

type SectionsProps = {
  serverId: string;
  workflows: readonly WorkflowSummary[];
  commands: WorkflowCommands;
};

/**
 * Gets a list that isn't empty, as the screen shows the empty state otherwise, so at least one of
 * the two sections appears.
 */
function WorkflowSections({ serverId, workflows, commands }: SectionsProps) {
  const { t } = useText();
  const pinnedIds = usePinnedWorkflowIds(serverId);
  const menu = useRowMenu(workflows, ({ id }) => id);
  // Empty while no row is chosen; the sheet is still rendered then, but not visible.
  const chosenId = menu.target?.id ?? '';

  // Rows hand over an id, which is looked up in the current list. If the workflow has gone from
  // it, there is no feedback and no sheet.
  const showActions = (workflowId: string) => {
    const workflow = workflows.find(({ id }) => id === workflowId);
    if (!workflow) return;
    haptics.longPress();
    menu.open(workflow);
  };
  const rowOf = (workflow: WorkflowSummary) => (
    <WorkflowRow
      key={workflow.id}
      workflow={workflow}
      pinned={pinnedIds.includes(workflow.id)}
      onOpen={commands.open}
      onActions={showActions}
    />
  );
  // Both filters ask the same question, so each workflow lands in exactly one section and keeps
  // its order from the list. One that has never run passes undefined.
  const active = workflows.filter(({ lastRun }) => isActiveRun(lastRun?.status));
  const others = workflows.filter(({ lastRun }) => !isActiveRun(lastRun?.status));
  // Only the label changes between pin and unpin; the action is togglePin either way.
  const pin = pinnedIds.includes(chosenId) ? 'unpin' : 'pin';
  // The second section is titled only when active workflows stand above it, since a single section
  // needs no telling apart. The keys of the sheet's actions must stay names of commands that take
  // a workflow id: the cast in onSelect hides a wrong one from the type checker.
  return (
    <>
      {active.length > 0 && (
        <ToolsSection title={t('mobile.workflow.list.active')}>{active.map(rowOf)}</ToolsSection>
      )}
      {others.length > 0 && (
        <ToolsSection
          title={active.length > 0 ? t('mobile.workflow.list.all') : undefined}
          footer={t('mobile.workflow.list.hint')}
        >
          {others.map(rowOf)}
        </ToolsSection>
      )}
      <ActionSheet
        visible={menu.isOpen}
        title={menu.target?.title}
        actions={[
          { key: 'togglePin', label: t(`mobile.workflow.action.${pin}`), glyph: GLYPHS.bookmark },
          { key: 'run', label: t('mobile.workflow.action.run'), glyph: GLYPHS.play },
          { key: 'edit', label: t('mobile.workflow.action.edit'), glyph: GLYPHS.pencil },
        ]}
        onClose={menu.close}
        onSelect={(action) => void commands[action as 'togglePin' | 'run' | 'edit'](chosenId)}
      />
    </>
  );
}

/*
 * Draws an array of prepared lines as one scrolling list that recycles its rows. `ThreadList`
 * gives `PulledList` the key and kind of each line and passes the refresh state and the header
 * straight through; `Line` then picks the component for that kind. Order, grouping and the `first`
 * and `last` flags come with the lines, so nothing is sorted or counted here. Presses go out
 * through the one `handlers` object.
 */
import type { ReactElement } from 'react';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { useText } from '#/i18n/text-bundle';
import { SectionLabel } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import type { ThreadListLine } from '../model/server-threads';
import { TaskRow } from './task-row';
import { WorkflowListRow } from './workflow-list-row';

const ESTIMATED_ROW = 64;

export type ThreadListHandlers = {
  openTask(task: AgentTask): void;
  showActions(task: AgentTask): void;
  openWorkflow(workflowId: string): void;
  showAllClosed(): void;
  showAllWorkflows(): void;
};

type Props = {
  lines: readonly ThreadListLine[];
  /** Absent where all threads are of one agent. */
  agentNames?: ReadonlyMap<string, string>;
  handlers: ThreadListHandlers;
  refreshing: boolean;
  onRefresh: () => void;
  /** Stands above the lines, and in their place. */
  header: ReactElement;
};

/** Threads and workflows, drawn line by line: a server may have very many. */
export function ThreadList({ lines, agentNames, handlers, ...list }: Props) {
  // Recycled rows are sorted by kind, so that a heading is not reused for a thread. The names are
  // no part of `data`, so they are passed as `extraData` as well: rows drawn before the map
  // arrived would otherwise have no reason to be drawn again.
  return (
    <PulledList
      {...list}
      data={lines}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      extraData={agentNames}
      renderItem={({ item }) => <Line line={item} agentNames={agentNames} handlers={handlers} />}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
    />
  );
}

function Line({
  line,
  agentNames,
  handlers,
}: Pick<Props, 'agentNames' | 'handlers'> & { line: ThreadListLine }) {
  const { t } = useText();
  // The cases cover each kind of `ThreadListLine`, and there is no default: a new kind needs a
  // case here to appear.
  switch (line.kind) {
    case 'task':
      return (
        <ListCell first={line.first} last={line.last}>
          <TaskRow
            task={line.task}
            agentName={agentNames?.get(line.task.agentId)}
            onOpen={handlers.openTask}
            onActions={handlers.showActions}
          />
        </ListCell>
      );
    case 'workflow':
      return (
        <ListCell first={line.first} last={line.last}>
          <WorkflowListRow workflow={line.workflow} onOpen={handlers.openWorkflow} />
        </ListCell>
      );
    // Once all archived threads are shown, `canExpand` is false: the heading stays and only its
    // right-hand label goes.
    case 'closedHeading':
      return (
        <SectionLabel
          title={t('mobile.server.threads.section.closed')}
          right={
            line.canExpand ? t('mobile.server.threads.showAll', { count: line.count }) : undefined
          }
          onPressRight={handlers.showAllClosed}
        />
      );
    case 'workflowsHeading':
      return (
        <SectionLabel
          title={t('mobile.home.tasks.tabWorkflows')}
          right={line.canExpand ? t('mobile.search.seeAll') : undefined}
          onPressRight={handlers.showAllWorkflows}
        />
      );
  }
}

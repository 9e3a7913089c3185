/*
 * Lists threads and, without an agent in the route, the server's workflows on a second tab. Tasks,
 * workflows and the notice come from hooks; the screen turns them into the lines of one
 * `ThreadList`, whose header holds the tabs and whatever stands in for missing content. A long
 * press on a thread fills the action sheet, and pulling down reloads the tasks of each agent
 * together with the workflows. A notice hides the threads, so nothing is listed beneath a reason
 * for its absence.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { threadTitle } from '#/features/agents/model/task-rules';
import { useServerThreadReads } from '#/features/agents/model/use-thread-reads';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import { useWorkflowCommands } from '#/features/workflows/model/use-workflow-commands';
import {
  useWorkflowList,
  type WorkflowListState,
} from '#/features/workflows/model/use-workflow-list';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer, useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Note } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { serverThreadsNotice, threadListLines, workflowLine } from '../model/server-threads';
import { type ServerTasks, useServerTasks } from '../model/use-server-tasks';
import { useThreadActions } from '../model/use-thread-actions';
import { ThreadList } from './thread-list';

/**
 * The order here is the order of the segments, and `Tab` is derived from it; a new entry needs a
 * label in `TAB_LABELS` too.
 */
const TABS = ['tasks', 'workflows'] as const;
const TAB_LABELS = {
  tasks: 'mobile.home.tasks.tabTasks',
  workflows: 'mobile.home.tasks.tabWorkflows',
} as const;

type Tab = (typeof TABS)[number];

/** The threads of all agents of a server with its workflows, or those of one agent. */
export function ServerTasksScreen() {
  const { t } = useText();
  const { serverId = '', agentId } = useLocalSearchParams<{
    serverId?: string;
    agentId?: string;
  }>();
  const server = useServer(serverId);
  const lists = useServerTasks(serverId, { agentId });
  const { agents, tasks, online, supported } = lists;
  const reads = useServerThreadReads(serverId, tasks);
  // The second argument is false for a single agent, whose screen has no workflows.
  const workflows = useWorkflowList(serverId, agentId === undefined);
  const { open: openWorkflow, create: createWorkflow } = useWorkflowCommands(serverId);
  const notice = useNotice(serverId, agentId, lists);

  const [chosenTab, setTab] = useState<Tab>('tasks');
  const [showsAllClosed, setShowsAllClosed] = useState(false);
  // Settles everything about workflows on this screen: the tabs, their lines among the threads and
  // their part in a refresh.
  const hasWorkflows = agentId === undefined && workflows.supported;
  // Workflows are fetched again only while they are shown and online; otherwise the callback gives
  // undefined and the refresh covers the tasks alone.
  const { refreshing, refresh } = useRefresh(serverId, lists, () =>
    hasWorkflows && workflows.online ? workflows.list.refetch() : undefined,
  );
  // The choice itself is kept, but it counts only while there are tabs. If workflows stop being
  // supported, the screen falls back to the threads instead of staying on a tab that can't be
  // left.
  const tab = hasWorkflows ? chosenTab : 'tasks';
  const agent = agents.find(({ id }) => id === agentId);
  const canStart = online && supported && agents.length > 0;
  // Without an agent, the user has to choose one in the form first. With one, the thread screen
  // opens at once, under the id that stands for a thread not yet begun.
  const start = () =>
    openPage(
      agentId === undefined
        ? { pathname: '/new-task', params: { serverId } }
        : { pathname: '/task/[taskId]', params: { serverId, agentId, taskId: DRAFT_THREAD_ID } },
    );
  const { sheet, showActions } = useActionSheet(serverId, tasks);

  const listed = workflows.list.data ?? [];
  // `workflowLine` is handed to `map` directly and so also receives the index and the array; a
  // second parameter added to it would be filled by them.
  const lines =
    tab === 'workflows'
      ? listed.map(workflowLine)
      : threadListLines({
          tasks: notice ? [] : tasks,
          showsAllClosed,
          isUnread: reads ? ({ id }) => (reads.get(id)?.unreadCount ?? 0) > 0 : undefined,
          workflows: hasWorkflows ? listed : [],
        });
  // Looks at the tasks and not at the lines, because workflows may fill the list while there is no
  // thread at all.
  const hasThreads = !notice && tasks.length > 0;
  // Becomes false where nothing can be created, and then the header has no plus button. Workflows
  // need only the connection; a thread also needs support and at least one agent.
  const create =
    tab === 'workflows'
      ? workflows.online && { label: t('mobile.workflow.list.new'), run: createWorkflow }
      : canStart && { label: t('mobile.server.threads.new'), run: start };

  return (
    <Screen
      scroll={false}
      header={
        <Header
          title={
            agent
              ? t('mobile.server.threads.agentTitle', { name: agent.name })
              : t('mobile.home.tasks.title')
          }
          subtitle={server?.name}
          back
          right={
            create && <IconButton glyph={GLYPHS.plus} label={create.label} onPress={create.run} />
          }
        />
      }
    >
      <ThreadList
        lines={lines}
        agentNames={
          agentId === undefined ? new Map(agents.map(({ id, name }) => [id, name])) : undefined
        }
        refreshing={refreshing}
        onRefresh={refresh}
        handlers={{
          // Uses the task's own agent, since the route names none while the threads of all agents
          // are listed.
          openTask: ({ id: taskId, agentId: ownerId }) =>
            openPage({
              pathname: '/task/[taskId]',
              params: { serverId, agentId: ownerId, taskId },
            }),
          showActions,
          openWorkflow,
          // Goes one way: nothing on this screen folds the closed threads again, so they stay open
          // until it is left.
          showAllClosed() {
            haptics.selection();
            setShowsAllClosed(true);
          },
          // Leads to the other tab instead of unfolding the workflows among the threads.
          showAllWorkflows: () => setTab('workflows'),
        }}
        header={
          <>
            {hasWorkflows && (
              <Segmented
                items={TABS.map((key) => ({ key, label: t(TAB_LABELS[key]) }))}
                value={tab}
                onChange={setTab}
              />
            )}
            {tab === 'workflows' ? (
              <WorkflowsState workflows={workflows} onCreate={createWorkflow} />
            ) : (
              <>
                {notice && <Note tone="warn">{notice}</Note>}
                {lists.retry && (
                  <LoadFailedNote
                    text={t('mobile.server.threads.loadFailed')}
                    onRetry={lists.retry}
                  />
                )}
                {!notice && !hasThreads && (
                  <NoThreads lists={lists} onStart={canStart ? start : undefined} />
                )}
              </>
            )}
          </>
        }
      />
      <ActionSheet {...sheet} />
    </Screen>
  );
}

/**
 * Gives the reason why threads can't be shown, or null while there is none or it is too early to
 * tell. A known server is awaited during its first connection; an unknown one counts as awaited
 * until it is known to have left.
 */
function useNotice(
  serverId: string,
  agentId: string | undefined,
  { supported, agents, tasks }: ServerTasks,
): string | null {
  const { t } = useText();
  const awayText = useAwayText();
  const server = useServer(serverId);
  const hasLeft = useServerLeft(serverId);
  // Keeps an agent list that hasn't arrived from being reported as a server without agents.
  const agentsLoaded = useServersWithAgents().has(serverId);
  // What is still to come can't be missing.
  if (server ? server.initialConnectionPending : !hasLeft) return null;
  const notice = serverThreadsNotice({ server, supported, agents, agentsLoaded, tasks });
  if (notice === 'mobile.server.threads.offline') return awayText(notice);
  // For a route that names an agent, "no agents" means that this one is missing, so the text
  // speaks of the agent and not of the server.
  const isGone = notice === 'mobile.server.threads.noAgents' && agentId !== undefined;
  return notice && t(isGone ? 'mobile.chat.agentUnavailable.title' : notice);
}

/** What can be done with the thread that the user holds. */
function useActionSheet(serverId: string, tasks: readonly AgentTask[]) {
  const { t } = useText();
  const { menu, run } = useThreadActions(serverId);
  // The sheet keeps its thread while it slides out.
  const [held, setHeld] = useState<AgentTask | null>(null);
  // Kept apart from `held`: closing changes only this, so the title and the actions don't vanish
  // during the slide.
  const [isOpen, setOpen] = useState(false);
  // Prefers the task as it is now, so the actions follow a change of state while the sheet is
  // open. Once it has left the list, the held copy serves.
  const target = tasks.find(({ id }) => id === held?.id) ?? held;
  return {
    sheet: {
      visible: isOpen,
      title: target ? threadTitle(target, t) : undefined,
      actions: target ? menu(target) : [],
      onClose: () => setOpen(false),
      onSelect: (key: string) => target && run(target, key),
    },
    showActions(task: AgentTask): void {
      haptics.longPress();
      // An empty sheet would explain nothing, so a warning says that the thread can only be
      // viewed.
      if (menu(task).length === 0) {
        showWarningAlert('team', threadTitle(task, t), t('mobile.chat.viewOnly'));
        return;
      }
      setHeld(task);
      setOpen(true);
    },
  };
}

/**
 * Marks the task query of each agent as stale, which makes TanStack Query fetch those in use
 * again. `allSettled` waits for all of them and never rejects, so one agent's failure neither cuts
 * the refresh short nor surfaces here; it also accepts the undefined of a skipped workflow reload.
 */
function useRefresh(
  serverId: string,
  { agents }: ServerTasks,
  refreshWorkflows: () => Promise<unknown> | undefined,
) {
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  return useRefreshing(() =>
    Promise.allSettled([
      ...agents.map(({ id }) =>
        queryClient.invalidateQueries({ queryKey: queryKeys.agentTasks(scope, serverId, id) }),
      ),
      refreshWorkflows(),
    ]),
  );
}

function NoThreads({ lists, onStart }: { lists: ServerTasks; onStart?: () => void }) {
  const { t } = useText();
  // Without agents, their list is still to come.
  if (!lists.ready || lists.agents.length === 0) return <Skeleton rows={4} leading="icon" />;
  // The note with the retry button already stands above, and an empty state would claim that there
  // are no threads when loading has failed.
  if (lists.retry) return null;
  // The button appears only if a thread can be started now; otherwise the text merely states that
  // the list is empty.
  return onStart ? (
    <EmptyState
      glyph={GLYPHS.flag}
      title={t('mobile.server.threads.emptyStart')}
      action={t('mobile.server.threads.new')}
      onAction={onStart}
    />
  ) : (
    <EmptyState glyph={GLYPHS.flag} title={t('mobile.server.threads.emptyList')} />
  );
}

/** In place of the workflows while there are none. */
function WorkflowsState({
  workflows: { list, online },
  onCreate,
}: {
  workflows: WorkflowListState;
  onCreate: () => void;
}) {
  const { t, errorMessage } = useText();
  const awayText = useAwayText();
  // Comes before the data, because TanStack Query keeps earlier data when a reload fails. The
  // error then stands above the workflows still listed.
  if (list.isError) {
    return (
      <ErrorState
        message={errorMessage(list.error, t('mobile.workflow.list.loadFailed'))}
        onRetry={() => void list.refetch()}
      />
    );
  }
  if (list.data) {
    // With workflows there is nothing to add, as the list draws them itself. Offline, the empty
    // state stays but loses its action.
    return list.data.length > 0 ? null : (
      <EmptyState
        glyph={GLYPHS.nodes}
        title={t('mobile.workflow.list.empty')}
        action={t('mobile.workflow.list.new')}
        onAction={online ? onCreate : undefined}
      />
    );
  }
  // Neither data nor an error: online the answer is on its way, while offline a skeleton could
  // stand for ever.
  return online ? (
    <Skeleton rows={4} leading="icon" />
  ) : (
    <Note tone="warn">{awayText('mobile.workflow.offline')}</Note>
  );
}

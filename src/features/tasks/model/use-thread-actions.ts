/*
 * Builds the menu of a thread and carries out what is picked from it. Renaming only opens a page,
 * deleting asks first, and stopping, closing and reopening go straight to `change`. That sends the
 * request, gives `runChange` a way to look whether it has happened all the same, and clears up
 * after a task that is gone. Changes are filed under the task's id, which is how `menu` and
 * `acting` know that one is under way.
 */
import { router } from 'expo-router';
import { isNotFound } from '#/base/error-reference';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { isAgentTaskActive, threadTitle } from '#/features/agents/model/task-rules';
import { useAgentTasksQuery } from '#/features/agents/model/use-agent-tasks-query';
import type { ThreadActionKey, ThreadMenuEntry } from '#/features/chat/model/task-thread-types';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import { useViewOnlyAgents } from '#/features/workspace/model/servers/use-agent-view-only';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { putAnswer, readAgain } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { threadMenu } from './thread-menu';

/**
 * `run` is typed as void although it works asynchronously: callers don't get its outcome, and
 * follow it through `acting`.
 */
export type ThreadActions = {
  /** Empty where the user may only read. */
  menu(task: AgentTask): ThreadMenuEntry[];
  /** Other keys than those of the menu do nothing. */
  run(task: AgentTask, key: string): void;
  /** Something is being done with the task. */
  acting(task: AgentTask): boolean;
};

/**
 * Renaming happens on a page of its own and needs no failure text or check here. Both tables below
 * are records over this type, so a new key doesn't compile until each has an entry for it.
 */
type Change = Exclude<ThreadActionKey, 'rename'>;

const FAILURES: Record<Change, MobileKey> = {
  stop: 'mobile.server.threads.error.stop',
  close: 'mobile.server.threads.error.close',
  reopen: 'mobile.server.threads.error.reopen',
  delete: 'mobile.chat.threads.error.delete',
};

/**
 * Tells from a task that was read again whether it is already in the state that the change was
 * meant to bring.
 */
const HAS_HAPPENED: Record<Change, (task: AgentTask) => boolean> = {
  stop: (task) => !isAgentTaskActive(task),
  close: ({ state }) => state === 'closed',
  reopen: ({ state }) => state !== 'closed',
  // A task that is still in the list hasn't been deleted. Its absence is dealt with before this
  // table is asked.
  delete: () => false,
};

/** What the user can do with the threads of one server. `onDeleted` is told of those deleted here. */
export function useThreadActions(
  serverId: string,
  onDeleted?: (task: AgentTask) => void,
): ThreadActions {
  const { t } = useText();
  const { controlAgentTask, deleteAgentThread } = useMobileWorkspaceActions();
  const canEdit = useMobileWorkspaceSelector(({ canEditThreads }) => canEditThreads(serverId));
  const isViewOnly = useViewOnlyAgents(serverId);
  const tasksQuery = useAgentTasksQuery(serverId);
  const { run: runChange, isBusyWith } = useChange();
  const { store: outbox } = useOutbox();

  const change = async (task: AgentTask, key: Change): Promise<void> => {
    const { id: taskId, agentId } = task;
    const query = tasksQuery(agentId);
    // Whether the task has to leave the list once the change has worked. A delete says so from the
    // start, the others only after the server has answered that it doesn't know the task.
    let isGone = key === 'delete';
    const send = async () => {
      try {
        if (key === 'delete') await deleteAgentThread({ agentId, taskId }, serverId);
        // The server's event changes the list.
        else await controlAgentTask(key, { agentId, taskId }, serverId);
      } catch (error) {
        // Not found is no failure here: a delete has what it wanted, and for the other keys the
        // task is dropped as well. Other errors go on to `runChange`.
        if (!isNotFound(error)) throw error;
        isGone = true;
        if (key === 'delete') return;
        // Somebody else has deleted it.
        showWarningAlert('team', threadTitle(task, t), t('mobile.server.threads.notFound'));
      }
    };
    const hasWorked = await runChange(send, {
      about: taskId,
      failed: FAILURES[key],
      alert: FAILURES[key],
      async hasHappened() {
        // A reply can get lost after the server has acted. If a close fails but the task reads
        // back as 'closed', it has happened; a task missing from the list counts as done for each
        // key.
        const latest = (await readAgain(query)).tasks.find(({ id }) => id === taskId);
        return !latest || HAS_HAPPENED[key](latest);
      },
    });
    // A stop, close or reopen that worked normally ends here and leaves the task where it is.
    if (!hasWorked || !isGone) return;
    // Messages still waiting for this thread have nowhere to go any more. Nothing below depends on
    // this, so it isn't waited for.
    void outbox.forgetTargets(
      (target) =>
        target.serverId === serverId && target.kind === 'thread' && target.taskId === taskId,
    );
    // Before the list changes: without its thread, a page about it would say that it is gone.
    if (key === 'delete') onDeleted?.(task);
    const others = ({ id }: AgentTask) => id !== taskId;
    // A list that isn't in the cache stays undefined: there is nothing to take the task out of.
    await putAnswer<AgentTasksSnapshot>(
      query.queryKey,
      (list) => list && { ...list, tasks: list.tasks.filter(others) },
    );
  };

  return {
    menu: (task) =>
      isViewOnly(task.agentId)
        ? []
        : threadMenu(task, { canEdit, isActing: isBusyWith(task.id), t }),
    acting: ({ id }) => isBusyWith(id),
    // The key comes in as a plain string; the cases narrow it to what `change` accepts.
    async run(task, key) {
      switch (key) {
        case 'rename':
          router.push({
            pathname: '/thread-rename',
            params: { serverId, agentId: task.agentId, taskId: task.id },
          });
          return;
        case 'delete': {
          haptics.impact();
          const question = {
            title: t('mobile.chat.threads.delete.title'),
            body: t('mobile.chat.threads.delete.body'),
            yes: t('mobile.chat.threads.delete.action'),
          };
          if (await askFirst(question)) await change(task, key);
          return;
        }
        case 'stop':
        case 'close':
        case 'reopen':
          haptics.impact();
          await change(task, key);
      }
    },
  };
}

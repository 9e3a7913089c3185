import { useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { plainTaskTitle } from '#/features/agents/model/task-rules';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { ThreadActionKey, ThreadMenuEntry } from '#/features/chat/model/task-thread-types';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { useViewOnlyAgents } from '#/features/workspace/model/hosts/use-agent-view-only';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { whenLayersGone } from '#/platform/modal-turns';
import { isNotFound } from '#/shared/errors/error-reference';
import { showFailureAlert, showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { threadMenu } from './thread-menu';

export type ThreadActions = {
  /** Empty where the user may only read. */
  menu(task: AgentTask): ThreadMenuEntry[];
  /** Other keys than those of the menu do nothing. */
  run(task: AgentTask, key: string): void;
  /** Something is being done with the task. */
  acting(task: AgentTask): boolean;
};

const NO_IDS: ReadonlySet<string> = new Set();

const FAILURES = {
  stop: 'mobile.server.threads.error.stop',
  close: 'mobile.server.threads.error.close',
  reopen: 'mobile.server.threads.error.reopen',
  delete: 'mobile.chat.threads.error.delete',
} as const satisfies Partial<Record<ThreadActionKey, MobileKey>>;

/** What the user can do with the threads of one host. `onDeleted` is told of those deleted here. */
export function useThreadActions(
  serverId: string,
  onDeleted?: (task: AgentTask) => void,
): ThreadActions {
  const { t, errorMessage } = useText();
  const { controlAgentTask, deleteAgentThread } = useMobileWorkspaceActions();
  const canEdit = useMobileWorkspaceSelector(({ canEditThreads }) => canEditThreads(serverId));
  const isViewOnly = useViewOnlyAgents(serverId);
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const { actingIds, runAlone } = useRunAlonePerTask();
  const tellDeleted = useLatestCallback((task: AgentTask) => onDeleted?.(task));

  const tellFailure = (task: AgentTask, key: keyof typeof FAILURES, error: unknown) => {
    haptics.notification('error');
    // Somebody else has deleted it.
    if (isNotFound(error)) {
      showWarningAlert('team', plainTaskTitle(task.title), t('mobile.server.threads.notFound'));
      return;
    }
    const title = t(FAILURES[key]);
    showFailureAlert(error, 'team', title, errorMessage(error, title));
  };

  const deleteNow = async (task: AgentTask) => {
    const { id: taskId, agentId } = task;
    const hasWorked = await runAlone(
      taskId,
      () => deleteAgentThread({ agentId, taskId }, serverId),
      (error) => tellFailure(task, 'delete', error),
    );
    if (!hasWorked) return;
    queryClient.setQueryData<AgentTasksSnapshot>(
      queryKeys.agentTasks(scope, serverId, agentId),
      (list) => list && { ...list, tasks: list.tasks.filter(({ id }) => id !== taskId) },
    );
    haptics.notification('success');
    tellDeleted(task);
  };
  const askToDelete = useAfterSheets((task: AgentTask) =>
    showWarningAlert(
      'team',
      t('mobile.chat.threads.delete.title'),
      t('mobile.chat.threads.delete.body'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('mobile.chat.threads.delete.action'),
          style: 'destructive',
          onPress: () => deleteNow(task),
        },
      ],
    ),
  );

  return {
    menu: (task) =>
      isViewOnly(task.agentId)
        ? []
        : threadMenu(task, { canEdit, isActing: actingIds.has(task.id), t }),
    acting: ({ id }) => actingIds.has(id),
    run(task, key) {
      const { id: taskId, agentId } = task;
      switch (key) {
        case 'rename':
          router.push({ pathname: '/thread-rename', params: { serverId, agentId, taskId } });
          return;
        case 'delete':
          haptics.impact();
          askToDelete(task);
          return;
        case 'stop':
        case 'close':
        case 'reopen':
          haptics.impact();
          // The host's event changes the list.
          runAlone(
            taskId,
            () => controlAgentTask(key, { agentId, taskId }, serverId),
            (error) => tellFailure(task, key, error),
          );
      }
    },
  };
}

/** Does one thing at a time with each task; what is asked for meanwhile is dropped. */
function useRunAlonePerTask() {
  const inFlight = useRef(NO_IDS);
  const [actingIds, setActingIds] = useState(NO_IDS);
  const publish = (ids: Iterable<string>) => {
    inFlight.current = new Set(ids);
    setActingIds(inFlight.current);
  };

  const runAlone = async (
    taskId: string,
    request: () => Promise<unknown>,
    onFailure: (error: unknown) => void,
  ): Promise<boolean> => {
    if (inFlight.current.has(taskId)) return false;
    publish([...inFlight.current, taskId]);
    try {
      await request();
      return true;
    } catch (error) {
      onFailure(error);
      return false;
    } finally {
      publish([...inFlight.current].filter((id) => id !== taskId));
    }
  };
  return { actingIds, runAlone };
}

/** Asks once the sheet is gone from which the user has chosen. */
function useAfterSheets<Subject>(ask: (subject: Subject) => void): (subject: Subject) => void {
  const [asked, setAsked] = useState<{ subject: Subject } | null>(null);
  const askLatest = useLatestCallback(ask);
  useEffect(() => {
    if (!asked) return undefined;
    return whenLayersGone(() => {
      setAsked(null);
      askLatest(asked.subject);
    });
  }, [asked]);
  return (subject) => setAsked({ subject });
}

/*
 * Lets the user edit the title of one thread and saves it on the server. The route parameters name
 * the server, the agent and the thread; the agent's task list yields the current title, and
 * `useEditor` holds the draft that the field and `SettingsPage` share. The obstacle is worked out
 * before the form, because the form needs it to know whether anything can be changed. A save goes
 * to the server first and then into the cached list.
 */
import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import {
  type AgentTask,
  type AgentTasksSnapshot,
  agentThreadTitle,
} from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { plainTaskTitle } from '#/features/agents/model/task-rules';
import { useAgentPage } from '#/features/agents/model/use-agent-page';
import { useAgentTasksQuery } from '#/features/agents/model/use-agent-tasks-query';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { putAnswer } from '#/shared/lib/query-client';
import { useEditor } from '#/shared/lib/use-editor';
import { Field } from '#/ui/blocks/field';

type Params = {
  serverId?: string;
  agentId?: string;
  taskId?: string;
  /** What the user had typed when the sheet was pulled away. */
  draft?: string;
};

/** Gives a thread another name. */
export function ThreadRenameScreen() {
  const { t } = useText();
  // `draft` gets no default, unlike the ids: `typed` below has to tell a draft that was kept from
  // none at all.
  const { serverId = '', agentId = '', taskId = '', draft } = useLocalSearchParams<Params>();
  const { renameAgentThread } = useMobileWorkspaceActions();
  const { canEditThreads: allowed } = useServerChecks(serverId, 'canEditThreads');
  const query = useAgentTasksQuery(serverId)(agentId);
  // Without the right to edit threads, the list is not fetched for this screen.
  const threads = useQuery({ ...query, enabled: allowed });
  const inList = (list?: AgentTasksSnapshot) => list?.tasks.find(({ id }) => id === taskId);
  // Of an agent that is gone, the server has no list.
  const { obstacle: agentObstacle } = useAgentPage();
  // Having the list is not enough: the check also asks whether this thread is in it.
  const ownObstacle = useObstacle(serverId, {
    allowed,
    data: readState(threads, (list) => inList(list) !== undefined),
  });
  const obstacle = agentObstacle ?? ownObstacle;

  const form = useEditor({
    record: inList(threads.data),
    draftOf: (thread) => ({ title: thread ? plainTaskTitle(thread.title) : '' }),
    // The input is what `agentThreadTitle` makes of the typed text, and `save` works with that
    // bare title, not with the draft object.
    inputOf: ({ title }) => agentThreadTitle(title),
    available: canChange(obstacle),
    async save(title) {
      // If this call throws, the cached list is left alone and keeps the old title.
      await renameAgentThread({ agentId, taskId, title }, serverId);
      const renamed = (task: AgentTask) => (task.id === taskId ? { ...task, title } : task);
      // Only the task with this id is replaced. With no list in the cache the updater gives back
      // undefined, rather than a list made up from one thread.
      await putAnswer<AgentTasksSnapshot>(
        query.queryKey,
        (list) => list && { ...list, tasks: list.tasks.map(renamed) },
      );
      return null;
    },
    // By default `refetch` resolves even when it fails, and may still carry the old data.
    // `throwOnError` makes a failure reject, so null means that the fresh list lacks the thread.
    find: async () => inList((await threads.refetch({ throwOnError: true })).data) ?? null,
    failed: 'mobile.chat.threads.error.rename',
    next: goBack,
    typed: draft === undefined ? undefined : { title: draft },
    // The counterpart of `typed`: the title is kept under the parameter that is read as `draft`
    // above.
    params: ({ title }) => ({ draft: title }),
  });
  const { title } = form.draft;
  // An untouched title or one of blanks alone shows no error. "   " may be invalid, but `/\S/`
  // finds nothing in it, so the field stays quiet.
  const isRefused = form.isChanged && !form.isValid && /\S/.test(title);
  return (
    <SettingsPage
      title={t('mobile.chat.threads.renameTitle')}
      saveLabel={t('mobile.chat.threads.renameSave')}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.chat.threads.unsupported',
        away: 'mobile.chat.threads.renameUnavailable',
        gone: 'mobile.server.threads.notFound',
      }}
      onRetry={threads.refetch}
      form={form}
    >
      <Field
        label={t('mobile.chat.threads.name')}
        value={title}
        autoFocus
        maxLength={INPUT_LIMITS.agentTaskTitle}
        returnKeyType="done"
        error={isRefused ? t('mobile.chat.threads.invalidName') : undefined}
        onChangeText={(typed) => form.edit({ title: typed })}
        onSubmit={form.save}
      />
    </SettingsPage>
  );
}

import { useQueryClient } from '@tanstack/react-query';
import { router, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { type AgentTasksSnapshot, agentThreadTitle } from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { plainTaskTitle } from '#/features/agents/model/task-rules';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { useServerLeft } from '#/features/workspace/model/hosts/use-server';
import { useHostsWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useDiscardGuard } from '#/shared/lib/use-discard-guard';
import { Field, Header, HeaderAction, Note, Screen, Spinning } from '#/ui';
import { useServerTasks } from '../model/use-server-tasks';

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
  const { serverId = '', agentId = '', taskId = '', draft = null } = useLocalSearchParams<Params>();
  const { tasks, agents, online, supported, ready, retry } = useServerTasks(serverId, { agentId });
  const hasLeft = useServerLeft(serverId);
  const knowsAgents = useHostsWithAgents().has(serverId);
  const canEdit = useMobileWorkspaceSelector(({ canEditThreads }) => canEditThreads(serverId));
  const task = tasks.find(({ id }) => id === taskId);
  const isEditable = online && canEdit && task !== undefined;
  const isLoaded = (online && !supported) || (ready && (agents.length > 0 || knowsAgents));

  // What the thread was called last stays when it goes.
  const [saved, setSaved] = useState('');
  const title = task ? plainTaskTitle(task.title) : saved;
  if (title !== saved) setSaved(title);
  // Null until the user has typed: the host may change the name until then.
  const [typed, setTyped] = useState(draft);
  const text = typed ?? title;
  const newTitle = agentThreadTitle(text);
  const isChanged = text.trim() !== title;
  const isRefused = isChanged && newTitle === null && /\S/.test(text);

  const obstacle = (): MobileKey | null => {
    if (hasLeft) return 'mobile.server.unavailable';
    if (isEditable || !isLoaded) return null;
    if (online && !canEdit) return 'mobile.chat.threads.unsupported';
    // Only a list that has come can say that the thread is gone.
    return task || retry
      ? 'mobile.chat.threads.renameUnavailable'
      : 'mobile.server.threads.notFound';
  };
  const notice = obstacle();

  const { isSaving, error, save, forgetError } = useRenaming({ serverId, agentId, taskId });
  const { leave } = useDiscardGuard(isChanged, isSaving, { draft: text });
  const canSave = isEditable && isChanged && newTitle !== null;
  const submit = async () => {
    if (!canSave || !(await save(newTitle))) return;
    leave();
    router.back();
  };

  return (
    <Screen
      header={
        <Header
          title={t('mobile.chat.threads.renameTitle')}
          back
          right={
            isSaving ? (
              <Spinning />
            ) : (
              <HeaderAction
                label={t('mobile.chat.threads.renameSave')}
                disabled={!canSave}
                onPress={submit}
              />
            )
          }
        />
      }
    >
      <Field
        label={t('mobile.chat.threads.name')}
        value={text}
        autoFocus
        maxLength={INPUT_LIMITS.agentTaskTitle}
        editable={!isSaving}
        returnKeyType="done"
        // The answer alone got lost when the thread is called so by now.
        error={
          (isChanged && error) || (isRefused ? t('mobile.chat.threads.invalidName') : undefined)
        }
        onChangeText={(latest) => {
          setTyped(latest);
          forgetError();
        }}
        onSubmit={submit}
      />
      {notice && <Note tone="warn">{t(notice)}</Note>}
    </Screen>
  );
}

/** Saves one name at a time. After a success, nothing more is saved: the screen goes. */
function useRenaming({ serverId, agentId, taskId }: Required<Omit<Params, 'draft'>>) {
  const { t, errorMessage } = useText();
  const { renameAgentThread } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const hasBegun = useRef(false);
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState<string | null>(null);
  return {
    isSaving,
    error,
    forgetError: () => setError(null),
    async save(title: string): Promise<boolean> {
      if (hasBegun.current) return false;
      hasBegun.current = true;
      setSaving(true);
      setError(null);
      try {
        await renameAgentThread({ agentId, taskId, title }, serverId);
      } catch (failure) {
        haptics.notification('error');
        setError(errorMessage(failure, t('mobile.chat.threads.error.rename')));
        hasBegun.current = false;
        setSaving(false);
        return false;
      }
      queryClient.setQueryData<AgentTasksSnapshot>(
        queryKeys.agentTasks(scope, serverId, agentId),
        (list) =>
          list && {
            ...list,
            tasks: list.tasks.map((task) => (task.id === taskId ? { ...task, title } : task)),
          },
      );
      haptics.notification('success');
      return true;
    },
  };
}

/*
 * These hooks act on what waits for the user on one server: one finds the screen where an item
 * belongs and goes there, the other marks threads as read. Opening looks first among the tasks and
 * channels that the caller passes in, and turns to the conversation and the agent's full task list
 * only when neither holds the thread. Since those requests take time, the screen and the server
 * are checked again before a late result opens a page or shows an error. Clearing loads each
 * thread to find its latest readable message, because a thread is marked as read up to a message.
 */
import { useQueryClient } from '@tanstack/react-query';
import { router, useNavigation } from 'expo-router';
import { useState } from 'react';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { useReadThread } from '#/features/agents/model/use-read-thread';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { latestReadableMessage } from '#/features/chat/model/chat-messages';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { withinTime } from '#/shared/lib/within-time';
import { taskOfItem } from '../model/attention-items';
import type { AttentionItem } from '../model/home-types';

/** `opening` names the item that is on its way. */
type Opening = { opening: string | null; error: string | null };

/** Leads to the thread, the channel or the chat where an item lives. */
export function useOpenAttentionItem(
  serverId: string,
  online: boolean,
  tasks: readonly AgentTask[],
  channels: readonly ChannelSummary[],
) {
  const { t, errorMessage } = useText();
  const { conversationStore, loadConversation, loadAgentTasks } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const navigation = useNavigation();
  const { run } = useOneAtATime();
  const [state, setState] = useState<Opening>({ opening: null, error: null });

  /** The user may have gone to another screen meanwhile, or have chosen another server. */
  const isStillHere = () => {
    // Read at the moment of the call. A run that has been waiting for a request still holds the
    // values of the render it began in, and those would not show a change of server.
    const { activeServer, servers } = readWorkspace();
    return (
      navigation.isFocused() &&
      activeServer.id === serverId &&
      showsOnline(servers.find(({ id }) => id === serverId))
    );
  };
  const openTask = ({ agentId, id: taskId }: AgentTask) =>
    router.push({ pathname: '/task/[taskId]', params: { serverId, agentId, taskId } });

  /** Gives what to tell the user when the place is gone. */
  const lead = async (item: AttentionItem): Promise<string | null> => {
    const { agentId, threadId } = item;
    const known = taskOfItem(item, tasks);
    // Nothing has been awaited in this function so far, so the page opens without another look at
    // where the user is.
    if (known) {
      openTask(known);
      return null;
    }
    const channel = channels.find(({ threads }) =>
      threads?.some((thread) => thread.agentId === agentId && thread.threadId === threadId),
    );
    if (channel) {
      const params = { serverId, channelId: channel.id };
      router.push({ pathname: '/channel/[channelId]', params });
      return null;
    }
    // An item without a thread belongs to the agent's chat. With one, the stored conversation is
    // compared first. If that is missing or has another thread, the conversation is loaded, and
    // only when the loaded one differs too is the thread looked for among the agent's tasks.
    const isOfChat = !threadId || conversationStore(serverId).get(agentId)?.threadId === threadId;
    if (!isOfChat && (await loadConversation(agentId, serverId)).threadId !== threadId) {
      const { tasks: all } = await withinTime(loadAgentTasks(agentId, serverId));
      const task = all.find((other) => other.threadId === threadId);
      // Returned rather than thrown, since the requests went well and the thread just isn't there.
      if (!task) return t('mobile.personal.attention.threadUnavailable');
      if (isStillHere()) openTask(task);
      return null;
    }
    if (isStillHere()) {
      router.push({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
    }
    return null;
  };

  const openNow = async (item: AttentionItem) => {
    haptics.impact('soft');
    setState({ opening: item.id, error: null });
    // A place that is gone comes back as text and a failed request as a rejection. Both become one
    // string here, so the state below is reached either way and the item doesn't stay marked as
    // opening.
    const error = await lead(item).catch((reason: unknown) =>
      errorMessage(reason, t('mobile.personal.attention.threadUnavailable')),
    );
    // A user who has left by now isn't told of a failure: the error is dropped, but the opening
    // mark is cleared all the same.
    setState({ opening: null, error: isStillHere() ? error : null });
  };
  const open = (item: AttentionItem) => {
    if (online && isStillHere()) void run(() => openNow(item));
  };
  return { ...state, open };
}

/** Marks threads that have ended as read, one after another. */
export function useClearAttention(serverId: string) {
  const { loadAgentTaskConversation } = useMobileWorkspaceActions();
  const readThread = useReadThread(serverId);
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const { isBusy: clearing, run } = useChange();

  const markRead = async (agentId: string, taskId: string): Promise<void> => {
    const { messages } = await loadAgentTaskConversation({ agentId, taskId }, serverId);
    const latest = latestReadableMessage(messages);
    // Without a readable message there is nothing to mark up to, so the thread is passed over
    // without an error.
    if (latest) await readThread({ agentId, taskId, throughMessageId: latest.id });
  };

  /** Where one fails, the others are marked all the same. */
  const clearAll = async (items: readonly AttentionItem[]): Promise<void> => {
    const failures: unknown[] = [];
    for (const { agentId, taskId = '' } of items) {
      // Awaited inside the loop, so that one thread is finished before the next begins. The catch
      // belongs to this one call, which is why a failure doesn't end the loop.
      await withinTime(markRead(agentId, taskId)).catch((error) => failures.push(error));
    }
    // Done after failures too, as some threads may have been marked by then. The set asks once for
    // each agent: three items of two agents give two invalidations.
    for (const agentId of new Set(items.map((item) => item.agentId))) {
      const queryKey = queryKeys.agentThreadReads(scope, serverId, agentId);
      void queryClient.invalidateQueries({ queryKey });
    }
    // One failure among many still makes the whole change count as failed. Only the first is
    // passed on, since one alert is enough.
    if (failures.length > 0) throw failures[0];
  };
  return {
    clearing,
    /** Takes items with a thread of their own. */
    clear: (items: readonly AttentionItem[]) =>
      run(() => clearAll(items), {
        alert: 'mobile.home.attention.clearFailed',
        failed: 'mobile.agent.menu.actionFailed',
      }),
  };
}

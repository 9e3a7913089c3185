/*
 * Gathers what a thread screen shows and can do into one flat model. The conversation is read
 * first. Its rows and active turn feed the question, and both feed the composer, whose awaited
 * message id is then looked up in the rows to find what may answer it. Approval and browser
 * requests are narrowed to this thread and decide, together with the question, what a running
 * agent waits for. This hook keeps no state of its own: each render derives the model anew from
 * the hooks it calls.
 */
import { router, useNavigation } from 'expo-router';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { isAgentTaskActive, threadTitle } from '#/features/agents/model/task-rules';
import { useMarkThreadRead } from '#/features/agents/model/use-thread-reads';
import { useScreenSeen } from '#/features/app-lock/model/use-screen-seen';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import { latestReadableMessage } from '#/features/chat/model/chat-messages';
import type { TaskThreadModel } from '#/features/chat/model/task-thread-types';
import { useAwaitingTurn } from '#/features/chat/model/use-awaiting-turn';
import { useTurnSummaries } from '#/features/chat/model/use-turn-summaries';
import { useSeenNotifications } from '#/features/notifications/model/use-seen-notifications';
import { useChatQuestion } from '#/features/requests/model/use-chat-question';
import {
  useApprovalRequests,
  useBrowserRequests,
  useTurnStepLines,
} from '#/features/workspace/model/live/use-live-workspace';
import type { AgentActivity, AgentWaitReason } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { agentTaskHoldText } from './task-status';
import { useThreadActions } from './use-thread-actions';
import { useThreadComposer } from './use-thread-composer';
import { useThreadConversation } from './use-thread-conversation';

/** One thread of an agent, or a new one that begins with the first message. */
export function useTaskThread(agent: WorkspaceAgent, taskId: string): TaskThreadModel {
  const { id: agentId, serverId, name } = agent;
  const { t } = useText();
  const isDraft = taskId === DRAFT_THREAD_ID;
  const thread = useThreadConversation(agent, taskId);
  const { task, rows, messages, online, canSend, viewOnly, conversation } = thread;
  const activeTurnId = task?.activeTurnId ?? null;
  const threadId = task?.threadId ?? null;

  // Without a task `threadId` is null, and a request whose own `threadId` is null would match it.
  // The null check keeps such requests out of drafts and of threads that haven't loaded.
  const isOfThread = (request: { agentId: string; threadId?: string | null }) =>
    threadId !== null && request.agentId === agentId && request.threadId === threadId;
  const approvals = useApprovalRequests(serverId).filter(isOfThread);
  const browserRequests = useBrowserRequests(serverId).filter(isOfThread);
  // Has to come before the composer, which needs to know whether a typed text is an answer or a
  // message. A user who may only view can see the question but not answer it.
  const question = useChatQuestion(
    agent,
    rows,
    activeTurnId,
    { isOnline: online, mayAnswer: !viewOnly },
    taskId,
  );
  // The spread brings `task`, `rows`, `hasLatest` and `canSend`. The fields after it win over any
  // of the same name.
  const composer = useThreadComposer(agent, { ...thread, taskId, isDraft, question });
  const { sending, attachments, awaitedId } = composer;

  // The order is the precedence. With a question and two approvals open the reason is 'question';
  // 'approval' takes its place once the question is gone.
  const waitsFor = (): AgentWaitReason | undefined => {
    if (question.controller.question) return 'question';
    if (approvals.length > 0) return 'approval';
    return browserRequests.length > 0 ? 'takeover' : undefined;
  };
  const reason = waitsFor();
  // Only a running task has an activity. One open approval makes it 'waiting' with the reason
  // 'approval'; with nothing open it is 'working' and has no reason.
  const activity: AgentActivity | undefined =
    task?.state === 'running'
      ? { turnId: activeTurnId, phase: reason ? 'waiting' : 'working', detail: null, reason }
      : undefined;
  // Only what stands behind the message can be the answer to it.
  const sentAt = rows.findIndex(({ id }) => id === awaitedId);
  // `sentAt` is -1 when nothing is awaited or the message isn't among the rows yet. `slice(-1)`
  // would then pass on the last row, which may be older than the message, so an empty list goes
  // in. With the message at index 3 of 5 rows, rows 3 and 4 are looked at.
  const awaitingTurn = useAwaitingTurn(
    awaitedId,
    task !== undefined && isAgentTaskActive(task),
    sentAt < 0 ? [] : rows.slice(sentAt),
  );
  const turnSummaries = useTurnSummaries(messages, activeTurnId, useTurnStepLines(serverId));

  const isSeen = useScreenSeen();
  // The message id is null while the screen isn't seen or nothing in it is readable; `||` also
  // turns the `false` of `isSeen` into null.
  useMarkThreadRead(
    serverId,
    agentId,
    task?.id ?? null,
    (isSeen && latestReadableMessage(messages)?.id) || null,
    task?.updatedAt,
  );

  // Waits for the conversation too: until it has loaded, the user looks at a screen that doesn't
  // show yet what the notifications are about.
  useSeenNotifications(serverId, isSeen && online && conversation !== undefined, isOfThread);

  const navigation = useNavigation();
  const actions = useThreadActions(serverId, () => {
    // The user may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    // Goes back to the agent's chat instead of pushing it, so that the page of the deleted thread
    // isn't left underneath.
    router.dismissTo({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
  });

  const closed = task?.state === 'closed';
  const note = noteInPlaceOfComposer(thread, closed, isDraft);
  // A new thread and a message with files go one at a time, so these lock the composer while
  // sending. `attachments.items` includes files already with the outbox, which keeps the lock on
  // after they have left the composer. Plain text in an existing thread can follow while another
  // message is on its way.
  const hasComposerToItself = isDraft || (attachments?.items.length ?? 0) > 0;
  const run = (key: string) => task && actions.run(task, key);
  // `turnSummaries` stays undefined until the conversation is there, and the title is empty until
  // the task is known. `stop` is left out while a question is answered in chat, even though the
  // task is running.
  return {
    state: thread.state,
    isUnsupported: thread.isUnsupported,
    retryList: thread.retryList,
    task,
    isDraft,
    title: isDraft ? t('mobile.chat.threads.new') : task ? threadTitle(task, t) : '',

    messages: rows,
    ready: thread.historyState === 'ready',
    historyState: thread.historyState,
    retryHistory: thread.retryHistory,
    threadId,
    activeTurnId,
    turnSummaries: conversation && turnSummaries,
    openTurn: isDraft
      ? undefined
      : (turnId) =>
          router.push({
            pathname: '/turn-thinking',
            params: { agentId, serverId, taskId, turnId },
          }),
    activity,
    awaitingTurn,
    sending,

    questionForm: question.controller,
    answersQuestion: question.isAnsweredInChat,
    focusVersion: question.focusVersion,
    approvals,
    browserRequests,

    online,
    canSend,
    closed,
    closedNote: note && t(note),
    composerDisabled: sending && hasComposerToItself,
    placeholder: question.isAnsweredInChat
      ? t('mobile.chat.question.answerPlaceholder')
      : isDraft
        ? t('mobile.chat.threads.draftPlaceholder', { name })
        : t(messagePlaceholder(task)),
    draft: composer.draft,
    setDraft: composer.setDraft,
    sendError: composer.sendError,
    sendRetryVersion: composer.sendRetryVersion,
    attachments,
    send: composer.send,
    sendDictated: composer.sendDictated,
    stop: task?.state === 'running' && !question.isAnsweredInChat ? () => run('stop') : undefined,
    stopping: task !== undefined && actions.acting(task),

    actions: task ? actions.menu(task) : [],
    runAction: run,
    hold: task ? agentTaskHoldText(task, thread.limit, t) : null,
  };
}

/**
 * The first reason that holds wins: in a closed thread a user who may only view reads about
 * viewing, not about closing. Undefined means that there is no note.
 */
function noteInPlaceOfComposer(
  { viewOnly, isUnsupported }: { viewOnly: boolean; isUnsupported: boolean },
  closed: boolean,
  isDraft: boolean,
): MobileKey | undefined {
  if (viewOnly) return 'mobile.chat.viewOnly';
  if (closed) return 'mobile.server.threads.closedNote';
  return isDraft && isUnsupported ? 'mobile.server.threads.unsupported' : undefined;
}

/**
 * Asked only for threads that aren't drafts, so an undefined task is one that hasn't been found or
 * loaded. It gets the same text as a task that is no longer active.
 */
const messagePlaceholder = (task: AgentTask | undefined) =>
  task && isAgentTaskActive(task)
    ? 'mobile.server.threads.messagePlaceholder'
    : 'mobile.server.threads.continuePlaceholder';

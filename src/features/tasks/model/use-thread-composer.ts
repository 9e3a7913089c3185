import { useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'zustand';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { isBlank } from '#/contracts/values/value-guards';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useFailureNote } from '#/features/chat/model/use-failure-note';
import { keptComposer } from '#/features/composer/model/kept-composers';
import { useKeptAttachments } from '#/features/composer/model/use-chat-attachments';
import { attachmentByteLimit, nativeOnlineUpload } from '#/features/files/api/upload-chat-file';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { ChatQuestion } from '#/features/requests/model/use-chat-question';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { threadDraftIn, timesSaid } from './thread-draft';
import { type ThreadMessage, threadMessages } from './thread-outbox';
import { useIsMounted, useThreadSending } from './use-thread-sending';

type Thread = {
  taskId: string;
  task: AgentTask | undefined;
  isDraft: boolean;
  rows: readonly ChatRowItem[];
  canSend: boolean;
  question: ChatQuestion;
};

const NO_FILES: readonly LocalAttachment[] = [];
/** The thread can't hold it already. */
const NEVER_A_MESSAGE = Number.MAX_SAFE_INTEGER;

/** What the user writes in a thread, until the server has it. */
export function useThreadComposer(agent: WorkspaceAgent, thread: Thread) {
  const { id: agentId, serverId } = agent;
  const { taskId, task, isDraft, rows, canSend, question } = thread;
  const { t, errorMessage } = useText();
  const workspace = useMobileWorkspaceReader();
  const { session } = useMobileSession();
  const isOpen = useIsMounted();
  const failure = useFailureNote(agent);
  const [messages] = useState(() =>
    threadMessages(session?.apiUrl, session?.user.id, serverId, agentId, taskId),
  );
  // The next new thread is another one, and waits for nothing.
  const [composer] = useState(() => {
    const isBegun = isDraft && messages.getState().some(({ isOnItsWay }) => isOnItsWay);
    return keptComposer({ serverId, agentId, taskId }, isBegun);
  });
  const [draft] = useState(() => threadDraftIn(composer, messages));
  /** The messages that left from this very screen. */
  const [begun] = useState(() => new Set<string>());
  const takesFiles = useMobileWorkspaceSelector((now) => now.canAttachThreadFiles(serverId));
  const attachments = useKeptAttachments(
    composer,
    () => workspace().attachmentSupport(serverId),
    () => attachmentByteLimit(workspace().serverCapabilities(serverId), nativeOnlineUpload),
  );
  const sendToServer = useThreadSending(agent, taskId);
  const unsent = useStore(messages);
  const isSending = (now: readonly ThreadMessage[]) =>
    now.some(({ isOnItsWay, clientMessageId: id }) => isOnItsWay && (!isDraft || begun.has(id)));
  const sending = isSending(unsent);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  /** Why messages were refused, for when they come back into the composer. */
  const [refusals] = useState(() => new Map<string, unknown>());
  /** The last message that the agent was free to begin with. */
  const [awaitedId, setAwaitedId] = useState<string>();

  const refuse = () => {
    setSendRetryVersion((version) => version + 1);
    return false;
  };

  /** What could not be sent comes back once nothing else stands in the composer. */
  const refill = useLatestCallback(() => {
    if (!isBlank(draft.store.getState().text) || attachments.items.length > 0) return;
    const next = draft.showNext();
    if (!next) return;
    attachments.takeOver(next.files);
    const refusal = refusals.get(next.clientMessageId);
    if (refusal !== undefined) reportFailure(refusal);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the composer may be empty now, or more wait.
  useLayoutEffect(() => refill(), [unsent, attachments.items]);

  const setDraft = (text: string) => {
    draft.store.setState({ text });
    refill();
  };

  /** The server has a message whose answer got lost. While others are on their way, it may be one of them. */
  const isThere = (message: ThreadMessage) =>
    !isSending(messages.getState()) && timesSaid(message, rows, task) > message.timesSaid;
  const settle = useLatestCallback(() => {
    const arrived = draft.settle(isThere);
    for (const { files } of arrived) attachments.hold(files)(true);
    if (arrived.length > 0) failure.clear();
    return arrived;
  });
  const waiting = task?.queuedMessages;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may tell of such a message.
  useEffect(() => void settle(), [rows, waiting, sending]);

  function reportFailure(error: unknown): void {
    const fallback = t(
      isDraft ? 'mobile.server.threads.error.start' : 'mobile.server.threads.error.send',
    );
    if (isOpen()) failure.fail(error, fallback);
    else showFailureAlert(error, 'turn', fallback, errorMessage(error, fallback));
  }

  async function deliver(message: ThreadMessage): Promise<boolean> {
    const isAgentFree = !task?.activeTurnId;
    const endHold = attachments.hold(message.files);
    try {
      const messageId = await sendToServer(message);
      draft.end(message);
      endHold(true);
      if (messageId !== null && isAgentFree) setAwaitedId(messageId);
      return true;
    } catch (error) {
      draft.giveBack(message);
      if (settle().some(({ clientMessageId }) => clientMessageId === message.clientMessageId)) {
        return true;
      }
      refusals.set(message.clientMessageId, error);
      reportFailure(error);
      return refuse();
    }
  }

  /** What reaches nobody comes back to where it was written. */
  async function answer(message: ThreadMessage): Promise<boolean> {
    const fate = await question.controller.answer([mentionDraft(message.text.trim()).text]);
    if (fate === 'refused') {
      draft.giveBack(message);
      return refuse();
    }
    draft.end(message);
    return false;
  }

  async function send(draftText: string): Promise<boolean> {
    const text = draftText.trim();
    const files = takesFiles ? attachments.items : NO_FILES;
    const needsTurn = isDraft || files.length > 0;
    if (!canSend || (text === '' && files.length === 0)) return refuse();
    if (needsTurn && isSending(messages.getState())) return refuse();
    const limit = INPUT_LIMITS.attachments;
    if (files.length > limit) {
      const message = t('mobile.chat.attachment.limit', { limit });
      failure.fail(new Error(message), message);
      return refuse();
    }
    const isAnswer = question.isAnsweredInChat && files.length === 0;
    if (isAnswer && question.controller.disabled) return refuse();
    failure.clear();
    const content = { text: draftText, files };
    const said = isAnswer ? NEVER_A_MESSAGE : timesSaid(content, rows, task);
    const message = draft.begin({ ...content, timesSaid: said }, random.uuid());
    begun.add(message.clientMessageId);
    Keyboard.dismiss();
    haptics.impact('light');
    return isAnswer ? answer(message) : deliver(message);
  }

  return {
    draft: draft.store,
    setDraft,
    attachments: takesFiles ? attachments : undefined,
    sending,
    awaitedId,
    sendError: failure.message,
    sendRetryVersion,
    send,
  };
}

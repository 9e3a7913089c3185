import { useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'zustand';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { isBlank } from '#/contracts/values/value-guards';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { attachmentByteLimit, nativeOnlineUpload } from '#/features/chat/api/upload-chat-file';
import type { ChatRowItem } from '#/features/chat/model/chat-types';
import { mentionDraft } from '#/features/chat/model/mention-draft';
import { useChatAttachments } from '#/features/chat/model/use-chat-attachments';
import type { ChatQuestion } from '#/features/chat/model/use-chat-question';
import { useFailureNote } from '#/features/chat/model/use-failure-note';
import type { LocalAttachment } from '#/features/outbox/model/outbox-types';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/lib/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { contentKey } from '../api/thread-sender';
import { createThreadDraft, timesSaid, type UnsentMessage } from './thread-draft';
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
const NEVER_A_MESSAGE = Number.POSITIVE_INFINITY;

/** What the user writes in a thread, until the host has it. */
export function useThreadComposer(agent: WorkspaceAgent, thread: Thread) {
  const { id: agentId, serverId } = agent;
  const { taskId, task, isDraft, rows, canSend, question } = thread;
  const { t, errorMessage } = useText();
  const workspace = useMobileWorkspaceReader();
  const scope = useQueryScope();
  const isOpen = useIsMounted();
  const failure = useFailureNote(agent);
  const threadKey = JSON.stringify([scope, serverId, agentId, taskId]);
  const [draft] = useState(() => createThreadDraft(threadKey));
  const takesFiles = useMobileWorkspaceSelector((now) => now.canAttachThreadFiles(serverId));
  const attachments = useChatAttachments(
    undefined,
    undefined,
    () => workspace().attachmentSupport(serverId),
    () => attachmentByteLimit(workspace().serverCapabilities(serverId), nativeOnlineUpload),
  );
  const sending = useThreadSending(agent, taskId, threadKey);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  /** The last message that the agent was free to begin with. */
  const [awaitedId, setAwaitedId] = useState<string>();

  const refuse = () => {
    setSendRetryVersion((version) => version + 1);
    return false;
  };

  /** The unsent message in the composer is given up, unless the one that is `sent` now says the same. */
  const giveUpUnsent = (sent?: Pick<UnsentMessage, 'text' | 'files'>) => {
    const taken = draft.take();
    if (!taken) return;
    const key = contentKey(taken.text, taken.files);
    if (!sent || contentKey(sent.text, sent.files) !== key) sending.forget(taken.text, taken.files);
  };
  /** What could not be sent comes back once nothing else stands in the composer. */
  const refill = useLatestCallback(() => {
    if (!isBlank(draft.store.getState().text) || attachments.items.length > 0) return;
    giveUpUnsent();
    const next = draft.showNext();
    if (next) attachments.takeOver(next.files);
  });
  const unsent = useStore(draft.unsent);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the composer may be empty now, or more wait.
  useLayoutEffect(() => refill(), [unsent, attachments.items]);

  const setDraft = (text: string) => {
    draft.store.setState({ text });
    refill();
  };

  /** The host has a message whose answer got lost. While others are on their way, it may be one of them. */
  const isThere = (message: UnsentMessage) =>
    sending.onTheirWay() === 0 && timesSaid(message, rows, task) > message.timesSaid;
  const isThereNow = useLatestCallback(isThere);
  const acknowledge = ({ text, files }: UnsentMessage) => {
    sending.forget(text, files);
    attachments.hold(files)(true);
  };
  const settle = useLatestCallback(() => {
    const arrived = draft.settle(isThere);
    arrived.forEach(acknowledge);
    if (arrived.length > 0) failure.clear();
  });
  const waiting = task?.queuedMessages;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may tell of such a message.
  useEffect(() => settle(), [rows, waiting, sending.sending]);

  function reportFailure(error: unknown): void {
    const fallback = t(
      isDraft ? 'mobile.server.threads.error.start' : 'mobile.server.threads.error.send',
    );
    if (isOpen()) failure.fail(error, fallback);
    else showFailureAlert(error, 'turn', fallback, errorMessage(error, fallback));
  }

  async function deliver(text: string, files: readonly LocalAttachment[]): Promise<boolean> {
    const message = { text, files, timesSaid: timesSaid({ text, files }, rows, task) };
    const isAgentFree = !task?.activeTurnId;
    const endHold = attachments.hold(files);
    try {
      const messageId = await sending.send(text.trim(), files);
      endHold(true);
      if (messageId !== null && isAgentFree) setAwaitedId(messageId);
      return true;
    } catch (error) {
      if (isThereNow(message)) {
        acknowledge(message);
        return true;
      }
      draft.giveBack(message);
      reportFailure(error);
      return refuse();
    }
  }

  /** What reaches nobody comes back to where it was written. */
  async function answer(text: string): Promise<boolean> {
    if (await question.controller.answer([mentionDraft(text).text])) return false;
    draft.giveBack({ text, files: NO_FILES, timesSaid: NEVER_A_MESSAGE });
    return refuse();
  }

  async function send(draftText: string): Promise<boolean> {
    const text = draftText.trim();
    const files = takesFiles ? attachments.items : NO_FILES;
    const needsTurn = isDraft || files.length > 0;
    if (!canSend || (text === '' && files.length === 0)) return refuse();
    if (needsTurn && sending.onTheirWay() > 0) return refuse();
    const limit = INPUT_LIMITS.attachments;
    if (files.length > limit) {
      const message = t('mobile.chat.attachment.limit', { limit });
      failure.fail(new Error(message), message);
      return refuse();
    }
    const isAnswer = question.isAnsweredInChat && files.length === 0;
    if (isAnswer && question.controller.disabled) return refuse();
    failure.clear();
    giveUpUnsent(isAnswer ? undefined : { text, files });
    setDraft('');
    Keyboard.dismiss();
    haptics.impact('light');
    return isAnswer ? answer(text) : deliver(draftText, files);
  }

  return {
    draft: draft.store,
    setDraft,
    attachments: takesFiles ? attachments : undefined,
    sending: sending.sending,
    awaitedId,
    sendError: failure.message,
    sendRetryVersion,
    send,
  };
}

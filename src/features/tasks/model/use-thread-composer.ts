import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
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
import { files as phoneFiles } from '#/platform/files';
import { showFailureAlert } from '#/shared/lib/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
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
  const [returnedFiles] = useState(() => draft.files.filter(({ uri }) => phoneFiles.exists(uri)));
  const attachments = useChatAttachments(
    returnedFiles,
    undefined,
    () => workspace().attachmentSupport(serverId),
    () => attachmentByteLimit(workspace().serverCapabilities(serverId), nativeOnlineUpload),
  );
  // Whoever leaves once more finds them again, until the message has gone or is given up.
  const keepReturned = useLatestCallback(() => void attachments.hold(returnedFiles));
  useEffect(() => keepReturned(), []);
  const sending = useThreadSending(agent, taskId, threadKey);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  /** The last message that the agent was free to begin with. */
  const [awaitedId, setAwaitedId] = useState<string>();

  const refuse = () => {
    setSendRetryVersion((version) => version + 1);
    return false;
  };

  /** The host has a message whose answer got lost. While others are on their way, it may be one of them. */
  const isThere = (message: UnsentMessage) =>
    sending.onTheirWay() === 0 && timesSaid(message, rows, task) > message.timesSaid;
  const isThereNow = useLatestCallback(isThere);
  const acknowledge = ({ text, files }: UnsentMessage) => {
    sending.forget(text.trim(), files);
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
      if (!draft.giveBack(message)) endHold(false);
      reportFailure(error);
      return refuse();
    }
  }

  /** What reaches nobody stays where it was written. */
  async function answer(text: string): Promise<boolean> {
    if (question.controller.disabled) return refuse();
    failure.clear();
    draft.setText('');
    Keyboard.dismiss();
    haptics.impact('light');
    if (await question.controller.answer([mentionDraft(text).text])) return false;
    if (draft.store.getState().text === '') draft.setText(text);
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
    if (question.isAnsweredInChat && files.length === 0) return answer(text);
    failure.clear();
    draft.setText('');
    Keyboard.dismiss();
    haptics.impact('light');
    return deliver(draftText, files);
  }

  return {
    draft: draft.store,
    setDraft(text: string): void {
      const unwanted = draft.setText(text);
      if (!unwanted) return;
      sending.forget(unwanted.text.trim(), unwanted.files);
      attachments.hold(unwanted.files)(false);
    },
    attachments: takesFiles ? attachments : undefined,
    sending: sending.sending,
    awaitedId,
    sendError: failure.message,
    sendRetryVersion,
    send,
  };
}

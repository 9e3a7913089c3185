/*
 * Holds the text and files of a thread until they go to the outbox, and follows them until the
 * server has them. After its checks, `send` treats the text either as the answer to an open
 * question or as a message for `deliver`, which queues it, waits for its fate and reports a
 * failure. Text and files live in a kept composer that the draft works on too. A layout effect
 * compares outbox and conversation whenever one of them changes, and brings back what didn't get
 * through.
 */
import { useNavigation } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { isBlank } from '#/contracts/values/value-guards';
import { useFailureNote } from '#/features/chat/model/use-failure-note';
import type { ChatAttachments } from '#/features/composer/model/composer-types';
import { keptComposer } from '#/features/composer/model/kept-composers';
import { useKeptAttachments } from '#/features/composer/model/use-chat-attachments';
import { attachmentByteLimit, nativeOnlineUpload } from '#/features/files/api/upload-chat-file';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import type { ChatQuestion } from '#/features/requests/model/use-chat-question';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { joinLines } from '#/shared/lib/join-lines';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { createThreadDraft, type ThreadContent, timesSaid } from './thread-draft';

type Thread = {
  taskId: string;
  task: AgentTask | undefined;
  isDraft: boolean;
  rows: readonly ChatRowItem[];
  /** The rows reach to the latest one. */
  hasLatest: boolean;
  canSend: boolean;
  question: ChatQuestion;
};

const NO_FILES: readonly LocalAttachment[] = [];

/** What the user writes in a thread, until the server has it. */
export function useThreadComposer(agent: WorkspaceAgent, thread: Thread) {
  const { id: agentId, serverId } = agent;
  const { taskId, task, isDraft, rows, hasLatest, canSend, question } = thread;
  const { t } = useText();
  const workspace = useMobileWorkspaceReader();
  const navigation = useNavigation<{ setParams(params: { taskId: string }): void }>();
  const hasLeft = useHasLeft();
  const failure = useFailureNote(agent);
  const { store: outbox, snapshot } = useOutbox();
  // This and the draft below are made once per mount and keep the ids they were made with. A new
  // `taskId` alone doesn't replace them.
  const [composer] = useState(() => keptComposer({ serverId, agentId, taskId }));
  // A new thread has no id on the server yet, so its messages are addressed to null and not to the
  // placeholder id.
  const [draft] = useState(() =>
    createThreadDraft(composer, outbox, { serverId, agentId, taskId: isDraft ? null : taskId }),
  );
  const takesFiles = useMobileWorkspaceSelector((now) => now.canAttachThreadFiles(serverId));
  // Support and size limit are passed as functions that read the workspace when called, so they
  // follow what the server can do at that moment.
  const attachments = useKeptAttachments(
    composer,
    () => workspace().attachmentSupport(serverId),
    () => attachmentByteLimit(workspace().serverCapabilities(serverId), nativeOnlineUpload),
  );
  /** The messages that left from this very screen: the next new thread waits for nothing. */
  const [begun] = useState(() => new Set<string>());
  // A counter and not a flag: two refusals in a row go from 0 to 1 to 2 and are both noticed,
  // where a flag would just stay true.
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  /** The last message that the agent was free to begin with. */
  const [awaitedId, setAwaitedId] = useState<string>();

  const unsent = draft.messages(snapshot);
  // In an existing thread each message that hasn't failed counts. In a new one only those begun on
  // this screen do, so a message left over from an earlier new thread doesn't lock this one.
  const isOnItsWay = ({ state, clientMessageId }: OutboxMessage) =>
    state !== 'failed' && (!isDraft || begun.has(clientMessageId));
  const onTheirWay = unsent.filter(isOnItsWay);
  const sending = onTheirWay.length > 0;
  const waiting = task?.queuedMessages;

  /** An answer may have got lost: then the server has the message all the same. */
  const settle = useLatestCallback(() => draft.settle((message) => timesSaid(message, rows, task)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may bring something back, or tell of its arrival.
  useLayoutEffect(() => {
    // Settling goes first, so that a message which the server turns out to have isn't put back
    // into the composer by the refill. As a layout effect it runs before the screen is painted.
    settle();
    draft.refill();
  }, [snapshot, attachments.items, attachments.preparing, rows, waiting]);

  const refuse = () => {
    setSendRetryVersion((version) => version + 1);
    return false;
  };

  async function deliver(content: ThreadContent, send = draft.send): Promise<boolean> {
    // Goes by the task of the render in which sending began, so the turn that this message itself
    // starts doesn't count as one that was in its way.
    const isAgentFree = !task?.activeTurnId;
    // Passes on how often the same content has been said already; `settle` asks for the same count
    // later with newer rows. Rows that may lack the latest messages are left out, since a count
    // from them could be too low.
    const id = send(content, timesSaid(content, hasLatest ? rows : undefined, task));
    // Noted before the wait, so that a new thread counts the message as on its way while the
    // outbox works on it.
    begun.add(id);
    const sent = await outbox.whenDone(id);
    if (sent?.state === 'failed') {
      // What failed may be only the reply. If settling finds the message in the thread, the outbox
      // no longer holds it and no failure is reported.
      settle();
      const isUnsent = ({ clientMessageId }: OutboxMessage) => clientMessageId === id;
      if (outbox.snapshot().messages.some(isUnsent)) return reportFailure(sent.error);
    }
    if (sent?.messageId) {
      // Awaited only if no turn was going on: otherwise what comes next may still belong to that
      // turn. In a new thread the screen moves on to the real id instead.
      if (!isDraft && isAgentFree) setAwaitedId(sent.messageId);
      // Of this screen, whichever is in front now. The message was the first one of that thread.
      if (isDraft && !hasLeft.current) navigation.setParams({ taskId: sent.messageId });
      outbox.settle([id]);
    }
    return true;
  }

  /** It is back in the composer, or will be once that is empty. */
  function reportFailure(reason: string | null): boolean {
    const title = t(
      isDraft ? 'mobile.server.threads.error.start' : 'mobile.server.threads.error.send',
    );
    // After leaving, the user no longer sees the composer, so an alert has to tell. On the screen
    // a vibration is enough, as `sendError` carries the text.
    if (hasLeft.current) showFailureAlert(new Error(title), 'turn', title, reason ?? undefined);
    else haptics.notification('error');
    return refuse();
  }

  async function answer(text: string): Promise<boolean> {
    const answers = [mentionDraft(text.trim()).text];
    const fate = await draft.answer(text, () => question.controller.answer(answers));
    return fate === 'refused' && refuse();
  }

  async function send(text: string): Promise<boolean> {
    const files = takesFiles ? attachments.items : NO_FILES;
    // A first message and one with files each wait until nothing else is on its way; plain text in
    // an existing thread may queue behind others.
    const needsTurn = isDraft || files.length > 0;
    if (!canSend || (isBlank(text) && files.length === 0)) return refuse();
    // Asks the draft anew instead of using `unsent`, which is from the last render: a second quick
    // tap could come before the next one.
    if (needsTurn && draft.messages().some(isOnItsWay)) return refuse();
    const limit = INPUT_LIMITS.attachments;
    if (files.length > limit) {
      const message = t('mobile.chat.attachment.limit', { limit });
      failure.fail(new Error(message), message);
      return refuse();
    }
    // Answers carry text only, so with files attached the text goes out as a message even while a
    // question is open.
    const isAnswer = question.isAnsweredInChat && files.length === 0;
    if (isAnswer && question.controller.disabled) return refuse();
    // Comes after the checks, so a refusal leaves the keyboard open.
    beginSending();
    return isAnswer ? answer(text) : deliver({ text, files });
  }

  function beginSending(): void {
    failure.clear();
    Keyboard.dismiss();
    haptics.impact('light');
  }

  /** What can't go now is kept in the composer. */
  async function sendDictated(text: string): Promise<boolean> {
    // Dictated text isn't in the composer yet, unlike typed text, so it is added to what stands
    // there and replaces nothing.
    const keep = () => {
      composer.draft.setState((now) => ({ text: joinLines(now.text, text) }));
      return refuse();
    };
    // Dictated text leaves without the composer's files, so only a new thread makes it wait for
    // another message.
    if (!canSend || (isDraft && draft.messages().some(isOnItsWay))) return keep();
    beginSending();
    if (!question.isAnsweredInChat) return deliver({ text, files: NO_FILES }, draft.sendBeside);
    return composer.keepDuring(
      text,
      async () => (await question.controller.answer([text])) === 'refused' && keep(),
    );
  }

  // They are with the outbox, and show until the server has them.
  const filesOnTheirWay = onTheirWay.flatMap((message) => outbox.readFiles(message));
  return {
    draft: composer.draft,
    setDraft(text: string) {
      composer.draft.setState({ text });
      // Clearing the text may make room for a failed message that was waiting to come back.
      draft.refill();
    },
    attachments: takesFiles ? withFiles(attachments, filesOnTheirWay) : undefined,
    sending,
    awaitedId,
    sendError: failure.message ?? unsent.find(({ error }) => error)?.error ?? undefined,
    sendRetryVersion,
    send,
    sendDictated,
  };
}

/**
 * Files on their way stand ahead of those still in the composer. Without any, the same object is
 * returned and not a copy.
 */
const withFiles = (attachments: ChatAttachments, files: readonly LocalAttachment[]) =>
  files.length > 0 ? { ...attachments, items: [...files, ...attachments.items] } : attachments;

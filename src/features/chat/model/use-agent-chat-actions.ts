/*
 * Turns what the user types, dictates, speaks or selects in an agent's chat into outbox messages,
 * or into an answer to the agent's open question. Draft and reply target live in a composer kept
 * per server and agent, while the selection, the starter and the version counters are state of
 * this hook. Typed and dictated text goes through `say` or `answer`, and `say` ends in `deliver`,
 * which adds to the outbox and clears what belonged to the last action. Text that could not be
 * used comes back through `bringBack`, ahead of newer words.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'zustand';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { keptComposer } from '#/features/composer/model/kept-composers';
import { serializeSelectionInstruction } from '#/features/composer/model/selection-instructions';
import { useKeptAttachments } from '#/features/composer/model/use-chat-attachments';
import { useComposerHandoff } from '#/features/composer/model/use-composer-handoff';
import { attachmentByteLimit, nativeOnlineUpload } from '#/features/files/api/upload-chat-file';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { markdownPlainText } from '#/features/message-content/model/markdown-preview';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { OutboxDraft, OutboxMessage } from '#/features/outbox/model/outbox-types';
import { useChatQuestion } from '#/features/requests/model/use-chat-question';
import { useMobileWorkspaceReader } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { awayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { joinLines } from '#/shared/lib/join-lines';
import { outboxStatuses } from './outbox-statuses';
import type { AgentChat } from './use-agent-chat';
import { useFailureNote } from './use-failure-note';
import { serverMessageId, useMessageActions } from './use-message-actions';
import { useTurnStop } from './use-turn-stop';
import { type UnsentEdit, useUnsentEdits } from './use-unsent-edits';

export type AgentChatActions = ReturnType<typeof useAgentChatActions>;

/** What the user does in the chat with an agent. */
export function useAgentChatActions(
  agent: WorkspaceAgent,
  chat: AgentChat,
  canSend: boolean,
  scrollToLatest: () => Promise<void>,
) {
  const { id: agentId, serverId } = agent;
  const { outbox, list, serverRows } = chat;
  const { messages: rows, messageAliases: aliases, activeTurnId, online } = list;
  const workspace = useMobileWorkspaceReader();
  const { t } = useText();
  // Looked up only on the first render, so the hook has to be mounted anew for another agent.
  // Otherwise, it would go on writing to the composer of the first one.
  const [composer] = useState(() => keptComposer({ serverId, agentId }));
  const { draft, reply } = composer;
  const replyTarget = useStore(reply, ({ target }) => target);
  const setReplyTarget = (target: ChatMessageRow | null) => reply.setState({ target });
  /** The message whose text the user has selected. */
  const [selected, setSelected] = useState<ChatMessageRow | null>(null);
  // These three are counters, not flags: each event gives a new number, so the same event twice in
  // a row still shows as a change.
  const [replyFocusVersion, setReplyFocusVersion] = useState(0);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  const [restoredVersion, setRestoredVersion] = useState(0);
  const [isStarterOpen, setStarterOpen] = useState(true);
  // Gives undefined while nothing is known about the server, which is the case when it is offline
  // and has no capabilities on record. Either of the two is enough to ask for its real support.
  const fileSupport = () => {
    const { attachmentSupport, serverCapabilities } = workspace();
    // A server that has not answered since the app started may take anything.
    const isKnown = online || serverCapabilities(serverId).length > 0;
    return isKnown ? attachmentSupport(serverId) : undefined;
  };
  const attachments = useKeptAttachments(composer, fileSupport, () =>
    attachmentByteLimit(workspace().serverCapabilities(serverId), nativeOnlineUpload),
  );
  const question = useChatQuestion(agent, serverRows, activeTurnId, {
    isOnline: online,
    mayAnswer: canSend,
  });
  const failure = useFailureNote(agent, { turnId: activeTurnId, isOnline: online });
  const turn = useTurnStop(agent, activeTurnId, failure);

  const allowRetry = () => setSendRetryVersion((version) => version + 1);
  /** Rows of the outbox lose their names when the screen closes, which the composer may outlive. */
  const lasting = (row: ChatMessageRow): ChatMessageRow => ({
    ...row,
    id: serverMessageId(row.id, aliases) ?? row.id,
  });
  /** What comes back stands before what was written since. */
  const bringBack = (text: string) => {
    // Reads the draft at the moment of the change, as this may run long after the render that made
    // it, for example when an answer has been refused.
    draft.setState((now) => ({ text: joinLines(text, now.text) }));
    allowRetry();
  };
  const handoffFocusVersion = useComposerHandoff(agent, canSend, attachments, (text) => {
    // Handed-over text goes after the draft, the other way round from `bringBack`. The selection
    // ends too, or the next send without files would become an instruction about the selected
    // message.
    draft.setState((now) => ({ text: joinLines(now.text, text) }));
    setSelected(null);
  });

  // `restore` puts an unsent message back into the composer and returns an undo for the files and
  // the reply target that it added.
  const edits = useUnsentEdits(composer, outbox, canSend, {
    restore({ text, replyToMessageId, files }) {
      bringBack(text);
      // The outbox holds the server's id, while a row may still go by another, so both sides are
      // compared as server ids. Without the null check, a message that answers nothing could match
      // a row that has no server id yet.
      const source = rows.find(
        ({ id }) => replyToMessageId !== null && serverMessageId(id, aliases) === replyToMessageId,
      );
      // A reply target that the user has already chosen wins over the one of the restored message.
      const answered =
        source?.kind === 'message' && reply.getState().target === null ? lasting(source) : null;
      if (answered) setReplyTarget(answered);
      const removeFiles = files.length > 0 ? attachments.restore(files) : undefined;
      setSelected(null);
      setRestoredVersion((version) => version + 1);
      return () => {
        removeFiles?.();
        // Compared by identity: `lasting` makes a new object each time, so a target chosen since
        // then stays, even if it is the same message.
        if (answered && reply.getState().target === answered) setReplyTarget(null);
      };
    },
    fail: (error) => failure.fail(error, t('mobile.chat.outbox.editFailed')),
  });

  const replyTo = (message: ChatMessageRow) => {
    setReplyTarget(lasting(message));
    setSelected(null);
    setReplyFocusVersion((version) => version + 1);
  };
  const messageActions = useMessageActions(agent, aliases, {
    reply: canSend ? replyTo : undefined,
    // Selecting the selected message again ends the selection.
    select: (message) => setSelected((now) => (now?.id === message.id ? null : message)),
    selectedId: selected?.id,
  });

  // Does not look at `canSend`, so callers have to. The ids of the `replaced` edits go to the
  // store in the same call as the new message, and the scrolling is not awaited, so the caller
  // gets the outbox message at once.
  function deliver(message: OutboxDraft, replaced: readonly UnsentEdit[] = []): OutboxMessage {
    failure.clear();
    setSelected(null);
    Keyboard.dismiss();
    haptics.impact('light');
    setStarterOpen(false);
    const replacedIds = replaced.map(({ clientMessageId }) => clientMessageId);
    const sent = outbox.store.add({ kind: 'agent', serverId, agentId }, message, replacedIds);
    void scrollToLatest();
    return sent;
  }

  // Quotes the body as plain text, without its markdown, and also points to the message itself by
  // its server id.
  const aboutSelection = (message: ChatMessageRow, instruction: string): OutboxDraft => ({
    text: serializeSelectionInstruction(instruction, markdownPlainText(message.body)),
    replyToMessageId: serverMessageId(message.id, aliases),
    files: [],
  });

  /** What was written stays where it is. */
  function refuse(reason: string, cause?: { isOnline: boolean }): void {
    // The reason serves both as the error and as the note for the user. Callers return right after
    // this, before the draft is emptied.
    failure.fail(new Error(reason), reason, cause);
    allowRetry();
  }

  /** An answer that came too late goes to the composer. */
  async function answer(text: string, replaced: readonly UnsentEdit[]): Promise<void> {
    failure.clear();
    Keyboard.dismiss();
    haptics.impact('light');
    await composer.keepDuring(text, async () => {
      const fate = await question.controller.answer([mentionDraft(text).text]);
      // Only 'sent' cancels the replaced messages, since the answer now stands for them. With any
      // other fate they are kept, and only 'refused' also brings the text back to the composer.
      if (fate === 'sent') {
        for (const { clientMessageId } of replaced) void outbox.store.cancel(clientMessageId);
        return;
      }
      if (fate === 'refused') bringBack(text);
      edits.keep(replaced);
    });
  }

  /** Says it about what the user has chosen: a text, a message, or nothing. */
  function say(text: string, files: OutboxDraft['files'], replaced: readonly UnsentEdit[]): void {
    // Clearing the store first is harmless to the next line: `replyTarget` is the value from this
    // render and does not change with it.
    setReplyTarget(null);
    const replyToMessageId = replyTarget && serverMessageId(replyTarget.id, aliases);
    // With files, the text goes out as an ordinary message and the selection is merely dropped by
    // `deliver`, because an instruction carries no files. A reply target is likewise left out when
    // there is a selection.
    const isInstruction = selected !== null && files.length === 0;
    const message = isInstruction
      ? aboutSelection(selected, text)
      : { text, replyToMessageId, files };
    deliver(message, replaced);
  }

  function sendMessage(draftText: string): void {
    const text = draftText.trim();
    const files = attachments.items;
    // Text of nothing but spaces counts as empty, yet files alone are enough to send.
    if (!canSend || (text === '' && files.length === 0)) return;
    const limit = INPUT_LIMITS.attachments;
    // Exactly the limit still passes. One file more refuses the whole message, with nothing cut
    // off or sent in part.
    if (files.length > limit) {
      refuse(t('mobile.chat.attachment.limit', { limit }));
      return;
    }
    // An answer is only text, so a draft with files goes out as a message even while a question is
    // open.
    if (question.isAnsweredInChat && files.length === 0) {
      // An answer does not wait for its server as messages do.
      if (question.controller.disabled) {
        // Refused before `edits.take()` is reached, so the edits stay with the composer along with
        // the draft.
        refuse(awayText('mobile.chat.question.reconnect'), { isOnline: online });
        return;
      }
      void answer(text, edits.take());
    } else {
      say(text, files, edits.take());
      // Comes after `say`, which has passed the files to the outbox by then.
      attachments.clear();
    }
    // Only once somebody else has the words: the app may end at any moment.
    draft.setState({ text: '' });
  }

  /** What has come to the composer meanwhile stays there. */
  function sendDictated(text: string): void {
    // Unlike `sendAlone`, this still goes by the reply target or the selection through `say`. The
    // empty list means that no unsent message is replaced.
    if (question.isAnsweredInChat) void answer(text, []);
    else say(text, [], []);
  }

  /** Whatever is being written or chosen. */
  const sendAlone = (text: string) => deliver({ text, replyToMessageId: null, files: [] });

  /** As `sendAlone`, unless the agent awaits an answer in the user's own words. */
  function sendSpoken(text: string): OutboxMessage | 'answer' {
    // An answer makes no outbox message that could be returned, so the caller gets the word
    // 'answer' to tell the two cases apart.
    if (!question.isAnsweredInChat) return sendAlone(text);
    void answer(text, []);
    return 'answer';
  }

  return {
    draft,
    attachments,
    replyTarget,
    cancelReply: () => setReplyTarget(null),
    replyFocusVersion,
    /** Rises when an answer is to be written, or an unsent message to be changed. */
    focusVersion: question.focusVersion + restoredVersion,
    handoffFocusVersion,
    sendRetryVersion,
    sendMessage,
    sendDictated,
    sendAlone,
    sendSpoken,
    bringBack,
    selectedId: selected?.id,
    selection: selected
      ? {
          canSend,
          // Goes straight to `deliver`, so the draft, the attachments and the reply target stay as
          // they are.
          onAction: (instruction: string) => deliver(aboutSelection(selected, instruction)),
          onEnd: () => setSelected(null),
        }
      : undefined,
    question,
    turn,
    failureMessage: failure.message,
    messageActions,
    isStarterOpen,
    dismissStarter: () => setStarterOpen(false),
    outboxStatuses: outboxStatuses(chat, edits.edit),
  };
}

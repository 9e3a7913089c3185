/*
 * Turns the messages of a conversation into the rows that a chat shows. The list is split into
 * parts, each message becomes no, one or several rows, and each part then joins the thoughts of a
 * turn and leaves out outdated routine markers. Results are remembered by message, by part and for
 * the whole list, so a new message doesn't make new rows for the old ones. A separate search finds
 * the message up to which the conversation counts as read.
 */
import { cleanAgentMessageText } from '#/contracts/conversation/citations';
import { isContextResetMarker } from '#/contracts/conversation/conversation-event-markers';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { CONVERSATION_PLAN_ITEM_TYPE } from '#/contracts/conversation/conversation-plans';
import { CONVERSATION_SUBAGENTS_ITEM_TYPE } from '#/contracts/conversation/conversation-subagents';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { CHAT_VISUAL_ITEM_TYPE_PREFIX } from '#/features/message-content/model/chat-visual';
import { isAgentStartPromptMessage } from '#/features/workspace/model/agent-start-prompts';
import { madeOnce } from '#/shared/lib/made-once';
import { projectPlan } from './chat-plan-rows';
import { type ConversationPart, conversationParts } from './conversation-parts';
import { routineMarker, routineRow } from './routine-markers';

/** Text, files or a picture. */
export function hasContent({ text, attachments, imageGeneration }: ConversationMessage): boolean {
  // Text of nothing but blanks and line breaks counts as empty.
  return /\S/.test(text) || Boolean(attachments?.length) || imageGeneration !== undefined;
}

function messageRow(
  message: ConversationMessage,
  body: string,
  showsSender: boolean,
): ChatMessageRow {
  const { author, status, reaction, reactions } = message;
  // A message can carry a single reaction or a list of them. The single one is put down to the
  // user and used only when the list is missing or empty.
  const olderReaction = reaction
    ? [{ emoji: reaction, actor: { kind: 'user' } as const }]
    : undefined;
  // Whatever the user didn't write counts as the agent's, and only that text is cleaned of its
  // source signs.
  return {
    kind: 'message',
    id: message.id,
    author: author === 'user' ? 'user' : 'agent',
    sender: showsSender ? message.senderMember : undefined,
    body: author === 'user' ? body : cleanAgentMessageText(body),
    streaming: status === 'streaming',
    status,
    attachments: message.attachments,
    imageGeneration: message.imageGeneration,
    replyToMessageId: message.replyToMessageId,
    createdAt: message.createdAt,
    reactions: reactions?.length ? reactions : olderReaction,
  };
}

/** What one message becomes in a chat, whatever stands around it. */
function rowsOf(message: ConversationMessage, showsSender: boolean): ChatRowItem[] {
  const marker = routineMarker(message);
  const rows = rowsBesideMarker(message, showsSender);
  // The prefix keeps the marker's id apart from the id of a message row made from the same
  // message.
  return marker ? [routineRow(`routine:${message.id}`, marker), ...rows] : rows;
}

function rowsBesideMarker(message: ConversationMessage, showsSender: boolean): ChatRowItem[] {
  const { id, text, author, delivery, exchange, turnId, questionPrompt: prompt } = message;
  // Such a message gives no rows of its own; only the marker that rowsOf puts in front can stand
  // for it.
  if (message.routine) return [];
  if (isContextResetMarker(message)) return [{ kind: 'context-reset', id: `context-reset:${id}` }];
  // The queue shows these.
  if (delivery?.status === 'queued' || delivery?.status === 'cancelled') return [];
  const hasFiles = Boolean(message.attachments?.length);
  const isStartPrompt = isAgentStartPromptMessage(message);
  // With files the prompt still shows, but as a message with an empty body further down.
  if (isStartPrompt && !hasFiles) return [];
  if (exchange) {
    // Files from another agent need a message row of their own beside the marker. That row has no
    // text, and what this agent sent stays a marker alone.
    const standalone = exchange.direction === 'incoming' && hasFiles;
    const row = { kind: 'exchange', id: `exchange:${id}`, exchange, standalone } as const;
    return standalone ? [row, messageRow(message, '', showsSender)] : [row];
  }
  // Must come before the check for content, as a question can have a system author and no text.
  if (prompt) return [{ kind: 'question', id, turnId, prompt, uiBlock: message.uiBlock }];
  if (!hasContent(message) || author === 'system') return [];
  if (author === 'assistant' && message.itemType === 'commentary') {
    // Thoughts of one turn share this id, by which projectPart joins them. Without a turn the
    // message's own id keeps the thought alone.
    return [{ kind: 'thinking', id: `thinking:${turnId ?? id}`, turnId, steps: [{ id, text }] }];
  }
  return [projectPlan(message) ?? messageRow(message, isStartPrompt ? '' : text, showsSender)];
}

type Project = (message: ConversationMessage) => readonly ChatRowItem[];

type ThinkingRow = Extract<ChatRowItem, { kind: 'thinking' }>;

const joinedThoughts = madeOnce<ThinkingRow>();

/** The thoughts of one turn. */
function joinThoughts(first: ThinkingRow, thoughts: readonly ThinkingRow[]): ThinkingRow {
  if (thoughts.length === 1) return first;
  const steps = thoughts.flatMap((row) => row.steps);
  // The joined row depends on more than its first thought, so the steps are handed over as well:
  // one more thought has to give a new row.
  return joinedThoughts(first, () => ({ ...first, steps }), steps);
}

function projectPart({ messages, outdated }: ConversationPart, project: Project): ChatRowItem[] {
  const rows: ChatRowItem[] = [];
  const thoughtsByRow = new Map<string, ThinkingRow[]>();
  for (const message of messages) {
    for (const row of project(message)) {
      if (row.kind === 'thinking') {
        const thoughts = thoughtsByRow.get(row.id);
        // The first thought of a turn opens a list and is also pushed as a row. Later ones only
        // extend that list.
        thoughtsByRow.set(row.id, thoughts ?? [row]);
        // A turn's thoughts stand together, at the place of the first.
        if (thoughts) {
          thoughts.push(row);
          continue;
        }
      }
      // Only the marker is left out; other rows of the same message stay.
      if (row.kind !== 'routine' || !outdated.has(message.id)) rows.push(row);
    }
  }
  if (thoughtsByRow.size === 0) return rows;
  // Joining waits until here because a turn's list is complete only after the last message.
  return rows.map((row) =>
    row.kind === 'thinking' ? joinThoughts(row, thoughtsByRow.get(row.id) ?? []) : row,
  );
}

/** By message. */
const rowsWithSender = madeOnce<readonly ChatRowItem[]>();
/**
 * Kept apart from the rows with a sender, as the same message can be shown both ways and neither
 * should replace the other.
 */
const rowsWithoutSender = madeOnce<readonly ChatRowItem[]>();
/** By part of a conversation, or by all parts. */
const partRows = madeOnce<readonly ChatRowItem[]>();
const NO_ROWS: readonly ChatRowItem[] = [];

/** The rows of a chat. The ids of the viewer tell whose messages are the viewer's own. */
export function projectChatMessages(
  messages: readonly ConversationMessage[],
  membershipId: string | null = null,
  userId: string | null = null,
): readonly ChatRowItem[] {
  // Without a membershipId nobody is another member. The viewer is known by two ids, the
  // membership and 'local-user:' followed by the user's id.
  const isOtherMember = (id: string | undefined) =>
    membershipId && id !== undefined && id !== membershipId && id !== `local-user:${userId}`;
  const project: Project = (message) =>
    isOtherMember(message.senderMember?.id)
      ? rowsWithSender(message, () => rowsOf(message, true))
      : rowsWithoutSender(message, () => rowsOf(message, false));

  // Rows of a part can name senders, so what is remembered for one viewer must not serve another.
  const viewer = [membershipId, userId];
  const rowsOfPart = (part: ConversationPart) =>
    partRows(part, () => projectPart(part, project), viewer);
  const parts = conversationParts(messages);
  // Concat leaves the shared empty list untouched and returns a new one.
  return partRows(parts, () => NO_ROWS.concat(...parts.map(rowsOfPart)), viewer);
}

/** The message up to which the user has read the conversation, once its end is seen. */
export function latestReadableMessage(
  messages: readonly ConversationMessage[],
): ConversationMessage | undefined {
  // Searches from the end. A question counts whoever wrote it and even without text, while plans,
  // subagents, visuals, system messages and empty ones are passed over. The result is undefined
  // when nothing counts.
  return messages.findLast(
    (message) =>
      message.questionPrompt !== undefined ||
      (message.author !== 'system' &&
        message.itemType !== CONVERSATION_PLAN_ITEM_TYPE &&
        message.itemType !== CONVERSATION_SUBAGENTS_ITEM_TYPE &&
        !message.itemType?.startsWith(CHAT_VISUAL_ITEM_TYPE_PREFIX) &&
        hasContent(message)),
  );
}

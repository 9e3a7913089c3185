import { isContextResetMarker } from '#/contracts/conversation/conversation-event-markers';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { CONVERSATION_PLAN_ITEM_TYPE } from '#/contracts/conversation/conversation-plans';
import { CONVERSATION_SUBAGENTS_ITEM_TYPE } from '#/contracts/conversation/conversation-subagents';
import type {
  ChatMessageRow,
  ChatRowItem,
  ChatThinkingStep,
} from '#/features/message-content/model/chat-rows';
import { CHAT_VISUAL_ITEM_TYPE_PREFIX } from '#/features/message-content/model/chat-visual';
import { isAgentStartPromptMessage } from '#/features/workspace/model/agent-start-prompts';
import { changedPlaces } from '#/shared/lib/changed-places';
import { projectPlan } from './chat-plan-rows';
import { latestRoutineRunMessages, routineMarker, routineRow } from './routine-markers';
import { hasSamePlace, sortConversationMessages } from './sort-conversation-messages';

/** What one message becomes in a chat, whatever stands around it. */
type Projection = {
  /** Of a routine. One of a run gives way to the run's next marker. */
  marker: { row: ChatRowItem; isOfRun: boolean } | null;
  rows: readonly ChatRowItem[];
};

/** Text, files or a picture. */
export function hasContent({ text, attachments, imageGeneration }: ConversationMessage): boolean {
  return /\S/.test(text) || Boolean(attachments?.length) || imageGeneration !== undefined;
}

function messageRow(
  message: ConversationMessage,
  body: string,
  showsSender: boolean,
): ChatMessageRow {
  const { status, reaction, reactions } = message;
  const olderReaction = reaction
    ? [{ emoji: reaction, actor: { kind: 'user' } as const }]
    : undefined;
  return {
    kind: 'message',
    id: message.id,
    author: message.author === 'user' ? 'user' : 'agent',
    sender: showsSender ? message.senderMember : undefined,
    body,
    streaming: status === 'streaming',
    status,
    attachments: message.attachments,
    imageGeneration: message.imageGeneration,
    replyToMessageId: message.replyToMessageId,
    createdAt: message.createdAt,
    reactions: reactions?.length ? reactions : olderReaction,
  };
}

function rowsOf(message: ConversationMessage, showsSender: boolean): ChatRowItem[] {
  const { id, text, author, delivery, exchange, turnId, questionPrompt: prompt } = message;
  if (message.routine) return [];
  if (isContextResetMarker(message)) return [{ kind: 'context-reset', id: `context-reset:${id}` }];
  // The queue shows these.
  if (delivery?.status === 'queued' || delivery?.status === 'cancelled') return [];
  const hasFiles = Boolean(message.attachments?.length);
  const isStartPrompt = isAgentStartPromptMessage(message);
  if (isStartPrompt && !hasFiles) return [];
  if (exchange) {
    const standalone = exchange.direction === 'incoming' && hasFiles;
    const row = { kind: 'exchange', id: `exchange:${id}`, exchange, standalone } as const;
    return standalone ? [row, messageRow(message, '', showsSender)] : [row];
  }
  if (prompt) return [{ kind: 'question', id, turnId, prompt, uiBlock: message.uiBlock }];
  if (!hasContent(message) || author === 'system') return [];
  if (author === 'assistant' && message.itemType === 'commentary') {
    return [{ kind: 'thinking', id: `thinking:${turnId ?? id}`, turnId, steps: [{ id, text }] }];
  }
  return [projectPlan(message) ?? messageRow(message, isStartPrompt ? '' : text, showsSender)];
}

/** Gives the same rows for the same message for as long as somebody holds the message. */
function createProjector(showsSender: boolean): (message: ConversationMessage) => Projection {
  const known = new WeakMap<ConversationMessage, Projection>();
  return (message) => {
    let projection = known.get(message);
    if (!projection) {
      const marker = routineMarker(message);
      projection = {
        marker: marker && {
          row: routineRow(`routine:${message.id}`, marker),
          isOfRun: marker.runId !== undefined,
        },
        rows: rowsOf(message, showsSender),
      };
      known.set(message, projection);
    }
    return projection;
  };
}

const projectWithSender = createProjector(true);
const projectWithoutSender = createProjector(false);

type Project = (message: ConversationMessage) => Projection;

function projectAll(messages: readonly ConversationMessage[], project: Project): ChatRowItem[] {
  const ordered = sortConversationMessages([...messages]);
  const latestOfRuns = latestRoutineRunMessages(ordered);
  const rows: ChatRowItem[] = [];
  const stepsOfThinking = new Map<string, ChatThinkingStep[]>();
  for (const message of ordered) {
    const { marker, rows: ownRows } = project(message);
    if (marker && (!marker.isOfRun || latestOfRuns.has(message.id))) rows.push(marker.row);
    for (const row of ownRows) {
      if (row.kind !== 'thinking') {
        rows.push(row);
        continue;
      }
      // A turn's thoughts stand together, at the place of the first.
      const steps = stepsOfThinking.get(row.id);
      if (steps) {
        steps.push(...row.steps);
      } else {
        const firstSteps = [...row.steps];
        stepsOfThinking.set(row.id, firstSteps);
        rows.push({ ...row, steps: firstSteps });
      }
    }
  }
  return rows;
}

/** The rows after a message got other contents; null when more changes by it than one row. */
function withChange(
  rows: readonly ChatRowItem[],
  before: Projection,
  after: Projection,
): readonly ChatRowItem[] | null {
  const [row, ...others] = after.rows;
  const [old] = before.rows;
  const isOneRow = before.rows.length === 1 && others.length === 0 && !before.marker;
  if (!row || !old || !isOneRow || after.marker || row.id !== old.id) return null;
  const place = rows.findLastIndex(({ id }) => id === row.id);
  const shown = rows[place];
  if (row.kind !== 'thinking') return shown === old ? rows.with(place, row) : null;
  if (shown?.kind !== 'thinking' || old.kind !== 'thinking') return null;
  const changed = new Map(row.steps.map((step) => [step.id, step]));
  const steps = shown.steps.map((step) => changed.get(step.id) ?? step);
  return rows.with(place, { ...shown, steps });
}

type Known = {
  messages: readonly ConversationMessage[];
  membershipId: string | null;
  userId: string | null;
  rows: readonly ChatRowItem[];
};

/** By the first message of a list, which stays the same while the list grows at its end. */
const knownLists = new WeakMap<ConversationMessage, Known>();

function withChanges(
  known: Known,
  messages: readonly ConversationMessage[],
  project: Project,
): readonly ChatRowItem[] | null {
  const places = changedPlaces(known.messages, messages);
  if (!places) return null;
  let rows: readonly ChatRowItem[] | null = known.rows;
  for (const place of places) {
    const before = known.messages[place];
    const after = messages[place];
    if (!rows || !before || !after || !hasSamePlace(before, after)) return null;
    rows = withChange(rows, project(before), project(after));
  }
  return rows;
}

/**
 * The rows of a chat. The ids of the viewer tell whose messages are the viewer's own. While an agent writes,
 * each word costs as much in a long chat as in a short one.
 */
export function projectChatMessages(
  messages: readonly ConversationMessage[],
  membershipId: string | null = null,
  userId: string | null = null,
): readonly ChatRowItem[] {
  const isOtherMember = (id: string | undefined) =>
    membershipId && id !== undefined && id !== membershipId && id !== `local-user:${userId}`;
  const project: Project = (message) =>
    isOtherMember(message.senderMember?.id)
      ? projectWithSender(message)
      : projectWithoutSender(message);

  const [first] = messages;
  if (!first) return [];
  const known = knownLists.get(first);
  const isSameViewer = known?.membershipId === membershipId && known.userId === userId;
  const rows =
    (isSameViewer ? withChanges(known, messages, project) : null) ?? projectAll(messages, project);
  knownLists.set(first, { messages, membershipId, userId, rows });
  return rows;
}

/** The message up to which the user has read the conversation, once its end is seen. */
export function latestReadableMessage(
  messages: readonly ConversationMessage[],
): ConversationMessage | undefined {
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

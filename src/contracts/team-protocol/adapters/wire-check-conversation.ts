/*
 * Describes messages, conversations and queues as shapes that both cut a value to its known
 * members and judge it. The message shape is the base: snapshots, pages and search results hold
 * it, and the conversation shapes are built from one set of members. The names are those of the
 * wire, so a value in the app's words has to be renamed first. The two functions at the end of the
 * conversation part offer the judging and the cutting separately.
 */
import { isAgentInstructionsChange } from '../../conversation/agent-instructions';
import type {
  ConversationExchange,
  ConversationExchangeDelivery,
  ConversationMessage,
  ConversationPage,
  ConversationSnapshot,
  ConversationWithReadState,
  ImageGenerationInfo,
} from '../../conversation/conversation-messages';
import {
  type ConversationMemoryChange,
  isConversationMemoryChanges,
} from '../../conversation/memory-changes';
import {
  QUEUE_HOLD_REASONS,
  QUEUE_STEER_FALLBACKS,
  type QueueDelivery,
  type QueueSnapshot,
} from '../../conversation/queue-deliveries';
import {
  type ConversationTraceStep,
  type ConversationTurnTrace,
  isConversationTurnTrace,
} from '../../conversation/turn-traces';
import { anyOf } from '../../values/record-guard';
import type { DynamicRecord } from '../../values/runtime-values';
import { isBoolean, isIdentifier, isRequestId, isString } from '../../values/value-guards';
import {
  type Check,
  list,
  map,
  optional,
  orNull,
  type Rule,
  record,
  taggedRecord,
} from '../v1/record-shapes';
import { ATTACHMENT, DELIVERY_PLACE, isCount, PROMPT_QUESTION, REACTION } from '../v1/records';
import {
  flag,
  kept,
  nullableId,
  nullableText,
  type RulesOf,
  texts,
  whereReadable,
} from './wire-check-rules';

// Messages and what holds them: conversations and queues, in the words of the wire.

const MEMORY_CHANGE = record(
  kept('memoryId', 'action', 'text', 'previousText') satisfies RulesOf<ConversationMemoryChange>,
);
/**
 * The recipients are listed under their wire name; a member that is not listed here is lost in the
 * cut.
 */
const TRACE_STEP = record({
  ...kept('id', 'kind', 'text', 'command', 'startedAt', 'endedAt', 'failed'),
  recipientBotIds: optional(list(isIdentifier, 100)),
} satisfies RulesOf<ConversationTraceStep>);

/** The cut runs first, then the guard judges the whole. */
function guarded({ cut }: Rule, accepts: Check): Rule {
  // Only the `cut` of the given rule is taken. Its own `accepts` is dropped, so the guard alone
  // decides about the cut value.
  return { accepts, cut };
}

/**
 * The four names given to `RulesOf` are members of the message type that have no rule here, so the
 * cut removes them; a version that carries them has to restore them from the uncut value.
 * `author`, `status` and `itemType` accept any string, so a word that this client does not know
 * does not make the message invalid. Attachments, reactions and questions have limits of 10, 100
 * and 32. Members in `whereReadable` are those that a message can do without when this client
 * can't read them.
 */
export const CONVERSATION_MESSAGE = record({
  id: isIdentifier,
  turnId: optional(isIdentifier),
  author: isString,
  text: isString,
  createdAt: isString,
  status: isString,
  itemType: optional(isString),
  source: optional(isString),
  senderBotId: optional(isIdentifier),
  replyToMessageId: optional(nullableId),
  attachments: optional(list(ATTACHMENT, 10)),
  voiceRecording: whereReadable(ATTACHMENT),
  imageGeneration: optional(
    record({
      prompt: optional(isString),
      resolution: isString,
      aspectRatio: isString,
      error: optional(isString),
    } satisfies RulesOf<ImageGenerationInfo>),
  ),
  delivery: optional(record({ id: isIdentifier, ...DELIVERY_PLACE })),
  exchange: optional(
    record({
      direction: isString,
      messageId: isIdentifier,
      senderBotId: isIdentifier,
      recipientBotIds: list(isIdentifier),
      replyToMessageId: nullableId,
      deliveries: list(
        record({
          id: isIdentifier,
          recipientBotId: isIdentifier,
          ...DELIVERY_PLACE,
          error: nullableText,
        } satisfies RulesOf<ConversationExchangeDelivery>),
      ),
      expectsReply: flag,
    } satisfies RulesOf<ConversationExchange>),
  ),
  reaction: optional(nullableText),
  reactions: optional(list(REACTION, 100)),
  routine: optional(
    record({
      routineId: isIdentifier,
      runId: isIdentifier,
      name: isString,
      scheduledFor: isString,
    }),
  ),
  questionPrompt: optional(
    record({
      requestId: isRequestId,
      questions: list(PROMPT_QUESTION, 32),
      resolution: orNull(
        taggedRecord('status', {
          answered: {
            responses: map(
              taggedRecord('status', { answered: { answers: optional(texts) }, skipped: {} }),
            ),
          },
          cancelled: {},
          expired: {},
        }),
      ),
    }),
  ),
  memoryChanges: whereReadable(guarded(list(MEMORY_CHANGE), isConversationMemoryChanges)),
  instructionsChange: whereReadable(record(kept('before', 'after'), isAgentInstructionsChange)),
  trace: whereReadable(
    record(
      {
        ...kept('startedAt', 'endedAt', 'tokens', 'costUsd'),
        steps: list(TRACE_STEP),
      } satisfies RulesOf<ConversationTurnTrace>,
      isConversationTurnTrace,
    ),
  ),
} satisfies RulesOf<ConversationMessage, 'senderMember' | 'plan' | 'subagents' | 'uiBlock'>);

/**
 * Shared by the plain conversation and the page, where it is optional. Both ids may be null.
 */
const READ_STATE = record({
  unreadCount: isCount,
  firstUnreadMessageId: nullableId,
  throughMessageId: nullableId,
});

/**
 * A change here reaches the snapshot, the conversation and the page alike. The messages have no
 * limit at this point; the page sets its own.
 */
const CONVERSATION_MEMBERS = {
  botId: isIdentifier,
  threadId: nullableId,
  activeTurnId: nullableId,
  revision: isCount,
  messages: list(CONVERSATION_MESSAGE),
} satisfies RulesOf<ConversationSnapshot>;

export const CONVERSATION_SNAPSHOT = record(CONVERSATION_MEMBERS);
/**
 * Differs from the snapshot only in `readState`, which a cut with `CONVERSATION_SNAPSHOT` would
 * remove.
 */
export const CONVERSATION = record({
  ...CONVERSATION_MEMBERS,
  readState: optional(READ_STATE),
} satisfies RulesOf<ConversationWithReadState>);
/**
 * `messages` has to come after the spread, as the later member wins: this puts the limit of 100 in
 * place of the unlimited list. `references` is a map, so its keys are free while each value must
 * be a whole message.
 */
export const CONVERSATION_PAGE = record({
  ...CONVERSATION_MEMBERS,
  messages: list(CONVERSATION_MESSAGE, 100),
  references: map(CONVERSATION_MESSAGE),
  pageInfo: record({ hasOlder: isBoolean, olderCursor: nullableText }),
  readState: optional(READ_STATE),
} satisfies RulesOf<ConversationPage>);

/**
 * Each result carries a whole message beside the id of its conversation's bot, so the rules for
 * messages hold here too. A null `nextCursor` is valid.
 */
export const CONVERSATION_SEARCH = record({
  results: list(record({ botId: isIdentifier, message: CONVERSATION_MESSAGE })),
  total: isCount,
  nextCursor: nullableText,
});

/** A conversation in the words of the wire, whatever providers its agents run on. */
export function isProviderAwareConversationSnapshot(value: unknown): value is DynamicRecord {
  // Judges the value as it stands, with no cut before it, and leaves it unchanged. A caller that
  // wants only the known members also needs the projection below.
  return CONVERSATION_SNAPSHOT.accepts(value);
}

/** The conversation with only its known members; a page holds the most of them. */
export function projectProviderAwareConversation(
  conversation: DynamicRecord,
  isPage: boolean,
  withReadState: boolean,
): DynamicRecord {
  // `isPage` outweighs `withReadState`: the page shape lists `readState` itself, so a page keeps
  // it even when the flag is false.
  const plainShape = withReadState ? CONVERSATION : CONVERSATION_SNAPSHOT;
  // This only cuts. `accepts` is not called, so the conversation has to be checked elsewhere.
  return (isPage ? CONVERSATION_PAGE : plainShape).cut(conversation) as DynamicRecord;
}

/**
 * The `kind` of the sender chooses its members: a user has none besides it, a bot needs its id,
 * and a routine needs its ids, name and time. `bot` is the wire's word for what the app calls
 * `agent`. The place of a delivery comes from `DELIVERY_PLACE`, as it does in messages, so a
 * change there affects both. `hold` may be null, and its reason must be one of
 * `QUEUE_HOLD_REASONS`.
 */
export const QUEUE_SNAPSHOT = record({
  botId: isIdentifier,
  deliveries: list(
    record({
      id: isIdentifier,
      messageId: isIdentifier,
      recipientBotId: isIdentifier,
      sender: taggedRecord('kind', {
        user: {},
        bot: { botId: isIdentifier },
        routine: {
          routineId: isIdentifier,
          runId: isIdentifier,
          routineName: isString,
          scheduledFor: isString,
        },
      }),
      text: isString,
      attachments: list(ATTACHMENT, 10),
      replyToMessageId: nullableId,
      ...DELIVERY_PLACE,
      turnId: nullableId,
      error: nullableText,
      createdAt: isString,
      editing: flag,
      expectsReply: flag,
      steerFallback: whereReadable(anyOf(QUEUE_STEER_FALLBACKS)),
    } satisfies RulesOf<QueueDelivery>),
  ),
  hold: whereReadable(
    orNull(
      record({
        reason: anyOf(QUEUE_HOLD_REASONS),
        channelId: isIdentifier,
        channelName: isString,
        botId: isIdentifier,
      }),
    ),
  ),
} satisfies RulesOf<QueueSnapshot>);

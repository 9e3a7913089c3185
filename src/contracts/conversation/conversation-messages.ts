/*
 * Defines the shape of conversation messages and of the snapshots and pages that hold them, with a
 * guard that checks unknown data against each main shape. Small guards for ids, texts and lists
 * are combined into the guard of a message, which in turn serves the snapshot, and the page builds
 * on the snapshot. The constant lists feed both the types and the guards, so the two can't drift
 * apart. Beside the guards, a few helpers work on typed messages: one builds a sender that fits
 * its limit, and others find the latest answer of a turn.
 */
import {
  type ConversationUiBlock,
  isConversationUiBlock,
} from '../question-blocks/ui-block-record';
import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  mapOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isIdentifier, isString } from '../values/value-guards';
import { type AgentInstructionsChange, isAgentInstructionsChange } from './agent-instructions';
import { type AttachmentSummary, isAttachmentSummary } from './attachments';
import {
  CONVERSATION_PLAN_ITEM_TYPE,
  type ConversationPlan,
  isConversationPlan,
} from './conversation-plans';
import {
  CONVERSATION_SUBAGENTS_ITEM_TYPE,
  type ConversationSubagent,
  isConversationSubagents,
} from './conversation-subagents';
import { type ConversationMemoryChange, isConversationMemoryChanges } from './memory-changes';
import {
  type ConversationReaction,
  isConversationReaction,
  isMessageReaction,
} from './message-reactions';
import { type AgentQuestionPrompt, isAgentQuestionPrompt } from './question-prompts';
import { isQueueDeliveryStatus, isQueuePosition, type QueueDelivery } from './queue-deliveries';
import { type ConversationTurnTrace, isConversationTurnTrace } from './turn-traces';

/**
 * `as const` keeps the single words in the type, from which the union types below are derived. A
 * word added here is accepted by the guard and the type at once.
 */
const AUTHORS = ['user', 'assistant', 'agent', 'system'] as const;
/**
 * A routine can be the source of a message but not its author.
 */
const SOURCES = [...AUTHORS, 'routine'] as const;
const STATUSES = ['streaming', 'completed', 'failed', 'interrupted'] as const;
const DIRECTIONS = ['incoming', 'outgoing'] as const;

export const IMAGE_GENERATION_ASPECT_RATIOS = ['square', 'portrait', 'landscape'] as const;
export type ImageGenerationAspectRatio = (typeof IMAGE_GENERATION_ASPECT_RATIOS)[number];

export const ROUTINE_QUIET_ANSWER_ITEM_TYPE = 'routine_quiet_answer';
/** The most messages that a host puts into a snapshot or a page. */
export const CONVERSATION_SNAPSHOT_MESSAGE_LIMIT = 100;

/**
 * `name` is bounded by the account name limit; `conversationMessageSender` cuts a longer one to
 * fit.
 */
export type ConversationMessageSender = { id: string; name: string };

/** The queue delivery that carries a message to the agent. */
export type ConversationMessageDelivery = Pick<QueueDelivery, 'id' | 'status' | 'position'>;

export type ConversationExchangeDelivery = Pick<
  QueueDelivery,
  'id' | 'recipientAgentId' | 'status' | 'position' | 'error'
>;

/** A message passed between agents. */
export type ConversationExchange = {
  direction: (typeof DIRECTIONS)[number];
  messageId: string;
  senderAgentId: string;
  recipientAgentIds: string[];
  /**
   * Null when the message answers none; the guard still wants the key to be there.
   */
  replyToMessageId: string | null;
  /**
   * Each delivery names one recipient, and the list has the same upper limit as
   * `recipientAgentIds`.
   */
  deliveries: ConversationExchangeDelivery[];
  expectsReply?: boolean;
};

export type ConversationRoutine = {
  routineId: string;
  runId: string;
  name: string;
  /**
   * A time as text, checked by the same guard as a message's `createdAt`.
   */
  scheduledFor: string;
};

export type ImageGenerationInfo = {
  prompt?: string;
  /**
   * Open text, unlike the aspect ratio, which has to be one of the three listed words.
   */
  resolution: string;
  aspectRatio: ImageGenerationAspectRatio;
  error?: string;
};

/**
 * Only the first five fields are required. Of the others, `replyToMessageId` and `reaction` may
 * also be null; the rest are either valid or absent. A new field has to be added to
 * `isConversationMessage` as well, in its second record if it is optional.
 */
export type ConversationMessage = {
  id: string;
  text: string;
  createdAt: string;
  author: (typeof AUTHORS)[number];
  status: (typeof STATUSES)[number];
  /**
   * Ties a message to a turn; `latestTurnAnswer` passes over messages without the wanted one.
   */
  turnId?: string;
  /** Open text, absent for a plain message; a few values decide how the message is shown. */
  itemType?: string;
  /**
   * May be absent, and then the message isn't read as a host event by `isEventMessage`.
   */
  source?: (typeof SOURCES)[number];
  senderAgentId?: string;
  senderMember?: ConversationMessageSender;
  replyToMessageId?: string | null;
  attachments?: AttachmentSummary[];
  voiceRecording?: AttachmentSummary;
  delivery?: ConversationMessageDelivery;
  exchange?: ConversationExchange;
  reaction?: string | null;
  reactions?: ConversationReaction[];
  routine?: ConversationRoutine;
  imageGeneration?: ImageGenerationInfo;
  questionPrompt?: AgentQuestionPrompt;
  plan?: ConversationPlan;
  subagents?: ConversationSubagent[];
  memoryChanges?: ConversationMemoryChange[];
  instructionsChange?: AgentInstructionsChange;
  uiBlock?: ConversationUiBlock;
  trace?: ConversationTurnTrace;
};

export type ConversationSnapshot = {
  agentId: string;
  /**
   * This id and the next may be null but not absent.
   */
  threadId: string | null;
  activeTurnId: string | null;
  revision: number;
  messages: ConversationMessage[];
};

export type ConversationReadState = {
  unreadCount: number;
  firstUnreadMessageId: string | null;
  throughMessageId: string | null;
};

export type ConversationWithReadState = ConversationSnapshot & {
  readState?: ConversationReadState;
};

export type ConversationPage = ConversationWithReadState & {
  /** The messages that those of the page refer to, by id. */
  references: Record<string, ConversationMessage>;
  /**
   * `olderCursor` is null or a text of any length; the guard doesn't interpret it.
   */
  pageInfo: { hasOlder: boolean; olderCursor: string | null };
};

export const isConversationMessageSender = recordGuard<ConversationMessageSender>({
  id: isIdentifier,
  name: textUpTo(INPUT_LIMITS.accountName),
});

export function conversationMessageSender(
  id: unknown,
  name: string,
): ConversationMessageSender | undefined {
  // An invalid id makes the sender unusable, so the result is undefined. A long name is merely
  // shortened: 200 characters become 120, which the guard above accepts.
  return isIdentifier(id) ? { id, name: name.slice(0, INPUT_LIMITS.accountName) } : undefined;
}

/**
 * The first record lists the required fields and the second the optional ones; the other calls of
 * `recordGuard` follow the same order. Recipients and deliveries are bounded separately, and their
 * ids are not compared with each other.
 */
const isExchange = recordGuard<ConversationExchange>(
  {
    direction: anyOf(DIRECTIONS),
    messageId: isIdentifier,
    senderAgentId: isIdentifier,
    recipientAgentIds: listOf(isIdentifier, INPUT_LIMITS.messageRecipients),
    replyToMessageId: isNullableIdentifier,
    deliveries: listOf(
      recordGuard<ConversationExchangeDelivery>({
        id: isIdentifier,
        recipientAgentId: isIdentifier,
        status: isQueueDeliveryStatus,
        position: isQueuePosition,
        error: nullableOf(textUpTo(INPUT_LIMITS.messageText)),
      }),
      INPUT_LIMITS.messageRecipients,
    ),
  },
  { expectsReply: isBoolean },
);

export const isImageGenerationAspectRatio = anyOf(IMAGE_GENERATION_ASPECT_RATIOS);

/**
 * Neither the prompt nor the error has a length limit here.
 */
export const isImageGenerationInfo = recordGuard<ImageGenerationInfo>(
  { resolution: isString, aspectRatio: isImageGenerationAspectRatio },
  { prompt: isString, error: isString },
);

/**
 * `text` has no limit, whereas `itemType` has the one that `eventItemType` enforces when it builds
 * an event. The lists of attachments and reactions are bounded too, so one entry too many makes
 * the whole message invalid.
 */
export const isConversationMessage = recordGuard<ConversationMessage>(
  {
    id: isIdentifier,
    text: isString,
    createdAt: isTimeText,
    author: anyOf(AUTHORS),
    status: anyOf(STATUSES),
  },
  {
    turnId: isIdentifier,
    itemType: textUpTo(INPUT_LIMITS.identifier),
    source: anyOf(SOURCES),
    senderAgentId: isIdentifier,
    senderMember: isConversationMessageSender,
    replyToMessageId: isNullableIdentifier,
    attachments: listOf(isAttachmentSummary, INPUT_LIMITS.attachments),
    voiceRecording: isAttachmentSummary,
    delivery: recordGuard<ConversationMessageDelivery>({
      id: isIdentifier,
      status: isQueueDeliveryStatus,
      position: isQueuePosition,
    }),
    exchange: isExchange,
    reaction: nullableOf(isMessageReaction),
    reactions: listOf(isConversationReaction, INPUT_LIMITS.teamMembers),
    routine: recordGuard<ConversationRoutine>({
      routineId: isIdentifier,
      runId: isIdentifier,
      name: textUpTo(INPUT_LIMITS.routineName),
      scheduledFor: isTimeText,
    }),
    imageGeneration: isImageGenerationInfo,
    questionPrompt: isAgentQuestionPrompt,
    plan: isConversationPlan,
    subagents: isConversationSubagents,
    memoryChanges: isConversationMemoryChanges,
    instructionsChange: isAgentInstructionsChange,
    uiBlock: isConversationUiBlock,
    trace: isConversationTurnTrace,
  },
);

/** These accompany an answer; they are not one. */
const ITEM_TYPES_BESIDE_ANSWERS = new Set<string | undefined>([
  'commentary',
  'question_prompt',
  CONVERSATION_PLAN_ITEM_TYPE,
  CONVERSATION_SUBAGENTS_ITEM_TYPE,
  ROUTINE_QUIET_ANSWER_ITEM_TYPE,
]);

/**
 * Works by exclusion: an absent or unknown item type counts as an answer, for example
 * `memory-changes`. A new kind of message that merely accompanies an answer has to be added to the
 * set above. A text of blanks alone is no answer.
 */
export function isAgentAnswer(message: ConversationMessage): boolean {
  return (
    message.author === 'assistant' &&
    !ITEM_TYPES_BESIDE_ANSWERS.has(message.itemType) &&
    /\S/.test(message.text)
  );
}

export function latestTurnAnswer(
  messages: readonly ConversationMessage[],
  turnId: string,
): ConversationMessage | undefined {
  // Searches from the end, so `messages` has to run from oldest to newest. The status isn't looked
  // at: a message that still streams or has failed can be the result. Undefined means that the
  // turn has no answer.
  return messages.findLast((message) => message.turnId === turnId && isAgentAnswer(message));
}

/** Does not count the messages. */
export const isConversationSnapshot = recordGuard<ConversationSnapshot>({
  agentId: isIdentifier,
  threadId: isNullableIdentifier,
  activeTurnId: isNullableIdentifier,
  revision: integerFrom(0, Number.POSITIVE_INFINITY),
  messages: listOf(isConversationMessage),
});

/**
 * The count has no upper bound, and both ids may be null but have to be present.
 */
export const isConversationReadState = recordGuard<ConversationReadState>({
  unreadCount: integerFrom(0, Number.POSITIVE_INFINITY),
  firstUnreadMessageId: isNullableIdentifier,
  throughMessageId: isNullableIdentifier,
});

/**
 * Looks at `readState` alone and lets it be absent, but not null. Being a guard of its own, it can
 * be added to the snapshot guard without listing the snapshot's fields again.
 */
const hasReadState = recordGuard<Pick<ConversationWithReadState, 'readState'>>(
  {},
  { readState: isConversationReadState },
);

export function isConversationWithReadState(value: unknown): value is ConversationWithReadState {
  // Both guards judge the same value, each for its own fields.
  return isConversationSnapshot(value) && hasReadState(value);
}

/**
 * The keys of `references` may be any text and aren't compared with the ids of the messages under
 * them. Their number isn't limited, unlike that of the page's messages.
 */
const hasPageMembers = recordGuard<Pick<ConversationPage, 'references' | 'pageInfo'>>({
  references: mapOf(isString, isConversationMessage),
  pageInfo: recordGuard<ConversationPage['pageInfo']>({
    hasOlder: isBoolean,
    olderCursor: nullableOf(isString),
  }),
});

/**
 * The first check has to come first, since it establishes that `messages` is a list whose length
 * can be read. 100 messages pass and 101 fail, though a snapshot of 101 is valid.
 */
export function isConversationPage(value: unknown): value is ConversationPage {
  return (
    isConversationWithReadState(value) &&
    value.messages.length <= CONVERSATION_SNAPSHOT_MESSAGE_LIMIT &&
    hasPageMembers(value)
  );
}

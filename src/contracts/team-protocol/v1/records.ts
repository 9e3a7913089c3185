/*
 * Declares the tables for bots, the sidebar, messages, queues, direct messages and presence, and
 * derives the exported guards from them. Small tables such as ATTACHMENT are nested in larger
 * ones, so a change to one alters both what the cut keeps and what the check accepts wherever it
 * is used. Member sets needed by several tables are plain objects that get spread in. The
 * constants are evaluated from top to bottom, so a table must stand below the ones it uses.
 */
import {
  anyOf,
  areDistinct,
  integerFrom,
  nonEmptyTextUpTo,
  textMatching,
  textUpTo,
} from '../../values/record-guard';
import { isBoolean, isNumber, isString } from '../../values/runtime-values';
import { jsonGuard, list, map, optional, orNull, record, taggedRecord } from './record-shapes';
import {
  isV1AvatarHue,
  isV1DeliveryStatus,
  isV1HttpUrl,
  isV1Identifier,
  isV1Provider,
  isV1ReasoningEffort,
  isV1RequestId,
  isV1TeamRole,
  isV1Timestamp,
} from './values';

// The records that events carry; several answers hold them too.

/** Of any magnitude: only some counts of version 1 must be safe integers. */
export const isCount = integerFrom(0, Number.POSITIVE_INFINITY);
/**
 * Positions start at 1, so 0 fails; DELIVERY_PLACE takes null where there is no position.
 */
const isQueuePosition = integerFrom(1, Number.POSITIVE_INFINITY);
/**
 * Lower case only and never empty: 'a:1-b' passes, 'A1' fails.
 */
const AVATAR_SEED = /^[a-z0-9:-]{1,128}$/;
/**
 * One leading letter or digit plus up to 159 more characters makes 160 at most: 'a/b:1' passes,
 * '-a' fails.
 */
const MODEL = /^[A-Za-z0-9][A-Za-z0-9._:/-]{0,159}$/;

/** How an agent is drawn, in every record that shows one. */
export const AVATAR_MEMBERS = {
  avatarSeed: textMatching(AVATAR_SEED),
  avatarHue: orNull(isV1AvatarHue),
  avatarUrl: orNull(textUpTo(2048)),
};

/**
 * The order here is the written order, so the spread puts the avatar members between updatedAt and
 * marketplaceSource. That last one may be absent but not null, and when present it needs all its
 * own members.
 */
export const BOT_SUMMARY = record({
  id: isV1Identifier,
  provider: isV1Provider,
  name: textUpTo(80),
  title: textUpTo(120),
  description: textUpTo(2000),
  notifications: isBoolean,
  model: textMatching(MODEL),
  reasoningEffort: isV1ReasoningEffort,
  threadId: orNull(isV1Identifier),
  workspacePath: textUpTo(4096),
  preview: textUpTo(100_000),
  updatedAt: orNull(textUpTo(160)),
  ...AVATAR_MEMBERS,
  marketplaceSource: optional(
    record({
      agentId: isV1Identifier,
      versionId: isV1Identifier,
      version: Number.isInteger,
      skillIds: list(isV1Identifier, 100),
      routineIds: list(isV1Identifier, 64),
    }),
  ),
});

/**
 * Sets no limit on length and allows repeats, which is why agentOrder below adds a test of its
 * own.
 */
const identifiers = list(isV1Identifier);

export const SIDEBAR_LAYOUT = record({
  revision: isCount,
  sections: list(record({ id: isV1Identifier, name: nonEmptyTextUpTo(40) }), 100),
  order: identifiers,
  agentAssignments: map(isV1Identifier),
  // The cast holds only because the list check runs first and stops the expression for anything
  // that is no array. ['a', 'b'] passes and ['a', 'a'] fails.
  agentOrder: (value) => identifiers.accepts(value) && areDistinct(value as unknown[]),
});

export const ATTACHMENT = record({
  id: isV1Identifier,
  name: textUpTo(255),
  // A size of 0 passes, while NaN fails because NaN >= 0 is false.
  size: (value) => isNumber(value) && value >= 0,
  kind: anyOf(['image', 'file']),
  mimeType: textUpTo(255),
  previewKind: anyOf(['image', 'pdf', 'text', 'none']),
  previewUrl: orNull(textUpTo(2048)),
});

/**
 * The kind decides what is checked, but the cut keeps the members of both variants. { kind:
 * 'user', botId: 'b1' } therefore keeps its botId and passes, whereas a bot without one fails.
 */
export const REACTION = record({
  emoji: textUpTo(32),
  actor: taggedRecord('kind', { user: {}, bot: { botId: isV1Identifier } }),
});

/**
 * options must be present: null and an empty list both pass, a missing member fails, and so does a
 * list of six.
 */
export const PROMPT_QUESTION = record({
  id: textUpTo(128),
  header: textUpTo(120),
  question: textUpTo(2000),
  isSecret: isBoolean,
  options: orNull(list(record({ label: textUpTo(120), description: textUpTo(2000) }), 5)),
});

/**
 * The outer status is that of the whole prompt, the inner one that of a single question, keyed by
 * an id that is not tested. { status: 'answered', responses: { q1: { status: 'skipped' } } }
 * passes, and an answered question may leave out its answers.
 */
const PROMPT_RESOLUTION = taggedRecord('status', {
  answered: {
    responses: map(
      taggedRecord('status', { answered: { answers: optional(list(isString)) }, skipped: {} }),
    ),
  },
  cancelled: {},
  expired: {},
});

/** The place of a message in an agent's queue. */
export const DELIVERY_PLACE = {
  status: isV1DeliveryStatus,
  position: orNull(isQueuePosition),
};

/**
 * Members under orNull must be written even when they hold nothing: replyToMessageId: null passes,
 * but leaving it out fails.
 */
const EXCHANGE = record({
  direction: anyOf(['incoming', 'outgoing']),
  messageId: isV1Identifier,
  senderBotId: isV1Identifier,
  recipientBotIds: list(isV1Identifier, 100),
  replyToMessageId: orNull(isV1Identifier),
  deliveries: list(
    record({
      id: isV1Identifier,
      recipientBotId: isV1Identifier,
      ...DELIVERY_PLACE,
      error: orNull(textUpTo(100_000)),
    }),
    100,
  ),
});

/**
 * Three kinds of absence differ here. turnId may be missing but not null, replyToMessageId may be
 * missing or null, and resolution inside questionPrompt may be null but not missing. The text has
 * no limit of its own, unlike that of QUEUE_DELIVERY.
 */
export const CONVERSATION_MESSAGE = record({
  id: isV1Identifier,
  turnId: optional(isV1Identifier),
  author: anyOf(['user', 'assistant', 'agent', 'system']),
  text: isString,
  createdAt: textUpTo(160),
  status: anyOf(['streaming', 'completed', 'failed', 'interrupted']),
  itemType: optional(textUpTo(128)),
  source: optional(anyOf(['user', 'assistant', 'agent', 'system', 'routine'])),
  senderBotId: optional(isV1Identifier),
  replyToMessageId: optional(orNull(isV1Identifier)),
  attachments: optional(list(ATTACHMENT, 10)),
  imageGeneration: optional(
    record({
      prompt: optional(isString),
      resolution: isString,
      aspectRatio: anyOf(['square', 'portrait', 'landscape']),
      error: optional(isString),
    }),
  ),
  delivery: optional(record({ id: isV1Identifier, ...DELIVERY_PLACE })),
  exchange: optional(EXCHANGE),
  reaction: optional(orNull(textUpTo(32))),
  reactions: optional(list(REACTION, 100)),
  routine: optional(
    record({
      routineId: isV1Identifier,
      runId: isV1Identifier,
      name: nonEmptyTextUpTo(160),
      scheduledFor: isV1Timestamp,
    }),
  ),
  questionPrompt: optional(
    record({
      requestId: isV1RequestId,
      questions: list(PROMPT_QUESTION, 32),
      resolution: orNull(PROMPT_RESOLUTION),
    }),
  ),
});

export const READ_STATE = record({
  unreadCount: isCount,
  firstUnreadMessageId: orNull(isV1Identifier),
  throughMessageId: orNull(isV1Identifier),
});

/**
 * Kept as plain members, not as a table, so that the three conversation tables can spread it and
 * stay alike.
 */
const SNAPSHOT_MEMBERS = {
  botId: isV1Identifier,
  threadId: orNull(isV1Identifier),
  activeTurnId: orNull(isV1Identifier),
  revision: isCount,
  messages: list(CONVERSATION_MESSAGE),
};

export const CONVERSATION_SNAPSHOT = record(SNAPSHOT_MEMBERS);

/** The answer to reading a conversation; the event of the same name has no read state. */
export const CONVERSATION_WITH_READ_STATE = record({ ...SNAPSHOT_MEMBERS, readState: READ_STATE });

/**
 * The second messages replaces the spread one, adding the limit of 100 while keeping its place in
 * the order. readState is optional here but required in CONVERSATION_WITH_READ_STATE, so a page
 * from which projectV1Conversation has removed it can still pass.
 */
export const CONVERSATION_PAGE = record({
  ...SNAPSHOT_MEMBERS,
  messages: list(CONVERSATION_MESSAGE, 100),
  references: map(CONVERSATION_MESSAGE),
  pageInfo: record({ hasOlder: isBoolean, olderCursor: orNull(isString) }),
  readState: optional(READ_STATE),
});

/**
 * A routine as sender has looser rules than the routine member of CONVERSATION_MESSAGE: its name
 * may be empty but stops at 80 characters, not 160, and scheduledFor is any text up to 160 rather
 * than a checked time.
 */
export const QUEUE_DELIVERY = record({
  id: isV1Identifier,
  messageId: isV1Identifier,
  recipientBotId: isV1Identifier,
  sender: taggedRecord('kind', {
    user: {},
    bot: { botId: isV1Identifier },
    routine: {
      routineId: isV1Identifier,
      runId: isV1Identifier,
      routineName: textUpTo(80),
      scheduledFor: textUpTo(160),
    },
  }),
  text: textUpTo(100_000),
  attachments: list(ATTACHMENT, 10),
  replyToMessageId: orNull(isV1Identifier),
  ...DELIVERY_PLACE,
  turnId: orNull(isV1Identifier),
  error: orNull(textUpTo(100_000)),
  createdAt: textUpTo(160),
});

export const QUEUE_SNAPSHOT = record({
  botId: isV1Identifier,
  deliveries: list(QUEUE_DELIVERY),
});

/**
 * The last function runs only once each member has passed alone, so it compares two valid ids; a
 * message from a member to the same member fails. sequence must be a safe integer, unlike the
 * counts built on isCount.
 */
export const DIRECT_MESSAGE = record(
  {
    id: isV1Identifier,
    threadId: isV1Identifier,
    senderMemberId: isV1Identifier,
    recipientMemberId: isV1Identifier,
    text: nonEmptyTextUpTo(20_000),
    createdAt: isV1Timestamp,
    sequence: integerFrom(0),
  },
  (message) => message.senderMemberId !== message.recipientMemberId,
);

/**
 * A check is called with the value alone, so the length limit has to be bound here.
 */
const isAvatarAddress = (value: unknown) => isV1HttpUrl(value, 2048);

export const TEAM_MEMBER_MEMBERS = {
  id: isV1Identifier,
  username: nonEmptyTextUpTo(254),
  email: orNull(nonEmptyTextUpTo(254)),
  name: orNull(nonEmptyTextUpTo(120)),
  avatarUrl: orNull(isAvatarAddress),
  role: isV1TeamRole,
  createdAt: isV1Timestamp,
  disabled: isBoolean,
};

/**
 * Overwrites the spread avatarUrl so that it may be missing as well as null; its place in the
 * order stays the same.
 */
const PRESENCE_MEMBER = record({
  ...TEAM_MEMBER_MEMBERS,
  avatarUrl: optional(orNull(isAvatarAddress)),
  online: isBoolean,
  typingBotId: orNull(isV1Identifier),
});

export const PRESENCE_SNAPSHOT = record({
  serverId: orNull(isV1Identifier),
  members: list(PRESENCE_MEMBER, 100),
  updatedAt: isV1Timestamp,
});

/**
 * Guards made with jsonGuard also look into members that no table names, so an unknown member
 * holding Infinity makes them fail. Those that are a bare accepts ignore unknown members.
 */
export const isV1BotSummary = jsonGuard(BOT_SUMMARY);
export const isV1SidebarLayout = jsonGuard(SIDEBAR_LAYOUT);
export const isV1Attachment = ATTACHMENT.accepts;
export const isV1Reaction = REACTION.accepts;
export const isV1PromptQuestion = jsonGuard(PROMPT_QUESTION);
export const isV1ConversationMessage = jsonGuard(CONVERSATION_MESSAGE);
export const isV1ConversationSnapshot = jsonGuard(CONVERSATION_SNAPSHOT);
export const isV1ConversationPage = jsonGuard(CONVERSATION_PAGE);
export const isV1ConversationReadState = READ_STATE.accepts;
/**
 * The keys are ids and go untested; an empty map passes.
 */
export const isV1ConversationReadStates = map(READ_STATE).accepts;
export const isV1QueueDelivery = QUEUE_DELIVERY.accepts;
export const isV1QueueSnapshot = jsonGuard(QUEUE_SNAPSHOT);
export const isTeamProtocolV1DirectMessage = DIRECT_MESSAGE.accepts;
export const isTeamProtocolV1PresenceMember = PRESENCE_MEMBER.accepts;
export const isTeamProtocolV1PresenceSnapshot = PRESENCE_SNAPSHOT.accepts;

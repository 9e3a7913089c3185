/*
 * Checks and rebuilds the values that channel routes carry, from small field codecs up to whole
 * pages, routines and runs. Larger codecs are put together from smaller ones, so a limit or rule
 * set once holds wherever it is reused, and one bad part makes the whole value fail. The
 * `satisfies` clauses tie each set of fields to its type at compile time; the members named as
 * second argument are left out of that check. Messages and schedules go through the version 1
 * rules first and are then decoded for version 2.
 */
import type { RoutinePolicies, RoutineScheduleTrigger } from '../../../automation/routines';
import {
  CHANNEL_AUTHOR_KINDS,
  CHANNEL_ROUTINE_RUN_STATUSES,
  CHANNEL_TASK_STATES,
  type Channel,
  type ChannelDraft,
  type ChannelLastMessage,
  type ChannelMemory,
  type ChannelMessage,
  type ChannelPage,
  type ChannelRoutine,
  type ChannelRoutineRun,
  type ChannelSummary,
  type ChannelTask,
  normalizeChannelDraft,
} from '../../../channels/channels';
import type { HistoryExtent } from '../../../values/decoder-helpers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { areDistinct, copyMembers } from '../../../values/record-guard';
import { isDynamicRecord } from '../../../values/value-guards';
import { decodeTeamProtocolV2Json } from '../../frames/protocol-frames';
import { ROUTINE_SCHEDULE } from '../../v1/agent-records';
import { CONVERSATION_MESSAGE, isV1ConversationMessage } from '../../v1/records';
import { type CodecsOf, nullable } from '../route-codecs';
import { familyCodecs } from '../route-family';

// What the routes of channels carry. Each codec serves requests and answers.

export const { boolean, count, fields, identifier, list, oneOf, string } = familyCodecs('channel', {
  choice: 'state',
  count: 'sequence',
});

const identifierList = list(identifier, 100);

/**
 * Decodes the list first, with at most 100 entries, and then refuses repeats: ['a', 'b', 'a']
 * throws instead of being reduced to two.
 */
export function distinctIdentifiers(value: unknown): string[] {
  const identifiers = identifierList(value);
  if (!areDistinct(identifiers)) throw new Error('Duplicate channel identifier.');
  return identifiers;
}

export const messageText = string(INPUT_LIMITS.messageText);
export const memoryText = string(INPUT_LIMITS.agentMemoryText);
export const routineName = string(INPUT_LIMITS.channelRoutineName);
export const timezone = string(128);
const personName = string(INPUT_LIMITS.accountName);
const time = string(80);

const draftFields = fields({
  name: string(INPUT_LIMITS.agentName),
  title: string(INPUT_LIMITS.agentTitle),
  instructions: string(INPUT_LIMITS.agentDescription),
  members: list(fields({ agentId: identifier }), INPUT_LIMITS.agents),
  leadAgentId: nullable(identifier),
} satisfies CodecsOf<ChannelDraft>);

export function channelDraft(value: unknown) {
  // Normalizing comes before the field checks, so these see the normalized draft and not the value
  // as it was sent.
  const draft = draftFields(normalizeChannelDraft(value));
  // A name made of spaces alone passes the string codec, so it is refused here.
  if (draft.name.trim() === '') throw new Error('Invalid channel draft.');
  const agentIds = draft.members.map((member) => member.agentId);
  // A lead is optional, but one that is set has to be a member: with members a and b, null or 'b'
  // passes and 'c' throws. Without members only null passes.
  const hasLead = draft.leadAgentId === null || agentIds.includes(draft.leadAgentId);
  if (!hasLead || !areDistinct(agentIds)) throw new Error('Invalid channel membership.');
  return draft;
}

const stateFields = fields({
  id: identifier,
  archived: boolean,
  revision: count,
  createdAt: time,
} satisfies CodecsOf<Channel, keyof ChannelDraft>);

/**
 * Both halves read the same value; the membership rules of a draft therefore hold for a stored
 * channel too.
 */
export function channel(value: unknown) {
  return { ...channelDraft(value), ...stateFields(value) };
}

/**
 * The preview text is held to 200, not to the limit of a full message. Author, status, open tasks
 * and threads are not decoded here.
 */
const summaryFields = fields({
  unreadCount: count,
  activeTasks: count,
  lastMessage: nullable(
    fields({ authorName: personName, text: string(200), at: time } satisfies CodecsOf<
      ChannelLastMessage,
      'author' | 'status'
    >),
  ),
} satisfies CodecsOf<ChannelSummary, keyof Channel | 'openTasks' | 'threads'>);

/** `withChannelAttention` adds what newer hosts tell besides. */
export function channelSummary(value: unknown) {
  return { ...summaryFields(value), ...channel(value) };
}

const channelTask = fields({
  id: identifier,
  channelId: identifier,
  parentTaskId: nullable(identifier),
  rootTaskId: identifier,
  ownerAgentId: nullable(identifier),
  requestMessageId: identifier,
  instruction: messageText,
  attachmentDraftIds: distinctIdentifiers,
  expectedResult: messageText,
  sourceMessageIds: distinctIdentifiers,
  dependencies: distinctIdentifiers,
  resources: list(string(INPUT_LIMITS.path), 64),
  state: oneOf(...CHANNEL_TASK_STATES),
  revision: count,
  assignmentCount: count,
  error: nullable(messageText),
} satisfies CodecsOf<ChannelTask>);

/** Of a conversation message, what means something in a channel. */
const MESSAGE_MEMBERS = [
  'id',
  'turnId',
  'author',
  'text',
  'createdAt',
  'status',
  'itemType',
  'source',
  'replyToMessageId',
  'attachments',
  'imageGeneration',
  'questionPrompt',
];

/** Keeps the rules, and with them the error text, of protocol version 1. */
function conversationMessage(value: unknown): unknown {
  if (!isDynamicRecord(value)) throw new Error('Invalid channel message.');
  // Members outside the list are dropped before the check, so an extra one from a host cannot make
  // the message fail. The question blocks of a message are lost here as well, which is why
  // `withChannelAttention` needs the wire value.
  const message = CONVERSATION_MESSAGE.cut(copyMembers(value, MESSAGE_MEMBERS));
  if (!isV1ConversationMessage(message)) {
    throw new Error('Invalid Team protocol v1 HTTP response.');
  }
  // Decodes the cut copy that passed the check, not the value that came in.
  return decodeTeamProtocolV2Json(message);
}

const channelMessage = fields({
  id: identifier,
  channelId: identifier,
  sequence: count,
  author: fields({ kind: oneOf(...CHANNEL_AUTHOR_KINDS), id: identifier, name: personName }),
  taskId: nullable(identifier),
  superseded: boolean,
  message: conversationMessage,
} satisfies CodecsOf<ChannelMessage>);

/**
 * The channel is checked in full, so a page whose lead is not a member fails even if its messages
 * are fine.
 */
export const channelPage = fields({
  channel,
  messages: list(channelMessage, 100),
  tasks: list(channelTask),
  olderCursor: nullable(count),
  throughSequence: count,
} satisfies CodecsOf<ChannelPage, keyof HistoryExtent>);

export const channelMemory = fields({
  id: identifier,
  channelId: identifier,
  text: memoryText,
  origin: oneOf('automatic', 'manual'),
  sourceTurnId: nullable(identifier),
  createdAt: time,
  updatedAt: time,
} satisfies CodecsOf<ChannelMemory>);

/** Keeps the rules, and with them the error text, of protocol version 1. */
export function routineSchedule(value: unknown): unknown {
  const schedule = ROUTINE_SCHEDULE.cut(value);
  // Tests the cut schedule, so what is accepted is also what gets decoded below.
  if (!ROUTINE_SCHEDULE.accepts(schedule)) {
    throw new Error('Invalid Team protocol v1 HTTP request.');
  }
  return decodeTeamProtocolV2Json(schedule);
}

/**
 * The schedule inside the trigger goes through `routineSchedule`, so a routine in an answer meets
 * the same rules as a schedule decoded alone.
 */
export const channelRoutine = fields({
  id: identifier,
  channelId: identifier,
  name: routineName,
  instruction: messageText,
  active: boolean,
  timezone,
  trigger: fields({
    id: identifier,
    routineId: identifier,
    schedule: routineSchedule,
    nextRunAt: time,
    createdAt: time,
    updatedAt: time,
  } satisfies CodecsOf<RoutineScheduleTrigger>),
  createdAt: time,
  updatedAt: time,
} satisfies CodecsOf<ChannelRoutine, keyof RoutinePolicies>);

/**
 * Carries its own name and instruction, under the same limits as those of the routine. The
 * trigger, the request message and the error may each be null.
 */
export const channelRoutineRun = fields({
  id: identifier,
  channelId: identifier,
  routineId: identifier,
  triggerId: nullable(identifier),
  kind: oneOf('scheduled', 'manual'),
  scheduledFor: time,
  routineName,
  instruction: messageText,
  requestMessageId: nullable(identifier),
  status: oneOf(...CHANNEL_ROUTINE_RUN_STATUSES),
  error: nullable(messageText),
  createdAt: time,
  updatedAt: time,
} satisfies CodecsOf<ChannelRoutineRun, 'source' | 'missed'>);

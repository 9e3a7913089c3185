/*
 * Pairs each channel path with two codecs, one for the request body and one for the answer, and
 * hands the table to routeFamily, which gives back the route check and the two decoders. The
 * codecs are put together from member tables and copy only the members they name. All commands
 * share one path, so channelCommand decodes the common members first and then lets the type choose
 * the codec for the rest. Pushed events do not pass through the table but through channelEvent.
 */
import type { AgentEvent } from '../../../conversation/agent-events';
import { copyDecoder, decodeRecord } from '../../../values/decoder-helpers';
import { anyOf, integerFrom, recordGuard } from '../../../values/record-guard';
import { isDynamicRecord, isIdentifier } from '../../../values/value-guards';
import { nullable, type ValueCodec } from '../route-codecs';
import { type FamilyRoute, routeFamily } from '../route-family';
import {
  boolean,
  channel,
  channelDraft,
  channelMemory,
  channelPage,
  channelRoutine,
  channelRoutineRun,
  channelSummary,
  count,
  distinctIdentifiers,
  fields,
  identifier,
  list,
  memoryText,
  messageText,
  oneOf,
  routineName,
  routineSchedule,
  timezone,
} from './channel-records';

/**
 * Kept apart from the list, read and command paths, which are not settings. A path added here
 * reaches CHANNEL_ROUTES and settingsPaths by itself, but it still needs its pair of codecs in the
 * table below.
 */
const SETTINGS_ROUTES = {
  delete: '/v1/channels/delete',
  memories: '/v1/channels/memories',
  memoryCreate: '/v1/channels/memories/create',
  memoryUpdate: '/v1/channels/memories/update',
  memoryDelete: '/v1/channels/memories/delete',
  memoryClear: '/v1/channels/memories/clear',
  routines: '/v1/channels/routines',
  routineCreate: '/v1/channels/routines/create',
  routineUpdate: '/v1/channels/routines/update',
  routineDelete: '/v1/channels/routines/delete',
  routineTest: '/v1/channels/routines/test',
  routineRuns: '/v1/channels/routines/runs',
} as const;

export const CHANNEL_ROUTES = {
  list: '/v1/channels',
  read: '/v1/channels/read',
  command: '/v1/channels/commands',
  ...SETTINGS_ROUTES,
} as const;

/**
 * Typed by string rather than by the literal paths, so that has accepts whatever path a caller
 * brings.
 */
const settingsPaths: ReadonlySet<string> = new Set(Object.values(SETTINGS_ROUTES));

/** Compares the path as it stands, with its query. */
export function isChannelSettingsRoute(path: string): boolean {
  return settingsPaths.has(path);
}

/**
 * These stay plain member tables so that they can be spread into larger ones; fields turns them
 * into codecs.
 */
const OF_CHANNEL = { channelId: identifier };
const OF_MEMORY = { ...OF_CHANNEL, memoryId: identifier };
const OF_ROUTINE = { ...OF_CHANNEL, routineId: identifier };

const ofChannel = fields(OF_CHANNEL);
const ofRoutine = fields(OF_ROUTINE);

/**
 * The second table of fields holds optional members: beforeSequence may be left out, but null is
 * refused.
 */
const readFields = fields(OF_CHANNEL, { beforeSequence: count });

/**
 * Gives an empty object for any record, so archive and restore consist of the common members
 * alone.
 */
const nothingMore = fields({});
/**
 * The recipient has to be sent even when there is none, as null.
 */
const taskFields = fields({ taskId: identifier, recipientAgentId: nullable(identifier) });
const saveFields = fields({ draft: channelDraft });
const messageFields = fields({
  text: messageText,
  recipientAgentId: nullable(identifier),
  replyToMessageId: nullable(identifier),
  attachmentDraftIds: distinctIdentifiers,
});

/** What each type of command carries besides the members that all have. */
const COMMANDS = new Map<string, ValueCodec<object>>([
  [
    'save',
    (body) => {
      // Anything but the literal true, such as 'yes' or false, counts as no update and is not
      // refused.
      const isUpdate = isDynamicRecord(body) && body.update === true;
      // Spreading false adds no key, so update is either true or absent.
      return { ...saveFields(body), ...(isUpdate && { update: true }) };
    },
  ],
  ['archive', nothingMore],
  ['restore', nothingMore],
  ['read', fields({ throughSequence: count })],
  [
    'send',
    (body) => {
      const message = messageFields(body);
      // Trims for the check only. A text of ' ' passes unchanged with one attachment and throws
      // with none.
      if (message.text.trim() === '' && message.attachmentDraftIds.length === 0) {
        throw new Error('Provide a channel message.');
      }
      return message;
    },
  ],
  ['stop', taskFields],
  ['resume', taskFields],
  ['reassign', taskFields],
  ['cancel', taskFields],
]);

/**
 * Takes the allowed types from the keys of COMMANDS, so it must come after that map, and a command
 * added there is accepted here without another change.
 */
const commandFields = fields({
  type: oneOf(...COMMANDS.keys()),
  operationId: identifier,
  ...OF_CHANNEL,
});

function channelCommand(value: unknown): unknown {
  const body = decodeRecord(value, 'channel command');
  // Has to run before the lookup, since it refuses a type that COMMANDS does not have.
  const command = commandFields(body);
  // Both codecs read the same raw body. A 'read' command with throughSequence 12 and a foreign
  // member ends up with type, operationId, channelId and throughSequence. The type is known to be
  // a key by now; the optional call is there because get may return undefined by its type.
  return { ...command, ...COMMANDS.get(command.type)?.(body) };
}

/**
 * All of them are optional, and timezone is not among them, so an update cannot carry one.
 */
const routineChanges = fields(
  {},
  { name: routineName, instruction: messageText, active: boolean, schedule: routineSchedule },
);

function routineUpdate(value: unknown): unknown {
  const body = decodeRecord(value, 'channel routine update');
  const changes = routineChanges(body);
  // Counts the keys that survived decoding, not their values: active set to false is a change,
  // while a body with only a timezone beside its identifiers is refused.
  if (Object.keys(changes).length === 0) throw new Error('Invalid channel routine update.');
  return { ...ofRoutine(body), ...changes };
}

/**
 * Ignores its input, so deleting and clearing give null even when the answer has no body.
 */
const nothing = () => null;

/**
 * Each pair holds the request codec first and the answer codec second. The list request discards
 * whatever body it gets. Memories and routines are limited to 64 entries and runs to 100.
 */
export const {
  isRoute: isChannelRoute,
  request: channelRequest,
  response: channelResponse,
} = routeFamily(
  'channel',
  new Map<string, FamilyRoute>([
    [CHANNEL_ROUTES.list, [() => ({}), list(channelSummary)]],
    [
      CHANNEL_ROUTES.read,
      [(body) => readFields(decodeRecord(body, 'channel read request')), channelPage],
    ],
    [CHANNEL_ROUTES.command, [channelCommand, channel]],
    [CHANNEL_ROUTES.delete, [ofChannel, nothing]],
    [CHANNEL_ROUTES.memories, [ofChannel, list(channelMemory, 64)]],
    [CHANNEL_ROUTES.memoryCreate, [fields({ ...OF_CHANNEL, text: memoryText }), channelMemory]],
    [CHANNEL_ROUTES.memoryUpdate, [fields({ ...OF_MEMORY, text: memoryText }), channelMemory]],
    [CHANNEL_ROUTES.memoryDelete, [fields(OF_MEMORY), nothing]],
    [CHANNEL_ROUTES.memoryClear, [ofChannel, nothing]],
    [CHANNEL_ROUTES.routines, [ofChannel, list(channelRoutine, 64)]],
    [
      CHANNEL_ROUTES.routineCreate,
      [
        fields({
          ...OF_CHANNEL,
          name: routineName,
          instruction: messageText,
          active: boolean,
          timezone,
          schedule: routineSchedule,
        }),
        channelRoutine,
      ],
    ],
    [CHANNEL_ROUTES.routineUpdate, [routineUpdate, channelRoutine]],
    [CHANNEL_ROUTES.routineDelete, [ofRoutine, nothing]],
    [CHANNEL_ROUTES.routineTest, [ofRoutine, channelRoutineRun]],
    [
      CHANNEL_ROUTES.routineRuns,
      [fields({ ...OF_ROUTINE, limit: count }), list(channelRoutineRun, 100)],
    ],
  ]),
);

type SettingsEventType = 'channel-memories-changed' | 'channel-routines-changed';
export type ChannelEvent = Extract<AgentEvent, { type: 'channels-changed' | SettingsEventType }>;

const INVALID_EVENT = 'Invalid channel event.';

/**
 * One decoder serves both types, since neither carries more than the channel.
 */
const decodeSettingsEvent = copyDecoder(
  recordGuard<{ type: SettingsEventType; channelId: string }>({
    type: anyOf(['channel-memories-changed', 'channel-routines-changed']),
    channelId: isIdentifier,
  }),
  INVALID_EVENT,
);

/**
 * Needs a revision as well, for which 0 is valid.
 */
const decodeChangeEvent = copyDecoder(
  recordGuard<{ type: 'channels-changed'; channelId: string; revision: number }>({
    type: anyOf(['channels-changed']),
    channelId: isIdentifier,
    revision: integerFrom(0),
  }),
  INVALID_EVENT,
);

/** Null for an event of another type. */
export function channelEvent(value: unknown): ChannelEvent | null {
  // For a value that is no record this is false, which matches no case and ends in null. Only a
  // known type reaches a decoder, which throws if the members are wrong.
  switch (isDynamicRecord(value) && value.type) {
    case 'channels-changed':
      return decodeChangeEvent(value);
    case 'channel-memories-changed':
    case 'channel-routines-changed':
      return decodeSettingsEvent(value);
    default:
      return null;
  }
}

/*
 * Writes host events as item type strings and recognises them again in conversation messages. A
 * builder checks the ids and joins them to the prefix of its family, and throws when they are
 * invalid. A reader takes the opposite path: `eventFields` splits what follows the prefix, the
 * fields are checked against the same lists and id rules, and null stands for a message that isn't
 * such an event. Most readers also ask `isEventMessage`, so that the words of a user or an
 * unfinished message don't pass for an event. The name of a routine or a skill isn't in the item
 * type but is the text of the message. No state is kept between calls.
 */
import { isPluginSlug } from '../links/plugin-links';
import { INPUT_LIMITS } from '../values/input-limits';
import { integerFrom } from '../values/record-guard';
import { isIdentifier, isOneOf } from '../values/value-guards';
import type { ConversationMessage } from './conversation-messages';

// A host records some happenings as system messages. Their item type names the event and carries its
// ids: a prefix, then the fields joined by ":".

export const ROUTINE_EVENT_ITEM_TYPE_PREFIX = 'routine-event:';
export const ROUTINE_RUN_EVENT_ITEM_TYPE_PREFIX = 'routine-run-event:';
export const CHANNEL_ROUTING_EVENT_ITEM_TYPE_PREFIX = 'channel-routing-event:';
export const MODEL_SWITCH_ITEM_TYPE_PREFIX = 'model-switch:';
export const MARKETPLACE_SUGGESTION_ITEM_TYPE_PREFIX = 'marketplace-suggestion:';
export const MCP_SIGN_IN_ITEM_TYPE_PREFIX = 'mcp-sign-in:';
export const SKILL_EVENT_ITEM_TYPE_PREFIX = 'skill-event:';

/**
 * From here on the item types are complete in themselves: no ids follow, so they are compared as a
 * whole and not split into fields.
 */
export const CONTEXT_RESET_ITEM_TYPE = 'context-reset';
export const CHANNEL_CHANGE_ITEM_TYPE = 'channel-change';
export const VAULT_CHANGE_ITEM_TYPE = 'vault-change';
export const PLAN_CONTINUATION_ITEM_TYPE = 'plan-continuation';
export const AGENT_EXCHANGE_ITEM_TYPE = 'agent-exchange';

/**
 * The part after the prefix has to equal the key. `modelSwitchReason` looks that part up among the
 * keys, so a value that differed from its key could be written but not read back.
 */
export const MODEL_SWITCH_ITEM_TYPES = {
  'usage-limit': `${MODEL_SWITCH_ITEM_TYPE_PREFIX}usage-limit`,
  'usage-limit-ended': `${MODEL_SWITCH_ITEM_TYPE_PREFIX}usage-limit-ended`,
  'provider-error': `${MODEL_SWITCH_ITEM_TYPE_PREFIX}provider-error`,
  'provider-error-ended': `${MODEL_SWITCH_ITEM_TYPE_PREFIX}provider-error-ended`,
} as const;

export const CONNECTOR_IDS = [
  'slack',
  'discord',
  'telegram',
  'whatsapp',
  'github',
  'onepassword',
  'bitwarden',
] as const;

/**
 * `Object.keys` is typed as plain strings, hence the cast. Deriving the list from the record means
 * a new reason is readable as soon as it has an item type.
 */
const MODEL_SWITCH_REASONS = Object.keys(MODEL_SWITCH_ITEM_TYPES) as ModelSwitchReason[];
const ROUTINE_ACTIONS = ['created', 'updated', 'deleted'] as const;
/** A run that is only queued leaves no message. */
const RUN_EVENT_STATUSES = [
  'running',
  'needs-attention',
  'succeeded',
  'failed',
  'interrupted',
  'cancelled',
] as const;
const CHANNEL_ROUTING_ACTIONS = ['assigned', 'continued'] as const;
const SKILL_ACTIONS = ['created', 'revised', 'installed'] as const;
/**
 * Counts the characters of the name after trimming.
 */
const SKILL_NAME_LENGTH = 1000;
/**
 * Revisions start at 1, so `skill-event:created:s1:0` isn't an event.
 */
const isRevision = integerFrom(1);
/**
 * With the 12 characters of `mcp-sign-in:` the longest item type has 12 + 116 = 128 characters.
 * The pattern bounds the length by itself, which is why `mcpSignInItemType` doesn't go through
 * `eventItemType`. Raising 116 lengthens the item type too. Colons and dots are excluded.
 */
const MCP_SERVER_ID = /^[A-Za-z0-9_-]{1,116}$/;

export type ModelSwitchReason = keyof typeof MODEL_SWITCH_ITEM_TYPES;
export type RoutineEvent = { action: (typeof ROUTINE_ACTIONS)[number]; routineId: string };
export type RoutineRunEvent = {
  status: (typeof RUN_EVENT_STATUSES)[number];
  routineId: string;
  runId: string;
};
export type ChannelRoutingEvent = {
  action: (typeof CHANNEL_ROUTING_ACTIONS)[number];
  agentId: string;
};
export type SkillEvent = {
  action: (typeof SKILL_ACTIONS)[number];
  skillId: string;
  revision: number;
};

/**
 * Lets a message's optional `itemType` be passed on as it is; null and undefined count as another
 * family.
 */
type ItemType = string | null | undefined;

/** The texts between the colons after the prefix; empty for an item type of another family. */
export function eventFields(itemType: ItemType, prefix: string): string[] {
  // `skill-event:created:s1:7` gives `created`, `s1` and `7`. A bare prefix gives one empty text,
  // not an empty list, because splitting an empty text yields one part. Callers therefore have to
  // check the fields themselves and can't take a non-empty list for a valid event.
  return itemType?.startsWith(prefix) ? itemType.slice(prefix.length).split(':') : [];
}

/**
 * Joins the parts and measures the whole, since ids that are valid alone may be too long together
 * with the prefix. `isConversationMessage` puts the same limit on `itemType`, so a longer one
 * would make the message invalid. The ids are not checked here; the callers do that first.
 */
export function eventItemType(
  prefix: string,
  fields: readonly (string | number)[],
  tooLongMessage: string,
): string {
  const itemType = prefix + fields.join(':');
  if (itemType.length > INPUT_LIMITS.identifier) throw new Error(tooLongMessage);
  return itemType;
}

/** Whether a host wrote the message to record an event. */
export function isEventMessage(message: ConversationMessage): boolean {
  // `source` is optional in a message, and an absent one fails this check. Requiring `completed`
  // keeps out messages that still stream or that failed.
  return (
    message.author === 'system' && message.source === 'system' && message.status === 'completed'
  );
}

/** The name that an event message has for its text, or null. */
function eventName(message: ConversationMessage, limit: number): string | null {
  // The limit applies to the trimmed name, so blanks around it don't count. An overlong name is
  // refused, not cut.
  const name = message.text.trim();
  return isEventMessage(message) && name !== '' && name.length <= limit ? name : null;
}

export function routineConversationEventItemType(
  action: RoutineEvent['action'],
  routineId: string,
): string {
  if (!isIdentifier(routineId)) throw new Error('A valid routine id is required.');
  return eventItemType(
    ROUTINE_EVENT_ITEM_TYPE_PREFIX,
    [action, routineId],
    'The routine event item type is too long.',
  );
}

export function parseRoutineConversationEventItemType(itemType: ItemType): RoutineEvent | null {
  // `routine-event:updated:r:1` splits into `updated`, `r` and `1`, and the last two are joined to
  // `r:1` again. Without an id the join gives an empty text, which isn't an identifier, so the
  // result is null.
  const [action, ...rest] = eventFields(itemType, ROUTINE_EVENT_ITEM_TYPE_PREFIX);
  // Here alone the id may hold colons.
  const routineId = rest.join(':');
  return isOneOf(ROUTINE_ACTIONS, action) && isIdentifier(routineId) ? { action, routineId } : null;
}

export function routineConversationEvent(
  message: ConversationMessage,
): (RoutineEvent & { routineName: string }) | null {
  const routineName = eventName(message, INPUT_LIMITS.routineName);
  const event = parseRoutineConversationEventItemType(message.itemType);
  // Both parts are needed: a valid item type with a blank text is no event. `eventName` returns
  // null for an empty name, so the plain truth test is enough.
  return event && routineName ? { ...event, routineName } : null;
}

/**
 * Takes `status` from the type alone, without a check at run time. The ids are checked in order,
 * so with two invalid ones the error names the routine id.
 */
export function routineRunConversationEventItemType(
  status: RoutineRunEvent['status'],
  routineId: string,
  runId: string,
): string {
  if (!isIdentifier(routineId)) throw new Error('A valid routine id is required.');
  if (!isIdentifier(runId)) throw new Error('A valid routine run id is required.');
  return eventItemType(
    ROUTINE_RUN_EVENT_ITEM_TYPE_PREFIX,
    [status, routineId, runId],
    'The routine run event item type is too long.',
  );
}

export function parseRoutineRunConversationEventItemType(
  itemType: ItemType,
): RoutineRunEvent | null {
  const fields = eventFields(itemType, ROUTINE_RUN_EVENT_ITEM_TYPE_PREFIX);
  const [status, routineId, runId] = fields;
  // The count has to be exact. `routine-run-event:running:r1:run1:extra` has four fields and gives
  // null; the surplus isn't joined to the run id as it would be for a routine event.
  return fields.length === 3 &&
    isOneOf(RUN_EVENT_STATUSES, status) &&
    isIdentifier(routineId) &&
    isIdentifier(runId)
    ? { status, routineId, runId }
    : null;
}

export function routineRunConversationEvent(
  message: ConversationMessage,
): (RoutineRunEvent & { routineName: string }) | null {
  const routineName = eventName(message, INPUT_LIMITS.routineName);
  const event = parseRoutineRunConversationEventItemType(message.itemType);
  return event && routineName ? { ...event, routineName } : null;
}

export function channelRoutingConversationEventItemType(
  action: ChannelRoutingEvent['action'],
  agentId: string,
): string {
  if (!isIdentifier(agentId)) throw new Error('A valid agent id is required.');
  return eventItemType(
    CHANNEL_ROUTING_EVENT_ITEM_TYPE_PREFIX,
    [action, agentId],
    'The channel routing event item type is too long.',
  );
}

export function parseChannelRoutingConversationEventItemType(
  itemType: ItemType,
): ChannelRoutingEvent | null {
  const fields = eventFields(itemType, CHANNEL_ROUTING_EVENT_ITEM_TYPE_PREFIX);
  const [action, agentId] = fields;
  return fields.length === 2 && isOneOf(CHANNEL_ROUTING_ACTIONS, action) && isIdentifier(agentId)
    ? { action, agentId }
    : null;
}

/** Unlike the other events, this one may come from any source. */
export function channelRoutingConversationEvent(
  message: ConversationMessage,
): ChannelRoutingEvent | null {
  // Repeats two of the three conditions of `isEventMessage` and leaves out the source. The text
  // isn't read, so a blank one doesn't matter.
  return message.author === 'system' && message.status === 'completed'
    ? parseChannelRoutingConversationEventItemType(message.itemType)
    : null;
}

export function modelSwitchReason(message: ConversationMessage): ModelSwitchReason | null {
  // `others` catches further fields: `model-switch:usage-limit:x` has a known reason but is
  // refused because something follows it.
  const [reason, ...others] = eventFields(message.itemType, MODEL_SWITCH_ITEM_TYPE_PREFIX);
  return isEventMessage(message) && others.length === 0 && isOneOf(MODEL_SWITCH_REASONS, reason)
    ? reason
    : null;
}

export function marketplaceSuggestionItemType({ appId }: { appId: string }): string {
  if (!isPluginSlug(appId)) throw new Error('A valid Marketplace app id is required.');
  return MARKETPLACE_SUGGESTION_ITEM_TYPE_PREFIX + appId;
}

export function marketplaceSuggestionEvent(message: ConversationMessage): { appId: string } | null {
  const fields = eventFields(message.itemType, MARKETPLACE_SUGGESTION_ITEM_TYPE_PREFIX);
  // Joining restores the whole text after the prefix, colons included, so the slug check judges
  // all of it and not just the first field.
  const appId = fields.join(':');
  return isEventMessage(message) && isPluginSlug(appId) ? { appId } : null;
}

export function mcpSignInItemType({ mcpServerId }: { mcpServerId: string }): string {
  if (!MCP_SERVER_ID.test(mcpServerId)) throw new Error('A valid MCP server id is required.');
  return MCP_SIGN_IN_ITEM_TYPE_PREFIX + mcpServerId;
}

export function mcpSignInEvent(message: ConversationMessage): { mcpServerId: string } | null {
  // An item type of another family leaves an empty text here, which the pattern refuses because it
  // asks for at least one character.
  const mcpServerId = eventFields(message.itemType, MCP_SIGN_IN_ITEM_TYPE_PREFIX).join(':');
  return isEventMessage(message) && MCP_SERVER_ID.test(mcpServerId) ? { mcpServerId } : null;
}

export function skillConversationEventItemType({ action, skillId, revision }: SkillEvent): string {
  if (!isIdentifier(skillId) || !isRevision(revision)) {
    throw new Error('A valid skill id and revision are required.');
  }
  return eventItemType(
    SKILL_EVENT_ITEM_TYPE_PREFIX,
    [action, skillId, revision],
    'The skill event item type is too long.',
  );
}

export function skillConversationEvent(
  message: ConversationMessage,
): (SkillEvent & { skillName: string }) | null {
  const skillName = eventName(message, SKILL_NAME_LENGTH);
  const fields = eventFields(message.itemType, SKILL_EVENT_ITEM_TYPE_PREFIX);
  const [action, skillId, revisionText] = fields;
  // A missing field becomes NaN and an empty one 0; neither is a revision from 1 up.
  const revision = Number(revisionText);
  // The last comparison admits just the spelling that the builder writes. `01` becomes 1, which is
  // written `1`, so the texts differ and the result is null; `1e3` fails in the same way against
  // `1000`. Each revision thus has a single item type.
  return skillName &&
    fields.length === 3 &&
    isOneOf(SKILL_ACTIONS, action) &&
    isIdentifier(skillId) &&
    isRevision(revision) &&
    String(revision) === revisionText
    ? { action, skillId, revision, skillName }
    : null;
}

/**
 * Compares the whole item type, so `context-reset:x` isn't a marker. The text of the message plays
 * no part, here or in the three checks that follow.
 */
export function isContextResetMarker(message: ConversationMessage): boolean {
  return isEventMessage(message) && message.itemType === CONTEXT_RESET_ITEM_TYPE;
}

export function isChannelChangeMarker(message: ConversationMessage): boolean {
  return isEventMessage(message) && message.itemType === CHANNEL_CHANGE_ITEM_TYPE;
}

export function isVaultChangeMarker(message: ConversationMessage): boolean {
  return isEventMessage(message) && message.itemType === VAULT_CHANGE_ITEM_TYPE;
}

export function isPlanContinuationMarker(message: ConversationMessage): boolean {
  return isEventMessage(message) && message.itemType === PLAN_CONTINUATION_ITEM_TYPE;
}

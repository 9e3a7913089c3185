/*
 * Describes and decodes the values of the Discord relay: deliveries to a host, the answers to its
 * calls, and the errors. Small codecs for ids, texts and links are combined into those for
 * attachments, quotes and messages, so a stricter rule in a small one reaches everything built on
 * it. The exported decoders run one codec each and hand out the inner value. Malformed values
 * throw, except in the decoder for errors, which returns null when it doesn't recognise the
 * answer.
 */
import { codecKit, type ValueCodec } from '../values/codec-kit';
import { nullable, orNothing } from '../values/decoder-helpers';
import { textMatching } from '../values/record-guard';
import { isDynamicRecord, isNumber, isOneOf, isString } from '../values/value-guards';

// The signal server's relay between Discord and the hosts. A phone only reads past its messages.

/** In front of the custom id of every button that a host shows. */
export const DISCORD_CUSTOM_ID_PREFIX = 'tandrel:';

/**
 * Decoding doesn't apply this limit: the content of a received message may have any length.
 */
export const DISCORD_MESSAGE_TEXT_LIMIT = 2000;
export const DISCORD_LIST_MESSAGES_LIMIT = 100;
export const DISCORD_LIST_CHANNELS_LIMIT = 500;
/**
 * Comes to 10,485,760 bytes.
 */
export const DISCORD_UPLOAD_BYTES_LIMIT = 10 * 1024 * 1024;
export const DISCORD_ATTACHMENTS_LIMIT = 10;
export const DISCORD_ROLES_LIMIT = 250;
export const DISCORD_QUOTE_TEXT_LIMIT = 4000;
/** A quote may arrive longer than it is shown. */
const RECEIVED_QUOTE_TEXT_LIMIT = 8000;

export const DISCORD_ROUTE_AUDIENCE = 'tandrel-discord-route';
export const DISCORD_API_PATH = '/v1/discord/api';
export const DISCORD_ROUTE_TTL_SECONDS = 300;
/**
 * Also the limit given to the guild list of a "discord-session" message.
 */
export const DISCORD_ROUTE_GUILDS_LIMIT = 32;

/**
 * The list serves twice: as the type of an error's code and as the test at run time. A code added
 * here is accepted by both at once.
 */
export const DISCORD_API_ERROR_CODES = [
  'unauthorized',
  'invalid_request',
  'unknown_guild',
  'forbidden',
  'not_found',
  'rate_limited',
  'discord_failed',
  'unavailable',
] as const;

export type DiscordApiError = {
  code: (typeof DISCORD_API_ERROR_CODES)[number];
  /**
   * Left out when the relay sent no usable wait.
   */
  retryAfterMs?: number;
};

export type DiscordAttachment = {
  id: string;
  filename: string;
  contentType: string | null;
  size: number;
  url: string;
};

export type DiscordQuote = {
  authorId: string;
  authorName: string;
  content: string;
  sentAt: string;
  attachments: DiscordAttachment[];
  forwarded: boolean;
};

export type DiscordMessage = {
  id: string;
  channelId: string;
  authorId: string;
  authorName: string;
  authorRoleIds: string[] | null;
  content: string;
  replyTo: {
    messageId: string;
    authorIsBot: boolean;
    rootId: string | null;
    quote: DiscordQuote | null;
  } | null;
  attachments: DiscordAttachment[];
  sentAt: string;
};

export type DiscordInteraction = {
  id: string;
  channelId: string;
  messageId: string;
  replyToId: string | null;
  userId: string;
  customId: string;
};

/**
 * "removed" carries nothing more; the guild it concerns stands beside the delivery in the signal
 * message.
 */
export type DiscordDelivery =
  | { kind: 'message'; message: DiscordMessage }
  | { kind: 'interaction'; interaction: DiscordInteraction }
  | { kind: 'removed' };

export type DiscordHistoryMessage = {
  id: string;
  authorId: string;
  authorName: string;
  authorIsBot: boolean;
  content: string;
  replyToId: string | null;
  sentAt: string;
  attachments: DiscordAttachment[];
  forwarded: boolean;
};

export type DiscordChannel = { id: string; name: string; kind: 'channel' | 'thread' };
export type DiscordRole = { id: string; name: string };

const INVALID = 'Signal returned an invalid Discord value.';
const { boolean, count, fields, guarded, list, oneOf, string } = codecKit(() => new Error(INVALID));

const text = guarded(isString);
/**
 * Ids stay text because Discord's 64-bit ids can exceed 2^53, beyond which a number loses digits.
 * One to 24 digits pass; an empty text or a sign does not.
 */
const snowflake = guarded(textMatching(/^[0-9]{1,24}$/));
const secureUrl = guarded(
  (value): value is string => isString(value) && new URL(value).protocol === 'https:',
);

/** A missing member counts as the given value. */
const withDefault =
  <Value>(codec: ValueCodec<Value>, missing: () => Value): ValueCodec<Value> =>
  (value) =>
    value === undefined ? missing() : codec(value);

const attachments = list(
  fields<DiscordAttachment>({
    id: snowflake,
    filename: text,
    contentType: nullable(text),
    size: count,
    url: secureUrl,
  }),
  DISCORD_ATTACHMENTS_LIMIT,
);
/**
 * The function gives each result an array of its own, so a change to one can't show up in another.
 * Only undefined counts as missing; null goes on to the codec.
 */
const attachmentsIfAny = withDefault(attachments, () => []);
const forwarded = withDefault(boolean, () => false);

const quote = fields<DiscordQuote>({
  authorId: snowflake,
  authorName: text,
  content: string(RECEIVED_QUOTE_TEXT_LIMIT),
  sentAt: text,
  attachments: attachmentsIfAny,
  forwarded,
});

/**
 * Stricter than a quote in one place: attachments has no default here, whereas a quote without
 * them gets an empty list. The content has no length limit, while that of a quote stops at 8000.
 */
const message = fields<DiscordMessage>({
  id: snowflake,
  channelId: snowflake,
  authorId: snowflake,
  authorName: text,
  authorRoleIds: orNothing(list(snowflake, DISCORD_ROLES_LIMIT)),
  content: text,
  replyTo: nullable(
    fields({
      messageId: snowflake,
      authorIsBot: boolean,
      rootId: nullable(snowflake),
      quote: orNothing(quote),
    }),
  ),
  attachments,
  sentAt: text,
});

/**
 * The custom id may be any text. Its prefix isn't tested here, so that is left to whoever handles
 * the button.
 */
const interaction = fields<DiscordInteraction>({
  id: snowflake,
  channelId: snowflake,
  messageId: snowflake,
  replyToId: nullable(snowflake),
  userId: snowflake,
  customId: text,
});

/**
 * The result is built anew from the members named here, so extra ones at this level are dropped: {
 * kind: 'removed', note: 'x' } comes out as { kind: 'removed' }. Unlike an unknown signal message,
 * an unknown kind is an error and not null.
 */
export function decodeDiscordDelivery(value: unknown): DiscordDelivery {
  if (isDynamicRecord(value)) {
    if (value.kind === 'message') return { kind: 'message', message: message(value.message) };
    if (value.kind === 'interaction') {
      return { kind: 'interaction', interaction: interaction(value.interaction) };
    }
    if (value.kind === 'removed') return { kind: 'removed' };
  }
  throw new Error(INVALID);
}

// What the relay answers to a host.

const messageId = fields({ messageId: snowflake });
const named = fields({ name: text });
/**
 * Unlike messages in a delivery, these may come without attachments and forwarded, which then read
 * as an empty list and false.
 */
const history = fields({
  messages: list(
    fields<DiscordHistoryMessage>({
      id: snowflake,
      authorId: snowflake,
      authorName: text,
      authorIsBot: boolean,
      content: text,
      replyToId: nullable(snowflake),
      sentAt: text,
      attachments: attachmentsIfAny,
      forwarded,
    }),
    DISCORD_LIST_MESSAGES_LIMIT,
  ),
});
const channels = fields({
  channels: list(
    fields<DiscordChannel>({
      id: snowflake,
      name: text,
      kind: oneOf('channel', 'thread'),
    }),
    DISCORD_LIST_CHANNELS_LIMIT,
  ),
});
const roles = fields({
  roles: list(fields<DiscordRole>({ id: snowflake, name: text }), DISCORD_ROLES_LIMIT),
});

/**
 * The relay wraps each answer in an object: { messageId: '123' } gives '123'. The decoders after
 * this one unwrap in the same way.
 */
export const decodeDiscordMessageId = (value: unknown): string => messageId(value).messageId;
export const decodeDiscordName = (value: unknown): string => named(value).name;
export const decodeDiscordHistory = (value: unknown): DiscordHistoryMessage[] =>
  history(value).messages;
export const decodeDiscordChannels = (value: unknown): DiscordChannel[] => channels(value).channels;
export const decodeDiscordRoles = (value: unknown): DiscordRole[] => roles(value).roles;

/** Null when the answer is no error that the relay knows. */
export function decodeDiscordApiError(value: unknown): DiscordApiError | null {
  if (!isDynamicRecord(value) || !isDynamicRecord(value.error)) return null;
  const { code, retryAfterMs } = value.error;
  if (!isOneOf(DISCORD_API_ERROR_CODES, code)) return null;
  // A bad wait doesn't spoil the error: with -5 or a text the code is returned alone, while 0 is
  // kept.
  return isNumber(retryAfterMs) && retryAfterMs >= 0 ? { code, retryAfterMs } : { code };
}

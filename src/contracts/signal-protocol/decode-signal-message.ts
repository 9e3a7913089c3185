import { base64UrlToBytes } from '../values/base64';
import type { Decoder } from '../values/decoder-helpers';
import { anyOf, integerFrom, isTrue, nullableOf, textMatching } from '../values/record-guard';
import type { Guard } from '../values/value-guards';
import { isBoolean, isDynamicRecord, isString } from '../values/value-guards';
import { DISCORD_ROUTE_GUILDS_LIMIT, decodeDiscordDelivery } from './discord-relay';
import { createRecordReader, optional } from './record-reader';
import {
  GITHUB_DELIVERY_BODY_BYTES_LIMIT,
  GITHUB_DELIVERY_ID_PATTERN,
  GITHUB_EVENT_PATTERN,
  TELEGRAM_BOT_ID_PATTERN,
  TELEGRAM_CHAT_ID_PATTERN,
  TELEGRAM_UPDATE_BYTES_LIMIT,
  WEBHOOK_DELIVERY_ID_PATTERN,
  WEBHOOK_ROUTE_ID_PATTERN,
  WEBHOOK_SIGNATURE_PATTERN,
  WEBHOOK_TIMESTAMP_PATTERN,
} from './relayed-delivery-values';
import {
  QUEUED_DELIVERY_SEALED_LIMIT,
  SIGNAL_PROTOCOL_VERSION,
  type SignalChannel,
  type SignalIceServer,
  type SignalServerMessage,
  SLACK_DELIVERY_BODY_BYTES_LIMIT,
  type TelegramCallResult,
  WEBHOOK_DELIVERY_BODY_BYTES_LIMIT,
} from './signal-messages';

const MAX_CAPABILITIES = 32;
const MAX_DESCRIPTION_LENGTH = 256;

const INVALID = 'Signal returned an invalid message.';
const { field, record, list } = createRecordReader(INVALID);

const isFilled: Guard<string> = (value): value is string => isString(value) && value !== '';
const isInteger: Guard<number> = (value): value is number => Number.isInteger(value);

const filled = field(isFilled);
const filledOrNull = field(nullableOf(isFilled));
const countOrNull = field(nullableOf(integerFrom(0)));
const text = field(isString);
const flag = field(isBoolean);
const channel = field(anyOf<SignalChannel>(['team', 'remote-desktop']));

const matching = (pattern: RegExp) => field(textMatching(pattern));

/** Only the alphabet and the length are tested: a phone never decodes a body. */
const base64Body = (maxBytes: number) =>
  field(
    (value): value is string =>
      isString(value) &&
      value.length <= Math.ceil(maxBytes / 3) * 4 &&
      /^[A-Za-z0-9+/]*={0,2}$/.test(value),
  );

const iceServer = record<SignalIceServer>({
  urls: field(
    (value): value is string | string[] =>
      isString(value) || (Array.isArray(value) && value.every(isString)),
  ),
  username: optional(text),
  credential: optional(text),
});

const description = { connectionId: filled, channel, sdp: filled };

const callFailure = record({
  requestId: filled,
  ok: field((value) => value === false),
  errorCode: field(isInteger),
  description: (value): string => text(value).slice(0, MAX_DESCRIPTION_LENGTH),
  retryAfter: optional(field(integerFrom(0))),
});
const callSuccess = record({
  requestId: filled,
  ok: field(isTrue),
  result: record<TelegramCallResult>({
    messageId: optional(field(isInteger)),
    botId: optional(matching(TELEGRAM_BOT_ID_PATTERN)),
    username: optional(filled),
    fileToken: optional(filled),
    fileSize: optional(field(integerFrom(0))),
    uploadToken: optional(filled),
  }),
});

type MembersOf<Type extends SignalServerMessage['type']> =
  Extract<SignalServerMessage, { type: Type }> extends infer Message
    ? Message extends unknown
      ? Omit<Message, 'type' | 'version'>
      : never
    : never;

/** The members of each kind of message, besides its type and version. */
const MEMBERS: { readonly [Type in SignalServerMessage['type']]: Decoder<MembersOf<Type>> } = {
  ready: record({
    connectionId: filledOrNull,
    resumeToken: filled,
    iceServers: list(iceServer),
    capabilities: optional(list(filled, MAX_CAPABILITIES)),
  }),
  'host-waiting': record({ resumeToken: filled }),
  'peer-ready': record({
    connectionId: filled,
    sessionId: filled,
    userId: filled,
    membershipId: filled,
    role: field(anyOf(['owner', 'admin', 'member'])),
    sessionExpiresAt: field(integerFrom(1)),
    resumed: flag,
  }),
  error: record({ code: filled, message: text, connectionId: optional(filled) }),
  disconnect: record({ connectionId: filled }),
  offer: record(description),
  answer: record(description),
  'ice-candidate': record({
    connectionId: filled,
    channel,
    candidate: filled,
    sdpMid: filledOrNull,
    sdpMLineIndex: countOrNull,
  }),
  'ice-restart': record({ connectionId: filled, channel }),
  'turn-refresh': record({ connectionId: filledOrNull }),
  'account-profile-changed': record({}),
  'account-servers-changed': record({}),
  'mailbox-changed': record({}),
  'slack-delivery': record({
    requestId: filled,
    teamId: filled,
    kind: field(anyOf(['events', 'interactivity'])),
    retryNum: countOrNull,
    retryReason: filledOrNull,
    bodyBase64: base64Body(SLACK_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'webhook-delivery': record({
    requestId: filled,
    routeId: matching(WEBHOOK_ROUTE_ID_PATTERN),
    timestamp: matching(WEBHOOK_TIMESTAMP_PATTERN),
    deliveryId: matching(WEBHOOK_DELIVERY_ID_PATTERN),
    signature: matching(WEBHOOK_SIGNATURE_PATTERN),
    bodyBase64: base64Body(WEBHOOK_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'webhook-ready': record({}),
  'github-ready': record({}),
  'github-delivery': record({
    requestId: filled,
    event: matching(GITHUB_EVENT_PATTERN),
    deliveryId: matching(GITHUB_DELIVERY_ID_PATTERN),
    bodyBase64: base64Body(GITHUB_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'discord-session': record({ token: filled, guilds: list(filled, DISCORD_ROUTE_GUILDS_LIMIT) }),
  'discord-delivery': record({ guildId: filled, delivery: decodeDiscordDelivery }),
  'queued-delivery': record({
    id: filled,
    sealed: field(
      (value): value is string =>
        isString(value) &&
        value.length <= QUEUED_DELIVERY_SEALED_LIMIT &&
        /^[A-Za-z0-9_-]+$/.test(value),
    ),
  }),
  'telegram-delivery': record({
    botId: matching(TELEGRAM_BOT_ID_PATTERN),
    chatId: matching(TELEGRAM_CHAT_ID_PATTERN),
    bodyBase64: base64Body(TELEGRAM_UPDATE_BYTES_LIMIT),
    linked: optional(field(isTrue)),
  }),
  'telegram-call-result': (value) =>
    isDynamicRecord(value) && value.ok === false ? callFailure(value) : callSuccess(value),
};

function isKnownType(type: string): type is SignalServerMessage['type'] {
  return Object.hasOwn(MEMBERS, type);
}

/** Null for a kind that this phone does not know: newer servers may send more. */
export function decodeSignalServerMessage(value: unknown): SignalServerMessage | null {
  if (
    !isDynamicRecord(value) ||
    value.version !== SIGNAL_PROTOCOL_VERSION ||
    !isString(value.type)
  ) {
    throw new Error(INVALID);
  }
  if (!isKnownType(value.type)) return null;
  const members = MEMBERS[value.type](value);
  return { type: value.type, version: SIGNAL_PROTOCOL_VERSION, ...members } as SignalServerMessage;
}

/** Whether the ticket says that its host may move to another signal server. */
export function ticketNamesSignalHome(ticket: string): boolean {
  const payload = ticket.split('.')[1];
  if (!payload) return false;
  try {
    const claims: unknown = JSON.parse(new TextDecoder().decode(base64UrlToBytes(payload)));
    return isDynamicRecord(claims) && isString(claims.signal);
  } catch {
    return false;
  }
}

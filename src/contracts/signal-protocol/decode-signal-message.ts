/*
 * Turns what the signal server sends into typed messages, with one table that holds a codec for
 * each message type. The decoder first tests the version and the type, then looks the type up,
 * lets that entry read its members from the same record, and puts type and version back in front
 * of them. Malformed input throws, whereas a type that the table lacks gives null, so callers have
 * to handle both. A separate helper looks into the payload of a ticket for a signal claim and
 * answers false for anything it can't read.
 */
import { base64UrlToBytes } from '../values/base64';
import { type CodecsOf, codecKit, type ValueCodec } from '../values/codec-kit';
import { nullable } from '../values/decoder-helpers';
import { integerFrom, isTrue, textMatching } from '../values/record-guard';
import { type Guard, isDynamicRecord, isString } from '../values/value-guards';
import { DISCORD_ROUTE_GUILDS_LIMIT, decodeDiscordDelivery } from './discord-relay';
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
/**
 * Codecs from this kit carry the text above. A Discord delivery is the exception: its decoder
 * lives in another module and throws with a text of its own.
 */
const { boolean, count, fields, guarded, list, oneOf } = codecKit(() => new Error(INVALID));

/**
 * Only the empty text is refused; a single space still counts as filled.
 */
const isFilled: Guard<string> = (value): value is string => isString(value) && value !== '';

const filled = guarded(isFilled);
const text = guarded(isString);
/**
 * Negative numbers pass, while NaN, Infinity and numbers written as text do not.
 */
const integer = guarded((value): value is number => Number.isInteger(value));
const yes = guarded(isTrue);
const channel = oneOf<SignalChannel>('team', 'remote-desktop');

const matching = (pattern: RegExp) => guarded(textMatching(pattern));

/** Only the alphabet and the length are tested: a phone never decodes a body. */
const base64Body = (maxBytes: number) =>
  guarded(
    (value): value is string =>
      isString(value) &&
      value.length <= Math.ceil(maxBytes / 3) * 4 &&
      /^[A-Za-z0-9+/]*={0,2}$/.test(value),
  );

/**
 * An empty list of urls passes, because every() is true for an empty array. The user name and the
 * credential may be missing, as with servers that need no login.
 */
const iceServer = fields(
  {
    urls: guarded(
      (value): value is string | string[] =>
        isString(value) || (Array.isArray(value) && value.every(isString)),
    ),
  },
  { username: text, credential: text } satisfies CodecsOf<SignalIceServer, 'urls'>,
);

const description = { connectionId: filled, channel, sdp: filled };

const callFailure = fields(
  {
    requestId: filled,
    ok: guarded((value) => value === false),
    errorCode: integer,
    // A long description is cut instead of refused, so that it can't cost the phone the whole
    // answer: 300 characters come out as the first 256. A value that is no text still fails in the
    // inner codec.
    description: (value): string => text(value).slice(0, MAX_DESCRIPTION_LENGTH),
  },
  { retryAfter: count },
);
/**
 * Each member of the result is optional, so an empty object is a valid result.
 */
const callSuccess = fields({
  requestId: filled,
  ok: yes,
  result: fields({}, {
    messageId: integer,
    botId: matching(TELEGRAM_BOT_ID_PATTERN),
    username: filled,
    fileToken: filled,
    fileSize: count,
    uploadToken: filled,
  } satisfies CodecsOf<TelegramCallResult>),
});

/**
 * The inner conditional makes Omit work on each member of a union by itself. Without it the two
 * shapes of "telegram-call-result" would shrink to the members they share, requestId and ok, and
 * the table could no longer be checked against errorCode or result.
 */
type MembersOf<Type extends SignalServerMessage['type']> =
  Extract<SignalServerMessage, { type: Type }> extends infer Message
    ? Message extends unknown
      ? Omit<Message, 'type' | 'version'>
      : never
    : never;

/** The members of each kind of message, besides its type and version. */
const MEMBERS: { readonly [Type in SignalServerMessage['type']]: ValueCodec<MembersOf<Type>> } = {
  ready: fields(
    { connectionId: nullable(filled), resumeToken: filled, iceServers: list(iceServer) },
    { capabilities: list(filled, MAX_CAPABILITIES) },
  ),
  'host-waiting': fields({ resumeToken: filled }),
  'peer-ready': fields({
    connectionId: filled,
    sessionId: filled,
    userId: filled,
    membershipId: filled,
    role: oneOf('owner', 'admin', 'member'),
    sessionExpiresAt: guarded(integerFrom(1)),
    resumed: boolean,
  }),
  error: fields({ code: filled, message: text }, { connectionId: filled }),
  disconnect: fields({ connectionId: filled }),
  offer: fields(description),
  answer: fields(description),
  'ice-candidate': fields({
    connectionId: filled,
    channel,
    candidate: filled,
    sdpMid: nullable(filled),
    sdpMLineIndex: nullable(count),
  }),
  'ice-restart': fields({ connectionId: filled, channel }),
  'turn-refresh': fields({ connectionId: nullable(filled) }),
  'account-profile-changed': fields({}),
  'account-servers-changed': fields({}),
  'mailbox-changed': fields({}),
  'slack-delivery': fields({
    requestId: filled,
    teamId: filled,
    kind: oneOf('events', 'interactivity'),
    retryNum: nullable(count),
    retryReason: nullable(filled),
    bodyBase64: base64Body(SLACK_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'webhook-delivery': fields({
    requestId: filled,
    routeId: matching(WEBHOOK_ROUTE_ID_PATTERN),
    timestamp: matching(WEBHOOK_TIMESTAMP_PATTERN),
    deliveryId: matching(WEBHOOK_DELIVERY_ID_PATTERN),
    signature: matching(WEBHOOK_SIGNATURE_PATTERN),
    bodyBase64: base64Body(WEBHOOK_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'webhook-ready': fields({}),
  'github-ready': fields({}),
  'github-delivery': fields({
    requestId: filled,
    event: matching(GITHUB_EVENT_PATTERN),
    deliveryId: matching(GITHUB_DELIVERY_ID_PATTERN),
    bodyBase64: base64Body(GITHUB_DELIVERY_BODY_BYTES_LIMIT),
  }),
  'discord-session': fields({ token: filled, guilds: list(filled, DISCORD_ROUTE_GUILDS_LIMIT) }),
  'discord-delivery': fields({ guildId: filled, delivery: decodeDiscordDelivery }),
  'queued-delivery': fields({
    id: filled,
    sealed: guarded(
      (value): value is string =>
        isString(value) &&
        value.length <= QUEUED_DELIVERY_SEALED_LIMIT &&
        /^[A-Za-z0-9_-]+$/.test(value),
    ),
  }),
  'telegram-delivery': fields(
    {
      botId: matching(TELEGRAM_BOT_ID_PATTERN),
      chatId: matching(TELEGRAM_CHAT_ID_PATTERN),
      bodyBase64: base64Body(TELEGRAM_UPDATE_BYTES_LIMIT),
    },
    { linked: yes },
  ),
  'telegram-call-result': (value) =>
    isDynamicRecord(value) && value.ok === false ? callFailure(value) : callSuccess(value),
};

/**
 * Object.hasOwn keeps inherited names out: with the in operator, a type such as "toString" would
 * count as known and the lookup would find a function that is no codec.
 */
function isKnownType(type: string): type is SignalServerMessage['type'] {
  return Object.hasOwn(MEMBERS, type);
}

/** Null for a kind that this phone does not know: newer servers may send more. */
export function decodeSignalServerMessage(value: unknown): SignalServerMessage | null {
  // The version is judged before the type. With version 2 even an unknown type throws; with
  // version 1 the same type gives null.
  if (
    !isDynamicRecord(value) ||
    value.version !== SIGNAL_PROTOCOL_VERSION ||
    !isString(value.type)
  ) {
    throw new Error(INVALID);
  }
  if (!isKnownType(value.type)) return null;
  const members = MEMBERS[value.type](value);
  // The compiler can't tie the type to the members that its own codec returned, hence the cast. It
  // holds because both come from the same table entry.
  return { type: value.type, version: SIGNAL_PROTOCOL_VERSION, ...members } as SignalServerMessage;
}

/** Whether the ticket says that its host may move to another signal server. */
export function ticketNamesSignalHome(ticket: string): boolean {
  // The payload is the second part between dots: "a.b.c" gives "b". A ticket without a dot gives
  // undefined and "a..c" an empty text, and both end in false.
  const payload = ticket.split('.')[1];
  if (!payload) return false;
  try {
    const claims: unknown = JSON.parse(new TextDecoder().decode(base64UrlToBytes(payload)));
    return isDynamicRecord(claims) && isString(claims.signal);
  } catch {
    // Broken base64 and broken JSON land here alike, so a caller gets an answer for any text and
    // needs no try of its own.
    return false;
  }
}

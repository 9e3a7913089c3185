/*
 * Defines the messages between a phone and the signal server as two unions told apart by their
 * type, with the limits, intervals and names that go with them. One generic envelope adds type and
 * version to the members of each message, so a test of the type narrows to the right members. The
 * decoder's table takes its keys from the server union, so a message type added there doesn't
 * compile until it has a codec.
 */
import type { DiscordDelivery } from './discord-relay';

/**
 * The decoder throws on any other number, so raising it cuts off servers that still send the old
 * one.
 */
export const SIGNAL_PROTOCOL_VERSION = 1;
export const SIGNAL_MESSAGE_BYTES_LIMIT = 64 * 1024;

/** TURN credentials are renewed well before they expire. */
export const SIGNAL_TURN_CREDENTIAL_TTL_SECONDS = 3600;
/**
 * 45 minutes: of the 3600 seconds that credentials live, 900 are left for a renewal that is slow
 * or has to be repeated.
 */
export const SIGNAL_TURN_REFRESH_INTERVAL_MS = 2_700_000;

/**
 * Counts the bytes of the decoded body. The decoder turns it into a limit for the base64 text:
 * 65,536 / 3 rounded up is 21,846, times 4 gives 87,384 characters.
 */
export const SLACK_DELIVERY_BODY_BYTES_LIMIT = 64 * 1024;
export const SLACK_DELIVERY_RESPONSE_BYTES_LIMIT = 4096;
export const WEBHOOK_DELIVERY_BODY_BYTES_LIMIT = 64 * 1024;
/** In characters. */
export const QUEUED_DELIVERY_SEALED_LIMIT = 524_288;

export const REMOTE_TICKET_AUDIENCE = 'tandrel-remote';
/**
 * Counted apart from the version of the signal protocol, which is 1.
 */
export const REMOTE_TICKET_PROTOCOL_VERSION = 2;

/** A server may send others too. */
export const SIGNAL_ERROR_CODES = [
  'authentication_required',
  'invalid_message',
  'host_unavailable',
  'host_busy',
  'permission_denied',
  'rate_limited',
  'session_revoked',
  'protocol_error',
] as const;

export type SignalIceServer = { urls: string | string[]; username?: string; credential?: string };

/** A phone only takes part in "team". */
export type SignalChannel = 'team' | 'remote-desktop';

/**
 * Intersecting with unknown adds nothing, so a message without members, such as "mailbox-changed",
 * is just its type and version.
 */
type Message<Type extends string, Members = unknown> = {
  type: Type;
  version: typeof SIGNAL_PROTOCOL_VERSION;
} & Members;

type Description = { connectionId: string; channel: SignalChannel; sdp: string };

/**
 * The two sdp members may be null, as in a WebRTC candidate, but the decoder refuses an empty
 * candidate text.
 */
type Candidate = {
  connectionId: string;
  channel: SignalChannel;
  candidate: string;
  sdpMid: string | null;
  sdpMLineIndex: number | null;
};

/** What a phone sends. */
export type SignalClientMessage =
  | Message<'hello', { peer: 'client'; token: string; waitForHost?: true }>
  | Message<'offer', Description>
  | Message<'ice-candidate', Candidate>
  | Message<'turn-refresh', { connectionId: null }>;

/**
 * Every member may be missing, so a reader has to test for the one it needs even after a
 * successful call.
 */
export type TelegramCallResult = {
  messageId?: number;
  botId?: string;
  username?: string;
  fileToken?: string;
  fileSize?: number;
  uploadToken?: string;
};

/** What the server sends. Deliveries are meant for hosts. */
export type SignalServerMessage =
  | Message<
      'ready',
      {
        /** Null when only the ICE servers are renewed. */
        connectionId: string | null;
        resumeToken: string;
        iceServers: SignalIceServer[];
        /**
         * The decoder sets its limit for this list at 32.
         */
        capabilities?: string[];
      }
    >
  | Message<'host-waiting', { resumeToken: string }>
  | Message<
      'peer-ready',
      {
        connectionId: string;
        sessionId: string;
        userId: string;
        membershipId: string;
        role: 'owner' | 'admin' | 'member';
        /**
         * Decoded as a whole number from 1 up, so 0 can't stand for "no expiry".
         */
        sessionExpiresAt: number;
        resumed: boolean;
      }
    >
  | Message<'error', { code: string; message: string; connectionId?: string }>
  | Message<'disconnect', { connectionId: string }>
  | Message<'offer', Description>
  | Message<'answer', Description>
  | Message<'ice-candidate', Candidate>
  | Message<'ice-restart', { connectionId: string; channel: SignalChannel }>
  | Message<'turn-refresh', { connectionId: string | null }>
  | Message<'account-profile-changed'>
  | Message<'account-servers-changed'>
  | Message<'mailbox-changed'>
  | Message<
      'slack-delivery',
      {
        requestId: string;
        teamId: string;
        kind: 'events' | 'interactivity';
        retryNum: number | null;
        retryReason: string | null;
        bodyBase64: string;
      }
    >
  | Message<
      'webhook-delivery',
      {
        requestId: string;
        routeId: string;
        timestamp: string;
        deliveryId: string;
        signature: string;
        bodyBase64: string;
      }
    >
  | Message<'webhook-ready'>
  | Message<'github-ready'>
  | Message<
      'github-delivery',
      { requestId: string; event: string; deliveryId: string; bodyBase64: string }
    >
  | Message<'discord-session', { token: string; guilds: string[] }>
  | Message<'discord-delivery', { guildId: string; delivery: DiscordDelivery }>
  | Message<'queued-delivery', { id: string; sealed: string }>
  | Message<
      'telegram-delivery',
      { botId: string; chatId: string; bodyBase64: string; linked?: true }
    >
  | Message<'telegram-call-result', { requestId: string; ok: true; result: TelegramCallResult }>
  | Message<
      'telegram-call-result',
      {
        requestId: string;
        /**
         * Tells this shape from the successful one, which shares its type. The decoder chooses by
         * it too: exactly false leads here, and anything else has to pass as a success.
         */
        ok: false;
        errorCode: number;
        /**
         * Cut to 256 characters when decoded.
         */
        description: string;
        retryAfter?: number;
      }
    >;

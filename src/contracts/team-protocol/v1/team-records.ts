/*
 * Describes the answers about the host, its members and invitations, the remote screen, direct
 * messages and the agents' browser. Each shape maps member names to guards, and shapes that share
 * members spread them from one place. Where a record has two forms, as with invitations and direct
 * conversations, both are built from the same parts. The guards at the end apply the shapes to
 * single values, and the last two choose between such forms by a flag.
 */
import { anyOf, integerFrom, nonEmptyTextUpTo, textUpTo } from '../../values/record-guard';
import { isBoolean } from '../../values/runtime-values';
import { list, optional, orNull, record } from './record-shapes';
import { DIRECT_MESSAGE, isCount, TEAM_MEMBER_MEMBERS } from './records';
import { isV1BoundedString, isV1HttpUrl, isV1Identifier, isV1Timestamp } from './values';

// Answers about the host and its team, the remote screen, direct messages and the agents' browser.

const isSafeCount = integerFrom(0);
const isInviteRole = anyOf(['admin', 'member']);

/**
 * The server's id, name and fingerprint must hold text, while the public key may be empty.
 * Challenge and signature may be empty or missing altogether, and a missing logo version is
 * written as null.
 */
export const IDENTITY = record({
  serverId: nonEmptyTextUpTo(128),
  serverName: nonEmptyTextUpTo(120),
  fingerprint: nonEmptyTextUpTo(256),
  publicKey: textUpTo(8192),
  enabledOnLaunch: isBoolean,
  logoVersion: orNull(nonEmptyTextUpTo(128)),
  challenge: optional(textUpTo(256)),
  signature: optional(textUpTo(512)),
});

export const INVITE_PREVIEW = record({
  role: isInviteRole,
  expiresAt: isV1Timestamp,
  emailBound: isBoolean,
});

export const TEAM_MEMBER = record(TEAM_MEMBER_MEMBERS);

export const JOIN_RESULT = record({
  member: TEAM_MEMBER,
  sessionToken: nonEmptyTextUpTo(512),
  sessionExpiresAt: isV1Timestamp,
});

/**
 * An invitation that has not been used yet has null as its usedAt; the member itself is still
 * required.
 */
const INVITE_MEMBERS = {
  id: isV1Identifier,
  role: isInviteRole,
  expiresAt: isV1Timestamp,
  usedAt: orNull(isV1Timestamp),
};
/**
 * Kept apart from the other members so that the link can stand between usedAt and the address. The
 * order of spreading is the order of the members, and responses.test.ts compares answers as JSON
 * text, where that order shows.
 */
const INVITE_EMAIL = { email: orNull(nonEmptyTextUpTo(254)) };

/** Only the answer to making an invitation holds its link. */
export const TEAM_INVITE_WITH_LINK = record({
  ...INVITE_MEMBERS,
  inviteUrl: textUpTo(8192),
  ...INVITE_EMAIL,
});
export const TEAM_INVITE = record({ ...INVITE_MEMBERS, ...INVITE_EMAIL });

export const TEAM_SESSION = record({
  id: isV1Identifier,
  memberId: isV1Identifier,
  username: nonEmptyTextUpTo(254),
  createdAt: isV1Timestamp,
  expiresAt: isV1Timestamp,
});

export const REMOTE_DISPLAY = record({
  id: isV1Identifier,
  label: nonEmptyTextUpTo(160),
  width: integerFrom(1),
  height: integerFrom(1),
  primary: isBoolean,
});

/**
 * Runtime and protocol version each allow exactly one value, and the version is the number 2, not
 * a text. No session need be active, but the host must allow at least one.
 */
export const REMOTE_CAPABILITIES = record({
  ready: isBoolean,
  platform: anyOf(['darwin', 'win32', 'linux']),
  unattended: isBoolean,
  runtime: anyOf(['sunshine-moonlight']),
  protocolVersion: anyOf([2]),
  displays: list(REMOTE_DISPLAY),
  selectedDisplayId: orNull(isV1Identifier),
  activeSessions: isSafeCount,
  maxSessions: integerFrom(1),
});

/** A session's failures; error answers know them too. */
export const REMOTE_SESSION_ERROR_CODES = [
  'host_unavailable',
  'host_permissions_required',
  'session_capacity_reached',
  'session_expired',
  'session_revoked',
  'protocol_mismatch',
  'connection_failed',
] as const;

export const REMOTE_SESSION = record({
  id: isV1Identifier,
  serverId: isV1Identifier,
  // The URL guard takes its length limit as a second argument, so it is wrapped to fit a member
  // that is called with the value.
  viewerUrl: (value) => isV1HttpUrl(value, 8192),
  viewerGrant: nonEmptyTextUpTo(512),
  displays: list(REMOTE_DISPLAY),
  selectedDisplayId: orNull(isV1Identifier),
  phase: anyOf(['starting_host', 'connecting', 'connected', 'disconnecting', 'error']),
  transport: anyOf(['unknown', 'p2p', 'relay']),
  errorCode: orNull(anyOf(REMOTE_SESSION_ERROR_CODES)),
  message: orNull(textUpTo(2000)),
  createdAt: isV1Timestamp,
  grantExpiresAt: isV1Timestamp,
});

export const DIRECT_THREAD = record({
  threadId: isV1Identifier,
  otherMemberId: isV1Identifier,
  lastMessage: DIRECT_MESSAGE,
  unreadCount: isSafeCount,
  updatedAt: isV1Timestamp,
});

export const DIRECT_READ_STATE = record({
  unreadCount: isSafeCount,
  firstUnreadMessageId: orNull(isV1Identifier),
  throughSequence: isSafeCount,
});

/**
 * The revision is judged by isCount and not by the isSafeCount used for the unread numbers; a
 * revision of 2 ** 53 has to pass.
 */
const DIRECT_CONVERSATION_MEMBERS = {
  threadId: isV1Identifier,
  otherMemberId: isV1Identifier,
  messages: list(DIRECT_MESSAGE),
  revision: isCount,
};
/**
 * Optional, so a direct conversation without a read state is accepted. It is separate so that a
 * page can put its pageInfo before it.
 */
const DIRECT_CONVERSATION_READ_STATE = { readState: optional(DIRECT_READ_STATE) };

export const DIRECT_CONVERSATION = record({
  ...DIRECT_CONVERSATION_MEMBERS,
  ...DIRECT_CONVERSATION_READ_STATE,
});
export const DIRECT_CONVERSATION_PAGE = record({
  ...DIRECT_CONVERSATION_MEMBERS,
  pageInfo: record({ hasOlder: isBoolean, olderCursor: orNull(textUpTo(512)) }),
  ...DIRECT_CONVERSATION_READ_STATE,
});

/**
 * A tab that belongs to no thread or agent says so with null; title and address may be empty.
 */
export const BROWSER_TAB = record({
  id: isV1Identifier,
  title: textUpTo(2000),
  url: textUpTo(8192),
  loading: isBoolean,
  ownerThreadId: orNull(isV1Identifier),
  ownerBotId: orNull(isV1Identifier),
});

/** Which turns are driving the browser now. */
export const BROWSER_CONTROL = record({
  sessions: list(
    record({
      id: isV1Identifier,
      threadId: isV1Identifier,
      turnId: isV1Identifier,
      callId: isV1Identifier,
      tabId: orNull(isV1Identifier),
      action: anyOf([
        'open',
        'list-tabs',
        'snapshot',
        'click',
        'type',
        'key',
        'scroll',
        'back',
        'forward',
        'reload',
        'screenshot',
        'close-tab',
      ]),
      phase: anyOf(['acting', 'waiting']),
      startedAt: isV1Timestamp,
    }),
  ),
});

/**
 * After the fixed prefix there must be at least one base64 character, then up to two "=".
 * "/9j/4A==" passes as six characters and two signs of padding, while the prefix alone fails.
 */
const JPEG_DATA_URL = /^data:image\/jpeg;base64,[A-Za-z0-9+/]+={0,2}$/;

/**
 * The largest preview is 960 by 600, and both edges are still accepted.
 */
export const BROWSER_PREVIEW = record({
  // The length is checked first, so the expression never runs over an overlong text or a value
  // that is not text. The limit covers the whole URL, prefix included.
  dataUrl: (value) => isV1BoundedString(value, 2_000_000) && JPEG_DATA_URL.test(value),
  width: integerFrom(1, 960),
  height: integerFrom(1, 600),
});

export const isV1Identity = IDENTITY.accepts;
export const isV1InvitePreview = INVITE_PREVIEW.accepts;
export const isV1JoinResult = JOIN_RESULT.accepts;
export const isV1TeamMember = TEAM_MEMBER.accepts;
export const isV1TeamSession = TEAM_SESSION.accepts;
export const isV1RemoteDisplay = REMOTE_DISPLAY.accepts;
export const isV1RemoteCapabilities = REMOTE_CAPABILITIES.accepts;
export const isV1RemoteSession = REMOTE_SESSION.accepts;
export const isV1DirectThread = DIRECT_THREAD.accepts;
export const isV1DirectReadState = DIRECT_READ_STATE.accepts;
export const isV1BrowserTab = BROWSER_TAB.accepts;
export const isV1BrowserControl = BROWSER_CONTROL.accepts;
export const isV1BrowserPreview = BROWSER_PREVIEW.accepts;

/**
 * With the flag set, the link is required; an invitation taken from the list has none and needs
 * the flag unset.
 */
export function isV1TeamInvite(value: unknown, withLink: boolean): boolean {
  return (withLink ? TEAM_INVITE_WITH_LINK : TEAM_INVITE).accepts(value);
}

/**
 * A page must bring its pageInfo, so a plain conversation does not pass as one.
 */
export function isV1DirectConversation(value: unknown, isPage: boolean): boolean {
  return (isPage ? DIRECT_CONVERSATION_PAGE : DIRECT_CONVERSATION).accepts(value);
}

import { isString } from '../values/value-guards';

/** Where a message stands in its life. */
export const MAILBOX_STATUSES = [
  'received',
  'delivered',
  'processing',
  'replied',
  'failed',
  'quarantined',
  'deleted',
] as const;
export type MailboxStatus = (typeof MAILBOX_STATUSES)[number];

/** What a message's sender is to the mailbox. */
export const MAILBOX_POLICIES = ['owner', 'allowlisted', 'stranger'] as const;
export type MailboxPolicy = (typeof MAILBOX_POLICIES)[number];

export const SENDER_STATES = ['allow', 'block', 'pending', 'bounced'] as const;
export type SenderState = (typeof SENDER_STATES)[number];

/** Who made a sender rule: the owner, the owner about a message in quarantine, or mail that came back. */
export const SENDER_SOURCES = ['user', 'quarantine', 'bounce'] as const;
export type SenderSource = (typeof SENDER_SOURCES)[number];

/** What the server that works on a message may report of it. */
export const ACK_STATUSES = ['delivered', 'processing', 'replied', 'failed'] as const;
export type AckStatus = (typeof ACK_STATUSES)[number];

export const REPLY_KINDS = ['interim', 'final'] as const;
export type ReplyKind = (typeof REPLY_KINDS)[number];

/** Why a message failed. */
export const MAILBOX_FAILURE_CODES = [
  'quota',
  'parse',
  'download',
  'agent',
  'gated',
  'approval',
  'run',
  'reply',
  'expired',
] as const;
export type MailboxFailureCode = (typeof MAILBOX_FAILURE_CODES)[number];

/** What may be reported after each status. */
export const ACK_TRANSITIONS: Readonly<Record<MailboxStatus, readonly MailboxStatus[]>> = {
  received: ['delivered', 'failed'],
  delivered: ['delivered', 'processing', 'failed', 'replied'],
  processing: ['processing', 'replied', 'failed'],
  replied: [],
  failed: [],
  quarantined: [],
  deleted: [],
};

export function canAck(current: MailboxStatus, next: MailboxStatus): boolean {
  return ACK_TRANSITIONS[current].includes(next);
}

export const MAILBOX_ERROR_CODES = [
  'unauthorized',
  'forbidden',
  'not_found',
  'conflict',
  'invalid_request',
  'not_designated',
  'lease_lost',
  'illegal_transition',
  'storage_full',
  'reply_not_allowed',
  'already_replied',
  'daily_limit',
  'recipient_suppressed',
  'too_many_senders',
  'mailbox_not_configured',
  'send_failed',
  'rate_limited',
] as const;
export type MailboxErrorCode = (typeof MAILBOX_ERROR_CODES)[number];

// The limits of the service. The decoders have wider ones of their own, apart from those of a reply.

/** The part behind the "@" of every mailbox address. */
export const MAILBOX_DOMAIN = 'vosel-mail.example';

const KIB = 1024;
const MIB = 1024 * KIB;

export const MAX_INBOUND_BYTES = 25 * MIB;
export const DEFAULT_QUOTA_BYTES = 5 * 1024 * MIB;
export const ACCOUNT_MESSAGES_PER_HOUR = 30;
export const SENDER_MESSAGES_PER_HOUR = 10;
export const DEFAULT_DAILY_OUTBOUND = 50;
/** All files of one reply that travel in the mail itself. */
export const REPLY_ATTACHMENTS_MAX_BYTES = 20 * MIB;
export const REPLY_FILE_MAX_BYTES = 100 * MIB;
export const REPLY_FILES_MAX = 20;
export const REPLY_TEXT_MAX_CHARS = 100_000;
export const QUARANTINE_DAYS = 30;
export const CLAIM_LEASE_SECONDS = 900;
export const MAX_ATTACHMENTS = 50;
export const MAX_SENDERS = 50;
export const DOWNLOAD_LINK_DAYS = 7;
export const PRESIGN_TTL_SECONDS = 300;
export const MAX_HEADER_BLOCK_BYTES = 256 * KIB;
export const SNIPPET_MAX_CHARS = 500;
export const SUBJECT_MAX_CHARS = 998;
export const BODY_TEXT_MAX_CHARS = 200_000;
export const MAIL_CHUNK_BYTES = MIB;
export const LOCAL_PART_MAX_CHARS = 24;
export const ADDRESS_ATTEMPTS = 8;
export const INBOX_PAGE_MAX = 100;
export const INBOX_PAGE_DEFAULT = 50;

export const MAILBOX_MESSAGE_ID = /^[0-9a-z]{26}$/;

export function isMailboxMessageId(value: unknown): value is string {
  return isString(value) && MAILBOX_MESSAGE_ID.test(value);
}

/** A mailbox's day begins two hours before that of UTC. */
const DAY_LEAD_MS = 2 * 60 * 60 * 1000;

/** The day, as YYYY-MM-DD, that an instant counts to in reports. */
export function mailboxDay(instant: number): string {
  return new Date(instant + DAY_LEAD_MS).toISOString().slice(0, 10);
}

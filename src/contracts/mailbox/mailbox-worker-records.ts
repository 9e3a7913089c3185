import { nullable, orNothing } from '../values/decoder-helpers';
import { textMatching } from '../values/record-guard';
import {
  boolean,
  guarded,
  labelled,
  list,
  mailRecord,
  messageId,
  number,
  oneOf,
  orEmpty,
  refined,
  string,
} from './mailbox-codecs';
import {
  ACK_STATUSES,
  type AckStatus,
  MAILBOX_FAILURE_CODES,
  type MailboxFailureCode,
  REPLY_FILES_MAX,
  REPLY_KINDS,
  REPLY_TEXT_MAX_CHARS,
  type ReplyKind,
} from './mailbox-values';

// What the server that works on a mailbox's messages and the account service tell one another.
// All times are milliseconds since the epoch.

const MAX_CHUNK_BYTES = 64 * 1024 * 1024;
const MAX_FILE_INDEX = 10_000;

/** Until then nobody else works on the message. */
export type MailboxClaim = { messageId: string; leaseUntil: number };

/** Whether the status may follow the message's own is for `canAck` to tell. */
export type MailboxAckInput = { status: AckStatus; failureCode?: MailboxFailureCode };

type StoredObject = {
  url: string;
  /** The 32 bytes that the object is encrypted with, in hexadecimal. */
  key: string;
  chunkSizeBytes: number;
  cipherBytes: number;
};

export type MailboxDownloadUrl = StoredObject & {
  plainBytes: number;
  name: string;
  mimeType: string;
  /** When the address stops working. */
  expiresAt: number;
};

export type MailboxReplyUploadInput = {
  messageId: string;
  name: string;
  mimeType: string;
  plainBytes: number;
};

export type MailboxReplyUpload = StoredObject & {
  /** A reply names its files by these numbers. */
  index: number;
  expiresAt: number;
};

export type MailboxReplyInput = {
  messageId: string;
  kind: ReplyKind;
  text: string;
  /** The `index` of each uploaded file that goes with the reply. */
  attachments: number[];
};

const SKIP_REASONS = [
  'duplicate',
  'not_allowed',
  'auto_generated',
  'daily_limit',
  'suppressed',
] as const;

export type MailboxReplyResult = {
  sent: boolean;
  /** Why it was not sent. */
  skipped: (typeof SKIP_REASONS)[number] | null;
  attachedFiles: number;
  /** Files that the mail only links to. */
  linkedFiles: number;
};

/** The updates that the owner wants by mail. */
export type MailboxUpdatePreferences = { daily: boolean; urgent: boolean; software: boolean };

export const DEFAULT_MAILBOX_UPDATES: Readonly<MailboxUpdatePreferences> = {
  daily: true,
  urgent: true,
  software: true,
};

type ActivityReport = {
  /** YYYY-MM-DD, as `mailboxDay` gives it. */
  day: string;
  completed: number;
  failed: number;
  running: number;
  waiting: number;
  agents: number;
  currentVersion: string;
  availableVersion: string | null;
};

export type MailboxUpdateReport =
  | ({ kind: 'activity' } & ActivityReport)
  | { kind: 'approval' | 'failure'; eventId: string }
  | { kind: 'software'; version: string };

const UPDATE_STATUSES = ['recorded', 'sent', 'skipped'] as const;
export type MailboxUpdateResult = { status: (typeof UPDATE_STATUSES)[number] };

/** 32 bytes, in hexadecimal. */
const isHash = textMatching(/^[0-9a-f]{64}$/);

const STORED_OBJECT = {
  url: refined(string(8192), (url) => url.startsWith('https://'), 'The url is not https.'),
  key: guarded(isHash, 'The key is not valid.'),
  chunkSizeBytes: number(1, MAX_CHUNK_BYTES),
  cipherBytes: number(1),
};

export const decodeClaim = mailRecord<MailboxClaim>('claim', { messageId, leaseUntil: number(0) });

const readAck = mailRecord<{ status: AckStatus; failureCode: MailboxFailureCode | null }>('ack', {
  status: oneOf(...ACK_STATUSES),
  failureCode: orNothing(oneOf(...MAILBOX_FAILURE_CODES)),
});

export function decodeAckInput(value: unknown): MailboxAckInput {
  const { status, failureCode } = readAck(value);
  return failureCode === null ? { status } : { status, failureCode };
}

export const decodeDownloadUrl = mailRecord<MailboxDownloadUrl>('download', {
  ...STORED_OBJECT,
  plainBytes: number(0),
  name: string(255),
  mimeType: string(255),
  expiresAt: number(0),
});

export const decodeReplyUploadInput = mailRecord<MailboxReplyUploadInput>('reply upload', {
  messageId,
  name: string(255),
  mimeType: string(255),
  plainBytes: number(0),
});

export const decodeReplyUpload = mailRecord<MailboxReplyUpload>('reply upload', {
  index: number(0, MAX_FILE_INDEX),
  ...STORED_OBJECT,
  expiresAt: number(0),
});

export const decodeReplyInput = mailRecord<MailboxReplyInput>('reply', {
  messageId,
  kind: oneOf(...REPLY_KINDS),
  text: string(REPLY_TEXT_MAX_CHARS),
  attachments: orEmpty(list(labelled('attachment', number(0, MAX_FILE_INDEX)), REPLY_FILES_MAX)),
});

export const decodeReplyResult = mailRecord<MailboxReplyResult>('reply result', {
  sent: boolean,
  skipped: orNothing(oneOf(...SKIP_REASONS)),
  attachedFiles: number(0),
  linkedFiles: number(0),
});

export const decodeUpdatePreferences = mailRecord<MailboxUpdatePreferences>('update preferences', {
  daily: boolean,
  urgent: boolean,
  software: boolean,
});

const VERSION = /^[0-9]+\.[0-9]+\.[0-9]+(-[A-Za-z0-9.-]+)?$/;
const version = labelled('version', refined(string(64), textMatching(VERSION), 'Invalid version.'));

const REPORT = 'update report';

const readKind = mailRecord<Pick<MailboxUpdateReport, 'kind'>>(REPORT, {
  kind: oneOf('activity', 'approval', 'failure', 'software'),
});

const readSoftware = mailRecord<{ version: string }>(REPORT, { version });

const readEvent = mailRecord<{ eventId: string }>(REPORT, {
  eventId: refined(string(64), isHash, 'Invalid event id.'),
});

const readActivity = mailRecord<ActivityReport>(REPORT, {
  // The form alone: the calendar is for the reader to look at.
  day: refined(string(10), textMatching(/^[0-9]{4}-[0-9]{2}-[0-9]{2}$/), 'Invalid report day.'),
  completed: number(0, 1_000_000),
  failed: number(0, 1_000_000),
  running: number(0, 100_000),
  waiting: number(0, 100_000),
  agents: number(0, 100_000),
  currentVersion: version,
  // It must be there: only null says that there is none.
  availableVersion: nullable(version),
});

export function decodeUpdateReport(value: unknown): MailboxUpdateReport {
  const { kind } = readKind(value);
  switch (kind) {
    case 'software':
      return { kind, ...readSoftware(value) };
    case 'activity':
      return { kind, ...readActivity(value) };
    default:
      return { kind, ...readEvent(value) };
  }
}

export const decodeUpdateResult = mailRecord<MailboxUpdateResult>('update result', {
  status: oneOf(...UPDATE_STATUSES),
});

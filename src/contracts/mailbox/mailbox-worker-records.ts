import {
  choice,
  count,
  flag,
  labelled,
  list,
  messageId,
  optional,
  optionalList,
  record,
  text,
  textOfForm,
} from './mailbox-field-checks';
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

const STORED_OBJECT = {
  url: text(8192, textOfForm(/^https:\/\//, 'The url is not https.')),
  key: textOfForm(/^[0-9a-f]{64}$/, 'The key is not valid.'),
  chunkSizeBytes: count(1, MAX_CHUNK_BYTES),
  cipherBytes: count(1),
};

export const decodeClaim = record<MailboxClaim>('claim', { messageId, leaseUntil: count(0) });

const readAck = record<{ status: AckStatus; failureCode: MailboxFailureCode | null }>('ack', {
  status: choice(ACK_STATUSES),
  failureCode: optional(choice(MAILBOX_FAILURE_CODES)),
});

export function decodeAckInput(value: unknown): MailboxAckInput {
  const { status, failureCode } = readAck(value);
  return failureCode === null ? { status } : { status, failureCode };
}

export const decodeDownloadUrl = record<MailboxDownloadUrl>('download', {
  ...STORED_OBJECT,
  plainBytes: count(0),
  name: text(255),
  mimeType: text(255),
  expiresAt: count(0),
});

export const decodeReplyUploadInput = record<MailboxReplyUploadInput>('reply upload', {
  messageId,
  name: text(255),
  mimeType: text(255),
  plainBytes: count(0),
});

export const decodeReplyUpload = record<MailboxReplyUpload>('reply upload', {
  index: count(0, MAX_FILE_INDEX),
  ...STORED_OBJECT,
  expiresAt: count(0),
});

export const decodeReplyInput = record<MailboxReplyInput>('reply', {
  messageId,
  kind: choice(REPLY_KINDS),
  text: text(REPLY_TEXT_MAX_CHARS),
  attachments: optionalList(
    list(REPLY_FILES_MAX, labelled('attachment', count(0, MAX_FILE_INDEX))),
  ),
});

export const decodeReplyResult = record<MailboxReplyResult>('reply result', {
  sent: flag,
  skipped: optional(choice(SKIP_REASONS)),
  attachedFiles: count(0),
  linkedFiles: count(0),
});

export const decodeUpdatePreferences = record<MailboxUpdatePreferences>('update preferences', {
  daily: flag,
  urgent: flag,
  software: flag,
});

const VERSION = /^[0-9]+\.[0-9]+\.[0-9]+(-[A-Za-z0-9.-]+)?$/;
const version = labelled('version', text(64, textOfForm(VERSION, 'Invalid version.')));

const REPORT = 'update report';

const readKind = record<Pick<MailboxUpdateReport, 'kind'>>(REPORT, {
  kind: choice(['activity', 'approval', 'failure', 'software']),
});

const readSoftware = record<{ version: string }>(REPORT, { version });

const readEvent = record<{ eventId: string }>(REPORT, {
  eventId: text(64, textOfForm(/^[0-9a-f]{64}$/, 'Invalid event id.')),
});

const readActivity = record<ActivityReport>(REPORT, {
  // The form alone: the calendar is for the reader to look at.
  day: text(10, textOfForm(/^[0-9]{4}-[0-9]{2}-[0-9]{2}$/, 'Invalid report day.')),
  completed: count(0, 1_000_000),
  failed: count(0, 1_000_000),
  running: count(0, 100_000),
  waiting: count(0, 100_000),
  agents: count(0, 100_000),
  currentVersion: version,
  // It must be there: only null says that there is none.
  availableVersion: (value) => (value === null ? null : version(value)),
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

export const decodeUpdateResult = record<MailboxUpdateResult>('update result', {
  status: choice(UPDATE_STATUSES),
});

/*
 * Turns an unknown value into outbox messages. The guards say what a valid message, file and
 * target look like; the decoder keeps the messages that pass and builds them anew from known
 * members. Damage stays as small as it can: a bad digest costs only itself, a bad file or target
 * its message, a wrong version or shape everything. `dropped` tells of lost messages, not of a
 * lost digest.
 */
import { isDateTimeText } from '#/contracts/values/date-time-text';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import {
  anyOf,
  copyMembers,
  copyParser,
  isAnything,
  listOf,
  nullableOf,
  recordGuard,
  textMatching,
} from '#/contracts/values/record-guard';
import {
  isBoolean,
  isDynamicRecord,
  isFiniteNumber,
  isString,
} from '#/contracts/values/value-guards';
import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import type { OutboxFile, OutboxMessage, OutboxTarget } from './outbox-types';

/** `dropped`: something stood there that can't be read. */
export type SavedOutbox = { messages: readonly OutboxMessage[]; dropped: boolean };

const isFilledText = (value: unknown): value is string => isString(value) && value !== '';
/**
 * Zero is out, as a picture needs both sides; `isSize` admits it for empty files and for
 * `timesSaid`.
 */
const isLength = (value: unknown): value is number => isFiniteNumber(value) && value > 0;
export const isSize = (value: unknown): value is number => isFiniteNumber(value) && value >= 0;
export const isDigest = textMatching(/^[0-9a-f]{64}$/);
/**
 * The name becomes part of a path, so neither a slash nor two dots in a row may pass: "0-1.png"
 * does, "a../b" does not.
 */
export const isStoredName = textMatching(/^[a-zA-Z0-9](?!.*\.\.)[a-zA-Z0-9.-]*$/);

export const isDimensions = recordGuard<ImageDimensions>({ width: isLength, height: isLength });

const isFile = recordGuard<Omit<OutboxFile, 'sha256'> & { sha256?: unknown }>(
  {
    id: textMatching(/^mobile-draft-attachment-/),
    name: isString,
    mimeType: isString,
    size: isSize,
    fileName: isStoredName,
  },
  { sha256: isAnything, dimensions: isDimensions },
);

type Target<Kind> = Extract<OutboxTarget, { kind: Kind }>;

const parseAgentTarget = copyParser(
  recordGuard<Target<'agent'>>({
    kind: anyOf(['agent']),
    serverId: isFilledText,
    agentId: isFilledText,
  }),
);
const parseChannelTarget = copyParser(
  recordGuard<Target<'channel'>>({
    kind: anyOf(['channel']),
    serverId: isFilledText,
    channelId: isFilledText,
    recipientAgentId: nullableOf(isString),
  }),
);
const parseThreadTarget = copyParser(
  recordGuard<Target<'thread'>>({
    kind: anyOf(['thread']),
    serverId: isFilledText,
    agentId: isFilledText,
    taskId: nullableOf(isFilledText),
    timesSaid: isSize,
  }),
);
/**
 * Each parser admits a single `kind`, so at most one succeeds and their order does not matter.
 */
const parseTarget = (value: unknown): OutboxTarget | null =>
  parseAgentTarget(value) ?? parseChannelTarget(value) ?? parseThreadTarget(value);

/** Versions of the app before this one may not have known of `stopped`. */
const isMessage = recordGuard<Omit<OutboxMessage, 'stopped'> & { stopped?: boolean }>(
  {
    clientMessageId: textMatching(/^[a-zA-Z0-9_-]{1,128}$/),
    // Only decides whether the target is valid; the copy is made when the message is built.
    target: (value): value is OutboxTarget => parseTarget(value) !== null,
    text: isString,
    replyToMessageId: nullableOf(isString),
    files: listOf(isFile, INPUT_LIMITS.attachments) as (value: unknown) => value is OutboxFile[],
    createdAt: isDateTimeText,
    firstAttemptAt: nullableOf(isDateTimeText),
    repeatSafe: isBoolean,
    state: anyOf(['waiting', 'sending', 'failed', 'sent']),
    messageId: nullableOf(isString),
    error: nullableOf(isString),
    returned: isBoolean,
  },
  { stopped: isBoolean },
);

/**
 * `isFile` lets anything through as `sha256`, whatever the type here says, so this is where it is
 * checked.
 */
function readFile({ id, name, mimeType, size, sha256, fileName, dimensions }: OutboxFile) {
  return {
    id,
    name,
    mimeType,
    size,
    // Without its digest a file can still be sent.
    ...(isDigest(sha256) && { sha256 }),
    fileName,
    ...(dimensions && { dimensions: copyMembers(dimensions, isDimensions.keys) }),
  };
}

/** Reads what is valid of a saved outbox, whatever stands there. */
export function decodePersistedOutbox(value: unknown): SavedOutbox {
  if (!isDynamicRecord(value) || value.version !== 1 || !Array.isArray(value.messages)) {
    return { messages: [], dropped: true };
  }
  // The members after the spread replace the raw ones, so they have to stand below it. The guard
  // has already parsed the target, so its fallback is there for the types.
  const messages = value.messages.filter(isMessage).map((message) => ({
    ...copyMembers(message, isMessage.keys),
    target: parseTarget(message.target) ?? message.target,
    files: message.files.map(readFile),
    stopped: message.stopped ?? false,
  }));
  // With two saved and one valid, 1 < 2 gives `dropped`; an empty saved list gives false.
  return { messages, dropped: messages.length < value.messages.length };
}
